#pragma once

#include "game/popups/popup_window.h"

namespace Popup {

// Asks a question with three answers.
class PopupWindowButton3 final : public PopupWindow {
public:
    void Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) override;
};

}  // namespace Popup
