#include "game/system/animation/clip_pack_player.h"

#include <algorithm>

using engine::Ref;

engine::ClipGraph& ClipPackPlayer::Graph() {
    // Made at the first need: a hidden object's player is given packs before it has been created.
    if (!m_PlayableGraph) {
        m_PlayableGraph = engine::Make<engine::ClipGraph>(object(), static_cast<int>(m_AnimClipPackSetList.size()));
    }
    return *m_PlayableGraph;
}

void ClipPackPlayer::OnDestroyed() {
    m_Packs.clear();
    m_PlayableGraph.Reset();
}

AnimatiionClipPack* ClipPackPlayer::_CreateAnimClipPack(std::span<const ClipSetting> clips, eAnimPlayMODE play_mode,
                                                        eSyncTimeMode sync_mode) {
    return m_Packs.emplace_back(new AnimatiionClipPack(this, clips, play_mode, sync_mode)).get();
}

AnimatiionClipPack* ClipPackPlayer::CreatePackForOnePlay(std::span<const ClipSetting> clips, eAnimPlayMODE play_mode) {
    AnimatiionClipPack* pack = _CreateAnimClipPack(clips, play_mode, eSyncTimeMode::Blend);
    pack->m_IsForOnePlay = true;
    return pack;
}

void ClipPackPlayer::Discard(AnimatiionClipPack* pack) {
    for (const auto& work : pack->m_ArryClipWorks) {
        if (work->m_AnimClipPlayable) {
            m_PlayableGraph->RemoveClip(work->m_AnimClipPlayable.get());
        }
    }
    std::erase_if(m_Packs, [pack](const auto& owned) { return owned == pack; });
}

void ClipPackPlayer::SetToEnd(AnimatiionClipPack& pack) {
    pack._SetAnimTimer(pack._GetCalcTargetLength(pack.m_SyncTimeMode));
}

int ClipPackPlayer::_MixerPortStack_Pop(int layer, AnimatiionClipPack::ClipWork* work) {
    auto& ports = m_MixerParams[layer];
    const auto free = std::ranges::find(ports, nullptr);
    if (free == ports.end()) {
        return -1;
    }
    *free = work;
    const int port = static_cast<int>(free - ports.begin());
    Graph().Connect(layer, port, work->m_AnimClipPlayable.get());
    return port;
}

void ClipPackPlayer::_MixerPortStack_Push(AnimatiionClipPack::ClipWork* work) {
    m_MixerParams[work->m_LayerPortIndex][work->m_MixerPortIndex] = nullptr;
    Graph().Disconnect(work->m_LayerPortIndex, work->m_MixerPortIndex);
}

void ClipPackPlayer::ChangePack(int layer, AnimatiionClipPack* pack, float blend_seconds, AnimatiionClipPack* connect,
                                float connect_blend_seconds, float speed) {
    AnimClipPackSET& set = m_AnimClipPackSetList.at(layer);
    Ref<AnimatiionClipPack> replaced = set.m_NowMain != pack ? set.m_NowMain : nullptr;
    if (replaced && replaced->m_BlendOutClipPack == pack) {
        replaced->m_BlendOutClipPack = nullptr;  // back on top while it was fading out: it isn't released
    }
    set.m_NowMain = pack;
    if (pack != nullptr) {
        if (replaced && blend_seconds > 0.0f) {
            pack->_SetBlendOut(replaced.get(), blend_seconds);
            replaced = nullptr;  // released when it has faded out
        }
        pack->m_UpdtSpeedValue = speed;
        pack->_Reset(layer);
        if (m_AdvancesAtChange) {
            pack->_AcpUpdate(1.0f);
        }
        set.m_Connect = connect;
        set.m_ConnectBlendTimeSec = connect_blend_seconds;
    }
    if (replaced) {
        replaced->OnDestroy();
    }
}

void ClipPackPlayer::Step(float base_blend_value) {
    const engine::Pin pin(this);
    for (std::size_t i = 0; i < m_AnimClipPackSetList.size(); ++i) {
        AnimClipPackSET& set = m_AnimClipPackSetList[i];
        const int layer = static_cast<int>(i);
        if (!set.m_NowMain) {
            continue;
        }
        const eUpdateRES result = set.m_NowMain->_AcpUpdate(base_blend_value);
        const Ref<AnimatiionClipPack> connect = set.m_Connect;
        eTermINFO term = eTermINFO::None;
        if (result != eUpdateRES::EXEC) {
            term = connect ? eTermINFO::Intro : eTermINFO::Main;
            if (connect) {
                // The next pack goes on from the time at which the intro has ended, plus this frame.
                const float timer = set.m_NowMain->m_AnimTimer;
                ChangePack(layer, connect.get(), set.m_ConnectBlendTimeSec, nullptr, 0.0f,
                           set.m_NowMain->m_UpdtSpeedValue);
                connect->_SetAnimTimer(timer);
                connect->_AcpUpdate(base_blend_value);
            }
        }
        Report(layer, result, term, static_cast<bool>(connect));
        if (IsExpired()) {
            return;
        }
    }
    WriteWeights();
    Graph().Evaluate();
}

void ClipPackPlayer::WriteWeights() {
    for (std::size_t layer = 0; layer < m_MixerParams.size(); ++layer) {
        for (std::size_t port = 0; port < MixerMAX; ++port) {
            const AnimatiionClipPack::ClipWork* work = m_MixerParams[layer][port].get();
            Graph().SetWeight(static_cast<int>(layer), static_cast<int>(port),
                              work != nullptr ? work->m_CalcBlendValue : 0.0f);
        }
    }
}
