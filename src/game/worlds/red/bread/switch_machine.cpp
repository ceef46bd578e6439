#include "game/worlds/red/bread/switch_machine.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Red::Bread {

namespace {

using enum ZoomBreadSwitchCtrl::ButtonColor;

enum class Part {
    Mem0,
    Mem1,
    Mem2,
    Mem3,
    Mem4,
    Mem5,
    Mem6,
    Mem7,
    Base,
    Lever,
    Machine,
    BtnA,
    BtnB,
    BtnColA,
    BtnColB,
    LampL,
    LampR
};

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0302quebrdbase),
    Slot(Part::Lever, prf0302quebrdlever).Tapped(),
    Slot(Part::Machine, prf0302quebrdmachine),
    Slot(Part::BtnA, prf0302quebrdbtnA),
    Slot(Part::BtnB, prf0302quebrdbtnB).Hidden(),
    Slot(Part::BtnColA, prf0302quebrdbtnAcol).Touched(),
    Slot(Part::BtnColB, prf0302quebrdbtnBcol).Touched(),
    Slot(Part::LampL, prf0302quebrdlmpL).Hidden(),
    Slot(Part::LampR, prf0302quebrdlmpR),
    Slot(Part::Mem0, prf0302quebrdmmr0),
    Slot(Part::Mem1, prf0302quebrdmmr1),
    Slot(Part::Mem2, prf0302quebrdmmr2),
    Slot(Part::Mem3, prf0302quebrdmmr3),
    Slot(Part::Mem4, prf0302quebrdmmr4),
    Slot(Part::Mem5, prf0302quebrdmmr5),
    Slot(Part::Mem6, prf0302quebrdmmr6),
    Slot(Part::Mem7, prf0302quebrdmmr7),
};

constexpr struct Button {
    ZoomBreadSwitchCtrl::ButtonColor color;
    Part cap, socket;
    SpriteID pressed, released;
} kButtons[] = {
    {Red, Part::BtnA, Part::BtnColA, spr0302quebrdbtnAon, spr0302quebrdbtnAoff},
    {Grn, Part::BtnB, Part::BtnColB, spr0302quebrdbtnBon, spr0302quebrdbtnBoff},
};

// The answer. Clue: the vegetables in switch_machine.svg. Hint: ST1_PIECE_C_7_0_ANSWER.
constexpr ZoomBreadSwitchCtrl::ButtonColor kAnswer[] = {Grn, Red, Red, Grn, Red, Grn, Grn, Grn};
constexpr int LMP_MAX = std::size(kAnswer);
constexpr float kLastSecond = 1.0f;

}  // namespace

ZoomBreadSwitchCtrl::ZoomBreadSwitchCtrl()
    : AreaCloseUp(kParts, {spr0302quebrdlmp, spr0302quebrdbtnAon, spr0302quebrdbtnAoff, spr0302quebrdbtnBon,
                           spr0302quebrdbtnBoff, snd0302sebrdbtnpush, snd0302sebrdbtnpushfinish, snd0302sebrdlevmiss,
                           snd0302sebrdlevmove, snd0302sebrdbtnlamp, snd0302sebrdbtnlampfinish, ani0302quebrdleveridlR,
                           ani0302quebrdlevermiss, ani0302quebrdleverclear}) {}

void ZoomBreadSwitchCtrl::ContentLocalStart() {
    AreaCloseUp::ContentLocalStart();
    The(Part::BtnB).Show(Record().IsUseBtn);
    The(Part::Lever).LoopClip(ani0302quebrdleveridlR);
    PushRESET();
}

void ZoomBreadSwitchCtrl::PushRESET() {
    m_presses.clear();
    ShowLamps();
    for (const Button& button : kButtons) {
        The(button.cap).SetPicture(button.released);
    }
}

void ZoomBreadSwitchCtrl::ContentRunning() {
    if (m_isFinishZoom) {
        Play(PullLever());
    } else if (The(Part::Lever).IsTapped()) {
        Play(RattleLever());
    } else {
        FollowButtons();
    }
}

void ZoomBreadSwitchCtrl::FollowButtons() {
    for (const Button& button : kButtons) {
        const Prop& socket = The(button.socket);
        if (!The(button.cap).IsShown()) {
            continue;
        }
        if (socket.IsTriggered()) {
            Sound(snd0302sebrdbtnpush);
        }
        The(button.cap).SetPicture(socket.IsHeld() ? button.pressed : button.released);
        if (socket.IsTapped() && Record().IsUseBtn) {
            AddLmp(button.color);
        }
    }
}

void ZoomBreadSwitchCtrl::AddLmp(ButtonColor color) {
    m_presses.push_back(color);
    ShowLamps();
    Sound(snd0302sebrdbtnlamp);
}

// From the last one down, and the same for both colours.
void ZoomBreadSwitchCtrl::ShowLamps() const {
    for (int press = 0; press < LMP_MAX; ++press) {
        Prop& lamp = The(LMP_MAX - 1 - press);
        lamp.SetPicture(spr0302quebrdlmp);
        lamp.Show(press < std::ssize(m_presses));
    }
}

void ZoomBreadSwitchCtrl::AcceptItems() {
    if (!Record().IsUseBtn && UseOn(Part::BtnColB, eItemID::Red_BTN_PAD, Spend::No)) {
        Record().IsUseBtn = true;
        The(Part::BtnB).Show();
    }
}

eValidateResult ZoomBreadSwitchCtrl::Validate() {
    if (m_isFinishZoom || std::ssize(m_presses) < LMP_MAX) {
        return eValidateResult::None;
    }
    return SolveIf(std::ranges::equal(m_presses, kAnswer), m_isFinishZoom, true);
}

Task<> ZoomBreadSwitchCtrl::RattleLever() {
    Sound(snd0302sebrdlevmiss);
    co_await The(Part::Lever).Animate(ani0302quebrdlevermiss);
}

Task<> ZoomBreadSwitchCtrl::PullLever() {
    Sound(snd0302sebrdlevmove);
    Sound(snd0302sebrdbtnlampfinish);
    Sound(snd0302sebrdbtnpushfinish);
    The(Part::LampL).Show();
    The(Part::LampR).Hide();
    co_await The(Part::Lever).Animate(ani0302quebrdleverclear);
    co_await Seconds(kLastSecond);
    ContentFinish(eZoomContentResult::Success);
    SetZoomContentStatus(eZoomContentStatus::FinishWait);
}

}  // namespace FldStg::Red::Bread
