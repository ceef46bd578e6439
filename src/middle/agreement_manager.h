#pragma once

#include <array>

#include "engine/base/callback.h"

// The countries of the consent page. Their values also tell the age at which a player may consent.

namespace kvatMiddle::AgreementManager {

enum class eCOUNTRY_LIST {
    ETC,
    USA,
    BRAZIL,
    BELGIUM,
    DENMARK,
    ESTONIA,
    FINLAND,
    IRELAND,
    LATVIA,
    POLAND,
    PORTUAL,
    SPAIN,
    SWEDEN,
    UK,
    ICELAND,
    NORWAY,
    OVER13,
    AUSTRIA = OVER13,
    BULGARIA,
    CYPRUS,
    ITALY,
    OVER14,
    CZECH = OVER14,
    GREECE,
    SLOVENIA,
    OVER15,
    CROATIA = OVER15,
    GERMANY,
    HUNGARY,
    LITHUANIA,
    FRANCE,
    LUXEMBOURG,
    NETHERLANDS,
    MALTA,
    ROMANIA,
    SLOVAKIA,
    LIECHTENSTEIN,
    OVER16,
    OVER17,
    OVER18,
    SWITZERLAND = OVER18,
};

// Countries for which nobody is asked for an age.
inline constexpr std::array NotNeedAgeCountryList = {eCOUNTRY_LIST::ETC};

}  // namespace kvatMiddle::AgreementManager

// Asks the player for leave to be tracked. This platform has no such question, so nobody is ever answered.
namespace kvatMiddle::IosAttRequest {

inline void RequestTrackingAuthorization(const engine::Callback<void(int status)>&) {}

}  // namespace kvatMiddle::IosAttRequest
