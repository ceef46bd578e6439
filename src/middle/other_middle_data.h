#pragma once

#include "engine/device/device.h"

// The screen and the pace of the device, as the input layers need them.

namespace kvatMiddle::OtherMiddleData {

inline float GetScreenX() {
    return static_cast<float>(engine::device::Data().screen_width);
}
inline float GetScreenY() {
    return static_cast<float>(engine::device::Data().screen_height);
}
inline float GetDpi() {
    return engine::device::Data().dots_per_inch;
}
inline int GetFrameLate() {
    return engine::device::Data().target_frame_rate;
}

}  // namespace kvatMiddle::OtherMiddleData
