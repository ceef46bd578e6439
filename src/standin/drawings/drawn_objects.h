#pragma once

#include "standin/drawings/element.h"

namespace engine {
class SceneObject;
}

namespace standin {

// Gives the object what the element says: picture, place, depth, collider and children. Mistakes are reported.
void BuildDrawn(engine::SceneObject& object, const Element& element);

}  // namespace standin
