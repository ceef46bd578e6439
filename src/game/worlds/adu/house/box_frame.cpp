#include "game/worlds/adu/house/box_frame.h"

#include <algorithm>
#include <cmath>

#include "catalogue/rsrc_wav.h"
#include "engine/scene/scene_object.h"
#include "game/system/sound/sound_manager.h"
#include "game/zoom/kit/swept.h"

namespace FldStg::Adu::House {

using engine::Vector2;

namespace {

constexpr float kDegreesOfANotch = 60.0f;
constexpr float kQuietestStep = 0.033f;
constexpr auto kCreak = Zoom::SoundID::snd0329seboxdevrot;

// Half way to a notch is far enough.
int NearestNotch(float progress) {
    return engine::ToInt(std::round(std::clamp(progress, -1.0f, 1.0f)));
}

}  // namespace

DeviceFrameCtrl::DeviceFrameCtrl(Zoom::Prop& frame)
    : _frame(&frame),
      _start(NearestNotch(std::remainder(frame.object().transform().LocalEulerAngles().z, 360.0f) / kDegreesOfANotch)) {
}

void DeviceFrameCtrl::StartRotation(Vector2 finger) {
    pressBeforePos = finger;
}

void DeviceFrameCtrl::ReqFrameRotate(Vector2 finger) {
    const float way =
        Zoom::SweptRound(_frame->Centre(), std::exchange(pressBeforePos, finger), finger) / kDegreesOfANotch;
    const float before = std::exchange(rotProgress, std::clamp(rotProgress + way, -1.0f, 1.0f));
    _frame->SetAngle(rotProgress * kDegreesOfANotch);
    Creak(rotProgress - before);
}

void DeviceFrameCtrl::Creak(float step) {
    if (step != 0.0f && std::exchange(_turnsLeft, step > 0.0f) != (step > 0.0f)) {
        isPlayRotSE = false;
    }
    if (std::abs(step) > kQuietestStep && !isPlayRotSE && !SoundManager::IsPlay(kCreak)) {
        SoundManager::PlayListedSE(kCreak);
        isPlayRotSE = true;
    }
}

void DeviceFrameCtrl::ResetRotatePress() {
    SnapTo(NearestNotch(rotProgress));
    SoundManager::StopSE(kCreak, 0.3f);
    isPlayRotSE = false;
}

void DeviceFrameCtrl::SnapTo(int notch) {
    _notch = notch;
    rotProgress = static_cast<float>(notch);
    _frame->SetAngle(rotProgress * kDegreesOfANotch);
}

}  // namespace FldStg::Adu::House
