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
    for (const char* name : {"snd0101bgmhome00", "snd0326bgm00nightforest", "snd0327bgm01celebratelp",
                             "snd1000envbird00", "snd0328envven00", "snd0328envegy00", "snd0330envtra00"}) {
        SCOPED_TRACE(name);
        const engine::SoundClipPtr sound = SoundNamed(name);
        const std::span<const std::int16_t> samples = sound->Samples();
        EXPECT_GE(sound->length(), name[7] == 'b' ? 30.0f : 8.0f);
        for (std::size_t at = 0; at + engine::kSamplesPerSecond <= samples.size(); at += engine::kSamplesPerSecond) {
            EXPECT_GT(Loudness(samples.subspan(at, engine::kSamplesPerSecond)), 100.0f);
        }
        EXPECT_LT(std::ranges::max(samples), 30000);
        EXPECT_LT(std::abs(samples.front() - samples.back()), 1000);
    }
}

}  // namespace
}  // namespace standin
