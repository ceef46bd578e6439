#pragma once

namespace engine::ui {

void DispatchPointerEvents();  // tells interface elements what the pointer does

}  // namespace engine::ui
