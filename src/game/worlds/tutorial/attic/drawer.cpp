#include "game/worlds/tutorial/attic/drawer.h"

#include <cmath>

#include "catalogue/rsrc_sprite.h"
#include "engine/run/clock.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/popups/popup_window_manager.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Tutrial::_04 {

namespace {

namespace Popups = Popup::PopupWindowManager;
using State = FldStgProgressCtrl_04::eDWRSTATE;
using Zoom::SocketBoard;

enum Part { BASE, BACK, COV, CTRL, SQU, STR, TRI, SDW_SQ, SDW_ST, SDW_TR, COL_SQ, COL_ST, COL_TR };

constexpr float kRailEnd = 1.925f;
constexpr float kCovOpenX = 5.3f;
constexpr float kNearlyOpen = 0.95f;
constexpr float kQuietestMove = 0.005f;
constexpr float kTapTime = 0.1f;

constexpr Slot kParts[] = {
    Slot(BASE, prf0310quedrwbase).At(0.0f, 0.0f, 0.4f),
    Slot(BACK, prf0310quedrwback).At(0.0f, 0.21f, 1.2f),
    Slot(COV, prf0310quedrwcov).At(0.0f, 0.2f, 0.8f),
    Slot(CTRL, prf0310quedrwctrl).At(-kRailEnd, -1.56f, 0.3f).Touched(),
    Slot(SQU, prf0310quedrwmblsqu).At(1.56f, -0.6f, 0.9f).Touched().Masked(),
    Slot(STR, prf0310quedrwmblstr).At(0.0f, -0.6f, 0.9f).Touched().Masked(),
    Slot(TRI, prf0310quedrwmbltri).At(-1.56f, -0.6f, 0.9f).Touched().Masked(),
    Slot(SDW_SQ, prf0310quedrwmblsdw).At(1.56f, -0.88f, 0.95f),
    Slot(SDW_ST, prf0310quedrwmblsdw).At(0.0f, -0.88f, 0.95f),
    Slot(SDW_TR, prf0310quedrwmblsdw).At(-1.56f, -0.88f, 0.95f),
    Slot(COL_SQ, prf0310quedrwcolmbl).At(0.0f, 0.76f, 1.0f).Hidden(),
    Slot(COL_ST, prf0310quedrwcolmbl).At(-1.36f, 0.76f, 1.0f).Hidden(),
    Slot(COL_TR, prf0310quedrwcolmbl).At(1.36f, 0.76f, 1.0f).Hidden(),
};

// The answer. Clue: the hollows in drawer.svg. Hint: none.
constexpr Zoom::Fit kAnswer[] = {{COL_ST, STR}, {COL_SQ, SQU}, {COL_TR, TRI}};

constexpr struct { Part marble, shadow; } kShadows[] = {{SQU, SDW_SQ}, {STR, SDW_ST}, {TRI, SDW_TR}};

constexpr Zoom::SocketRules kRules{
    .carried = {.keeps_grip = false, .scale = 1.1f, .lift = 0.7f, .grab_sound = snd1000secompzlgrab},
    .set_sound = snd0310setu4drwsetmbl,
    .back_sound = snd0310setu4drwsetmbl,
};

constexpr Guide kOkButton{prf0310coltut13ok, spr0310msk13ok, prf0310tut13ok};

bool IsRead(Popups::eKIND popup) {
    return Popups::GetResult(popup) == Popups::eRESULT::OK;
}

}  // namespace

Zoom_GimmickDrawer::Zoom_GimmickDrawer()
    : AreaCloseUp(kParts, {snd0310setu4drwsliswitch, snd1000secompzlgrab, snd0310setu4drwsetmbl}),
      m_board(*this, {SQU, STR, TRI}, {COL_SQ, COL_ST, COL_TR}, kRules) {
    Need(kOkButton.Resources());
}

void Zoom_GimmickDrawer::ContentInit() {
    ShowCover(Record().IsSlideDrawer() ? 1.0f : m_befRatio);
    if (Record().IsSlideDrawer()) {
        m_ctrlStatus = Record().IsFinishDrawerPopup() ? eCtrlSTATUS::OPEN : eCtrlSTATUS::SLID;
    }
}

void Zoom_GimmickDrawer::ContentRunning() {
    switch (m_ctrlStatus) {
        case eCtrlSTATUS::CLOSE:
            return SlideCover();
        case eCtrlSTATUS::SLID:
        case eCtrlSTATUS::POPUP1:
        case eCtrlSTATUS::POPUP2:
            return Explain();
        case eCtrlSTATUS::OPEN:
            return PlaceMarbles();
        case eCtrlSTATUS::WAITCLEAR:
            return;
    }
}

// --- The cover

void Zoom_GimmickDrawer::SlideCover() {
    m_isSliding = (m_isSliding || The(CTRL).IsTriggered()) && IsFingerDown();
    if (!m_isSliding) {
        return;
    }
    const float along = engine::Clamp01((Finger().x + kRailEnd) / (2.0f * kRailEnd));
    const float ratio = along >= kNearlyOpen ? 1.0f : along;
    const float move = m_befRatio - ratio;
    const bool sets_out = std::abs(m_ratioMove) < kQuietestMove || (m_ratioMove < 0.0f) != (move < 0.0f);
    if (sets_out && std::abs(move) >= kQuietestMove) {
        Sound(snd0310setu4drwsliswitch);
    }
    m_ratioMove = move;
    ShowCover(ratio);
    if (ratio == 1.0f) {
        Record().m_dwrState = State::SLIDE;
        m_ctrlStatus = eCtrlSTATUS::SLID;
    }
}

void Zoom_GimmickDrawer::ShowCover(float ratio) {
    m_befRatio = ratio;
    The(CTRL).MoveTo(kRailEnd * (2.0f * ratio - 1.0f), The(CTRL).Home().y);
    The(COV).MoveTo(kCovOpenX * ratio, The(COV).Home().y);
}

void Zoom_GimmickDrawer::Explain() {
    if (m_ctrlStatus == eCtrlSTATUS::SLID) {
        m_fullMask.emplace();
        Popups::Show(Popups::eKIND::STAGE_TUTO16);
        m_ctrlStatus = eCtrlSTATUS::POPUP1;
    } else if (m_ctrlStatus == eCtrlSTATUS::POPUP1 && IsRead(Popups::eKIND::STAGE_TUTO16)) {
        Popups::Show(Popups::eKIND::STAGE_TUTO17);
        m_ctrlStatus = eCtrlSTATUS::POPUP2;
    } else if (m_ctrlStatus == eCtrlSTATUS::POPUP2 && IsRead(Popups::eKIND::STAGE_TUTO17)) {
        m_fullMask.reset();
        Record().m_dwrState = State::POPUP;
        m_ctrlStatus = eCtrlSTATUS::OPEN;
    }
}

// --- The marbles

void Zoom_GimmickDrawer::PlaceMarbles() {
    const SocketBoard::Step step = m_board.Update();
    if (step == SocketBoard::Step::Set && m_touchTime <= kTapTime) {
        m_board.SendHome(m_board.drag().Piece().part());
    }
    m_touchTime = m_board.drag().IsCarrying() ? m_touchTime + engine::clock::FrameTime() : 0.0f;
    ShowShadowsAndSlots();
    if (m_board.Shows(kAnswer)) {
        m_curtain.emplace(kOkButton);
        m_ctrlStatus = eCtrlSTATUS::WAITCLEAR;
    }
}

void Zoom_GimmickDrawer::ShowShadowsAndSlots() {
    const Zoom::Drag& drag = m_board.drag();
    Show({COL_SQ, COL_ST, COL_TR}, drag.IsCarrying());
    for (const auto& [marble, shadow] : kShadows) {
        const bool is_carried = drag.IsCarrying() && drag.Piece().part() == marble;
        The(shadow).Show(!is_carried && !m_board.SocketOf(marble));
    }
}

void Zoom_GimmickDrawer::PushRESET() {
    m_board.Clear();
    ShowShadowsAndSlots();
}

eValidateResult Zoom_GimmickDrawer::Validate() {
    if (!m_board.Shows(kAnswer)) {
        return eValidateResult::Failure;
    }
    m_curtain.reset();
    isCompleted = true;
    return eValidateResult::Success;
}

}  // namespace FldStg::Tutrial::_04
