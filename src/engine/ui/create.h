#pragma once

#include <string>

#include "engine/ui/canvas.h"
#include "engine/ui/controls.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/text.h"

// Elements with all that belongs to them, in plain colours; change what they answer to taste. The parent may be a
// template. Places are the element's centre seen from the parent's, in canvas units. Only developers' screens and tests
// make controls in this way: a game's own windows come whole from its templates.

namespace engine::ui {

Canvas* MakeCanvas(SceneObject& object, int sorting_order);  // scaled with the screen; takes events
Image* CreateImage(std::string name, SceneObject* parent, Vector2 place, Vector2 size, const Color& color = {});
Text* CreateText(std::string name, SceneObject* parent, Vector2 place, Vector2 size, std::string text,
                 float font_size = 24.0f);  // black, in the middle of its area
Button* CreateButton(std::string name, SceneObject* parent, Vector2 place, Vector2 size, std::string label,
                     const Color& color = {});
Toggle* CreateToggle(std::string name, SceneObject* parent, Vector2 place, Vector2 size);
Slider* CreateSlider(std::string name, SceneObject* parent, Vector2 place, Vector2 size);
Dropdown* CreateDropdown(std::string name, SceneObject* parent, Vector2 place, Vector2 size);
InputField* CreateInputField(std::string name, SceneObject* parent, Vector2 place, Vector2 size,
                             std::string placeholder);
ScrollView* CreateScrollView(std::string name, SceneObject* parent, Vector2 place, Vector2 size);

}  // namespace engine::ui
