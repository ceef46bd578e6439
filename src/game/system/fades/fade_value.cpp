#include "game/system/fades/fade_value.h"

#include <algorithm>

#include "engine/device/device.h"
#include "engine/run/clock.h"
#include "game/system/game_define.h"

namespace SystemFade {

void FadeValue::SetFadeFrame() {
    const int target = engine::device::Data().target_frame_rate;
    fps_ = target != -1 ? target : engine::clock::kStepsPerSecond;
    SetFadeTime(Game::Common::GameDefine::DEF_FADE_SEC);
}

void FadeValue::SetFadeTime(float seconds) {
    SetFadeFrame(engine::ToInt(seconds * static_cast<float>(fps_)));
}

void FadeValue::SetFadeFrame(int frames) {
    if (frames >= 1) {
        step_ = 100 / frames;
    }
    step_ = std::max(step_, 1);
}

// A fade that is at its end already says so in its next step.
void FadeValue::Step() {
    switch (status) {
        case eFadeStatus::FadeOutRUN:
            value_ = std::min(value_ + step_, 100);
            if (value_ == 100) {
                status = eFadeStatus::FadeOutEND;
            }
            break;
        case eFadeStatus::FadeOutEND:
            status = eFadeStatus::FadeOutHOLD;
            break;
        case eFadeStatus::FadeOutHOLD:
            value_ = 100;
            break;
        case eFadeStatus::FadeInRUN:
            value_ = std::max(value_ - step_, 0);
            if (value_ == 0) {
                status = eFadeStatus::FadeInEND;
            }
            break;
        case eFadeStatus::FadeInEND:
            status = eFadeStatus::None;
            break;
        case eFadeStatus::None:
            break;
    }
}

}  // namespace SystemFade
