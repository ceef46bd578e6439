#pragma once

#include "engine/scene/scene_object.h"

namespace engine::ui {

class Canvas;
class GridLayout;

// What a rectangle with `fits_height` is as high as.
struct HeightSource {
    virtual ~HeightSource() = default;
    virtual float HeightFor(float width) const = 0;
};

// Where an element of a canvas lies. Its corners hang on two anchors, which are fractions of the parent's rectangle;
// lengths are in canvas units. The object's local position is its pivot, seen from the parent's pivot, and moving the
// object moves the rectangle. On a canvas the pivot's world position is in pixels of the screen.
//
// Every question is answered from the parents as they are now, also before the first frame and while hidden; the
// object itself is put in its place when it is first shown or asked about.
class LayoutRect final : public Component {
public:
    bool fits_height = false;  // as high as what its object shows: a text's lines, a grid's cells

    Vector2 AnchorMin() const { return anchor_min_; }
    Vector2 AnchorMax() const { return anchor_max_; }
    Vector2 Position() const;        // the pivot, seen from its point between the anchors
    Vector2 ScreenPosition() const;  // the pivot's, in pixels
    void SetAnchors(Vector2 min, Vector2 max);
    void SetPivot(Vector2 pivot);
    void SetSizeDelta(Vector2 delta);  // what the size has over the distance of the anchors
    void SetPosition(Vector2 position);

    Vector2 OffsetMin() const;  // the lower left corner, seen from its anchor
    Vector2 OffsetMax() const;  // the upper right corner, seen from its anchor
    void SetOffsets(Vector2 min, Vector2 max);

    Vector2 Size() const;
    void SetSize(Vector2 size);
    void Fill(float margin = 0.0f);  // covers the parent but for the margin

    Rect Area() const;        // round the pivot, in the object's own space
    Rect ScreenArea() const;  // in pixels, origin lower left; for elements that aren't turned
    bool ContainsScreenPoint(Vector2 pixel) const;

    // Works out this rectangle from the parents', and moves the object when its anchors have moved.
    void Update() const;
    void UpdateTree();  // the same for everything that is shown below

    void OnEnabled() override { Update(); }
    void Fields(FieldVisitor& visit) override;

private:
    void PlaceBelow(const LayoutRect* parent, const GridLayout* grid) const;
    void FitScreen(const Canvas& canvas) const;
    void TakeCell(const GridLayout& grid, float width) const;
    static void PlaceChildren(const SceneObject& object, const LayoutRect* parent);

    // Mutable: placing a rectangle in a grid or on the screen decides them.
    mutable Vector2 anchor_min_{0.5f, 0.5f};
    mutable Vector2 anchor_max_{0.5f, 0.5f};
    Vector2 pivot_{0.5f, 0.5f};
    mutable Vector2 size_delta_{100.0f, 100.0f};

    // As last placed. The object's local position is the anchor point plus Position().
    mutable Vector2 size_;
    mutable Vector2 anchor_point_;
};

// The rectangle of an element, made when it is missing. A new object that has kept its place in the world lies in a
// corner of the screen, as small as a pixel is to its canvas: it comes to the middle of its parent.
LayoutRect& RectOf(SceneObject& object);

}  // namespace engine::ui
