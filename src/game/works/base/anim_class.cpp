#include "game/works/base/anim_class.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"

namespace FldStg::Common {

void AnimClass::SetObject(engine::SceneObject& object) {
    if (auto* animator = object.Get<engine::Animator>()) {
        animator->SetController(nullptr);
    }
    animCtrlObj = object.GetOrAdd<ObjectAnimationController>();
}

void AnimClass::Start(AnimID id, ClipPackPlayer::eAnimPlayMODE mode, bool at_end) {
    if (id == AnimID{-1} || !animCtrlObj) {
        return;
    }
    isEndAnim = false;
    animCtrlObj->_ChangeSetAnimtion(id, engine::Bind(this, &AnimClass::AnimEndCallback), mode, at_end);
}

void AnimClass::AnimEndCallback(engine::SceneObject*, ObjectAnimationController::eLayerLIST,
                                ClipPackPlayer::eUpdateRES result, ClipPackPlayer::eTermINFO) {
    isEndAnim = isEndAnim || result == ClipPackPlayer::eUpdateRES::EXEC_END;
}

}  // namespace FldStg::Common
