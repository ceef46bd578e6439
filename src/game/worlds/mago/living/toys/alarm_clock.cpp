#include "game/worlds/mago/living/toys/alarm_clock.h"

#include "engine/run/clock.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Mago::Living {

namespace {

enum Part { BASE, BTN, BTN_MSK, HND_LONG, HND_HOUR };

constexpr Slot kParts[] = {
    Slot(BASE, prf0306queclkbase).At(0.0f, 0.0f, 1.0f),
    Slot(BTN, prf0306queclkbtn).At(0.0f, 1.637f, 0.5f).Tapped(),
    Slot(BTN_MSK, prf0306queclkbtnmsk).At(0.0f, 1.294f, 0.4f),
    Slot(HND_LONG, prf0306queclkhndlong).At(0.0f, -0.006f, 0.7f),
    Slot(HND_HOUR, prf0306queclkhndhour).At(0.0f, -0.006f, 0.6f),
};

constexpr float m_btnMoveY = 1.45f;
constexpr float kMoveSec = 1.0f;
constexpr float kStopSec = 1.0f / 3.0f;
constexpr float kLastStopSec = 2.0f / 3.0f;

}  // namespace

Zoom_GimmickAlarm::Zoom_GimmickAlarm() : AreaCloseUp(kParts, {snd0306secloswitch, snd0306seclomovhand}) {}

// It is no scene: the player may close the window at any time.
void Zoom_GimmickAlarm::ContentRunning() {
    m_time += engine::clock::FrameTime();
    switch (m_state) {
        case eSTATE::CHECK:
            if (The(BTN).IsTapped()) {
                The(BTN).MoveTo(0.0f, m_btnMoveY);
                Sound(snd0306secloswitch);
                Become(eSTATE::MOVE);
            }
            break;
        case eSTATE::MOVE:
            MoveHands();
            break;
        case eSTATE::STOP:
            if (m_moveCount < kStepsOfTheDance && m_time >= kStopSec) {
                Become(eSTATE::MOVE);
            }
            break;
    }
}

void Zoom_GimmickAlarm::Become(eSTATE state) {
    m_state = state;
    m_time = 0.0f;
    if (state == eSTATE::MOVE) {
        Sound(snd0306seclomovhand);
    }
}

void Zoom_GimmickAlarm::MoveHands() {
    const DancePose from = m_moveCount == 0 ? kFirstPose : kCardPoses[m_moveCount - 1];
    ShowHands(Between(from, kCardPoses[m_moveCount], engine::Clamp01(m_time / kMoveSec)));
    if (m_time >= kMoveSec) {
        ++m_moveCount;
        Become(eSTATE::STOP);
    }
}

void Zoom_GimmickAlarm::ShowHands(DancePose pose) {
    The(HND_HOUR).SetAngle(pose.mago);
    The(HND_LONG).SetAngle(pose.mother);
}

Zoom::eSelfReset Zoom_GimmickAlarm::CheckSelfReset() {
    return m_moveCount == kStepsOfTheDance && m_time >= kLastStopSec ? Zoom::eSelfReset::Exec : Zoom::eSelfReset::None;
}

void Zoom_GimmickAlarm::PushRESET() {
    Rewind();
    Record().isPlayAlarm = true;
}

void Zoom_GimmickAlarm::Rewind() {
    The(BTN).GoHome();
    ShowHands(kFirstPose);
    m_moveCount = 0;
    Become(eSTATE::CHECK);
    StopSound(snd0306seclomovhand, 0.0f);
}

}  // namespace FldStg::Mago::Living
