#pragma once

#include <gmock/gmock.h>

#include <cstdlib>
#include <filesystem>

#include "engine/picture/picture.h"

namespace engine {

// Compares a picture with the reference `tests/support/pictures/<name>.png`, loosely enough for another driver. On a
// difference the new picture lies in the system's folder for temporary files. With WRITE_PICTURES set it becomes the
// reference: look at it before you keep it.
inline void ExpectPicture(const Image& taken, const std::string& name) {
    ASSERT_GT(taken.width, 0) << "nothing was drawn";
    const Image picture = picture::Resize(taken, 512, 288);
    const std::string path = "tests/support/pictures/" + name + ".png";
    if (std::getenv("WRITE_PICTURES") != nullptr) {
        ASSERT_TRUE(picture::SavePicture(picture, path));
    }
    const Image reference = picture::LoadPicture(path);
    ASSERT_EQ(reference.pixels.size(), picture.pixels.size()) << path << " is missing";
    std::size_t different = 0;
    for (std::size_t i = 0; i < picture.pixels.size(); ++i) {
        different += std::abs(picture.pixels[i] - reference.pixels[i]) > 24 ? 1 : 0;
    }
    if (different > picture.pixels.size() / 200) {
        const std::string copy = std::filesystem::temp_directory_path() / (name + ".png");
        picture::SavePicture(picture, copy);
        FAIL() << different << " colour values differ from " << path << "; the new picture is " << copy;
    }
}

}  // namespace engine
