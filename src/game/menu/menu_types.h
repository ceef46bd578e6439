#pragma once

namespace Menu::MenuButtonManager {

// What the buttons of the bar are for.
enum class MainMenuType { None, Menu, Gacha, Hint, Option, TV };

// The menu's own buttons.
enum class SubMenuType { None, Topics, Option, Home };

}  // namespace Menu::MenuButtonManager
