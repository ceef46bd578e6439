#include "game/worlds/fnl/into_water/net.h"

#include "catalogue/rsrc_anim.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Fnl::IntoWater {

namespace {

enum class Part { Base, BaseAft };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0331quenetbase),
    Slot(Part::BaseAft, prf0331quenetbaseaft).Animated().Hidden(),
};

}  // namespace

ZoomNet::ZoomNet() : CloseUp(kParts, {ani0331quenetbaseaftact, snd0331senetcut}) {}

void ZoomNet::ContentRunning() {
    _reqUseItem = IsFingerLifted();
}

void ZoomNet::AcceptItems() {
    if (_reqUseItem && Use(eItemID::Fnl_Scissors)) {
        Play(Cut());
    }
}

Task<> ZoomNet::Cut() {
    The(Part::BaseAft).Show();
    The(Part::BaseAft).SetTint(engine::Color::kWhite);
    Sound(snd0331senetcut);
    co_await The(Part::BaseAft).Animate(ani0331quenetbaseaftact);
    ContentFinish(eZoomContentResult::Success);
    SetZoomContentStatus(eZoomContentStatus::FinishWait);
}

}  // namespace FldStg::Fnl::IntoWater
