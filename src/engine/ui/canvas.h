#pragma once

#include "engine/ui/layout_rect.h"

namespace engine::ui {

// Draws the elements below its object over the screen, above all cameras; with a negative sorting order, above the
// scene and below what overlay cameras add. Canvases with a higher order lie in front; below one canvas, what comes
// later in the hierarchy lies in front. A canvas inside another is placed like any element, and its order counts from
// the outer one's.
class Canvas final : public Component {
public:
    int SortingOrder() const { return sorting_order_; }
    void SetSortingOrder(int order) { sorting_order_ = order; }

    float PixelsPerUnit() const;
    Canvas* Outer() const;  // the canvas that it lies in
    bool IsInTheScene() const { return Outer() != nullptr ? Outer()->IsInTheScene() : sorting_order_ < 0; }

    void OnCreated() override { RectOf(object()); }
    void OnEnabled() override;
    void OnDisabled() override;
    void Fields(FieldVisitor& visit) override;

private:
    int sorting_order_ = 0;
};

// Scales its canvas with the screen: the whole reference area stays visible. Without it a unit is a pixel.
class CanvasScaler final : public Component {
public:
    Vector2 reference{1024.0f, 576.0f};

    void Fields(FieldVisitor& visit) override;
};

// Transparency of everything on and below its object.
class CanvasGroup final : public Component {
public:
    float alpha = 1.0f;

    void Fields(FieldVisitor& visit) override;
};

Vector2 ScreenSize();  // in pixels

// The canvases that are shown, from back to front.
std::vector<Canvas*> ShownCanvases();

}  // namespace engine::ui
