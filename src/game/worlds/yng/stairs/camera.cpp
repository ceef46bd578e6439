#include "game/worlds/yng/stairs/camera.h"

#include "catalogue/rsrc_anim.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Yng::Stairs {

namespace {

enum class Part { Base, Umbrella, Camera, Hand };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0328quecmrbase),
    Slot(Part::Umbrella, prf0328quecmrumb).Animated().Hidden(),
    Slot(Part::Camera, prf0328quecmrcmr).Animated().Tapped(),
    Slot(Part::Hand, prf0328quecmrhnd).Animated(),
};

constexpr float kSecondsToClose = 0.75f;

}  // namespace

ZoomCamera::ZoomCamera()
    : CloseUp(kParts, {ani0328quecmrhnd, ani0328quecmrumb, ani0328quecmrcmr, snd0328secmrclear, snd0328secmrmiss}) {}

void ZoomCamera::AcceptItems() {
    if (The(Part::Camera).IsTapped()) {
        Play(Use(eItemID::Yng_Umbrella) ? HookCamera() : ReachInVain());
    }
}

Task<> ZoomCamera::ReachInVain() {
    Sound(snd0328secmrmiss);
    return The(Part::Hand).Animate(ani0328quecmrhnd);
}

Task<> ZoomCamera::HookCamera() {
    Sound(snd0328secmrclear);
    The(Part::Umbrella).Show();
    const Task<> umbrella = The(Part::Umbrella).Animate(ani0328quecmrumb);
    co_await The(Part::Camera).Animate(ani0328quecmrcmr);
    co_await umbrella;

    Give(eItemID::Yng_Camera);
    co_await WaitForItemBar();
    co_await Seconds(kSecondsToClose);
    SetZoomContentStatus(eZoomContentStatus::FinishWait);
    ZoomContentResult = eZoomContentResult::Success;
}

}  // namespace FldStg::Yng::Stairs
