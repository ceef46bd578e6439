#pragma once

#include "standin/art/sketch.h"

namespace standin {

// What the girl carries, in its own colours: "bun", "scissors", "lvr_swi" ... False for an item that has no drawing.
bool PaintItemDrawing(Sketch& sketch, std::string_view item, const engine::Rect& area);

}  // namespace standin
