#pragma once

#include "engine/picture/material.h"
#include "engine/scene/scene_object.h"
#include "standin/scenes/area_plan.h"

// What an area looks like: a floor of tiles in the colours of its world, a fence, and what stands beyond it.

namespace standin {

// Below `parent`, which stands at the area's root.
void ShowGround(engine::SceneObject& parent, const AreaPlan& plan);

// A carpet, a lawn, planks: a piece of floor that sounds different.
void ShowPatch(engine::SceneObject& floor, const engine::Vector3& size);

// The wall round an area: faces that look inwards, so that it can be met from inside only.
engine::MeshPtr WallRing(const engine::Vector3& size);

}  // namespace standin
