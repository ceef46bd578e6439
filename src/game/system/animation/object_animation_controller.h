#pragma once

#include "game/system/animation/clip_pack_player.h"

// Plays animations on doors, levers, animals and other things that are no characters. It runs by itself every frame:
//
//     auto* player = ObjectAnimationController::TakeOver(object);
//     player->_ChangeSetAnimtion(RsrcAnim::eID::..., Bind(this, &Door::OnOpening), eAnimPlayMODE::TermEnd, false);
//
// The handler is called every frame; EXEC_END tells that the animation is over, again and again until the next
// change. The last pose stays.
class ObjectAnimationController final : public ClipPackPlayer {
public:
    enum class eLayerLIST { MainAnim, AddAnim1, AddAnim2, FaceAnim, _nMAX };

    using AnimClipExecEventHandler =
        engine::Callback<void(engine::SceneObject* object, eLayerLIST layer, eUpdateRES result, eTermINFO term)>;
    using AnimEventHandler = engine::Callback<void(const engine::ClipEvent& event, const std::string& text)>;

    ObjectAnimationController() : ClipPackPlayer(static_cast<int>(eLayerLIST::_nMAX), false) {}
    // Nobody listens to a copy yet.
    ObjectAnimationController(const ObjectAnimationController& other) : ClipPackPlayer(other) {}

    // The object's player, made when it has none. Its own animator lets go.
    static ObjectAnimationController* TakeOver(engine::SceneObject& object);

    // With `b_TermStart` the object shows the end of the animation from the next frame on.
    void _ChangeSetAnimtion(kvatRsrc::RsrcAnim::eID _AnimId, AnimClipExecEventHandler _EventHandler,
                            eAnimPlayMODE _AnimPlayMode, bool b_TermStart);

    using ClipPackPlayer::_CreateAnimClipPack;
    AnimatiionClipPack* _CreateAnimClipPack(kvatRsrc::RsrcAnim::eID _AnimClipRsrcId, eAnimPlayMODE _AnimPlayMode);

    // Fades a pack in over what plays; none clears that. The connect pack follows when the pack has run once.
    void _ChangeSetAnimClipPack(AnimatiionClipPack* _AnimClipPack, float f_BlendTimeSec,
                                AnimatiionClipPack* _ConnectAnimClipPack, float _ConnectBlendTimeSec,
                                AnimClipExecEventHandler _EventHandler);

    AnimatiionClipPack* m_NowMainAnimClipPack() const { return m_AnimClipPackSetList.front().m_NowMain.get(); }

    // What the clips' "BrenikEvent" events call.
    void SetOnAnimEvent(AnimEventHandler callback) { _onAnimEvent = std::move(callback); }
    void BrenikEvent(const engine::ClipEvent& event);

    AnimClipExecEventHandler m_AcpExecEventHandler;  // none: the animation goes on unheard

    void OnFrame() override { Step(1.0f); }
    void OnClipEvent(const engine::ClipEvent& event) override;

private:
    void Report(int layer, eUpdateRES result, eTermINFO term, bool is_intro) override;

    AnimEventHandler _onAnimEvent;
};
