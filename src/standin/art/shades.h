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

}  // namespace standin
