#pragma once

#include <string>

#include "engine/ui/font.h"
#include "engine/ui/graphic.h"

namespace engine::ui {

// Lines of text inside the element's rectangle.
class Text final : public Graphic, public HeightSource {
public:
    std::string text;
    TextStyle style;         // sizes in canvas units
    bool wraps = true;       // lines break where the rectangle ends
    bool best_fit = false;   // takes the largest size, up to the style's, at which everything fits
    float smallest = 10.0f;  // for best fit

    TextBlock Lines() const;  // as they are shown
    float HeightFor(float width) const override;

    void Draw(Painter& painter, const Color& tint) override;
    void Fields(FieldVisitor& visit) override;

private:
    TextPicture picture_;
};

}  // namespace engine::ui
