#pragma once

namespace News::NewsCatalog {

enum class ContentID {
    Update_ver_1_1_0,
    Update_ver_1_0_0,
    reserve_04,
    reserve_05,
    reserve_06,
    reserve_07,
    reserve_08,
    reserve_09,
    reserve_10,
    reserve_11,
    reserve_12,
    reserve_13,
    reserve_14,
    reserve_15,
    reserve_16,
    reserve_17,
    reserve_18,
    reserve_19,
    reserve_20,
    reserve_21,
    reserve_22,
    reserve_23,
    reserve_24,
    reserve_25,
    reserve_26,
    reserve_27,
    reserve_28,
    reserve_29,
    reserve_30,
    reserve_31,
    reserve_32,
};
inline constexpr int kContentCount = 31;

}  // namespace News::NewsCatalog
