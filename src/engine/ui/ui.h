#pragma once

namespace engine {
class Painter;
}

namespace engine::ui {

void DispatchPointerEvents();         // tells interface elements what the pointer does
void DrawCanvases(Painter& painter);  // over the picture of the cameras

}  // namespace engine::ui
