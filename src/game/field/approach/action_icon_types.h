#pragma once

#include "engine/scene/component.h"

// On which side of its object an icon stands.
enum class eActionIconTYPE {
    TOP,
    BOTTOM,
    LEFT,
    RIGHT,
    TOP_LEFT,
    TOP_RIGHT,
    BOTTOM_LEFT,
    BOTTOM_RIGHT,
    PUT,  // puts down what the girl carries
};

// Marks where the icon of an object stands: its local position is the distance from the object.
class FldStgActionIconOrder final : public engine::Component {
public:
    eActionIconTYPE Type = eActionIconTYPE::TOP;

    void Fields(engine::FieldVisitor& visit) override { visit("Type", Type); }
};
