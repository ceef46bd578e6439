#include "game/worlds/fnl/rail_car/ring_lock_hint.h"

#include "catalogue/rsrc_anim.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Fnl::RailCar {

namespace {

using enum RingLockHintStatus;

enum class Part { Base, Panel, Button };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0331quernghntbase),
    Slot(Part::Panel, prf0331quernghntpnl).Tapped(),
    Slot(Part::Button, prf0331quernghntbtn).Animated(),
};

}  // namespace

ZoomRingLockHint::ZoomRingLockHint()
    : AreaCloseUp(kParts, {ani0331quernghntbtnact, snd0305sehorcov, snd0305selabarrtap}) {}

// Closed before she has the button, it would be lost.
bool ZoomRingLockHint::HoldWindow() {
    return Status() != Solving && Status() != ButtonGetted;
}

void ZoomRingLockHint::ContentLocalStart() {
    The(Part::Panel).SetDrawn(Status() != Solving);
    if (Status() != Solving) {
        The(Part::Button).Hide();
        Status() = ButtonGetted;
    }
}

void ZoomRingLockHint::AcceptItems() {
    if (UseOn(Part::Panel, eItemID::Fnl_BeeHivePanel)) {
        The(Part::Panel).SetDrawn(true);
        Sound(snd0305sehorcov);
        Status() = SetBeeHivePanel;
    }
}

eValidateResult ZoomRingLockHint::Validate() {
    return Status() == SetBeeHivePanel ? SolveIf(true, Status(), Solved) : eValidateResult::None;
}

void ZoomRingLockHint::ContentRunning() {
    if (Status() == Solved) {
        Play(DropButton());
    }
}

Task<> ZoomRingLockHint::DropButton() {
    Status() = ButtonFalling;
    Sound(snd0305selabarrtap);
    co_await The(Part::Button).Animate(ani0331quernghntbtnact);
    Status() = ButtonFalled;
}

void ZoomRingLockHint::OfferItems() {
    if (Status() == ButtonFalled) {
        Give(eItemID::Fnl_RingLockButton);
        Status() = ButtonGetted;
    }
}

}  // namespace FldStg::Fnl::RailCar
