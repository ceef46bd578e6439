#pragma once

#include "engine/base/callback.h"

// Other devices ask the player before an app may follow them to other apps. This one has no such question, so nobody
// is asked and nothing is answered.

namespace IosAttRequest {

inline void RequestTrackingAuthorization(const engine::Callback<void(int)>& /*onComplete*/) {}

}  // namespace IosAttRequest

namespace SdkAttRequest {

inline void SetAdvertiserTracking(bool /*isEnabled*/) {}

}  // namespace SdkAttRequest
