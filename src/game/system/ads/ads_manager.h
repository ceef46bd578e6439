#pragma once

// Ads that the player watches for a reward.
namespace Ads::AdsManager {

inline void Initialize() {}
inline void RegistReqLoadResources() {}
inline void GameUpdate() {}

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
