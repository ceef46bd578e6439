#pragma once

#include "engine/base/maths.h"
#include "middle/ads/ads_manager.h"

// Ads that the player watches for a reward. While one runs, nothing can be touched and the game is silent. Ask once,
// then look every frame:
//
//     AdsManager::ShowReward(true);
//     ...
//     if (AdsManager::GetRewardAdsStatus() != AdsManager::RewardStatus::Notwork) return;
//     if (AdsManager::GetRewardAdsResult() == eREWARD_RESULT::SHOW) GiveReward();
namespace Ads::AdsManager {

using kvatMiddle::Ads::AdsManager::eREWARD_RESULT;

enum class RewardStatus {
    Notwork,
    PlayingAds,
    ErrorPopup,       // the player may try again
    NotReceivePopup,  // the player hears that there is no reward
};

void Initialize();
void RegistReqLoadResources();
void GameUpdate();

// Nothing happens without force, since no kind of ads is offered to the player.
void ShowReward(bool isForcePlay);
RewardStatus GetRewardAdsStatus();
eREWARD_RESULT GetRewardAdsResult();
bool IsNowSoundMask();  // the game is silent for an ad: nobody should begin a sound

inline bool IsEnableBanner() {
    return false;
}
inline bool IsEnableInterstitial() {
    return false;
}
inline bool IsEnableReward() {
    return false;
}

// For scenes that no banner may cover. None is ever shown, so there is nothing to take away.
inline void SuspendBanner() {}
inline void ResumeBanner() {}
inline bool IsShowBannerBG() {
    return false;
}
inline engine::Rect GetBannerBGDrawArea() {
    return {};
}

}  // namespace Ads::AdsManager
