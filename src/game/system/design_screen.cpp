/*
 * Fits the design size into the screen by the smaller of the two scales. At 1600 by 1200 that is
 * 1.5625, which gives 1600 by 900 and margins of 0 and 150.
 */
#include "game/system/design_screen.h"

#include <algorithm>
#include <cmath>

#include "engine/ui/canvas.h"

namespace DesignScreen {

using engine::Vector2;

float Scale() {
    const Vector2 screen = engine::ui::ScreenSize();
    return std::min(screen.x / kSize.x, screen.y / kSize.y);
}

Vector2 SizeOnScreen() {
    const float scale = Scale();
    return {std::floor(scale * kSize.x), std::floor(scale * kSize.y)};
}

Vector2 Margin() {
    return (engine::ui::ScreenSize() - SizeOnScreen()) / 2.0f;
}

}  // namespace DesignScreen
