#include "game/worlds/mago/father/lens_dial.h"

#include <cmath>

#include "catalogue/rsrc_wav.h"
#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"
#include "game/system/sound/sound_manager.h"
#include "game/zoom/kit/swept.h"

namespace FldStg::Mago::Father {

namespace {

using enum LensDial::eSign;

// In degrees against the clock. On a border the earlier one counts.
constexpr struct {
    LensDial::eSign sign;
    float centre;
} kSectors[] = {{Red, -124.0f}, {Blue, -58.0f}, {Green, 124.0f}, {Yellow, 58.0f}};
constexpr float DIFF_ROTATE = 33.0f;

constexpr float kRestSec = 0.2f;

}  // namespace

void LensDial::Turn(engine::Vector2 finger) {
    const engine::Vector2 before = *std::exchange(m_lastTouchPosition, finger);
    const float angle = _lens->object().transform().LocalEulerAngles().z;
    _lens->SetAngle(angle + Zoom::SweptRound(_lens->Centre(), before, finger));
    WhirrWhenSetGoing(Distance(before, finger) >= 1e-5f);
}

void LensDial::WhirrWhenSetGoing(bool has_moved) {
    if (!has_moved) {
        m_StopTime += engine::clock::FrameTime();
        return;
    }
    const bool has_rested = std::exchange(m_StopTime, 0.0f) >= kRestSec;
    if (std::exchange(m_isStop, false) || has_rested) {
        SoundManager::PlayListedSE(Zoom::SoundID::snd1000setutmove);
    }
}

std::optional<LensDial::eSign> LensDial::LetGo() {
    m_lastTouchPosition.reset();
    if (std::exchange(m_isStop, true)) {
        return std::nullopt;
    }
    const float angle = _lens->object().transform().LocalEulerAngles().z;
    for (const auto& [sign, centre] : kSectors) {
        if (std::abs(std::remainder(angle - centre, 360.0f)) <= DIFF_ROTATE) {
            _lens->SetAngle(centre);
            return sign;
        }
    }
    return std::nullopt;
}

}  // namespace FldStg::Mago::Father
