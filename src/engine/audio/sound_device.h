#pragma once

#include <cstdint>
#include <optional>

#include "engine/audio/sound_mixer.h"

namespace engine {

// Hands what the sources play to the machine's loudspeakers. They ask for it by real time: when the game slows down or
// stands still, music goes on without gaps.
class SoundDevice {
public:
    SoundDevice() = default;
    SoundDevice(const SoundDevice&) = delete;
    SoundDevice& operator=(const SoundDevice&) = delete;
    ~SoundDevice() { Close(); }

    void Open();  // if the device is lost later, it's tried again every second
    void Close();
    bool IsOpen() const { return is_open_; }
    void SetPaused(bool is_paused);

    void Follow(const std::vector<AudioSource*>& sounding);

private:
    bool Connect();

    std::optional<SoundMixer> mixer_;  // of this device
    bool is_open_ = false;
    std::uint32_t device_ = 0;  // none while it's lost
    int silent_steps_ = 0;
};

}  // namespace engine
