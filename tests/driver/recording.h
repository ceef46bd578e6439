#pragma once

#include <cstdint>
#include <filesystem>
#include <fstream>
#include <span>

namespace driver {

// A WAV file of what the game lets hear.
class Recording {
public:
    explicit Recording(const std::filesystem::path& file);
    ~Recording();

    void Add(std::span<const float> heard);  // left and right in turn

private:
    void WriteHeader();

    std::ofstream file_;
    std::uint32_t bytes_ = 0;  // of sound
};

}  // namespace driver
