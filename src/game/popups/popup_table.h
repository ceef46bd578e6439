#pragma once

#include <span>

#include "catalogue/ids.h"
#include "game/popups/popup_types.h"

// What each kind of popup needs: its window and the resources that it takes along.

namespace Popup {

// The class of the window.
enum class eTYPE {
    NONE = 0,
    NOBUTTON = 1,
    OK = 2,
    BUTTON2 = 3,
    BUTTON3 = 4,
    OPTION = 5,
    HINT = 6,
    HINT_ZOOM = 7,
    GETMEDAL = 10,
    BAIT_BAWL = 11,
    STAMP_CARD = 12,
    GACHA = 13,
    GDPR = 14,
    GET_STAMP = 15,
    NEWS = 16,
};

struct PopupData {
    kvatRsrc::RsrcTemplate::eID m_eTemplateID;
    eTYPE m_eType;
    std::span<const kvatRsrc::RsrcTemplate::eID> m_AddRsrcList{};  // for the window to make more objects from
    std::span<const kvatRsrc::RsrcPng::eID> m_AddRsrcPngList{};
    std::span<const kvatRsrc::RsrcAnim::eID> m_AddRsrcAnimList{};
};

const PopupData* FindPopupData(PopupWindowManager::eKIND kind);  // none for what is no popup

}  // namespace Popup
