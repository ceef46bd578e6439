#include "engine/picture/picture.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/base/run_static.h"

namespace engine::picture {

namespace {

struct Screen {
    int width = static_cast<int>(kDesignWidth);
    int height = static_cast<int>(kDesignHeight);
};

RunStatic<Screen> s_screen;

}  // namespace

int ScreenWidth() {
    return s_screen->width;
}

int ScreenHeight() {
    return s_screen->height;
}

void SetScreenSize(int width, int height) {
    s_screen->width = std::max(width, 1);
    s_screen->height = std::max(height, 1);
}

Rect DesignArea() {
    const auto width = static_cast<float>(ScreenWidth());
    const auto height = static_cast<float>(ScreenHeight());
    const float scale = std::min(width / kDesignWidth, height / kDesignHeight);
    const Vector2 size = {kDesignWidth * scale, kDesignHeight * scale};
    return {(width - size.x) * 0.5f, (height - size.y) * 0.5f, size.x, size.y};
}

Image TakePicture() {
    ReportError("Nothing can be drawn yet.");
    return {};
}

void DrawFrame() {}

}  // namespace engine::picture
