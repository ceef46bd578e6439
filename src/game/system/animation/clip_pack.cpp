#include "game/system/animation/clip_pack.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/run/clock.h"
#include "game/system/animation/clip_pack_player.h"
#include "middle/resource/resource_manager.h"

namespace {

constexpr float kLengthWithoutClips = 100.0f;  // seconds

}  // namespace

engine::AnimationClipPtr AnimatiionClipPack::ClipSetting::Clip() const {
    if (m_AnimClip != nullptr) {
        return m_AnimClip;
    }
    if (m_AnimRsrcId != kvatRsrc::RsrcAnim::eID{-1}) {
        return kvatMiddle::ResourceManager::GetLoadedResource(m_AnimRsrcId);
    }
    return kvatMiddle::ResourceManager::GetLoadedResource(m_AnimClipRsrcId);
}

float AnimatiionClipPack::ClipWork::StartTime() const {
    return m_FrameOrder_ST >= 0.0f ? m_FrameOrder_ST / m_MainAnimationClip->frame_rate : 0.0f;
}

float AnimatiionClipPack::ClipWork::_GetAnimLength() const {
    if (m_MainAnimationClip == nullptr) {
        return 0.0f;
    }
    const float whole = m_MainAnimationClip->length;
    const float start = StartTime();
    const float end = m_FrameOrder_ED >= 0.0f ? m_FrameOrder_ED / m_MainAnimationClip->frame_rate : whole;
    return start < end ? end - start : whole;
}

float AnimatiionClipPack::ClipWork::TimeAt(float phase) const {
    if (m_eTimerOffset == eTimerOffset::Half) {
        phase += 0.5f;
        phase -= std::floor(phase);
    }
    return _GetAnimLength() * phase + StartTime();
}

void AnimatiionClipPack::ClipWork::_Update(float phase) {
    if (m_AnimClipPlayable) {
        m_AnimClipPlayable->MoveTo(TimeAt(phase));
    }
}

void AnimatiionClipPack::ClipWork::Place(float phase) {
    if (m_AnimClipPlayable) {
        m_AnimClipPlayable->SetTime(TimeAt(phase));
    }
}

AnimatiionClipPack::AnimatiionClipPack(ClipPackPlayer* player, std::span<const ClipSetting> clips,
                                       eAnimPlayMODE play_mode, eSyncTimeMode sync_mode)
    : m_SyncTimeMode(sync_mode), m_AnimPlayMode(play_mode), m_mmCtrl(player) {
    for (const ClipSetting& setting : clips) {
        ClipWork& work = *m_ArryClipWorks.emplace_back(new ClipWork());
        work.m_AnimId = setting.m_AnimRsrcId;
        work.m_InputBlendValue = setting.m_BlendValue;
        work.m_eTimerOffset = setting.m_eTimerOffset;
        work.m_FrameOrder_ST = setting.m_FrameOrder_ST;
        work.m_FrameOrder_ED = setting.m_FrameOrder_ED;
        work.m_MainAnimationClip = setting.Clip();
        if (work.m_MainAnimationClip != nullptr) {
            work.m_AnimClipPlayable = player->Graph().AddClip(work.m_MainAnimationClip);
            work.m_AnimClipPlayable->SetRange(work.StartTime(), work._GetAnimLength());
        }
    }
}

void AnimatiionClipPack::_SetBlendValue(std::span<const float> values) {
    for (std::size_t i = 0; i < values.size() && i < m_ArryClipWorks.size(); ++i) {
        m_ArryClipWorks[i]->m_InputBlendValue = values[i];
    }
}

std::vector<float> AnimatiionClipPack::_GetBlendValue() const {
    std::vector<float> values;
    for (const auto& work : m_ArryClipWorks) {
        values.push_back(work->m_InputBlendValue);
    }
    return values;
}

void AnimatiionClipPack::_SetAnimTimer(float seconds) {
    m_AnimTimer = seconds;
    m_IsTimerSet = true;
}

float AnimatiionClipPack::ClipLength(std::size_t index) const {
    return index < m_ArryClipWorks.size() ? m_ArryClipWorks[index]->_GetAnimLength() : 0.0f;
}

kvatRsrc::RsrcAnim::eID AnimatiionClipPack::m_NowMainAnimId() const {
    return m_ArryClipWorks.empty() ? kvatRsrc::RsrcAnim::eID{-1} : m_ArryClipWorks.front()->m_AnimId;
}

void AnimatiionClipPack::_SetBlendOut(AnimatiionClipPack* pack, float seconds) {
    if (const auto fading = std::exchange(m_BlendOutClipPack, nullptr)) {
        fading->OnDestroy();
    }
    if (pack == nullptr) {
        return;
    }
    // At most two packs are mixed on a layer.
    if (const auto fading = std::exchange(pack->m_BlendOutClipPack, nullptr)) {
        fading->OnDestroy();
    }
    m_BlendOutTime = m_BlendOutCount = seconds;
    m_BlendOutClipPack = pack;
}

void AnimatiionClipPack::_Reset(int layer) {
    _SetAnimTimer(0.0f);
    for (const auto& work : m_ArryClipWorks) {
        work->Place(0.0f);
        if (work->m_MixerPortIndex < 0) {
            work->m_LayerPortIndex = layer;
            work->m_MixerPortIndex = m_mmCtrl->_MixerPortStack_Pop(layer, work.get());
        }
    }
}

void AnimatiionClipPack::OnDestroy() {
    _SetBlendOut(nullptr, 0.0f);
    for (const auto& work : m_ArryClipWorks) {
        if (work->m_MixerPortIndex >= 0) {
            m_mmCtrl->_MixerPortStack_Push(work.get());
            work->m_MixerPortIndex = -1;
        }
    }
    if (m_IsForOnePlay) {
        m_mmCtrl->Discard(this);
    }
}

AnimatiionClipPack::eUpdateRES AnimatiionClipPack::_AcpUpdate(float base_blend_value) {
    const float frame_time = engine::clock::FrameTime();
    float fading = 0.0f;
    if (m_BlendOutClipPack) {
        m_BlendOutCount = std::max(0.0f, m_BlendOutCount - frame_time);
        fading = m_BlendOutTime > 0.0f ? m_BlendOutCount / m_BlendOutTime : 0.0f;
        if (fading != 0.0f) {
            m_BlendOutClipPack->_AcpUpdate(base_blend_value * fading);
        } else {
            _SetBlendOut(nullptr, 0.0f);
        }
    }
    if (m_ArryClipWorks.empty()) {
        return eUpdateRES::EXEC;
    }

    float length = kLengthWithoutClips;
    _CalcNowClipWorks(length, m_SyncTimeMode, (1.0f - fading) * base_blend_value);
    if (std::exchange(m_IsTimerSet, false)) {
        for (const auto& work : m_ArryClipWorks) {
            work->Place(std::clamp(m_AnimTimer / length, 0.0f, 1.0f));
        }
    }

    eUpdateRES result = eUpdateRES::EXEC;
    m_AnimTimer += frame_time * m_BaseAnimSpeedValue * m_UpdtSpeedValue;
    if (m_AnimTimer >= length) {
        if (m_AnimPlayMode == eAnimPlayMODE::TermEnd) {
            m_AnimTimer = length;
            result = eUpdateRES::EXEC_END;
        } else {
            m_AnimTimer = std::clamp(m_AnimTimer - length * std::floor(m_AnimTimer / length), 0.0f, length);
            result = eUpdateRES::EXEC_LOOP;
        }
    }
    for (const auto& work : m_ArryClipWorks) {
        if (work->m_CalcBlendValue > 0.0f) {
            work->_Update(m_AnimTimer / length);
        }
    }
    return result;
}

void AnimatiionClipPack::_CalcNowClipWorks(float& target_length, eSyncTimeMode mode, float base_blend_value) {
    float sum = 0.0f;
    for (const auto& work : m_ArryClipWorks) {
        work->m_CalcBlendValue = std::max(0.0f, work->m_InputBlendValue);
        sum += work->m_CalcBlendValue;
    }
    for (const auto& work : m_ArryClipWorks) {
        if (sum > 0.0f) {
            work->m_CalcBlendValue = work->m_CalcBlendValue / sum * base_blend_value;
        } else if (work == m_ArryClipWorks.front().get()) {
            work->m_CalcBlendValue = base_blend_value;
        }
    }

    float common = -1.0f;
    float weight_so_far = 0.0f;
    for (const auto& work : m_ArryClipWorks) {
        const float length = work->_GetAnimLength();
        const float weight = work->m_CalcBlendValue;
        if (length <= 0.0f) {
            continue;
        }
        switch (mode) {
            case eSyncTimeMode::Min:
                common = common < 0.0f ? length : std::min(common, length);
                break;
            case eSyncTimeMode::Max:
                common = std::max(common, length);
                break;
            case eSyncTimeMode::Blend:
                if (weight > 0.0f) {
                    common = weight_so_far == 0.0f
                                 ? length
                                 : length + (common - length) * weight_so_far / (weight_so_far + weight);
                    weight_so_far += weight;
                }
                break;
        }
    }
    if (common >= 0.0f) {
        target_length = common;
    }
}

float AnimatiionClipPack::_GetCalcTargetLength(eSyncTimeMode mode) {
    float length = 0.0f;
    _CalcNowClipWorks(length, mode, 1.0f);
    return length;
}
