#pragma once

#include "game/gacha/gift_define.h"

// The rules of the capsule machine: what a play costs, and what comes out.
namespace Gacha::GachaMachine {

enum class Payment { Medal, FreePlay };

// Medals, or the free plays of today. There are nine a day, and the day begins at four in the morning.
int Funds(Payment payment);

// Nothing comes twice but fish, so the other series run out.
bool IsSoldOut(HousingType series);

// Pays, draws with equal chances, hands the gift over and saves. Wants funds, and a series that isn't sold out.
const GiftDefine::Gift& Play(HousingType series, Payment payment);

}  // namespace Gacha::GachaMachine
