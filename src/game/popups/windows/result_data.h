#pragma once

#include "game/popups/popup_types.h"
#include "middle/agreement_manager.h"

// What some popups answer besides their result: GetResultData<ResultDataGDPR>(eKIND::GDPR_COUNTRY).

namespace Popup {

// GDPR_COUNTRY.
struct ResultDataGDPR : PopupWindowManager::ResultData {
    kvatMiddle::AgreementManager::eCOUNTRY_LIST m_eCountry{};
    int m_Age = 0;  // until a number is typed
};

}  // namespace Popup
