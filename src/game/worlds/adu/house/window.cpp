#include "game/worlds/adu/house/window.h"

#include "catalogue/rsrc_anim.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Adu::House {

namespace {

enum class Part { Base, Family, Bubble };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0329quewinbase),
    Slot(Part::Family, prf0329quewinfam).Animated(),
    Slot(Part::Bubble, prf0329quewinwin).Tapped(),
};

constexpr float CrySEStopWaitSec = 2.0f;
constexpr float FinishWaitSec = 5.0f;  // of their joy

}  // namespace

ZoomWindow::ZoomWindow()
    : AreaCloseUp(kParts, {ani0329quewinfamsad, ani0329quewinfamkdk, ani0329quewinfamsmi, snd0329sebabcry,
                           snd0329segrgrsmi, snd0306seswgsetbox}) {}

void ZoomWindow::ContentLocalStart() {
    AreaCloseUp::ContentLocalStart();
    The(Part::Family).LoopClip(ani0329quewinfamsad);
    Sound(snd0329sebabcry);
}

void ZoomWindow::AcceptItems() {
    if (UseOn(Part::Bubble, eItemID::Adu_BabyRattle)) {
        Record().m_state = FldStgProgressCtrl_House::StageState::UsedBabyRattle;
        SetZoomContentStatus(eZoomContentStatus::FinishWait);  // the field waits for the result
        engine::Start(StopCrying());
        Play(Comfort());
    }
}

Task<> ZoomWindow::Comfort() {
    The(Part::Bubble).Hide();
    Sound(snd0329segrgrsmi);
    Sound(snd0306seswgsetbox);
    co_await The(Part::Family).Animate(ani0329quewinfamkdk);
    The(Part::Family).LoopClip(ani0329quewinfamsmi);
    co_await Seconds(FinishWaitSec);
    ZoomContentResult = eZoomContentResult::Success;
}

Task<> ZoomWindow::StopCrying() {
    co_await Seconds(CrySEStopWaitSec);
    StopSound(snd0329sebabcry, 0.3f);
}

void ZoomWindow::ContentLocalCloseEnd() {
    AreaCloseUp::ContentLocalCloseEnd();
    StopSound(snd0329sebabcry, 0.15f);
    StopSound(snd0329segrgrsmi, 0.15f);
}

}  // namespace FldStg::Adu::House
