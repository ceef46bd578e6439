#pragma once

// Gravity, and units of speed.
namespace kvatMiddleUtil {

inline constexpr float f_G_ACC = 9.81f;  // gravity, in m/s²

constexpr float kmPh_to_mPs(float x) {
    return x * 1000.0f / 3600.0f;
}
constexpr float mPs_to_kmPh(float x) {
    return x * 3600.0f / 1000.0f;
}

}  // namespace kvatMiddleUtil
