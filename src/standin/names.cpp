#include "standin/names.h"

#include <algorithm>
#include <array>
#include <string>

namespace standin {

using engine::Color;

namespace {

bool IsDigit(char c) {
    return c >= '0' && c <= '9';
}

struct NamedColor {
    std::string_view word;
    Color color;
};

const std::array kColors = {
    NamedColor{"red", Color::FromBytes(226, 82, 76)},   NamedColor{"blu", Color::FromBytes(70, 116, 214)},
    NamedColor{"gre", Color::FromBytes(88, 178, 96)},   NamedColor{"yel", Color::FromBytes(246, 204, 70)},
    NamedColor{"wbl", Color::FromBytes(104, 196, 226)}, NamedColor{"pur", Color::FromBytes(158, 104, 204)},
    NamedColor{"ora", Color::FromBytes(244, 148, 62)},  NamedColor{"pnk", Color::FromBytes(244, 150, 184)},
    NamedColor{"blk", Color::FromBytes(70, 66, 78)},    NamedColor{"whi", Color::FromBytes(248, 246, 240)},
    NamedColor{"gry", Color::FromBytes(158, 160, 168)}, NamedColor{"gld", Color::FromBytes(232, 186, 64)},
    NamedColor{"sil", Color::FromBytes(192, 200, 210)}, NamedColor{"brz", Color::FromBytes(198, 134, 84)},
    NamedColor{"fst", Color::FromBytes(70, 66, 78)},  // the first cat is black
};

// Behind the kind and the numbers: "act_ltu_post".
std::string_view Subject(std::string_view name) {
    const std::size_t digit = std::ranges::find_if(name, IsDigit) - name.begin();
    if (digit == name.size() || digit > 4) {
        return name;
    }
    std::size_t at = digit;
    while (at < name.size() && (IsDigit(name[at]) || name[at] == '_')) {
        ++at;
    }
    return at < name.size() ? name.substr(at) : name.substr(digit);
}

}  // namespace

std::vector<std::string_view> WordsOf(std::string_view name) {
    std::vector<std::string_view> words;
    while (!name.empty()) {
        const std::size_t end = std::min(name.find_first_of("_ "), name.size());
        if (end > 0) {
            words.push_back(name.substr(0, end));
        }
        name.remove_prefix(std::min(end + 1, name.size()));
    }
    return words;
}

bool Has(std::string_view name, std::string_view part) {
    return name.find(part) != name.npos;
}

bool HasAny(std::string_view name, std::span<const std::string_view> parts) {
    return std::ranges::any_of(parts, [name](std::string_view part) { return Has(name, part); });
}

bool HasWord(std::string_view name, std::string_view word) {
    for (std::size_t at = name.find(word); at != std::string_view::npos; at = name.find(word, at + 1)) {
        const std::size_t end = at + word.size();
        if ((at == 0 || name[at - 1] == '_') && (end == name.size() || name[end] == '_' || name[end] == ' ')) {
            return true;
        }
    }
    return false;
}

int WorldOf(std::string_view name) {
    std::string digits;
    for (const char c : name) {
        if (IsDigit(c)) {
            digits += c;
        } else if (!digits.empty() && c != '_') {
            break;
        }
    }
    if (digits.starts_with("03") && digits.size() >= 4) {
        return (digits[2] - '0') * 10 + digits[3] - '0';
    }
    return digits.starts_with("01") ? kHome : 0;
}

std::string_view GroupOf(std::string_view name) {
    return Subject(name).substr(0, 3);
}

std::optional<Color> ColorOf(std::string_view name) {
    for (const std::string_view word : WordsOf(Subject(name))) {
        for (const NamedColor& color : kColors) {
            if (word.ends_with(color.word)) {
                return color.color;
            }
        }
    }
    return std::nullopt;
}

unsigned HashOf(std::string_view name) {
    unsigned hash = 2166136261U;
    for (const char c : name) {
        hash = (hash ^ static_cast<unsigned char>(c)) * 16777619U;
    }
    return hash ^ (hash >> 15);
}

}  // namespace standin
