#pragma once

#include <string>

#include "engine/picture/renderer.h"
#include "engine/ui/font.h"

namespace engine::ui {

// Text in the scene, seen by the cameras: written round its object's place, as the style aligns it.
class TextMesh final : public Renderer {
public:
    std::string text;
    TextStyle style{.size = 0.3f, .align = Align::Centre, .vertical_align = VerticalAlign::Middle};  // in units
    Color color;
    float line_width = 0.0f;  // lines break there; 0: only at line feeds

    Bounds WorldBounds() const override;
    void Draw(DrawList& list) const override;
    void Fields(FieldVisitor& visit) override;

private:
    mutable TextPicture picture_;
};

}  // namespace engine::ui
