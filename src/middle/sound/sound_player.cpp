#include "middle/sound/sound_player.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/run/clock.h"
#include "middle/resource/resource_manager.h"

namespace kvatMiddle {

void SoundPlayer::Initialize(AudioSource* source) {
    own_source_ = source;
    ApplyVolume(1.0f);
}

void SoundPlayer::SetAudioMixerGroup(engine::AudioMixerGroup* group) {
    if (AudioSource* source = Source()) {
        source->mixer_group = group;
    }
}

void SoundPlayer::Play(const Param& param) {
    AudioSource* source = Source();
    if (source == nullptr) {
        return;
    }
    id_ = param.m_eID;
    end_event_ = param.m_EndEvent;
    if (!attached_source_) {
        engine::SoundClipPtr clip = ResourceManager::GetLoadedResource(id_);
        if (clip == nullptr) {
            engine::log::Write("Not Play Sound:GetLoadedResource error!!:" + std::string(engine::NameOf(id_)),
                               engine::LogKind::Warning);
            return;
        }
        source->SetClip(std::move(clip));
    }
    source->loops = param.m_IsLoop;
    length_left_ = source->clip() != nullptr ? source->clip()->length() : 0.0f;
    attributes_.insert(attributes_.end(), param.m_AttrList.begin(), param.m_AttrList.end());
    if (param.m_AudioMixerGroup != nullptr) {
        SetAudioMixerGroup(param.m_AudioMixerGroup);
    }
    source->reverb_mix = param.m_ReverbZone;
    Play(param.m_FadeinTime);
}

void SoundPlayer::Play(float fadeinTime) {
    AudioSource* source = Source();
    if (source == nullptr) {
        return;
    }
    fade_.left = 0.0f;
    source->Stop();
    const float volume = volume_;
    ApplyVolume(volume);
    if (fadeinTime > 0.0f) {
        ApplyVolume(0.0f);
        MoveVolume(volume, fadeinTime);
    }
    source->Play();
}

void SoundPlayer::Stop(float fadeoutTime) {
    if (fadeoutTime > 0.0f) {
        MoveVolume(0.0f, fadeoutTime, true);
    } else {
        StopNow();
    }
}

void SoundPlayer::StopNow() {
    AudioSource* source = Source();
    if (source == nullptr) {
        return;
    }
    source->Stop();
    if (!attached_source_) {
        source->SetClip(nullptr);
    }
    attached_source_ = nullptr;
    id_ = eID::MAX;
    attributes_.clear();
    length_left_ = 0.0f;
    end_event_ = nullptr;
}

void SoundPlayer::Pause() {
    if (AudioSource* source = Source()) {
        source->Pause();
    }
}

void SoundPlayer::Resume() {
    if (AudioSource* source = Source()) {
        source->Resume();
    }
}

// A fade that runs goes on over a volume that is set at once.
void SoundPlayer::SetVolume(float volume, float changeTime) {
    if (changeTime > 0.0f) {
        MoveVolume(volume, changeTime);
    } else {
        ApplyVolume(volume);
    }
}

void SoundPlayer::MoveVolume(float volume, float time, bool isStop) {
    fade_ = {time, time, volume_, volume, isStop};
}

void SoundPlayer::ApplyVolume(float volume) {
    if (AudioSource* source = Source()) {
        source->volume = CalcGetVolume(GetLocalVolume(id_) * volume);
    }
    volume_ = volume;
}

void SoundPlayer::Update() {
    if (fade_.left > 0.0f) {
        StepFade();
    }
    StepEnd();
}

void SoundPlayer::StepFade() {
    fade_.left = std::max(fade_.left - engine::clock::FrameTime(), 0.0f);
    ApplyVolume(fade_.from + (fade_.to - fade_.from) * (1.0f - fade_.left / fade_.time));
    if (fade_.left == 0.0f && fade_.to <= 0.0f && fade_.ends_in_stop) {
        StopNow();
    }
}

// Counts the game's time, in a pause too.
void SoundPlayer::StepEnd() {
    const AudioSource* source = Source();
    if (!end_event_ || source == nullptr || source->loops || length_left_ < 0.0f) {
        return;
    }
    length_left_ -= engine::clock::FrameTime();
    if (length_left_ < 0.0f) {
        length_left_ = 0.0f;
        std::exchange(end_event_, nullptr)();  // the next sound may take this player, with an end event of its own
    }
}

bool SoundPlayer::IsPlay() const {
    const AudioSource* source = Source();
    return source != nullptr && source->IsPlaying();
}

bool SoundPlayer::IsAttribute(const std::string& attribute) const {
    return engine::Contains(attributes_, attribute);
}

bool SoundPlayer::Matches(eID id, const std::string& attribute) const {
    return (id == eID::MAX || id == id_) && (attribute.empty() || IsAttribute(attribute));
}

float SoundPlayer::GetPlayTime() const {
    const AudioSource* source = Source();
    return source != nullptr ? source->Time() : 0.0f;
}

void SoundPlayer::SetPitch(float pitch) {
    if (AudioSource* source = Source()) {
        source->pitch = pitch;
    }
}

float SoundPlayer::GetPitch() const {
    const AudioSource* source = Source();
    return source != nullptr ? source->pitch : 0.0f;
}

void SoundPlayer::SetPan(float pan) {
    if (AudioSource* source = Source()) {
        source->pan = pan;
    }
}

float SoundPlayer::GetPan() const {
    const AudioSource* source = Source();
    return source != nullptr ? source->pan : 0.0f;
}

float SoundPlayer::GetLocalVolume(eID id) {
    return kvatRsrc::RsrcWav::GetVol(id);
}

float SoundPlayer::CalcGetVolume(float volume) {
    if (volume <= 0.0f) {
        return 0.0f;
    }
    if (volume >= 1.0f) {
        return 1.0f;
    }
    const auto halvings = static_cast<float>(std::log2(static_cast<double>(1.0f / volume)));
    return std::pow(10.0f, -0.5f * halvings);
}

}  // namespace kvatMiddle
