/*
 * Works out rectangles from the top of the tree downwards. PlaceBelow does the work for one
 * rectangle from its parent's size_ and pivot_, so the parent must have been placed before. Update
 * climbs to the ancestors first and is what the questions call; UpdateTree goes on to the children
 * and is what changes of anchors, pivot and size call. The object's transform holds the position,
 * and anchor_point_ is what must be taken off it to get Position().
 */
#include "engine/ui/layout_rect.h"

#include "engine/ui/canvas.h"
#include "engine/ui/scroll_view.h"

namespace engine::ui {

namespace {

Vector2 Times(Vector2 a, Vector2 b) {
    return {a.x * b.x, a.y * b.y};
}

Vector2 Between(Vector2 from, Vector2 to, Vector2 part) {
    return from + Times(to - from, part);
}

// Keeps z, and leaves the transform untouched when the place is the same.
void Put(SceneObject& object, Vector2 place) {
    const Vector3& now = object.transform().LocalPosition();
    if (now.x != place.x || now.y != place.y) {
        object.transform().SetLocalPosition({place, now.z});
    }
}

}  // namespace

void LayoutRect::Update() const {
    const SceneObject* parent = object().Parent();
    if (parent == nullptr) {
        PlaceBelow(nullptr, nullptr);
        return;
    }
    if (const auto* above = parent->GetInParents<LayoutRect>()) {
        above->Update();
    }
    // Only a LayoutRect on the parent itself counts here. Below a parent without one, the
    // rectangle is placed as if it had none above it.
    PlaceBelow(parent->Get<LayoutRect>(), parent->Get<GridLayout>());
}

void LayoutRect::UpdateTree() {
    Update();
    PlaceChildren(object(), this);
}

void LayoutRect::PlaceChildren(const SceneObject& object, const LayoutRect* parent) {
    if (object.Children().empty()) {
        return;
    }
    const auto* grid = object.Get<GridLayout>();
    for (const SceneObject* child : object.Children()) {
        if (!child->IsActiveSelf()) {
            continue;  // placed when it is shown, or when somebody asks
        }
        const auto* rect = child->Get<LayoutRect>();
        if (rect != nullptr) {
            // Needs no Update(): the parent was placed just before, on the way down.
            rect->PlaceBelow(parent, grid);
        }
        PlaceChildren(*child, rect);
    }
}

// Without a parent rectangle a canvas takes the screen, and anything else hangs on a parent of
// size zero at the origin, so that its size is size_delta_ alone. A canvas below another rectangle
// is placed like any element.
void LayoutRect::PlaceBelow(const LayoutRect* parent, const GridLayout* grid) const {
    if (parent == nullptr) {
        if (const auto* canvas = object().Get<Canvas>()) {
            FitScreen(*canvas);
            return;
        }
    } else if (grid != nullptr) {
        TakeCell(*grid, parent->size_.x);
    }
    const Vector2 outer = parent != nullptr ? parent->size_ : Vector2();
    const Vector2 corner = parent != nullptr ? -Times(parent->pivot_, outer) : Vector2();
    // With a parent 800 wide, anchors at 0.25 and 0.75 and a delta of -20, the width is 800 * 0.5
    // - 20 = 380.
    size_ = Times(outer, anchor_max_ - anchor_min_) + size_delta_;
    if (fits_height) {
        if (const auto* source = object().Get<HeightSource>()) {
            const float height = source->HeightFor(size_.x);
            // The delta takes up the difference, so size and delta still agree and the next
            // placing starts from the fitted height.
            size_delta_.y += height - size_.y;
            size_.y = height;
        }
    }
    // In the parent's space, whose origin is its pivot. For the parent 800 wide with its pivot at
    // 0.5, anchors at 0.25 and 0.75 and an own pivot of 0, x is -400 + 800 * 0.25 = -200.
    const Vector2 point = corner + Times(outer, Between(anchor_min_, anchor_max_, pivot_));
    if (point.x != anchor_point_.x || point.y != anchor_point_.y) {
        // Moves the object by as much as the point has moved, which keeps Position() as it was.
        Put(object(), object().transform().LocalPosition().xy() - anchor_point_ + point);
        anchor_point_ = point;
    }
}

void LayoutRect::FitScreen(const Canvas& canvas) const {
    const Vector2 screen = ScreenSize();
    const float scale = canvas.PixelsPerUnit();
    // In canvas units: a screen 1920 pixels wide at a scale of 2 gives 960.
    size_delta_ = size_ = screen / scale;
    anchor_point_ = {};
    Transform& transform = object().transform();
    const Vector3 centre = screen * 0.5f;
    const SceneObject* parent = object().Parent();
    // Divides out the parent's scale, so that one unit ends up as `scale` pixels in the world.
    const float local_scale = parent != nullptr ? scale / parent->transform().Scale().x : scale;
    if (transform.LocalScale() != Vector3(local_scale, local_scale, local_scale)) {
        transform.SetLocalScale({local_scale, local_scale, local_scale});
    }
    if (transform.Position() != centre) {
        transform.SetPosition(centre);
    }
}

void LayoutRect::TakeCell(const GridLayout& grid, float width) const {
    // Both anchors in the parent's upper left corner make the size equal to the cell's. Anchors
    // and delta set by hand are overwritten at each placing.
    anchor_min_ = anchor_max_ = {0.0f, 1.0f};
    size_delta_ = grid.cell_size;
    const Vector2 corner = grid.CellOf(object(), width);
    // From the cell's upper left corner to the pivot: a cell of 100 x 50 at {0, 0} with the pivot
    // in its middle gives {50, -25}.
    const Vector2 place = {corner.x + pivot_.x * size_delta_.x, corner.y - (1.0f - pivot_.y) * size_delta_.y};
    // This still uses the old anchor point; PlaceBelow then moves the object on to the new one.
    Put(object(), anchor_point_ + place);
}

Vector2 LayoutRect::Position() const {
    Update();
    return object().transform().LocalPosition().xy() - anchor_point_;
}

Vector2 LayoutRect::ScreenPosition() const {
    Update();
    return object().transform().Position().xy();
}

void LayoutRect::SetPosition(Vector2 position) {
    // Brings anchor_point_ up to date first, since the position is counted from it.
    Update();
    Put(object(), anchor_point_ + position);
}

void LayoutRect::SetAnchors(Vector2 min, Vector2 max) {
    anchor_min_ = min;
    anchor_max_ = max;
    UpdateTree();
}

void LayoutRect::SetPivot(Vector2 pivot) {
    pivot_ = pivot;
    UpdateTree();
}

void LayoutRect::SetSizeDelta(Vector2 delta) {
    size_delta_ = delta;
    UpdateTree();
}

Vector2 LayoutRect::OffsetMin() const {
    return Position() - Times(size_delta_, pivot_);
}

Vector2 LayoutRect::OffsetMax() const {
    return Position() + Times(size_delta_, Vector2{1.0f, 1.0f} - pivot_);
}

// With a margin of 10, Fill passes {10, 10} and {-10, -10}: the delta becomes -20 each way and a
// middle pivot gets position 0, so a parent 800 wide leaves 780.
void LayoutRect::SetOffsets(Vector2 min, Vector2 max) {
    SetSizeDelta(max - min);
    SetPosition(Between(min, max, pivot_));
}

Vector2 LayoutRect::Size() const {
    Update();
    return size_;
}

void LayoutRect::SetSize(Vector2 size) {
    // The share of the anchors stays the same, so the delta changes by as much as the size: at a
    // size of 780 with delta -20, asking for 600 gives -200.
    SetSizeDelta(size_delta_ + size - Size());
}

void LayoutRect::Fill(float margin) {
    anchor_min_ = {0.0f, 0.0f};
    anchor_max_ = {1.0f, 1.0f};
    SetOffsets({margin, margin}, {-margin, -margin});
}

Rect LayoutRect::Area() const {
    const Vector2 size = Size();
    return {-pivot_.x * size.x, -pivot_.y * size.y, size.x, size.y};
}

Rect LayoutRect::ScreenArea() const {
    const Rect area = Area();
    const Vector3 low = object().transform().TransformPoint({area.x, area.y});
    const Vector3 high = object().transform().TransformPoint({area.Right(), area.Top()});
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

bool LayoutRect::ContainsScreenPoint(Vector2 pixel) const {
    // Area() runs first and places the object, so the transform is current when the pixel is taken
    // back into the object's own space. This holds for turned elements too.
    return Area().Contains(object().transform().InverseTransformPoint(pixel).xy());
}

void LayoutRect::Fields(FieldVisitor& visit) {
    // A copy goes to the visitor and is put back at the end, against the same anchor point. When
    // the visitor has changed the anchors, the next placing moves the object along.
    Vector2 position = object().transform().LocalPosition().xy() - anchor_point_;
    visit("anchor_min", anchor_min_);
    visit("anchor_max", anchor_max_);
    visit("pivot", pivot_);
    visit("position", position);
    visit("size_delta", size_delta_);
    visit("fits_height", fits_height);
    Put(object(), anchor_point_ + position);
}

LayoutRect& RectOf(SceneObject& object) {
    if (auto* rect = object.Get<LayoutRect>()) {
        return *rect;
    }
    const SceneObject* parent = object.Parent();
    Transform& transform = object.transform();
    // Done before the component is added: its anchor point starts at zero, so the first placing
    // takes the local position as Position(), and zero means right on the anchors.
    if (parent != nullptr && parent->Get<LayoutRect>() != nullptr && transform.Position() == Vector3::kZero) {
        transform.SetLocalPosition({});
        transform.SetLocalScale(Vector3::kOne);
    }
    return *object.Add<LayoutRect>();
}

}  // namespace engine::ui
