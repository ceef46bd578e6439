/*
 * Holds the pixels of textures, painted on demand, and works out the geometry of sprites cut from
 * them. Pixels fills the image once, and edits go on top of it. ForgetPixels drops it again where
 * the painter can bring it back.
 */
#include "engine/picture/texture.h"

#include <algorithm>

namespace engine {

const Image& Texture::Pixels() {
    if (!painted_) {
        image_ = painter_ ? painter_() : Image(width_, height_);
        painted_ = true;
    }
    return image_;
}

void Texture::SetPixel(int x, int y, const Color& color) {
    if (x < 0 || y < 0 || x >= width_ || y >= height_) {
        return;
    }
    // Paints first, or a later painting would wipe out the edit.
    Pixels();
    edited_ = true;
    const auto byte = [](float part) { return static_cast<std::uint8_t>(Clamp01(part) * 255.0f + 0.5f); };
    // Rows are stored from the top, y counts from the bottom: in a texture 3 wide and 4 high, (1,
    // 0) lies at (3 * 3 + 1) * 4 = 40.
    const std::size_t at =
        (static_cast<std::size_t>(height_ - 1 - y) * static_cast<std::size_t>(width_) + static_cast<std::size_t>(x)) *
        4;
    const std::uint8_t bytes[] = {byte(color.r), byte(color.g), byte(color.b), byte(color.a)};
    std::ranges::copy(bytes, image_.pixels.begin() + static_cast<std::ptrdiff_t>(at));
}

void Texture::SetPixels(Image image) {
    // An image of another size is ignored.
    if (image.width == width_ && image.height == height_) {
        image_ = std::move(image);
        painted_ = true;
        edited_ = true;
    }
}

bool Texture::ForgetPixels() {
    // Edits can't be repeated by the painter, so edited pixels stay.
    if (!painter_ || edited_) {
        return false;
    }
    image_ = {};
    painted_ = false;
    return true;
}

Sprite::Sprite(std::string name, TexturePtr texture, const Rect& area, Vector2 pivot, float pixels_per_unit)
    : name_(std::move(name)), texture_(std::move(texture)), area_(area) {
    const Vector2 size = Vector2{area.width, area.height} / pixels_per_unit;
    // An area of 200 x 100 at 100 pixels per unit and a middle pivot runs from (-1, -0.5) to (1,
    // 0.5).
    const Vector2 low = {-pivot.x * size.x, -pivot.y * size.y};
    bounds_ = Bounds::FromMinMax(low, low + size);
    outline_ = {low, {low.x, low.y + size.y}, low + size, {low.x + size.x, low.y}};
}

Rect Sprite::UvArea() const {
    if (texture_ == nullptr) {
        return {0.0f, 0.0f, 1.0f, 1.0f};
    }
    const auto width = static_cast<float>(texture_->width());
    const auto height = static_cast<float>(texture_->height());
    return {area_.x / width, area_.y / height, area_.width / width, area_.height / height};
}

}  // namespace engine
