/*
 * Slides a content object behind a fixed rectangle and keeps a bar in step with it. Pointer events
 * shift the content at once through Move, which holds it within its limits; OnLateFrame then
 * carries on a throw and hands share and position to the bar. A touch on the bar comes back
 * through its changed event and FollowBar to SetPosition. The position is not stored but read from
 * how the two rectangles lie. The grid stands apart and only computes cells and heights.
 */
#include "engine/ui/scroll_view.h"

#include <algorithm>

namespace engine::ui {

namespace {

constexpr float kSlowing = 0.9f;        // of a thrown content, per step
constexpr float kWheelUnits = 40.0f;    // per line of the mouse wheel
constexpr float kShortestShare = 0.1f;  // a handle must remain big enough for a finger

}  // namespace

void ScrollBar::SetValue(float value) {
    value = Clamp01(value);
    if (value != value_) {
        value_ = value;
        Show();
        changed.Raise(value_);
    }
}

void ScrollBar::SetShare(float share) {
    share = std::clamp(share, kShortestShare, 1.0f);
    if (share != share_) {
        share_ = share;
        Show();
    }
}

void ScrollBar::MoveTo(Vector2 pixel) {
    const Rect area = RectOf(object()).Area();
    const float y = object().transform().InverseTransformPoint(pixel).y - area.y;
    // Puts the handle's middle under the pointer: in a bar 200 high with share 0.25, room is 150
    // and y = 100 gives (100 - 25) / 150 = 0.5. With share 1 there is no room to divide by.
    const float room = area.height * (1.0f - share_);
    if (room > 0.0f) {
        SetValue((y - area.height * share_ * 0.5f) / room);
    }
}

void ScrollBar::Show() {
    if (auto* track = object().Get<Image>()) {
        track->SetEnabled(share_ < 1.0f);  // there is nothing to scroll
    }
    if (SceneObject* handle = object().FindBelow("Handle")) {
        handle->SetActive(share_ < 1.0f);
        const float bottom = value_ * (1.0f - share_);
        RectOf(*handle).SetAnchors({0.0f, bottom}, {1.0f, bottom + share_});
    }
}

SceneObject* ScrollView::Content() const {
    return object().FindBelow("Content");
}

float ScrollView::Position() const {
    SceneObject* content = Content();
    if (content == nullptr) {
        return 1.0f;
    }
    const Rect view = RectOf(object()).ScreenArea();
    const Rect area = RectOf(*content).ScreenArea();
    const float hidden = area.height - view.height;
    // Measures what is hidden below: a view 300 high at y = 0 and a content 1000 high at y = -350
    // give 350 / 700 = 0.5. A content that fits counts as being at the top.
    return hidden > 0.0f ? Clamp01((view.y - area.y) / hidden) : 1.0f;
}

void ScrollView::SetPosition(float position) {
    SceneObject* content = Content();
    if (content == nullptr) {
        return;
    }
    // A throw would otherwise carry the content away from the new position.
    speed_ = {};
    const Rect view = RectOf(object()).ScreenArea();
    const Rect area = RectOf(*content).ScreenArea();
    const float hidden = std::max(0.0f, area.height - view.height);
    const float bottom = view.Top() - area.height + (1.0f - Clamp01(position)) * hidden;
    content->transform().TranslateWorld({0.0f, bottom - area.y});
}

void ScrollView::Move(Vector2 pixels) {
    SceneObject* content = Content();
    if (content == nullptr) {
        return;
    }
    const Rect view = RectOf(object()).ScreenArea();
    const Rect area = RectOf(*content).ScreenArea();
    // The content's upper left corner stays in the view's, or beyond it as far as there is more to see.
    const float right = std::min(view.Right() - area.width, view.x);
    const float up = std::max(view.Top(), view.y + area.height);
    // The min and max above keep the lower limit from exceeding the upper, as std::clamp demands;
    // they also pin a content smaller than the view to its corner.
    const float x = horizontal ? std::clamp(area.x + pixels.x, right, view.x) : area.x;
    const float top = vertical ? std::clamp(area.Top() + pixels.y, view.Top(), up) : area.Top();
    content->transform().TranslateWorld({x - area.x, top - area.Top()});
}

void ScrollView::OnBeginDrag(const PointerEvent&) {
    is_dragged_ = true;
}

void ScrollView::OnDrag(const PointerEvent& event) {
    dragged_by_ += event.delta;
    Move(event.delta);
}

void ScrollView::OnEndDrag(const PointerEvent&) {
    is_dragged_ = false;
}

void ScrollView::OnScroll(const PointerEvent& event) {
    speed_ = {};
    Move({0.0f, -event.scroll * kWheelUnits * object().transform().Scale().y});
}

void ScrollView::OnCreated() {
    bar_ = object().GetInTree<ScrollBar>();
    if (bar_) {
        bar_->changed.Add(Bind(this, &ScrollView::FollowBar));
    }
}

void ScrollView::OnLateFrame() {
    if (is_dragged_) {
        // Only the latest frame's movement counts, so a finger that rests before it lifts throws
        // nothing.
        speed_ = dragged_by_;
    } else {
        speed_ *= speed_.Length() > 1.0f ? kSlowing : 0.0f;
        // Even at speed zero this applies the limits, which brings back a content whose size has
        // changed.
        Move(speed_);
    }
    dragged_by_ = {};
    ShowOnBar();
}

void ScrollView::OnDisabled() {
    is_dragged_ = false;
    speed_ = {};
}

void ScrollView::FollowBar(float position) {
    // ShowOnBar's SetValue also ends up here during a throw; SetPosition would then clear speed_
    // and stop the slide.
    if (position != Position()) {  // else the bar follows the view
        SetPosition(position);
    }
}

void ScrollView::ShowOnBar() {
    SceneObject* content = Content();
    if (!bar_ || content == nullptr) {
        return;
    }
    const float height = RectOf(*content).Size().y;
    bar_->SetShare(height > 0.0f ? RectOf(object()).Size().y / height : 1.0f);
    bar_->SetValue(Position());
}

void ScrollView::Fields(FieldVisitor& visit) {
    visit("horizontal", horizontal);
    visit("vertical", vertical);
}

int GridLayout::ColumnsFor(float width) const {
    // The last cell has no gap after it, hence the added spacing: width 320 without margins, cells
    // of 100 and gaps of 10 give 330 / 110 = 3 columns.
    const float room = width - 2.0f * margin.x + spacing.x;
    return columns > 0 ? columns : std::max(1, ToInt(room / (cell_size.x + spacing.x) + 0.001f));
}

Vector2 GridLayout::CellOf(const SceneObject& child, float width) const {
    int index = 0;
    for (const SceneObject* sibling : object().Children()) {
        if (sibling == &child) {
            break;
        }
        // A hidden sibling takes up no cell, so the later ones close the gap.
        index += sibling->IsActiveSelf() ? 1 : 0;
    }
    const int across = ColumnsFor(width);
    return {margin.x + static_cast<float>(index % across) * (cell_size.x + spacing.x),
            -margin.y - static_cast<float>(index / across) * (cell_size.y + spacing.y)};
}

float GridLayout::HeightFor(float width) const {
    const auto shown = std::ranges::count_if(object().Children(), &SceneObject::IsActiveSelf);
    const int across = ColumnsFor(width);
    // Rounds up: 7 children in 3 columns make (7 + 2) / 3 = 3 lines.
    const auto lines = static_cast<float>((shown + across - 1) / across);
    return 2.0f * margin.y + lines * cell_size.y + std::max(0.0f, lines - 1.0f) * spacing.y;
}

void GridLayout::Fields(FieldVisitor& visit) {
    visit("cell_size", cell_size);
    visit("spacing", spacing);
    visit("margin", margin);
    visit("columns", columns);
}

}  // namespace engine::ui
