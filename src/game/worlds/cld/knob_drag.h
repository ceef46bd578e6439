#pragma once

#include <algorithm>
#include <cmath>
#include <optional>
#include <span>

#include "game/zoom/kit/prop.h"

namespace FldStg::Cld {

// A slider that a tap moves by one notch also goes along with a finger that drags it, notch by notch. One of these
// serves all sliders of a close-up.
class KnobDrag {
public:
    // Once in every frame, for a Touched() part. `finger` is where it is along the slider, `notches` are the knob's
    // places there. Answers the notch that the finger has brought the knob to, if that is another one.
    std::optional<int> Update(const Zoom::Prop& touched, float finger, std::span<const float> notches, int notch) {
        if (touched.IsTriggered()) {
            _grip = notches[notch] - finger;
            _has_dragged = false;
        }
        if (!touched.IsHeld()) {
            return std::nullopt;
        }
        const auto distance = [&](float place) { return std::abs(place - finger - _grip); };
        const auto nearest = static_cast<int>(std::ranges::min_element(notches, {}, distance) - notches.begin());
        if (nearest == notch) {
            return std::nullopt;
        }
        _has_dragged = true;
        return nearest;
    }

    // Whether the touch that ends now was more than a tap.
    bool HasDragged() const { return _has_dragged; }

private:
    float _grip = 0.0f;  // from the finger to the knob
    bool _has_dragged = false;
};

}  // namespace FldStg::Cld
