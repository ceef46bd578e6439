#pragma once

#include <optional>
#include <span>
#include <string>
#include <string_view>

#include "engine/base/callback.h"
#include "engine/base/task.h"

// Texts by key in the selected locale ("en", "ja", "zh-Hant", ...). The tables are handed in as data and stay
// with whoever owns them.

namespace engine::texts {

struct Text {
    std::string_view key;
    std::string_view text;
};

Task<> Initialise();  // ends in the next frame, as a load would

void AddTable(std::string_view locale, std::span<const Text> texts);

void SelectLocale(std::string_view locale);
const std::string& SelectedLocale();
Event<>& OnLocaleChanged();  // also raised when a table arrives: shown texts are then written anew

// What the selected locale lacks is looked for in English; none when that lacks it too.
std::optional<std::string> Find(std::string_view key);

}  // namespace engine::texts
