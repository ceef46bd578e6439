#pragma once

#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/ui/graphic.h"
#include "engine/ui/pointer.h"

// Elements that the player works with. None of them draws itself: they move and fill the images and texts below
// them, which they find by name. create.h makes them whole.

namespace engine::ui {

class Text;

// Everything below its object is darker while it is pressed.
class Button final : public Component, public PointerClickHandler, public PointerDownHandler, public PointerUpHandler {
public:
    Event<> clicked;

    bool IsPressed() const { return is_pressed_; }

    void OnPointerDown(const PointerEvent&) override { is_pressed_ = true; }
    void OnPointerUp(const PointerEvent&) override { is_pressed_ = false; }
    void OnPointerClick(const PointerEvent&) override { clicked.Raise(); }
    void OnDisabled() override { is_pressed_ = false; }

private:
    bool is_pressed_ = false;
};

// On or off; shows the object "Checkmark" while on.
class Toggle final : public Component, public PointerClickHandler {
public:
    Event<bool> changed;  // also when code sets another value

    bool IsOn() const { return is_on_; }
    void SetOn(bool on);

    void OnPointerClick(const PointerEvent&) override { SetOn(!is_on_); }
    void OnCreated() override { Show(); }
    void Fields(FieldVisitor& visit) override;

private:
    void Show();

    bool is_on_ = false;
};

// A value from 0 (left) to 1 (right). "Handle" sits at the value, "Fill" ends there.
class Slider final : public Component, public PointerDownHandler, public DragHandler {
public:
    Event<float> changed;  // also when code sets another value

    float Value() const { return value_; }
    void SetValue(float value);

    void OnPointerDown(const PointerEvent& event) override { MoveTo(event.position); }
    void OnDrag(const PointerEvent& event) override { MoveTo(event.position); }
    void OnCreated() override { Show(); }
    void Fields(FieldVisitor& visit) override;

private:
    void MoveTo(Vector2 pixel);
    void Show();

    float value_ = 0.0f;
};

// One of several texts. The chosen one stands in the text below "Label"; a click opens the list.
class Dropdown final : public Component, public PointerClickHandler {
public:
    Event<int> changed;  // also when code sets another index

    const std::vector<std::string>& Options() const { return options_; }
    void SetOptions(std::vector<std::string> options);  // keeps the index as far as the list reaches
    int Index() const { return index_; }
    void SetIndex(int index);  // the nearest that there is
    std::string SelectedText() const;

    bool IsOpen() const { return static_cast<bool>(list_); }
    void Open();
    void Close();

    void OnPointerClick(const PointerEvent&) override;
    void OnCreated() override { Show(); }
    void OnDisabled() override { Close(); }
    void Fields(FieldVisitor& visit) override;

private:
    void Choose(int index);
    void Show();

    std::vector<std::string> options_;
    int index_ = 0;
    Ref<SceneObject> list_;
};

// A line that the player types. It stands in the text of "Text", with "Caret" where he writes; "Placeholder" shows
// while it is empty. A click begins the typing; Enter or a press elsewhere ends it.
class InputField final : public Component, public PointerClickHandler {
public:
    Event<const std::string&> changed;
    Event<const std::string&> ended;
    int most_characters = 0;  // 0: any number

    const std::string& Value() const { return value_; }
    void SetValue(std::string value);

    bool IsTyping() const { return is_typing_; }
    void BeginTyping();
    void EndTyping();

    void OnPointerClick(const PointerEvent&) override { BeginTyping(); }
    void OnCreated() override { Show(); }
    void OnFrame() override;
    void OnDisabled() override { EndTyping(); }
    void Fields(FieldVisitor& visit) override;

private:
    void EndWhenElsewhere(const PointerEvent& event);
    void Show();

    std::string value_;
    std::size_t caret_ = 0;  // bytes before it
    bool is_typing_ = false;
};

}  // namespace engine::ui
