#pragma once

#include "game/popups/popup_window.h"

namespace Popup {

// Tells something, with a picture perhaps, and has one button.
class PopupWindowOK final : public PopupWindow {
public:
    explicit PopupWindowOK(SetupDataPtr setupData) : m_SetupData(std::move(setupData)) {}

    void Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) override;

private:
    void ShowPicture();

    const SetupDataPtr m_SetupData;
};

}  // namespace Popup
