#pragma once

#include "game/popups/popup_window.h"
#include "middle/agreement_manager.h"

namespace engine::ui {
class Dropdown;
}

namespace Popup {

// Asks for the player's country, and where its rules want it for the age.
class PopupWindowGDPR final : public PopupWindow {
public:
    using eCOUNTRY_LIST = kvatMiddle::AgreementManager::eCOUNTRY_LIST;

    struct ResultDataGDPR final : ResultData {
        eCOUNTRY_LIST m_eCountry{};
        int m_Age = 0;  // 0: no number was typed
    };

    PopupWindowGDPR() : PopupWindow(std::make_shared<ResultDataGDPR>()) {}

    void Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) override;

private:
    void DropdownValueChanged(int index);
    void OnClick();

    engine::Ref<engine::ui::Dropdown> m_Dropdown;
    engine::Ref<engine::SceneObject> m_InputObj;
};

}  // namespace Popup
