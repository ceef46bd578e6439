#include "engine/device/texts.h"

#include <functional>
#include <map>
#include <unordered_map>

#include "engine/base/run_static.h"
#include "engine/run/wait.h"

namespace engine::texts {

namespace {

using Table = std::unordered_map<std::string_view, std::string_view>;

constexpr std::string_view kFallbackLocale = "en";

struct Texts {
    std::map<std::string, Table, std::less<>> tables;
    std::string selected{kFallbackLocale};
    Event<> locale_changed;
};

RunStatic<Texts> s_texts;

std::optional<std::string> FindIn(std::string_view locale, std::string_view key) {
    const auto table = s_texts->tables.find(locale);
    if (table == s_texts->tables.end()) {
        return std::nullopt;
    }
    const auto entry = table->second.find(key);
    return entry == table->second.end() ? std::nullopt : std::optional<std::string>(entry->second);
}

}  // namespace

Task<> Initialise() {
    co_await NextFrame();
}

void AddTable(std::string_view locale, std::span<const Text> texts) {
    Table& table = s_texts->tables[std::string(locale)];
    table.reserve(table.size() + texts.size());
    for (const Text& text : texts) {
        table.insert_or_assign(text.key, text.text);
    }
    s_texts->locale_changed.Raise();
}

void SelectLocale(std::string_view locale) {
    if (s_texts->selected != locale) {
        s_texts->selected = locale;
        s_texts->locale_changed.Raise();
    }
}

const std::string& SelectedLocale() {
    return s_texts->selected;
}

Event<>& OnLocaleChanged() {
    return s_texts->locale_changed;
}

std::optional<std::string> Find(std::string_view key) {
    const std::optional<std::string> text = FindIn(s_texts->selected, key);
    return text ? text : FindIn(kFallbackLocale, key);
}

}  // namespace engine::texts
