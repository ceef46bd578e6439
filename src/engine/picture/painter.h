#pragma once

#include <span>

#include "engine/picture/draw_list.h"

namespace engine {

// Draws flat things over the picture of the cameras, later ones in front. Neighbours with the same texture, shader
// and clip area are drawn in one batch. Textures must live until the picture is drawn.
//
// The origin is at the lower left. Coordinates are pixels of the screen, or design pixels: an area of 1024 x 576 in
// the middle of the screen, as large as fits.
class Painter {
public:
    explicit Painter(DrawList& list) : list_(list) {}

    void UseScreenPixels();
    void UseDesignPixels();

    // Draws only inside `area` from here on (upright, in the present coordinates).
    void SetClip(const Rect& area);
    void ClearClip();

    // A material's colour is multiplied in; its shader decides the rest: Hole draws all of the area but the shape in
    // the texture, SoftLight blends over what is below. No texture: the material's, else the colour alone.
    void Draw(const Rect& area, const Color& color, Texture* texture = nullptr, const Material* material = nullptr,
              const Rect& uv = {0.0f, 0.0f, 1.0f, 1.0f});
    void Draw(const Rect& area, const Color& color, const Sprite& sprite, const Material* material = nullptr);

    // Corners: lower left, upper left, upper right, lower right, for things that are turned.
    void DrawQuad(const Vector2 (&corners)[4], const Color& color, Texture* texture = nullptr,
                  const Material* material = nullptr, const Rect& uv = {0.0f, 0.0f, 1.0f, 1.0f});

private:
    DrawList& list_;
    Vector2 origin_;
    float scale_ = 1.0f;
    Rect clip_ = Surface().clip;
};

}  // namespace engine
