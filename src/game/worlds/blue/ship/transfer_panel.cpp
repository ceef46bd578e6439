/*
 * Shows a teleporter's one or two direction buttons, lit according to the number of card keys
 * used, and reports the one released. The constructor lays out the slots for the machine's kind,
 * ContentLocalStart sets the pictures, and ContentRunning writes each release into the OutData
 * that the opener has supplied. A lit button also closes the panel with Success; a dark one leaves
 * it open.
 */
#include "game/worlds/blue/ship/transfer_panel.h"

#include "catalogue/rsrc_sprite.h"
#include "game/worlds/blue/blue_records.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Blue {

namespace {

enum class Part { Base, Plate, Top, Bottom };

constexpr int kNoButton = -1;

// How many card keys light each button, by eMachineKind.
constexpr struct Panel {
    int top, bottom;

    int KeysFor(Part button) const { return button == Part::Top ? top : bottom; }
} kPanels[] = {
    {kNoButton, 0},  // Center1FEntrance
    {4, kNoButton},  // Center1F
    {kNoButton, 4},  // Center2F
    {1, kNoButton},  // LeftB1F
    {3, 1},          // Left1F
    {3, 3},          // Left2F
    {kNoButton, 3},  // Left3F
    {1, kNoButton},  // RightB1F
    {2, 1},          // Right1F
    {2, 2},          // Right2F
    {kNoButton, 2},  // Right3F
};

constexpr ButtonLook kButtonLook{.scale = 0.9f, .release_sound = snd0326sewrpbtn};

const Panel& PanelOf(eMachineKind kind) {
    return kPanels[static_cast<int>(kind)];
}

// Lit from the listed number of keys upwards: with 2 used, Left1F {3, 1} has its bottom button lit
// and its top one dark. A 0 needs no key at all.
bool IsLit(eMachineKind kind, Part button) {
    return CentralRecord().m_useCardKeyCount >= PanelOf(kind).KeysFor(button);
}

}  // namespace

ZoomTransferMachineCommon::ZoomTransferMachineCommon(eMachineKind kind)
    : CloseUp({}, {spr0326quewrpbtnon, spr0326quewrpbtnoff, snd0326sewrpbtn}), m_eMachineKind(kind) {
    const Panel& panel = PanelOf(kind);
    const bool has_two = panel.top != kNoButton && panel.bottom != kNoButton;
    // Both buttons are made for every kind and a missing one is hidden, because ContentLocalStart
    // and ContentRunning go through Top and Bottom regardless.
    const Slot top = Slot(Part::Top, has_two ? prf0326quewrpbtn2top : prf0326quewrpbtn1top).Touched();
    const Slot bottom = Slot(Part::Bottom, has_two ? prf0326quewrpbtn2btm : prf0326quewrpbtn1btm).Touched();
    AddSlot(Slot(Part::Base, prf0326quewrpbase));
    AddSlot(Slot(Part::Plate, has_two ? prf0326quewrppds2 : prf0326quewrppds1));
    AddSlot(panel.top != kNoButton ? top : top.Hidden());
    AddSlot(panel.bottom != kNoButton ? bottom : bottom.Hidden());
}

void ZoomTransferMachineCommon::ContentLocalStart() {
    for (const Part button : {Part::Top, Part::Bottom}) {
        The(button).SetPicture(IsLit(m_eMachineKind, button) ? spr0326quewrpbtnon : spr0326quewrpbtnoff);
    }
}

void ZoomTransferMachineCommon::ContentRunning() {
    for (const Part button : {Part::Top, Part::Bottom}) {
        if (!The(button).ActAsButton(kButtonLook)) {
            continue;
        }
        // Null when paramBase holds no OutData; a lit button still closes the panel then, but the
        // direction is not recorded.
        if (auto* choice = dynamic_cast<OutData*>(paramBase.get())) {
            choice->isUp = button == Part::Top;
        }
        if (IsLit(m_eMachineKind, button)) {  // without ContentFinish: it is used again
            SetZoomContentStatus(eZoomContentStatus::FinishWait);
            ZoomContentResult = eZoomContentResult::Success;
        }
    }
}

}  // namespace FldStg::Blue
