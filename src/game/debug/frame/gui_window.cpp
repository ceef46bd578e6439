/*
 * Shows debug texts that the caller names afresh in each pass. BeginPass comes first, then Box and
 * ScrollView in the order wanted. Elements are kept between passes and found again by their turn
 * alone, so a given turn must stay the same kind of element from pass to pass.
 */
#include "game/debug/frame/gui_window.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/ui/create.h"
#include "engine/ui/text.h"

namespace Debug {

using namespace engine;

namespace {

constexpr int kAboveEverything = 32000;
constexpr ui::TextStyle kStyle{.size = 18.0f};
constexpr Color kDark{0.0f, 0.0f, 0.0f, 0.6f};

// Pins the element to the upper left corner. Heights grow upwards in the layout, so y is negated:
// 30 pixels down becomes -30.
void Place(SceneObject& element, const Rect& area) {
    ui::LayoutRect& rect = ui::RectOf(element);
    rect.SetAnchors({0.0f, 1.0f}, {0.0f, 1.0f});
    rect.SetPivot({0.0f, 1.0f});
    rect.SetSizeDelta({area.width, area.height});
    rect.SetPosition({area.x, -area.y});
}

void AddLabel(SceneObject* parent) {
    ui::Text* label = ui::CreateText("label", parent, {}, {}, "");
    label->style = kStyle;
    label->color = Color::kWhite;
    label->wraps = false;
}

void Write(SceneObject& element, const Rect& area, std::string text) {
    ui::Text& label = *element.GetInTree<ui::Text>();
    Place(label.object(), area);
    label.text = std::move(text);
}

}  // namespace

void GuiWindow::BeginPass() {
    if (!canvas_) {
        canvas_ = SceneObject::Create("gui");
        canvas_->Add<ui::Canvas>()->SetSortingOrder(kAboveEverything);
        canvas_->Add<ui::PointerCaster>();
    }
    // Elements beyond the last pass's count weren't named in it: with three kept and two used, the
    // third is destroyed. Only then may the count restart.
    for (; used_ < elements_.size(); elements_.pop_back()) {
        DestroyNow(elements_.back().get());
    }
    used_ = 0;
}

SceneObject* GuiWindow::NextElement() {
    // Counts first, then looks. With two elements the third call gives null, and the caller
    // appends the one that fills this turn.
    return ++used_ <= elements_.size() ? elements_[used_ - 1].get() : nullptr;
}

void GuiWindow::Box(Vector2 corner, const std::string& text) {
    SceneObject* box = NextElement();
    if (box == nullptr) {
        box = elements_.emplace_back(&ui::CreateImage("box", canvas_.get(), {}, {}, kDark)->object()).get();
        AddLabel(box);
    }
    const ui::TextBlock measured = ui::BreakLines(text, kStyle);
    Place(*box, {corner.x, corner.y, measured.width, measured.height});
    Write(*box, {0.0f, 0.0f, measured.width, measured.height}, text);
}

// Only the lines in sight are written: a thousand would make a picture too high for any device.
void GuiWindow::ScrollView(const Rect& area, float content_width, const std::vector<std::string>& lines) {
    SceneObject* element = NextElement();
    if (element == nullptr) {
        ui::ScrollView* made = ui::CreateScrollView("view", canvas_.get(), {}, {area.width, area.height});
        made->horizontal = true;
        made->object().Get<ui::Image>()->color = kDark;
        AddLabel(made->Content());
        element = elements_.emplace_back(&made->object()).get();
    }
    Place(*element, area);
    // The floor of 1 keeps the divisions below from dividing by zero.
    const float line_height = std::max(ui::BreakLines("0", kStyle).line_height, 1.0f);
    ui::LayoutRect& content = ui::RectOf(*element->Get<ui::ScrollView>()->Content());
    content.SetSize({content_width, line_height * static_cast<float>(lines.size())});

    const auto first = std::clamp<long>(ToInt(content.Position().y / line_height), 0, std::ssize(lines));
    const auto end = std::min<long>(first + ToInt(area.height / line_height) + 2, std::ssize(lines));
    Write(*element, {0.0f, line_height * static_cast<float>(first), content_width, area.height + 2.0f * line_height},
          fmt::format("{}", fmt::join(lines.begin() + first, lines.begin() + end, "\n")));
}

}  // namespace Debug
