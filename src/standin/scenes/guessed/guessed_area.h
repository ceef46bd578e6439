#pragma once

#include "engine/scene/scene_object.h"
#include "standin/scenes/area_plan.h"

// An area that nobody has laid out yet: one flat floor with its listed things in rows, each with a label. A script can
// play it, a person can't. This folder goes when the last area has its plan.

namespace standin {

void BuildGuessedArea(engine::SceneObject& root, const AreaPlan& plan);

}  // namespace standin
