#pragma once

#include "engine/base/maths.h"

// Other shades of a colour, for what is built as a mesh.

namespace standin {

inline engine::Color Lighter(const engine::Color& color, float share = 0.35f) {
    return engine::Lerp(color, {1.0f, 1.0f, 1.0f, color.a}, share);
}

inline engine::Color Darker(const engine::Color& color, float share = 0.35f) {
    return engine::Lerp(color, {0.10f, 0.07f, 0.12f, color.a}, share);
}

// For what is only there to be looked at: the strong colours belong to what can be used.
inline engine::Color Quieter(const engine::Color& color) {
    const float grey = 0.3f * color.r + 0.59f * color.g + 0.11f * color.b;
    return engine::Lerp(color, {grey, grey, grey, color.a}, 0.13f);
}

// To multiply with: in the shade more red and blue are left than green.
inline engine::Color Shade(float depth) {
    return {1.0f - 0.8f * depth, 1.0f - depth, 1.0f - 0.9f * depth, 1.0f};
}

}  // namespace standin
