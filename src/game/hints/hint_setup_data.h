#pragma once

#include "game/popups/popup_types.h"
#include "game/system/stage_id.h"

namespace Popup {

// What the hint book is opened with.
struct HintSetupData : PopupWindowManager::ISetupData {
    explicit HintSetupData(eStageID stage) : m_eStageID(stage) {}
    eStageID m_eStageID;
};

}  // namespace Popup
