#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// The values that a script can name: those of the game ("page"), members of records ("saved.MedalData.MedalCnt") and
// members of objects ("girl.position.x").

namespace driver {

// One that belongs to no record and no object.
struct GameValue {
    std::string_view name;
    std::string (*read)();
};

using Values = std::vector<std::pair<std::string, std::string>>;  // names and texts

std::optional<std::string> ReadValue(const std::string& name);
Values ValuesBelow(const std::string& name);  // all whose names begin with this

// Changes the saved game as if it had been stored that way.
void WriteSavedValue(const std::string& name, const std::string& text);

// What could have been meant, for the reader of a failure.
std::string WhatIsThere();

}  // namespace driver
