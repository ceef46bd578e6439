#pragma once

#include "engine/picture/renderer.h"

namespace engine {

// Shows a sprite at its object's place. Among flat things the one with the smaller world z is in front.
class SpriteRenderer final : public Renderer {
public:
    SpritePtr sprite;  // none: nothing to see
    Color color;
    bool flip_x = false;
    bool flip_y = false;
    bool only_inside_masks = false;

    Bounds WorldBounds() const override;
    void Draw(DrawList& list) const override;
    void Fields(FieldVisitor& visit) override;

private:
    void Corners(Vector3 (&corners)[4]) const;  // in the world: lower left, upper left, upper right, lower right
};

}  // namespace engine
