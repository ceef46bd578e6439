#include "engine/ui/ui.h"

namespace engine::ui {

void DispatchPointerEvents() {}

}  // namespace engine::ui
