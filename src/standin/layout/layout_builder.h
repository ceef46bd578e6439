#pragma once

#include "engine/scene/scene_object.h"
#include "standin/layout/layout.h"

namespace standin {

// Puts what the layout holds onto and below the object. Children and components that are there already take the
// layout's settings, so a layout can also change what a rule has made. Mistakes are reported with file and line, and
// the rest is built all the same.
void BuildLayout(engine::SceneObject& object, const Layout& layout);

}  // namespace standin
