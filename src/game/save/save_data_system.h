#pragma once

#include <string>
#include <string_view>

// The game's door to the device's key/value store. Nobody but SaveData uses it.

namespace SaveDataSystem {

void SetString(std::string_view key, std::string_view value);
std::string GetString(std::string_view key, std::string_view default_value = {});
void DeleteAll();
void Save();  // what was set reaches the device

}  // namespace SaveDataSystem
