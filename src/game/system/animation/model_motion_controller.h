#pragma once

#include "game/system/animation/clip_pack_player.h"

// Plays the clip packs of a character on eight layers. The character's controller makes all packs once and steps the
// player after every move:
//
//     walk = player->_CreateAnimClipPack(clips, eAnimPlayMODE::Loop, eSyncTimeMode::Max);
//     player->_ChangeSetAnimClipPack(MainAnim, walk, 0.2f, nullptr, 0.0f, Bind(this, &Girl::OnMotion), 1.0f);
//     player->_MotionUpdate();   // once per frame
class scr_ModelMotionController final : public ClipPackPlayer {
public:
    // Body packs play on MainAnim, face packs on FaceAnim; nothing uses the others.
    enum class eLayerLIST {
        MainAnim,
        AddAnim1,
        AddAnim2,
        FaceAnim,
        OverRide00,
        OverRide01,
        OverRide02,
        OverRide03,
        _nMAX
    };

    // Called every frame while the layer holds a pack. `_IsIntro`: a follow-up pack was waiting.
    using AnimClipExecEventHandler = engine::Callback<void(engine::SceneObject* character, eLayerLIST layer,
                                                           eUpdateRES result, eTermINFO term, bool _IsIntro)>;

    scr_ModelMotionController() : ClipPackPlayer(kLayers, true) {}

    using ClipPackPlayer::_CreateAnimClipPack;
    // One looping clip.
    AnimatiionClipPack* _CreateAnimClipPack(const ClipSetting& clip) {
        return _CreateAnimClipPack({&clip, 1}, eAnimPlayMODE::Loop, eSyncTimeMode::Blend);
    }

    // Puts a pack on a layer, over the one that plays there and fades out. None clears the layer. The layer's handler
    // is replaced every time.
    void _ChangeSetAnimClipPack(eLayerLIST _Layer, AnimatiionClipPack* _AnimClipPack, float f_BlendTimeSec,
                                AnimatiionClipPack* _ConnectAnimClipPack, float _ConnectBlendTimeSec,
                                AnimClipExecEventHandler _EventHandler, float f_UpdtSpeedValue);

    // Right after a change: starts the layer's pack at this time.
    void _ReqSetStartOffsetTime(eLayerLIST _Layer, float offsetTime);

    void _MotionUpdate() { Step(1.0f); }

private:
    static constexpr int kLayers = static_cast<int>(eLayerLIST::_nMAX);

    void Report(int layer, eUpdateRES result, eTermINFO term, bool is_intro) override;

    std::array<AnimClipExecEventHandler, kLayers> m_AcpExecEventHandlers;
};
