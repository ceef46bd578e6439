#include "standin/sprite_art.h"

#include "standin/names.h"

namespace standin {

using engine::Color;
using engine::Vector2;

Vector2 SpriteSize(std::string_view) {
    return {64.0f, 64.0f};
}

void PaintSprite(Sketch& sketch, std::string_view name) {
    const Color color = ColorOf(name);
    sketch.RoundedBox(sketch.Area(1.0f), 10.0f, Darker(color));
    sketch.RoundedBox(sketch.Area(3.0f), 8.0f, color);
    sketch.Text(LabelOf(name), sketch.Area(6.0f), 18.0f, InkOn(color));
}

}  // namespace standin
