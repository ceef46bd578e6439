/*
 * Starts a mirror's sound and clip together, and ends a close-up with Keep, so the field can take
 * over its window.
 */
#include "game/worlds/mago/common/mirror_flash.h"

#include "game/system/sound/sound_manager.h"

namespace FldStg::Mago {

engine::Task<> Flash(Zoom::Prop* mirror) {
    SoundManager::PlayListedSE(kFlashSound);
    return mirror->Animate(kFlashClip);
}

void HandOverToField(Zoom::ZoomContentBase& close_up) {
    close_up.ContentFinish(Zoom::eZoomContentResult::Keep);
    close_up.SetZoomContentStatus(Zoom::eZoomContentStatus::FinishWait);
}

}  // namespace FldStg::Mago
