#pragma once

#include "engine/base/maths.h"

// The screen that everything is drawn for. On any other it lies whole and in the middle, as large as it fits, in whole
// pixels; the margin is what that leaves on the left and below.

namespace DesignScreen {

inline constexpr engine::Vector2 kSize{1024.0f, 576.0f};

float Scale();  // pixels of the real screen to one of the design's
engine::Vector2 SizeOnScreen();
engine::Vector2 Margin();

}  // namespace DesignScreen
