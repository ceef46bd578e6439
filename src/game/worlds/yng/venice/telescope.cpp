#include "game/worlds/yng/venice/telescope.h"

#include "engine/run/clock.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Yng::Venice {

namespace {

enum class Part { Base, Hole, ArrowL, ArrowR };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0328quescpbase),
    Slot(Part::Hole, prf0328quescphol),
    Slot(Part::ArrowL, prf0328quescpbtL).Touched(),
    Slot(Part::ArrowR, prf0328quescpbtR).Touched(),
};

constexpr int kLeftmost = -5;
constexpr int kRightmost = 4;
constexpr float kStep = -0.607f;  // of the picture, for a step to the right
constexpr float MoveLerpTime = 0.3f;

const ButtonLook kArrowLook{.tint = engine::Color::FromText("#AC857F")};

}  // namespace

ZoomTelescope::ZoomTelescope() : CloseUp(kParts) {}

void ZoomTelescope::ContentInit() {
    The(Part::Base).MoveTo(0.0f, The(Part::Base).Place().y);
}

void ZoomTelescope::ContentRunning() {
    const bool to_left = The(Part::ArrowL).ActAsButton(kArrowLook);
    const bool to_right = The(Part::ArrowR).ActAsButton(kArrowLook);
    if (_reqPos != _nowPos) {
        Pan();
    } else if (to_left || to_right) {
        _reqPos += to_left ? -1 : 1;
        _movTime = 0.0f;
    }
    The(Part::ArrowL).Show(_nowPos > kLeftmost);
    The(Part::ArrowR).Show(_nowPos < kRightmost);
}

void ZoomTelescope::Pan() {
    _movTime = std::min(_movTime + engine::clock::FrameTime(), MoveLerpTime);
    const float steps = engine::Lerp(static_cast<float>(_nowPos), static_cast<float>(_reqPos), _movTime / MoveLerpTime);
    The(Part::Base).MoveTo(steps * kStep, The(Part::Base).Place().y);
    if (_movTime == MoveLerpTime) {
        _nowPos = _reqPos;
    }
}

}  // namespace FldStg::Yng::Venice
