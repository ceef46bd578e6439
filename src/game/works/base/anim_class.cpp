/*
 * Starts clips and notes in isEndAnim when they have ended.
 */
#include "game/works/base/anim_class.h"

#include "engine/scene/scene_object.h"

namespace FldStg::Common {

// Returning early leaves isEndAnim alone, so nobody waits for a clip that never started.
void AnimClass::Start(AnimID id, ClipPackPlayer::eAnimPlayMODE mode, bool at_end) {
    if (id == AnimID{-1} || !animCtrlObj) {
        return;
    }
    // Cleared before the call, so an end reported during it isn't lost.
    isEndAnim = false;
    animCtrlObj->_ChangeSetAnimtion(id, engine::Bind(this, &AnimClass::AnimEndCallback), mode, at_end);
}

void AnimClass::AnimEndCallback(engine::SceneObject*, ObjectAnimationController::eLayerLIST,
                                ClipPackPlayer::eUpdateRES result, ClipPackPlayer::eTermINFO) {
    // Once set, it stays until the next Start.
    isEndAnim = isEndAnim || result == ClipPackPlayer::eUpdateRES::EXEC_END;
}

}  // namespace FldStg::Common
