#pragma once

#include "engine/base/tracked.h"
#include "game/popups/popup_types.h"

namespace Menu {

// The TV of the menu bar: whoever watches an ad gets the next gift of a cycle.
class MenuTVController final : public engine::Tracked {
public:
    enum class CtrlStatus { NotWork, AnouncePopupShowing, PlayAds, GetGiftPopupShowing };

    void StartDrct();
    void GameUpdate();
    CtrlStatus GetCtrlStatus() const { return _ctrlStatus; }

    void GiveGift();  // once an ad was watched

private:
    using eKIND = Popup::PopupWindowManager::eKIND;

    CtrlStatus _ctrlStatus = CtrlStatus::NotWork;
    eKIND _getGiftPopupKind{};
};

}  // namespace Menu
