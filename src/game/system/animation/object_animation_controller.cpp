#include "game/system/animation/object_animation_controller.h"

#include <utility>

#include "catalogue/rsrc_anim.h"
#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/scene/scene_object.h"

ObjectAnimationController* ObjectAnimationController::TakeOver(engine::SceneObject& object) {
    if (auto* animator = object.Get<engine::Animator>()) {
        animator->SetController(nullptr);
    }
    return object.GetOrAdd<ObjectAnimationController>();
}

void ObjectAnimationController::_ChangeSetAnimtion(kvatRsrc::RsrcAnim::eID _AnimId,
                                                   AnimClipExecEventHandler _EventHandler, eAnimPlayMODE _AnimPlayMode,
                                                   bool b_TermStart) {
    const ClipSetting clip(_AnimId);
    if (clip.Clip() == nullptr) {
        engine::ReportError(engine::EnumKey(_AnimId).ToString() + " is played and isn't loaded");
    }
    AnimatiionClipPack* pack = CreatePackForOnePlay({&clip, 1}, _AnimPlayMode);
    _ChangeSetAnimClipPack(pack, 0.0f, nullptr, 0.0f, std::move(_EventHandler));
    if (b_TermStart) {
        SetToEnd(*pack);
    }
}

AnimatiionClipPack* ObjectAnimationController::_CreateAnimClipPack(kvatRsrc::RsrcAnim::eID _AnimClipRsrcId,
                                                                   eAnimPlayMODE _AnimPlayMode) {
    const ClipSetting clip(_AnimClipRsrcId);
    return _CreateAnimClipPack({&clip, 1}, _AnimPlayMode, eSyncTimeMode::Blend);
}

void ObjectAnimationController::_ChangeSetAnimClipPack(AnimatiionClipPack* _AnimClipPack, float f_BlendTimeSec,
                                                       AnimatiionClipPack* _ConnectAnimClipPack,
                                                       float _ConnectBlendTimeSec,
                                                       AnimClipExecEventHandler _EventHandler) {
    m_AcpExecEventHandler = std::move(_EventHandler);
    ChangePack(static_cast<int>(eLayerLIST::MainAnim), _AnimClipPack, f_BlendTimeSec, _ConnectAnimClipPack,
               _ConnectBlendTimeSec);
}

void ObjectAnimationController::OnClipEvent(const engine::ClipEvent& event) {
    if (event.function == "BrenikEvent") {
        BrenikEvent(event);
    }
}

void ObjectAnimationController::BrenikEvent(const engine::ClipEvent& event) {
    _onAnimEvent(event, event.text);
}

void ObjectAnimationController::Report(int layer, eUpdateRES result, eTermINFO term, bool /*is_intro*/) {
    m_AcpExecEventHandler(&object(), static_cast<eLayerLIST>(layer), result, term);
}
