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

    const TextBlock& Lines() const;                // as they are shown
    float WidthOf(const std::string& part) const;  // of a line, as it is shown
    float HeightFor(float width) const override;

    void Draw(Painter& painter, const Color& tint) override;
    void Fields(FieldVisitor& visit) override;

private:
    // What the lines were broken for, so that it happens only when something has changed.
    struct Question {
        std::string text;
        TextStyle style;
        Vector2 area;  // without a height: as high as it needs
        float smallest = 0.0f;
        bool wraps = true;

        friend bool operator==(const Question&, const Question&) = default;
    };
    const TextBlock& LinesFor(Vector2 area) const;
    float PixelsPerUnit() const;

    mutable Question asked_;
    mutable TextBlock lines_;
    TextPicture picture_;
};

}  // namespace engine::ui
