/*
 * Runs the ring lock from its missing button to the moment it is handed over. Status drives
 * everything: AcceptItems sets the button, Validate compares the presses, ContentRunning opens the
 * lock and OfferItems gives it away. ShowStatus derives the picture from the status, so it is
 * called after a change that should be seen. The comparisons with < and >= need the enumerators to
 * stay in the order of play.
 */
#include "game/worlds/fnl/container/ring_lock.h"

#include <algorithm>

#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Fnl::Container {

namespace {

using enum ZoomRingLock::ButtonID;
using enum RingLockStatus;

// Both enums name slots in one table. The buttons take 0 to 6, so another button would have to
// move this 7.
enum class Part { Base = 7, LockRClose, LockROpen, LockLeft };  // after the buttons
enum Face { Up, Pressed };
constexpr SpriteID kFaces[] = {spr0331querngbtn, spr0331querngbtnon};

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0331querngbase),
    Slot(Part::LockRClose, prf0331quernglckRclo),
    Slot(Part::LockROpen, prf0331quernglckRopn),
    Slot(Part::LockLeft, prf0331quernglckL).AtDepth(5.5f),
    Slot(A, "prf_03_31_que_rng_btn_A").Tapped().Dial(kFaces),
    Slot(B, "prf_03_31_que_rng_btn_B").Tapped().Dial(kFaces),
    Slot(C, "prf_03_31_que_rng_btn_C").Tapped().Dial(kFaces),
    Slot(D, "prf_03_31_que_rng_btn_D").Tapped().Dial(kFaces),
    Slot(E, "prf_03_31_que_rng_btn_E").Tapped().Dial(kFaces),
    Slot(F, "prf_03_31_que_rng_btn_F").Tapped().Dial(kFaces),
    Slot(G, "prf_03_31_que_rng_btn_G").Tapped().Dial(kFaces),
};

constexpr ZoomRingLock::ButtonID kButtons[] = {A, B, C, D, E, F, G};
// The answer. Clue: the flight in ring_lock.svg. Hint: spr0331hntimgBans00, ST11_PIECE_B_3_0_ANSWER.
constexpr ZoomRingLock::ButtonID CorrectPrms[] = {G, D, F, E, A};

}  // namespace

ZoomRingLock::ZoomRingLock() : AreaCloseUp(kParts, {snd0304sepstswitch, snd0304sebagswitch, snd1000segetkeyB}) {}

void ZoomRingLock::ContentLocalStart() {
    if (Status() < Solved) {
        PushRESET();
    }
    ShowStatus();
}

void ZoomRingLock::ShowStatus() const {
    // In Opened both conditions hold and the open lock is shown; in Getted is_there is false and
    // all three lock parts are hidden.
    const bool is_open = Status() >= Solved;
    const bool is_there = Status() < Get;
    The(F).SetDrawn(Status() >= Solving);
    The(Part::LockLeft).MoveTo(is_open ? -2.208f : -0.435f, 0.0f);
    The(Part::LockLeft).Show(is_there);
    The(Part::LockRClose).Show(!is_open);
    The(Part::LockROpen).Show(is_open && is_there);
}

void ZoomRingLock::ContentRunning() {
    switch (Status()) {
        case BefSetButtonF:
        case Solving:
            PressTappedButton();
            break;
        case Solved:
            // Solved lasts until the next run, which draws the open lock and moves on, so the
            // sound plays once.
            Status() = Opened;
            ShowStatus();
            Sound(snd1000segetkeyB);
            break;
        case Opened:
            // The lock is held back until the finger is up.
            Status() = IsFingerLifted() ? Get : Opened;
            break;
        case Get:
        case Getted:
            break;
    }
}

void ZoomRingLock::PressTappedButton() {
    for (const ButtonID button : kButtons) {
        // The drawn test keeps F out until it has been set. A button already in the order is
        // ignored, so it holds at most seven entries.
        if (The(button).IsTapped() && The(button).IsDrawn() && !engine::Contains(_pressOrder, button)) {
            _pressOrder.push_back(button);
            The(button).ShowFace(Pressed);
            Sound(snd0304sebagswitch);
        }
    }
}

void ZoomRingLock::PushRESET() {
    _pressOrder.clear();
    for (const ButtonID button : kButtons) {
        The(button).ShowFace(Up);
    }
}

Zoom::eSelfReset ZoomRingLock::CheckSelfReset() {
    // Reading the flag also clears it, so one wrong code asks for one reset. Until then the flag
    // keeps OK and RESET disabled.
    return std::exchange(_needReset, false) ? Zoom::eSelfReset::Exec : Zoom::eSelfReset::None;
}

eValidateResult ZoomRingLock::Validate() {
    // Length counts as well as order: G, D, F, E fails, and so does the right code with B after
    // it.
    return SolveIf(std::ranges::equal(_pressOrder, CorrectPrms), Status(), Solved);
}

void ZoomRingLock::AcceptItems() {
    if (Status() == BefSetButtonF && UseOn(F, eItemID::Fnl_RingLockButton)) {
        Status() = Solving;
        ShowStatus();
        Sound(snd0304sepstswitch);
    }
}

void ZoomRingLock::OfferItems() {
    if (Status() == Get) {
        Give(eItemID::Fnl_RingLock);
        Status() = Getted;
        ShowStatus();
    }
}

}  // namespace FldStg::Fnl::Container
