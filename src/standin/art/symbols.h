#pragma once

#include <string_view>

#include "standin/art/sketch.h"

// Small drawings that several pictures share. Each fills the given area.

namespace standin {

inline const engine::Color kInk = engine::Color::FromBytes(92, 68, 62);  // outlines and writing
inline const engine::Color kPaper = engine::Color::FromBytes(255, 250, 238);

// "star", "heart", "home", "gear", "paw" ...; false for a word that has no drawing.
bool PaintSymbol(Sketch& sketch, std::string_view word, const engine::Rect& area, const engine::Color& color);

void PaintArrow(Sketch& sketch, engine::Vector2 direction, const engine::Rect& area, const engine::Color& color);

// The head of a person, a cat or another animal, as the words of the name say.
void PaintFace(Sketch& sketch, std::string_view name, const engine::Rect& area);
bool IsAnimal(std::string_view name);

}  // namespace standin
