#pragma once

#include <string_view>

#include "standin/art/sketch.h"

namespace standin {

// In pixels; the frames of a set and the states of a button have the same size.
engine::Vector2 SpriteSize(std::string_view name);

// Draws what the sprite's name says: its colour, shape, word or digit.
void PaintSprite(Sketch& sketch, std::string_view name);

// False for what looks right by its name alone: digits, plates, panels, effects.
bool NeedsDrawing(std::string_view name);

}  // namespace standin
