#include "engine/audio/sound_mixer.h"

#include <algorithm>
#include <cmath>

#include "engine/audio/audio.h"

namespace engine {

void SoundMixer::Follow(const std::vector<AudioSource*>& sounding) {
    for (const AudioSource* source : sounding) {
        source->clip()->Samples();  // may have to be made first, and what sounds already goes on meanwhile
    }
    const std::lock_guard lock(mutex_);
    for (AudioSource* source : sounding) {
        const bool is_known = std::ranges::any_of(voices_, [source](const Voice& voice) {
            return voice.source == source && voice.play_count == source->PlayCount();
        });
        if (!is_known) {
            const Loudness loudness = LoudnessOf(*source);
            voices_.push_back({.source = source,
                               .play_count = source->PlayCount(),
                               .clip = source->clip(),
                               .samples = source->clip()->Samples(),
                               .at = static_cast<double>(source->Time()) * kSamplesPerSecond,
                               .now = loudness});
        }
    }
    std::ranges::for_each(voices_, Update);
    std::erase_if(voices_, [](const Voice& voice) {
        const bool has_faded = voice.now.left <= 0.0f && voice.now.right <= 0.0f;
        return !voice.is_played && (has_faded || voice.HasEnded());
    });
}

SoundMixer::Loudness SoundMixer::LoudnessOf(const AudioSource& source) {
    if (AudioListener::Current() == nullptr) {
        return {};
    }
    const float group = source.mixer_group ? source.mixer_group->volume : 1.0f;
    const float volume = source.volume * group * audio::MasterVolume();
    return {volume * std::min(1.0f, 1.0f - source.pan), volume * std::min(1.0f, 1.0f + source.pan)};
}

void SoundMixer::Update(Voice& voice) {
    const AudioSource* source = voice.source.get();
    voice.is_played = source != nullptr && source->IsPlaying() && source->PlayCount() == voice.play_count;
    if (voice.is_played) {
        voice.goal = LoudnessOf(*source);
        voice.speed = static_cast<double>(source->pitch);
        voice.loops = source->loops;
    } else {
        // The game's time may be ahead by a few steps: what it has ended by its length still plays to the last sample.
        // What it has stopped fades, so that nothing clicks.
        constexpr double kFewSteps = 0.2 * kSamplesPerSecond;
        const bool runs_out = !voice.loops && static_cast<double>(voice.samples.size()) - voice.at <= kFewSteps;
        voice.goal = runs_out ? voice.now : Loudness{};
    }
    voice.steps_to_goal = kSamplesPerStep;
}

void SoundMixer::Mix(std::span<float> heard) {
    std::ranges::fill(heard, 0.0f);
    const std::lock_guard lock(mutex_);
    for (Voice& voice : voices_) {
        Add(voice, heard);
    }
    for (float& value : heard) {
        value = std::clamp(value, -1.0f, 1.0f);
    }
}

void SoundMixer::Add(Voice& voice, std::span<float> heard) {
    const auto length = static_cast<double>(voice.samples.size());
    for (std::size_t i = 0; i + 1 < heard.size() && !voice.HasEnded() && length > 0.0; i += 2) {
        if (voice.at < 0.0 || voice.at >= length) {
            voice.at = voice.at < 0.0 ? length - 1.0 : std::fmod(voice.at, length);
        }
        const float value = static_cast<float>(voice.samples[static_cast<std::size_t>(voice.at)]) / 32768.0f;
        heard[i] += value * voice.now.left;
        heard[i + 1] += value * voice.now.right;
        voice.at += voice.speed;
        if (voice.steps_to_goal > 0) {
            const float share = 1.0f / static_cast<float>(voice.steps_to_goal--);
            voice.now.left += (voice.goal.left - voice.now.left) * share;
            voice.now.right += (voice.goal.right - voice.now.right) * share;
        }
    }
}

}  // namespace engine
