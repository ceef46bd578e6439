/*
 * Runs a keyhole puzzle that is the same in each room but for the picture, the piece and the key
 * item, which come in as data. Using the item starts Unlock, which reports success only after the
 * key has turned and the piece has appeared.
 */
#include "game/worlds/mago/common/wall_hole.h"

#include "catalogue/rsrc_anim.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Mago {

namespace {

enum class Part { Base, Key, Pce };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0306quewalbase).Tapped(),
    Slot(Part::Key, prf0306quewalkey).Hidden(),
};

constexpr float LERP_TIME = 0.4f;
constexpr float kPauseSec = 1.0f / 3.0f;
constexpr float kLookSec = 0.75f;

}  // namespace

// The info is read and copied here, so it must not be null but needn't outlive the call.
ZoomWallHoleCommonCtrl::ZoomWallHoleCommonCtrl(const WallHoleInfo* info)
    : CloseUp(kParts, {ani0306quewalpce, snd0306sestereorclunlock, info->spriteID}), m_wallHoleInfo(*info) {
    AddSlot(Slot(Part::Pce, info->pceTemplateID).Animated());
}

void ZoomWallHoleCommonCtrl::ContentInit() {
    The(Part::Base).SetPicture(m_wallHoleInfo.spriteID);
    The(Part::Pce).SetTint({1.0f, 1.0f, 1.0f, 0.0f});  // its clip fades it in
}

void ZoomWallHoleCommonCtrl::AcceptItems() {
    if (UseOn(Part::Base, m_wallHoleInfo.keyItemID, Spend::No)) {
        Play(Unlock());
    }
}

Task<> ZoomWallHoleCommonCtrl::Unlock() {
    Sound(snd0306sestereorclunlock);
    The(Part::Key).Show();
    co_await WaitForItemBar();
    co_await Seconds(kPauseSec);
    for (Tween turn(LERP_TIME); turn.Step(); co_await engine::NextFrame()) {
        // Measured from the home angle, not added up per frame: at a rate of 0.5 the key stands at
        // -45.
        The(Part::Key).TurnFromHome(-90.0f * turn.Rate());
    }
    co_await Seconds(kPauseSec);
    co_await The(Part::Pce).Animate(ani0306quewalpce);
    co_await Seconds(kLookSec);
    ContentFinish(eZoomContentResult::Success);
    SetZoomContentStatus(eZoomContentStatus::FinishWait);
}

}  // namespace FldStg::Mago
