#include "game/worlds/green/fortune/turntable.h"

#include <cmath>

#include "catalogue/rsrc_anim.h"
#include "engine/picture/sprite_renderer.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/system/sound/sound_manager.h"
#include "game/zoom/kit/swept.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Green::Fortune {

namespace {

using engine::Vector2, engine::Vector3;

enum class Part { Base, Drawer, Piece, Outer, Middle, Inner, Frame, Tutorial };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0305quetrnbase),
    Slot(Part::Drawer, prf0305quetrndrw).At(0.0f, 0.0f, 5.9f),
    Slot(Part::Piece, prf0305quetrnitm).At(0.0f, 0.0f, 5.8f).Hidden(),
    Slot(Part::Outer, prf0305quetrnpnlout).Touched(),
    Slot(Part::Middle, prf0305quetrnpnlmid).Touched(),
    Slot(Part::Inner, prf0305quetrnpnlin).Touched().Outlined(),  // only keeps the finger off the rings below it
    Slot(Part::Frame, prf0305quetrnfrm),
    Slot(Part::Tutorial, prf0305quetrntut).Animated(),
};

constexpr float kOuterStep = 36.0f;
constexpr float kMiddleStep = 45.0f;

float AngleOf(const Prop& ring) {
    return ring.object().transform().LocalEulerAngles().z;
}

bool StandsAt(const Prop& ring, int degrees) {
    return engine::ToInt(std::round(AngleOf(ring))) % 360 == degrees;
}

}  // namespace

struct ZoomTurntableCtrl::Sister {
    int outer, middle;  // degrees against the clock
    TurntableState state;
    Vector2 drawer, piece;
    bool isMirrored;
    eItemID item;
    bool FldStgProgressCtrl_Fortune::*isTaken;  // named crosswise in the saved game
};

namespace {

// The answer. Clue: turntable.svg. Hint: spr0305hntimgDans09 and 10, ST4_PIECE_D_2_3_ANSWER and _D_2_4_ANSWER.
constexpr ZoomTurntableCtrl::Sister kSisters[] = {
    {288,
     180,
     TurntableState::OldItemGet,
     {-1.152f, 0.544f},
     {-2.079f, 0.865f},
     false,
     eItemID::Grn_FRAME_RB,
     &FldStgProgressCtrl_Fortune::isGetFrame_lb},
    {252,
     90,
     TurntableState::YoungItemGet,
     {1.153f, 0.55f},
     {2.082f, 0.857f},
     true,
     eItemID::Grn_FRAME_LB,
     &FldStgProgressCtrl_Fortune::isGetFrame_rb},
};

}  // namespace

ZoomTurntableCtrl::ZoomTurntableCtrl()
    : AreaCloseUp(kParts, {ani0305quetrntut, snd0305setrntut, snd0305setrnmove, snd0305setrnstop, snd0305setrnopn}) {}

void ZoomTurntableCtrl::ContentLocalStart() {
    The(Part::Tutorial).Show(State() == TurntableState::Tutorial);
    if (State() == TurntableState::Tutorial) {
        Play(ShowHow());
    }
}

Task<> ZoomTurntableCtrl::ShowHow() {
    Sound(snd0305setrntut);
    co_await The(Part::Tutorial).Animate(ani0305quetrntut);
    The(Part::Tutorial).Hide();
    State() = TurntableState::Zoom;
}

void ZoomTurntableCtrl::ContentRunning() {
    for (const Sister& sister : kSisters) {
        if (State() == sister.state) {
            Play(HandOut(&sister));
        }
    }
    if (State() != TurntableState::Zoom) {
        return;
    }
    if (!m_heldRing) {
        TakeRing();
    } else if (IsFingerDown()) {
        TurnRing();
    } else {
        LetRingGo();
    }
}

void ZoomTurntableCtrl::TakeRing() {
    for (const Part part : {Part::Outer, Part::Middle}) {
        if (The(part).IsTriggered()) {
            m_heldRing = &The(part);
            m_lastTouchPosition = Finger();
            m_isActive = true;
        }
    }
}

void ZoomTurntableCtrl::TurnRing() {
    const Vector2 before = std::exchange(m_lastTouchPosition, Finger());
    if (before == Finger() && SoundManager::IsPlay(snd0305setrnmove)) {
        SoundManager::StopSE();
    } else if (before != Finger() && !SoundManager::IsPlay(snd0305setrnmove)) {
        SoundManager::PlayListedSE(snd0305setrnmove, true);
        m_isMove = true;
    }
    m_heldRing->SetAngle(AngleOf(*m_heldRing) + Zoom::SweptRound(m_heldRing->Centre(), before, Finger()));
}

// It snaps to the nearest step; from half way, back.
void ZoomTurntableCtrl::LetRingGo() {
    const float step = m_heldRing.get() == &The(Part::Outer) ? kOuterStep : kMiddleStep;
    m_heldRing->SetAngle(step * std::ceil(AngleOf(*m_heldRing) / step - 0.5f));
    m_heldRing = nullptr;
    if (std::exchange(m_isMove, false)) {
        SoundManager::StopSE();
        Sound(snd0305setrnstop);
    }
}

bool ZoomTurntableCtrl::IsActiveOK() {
    const bool has_a_piece = Record().isGetFrame_lb || Record().isGetFrame_rb;
    return State() <= TurntableState::Zoom || (State() != TurntableState::Finish && !has_a_piece);
}

eValidateResult ZoomTurntableCtrl::Validate() {
    for (const Sister& sister : kSisters) {
        if (!(Record().*sister.isTaken) && StandsAt(The(Part::Outer), sister.outer) &&
            StandsAt(The(Part::Middle), sister.middle)) {
            State() = sister.state;
            return IsActiveOK() ? eValidateResult::SuccessContinueInput : eValidateResult::SuccessContinue;
        }
    }
    return eValidateResult::Failure;
}

Task<> ZoomTurntableCtrl::HandOut(const Sister* sister) {
    Prop& drawer = The(Part::Drawer);
    Prop& piece = The(Part::Piece);
    drawer.MoveTo(sister->drawer.x, sister->drawer.y);
    piece.MoveTo(sister->piece.x, sister->piece.y);
    drawer.renderer().flip_x = piece.renderer().flip_x = sister->isMirrored;
    piece.Show();
    Sound(snd0305setrnopn);
    co_await Seconds(0.75f);

    piece.Hide();
    Give(sister->item);
    co_await WaitForItemBar();
    drawer.GoHome();
    Record().*sister->isTaken = true;
    Record().isSucTurntable = Record().isGetFrame_lb && Record().isGetFrame_rb;
    State() = Record().isSucTurntable ? TurntableState::Finish : TurntableState::Zoom;
}

}  // namespace FldStg::Green::Fortune
