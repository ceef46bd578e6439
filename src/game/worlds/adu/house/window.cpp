#include "game/worlds/adu/house/window.h"

#include "catalogue/names.h"
#include "game/system/sound/sound_manager.h"

namespace FldStg::Adu::House {

namespace {

using namespace kvatRsrc::Names;
using Zoom::Slot;

enum class Part { Base, Family, Bubble };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0329quewinbase),
    Slot(Part::Family, prf0329quewinfam),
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
    ZoomContentResult = Zoom::eZoomContentResult::None;  // the last visit's Cancel would end the family's joy at once
    The(Part::Family).LoopClip(ani0329quewinfamsad);
    Sound(snd0329sebabcry);
}

void ZoomWindow::AcceptItems() {
    if (UseOn(Part::Bubble, Zoom::eItemID::Adu_BabyRattle)) {
        Record().m_state = FldStgProgressCtrl_House::StageState::UsedBabyRattle;
        SetZoomContentStatus(Zoom::eZoomContentStatus::FinishWait);  // the field waits for the result
        engine::Start(StopCrying());
        Play(Comfort());
    }
}

engine::Task<> ZoomWindow::Comfort() {
    The(Part::Bubble).Hide();
    Sound(snd0329segrgrsmi);
    Sound(snd0306seswgsetbox);
    co_await The(Part::Family).Animate(ani0329quewinfamkdk);
    The(Part::Family).LoopClip(ani0329quewinfamsmi);
    co_await engine::Seconds(FinishWaitSec);
    ZoomContentResult = Zoom::eZoomContentResult::Success;
}

engine::Task<> ZoomWindow::StopCrying() {
    co_await engine::Seconds(CrySEStopWaitSec);
    SoundManager::StopSE(snd0329sebabcry, 0.3f);
}

void ZoomWindow::ContentLocalCloseEnd() {
    AreaCloseUp::ContentLocalCloseEnd();
    SoundManager::StopSE(snd0329sebabcry, 0.15f);
    SoundManager::StopSE(snd0329segrgrsmi, 0.15f);
}

}  // namespace FldStg::Adu::House
