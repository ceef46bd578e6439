#pragma once

#include <span>
#include <vector>

#include "catalogue/ids.h"
#include "engine/animation/clip_graph.h"

class ClipPackPlayer;

// Clips that are mixed by weights and run on one common timer, so that clips of different lengths stay in step: a
// walk and a run blended by the speed, for instance. A pack belongs to the player that made it and can be played,
// replaced and played again there.
class AnimatiionClipPack : public engine::Tracked {
public:
    enum class eUpdateRES { NONE, EXEC, EXEC_END, EXEC_LOOP };
    enum class eAnimPlayMODE {
        Loop,     // the timer wraps at the end
        TermEnd,  // the timer stops at the end
    };
    // How long the pack is: as its clips by weight, as the shortest, or as the longest.
    enum class eSyncTimeMode { Blend, Min, Max };

    // One clip of a pack as the tables give it, from one of three sources.
    struct ClipSetting;

    // One clip of a pack as it plays.
    class ClipWork : public engine::Tracked {
    public:
        enum class eTimerOffset {
            None,
            Half,  // half a cycle ahead
        };

        float _GetAnimLength() const;
        void _Update(float phase);  // 0 to 1 of the clip
        void Place(float phase);    // the same, but passes nothing on the way

        kvatRsrc::RsrcAnim::eID m_AnimId{-1};
        engine::AnimationClipPtr m_MainAnimationClip;      // none: it wasn't loaded
        engine::Ref<engine::ClipNode> m_AnimClipPlayable;  // none without a clip
        float m_InputBlendValue = 0.0f;
        float m_CalcBlendValue = 0.0f;  // applied in this frame
        eTimerOffset m_eTimerOffset = eTimerOffset::None;
        float m_FrameOrder_ST = -1.0f;
        float m_FrameOrder_ED = -1.0f;
        int m_LayerPortIndex = -1;
        int m_MixerPortIndex = -1;  // -1: holds none

        float StartTime() const;

    private:
        float TimeAt(float phase) const;
    };

    AnimatiionClipPack(ClipPackPlayer* player, std::span<const ClipSetting> clips, eAnimPlayMODE play_mode,
                       eSyncTimeMode sync_mode);

    void _SetBlendValue(std::span<const float> values);  // surplus values are ignored
    std::vector<float> _GetBlendValue() const;
    void _SetAnimTimer(float seconds);  // jumps there
    float m_NowAnimTimer() const { return m_AnimTimer; }
    float ClipLength(std::size_t index) const;        // 0 for a clip that isn't there
    kvatRsrc::RsrcAnim::eID m_NowMainAnimId() const;  // of the first clip

    eSyncTimeMode m_SyncTimeMode;
    eAnimPlayMODE m_AnimPlayMode;
    float m_BaseAnimSpeedValue = 1.0f;  // written by the character's way of moving
    float m_UpdtSpeedValue = 1.0f;      // given with each change

private:
    friend class ClipPackPlayer;

    eUpdateRES _AcpUpdate(float base_blend_value);
    // Works out what each clip weighs, and the common length; that keeps its value when no clip has a length.
    void _CalcNowClipWorks(float& target_length, eSyncTimeMode mode, float base_blend_value);
    float _GetCalcTargetLength(eSyncTimeMode mode);
    void _SetBlendOut(AnimatiionClipPack* pack, float seconds);
    void _Reset(int layer);
    void OnDestroy();  // gives back its ports; it can be played again

    engine::Ref<ClipPackPlayer> m_mmCtrl;
    std::vector<engine::Owned<ClipWork>> m_ArryClipWorks;
    float m_AnimTimer = 0.0f;
    bool m_IsTimerSet = false;                           // since the last update
    engine::Ref<AnimatiionClipPack> m_BlendOutClipPack;  // fades out under this one
    float m_BlendOutTime = 0.0f;
    float m_BlendOutCount = 0.0f;  // seconds left
    bool m_IsForOnePlay = false;   // goes with its ports
};

struct AnimatiionClipPack::ClipSetting {
    using eTimerOffset = ClipWork::eTimerOffset;

    ClipSetting(kvatRsrc::RsrcAnimclip::eID id) : m_AnimClipRsrcId(id) {}
    ClipSetting(kvatRsrc::RsrcAnim::eID id) : m_AnimRsrcId(id) {}
    ClipSetting(engine::AnimationClipPtr clip) : m_AnimClip(std::move(clip)) {}

    engine::AnimationClipPtr Clip() const;  // none when it isn't loaded

    kvatRsrc::RsrcAnimclip::eID m_AnimClipRsrcId{-1};  // inside a model or motion file
    kvatRsrc::RsrcAnim::eID m_AnimRsrcId{-1};          // an asset of its own
    engine::AnimationClipPtr m_AnimClip;
    float m_BlendValue = 0.0f;
    eTimerOffset m_eTimerOffset = eTimerOffset::None;
    float m_FrameOrder_ST = -1.0f;  // the first and last frame to play; -1 is the clip's own
    float m_FrameOrder_ED = -1.0f;
};

// The clips have run their length: they stay there, or have begun again.
constexpr bool IsTermOver(AnimatiionClipPack::eUpdateRES result) {
    using eUpdateRES = AnimatiionClipPack::eUpdateRES;
    return result == eUpdateRES::EXEC_END || result == eUpdateRES::EXEC_LOOP;
}
