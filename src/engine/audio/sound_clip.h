#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/tracked.h"

namespace engine {

inline constexpr int kSamplesPerSecond = 48000;

// A sound: its length is known at once, its samples (mono, 16 bits) are made when it is first heard.
class SoundClip : public Tracked {
public:
    using Painter = std::function<std::vector<std::int16_t>()>;

    SoundClip(std::string name, float length, Painter painter)
        : name_(std::move(name)), length_(length), painter_(std::move(painter)) {}

    const std::string& name() const { return name_; }
    float length() const { return length_; }  // seconds
    const std::vector<std::int16_t>& Samples() {
        if (painter_) {
            samples_ = std::exchange(painter_, nullptr)();
        }
        return samples_;
    }

private:
    std::string name_;
    float length_;
    Painter painter_;
    std::vector<std::int16_t> samples_;
};

using SoundClipPtr = std::shared_ptr<SoundClip>;

}  // namespace engine
