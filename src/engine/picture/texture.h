#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/maths.h"
#include "engine/base/tracked.h"

// Pictures as data. Their pixels are painted when they are first drawn or read.

namespace engine {

// RGBA, 8 bits each, top row first.
struct Image {
    int width = 0;
    int height = 0;
    std::vector<std::uint8_t> pixels;

    Image() = default;
    Image(int width_, int height_)
        : width(width_),
          height(height_),
          pixels(static_cast<std::size_t>(width_) * static_cast<std::size_t>(height_) * 4) {}
};

class Texture : public Tracked {
public:
    using Painter = std::function<Image()>;

    Texture(std::string name, int width, int height, Painter painter)
        : name_(std::move(name)), width_(width), height_(height), painter_(std::move(painter)) {}
    // A texture made by code: transparent until SetPixel and Apply.
    Texture(std::string name, int width, int height) : Texture(std::move(name), width, height, nullptr) {}

    const std::string& name() const { return name_; }
    int width() const { return width_; }
    int height() const { return height_; }

    const Image& Pixels();
    void SetPixel(int x, int y, const Color& color);  // origin lower left; drawn after Apply
    void SetPixels(Image image);                      // of the texture's size
    bool ForgetPixels();                              // false: they couldn't be painted again, and stay
    void Apply() { ++version_; }
    unsigned version() const { return version_; }  // grows when the pixels to draw have changed

private:
    std::string name_;
    int width_;
    int height_;
    Painter painter_;
    Image image_;
    bool painted_ = false;
    bool edited_ = false;
    unsigned version_ = 0;
};

using TexturePtr = std::shared_ptr<Texture>;

// What a camera draws into: any material or image can show it. Released, it is empty until its next use.
class RenderTexture final : public Texture {
public:
    using Texture::Texture;

    void Release() { Apply(); }
};

// A piece of a texture that can be drawn: 100 pixels are one unit unless said otherwise.
class Sprite : public Tracked {
public:
    // `area` in pixels of the texture, origin lower left; pivot 0..1 of the area.
    Sprite(std::string name, TexturePtr texture, const Rect& area, Vector2 pivot = {0.5f, 0.5f},
           float pixels_per_unit = 100.0f);

    const std::string& name() const { return name_; }
    const TexturePtr& texture() const { return texture_; }
    const Rect& area() const { return area_; }
    const Bounds& bounds() const { return bounds_; }  // round the pivot, in units
    Rect UvArea() const;                              // 0..1 of the texture

    // The shape that a polygon collider takes, in units round the pivot; the bounds' corners unless set.
    const std::vector<Vector2>& outline() const { return outline_; }
    void SetOutline(std::vector<Vector2> outline) { outline_ = std::move(outline); }

private:
    std::string name_;
    TexturePtr texture_;
    Rect area_;
    Bounds bounds_;
    std::vector<Vector2> outline_;
};

using SpritePtr = std::shared_ptr<Sprite>;

// All sprites of one sheet, as a load of its sprites yields them.
class SpriteList : public Tracked {
public:
    std::vector<SpritePtr> sprites;
};

}  // namespace engine
