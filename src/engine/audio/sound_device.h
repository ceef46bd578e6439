#pragma once

#include <cstdint>
#include <vector>

#include "engine/audio/audio_source.h"

namespace engine {

// Mixes what the sources play and hands it to the machine's loudspeakers. It runs by real time: when the game slows
// down, music goes on without gaps.
class SoundDevice {
public:
    SoundDevice() = default;
    SoundDevice(const SoundDevice&) = delete;
    SoundDevice& operator=(const SoundDevice&) = delete;
    ~SoundDevice() { Close(); }

    void Open();
    void Close();
    bool IsOpen() const { return device_ != 0; }

    // Takes up what has been started, stopped and changed, and fills the device's queue.
    void Follow(const std::vector<AudioSource*>& sounding);

private:
    // One sound as it is heard.
    struct Voice {
        Ref<AudioSource> source;
        int play_count;
        SoundClipPtr clip;
        double at;          // in samples
        float left, right;  // loudness so far
    };

    void TakeUp(const std::vector<AudioSource*>& sounding);
    bool Mix(Voice& voice, std::vector<float>& heard) const;  // false: it is over

    std::uint32_t device_ = 0;
    std::vector<Voice> voices_;
};

}  // namespace engine
