#pragma once

#include "game/popups/popup_window.h"

namespace Popup {

// Shows a stamp that the player has got for the album.
class PopupWindowGetStamp final : public PopupWindow {
public:
    explicit PopupWindowGetStamp(SetupDataPtr setupData) : m_SetupData(std::move(setupData)) {}
    void Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) override;

private:
    const SetupDataPtr m_SetupData;
};

}  // namespace Popup
