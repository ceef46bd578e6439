/*
 * Turns clicks, drags and typed text into the values of controls, and shows those values through
 * child objects that are looked up by name. A setter that gets a new value stores it first, then
 * calls Show and then raises changed, so a listener finds the control already up to date. An
 * InputField instead gathers a whole frame's typing in OnFrame and reports it once. Children that
 * aren't found are passed over, so a control keeps its value even without the parts that show it.
 */
#include "engine/ui/controls.h"

#include <algorithm>
#include <cmath>
#include <functional>

#include "engine/input/input.h"
#include "engine/scene/hooks.h"
#include "engine/ui/canvas.h"
#include "engine/ui/create.h"
#include "engine/ui/text.h"

namespace engine::ui {

namespace {

void Write(SceneObject* label, const std::string& text) {
    if (Text* shown = label != nullptr ? label->GetInTree<Text>() : nullptr) {
        shown->text = text;
    }
}

void ShowIf(SceneObject* object, bool shown) {
    if (object != nullptr) {
        object->SetActive(shown);
    }
}

// Texts are UTF-8: where the character before a place begins, and where the one after it ends.
bool Continues(char byte) {
    return (byte & 0xc0) == 0x80;
}
// Steps back over continuation bytes to the lead byte. In "aé", the bytes 61 C3 A9, place 3 goes
// to 2 and then to 1. Place 0 stays.
std::size_t Before(const std::string& text, std::size_t at) {
    while (at > 0 && Continues(text[--at])) {
    }
    return at;
}
// In "aé", place 1 goes to 2 and then to 3, where text[size()] reads as the closing zero and ends
// the loop. The end of the text stays.
std::size_t After(const std::string& text, std::size_t at) {
    while (at < text.size() && Continues(text[++at])) {
    }
    return at;
}

}  // namespace

void Toggle::SetOn(bool on) {
    // A listener that sets the value it was just given stops here instead of raising the event
    // again.
    if (on != is_on_) {
        is_on_ = on;
        Show();
        changed.Raise(on);
    }
}

void Toggle::Show() {
    ShowIf(object().FindBelow("Checkmark"), is_on_);
}

void Toggle::Fields(FieldVisitor& visit) {
    visit("is_on", is_on_);
}

void Slider::SetValue(float value) {
    value = Clamp01(value);
    if (value != value_) {
        value_ = value;
        Show();
        changed.Raise(value_);
    }
}

void Slider::MoveTo(Vector2 pixel) {
    // The area is in the object's own units, so the pixel is converted first. With an area that
    // begins at -100 and is 200 wide, a local x of 50 gives 150 / 200 = 0.75. Drags past either
    // end are clamped by SetValue.
    const Rect area = RectOf(object()).Area();
    SetValue((object().transform().InverseTransformPoint(pixel).x - area.x) / area.width);
}

void Slider::Show() {
    if (SceneObject* fill = object().FindBelow("Fill")) {
        RectOf(*fill).SetAnchors({0.0f, 0.0f}, {value_, 1.0f});
    }
    if (SceneObject* handle = object().FindBelow("Handle")) {
        // Both anchors stand at the value, so the handle's width comes from its size delta alone.
        RectOf(*handle).SetAnchors({value_, 0.0f}, {value_, 1.0f});
    }
}

void Slider::Fields(FieldVisitor& visit) {
    visit("value", value_);
}

void Dropdown::SetOptions(std::vector<std::string> options) {
    options_ = std::move(options);
    // An open list still has the buttons of the old options.
    Close();
    // Pulls the index into the new range: index 4 with three options becomes 2 and raises changed.
    SetIndex(index_);
    // Needed even when the index stays, since another text may stand at it now.
    Show();
}

void Dropdown::SetIndex(int index) {
    // Without options both bounds are 0, so the index becomes 0.
    index = std::clamp(index, 0, std::max(0, static_cast<int>(options_.size()) - 1));
    if (index != index_) {
        index_ = index;
        Show();
        changed.Raise(index_);
    }
}

std::string Dropdown::SelectedText() const {
    return options_.empty() ? std::string() : options_[static_cast<std::size_t>(index_)];
}

void Dropdown::Show() {
    Write(object().FindBelow("Label"), SelectedText());
}

void Dropdown::OnPointerClick(const PointerEvent&) {
    if (IsOpen()) {
        Close();
    } else {
        Open();
    }
}

// The list lies in a canvas of its own, over everything else on the same canvas. A screen of nothing behind it takes
// the press that closes it.
void Dropdown::Open() {
    constexpr int kMostLines = 6;
    if (IsOpen() || options_.empty()) {
        return;
    }
    // The line is measured in canvas units, for building the list; the area in pixels, for
    // comparing it with the screen.
    const Vector2 line = RectOf(object()).Size();
    const Rect here = RectOf(object()).ScreenArea();
    const float lines_below = std::floor(here.y / here.height);
    const float lines_above = std::floor((ScreenSize().y - here.Top()) / here.height);
    const float wanted = static_cast<float>(std::min(static_cast<int>(options_.size()), kMostLines));
    // Down is chosen if all wanted lines fit there, or at least as many as above. With 10 options,
    // 3 lines of room below and 8 above, 3 >= min(6, 8) fails and the list opens upwards with 6
    // lines; with 2 above it opens down with 3.
    const bool opens_down = lines_below >= std::min(wanted, lines_above);
    const float height = line.y * std::clamp(opens_down ? lines_below : lines_above, 1.0f, wanted);

    list_ = SceneObject::Create("List", &object(), Keep::Local);
    auto* canvas = list_->Add<Canvas>();
    canvas->SetSortingOrder(1);
    // Centred on the dropdown, it must reach the far edge of the screen from anywhere, hence twice
    // the screen's size. It is created before the view, so the view lies in front of it.
    CreateButton("Outside", list_.get(), {}, ScreenSize() * 2.0f / canvas->PixelsPerUnit(), "", Color::kClear)
        ->clicked.Add(Bind(this, &Dropdown::Close));
    // From centre to centre: a line of 40 and a list of 120 are 80 apart, so their edges touch.
    const float away = (line.y + height) * 0.5f;
    ScrollView* view = CreateScrollView("View", list_.get(), {0.0f, opens_down ? -away : away}, {line.x, height});
    auto* grid = view->Content()->Add<GridLayout>();
    grid->cell_size = line;
    grid->columns = 1;
    for (int i = 0; i < static_cast<int>(options_.size()); ++i) {
        const std::string& text = options_[static_cast<std::size_t>(i)];
        Button* option = CreateButton(std::to_string(i), view->Content(), {}, line, text,
                                      i == index_ ? Color{0.85f, 0.9f, 1.0f} : Color::kWhite);
        option->clicked.Add(Bind(this, &Dropdown::Choose, i));
    }
    // At least 1, so that a single option doesn't divide by zero. Of five options the first gives
    // position 1, the last 0.
    const float last = std::max(1.0f, static_cast<float>(options_.size()) - 1.0f);
    view->SetPosition(1.0f - static_cast<float>(index_) / last);  // where the chosen one can be seen
}

void Dropdown::Choose(int index) {
    // Closed before the index changes, so that listeners of changed don't run with the old list
    // still open.
    Close();
    SetIndex(index);
}

void Dropdown::Close() {
    // Nothing resets list_ here: IsOpen relies on the Ref turning false once its object is gone.
    DestroyNow(list_.get());
}

void Dropdown::Fields(FieldVisitor& visit) {
    visit("options", options_);
    visit("index", index_);
}

void InputField::SetValue(std::string value) {
    if (value != value_) {
        value_ = std::move(value);
        // The caret counts bytes and must stand between whole characters; the old place might not
        // fit the new text.
        caret_ = value_.size();
        Show();
        changed.Raise(value_);
    }
}

void InputField::BeginTyping() {
    // A second click while typing neither moves the caret nor adds the press listener twice.
    if (!is_typing_) {
        is_typing_ = true;
        caret_ = value_.size();
        OnAnyPress().Add(Bind(this, &InputField::EndWhenElsewhere));
        Show();
    }
}

void InputField::EndTyping() {
    if (is_typing_) {
        // Cleared before ended is raised, so a listener that ends the typing again, or disables
        // the object, causes no second event.
        is_typing_ = false;
        OnAnyPress().Remove(Bind(this, &InputField::EndWhenElsewhere));
        Show();
        ended.Raise(value_);
    }
}

void InputField::EndWhenElsewhere(const PointerEvent& event) {
    if (!event.hit || (event.hit != &object() && !event.hit->IsBelow(object()))) {
        CallGame(*this, [this] { EndTyping(); });
    }
}

void InputField::OnFrame() {
    const std::string& typed = input::TypedText();
    if (!is_typing_ || typed.empty()) {
        return;
    }
    // Works on copies, so changed is raised at most once a frame, and not at all if the typing
    // cancels itself out.
    std::string value = value_;
    std::size_t at = caret_;
    for (std::size_t i = 0, end = 0; i < typed.size(); i = end) {
        end = After(typed, i);
        switch (typed[i]) {
            case '\b': {
                // At the start of the text from equals at, and nothing is erased.
                const std::size_t from = Before(value, at);
                value.erase(from, at - from);
                at = from;
                break;
            }
            case input::kTypedDelete:
                value.erase(at, After(value, at) - at);
                break;
            case input::kTypedLeft:
                at = Before(value, at);
                break;
            case input::kTypedRight:
                at = After(value, at);
                break;
            case input::kTypedHome:
                at = 0;
                break;
            case input::kTypedEnd:
                at = value.size();
                break;
            default:
                // The cast matters: where char is signed, the lead bytes of non-ASCII characters
                // are negative and would be dropped as control characters. The limit counts
                // characters, not bytes, so "aé" is two.
                if (static_cast<unsigned char>(typed[i]) >= ' ' &&
                    (most_characters == 0 || std::ranges::count_if(value, std::not_fn(Continues)) < most_characters)) {
                    value.insert(at, typed, i, end - i);
                    at += end - i;
                }
        }
    }
    const bool has_changed = value != value_;
    value_ = std::move(value);
    caret_ = at;
    Show();
    if (has_changed) {
        changed.Raise(value_);
    }
    // Comes after changed, so that listeners hear of the last characters before ended.
    if (typed.find('\n') != std::string::npos) {
        EndTyping();
    }
}

void InputField::Show() {
    SceneObject* line = object().FindBelow("Text");
    Write(line, value_);
    ShowIf(object().FindBelow("Placeholder"), value_.empty() && !is_typing_);
    if (SceneObject* caret = object().FindBelow("Caret")) {
        caret->SetActive(is_typing_);
        const Text* text = line != nullptr ? line->Get<Text>() : nullptr;
        const std::string before = value_.substr(0, caret_);
        RectOf(*caret).SetPosition({text != nullptr ? text->WidthOf(before) : 0.0f, 0.0f});
    }
}

void InputField::Fields(FieldVisitor& visit) {
    visit("value", value_);
    visit("most_characters", most_characters);
}

}  // namespace engine::ui
