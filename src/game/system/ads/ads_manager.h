#pragma once

// Ads that the player watches for a reward.
namespace Ads::AdsManager {

inline void Initialize() {}
inline void RegistReqLoadResources() {}
inline void GameUpdate() {}

}  // namespace Ads::AdsManager
