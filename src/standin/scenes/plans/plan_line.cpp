/*
 * Turns the text settings of one plan line into numbers, colours, turns and lists, and throws an
 * error that quotes the text where it doesn't fit. The getters go through Text and Find, so a
 * line's own setting comes before that of its kit thing, and a missing one gives the caller's
 * default. Numbers are then parsed by NumbersOf and lists cut by SplitAt. The views handed out
 * point into the settings' strings or the default, so these must outlive them.
 */
#include "standin/scenes/plans/plan_line.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <stdexcept>

#include "engine/base/lists.h"
#include "standin/art/shades.h"
#include "standin/drawings/drawing_files.h"

namespace standin {

using engine::Color;
using engine::Vector3;

namespace {

struct NamedTurn {
    std::string_view name;
    float degrees;
};
constexpr NamedTurn kTurns[] = {{"camera", 0.0f}, {"left", 90.0f}, {"away", 180.0f}, {"right", 270.0f}};

[[noreturn]] void Refuse(std::string_view text, std::string_view what) {
    throw std::runtime_error(fmt::format("'{}' is {}", text, what));
}

Color PlainColorNamed(std::string_view name, const Paint& paint) {
    // With another count of digits the text is looked up as a drawing's name instead, and refused
    // if there is none.
    if (name.starts_with('#') && (name.size() == 7 || name.size() == 9)) {
        return Color::FromText(name);
    }
    if (name == "main" || name == "trim") {
        return name == "main" ? paint.main : paint.trim;
    }
    const Element* swatch = FindDrawing(fmt::format("color_{}", name));
    if (swatch == nullptr) {
        Refuse(name, "no colour");
    }
    return Color::FromText((*swatch)["fill"]);
}

}  // namespace

// Parts of nothing but blanks are dropped: "a,, b" gives "a" and "b".
std::vector<std::string_view> SplitAt(std::string_view text, char separator) {
    std::vector<std::string_view> parts;
    while (!text.empty()) {
        const std::string_view part = text.substr(0, text.find(separator));
        if (const std::size_t first = part.find_first_not_of(' '); first != part.npos) {
            parts.push_back(part.substr(first, part.find_last_not_of(' ') + 1 - first));
        }
        // No separator follows the last part, and removing more characters than are left would be
        // undefined.
        text.remove_prefix(std::min(part.size() + 1, text.size()));
    }
    return parts;
}

// The third number is the height, so "1 2" over (0, 5, 0) gives x = 1, y = 5, z = 2.
Vector3 Numbers::Over(const Vector3& others) const {
    return {count > 0 ? values[0] : others.x, count > 2 ? values[2] : others.y, count > 1 ? values[1] : others.z};
}

Numbers NumbersOf(std::string_view text) {
    constexpr float kMost = 10000.0f;
    Numbers numbers;
    for (const std::string_view word : SplitAt(text, ' ')) {
        float value = 0.0f;
        const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), value);
        // The whole word has to be a number, so "3m" is refused. The negated range test also
        // catches nan, and the count is tested before a fourth value could be written past the
        // array.
        if (error != std::errc() || end != word.data() + word.size() || !(std::abs(value) < kMost) ||
            numbers.count == 3) {
            Refuse(text, "not one, two or three numbers");
        }
        numbers.values[numbers.count++] = value;
    }
    return numbers;
}

Color ColorNamed(std::string_view words, const Paint& paint) {
    const std::size_t last = words.find_last_of(" -");
    if (last == words.npos) {
        return PlainColorNamed(words, paint);
    }
    // The last word changes what the words before it give: "main dark sheer" darkens main first,
    // then multiplies its alpha by 0.55.
    const Color color = ColorNamed(words.substr(0, last), paint);
    const std::string_view change = words.substr(last + 1);
    if (change != "light" && change != "dark" && change != "sheer") {
        Refuse(words, "no colour");
    }
    Color changed = change == "light" ? Lighter(color, 0.3f) : change == "dark" ? Darker(color, 0.2f) : color;
    changed.a = change == "sheer" ? color.a * 0.55f : color.a;
    return changed;
}

void PlanLine::RefuseOthersThan(std::string_view keys) const {
    for (const Setting& setting : node_.settings) {
        // The blanks keep a short name from matching inside a longer one, as "at" would in "flat".
        // Settings of the kit aren't checked here.
        if (keys.find(" " + setting.name + " ") == keys.npos) {
            throw std::runtime_error("'" + node_.name + "' has no '" + setting.name + "'");
        }
    }
}

const std::string* PlanLine::Find(std::string_view key) const {
    for (const LayoutNode* node : {&node_, kit_}) {
        if (const Setting* setting = node != nullptr ? engine::FindIn(node->settings, key, &Setting::name) : nullptr) {
            return &setting->value;
        }
    }
    return nullptr;
}

std::string_view PlanLine::Text(std::string_view key, std::string_view otherwise) const {
    const std::string* text = Find(key);
    return text != nullptr ? *text : otherwise;
}

bool PlanLine::Flag(std::string_view key, bool otherwise) const {
    const std::string_view text = Text(key, otherwise ? "yes" : "no");
    if (text != "yes" && text != "no") {
        Refuse(text, "neither yes nor no");
    }
    return text == "yes";
}

float PlanLine::Number(std::string_view key, float otherwise) const {
    const Numbers numbers = Values(key);
    if (numbers.count > 1) {
        Refuse(Text(key), "more than one number");
    }
    return numbers.count == 1 ? numbers.values[0] : otherwise;
}

float PlanLine::Turn() const {
    // Without a turn the text is empty, matches no name, and Number falls back to 0.
    const NamedTurn* named = engine::FindIn(kTurns, Text("turn"), &NamedTurn::name);
    return named != nullptr ? named->degrees : Number("turn", 0.0f);
}

std::vector<std::string_view> PlanLine::List(std::string_view key) const {
    const std::string_view text = Text(key);
    // The first and last characters go when the text opens with a bracket: "[1 2, 3 4]" gives "1
    // 2" and "3 4".
    return SplitAt(text.starts_with('[') ? text.substr(1, text.size() - 2) : text, ',');
}

std::string_view PlanLine::InTurn(std::string_view key, std::size_t number) const {
    const std::vector<std::string_view> values = List(key);
    // The test for an empty list also prevents a remainder by zero. Of three values, number 4
    // takes the second.
    return values.empty() ? std::string_view() : values[number % values.size()];
}

}  // namespace standin
