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

// Where a text is looked for that the selected locale lacks; "en" from the start.
void SetFallbackLocale(std::string_view locale);

void SelectLocale(std::string_view locale);
const std::string& SelectedLocale();
Event<>& OnLocaleChanged();  // also raised when a table arrives: shown texts are then written anew

// None when neither the selected nor the fallback locale has the key.
std::optional<std::string> Find(std::string_view key);

}  // namespace engine::texts
