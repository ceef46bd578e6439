#pragma once

#include "engine/picture/renderer.h"

namespace engine {

// A line through points of the world, turned toward the viewer. Width and colour change evenly along the points.
class LineRenderer final : public Renderer {
public:
    std::vector<Vector3> points;
    float start_width = 1.0f;
    float end_width = 1.0f;
    Color start_color;
    Color end_color;

    Bounds WorldBounds() const override;
    void Draw(DrawList& list) const override;
    void Fields(FieldVisitor& visit) override;
};

}  // namespace engine
