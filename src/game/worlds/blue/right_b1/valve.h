#pragma once

#include <optional>

#include "game/worlds/blue/blue_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Blue::RightB1 {

// A hand wheel and four dials. Each quarter turn advances one: the toggle chooses the pair, the direction one of the
// two. The panel on the wall of the other basement shows the answer.
class ZoomContentValve final : public Zoom::AreaCloseUp<&FldStgMapProgressControlBlue::_RightB1>,
                               public Zoom::IZoomContentInput,
                               public Zoom::IZoomContentInputOK {
public:
    ZoomContentValve();

private:
    void ContentInit() override;
    void ContentLocalStart() override;
    void ContentRunning() override;
    bool IsActiveOK() override { return Record().valveState > ValveState::Anim; }
    bool IsEnableOK() override { return m_isAction; }
    Zoom::eValidateResult Validate() override;

    engine::Task<> ShowHowItTurns();
    void FollowFinger();
    void Creak(bool has_moved);
    void LetGo();
    void TurnTo(float degrees);

    bool _isToggleLeft = false;
    float _angle = 0.0f;                                 // against the clock, 0 to 360
    float m_lastEulerAngles = 0.0f;                      // where the last quarter was counted
    std::optional<engine::Vector2> m_lastTouchPosition;  // while it is held
    float m_startAngle = 0.0f;                           // when it was taken hold of
    bool m_isAction = false;                             // a dial has changed

    bool m_isStop = true;  // it creaks at its next move
    float m_stopTime = 0.0f;
    float m_lastStop = 0.0f;  // the angle at which it creaked
};

}  // namespace FldStg::Blue::RightB1
