#pragma once

namespace Menu::MenuButtonManager {

// What the buttons of the bar are for, and those that the menu button unfolds.
enum class MainMenuType { None, Menu, Gacha, Hint, Option, TV };
enum class SubMenuType { None, Topics, Option, Home };

}  // namespace Menu::MenuButtonManager
