#pragma once

#include <string>
#include <vector>

#include "engine/base/fields.h"
#include "engine/picture/texture.h"

// One family of fonts for all languages. Characters that Chinese, Japanese and Korean share take the shape that the
// selected locale writes. Without the font nothing is written, and one line of the diagnostics says so.

namespace engine::ui {

// Throws std::runtime_error, in words for the player, where the font can't be opened.
void CheckFont();

enum class Align { Left, Centre, Right };
const EnumType& EnumTypeOf(Align);
enum class VerticalAlign { Top, Middle, Bottom };
const EnumType& EnumTypeOf(VerticalAlign);

struct TextStyle {
    float size = 24.0f;
    float line_spacing = 1.0f;  // times what the font needs
    Align align = Align::Left;
    VerticalAlign vertical_align = VerticalAlign::Top;

    friend bool operator==(const TextStyle&, const TextStyle&) = default;
    void Fields(FieldVisitor& visit);
};

// A text broken into lines.
struct TextBlock {
    std::vector<std::string> lines;
    float size = 0.0f;
    float line_height = 0.0f;
    float width = 0.0f;  // of the widest line
    float height = 0.0f;

    friend bool operator==(const TextBlock&, const TextBlock&) = default;
};

// Breaks at line feeds and, when a width is given, where a line would grow wider than that: between words, and
// between any two characters of scripts that write without blanks. Centred lines come out about equally long.
TextBlock BreakLines(const std::string& text, const TextStyle& style, float width = 0.0f);

// The largest size, up to the style's, at which everything fits into the area.
TextBlock FitLines(const std::string& text, const TextStyle& style, Vector2 area, bool wraps, float smallest);

// How wide a line is in its picture. Letters are painted in whole sizes, so it may be less than was measured.
float PaintedWidth(const std::string& line, float size, float pixels_per_unit);

// Where something of this size lies in an area, as the style aligns it.
Rect PlaceInArea(Vector2 size, const Rect& area, const TextStyle& style);

// The picture of a text, white on nothing, painted anew only when something has changed.
class TextPicture {
public:
    // None where nothing can be written.
    const TexturePtr& Update(const TextBlock& block, Align align, float pixels_per_unit);

    Vector2 Size() const;  // in units

private:
    TextBlock block_;
    Align align_ = Align::Left;
    float pixels_per_unit_ = 0.0f;
    int face_ = -1;
    TexturePtr texture_;
};

}  // namespace engine::ui
