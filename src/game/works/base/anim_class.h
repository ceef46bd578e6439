#pragma once

#include "game/system/animation/object_animation_controller.h"

namespace FldStg::Common {

// A door, a lever or an animal that plays clips of the catalogue. The area has to load them.
//
//     _gate.SetObject(ObjectOf(kGate));
//     _gate.Play(kGateOpens);
//     if (_gate.HasEnded()) ...
class AnimClass : public engine::Tracked {
public:
    using AnimID = kvatRsrc::RsrcAnim::eID;

    void SetObject(engine::SceneObject& object) { animCtrlObj = ObjectAnimationController::TakeOver(object); }
    ObjectAnimationController& player() const { return *animCtrlObj; }

    // Nothing happens without an object, or for NONE. The last pose stays.
    void Play(AnimID id) { Start(id, ClipPackPlayer::eAnimPlayMODE::TermEnd, false); }
    void ShowEnd(AnimID id) { Start(id, ClipPackPlayer::eAnimPlayMODE::TermEnd, true); }  // from the next frame on
    void Loop(AnimID id) { Start(id, ClipPackPlayer::eAnimPlayMODE::Loop, false); }
    bool HasEnded() const { return isEndAnim; }  // also when nothing was ever played

private:
    void Start(AnimID id, ClipPackPlayer::eAnimPlayMODE mode, bool at_end);
    void AnimEndCallback(engine::SceneObject* object, ObjectAnimationController::eLayerLIST layer,
                         ClipPackPlayer::eUpdateRES result, ClipPackPlayer::eTermINFO term);

    engine::Ref<ObjectAnimationController> animCtrlObj;
    bool isEndAnim = true;
};

}  // namespace FldStg::Common
