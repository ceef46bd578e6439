#pragma once

#include "game/popups/popup_window.h"

namespace Popup {

// Asks a question with two answers.
class PopupWindowButton2 final : public PopupWindow {
public:
    void Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) override;

private:
    void OnClickTransferInput();
};

}  // namespace Popup
