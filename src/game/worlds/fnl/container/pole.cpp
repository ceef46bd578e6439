/*
 * Draws the pole from saved progress and moves the ring lock between it and the player's items.
 * Container C's place decides whether the fence is there while the puzzle is open. Accepting and
 * offering both write the record first and then call ShowLockAndFence, which reads it back.
 */
#include "game/worlds/fnl/container/pole.h"

#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/save/stages/fnl_stage_data.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Fnl::Container {

namespace {

enum class Part { Base, Pole, Fence, RingLock };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0331quepolbase),
    Slot(Part::Pole, prf0331quepolpol).Tapped(),
    Slot(Part::Fence, prf0331quepolfnc),
    Slot(Part::RingLock, prf0331quepollck),
};

constexpr engine::Vector3 kOnThePole{1.712f, -1.2f, 5.4f};
constexpr engine::Vector3 kOnBoth{1.215f, -1.2f, 5.4f};

}  // namespace

ZoomPole::ZoomPole() : AreaCloseUp(kParts, {snd0331sepollckonoff}) {}

void ZoomPole::ShowLockAndFence() const {
    const auto* saved = dynamic_cast<const SaveData::FldStgDataFnl*>(_SaveData.get());
    // Without stage data of this type the switch counts as up. Once solved, the fence stays shown
    // wherever C stands.
    const bool is_switch_down = saved != nullptr && saved->_Container.containerC == ContainerPlace::LeftUpper;
    The(Part::Fence).Show(IsSolved() || is_switch_down);
    The(Part::RingLock).Show(Record().isSetRingLock);
    The(Part::RingLock).MoveTo(IsSolved() ? kOnBoth : kOnThePole);
}

void ZoomPole::AcceptItems() {
    if (!IsSolved() && UseOn(Part::Pole, eItemID::Fnl_RingLock)) {
        Record().isSetRingLock = true;
        // Reads the fence as last drawn: shown gives Solved, which blocks OfferItems; hidden gives
        // Solving, and a tap returns the lock.
        Record().zoomPoleStatus = The(Part::Fence).IsShown() ? PoleStatus::Solved : PoleStatus::Solving;
        ShowLockAndFence();
        Sound(snd0331sepollckonoff);
    }
}

void ZoomPole::OfferItems() {
    if (!IsSolved() && Record().isSetRingLock && The(Part::Pole).IsTapped()) {
        Give(eItemID::Fnl_RingLock);
        Record().isSetRingLock = false;
        ShowLockAndFence();
        Sound(snd0331sepollckonoff);
    }
}

}  // namespace FldStg::Fnl::Container
