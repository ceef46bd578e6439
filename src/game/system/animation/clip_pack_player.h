#pragma once

#include <array>
#include <span>
#include <vector>

#include "engine/base/callback.h"
#include "game/system/animation/clip_pack.h"

// The core of both animation players. Each layer plays one pack; a new pack fades the old one out, a follow-up pack
// can wait for the end of the term, and a higher layer lies over a lower one.
class ClipPackPlayer : public engine::Component {
public:
    using AnimatiionClipPack = ::AnimatiionClipPack;
    using ClipSetting = AnimatiionClipPack::ClipSetting;
    using eAnimPlayMODE = AnimatiionClipPack::eAnimPlayMODE;
    using eSyncTimeMode = AnimatiionClipPack::eSyncTimeMode;
    using eUpdateRES = AnimatiionClipPack::eUpdateRES;

    // What ended: nothing, the pack itself, or an intro that has handed over to the pack behind it.
    enum class eTermINFO { None, Main, Intro };

    static constexpr int MixerMAX = engine::ClipGraph::kInputs;  // clips on one layer at a time

    struct AnimClipPackSET {
        engine::Ref<AnimatiionClipPack> m_NowMain;
        engine::Ref<AnimatiionClipPack> m_Connect;  // starts when the term of m_NowMain ends
        float m_ConnectBlendTimeSec = 0.0f;
    };

    // Lives as long as the player.
    AnimatiionClipPack* _CreateAnimClipPack(std::span<const ClipSetting> clips, eAnimPlayMODE play_mode,
                                            eSyncTimeMode sync_mode);

    // No intro waits to hand over to its main pack.
    bool m_IsPlayingMainAcp() const { return !m_AnimClipPackSetList.front().m_Connect; }

    void OnCreated() override { Graph(); }
    void OnDestroyed() override;

protected:
    // The character player's packs move on by a frame in the call that starts them.
    ClipPackPlayer(int layers, bool advances_at_change)
        : m_AnimClipPackSetList(static_cast<std::size_t>(layers)),
          m_MixerParams(static_cast<std::size_t>(layers)),
          m_AdvancesAtChange(advances_at_change) {}
    // A copy starts without packs.
    ClipPackPlayer(const ClipPackPlayer& other)
        : Component(other),
          m_AnimClipPackSetList(other.m_AnimClipPackSetList.size()),
          m_MixerParams(other.m_MixerParams.size()),
          m_AdvancesAtChange(other.m_AdvancesAtChange) {}

    void ChangePack(int layer, AnimatiionClipPack* pack, float blend_seconds, AnimatiionClipPack* connect,
                    float connect_blend_seconds, float speed = 1.0f);
    // For a single play: the pack goes once it is replaced.
    AnimatiionClipPack* CreatePackForOnePlay(std::span<const ClipSetting> clips, eAnimPlayMODE play_mode);
    static void SetToEnd(AnimatiionClipPack& pack);
    void Step(float base_blend_value);

    // Called once for each layer that holds a pack. It may change packs, or destroy the player.
    virtual void Report(int layer, eUpdateRES result, eTermINFO term, bool is_intro) = 0;

    std::vector<AnimClipPackSET> m_AnimClipPackSetList;  // one for each layer

private:
    friend class ::AnimatiionClipPack;

    engine::ClipGraph& Graph();
    int _MixerPortStack_Pop(int layer, AnimatiionClipPack::ClipWork* work);  // -1: all are taken
    void _MixerPortStack_Push(AnimatiionClipPack::ClipWork* work);
    void Discard(AnimatiionClipPack* pack);
    void WriteWeights();

    engine::Owned<engine::ClipGraph> m_PlayableGraph;
    std::vector<engine::Owned<AnimatiionClipPack>> m_Packs;
    // Which clip holds each port of each layer.
    std::vector<std::array<engine::Ref<AnimatiionClipPack::ClipWork>, MixerMAX>> m_MixerParams;
    bool m_AdvancesAtChange;
};
