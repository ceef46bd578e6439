#pragma once

#include "engine/device/services.h"
#include "middle/agreement_manager.h"

// The ads service, as the game sees it.
namespace kvatMiddle::Ads::AdsManager {

// How a rewarded ad ended.
enum class eREWARD_RESULT { NONE, SHOW, SKIP, FAIL };

// What the player has agreed to, and whether a child plays.
inline void SetPersonalSetting(bool /*isAgree*/, kvatMiddle::AgreementManager::eCOUNTRY_LIST /*eCountry*/,
                               int /*age*/) {}

inline void SetVolume(float vol) {
    engine::services::Ads().SetApplicationVolume(vol);
}

}  // namespace kvatMiddle::Ads::AdsManager
