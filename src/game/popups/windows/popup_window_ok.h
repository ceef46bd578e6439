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

// Has no button and closes by itself.
class PopupWindowNoButton final : public PopupWindow {
public:
    void Update() override;
    void Close() override;

    bool m_IsNotAutoClose = false;  // stays open until somebody closes it

private:
    float m_WaitTime = 3.0f;  // seconds
};

}  // namespace Popup
