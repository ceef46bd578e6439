#pragma once

namespace engine {
class Painter;
}

namespace engine::ui {

void DispatchPointerEvents();  // tells interface elements what the pointer does

enum class Canvases { InTheScene, OverAll };  // see Canvas
void DrawCanvases(Painter& painter, Canvases which);

}  // namespace engine::ui
