#pragma once

#include "engine/picture/material.h"
#include "engine/ui/layout_rect.h"

namespace engine {
class Painter;
}

namespace engine::ui {

// An element that can be seen, drawn into its object's LayoutRect.
class Graphic : public Component {
public:
    Color color;
    MaterialPtr material;       // none: drawn plainly
    bool takes_pointer = true;  // false: the pointer reaches what lies behind

    LayoutRect& rect() const { return RectOf(object()); }

    // `tint` comes from what lies above: transparent groups, pressed buttons.
    virtual void Draw(Painter& painter, const Color& tint) = 0;

    void OnCreated() override { rect(); }
    void Fields(FieldVisitor& visit) override;

protected:
    // The area lies round the pivot, in the object's own space; `uv` is the part of the texture that it shows.
    void DrawArea(Painter& painter, const Rect& area, const Color& tint, Texture* texture, const Rect& uv) const;
};

// A sprite, or its colour alone. A material that cuts holes leaves out what the sprite covers.
class Image : public Graphic {
public:
    SpritePtr sprite;
    bool keeps_aspect = false;  // fits the sprite into the rectangle instead of stretching it

    void Draw(Painter& painter, const Color& tint) override;
    void Fields(FieldVisitor& visit) override;
};

// Any texture: one made by code, a video's, a camera's target.
class RawImage : public Graphic {
public:
    TexturePtr texture;

    void SetNativeSize();  // one canvas unit is one pixel of the texture

    void Draw(Painter& painter, const Color& tint) override;
};

}  // namespace engine::ui
