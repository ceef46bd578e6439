#pragma once

#include <cstdint>
#include <mutex>
#include <span>
#include <vector>

#include "engine/audio/audio_source.h"
#include "engine/run/clock.h"

namespace engine {

inline constexpr int kSamplesPerStep = kSamplesPerSecond / clock::kStepsPerSecond;

// Makes one sound of all that the sources play. The game tells it in each step what that is; between two steps it
// goes on with what it knows, on whatever thread asks for more. So music doesn't stop while a page loads.
class SoundMixer {
public:
    // Takes up what has been started, stopped and changed.
    void Follow(const std::vector<AudioSource*>& sounding);

    // What is heard next: left and right in turn.
    void Mix(std::span<float> heard);

private:
    struct Loudness {
        float left = 0.0f;
        float right = 0.0f;
    };

    // One sound as it is heard.
    struct Voice {
        Ref<AudioSource> source;
        int play_count;
        SoundClipPtr clip;
        std::span<const std::int16_t> samples;
        double at;  // in samples
        Loudness now = {};
        Loudness goal = {};
        int steps_to_goal = 0;  // in samples
        double speed = 1.0;
        bool loops = false;
        bool is_played = true;  // false: it fades, or runs out

        bool HasEnded() const { return !loops && (at < 0.0 || at >= static_cast<double>(samples.size())); }
    };

    static Loudness LoudnessOf(const AudioSource& source);
    static void Update(Voice& voice);
    static void Add(Voice& voice, std::span<float> heard);

    std::mutex mutex_;  // of the voices: a device has a thread of its own
    std::vector<Voice> voices_;
};

}  // namespace engine
