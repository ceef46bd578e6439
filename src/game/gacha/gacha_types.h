#pragma once

namespace Gacha {

// The series of capsule toys.
enum class HousingType { None = -1, Vol1, Vol2, Vol3, EsaVol1, EsaVol2 };

namespace GiftDefine {

// The gifts are known by number; only the ends of their series have names.
enum class GiftCode {
    Vol1_Costume04 = 0,
    EsaVol1_EsaRedBluYel_x3 = 65,
    EsaVol2_EsaWht_x3 = 113,
};
inline constexpr int kGiftCount = 114;

}  // namespace GiftDefine

}  // namespace Gacha
