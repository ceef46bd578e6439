#include "standin/sounds/track.h"

#include <algorithm>
#include <cmath>

#include "engine/audio/sound_clip.h"
#include "engine/base/maths.h"
#include "standin/names.h"

namespace standin {

namespace {

constexpr auto kRate = static_cast<float>(engine::kSamplesPerSecond);
constexpr float kFadeOut = 0.01f * kRate;

std::size_t Count(float seconds) {
    return static_cast<std::size_t>(seconds * kRate);
}

// Of a turn from -1 to 1. Near enough for the ear, and many times faster than the real one.
float Sine(float turn) {
    const float parabola = 4.0f * turn * (1.0f - std::abs(turn));
    return parabola * (0.775f + 0.225f * std::abs(parabola));
}

}  // namespace

float Hertz(int half_tones) {
    return 261.63f * std::exp2(static_cast<float>(half_tones) / 12.0f);
}

Track::Track(std::string_view name, float seconds)
    : seconds_(seconds), samples_(Count(seconds)), chance_(HashOf(name)) {}

void Track::Note(const Voice& voice, float start, float length, float hertz, float loudness, float glide) {
    const auto count = static_cast<float>(Count(length));
    const float fading = std::exp(-voice.decay / count);
    float speed = 2.0f * hertz / kRate;
    const float speeding = speed * (glide - 1.0f) / count;
    float turn = 0.0f;
    std::size_t at = Count(start) % samples_.size();
    for (float i = 0.0f; i < count; ++i) {
        turn += speed += speeding;
        turn -= turn > 1.0f ? 2.0f : 0.0f;
        const float first = Sine(turn);
        const float second = Sine(2.0f * turn - std::copysign(std::abs(turn) > 0.5f ? 2.0f : 0.0f, turn));
        const float third = first * (3.0f - 4.0f * first * first);
        const float edges = std::min({1.0f, i / (voice.attack * kRate), (count - i) / kFadeOut});
        samples_[at] += (first + voice.second * second + voice.third * third) * edges * (loudness *= fading);
        at = at + 1 < samples_.size() ? at + 1 : 0;
    }
}

void Track::Noise(float start, float length, float hertz, float loudness, bool swells) {
    const auto count = static_cast<float>(Count(length));
    const float follows = 1.0f - std::exp(-2.0f * engine::kPi * hertz / kRate);
    const float gain = loudness / std::sqrt(follows);  // as loud, however dull
    float once = 0.0f;
    float twice = 0.0f;
    std::size_t at = Count(start) % samples_.size();
    for (float i = 0.0f; i < count; ++i) {
        once += (Between(-1.0f, 1.0f) - once) * follows;
        twice += (once - twice) * follows;
        const float left = 1.0f - i / count;
        samples_[at] += twice * gain * (swells ? Sine(left) : left * left * std::min(1.0f, i / 50.0f));
        at = at + 1 < samples_.size() ? at + 1 : 0;
    }
}

std::vector<std::int16_t> Track::Samples() const {
    std::vector<std::int16_t> samples(samples_.size());
    std::ranges::transform(samples_, samples.begin(), [](float value) {
        return static_cast<std::int16_t>(std::clamp(value * 12000.0f, -32000.0f, 32000.0f));
    });
    return samples;
}

}  // namespace standin
