#pragma once

#include <string>
#include <string_view>

#include "engine/picture/texture.h"

namespace engine::picture {

// Paints an SVG document so that it fills a picture of that size. Throws when it can't be read.
Image PaintSvg(std::string_view document, int width, int height);

// SVG texts show emoji in black only. This is one in colour, as the address that an <image> takes; its picture is
// kEmojiAspect times as wide as high. Throws for a text that is no single emoji of the font.
std::string EmojiAddress(const std::string& emoji);
inline constexpr float kEmojiAspect = 136.0f / 128.0f;

}  // namespace engine::picture
