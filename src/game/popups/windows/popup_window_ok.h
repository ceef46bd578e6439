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

// Tells something, and goes by itself after three seconds. None of today's kinds is one.
class PopupWindowNoButton final : public PopupWindow {
public:
    void Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) override;
    void Update() override;
    void Close() override;

    bool m_IsNotAutoClose = false;  // for a kind that stays until somebody closes it

private:
    float m_WaitTime = 0.0f;
};

}  // namespace Popup
