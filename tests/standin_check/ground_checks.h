#pragma once

#include <string>
#include <vector>

#include "tests/standin_check/loaded_area.h"

namespace standin_check {

// What is wrong with an area for somebody who walks in it: as it begins, every barrier bars, no edge lets her fall and
// all that she acts on can be tapped; with the barriers open she comes everywhere. It leaves them open.
std::vector<std::string> CheckGround(LoadedArea& area);

}  // namespace standin_check
