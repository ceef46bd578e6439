#include "tests/driver/recording.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "engine/audio/sound_clip.h"
#include "tests/driver/driver.h"

namespace driver {

Recording::Recording(const std::filesystem::path& file) {
    std::filesystem::create_directories(file.parent_path());
    file_.open(file, std::ios::binary);
    WriteHeader();
    if (!file_) {
        throw Failure("The recording can't be written: " + file.string());
    }
}

// Only now its length is known.
Recording::~Recording() {
    file_.seekp(0);
    WriteHeader();
}

void Recording::WriteHeader() {
    constexpr std::uint16_t kChannels = 2;
    constexpr std::uint16_t kBytesOfAFrame = kChannels * sizeof(std::int16_t);
    const struct {
        char riff[4] = {'R', 'I', 'F', 'F'};
        std::uint32_t bytes_that_follow;
        char form[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
        std::uint32_t bytes_of_format = 16;
        std::uint16_t whole_numbers = 1;
        std::uint16_t channels = kChannels;
        std::uint32_t frames_a_second = engine::kSamplesPerSecond;
        std::uint32_t bytes_a_second = engine::kSamplesPerSecond * kBytesOfAFrame;
        std::uint16_t bytes_of_a_frame = kBytesOfAFrame;
        std::uint16_t bits = 16;
        char data[4] = {'d', 'a', 't', 'a'};
        std::uint32_t bytes_of_sound;
    } header{.bytes_that_follow = 36 + bytes_, .bytes_of_sound = bytes_};
    file_.write(reinterpret_cast<const char*>(&header), sizeof(header));
}

void Recording::Add(std::span<const float> heard) {
    std::vector<std::int16_t> samples(heard.size());
    std::ranges::transform(heard, samples.begin(),
                           [](float value) { return static_cast<std::int16_t>(std::lround(value * 32767.0f)); });
    file_.write(reinterpret_cast<const char*>(samples.data()), static_cast<std::streamsize>(heard.size_bytes() / 2));
    bytes_ += static_cast<std::uint32_t>(heard.size_bytes() / 2);
}

}  // namespace driver
