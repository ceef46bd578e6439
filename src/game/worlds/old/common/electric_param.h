#pragma once

#include "game/zoom/zoom_types.h"

namespace FldStg::Old {

// Tells a close-up at its opening whether the yellow cat gives power.
struct ElectricParam final : Zoom::IZoomContentParameter {
    explicit ElectricParam(bool is_electric) : isElectric(is_electric) {}

    bool isElectric;
};

inline bool HasPower(const Zoom::ContentParameterPtr& param) {
    const auto* electric = dynamic_cast<const ElectricParam*>(param.get());
    return electric != nullptr && electric->isElectric;
}

}  // namespace FldStg::Old
