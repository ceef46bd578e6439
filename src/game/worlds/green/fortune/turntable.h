#pragma once

#include "game/worlds/green/green_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Green::Fortune {

// Three rings, the outer two of which are turned with the finger. A ribbon of each sister's colour begins in the middle
// and goes on in pieces over the rings. When it reaches her unbroken, a drawer on her side has a corner of the frame.
class ZoomTurntableCtrl final : public Zoom::AreaCloseUp<&FldStgMapProgressControlGreen::_Fortune>,
                                public Zoom::IZoomContentInput,
                                public Zoom::IZoomContentInputOK {
public:
    struct Sister;

    ZoomTurntableCtrl();

private:
    void ContentLocalStart() override;
    void ContentRunning() override;
    bool HoldWindow() override { return State() != TurntableState::Zoom && State() != TurntableState::Finish; }
    bool IsActiveOK() override;
    bool IsEnableOK() override { return m_isActive && State() == TurntableState::Zoom; }
    Zoom::eValidateResult Validate() override;

    engine::Task<> ShowHow();
    void TakeRing();
    void TurnRing();
    void LetRingGo();
    engine::Task<> HandOut(const Sister* sister);
    TurntableState& State() const { return Record().turntableState; }

    engine::Ref<Zoom::Prop> m_heldRing;
    engine::Vector2 m_lastTouchPosition;
    bool m_isActive = false;  // a ring has been touched
    bool m_isMove = false;    // and has been heard turning
};

}  // namespace FldStg::Green::Fortune
