#pragma once

#include <cstdint>
#include <random>
#include <span>
#include <string_view>
#include <vector>

namespace standin {

// How a note sounds: its overtones, and how fast it dies away.
struct Voice {
    float second = 0.0f;  // of the first
    float third = 0.0f;
    float attack = 0.005f;  // seconds
    float decay = 4.0f;     // over the note's length
};

inline constexpr Voice kBell{0.25f, 0.1f, 0.003f, 5.0f};
inline constexpr Voice kFlute{0.15f, 0.0f, 0.04f, 0.8f};
inline constexpr Voice kPluck{0.45f, 0.2f, 0.004f, 4.0f};
inline constexpr Voice kBass{0.7f, 0.25f, 0.01f, 2.0f};
inline constexpr Voice kBuzzer{0.6f, 0.6f, 0.005f, 0.5f};

float Hertz(int half_tones);  // from the middle C

// A sound in the making. Times are seconds; what goes over the end comes in again at the start, so a loop is whole.
class Track {
public:
    Track(std::string_view name, float seconds);

    float seconds() const { return seconds_; }
    int Below(int count) { return static_cast<int>(chance_() % static_cast<unsigned>(count)); }
    float Between(float low, float high) { return low + (high - low) * static_cast<float>(Below(1000)) / 1000.0f; }

    // `glide` is its last pitch, as a multiple of its first.
    void Note(const Voice& voice, float start, float length, float hertz, float loudness, float glide = 1.0f);
    // Noise without what is above `hertz`. A burst dies away; a swell comes and goes.
    void Burst(float start, float length, float hertz, float loudness) { Noise(start, length, hertz, loudness, false); }
    void Swell(float start, float length, float hertz, float loudness) { Noise(start, length, hertz, loudness, true); }

    void FadeEnds(float seconds);  // for what is played once
    void Level(float loudness);    // brings the whole to this

    std::vector<std::int16_t> Samples() const;

private:
    void Add(std::size_t at, std::span<const float> sound);
    void Noise(float start, float length, float hertz, float loudness, bool swells);

    float seconds_;
    std::vector<float> samples_;
    std::minstd_rand chance_;
};

void PlayTune(Track& track, std::string_view name);
float LengthOfTune(std::string_view name);
float SecondsOfABar(std::string_view name);
void PlaySurroundings(Track& track, std::string_view name);  // and whatever else is heard in a loop
float LengthOfSurroundings(std::string_view name);           // 0 for all else
void PlayEffect(Track& track, std::string_view name);
float LengthOfEffect(std::string_view name);

}  // namespace standin
