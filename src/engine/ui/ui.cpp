/*
 * Draws canvases by walking their object trees, parents before children. Tint and clip rectangle
 * are passed down by value, so what an object adds to them reaches its own branch and not its
 * siblings.
 */
#include "engine/ui/ui.h"

#include "engine/picture/painter.h"
#include "engine/ui/canvas.h"
#include "engine/ui/controls.h"
#include "engine/ui/graphic.h"
#include "engine/ui/scroll_view.h"

namespace engine::ui {

namespace {

constexpr Color kPressedTint{0.78f, 0.78f, 0.78f, 1.0f};

// What the object does to everything on and below it.
Color TintOf(const SceneObject& object) {
    Color tint;
    if (const auto* group = object.Get<CanvasGroup>()) {
        tint.a = group->alpha;
    }
    if (const auto* button = object.Get<Button>(); button != nullptr && button->IsPressed()) {
        tint = tint * kPressedTint;
    }
    return tint;
}

Rect Overlap(const Rect& a, const Rect& b) {
    const Vector2 low = {std::max(a.x, b.x), std::max(a.y, b.y)};
    // Rectangles that don't meet give a size of zero rather than a negative one: 0 to 100 and 150
    // to 250 would otherwise be -50 wide.
    return {low.x, low.y, std::max(0.0f, std::min(a.Right(), b.Right()) - low.x),
            std::max(0.0f, std::min(a.Top(), b.Top()) - low.y)};
}

void DrawTree(const SceneObject& object, Painter& painter, Color tint, Rect clip) {
    if (!object.IsActiveSelf()) {
        return;
    }
    tint = tint * TintOf(object);
    if (const auto* view = object.Get<ScrollView>()) {
        clip = Overlap(clip, RectOf(view->object()).ScreenArea());
    }
    painter.SetClip(clip);
    for (Graphic* graphic : object.GetAll<Graphic>()) {
        if (graphic->IsEnabled()) {
            graphic->Draw(painter, tint);
        }
    }
    for (const SceneObject* child : object.Children()) {
        // A canvas inside another is left to the loop in DrawCanvases, which also collects the
        // tints above it.
        if (child->Get<Canvas>() == nullptr) {
            DrawTree(*child, painter, tint, clip);
        }
    }
}

}  // namespace

void DrawCanvases(Painter& painter, Canvases which) {
    for (const Canvas* canvas : ShownCanvases()) {
        if (canvas->IsInTheScene() != (which == Canvases::InTheScene)) {
            continue;
        }
        // Must come before DrawTree, which reads screen areas for clipping.
        RectOf(canvas->object()).UpdateTree();
        Color tint;
        // DrawTree starts at the canvas, so what the objects above do to it is gathered here.
        for (const SceneObject* above = canvas->object().Parent(); above != nullptr; above = above->Parent()) {
            tint = tint * TintOf(*above);
        }
        const Vector2 screen = ScreenSize();
        DrawTree(canvas->object(), painter, tint, {0.0f, 0.0f, screen.x, screen.y});
    }
}

}  // namespace engine::ui
