#include "game/worlds/yng/itsuku/padlock.h"

#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Yng::Itsuku {

namespace {

enum class Part { Base, SlideBoltClose, SlideBoltOpen, Lock, Key };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0328quekeybase),
    Slot(Part::SlideBoltClose, prf0328quekeycls),
    Slot(Part::SlideBoltOpen, prf0328quekeyopn).Hidden(),
    Slot(Part::Lock, prf0328quekeyloc).Tapped(),
    Slot(Part::Key, prf0328quekeykey).Hidden(),
};

constexpr float kPause = 0.75f;  // before the key turns, and after
constexpr float kKeyTurned = -45.0f;

}  // namespace

ZoomLock::ZoomLock() : AreaCloseUp(kParts, {snd0304sehspkeyset, snd0304sehspopen, snd0304sehspfallchain}) {}

void ZoomLock::AcceptItems() {
    if (UseOn(Part::Lock, eItemID::Yng_PadLockKey)) {
        Play(Unlock());
    }
}

Task<> ZoomLock::Unlock() {
    The(Part::Key).Show();
    Sound(snd0304sehspkeyset);
    co_await Seconds(kPause);

    The(Part::Key).TurnFromHome(kKeyTurned);
    The(Part::SlideBoltClose).Hide();
    The(Part::SlideBoltOpen).Show();
    Sound(snd0304sehspopen);
    Sound(snd0304sehspfallchain);
    co_await Seconds(kPause);

    Record().isUnlockPadLock = true;
    SetZoomContentStatus(eZoomContentStatus::FinishWait);
    ZoomContentResult = eZoomContentResult::Success;
}

}  // namespace FldStg::Yng::Itsuku
