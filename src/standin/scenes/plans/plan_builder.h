#pragma once

#include "engine/scene/scene_object.h"
#include "standin/scenes/area_plan.h"

namespace standin {

// Makes the objects of an area that is laid out by hand. `root` is the plan's first object.
void BuildPlan(engine::SceneObject& root, const AreaPlan& plan);

// A thing of the kit below any object, with its front to the field's camera: "+ Kit  is = chest, color = red".
void ShowKitThing(engine::SceneObject& object, const Layout& line);

}  // namespace standin
