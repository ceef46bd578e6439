/*
 * Builds ready-made elements by stacking small steps: a bare object with a LayoutRect, then an
 * image or text on it, then the children and the control. The child names are the link to the
 * controls, which look up "Checkmark", "Fill", "Handle", "Label", "Text", "Placeholder" and
 * "Caret" by name; a renamed child is no longer moved or filled. Each control component is added
 * after its children, so that they exist when it first shows its value.
 */
#include "engine/ui/create.h"

namespace engine::ui {

namespace {

constexpr Color kGrey{0.75f, 0.75f, 0.75f, 1.0f};
constexpr Color kDark{0.35f, 0.35f, 0.4f, 1.0f};

SceneObject& CreateElement(std::string name, SceneObject* parent, Vector2 place, Vector2 size) {
    SceneObject* object = SceneObject::Create(std::move(name), parent, Keep::Local);
    auto* rect = object->Add<LayoutRect>();
    rect->SetSizeDelta(size);
    rect->SetPosition(place);
    return *object;
}

// An image that covers its parent, or a share of it that the parent's control moves.
Image* CreateFill(std::string name, SceneObject* parent, const Color& color) {
    // Place and size stay empty because Fill sets the whole area.
    Image* image = CreateImage(std::move(name), parent, {}, {}, color);
    image->rect().Fill();
    return image;
}

}  // namespace

Canvas* MakeCanvas(SceneObject& object, int sorting_order) {
    // Each part is added only where it is absent, so a second call on the same object just changes
    // the sorting order.
    object.GetOrAdd<CanvasScaler>();
    object.GetOrAdd<PointerCaster>();
    auto* canvas = object.GetOrAdd<Canvas>();
    canvas->SetSortingOrder(sorting_order);
    RectOf(object);
    return canvas;
}

Image* CreateImage(std::string name, SceneObject* parent, Vector2 place, Vector2 size, const Color& color) {
    auto* image = CreateElement(std::move(name), parent, place, size).Add<Image>();
    image->color = color;
    return image;
}

Text* CreateText(std::string name, SceneObject* parent, Vector2 place, Vector2 size, std::string text,
                 float font_size) {
    auto* label = CreateElement(std::move(name), parent, place, size).Add<Text>();
    label->text = std::move(text);
    label->color = Color::kBlack;
    // The text lies over the image of its control and leaves the pointer to it.
    label->takes_pointer = false;
    // Replaces the whole style; what isn't listed gets its default.
    label->style = {.size = font_size, .align = Align::Centre, .vertical_align = VerticalAlign::Middle};
    return label;
}

Button* CreateButton(std::string name, SceneObject* parent, Vector2 place, Vector2 size, std::string label,
                     const Color& color) {
    SceneObject& object = CreateImage(std::move(name), parent, place, size, color)->object();
    Text* text = CreateText("txt", &object, {}, {}, std::move(label));
    text->best_fit = true;
    text->rect().Fill(4.0f);
    return object.Add<Button>();
}

Toggle* CreateToggle(std::string name, SceneObject* parent, Vector2 place, Vector2 size) {
    SceneObject& object = CreateImage(std::move(name), parent, place, size)->object();
    // The margin is a fifth of the height: a toggle of 40 by 40 leaves 8 on each side and a mark
    // of 24.
    CreateFill("Checkmark", &object, kDark)->rect().Fill(size.y * 0.2f);
    return object.Add<Toggle>();
}

Slider* CreateSlider(std::string name, SceneObject* parent, Vector2 place, Vector2 size) {
    SceneObject& object = CreateImage(std::move(name), parent, place, size, kGrey)->object();
    CreateFill("Fill", &object, kDark);
    // Created after "Fill", so it lies in front. Slider::Show puts both horizontal anchors at the
    // value, which leaves size.y as the width; vertically the delta adds to the slider's height,
    // so a slider 30 high has a handle 30 wide and 42 high.
    CreateFill("Handle", &object, Color::kWhite)->rect().SetSizeDelta({size.y, size.y * 0.4f});
    return object.Add<Slider>();
}

Dropdown* CreateDropdown(std::string name, SceneObject* parent, Vector2 place, Vector2 size) {
    SceneObject& object = CreateImage(std::move(name), parent, place, size)->object();
    // Empty until Dropdown::Show writes the chosen option here.
    Text* label = CreateText("Label", &object, {}, {}, "");
    label->best_fit = true;
    label->rect().Fill(4.0f);
    return object.Add<Dropdown>();
}

InputField* CreateInputField(std::string name, SceneObject* parent, Vector2 place, Vector2 size,
                             std::string placeholder) {
    SceneObject& object = CreateImage(std::move(name), parent, place, size)->object();
    // Both lines get the same margins and alignment, so the typed text begins exactly where the
    // placeholder did.
    const auto add_line = [&](std::string line, std::string text, const Color& color) {
        Text* label = CreateText(std::move(line), &object, {}, {}, std::move(text));
        label->rect().Fill(6.0f);
        label->wraps = false;
        label->best_fit = true;
        label->color = color;
        label->style.align = Align::Left;
        return &label->object();
    };
    add_line("Placeholder", std::move(placeholder), kGrey);
    // The caret is a child of the text, so position 0 is where the line begins, and
    // InputField::Show can use the width of the text before it directly.
    Image* caret = CreateImage("Caret", add_line("Text", "", Color::kBlack), {}, {2.0f, 0.0f}, Color::kBlack);
    caret->rect().SetAnchors({0.0f, 0.0f}, {0.0f, 1.0f});
    return object.Add<InputField>();
}

ScrollView* CreateScrollView(std::string name, SceneObject* parent, Vector2 place, Vector2 size) {
    constexpr float kBarWidth = 10.0f;
    SceneObject& object = CreateImage(std::move(name), parent, place, size)->object();
    SceneObject& content = CreateElement("Content", &object, {}, {});
    LayoutRect& rect = RectOf(content);
    // Held at its top left corner, the content grows downwards as its height follows what is in
    // it. Its right edge stays clear of the bar: a view 200 wide has 190 for the content.
    rect.SetPivot({0.0f, 1.0f});
    rect.SetAnchors({0.0f, 1.0f}, {1.0f, 1.0f});
    rect.SetOffsets({}, {-kBarWidth, 0.0f});
    rect.fits_height = true;

    Image* bar = CreateImage("Scrollbar", &object, {}, {}, kGrey);
    bar->rect().SetAnchors({1.0f, 0.0f}, {1.0f, 1.0f});
    // Both horizontal anchors are at the right edge, so the offsets alone make the bar 10 wide and
    // keep it inside the view.
    bar->rect().SetOffsets({-kBarWidth, 0.0f}, {});
    CreateFill("Handle", &bar->object(), kDark);
    bar->object().Add<ScrollBar>();
    return object.Add<ScrollView>();
}

}  // namespace engine::ui
