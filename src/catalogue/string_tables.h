#pragma once

#include <span>
#include <string_view>

#include "engine/device/texts.h"

// All texts of the game, one table for each file in data/texts.

namespace Localization {

struct StringTable {
    std::string_view locale;  // the file's name: "en", "zh-Hant"
    std::span<const engine::texts::Text> texts;
};
extern const std::span<const StringTable> kStringTables;

}  // namespace Localization
