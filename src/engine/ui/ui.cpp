#include "engine/ui/ui.h"

namespace engine::ui {

void DispatchPointerEvents() {}

void DrawCanvases(Painter&) {}

}  // namespace engine::ui
