#pragma once

#include <functional>
#include <span>
#include <vector>

namespace engine {
class AudioSource;
}

// All sounds together. Time is the game's: the device only plays what the sources say, and without one the game runs
// the same, silently.
namespace engine::audio {

void SetMasterVolume(float volume);  // 0 to 1, over everything
float MasterVolume();

// The sources that sound at this moment, in the order in which they were started.
std::vector<AudioSource*> SoundingSources();

// Lets the sounds be heard. Without a device that works: a line in the diagnostics, and silence.
void OpenDevice();
void SetDevicePaused(bool is_paused);  // while the game stands still, it would play on what it last heard of

// Each step's sound from now on, as the loudspeakers would play it: left and right in turn. Needs no device.
void Record(std::function<void(std::span<const float>)> recorder);

void StepSounds();  // moves the sounds on; called by the frame

}  // namespace engine::audio
