#pragma once

#include "middle/ads/ads_manager.h"

// Ads that the player watches for a reward.
namespace Ads::AdsManager {

inline void Initialize() {}
inline void RegistReqLoadResources() {}
inline void GameUpdate() {}

// A rewarded ad. It is over when the status is Notwork again; then the result counts.
enum class RewardStatus { Notwork, PlayingAds, ErrorPopup, NotReceivePopup };
inline void ShowReward(bool /*isForcePlay*/) {}
inline RewardStatus GetRewardAdsStatus() {
    return RewardStatus::Notwork;
}
inline kvatMiddle::Ads::AdsManager::eREWARD_RESULT GetRewardAdsResult() {
    return kvatMiddle::Ads::AdsManager::eREWARD_RESULT::NONE;
}

// No kind is offered to the player.
inline bool IsEnableBanner() {
    return false;
}
inline bool IsEnableInterstitial() {
    return false;
}
inline bool IsEnableReward() {
    return false;
}

}  // namespace Ads::AdsManager
