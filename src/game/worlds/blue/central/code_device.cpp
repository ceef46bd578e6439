#include "game/worlds/blue/central/code_device.h"

#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Blue::Central {

namespace {

enum Part { Base, Code, LampA, LampB, LampC, LampD, LampE, LampF, Panel1, Panel2, Panel3, Panel4, Panel5, Panel6 };

// The panels come first: they are dragged whoever is noticed, and take no taps from the device below them.
constexpr Slot kParts[] = {
    Slot(Panel1, prf0326quecrdpnl1).Touched(), Slot(Panel2, prf0326quecrdpnl2).Touched(),
    Slot(Panel3, prf0326quecrdpnl3).Touched(), Slot(Panel4, prf0326quecrdpnl4).Touched(),
    Slot(Panel5, prf0326quecrdpnl5).Touched(), Slot(Panel6, prf0326quecrdpnl6).Touched(),
    Slot(Base, prf0326quecrdbase).Tapped(),    Slot(Code, prf0326quecrdcord),
    Slot(LampA, prf0326quecrdlumA).Tapped(),   Slot(LampB, prf0326quecrdlumB).Tapped(),
    Slot(LampC, prf0326quecrdlumC).Tapped(),   Slot(LampD, prf0326quecrdlumD).Tapped(),
    Slot(LampE, prf0326quecrdlumE).Tapped(),   Slot(LampF, prf0326quecrdlumF).Tapped(),
};

// The answer. Clue: code_device.svg. Hint: spr0326hntimgCans02 and 03, ST6_PIECE_C_1_5_ANSWER.
constexpr Zoom::Fit kAnswer[] = {{LampA, Panel2}, {LampB, Panel6}, {LampC, Panel1},
                                 {LampD, Panel5}, {LampE, Panel3}, {LampF, Panel4}};

constexpr Zoom::SocketRules kRules{.carried = {.grab_sound = snd1000secompzlgrab},
                                   .reach = 0.56f,
                                   .set_sound = snd0326secrdpnlset,
                                   .back_sound = snd1000secompzlselcancel};
constexpr float kLampDelay = 0.75f;
constexpr float kSetPanelY = -0.59f;  // in any lamp

}  // namespace

ZoomContentCode::ZoomContentCode()
    : AreaCloseUp(kParts,
                  {snd1000secompzlgrab, snd0326secrdpnlset, snd1000secompzlselcancel, snd0302sebrdbtnlampfinish}),
      _board(*this, {Panel1, Panel2, Panel3, Panel4, Panel5, Panel6}, {LampA, LampB, LampC, LampD, LampE, LampF},
             kRules) {}

void ZoomContentCode::ContentLocalStart() {
    ShowState();
}

void ZoomContentCode::ShowState() const {
    The(Code).Show(State() >= CodeState::OnLmp);
    for (const Zoom::Fit& fit : kAnswer) {
        The(fit.socket).SetDrawn(State() >= CodeState::Nazotoki);
    }
}

void ZoomContentCode::ContentRunning() {
    if (State() == CodeState::OnLmp) {
        Play(LightLamps());
    } else if (_board.Update() == Zoom::SocketBoard::Step::Set) {
        Prop& panel = _board.drag().Piece();
        panel.MoveTo(The(*_board.SocketOf(panel.part())).Place().x, kSetPanelY);
        m_isAction = true;
    }
}

void ZoomContentCode::AcceptItems() {
    if (UseOn(Base, eItemID::Blu_CODE)) {
        State() = CodeState::OnLmp;
        ShowState();
    }
}

Task<> ZoomContentCode::LightLamps() {
    co_await Seconds(kLampDelay);
    State() = CodeState::Nazotoki;
    ShowState();
    Sound(snd0302sebrdbtnlampfinish);
}

eValidateResult ZoomContentCode::Validate() {
    if (State() < CodeState::Nazotoki || !_board.Shows(kAnswer)) {
        return eValidateResult::Failure;
    }
    State() = CodeState::Clear;
    return eValidateResult::Success;
}

}  // namespace FldStg::Blue::Central
