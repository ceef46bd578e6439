#include "game/worlds/fnl/album/key_hole.h"

#include "catalogue/rsrc_anim.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Fnl::Album {

namespace {

enum class Part { Base, Hole, Key, Glow };

struct TypePrm {
    Zoom::PrefabID hole;
    Zoom::PrefabID key;
    eItemID item;
};
constexpr TypePrm kTypePrms[] = {
    {prf0331quekeyholA, prf0331quekeykeyA, eItemID::Fnl_KeyA},
    {prf0331quekeyholB, prf0331quekeykeyB, eItemID::Fnl_KeyB},
    {prf0331quekeyholC, prf0331quekeykeyC, eItemID::Fnl_KeyC},
};
constexpr float SetWaitSec = 0.6f;

constexpr Slot kLastLock[] = {
    Slot(Part::Base, prf0331quekeybase),
    Slot(Part::Hole, prf0331quekeyholD),
    Slot(Part::Key, prf0331quekeykeyD).Animated(),
    Slot(Part::Glow, prf0331quekeyglow).Animated(),
};

}  // namespace

ZoomGateKeyHole::ZoomGateKeyHole(Type type) : CloseUp({}, {snd0306secmrfitlens}) {
    const TypePrm& lock = kTypePrms[static_cast<int>(type)];
    AddSlot(Slot(Part::Base, prf0331quekeybase));
    AddSlot(Slot(Part::Hole, lock.hole).Tapped());
    AddSlot(Slot(Part::Key, lock.key).Hidden());
    _UseItemID = lock.item;
}

void ZoomGateKeyHole::AcceptItems() {
    if (UseOn(Part::Hole, _UseItemID)) {
        Play(SetKey());
    }
}

Task<> ZoomGateKeyHole::SetKey() {
    The(Part::Key).Show();
    Sound(snd0306secmrfitlens);
    co_await Seconds(SetWaitSec);
    ContentFinish(eZoomContentResult::Success);
    SetZoomContentStatus(eZoomContentStatus::FinishWait);
}

ZoomGateKeyHoleD::ZoomGateKeyHoleD()
    : CloseUp(kLastLock, {ani0331quekeyglow, ani0331quekeykeyD, snd0331sekeyglow, snd0331sekeykeyDset}) {}

void ZoomGateKeyHoleD::ContentLocalStart() {
    isCompleted = false;  // it runs a second time
    _isKeyDue = dynamic_cast<EventParam*>(paramBase.get()) != nullptr;
    if (!_isKeyDue) {
        Sound(snd0331sekeyglow);
        Play(The(Part::Glow).Animate(ani0331quekeyglow));
    }
}

void ZoomGateKeyHoleD::ContentRunning() {
    if (std::exchange(_isKeyDue, false)) {
        Sound(snd0331sekeykeyDset);
        Play(The(Part::Key).Animate(ani0331quekeykeyD));
    } else {
        ContentFinish(eZoomContentResult::Success);
    }
}

}  // namespace FldStg::Fnl::Album
