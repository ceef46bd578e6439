#pragma once

#include "engine/picture/draw_list.h"

namespace engine {

// Draws flat things over the picture of the cameras, later ones in front, in pixels of the screen.
class Painter {
public:
    explicit Painter(DrawList& list) : list_(list) {}

    void SetClip(const Rect& area) { clip_ = area; }  // draws only inside it from here on

    // Corners: lower left, upper left, upper right, lower right. A material's colour is multiplied in; its shader
    // decides the rest: Hole draws all of the area but the shape in the texture, SoftLight blends over what is below.
    // No texture: the material's, else the colour alone. Textures must live until the picture is drawn.
    void DrawQuad(const Vector2 (&corners)[4], const Color& color, Texture* texture, const Material* material,
                  const Rect& uv);

private:
    DrawList& list_;
    Rect clip_ = Surface().clip;
};

}  // namespace engine
