#pragma once

#include "engine/assets/data_asset.h"
#include "engine/base/callback.h"
#include "middle/agreement_manager.h"

// Ads that the player watches for a reward. One is always kept ready, from the moment on when the player's consent is
// known:
//
//     AdsManager::SetRewardEventCallBack(&OnAdEnd);
//     AdsManager::ShowReward();   // always answered, perhaps inside of this call
namespace kvatMiddle::Ads::AdsManager {

enum class eREWARD_RESULT {
    NONE,
    SHOW,  // watched up to the reward
    SKIP,
    FAIL,
};

void Initialize(const engine::DataAsset* setting);  // without settings every request fails
void CallUpdate();

// What the player has agreed to. The age also tells whether a child plays, which depends on the country.
void SetPersonalSetting(bool isAgree, AgreementManager::eCOUNTRY_LIST eCountry, int age);

void SetRewardEventCallBack(engine::Callback<void(eREWARD_RESULT)> callback);
void ShowReward();

void SetVolume(float vol);

}  // namespace kvatMiddle::Ads::AdsManager
