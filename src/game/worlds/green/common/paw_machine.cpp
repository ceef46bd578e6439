#include "game/worlds/green/common/paw_machine.h"

#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Green {

namespace {

using enum PawMachineState;
using Paws = SaveData::FldStgGrnGimickPawMachine;

enum class Part { Base, PawBase, PawR, PawL, Switch };
enum ePawColor { Purple, Blue, NoPaw };
constexpr SpriteID kLeftPaws[] = {spr0305quedevpawA, spr0305quedevpawC};
constexpr SpriteID kRightPaws[] = {spr0305quedevpawB, spr0305quedevpawD};
constexpr SpriteID kFaces[] = {spr0305quedevpawsetL, spr0305quedevpawsetC, spr0305quedevpawsetR};
constexpr SpriteID kSwitches[] = {spr0305quedevswioff, spr0305quedevswiprs, spr0305quedevswiofflmp,
                                  spr0305quedevswiprslmp};
enum SwitchFace { Dark, DarkPressed, Lit, LitPressed };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0305quedevbase),
    Slot(Part::PawBase, prf0305quedevpawset).Dial(kFaces),
    Slot(Part::PawR, prf0305quedevpawR).Tapped().Dial(kRightPaws),
    Slot(Part::PawL, prf0305quedevpawL).Tapped().Dial(kLeftPaws),
    Slot(Part::Switch, prf0305quedevswi).Touched().Dial(kSwitches),
};

constexpr struct {
    Part part;
    eItemID Paws::*paw;
} kSlots[] = {{Part::PawL, &Paws::leftPaw}, {Part::PawR, &Paws::rightPaw}};

constexpr struct {
    eItemID item;
    ePawColor color;
} kPaws[] = {
    {eItemID::Grn_PAWBTN_A, Purple},
    {eItemID::Grn_PAWBTN_B, Purple},
    {eItemID::Grn_PAWBTN_C, Blue},
    {eItemID::Grn_PAWBTN_D, Blue},
};

// The answer. Clue: the rims in paw_machine.svg. Hint: ST4_PIECE_A_3_4_ANSWER, _B_5_0_ANSWER and _C_8_0_ANSWER.
constexpr struct {
    ePawColor left, right;
} kAnswers[] = {
    {Blue, Blue},      // Left
    {Blue, Purple},    // Center
    {Purple, Purple},  // Right
};

ePawColor ColorOf(eItemID item) {
    for (const auto& paw : kPaws) {
        if (paw.item == item) {
            return paw.color;
        }
    }
    return NoPaw;
}

}  // namespace

ZoomPawMachine::ZoomPawMachine(PawMachineKind kind)
    : CloseUp(kParts, {snd0305sedevswiprs, snd0304seebxgai}), m_kind(kind) {}

void ZoomPawMachine::ContentInit() {
    The(Part::PawBase).ShowFace(m_kind);
    ShowPaws();
}

void ZoomPawMachine::AccessSaveData_Read() {
    for (const auto& slot : kSlots) {
        const eItemID saved = SavedPaws().*slot.paw;
        m_paws.*slot.paw = ColorOf(saved) != NoPaw ? saved : eItemID::NONE;
    }
    ShowPaws();
}

void ZoomPawMachine::ContentLocalStart() {
    if (State() != Finish) {
        State() = HoldsAnswer() ? CorrectPaw : SetPaw;
    }
    m_isPush = false;
    ShowSwitch();
}

void ZoomPawMachine::ContentRunning() {
    if (State() == Finish) {
        return;
    }
    const Prop& button = The(Part::Switch);
    const bool was_pushed = std::exchange(m_isPush, button.IsHeld());
    if (button.IsTapped() || (was_pushed && !m_isPush)) {
        Sound(snd0305sedevswiprs);
    }
    if (button.IsTapped() && State() == CorrectPaw) {
        Play(SwitchOn());
    }
    ShowSwitch();
}

void ZoomPawMachine::AcceptItems() {
    for (const auto& slot : kSlots) {
        for (const auto& paw : kPaws) {
            if (!KeepsPaws() && m_paws.*slot.paw == eItemID::NONE && UseOn(slot.part, paw.item)) {
                m_paws.*slot.paw = paw.item;
                ShowPaws();
            }
        }
    }
    if (State() == SetPaw && HoldsAnswer()) {
        Play(ChangeLamp(CorrectPaw));
    }
}

void ZoomPawMachine::OfferItems() {
    for (const auto& slot : kSlots) {
        if (!KeepsPaws() && m_paws.*slot.paw != eItemID::NONE && The(slot.part).IsTapped()) {
            Give(std::exchange(m_paws.*slot.paw, eItemID::NONE));
            ShowPaws();
        }
    }
    if (State() == CorrectPaw && !HoldsAnswer()) {
        Play(ChangeLamp(SetPaw));
    }
}

Task<> ZoomPawMachine::ChangeLamp(PawMachineState next) {
    State() = LmpWaiting;
    co_await WaitForItemBar();
    co_await Seconds(0.75f);
    Sound(snd0304seebxgai);
    State() = next;
    ShowSwitch();
}

// It never counts as completed: a completed close-up takes no touches, and the paws would be lost in it.
Task<> ZoomPawMachine::SwitchOn() {
    auto& town = Progress<FldStgMapProgressControlGreen>();
    town._WallPaint.isPushBtn |= m_kind == PawMachineKind::Left;
    town._Alter.isPushBtn |= m_kind == PawMachineKind::Center;
    State() = ButtonPushWaiting;
    co_await Seconds(1.0f);
    State() = Finish;
    SetZoomContentStatus(eZoomContentStatus::FinishWait);
    ZoomContentResult = eZoomContentResult::Success;
}

void ZoomPawMachine::ShowPaws() const {
    for (const auto& slot : kSlots) {
        const ePawColor color = ColorOf(m_paws.*slot.paw);
        The(slot.part).SetDrawn(color != NoPaw);
        if (color != NoPaw) {
            The(slot.part).ShowFace(color);
        }
    }
}

void ZoomPawMachine::ShowSwitch() const {
    if (State() == SetPaw) {
        The(Part::Switch).ShowFace(m_isPush ? DarkPressed : Dark);
    } else {
        The(Part::Switch).ShowFace(m_isPush || State() >= ButtonPushWaiting ? LitPressed : Lit);
    }
}

bool ZoomPawMachine::HoldsAnswer() const {
    const auto& answer = kAnswers[static_cast<int>(m_kind)];
    return ColorOf(m_paws.leftPaw) == answer.left && ColorOf(m_paws.rightPaw) == answer.right;
}

bool ZoomPawMachine::KeepsPaws() const {
    return State() == Finish && m_kind != PawMachineKind::Center;
}

PawMachineState& ZoomPawMachine::State() const {
    auto& town = Progress<FldStgMapProgressControlGreen>();
    switch (m_kind) {
        case PawMachineKind::Left:
            return town._WallPaint.pawMachineState;
        case PawMachineKind::Center:
            return town._Alter.pawMachineState;
        case PawMachineKind::Right:
            return town._Monkey.pawMachineState;
    }
}

Paws& ZoomPawMachine::SavedPaws() const {
    auto& saved = dynamic_cast<SaveData::FldStgDataGreen&>(*_SaveData);
    switch (m_kind) {
        case PawMachineKind::Left:
            return saved._FldStgGrnGimickWallPaint.fldStgGrnGimickPawMachine;
        case PawMachineKind::Center:
            return saved._FldStgGrnGimickAlter.fldStgGrnGimickPawMachine;
        case PawMachineKind::Right:
            return saved._FldStgGrnGimickMonkey.fldStgGrnGimickPawMachine;
    }
}

}  // namespace FldStg::Green
