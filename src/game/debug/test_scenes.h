#pragma once

#include <string_view>

// The developers' test scenes: each tries one piece of the game alone, with a button for all that it can do. No page
// leads to them; `cats --scene NAME` opens one instead of the game.

namespace Debug {

void RegisterTestDrivers();
bool IsTestScene(std::string_view name);
void OpenTestScene(std::string_view name);

}  // namespace Debug
