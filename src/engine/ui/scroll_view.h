#pragma once

#include "engine/base/callback.h"
#include "engine/ui/graphic.h"
#include "engine/ui/pointer.h"

namespace engine::ui {

// A bar with a "Handle" that shows and sets how far its view is scrolled: 1 is the top, 0 the bottom.
class ScrollBar final : public Component, public PointerDownHandler, public DragHandler {
public:
    Event<float> changed;

    float Value() const { return value_; }
    void SetValue(float value);
    void SetShare(float share);  // of the content that can be seen at once

    void OnPointerDown(const PointerEvent& event) override { MoveTo(event.position); }
    void OnDrag(const PointerEvent& event) override { MoveTo(event.position); }
    void OnCreated() override { Show(); }

private:
    void MoveTo(Vector2 pixel);
    void Show();

    float value_ = 1.0f;
    float share_ = 1.0f;
};

// Shows a piece of its "Content", which the player drags, or turns with the mouse wheel. What lies outside the
// view's rectangle isn't drawn and takes no events. A ScrollBar below the view belongs to it.
class ScrollView final : public Component, public DragHandler, public ScrollHandler {
public:
    bool horizontal = false;
    bool vertical = true;

    SceneObject* Content() const;  // the first object of that name below
    float Position() const;        // 1 is the top, 0 the bottom
    void SetPosition(float position);

    void OnBeginDrag(const PointerEvent& event) override;
    void OnDrag(const PointerEvent& event) override;
    void OnEndDrag(const PointerEvent& event) override;
    void OnScroll(const PointerEvent& event) override;
    void OnCreated() override;
    void OnLateFrame() override;
    void OnDisabled() override;
    void Fields(FieldVisitor& visit) override;

private:
    void Move(Vector2 pixels);
    void FollowBar(float position);
    void ShowOnBar();

    Vector2 speed_;       // pixels per step; a thrown content slides on
    Vector2 dragged_by_;  // in this frame
    bool is_dragged_ = false;
    Ref<ScrollBar> bar_;
};

// Puts its children, those that are shown, into cells: line by line from the upper left corner.
class GridLayout final : public Component, public HeightSource {
public:
    Vector2 cell_size{100.0f, 100.0f};
    Vector2 spacing;
    Vector2 margin;   // left and right; above and below
    int columns = 0;  // 0: as many as there is room for

    // The upper left corner of a child's cell, seen from the grid's.
    Vector2 CellOf(const SceneObject& child, float width) const;
    float HeightFor(float width) const override;

    void Fields(FieldVisitor& visit) override;

private:
    int ColumnsFor(float width) const;
};

}  // namespace engine::ui
