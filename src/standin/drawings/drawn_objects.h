#pragma once

#include "engine/scene/component.h"
#include "standin/drawings/element.h"

namespace standin {

// Tells the tests that the touch area of its object may cut into others: the cards of a pile.
class MeantToOverlap final : public engine::Component {};

// Gives the object what the element says: picture, place, depth, collider and children. Mistakes are reported.
void BuildDrawn(engine::SceneObject& object, const Element& element);

}  // namespace standin
