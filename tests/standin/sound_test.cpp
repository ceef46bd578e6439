#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <span>

#include "standin/sounds/sounds.h"

namespace standin {
namespace {

float Loudness(std::span<const std::int16_t> samples) {
    double sum = 0.0;
    for (const double sample : samples) {
        sum += sample * sample;
    }
    return static_cast<float>(std::sqrt(sum / static_cast<double>(samples.size())));
}

TEST(SoundTest, LoopsAreHeardThroughoutNeverTooLoudAndCloseWithoutAClick) {
    struct Loop {
        const char* name;
        float at_least;  // seconds
    };
    for (const auto& [name, at_least] : {Loop{"snd02bgmfield00", 60.0f},
                                         {"snd0101bgmhome00", 60.0f},
                                         {"snd0326bgm00nightforest", 60.0f},
                                         {"snd0327bgm01celebratelp", 60.0f},
                                         {"snd1000envbird00", 10.0f},
                                         {"snd0328envven00", 10.0f},
                                         {"snd0328envegy00", 10.0f},
                                         {"snd0330envtra00", 10.0f},
                                         {"snd0326sebonfire", 10.0f},
                                         {"snd0302seltupttzzz", 3.0f}}) {
        SCOPED_TRACE(name);
        const engine::SoundClipPtr sound = SoundNamed(name);
        const std::span<const std::int16_t> samples = sound->Samples();
        EXPECT_GE(sound->length(), at_least);
        for (std::size_t at = 0; at + engine::kSamplesPerSecond <= samples.size(); at += engine::kSamplesPerSecond) {
            EXPECT_GT(Loudness(samples.subspan(at, engine::kSamplesPerSecond)), 100.0f);
        }
        EXPECT_LE(std::ranges::max(samples), 32000);
        EXPECT_LT(std::abs(samples.front() - samples.back()), 1000);
    }
}

}  // namespace
}  // namespace standin
