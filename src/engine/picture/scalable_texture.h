#pragma once

#include <algorithm>

#include "engine/picture/texture.h"

namespace engine {

// A texture that can be painted in any size. It has all its pixels on a screen of `full_screen_height`; for a smaller
// screen the graphics device asks for fewer, which saves time and memory.
class ScalableTexture final : public Texture {
public:
    using SizedPainter = std::function<Image(int width, int height)>;

    ScalableTexture(std::string name, int width, int height, int full_screen_height, const SizedPainter& painter)
        : Texture(std::move(name), width, height, [=] { return painter(width, height); }),
          full_screen_height_(full_screen_height),
          painter_(painter) {}

    Image PaintFor(int screen_height) const {
        const auto fit = [&](int size) { return std::clamp(size * screen_height / full_screen_height_, 1, size); };
        return painter_(fit(width()), fit(height()));
    }

private:
    int full_screen_height_;
    SizedPainter painter_;
};

}  // namespace engine
