#pragma once

#include "engine/ui/pointer.h"

namespace Game::Common::Util {

// Tells when the player lets go of the slider that it is on.
class SliderHelper final : public engine::Component, public engine::ui::PointerUpHandler {
public:
    engine::Callback<void(const engine::ui::PointerEvent& event)> _OnPointerUp;

    void OnPointerUp(const engine::ui::PointerEvent& event) override { _OnPointerUp(event); }
};

}  // namespace Game::Common::Util
