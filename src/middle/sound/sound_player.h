#pragma once

#include <string>
#include <vector>

#include "catalogue/ids.h"
#include "engine/audio/audio_source.h"
#include "engine/base/callback.h"

namespace kvatMiddle {

// One of the pooled players: drives an audio source of its own, or one that the request brings along. It adds fades,
// the sound's own volume, the loudness curve and a call at the end.
class SoundPlayer final : public engine::Tracked {
public:
    using eID = kvatRsrc::RsrcWav::eID;
    using AudioSource = engine::AudioSource;

    // A request to play one sound.
    struct Param {
        eID m_eID{};
        bool m_IsLoop = false;
        std::vector<std::string> m_AttrList;   // to stop it by
        engine::Callback<void()> m_EndEvent;   // when a sound without loop has run its length, by the game's clock
        float m_FadeinTime = 0.0f;             // seconds
        AudioSource* m_AudioSource = nullptr;  // of a scene object, with its own clip
        engine::AudioMixerGroup* m_AudioMixerGroup = nullptr;
        float m_ReverbZone = 0.0f;
    };

    void Initialize(AudioSource* source);
    void SetAudioSource(AudioSource* source) { attached_source_ = source; }
    void SetAudioMixerGroup(engine::AudioMixerGroup* group);

    void Play(const Param& param);
    void Play(float fadeinTime = 0.0f);   // the present clip, from the beginning
    void Stop(float fadeoutTime = 0.0f);  // it counts as playing until the fade ends
    void Pause();
    void Resume();
    void SetVolume(float volume, float changeTime = 0.0f);
    void MoveVolume(float volume, float time, bool isStop = false);
    void Update();

    // The sound started last; MAX after a stop at once.
    eID ID() const { return id_; }
    bool IsPlay() const;
    bool IsAttribute(const std::string& attribute) const;
    // MAX stands for any sound, an empty text for any attribute. Silent players match too.
    bool Matches(eID id, const std::string& attribute) const;
    AudioSource* Source() const { return attached_source_ ? attached_source_.get() : own_source_.get(); }

    float GetPlayTime() const;
    void SetPitch(float pitch);
    float GetPitch() const;
    void SetPan(float pan);
    float GetPan() const;

    static float GetLocalVolume(eID id);
    static float CalcGetVolume(float volume);  // the loudness curve: half is 10 decibels less

private:
    void ApplyVolume(float volume);
    void StopNow();
    void StepFade();
    void StepEnd();

    engine::Ref<AudioSource> own_source_;
    engine::Ref<AudioSource> attached_source_;
    eID id_{};
    float volume_ = 0.0f;  // before the sound's own volume and the curve
    std::vector<std::string> attributes_;
    float length_left_ = 0.0f;
    engine::Callback<void()> end_event_;

    struct Fade {
        float time = 0.0f;
        float left = 0.0f;  // it runs while this is above 0
        float from = 0.0f;
        float to = 0.0f;
        bool ends_in_stop = false;
    } fade_;
};

}  // namespace kvatMiddle
