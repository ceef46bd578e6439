#include "engine/ui/canvas.h"

#include <algorithm>
#include <tuple>

#include "engine/base/run_static.h"
#include "engine/picture/picture.h"

namespace engine::ui {

namespace {

RunStatic<std::vector<Canvas*>> s_shown;  // in the order in which they were shown

}  // namespace

void Canvas::OnEnabled() {
    s_shown->push_back(this);
}

void Canvas::OnDisabled() {
    std::erase(*s_shown, this);
}

Canvas* Canvas::Outer() const {
    const SceneObject* parent = object().Parent();
    return parent != nullptr ? parent->GetInParents<Canvas>() : nullptr;
}

float Canvas::PixelsPerUnit() const {
    if (const Canvas* outer = Outer()) {
        return outer->PixelsPerUnit();
    }
    const auto* scaler = object().Get<CanvasScaler>();
    if (scaler == nullptr || !scaler->IsEnabled()) {
        return 1.0f;
    }
    const Vector2 screen = ScreenSize();
    return std::min(screen.x / scaler->reference.x, screen.y / scaler->reference.y);
}

void Canvas::Fields(FieldVisitor& visit) {
    visit("sorting_order", sorting_order_);
}

void CanvasScaler::Fields(FieldVisitor& visit) {
    visit("reference", reference);
}

void CanvasGroup::Fields(FieldVisitor& visit) {
    visit("alpha", alpha);
}

Vector2 ScreenSize() {
    return {static_cast<float>(picture::ScreenWidth()), static_cast<float>(picture::ScreenHeight())};
}

std::vector<Canvas*> ShownCanvases() {
    // Sorted by order, then inner ones over outer ones, then by when they were shown.
    std::vector<std::tuple<int, int, std::size_t>> places;
    for (std::size_t i = 0; i < s_shown->size(); ++i) {
        int order = 0;
        int depth = 0;
        bool is_shown = true;
        for (const Canvas* at = (*s_shown)[i]; at != nullptr; at = at->Outer()) {
            order += at->SortingOrder();
            ++depth;
            is_shown = is_shown && at->IsEnabled();
        }
        if (is_shown) {
            places.emplace_back(order, depth, i);
        }
    }
    std::ranges::sort(places);
    std::vector<Canvas*> canvases;
    for (const auto& [order, depth, index] : places) {
        canvases.push_back((*s_shown)[index]);
    }
    return canvases;
}

}  // namespace engine::ui
