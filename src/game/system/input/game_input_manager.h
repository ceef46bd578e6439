#pragma once

#include "engine/picture/camera.h"
#include "engine/ui/layout_rect.h"
#include "game/system/input/input_check_data.h"

// The registry of everything that can be touched.

namespace Game::Common::GameInputManager {

using ePRIORITY = InputCheckData::ePRIORITY;

inline void Initialize() {}
inline void PreUpdate() {}
inline void Update() {}
inline void LateUpdate() {}

inline void SetCamera2D(engine::Camera* /*camera*/) {}

// Areas that stay until they are removed; without a shape the whole screen.
inline InputCheckData* RegistInputData(ePRIORITY /*priority*/) {
    return nullptr;
}
inline InputCheckData* RegistInputDataOffScreen(ePRIORITY /*ePrio*/, engine::ui::LayoutRect* /*form*/,
                                                bool /*isReverse*/) {
    return nullptr;
}
inline void RemoveInputData(InputCheckData* /*area*/) {}

// For this frame only.
inline InputCheckData* SetInputData(ePRIORITY /*priority*/) {
    return nullptr;
}

}  // namespace Game::Common::GameInputManager
