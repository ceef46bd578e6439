#pragma once

#include "engine/scene/scene_object.h"
#include "engine/ui/layout_rect.h"
#include "game/system/input/game_input_manager.h"

namespace Popup {

// A part of a window that is no button, but can be tapped. The area is where the part lies when it is registered, and
// stays there, whether the part is shown or not, until it is removed.
class TouchArea {
public:
    void Regist(engine::SceneObject& part) {
        using namespace Game::Common::GameInputManager;
        area_ = RegistInputDataUI(ePRIORITY::POPUP, engine::ui::RectOf(part), false);
    }
    void Remove() { Game::Common::GameInputManager::RemoveInputData(area_.get()); }

    bool IsRegistered() const { return static_cast<bool>(area_); }
    bool IsRelease() const { return Game::Common::GameInputManager::IsRelease(area_.get()); }

private:
    engine::Ref<Game::Common::InputCheckData> area_;
};

}  // namespace Popup
