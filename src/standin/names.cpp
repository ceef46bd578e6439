#include "standin/names.h"

#include <algorithm>
#include <array>

#include "engine/base/lists.h"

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

struct WorldTone {
    int world;
    Color color;
};

const std::array kTones = {
    WorldTone{kHome, Color::FromBytes(240, 216, 184)}, WorldTone{2, Color::FromBytes(240, 178, 164)},
    WorldTone{3, Color::FromBytes(168, 220, 230)},     WorldTone{4, Color::FromBytes(244, 224, 152)},
    WorldTone{5, Color::FromBytes(176, 216, 164)},     WorldTone{6, Color::FromBytes(222, 186, 222)},
    WorldTone{10, Color::FromBytes(216, 212, 196)},    WorldTone{26, Color::FromBytes(166, 190, 236)},
    WorldTone{27, Color::FromBytes(204, 222, 244)},    WorldTone{28, Color::FromBytes(236, 208, 168)},
    WorldTone{29, Color::FromBytes(206, 196, 180)},    WorldTone{30, Color::FromBytes(224, 184, 150)},
    WorldTone{31, Color::FromBytes(198, 184, 226)},    WorldTone{90, Color::FromBytes(200, 200, 214)},
};
const Color kCommonTone = Color::FromBytes(232, 224, 208);

// Longer words first: the first that fits counts.
constexpr std::array<std::string_view, 44> kGroups = {
    "ApStart", "ApWarp", "ApEvent", "MoveSet", "load", "act", "obj", "que", "bg",  "col", "eff",
    "emo",     "req",    "fed",     "stp",     "alb",  "al2", "mem", "mnu", "itm", "dol", "clo",
    "gal",     "bag",    "pst",     "map",     "pup",  "chr", "cat", "cle", "sys", "com", "icn",
    "img",     "tit",    "hom",     "tut",     "gcy",  "vid", "cam", "fnt", "hnt", "shp", "Icn"};

const NamedColor* FindColor(std::string_view name) {
    for (const std::string_view word : WordsOf(name)) {
        for (const NamedColor& color : kColors) {
            if (word == color.word || (word.size() > 3 && word.ends_with(color.word))) {
                return &color;
            }
        }
    }
    return nullptr;
}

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
    const std::string_view subject = Subject(name);
    for (const std::string_view group : kGroups) {
        if (subject.starts_with(group)) {
            return group;
        }
    }
    // Some groups stand behind the area's word: "cm0_ApWarp_A".
    for (const std::string_view group : kGroups) {
        if (HasWord(subject, group)) {
            return group;
        }
    }
    return {};
}

std::string LabelOf(std::string_view name) {
    std::string_view subject = Subject(name);
    const std::vector<std::string_view> words = WordsOf(subject);
    if (words.empty()) {
        return std::string(name);
    }
    if (words.size() == 1) {  // spelt without underscores: group, area, word
        const std::string_view group = GroupOf(name);
        if (subject.size() > group.size() + 1) {
            subject.remove_prefix(group.size());
        }
        return std::string(subject.size() > 6 ? subject.substr(3) : subject);
    }
    static constexpr std::array<std::string_view, 9> kSaysLittle = {"btn", "icn", "img", "com", "mnu",
                                                                    "itm", "obj", "act", "que"};
    const std::string_view before = words[words.size() - 2];
    if (engine::Contains(kSaysLittle, before)) {
        return std::string(words.back());
    }
    return std::string(before) + " " + std::string(words.back());
}

bool HasColor(std::string_view name) {
    return FindColor(Subject(name)) != nullptr;
}

Color ColorOf(std::string_view name) {
    if (const NamedColor* color = FindColor(Subject(name))) {
        return color->color;
    }
    const auto* tone = engine::FindIn(kTones, WorldOf(name), &WorldTone::world);
    return tone != nullptr ? tone->color : kCommonTone;
}

unsigned HashOf(std::string_view name) {
    unsigned hash = 2166136261U;
    for (const char c : name) {
        hash = (hash ^ static_cast<unsigned char>(c)) * 16777619U;
    }
    return hash ^ (hash >> 15);
}

}  // namespace standin
