#include "standin/sounds/track.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "engine/audio/sound_clip.h"
#include "engine/base/maths.h"
#include "standin/names.h"

namespace standin {

namespace {

constexpr auto kRate = static_cast<float>(engine::kSamplesPerSecond);
constexpr float kFading = 1.0f / (0.01f * kRate);  // at the end of a note, a sample

// Several sounds at once stay below the loudest that can be heard.
constexpr float kLoudness = 17000.0f;
constexpr float kLoudest = 32000.0f;

std::size_t Count(float seconds) {
    return static_cast<std::size_t>(seconds * kRate);
}

// Of a turn from -1 to 1. Near enough for the ear, and many times faster than the real one.
float Sine(float turn) {
    const float parabola = 4.0f * turn * (1.0f - std::abs(turn));
    return parabola * (0.775f + 0.225f * std::abs(parabola));
}

// The same turn, from -1 to 1.
float Wrapped(float turn) {
    return turn - 2.0f * static_cast<float>(static_cast<int>((turn + 1.0f) / 2.0f));
}

}  // namespace

float Hertz(int half_tones) {
    return 261.63f * std::exp2(static_cast<float>(half_tones) / 12.0f);
}

Track::Track(std::string_view name, float seconds)
    : seconds_(seconds), samples_(Count(seconds)), chance_(HashOf(name)) {}

// In short pieces over which pitch and loudness change evenly: the compiler takes several samples at once.
void Track::Note(const Voice& voice, float start, float length, float hertz, float loudness, float glide) {
    constexpr int kPiece = 64;
    const auto count = static_cast<float>(Count(length));
    const float share = kPiece / count;
    const float fading = std::exp(-voice.decay * share) - 1.0f;
    const float attack = 1.0f / (voice.attack * kRate);
    float speed = 2.0f * hertz / kRate;
    const float speeding = speed * (glide - 1.0f) * share;
    float turn = 0.0f;
    std::size_t at = Count(start) % samples_.size();
    for (float from = 0.0f; from < count; from += kPiece) {
        std::array<float, kPiece> wave;
        for (int i = 0; i < kPiece; ++i) {
            const auto on = static_cast<float>(i);
            const float now = Wrapped(turn + on * speed);
            const float first = Sine(now);
            const float second = Sine(Wrapped(2.0f * now + 2.0f));
            const float third = first * (3.0f - 4.0f * first * first);
            const float edges = std::min(std::min(1.0f, (from + on) * attack), (count - from - on) * kFading);
            wave[i] = (first + voice.second * second + voice.third * third) * std::max(0.0f, edges) * loudness *
                      (1.0f + on * fading / kPiece);
        }
        Add(at, wave);
        at = (at + kPiece) % samples_.size();
        turn = Wrapped(turn + kPiece * speed);
        speed += speeding;
        loudness += loudness * fading;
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

// What goes over the end comes in again at the start.
void Track::Add(std::size_t at, std::span<const float> sound) {
    for (std::size_t from = 0; from < sound.size(); at = 0) {
        const std::size_t count = std::min(sound.size() - from, samples_.size() - at);
        for (std::size_t i = 0; i < count; ++i) {
            samples_[at + i] += sound[from + i];
        }
        from += count;
    }
}

void Track::FadeEnds(float seconds) {
    const std::size_t count = std::min(Count(seconds), samples_.size() / 2);
    for (std::size_t i = 0; i < count; ++i) {
        const float share = static_cast<float>(i) / static_cast<float>(count);
        samples_[i] *= share;
        samples_[samples_.size() - 1 - i] *= share;
    }
}

void Track::Level(float loudness) {
    double power = 0.0;
    float highest = 0.0f;
    for (const float value : samples_) {
        power += static_cast<double>(value * value);
        highest = std::max(highest, std::abs(value));
    }
    const float mean = std::sqrt(static_cast<float>(power / static_cast<double>(samples_.size())));
    const float gain = std::min(loudness / mean, kLoudest / kLoudness / highest);
    std::ranges::for_each(samples_, [gain](float& value) { value *= gain; });
}

std::vector<std::int16_t> Track::Samples() const {
    std::vector<std::int16_t> samples(samples_.size());
    std::ranges::transform(samples_, samples.begin(), [](float value) {
        return static_cast<std::int16_t>(std::clamp(value * kLoudness, -kLoudest, kLoudest));
    });
    return samples;
}

}  // namespace standin
