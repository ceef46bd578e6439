/*
 * Decodes UTF-8 into characters and rates the place before each one as a line break. Characters
 * comes first, and BreaksIn works on its result: MayBreakBetween rules places out by the two
 * neighbours alone, then the stops, the blanks and the change of script grade what is left.
 */
#include "engine/ui/line_breaks.h"

#include <algorithm>

namespace engine::ui {

namespace {

constexpr std::u32string_view kStops = U"、。！？，；…";

bool IsIn(std::u32string_view characters, char32_t code) {
    return characters.find(code) != characters.npos;
}

// Kana, Han characters and their punctuation.
bool IsWrittenWithoutBlanks(char32_t code) {
    // Korean syllables begin at 0xac00 and are left out, since Korean puts blanks between words.
    return (code >= 0x2e80 && code < 0xac00) || (code >= 0xf900 && code < 0xfb00) ||
           (code >= 0xff00 && code < 0xfff0) || code >= 0x20000;
}

bool IsHiragana(char32_t code) {
    return code >= 0x3040 && code < 0x30a0;
}

bool IsKatakana(char32_t code) {
    return code >= 0x30a0 && code < 0x3100;
}

bool MayBreakBetween(char32_t left, char32_t right) {
    constexpr std::u32string_view kNeverFirst =
        U"、。，．・：；？！）」』】〕〉》”’ーぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ々…‥,.!?:;)]}%";
    constexpr std::u32string_view kNeverLast = U"（「『【〔〈《“‘([{";
    // In a run of blanks only the place after the last one counts, so the next line doesn't begin
    // with a blank.
    if (IsBlank(left)) {
        return !IsBlank(right);
    }
    return (IsWrittenWithoutBlanks(left) || IsWrittenWithoutBlanks(right)) && !IsBlank(right) &&
           !IsIn(kNeverFirst, right) && !IsIn(kNeverLast, left) && !(IsKatakana(left) && IsKatakana(right));
}

// Whether a stop follows so soon that a line would begin with the last bits of a sentence.
bool IsNearStop(const std::vector<Character>& text, std::size_t index) {
    // Looks at the character at `index` and the two after it, or fewer at the end of the text.
    const std::size_t end = std::min(index + 3, text.size());
    return std::any_of(text.data() + index, text.data() + end, [](Character next) { return IsIn(kStops, next.code); });
}

}  // namespace

std::vector<Character> Characters(std::string_view text) {
    std::vector<Character> characters;
    for (std::size_t at = 0; at < text.size();) {
        const auto first = static_cast<unsigned char>(text[at++]);
        int more = first >= 0xf0 ? 3 : first >= 0xe0 ? 2 : first >= 0xc0 ? 1 : 0;
        // Keeps the payload bits of the first byte: 0x1f, 0x0f or 0x07 for one, two or three bytes
        // to follow. The bytes e3 81 82 give 3, then 0xc1, then 0x3042.
        char32_t code = more == 0 ? first : first & (0x3fu >> more);
        // Stops early at the end of the text or at a byte that doesn't continue the character;
        // that byte then begins the next one.
        for (; more > 0 && at < text.size() && (text[at] & 0xc0) == 0x80; --more) {
            code = code << 6 | (static_cast<unsigned char>(text[at++]) & 0x3fu);
        }
        characters.push_back({code, at});
    }
    return characters;
}

bool IsBlank(char32_t code) {
    return code == U' ' || code == U'\u3000';
}

std::vector<Break> BreaksIn(const std::vector<Character>& text) {
    // Japanese words mostly begin with another kind of character than the endings before them. Chinese ones can't be
    // told apart.
    const bool is_japanese = std::ranges::any_of(text, IsHiragana, &Character::code);
    std::vector<Break> breaks(text.size(), Break::Never);
    // The first entry stays Never, as nothing stands before it.
    for (std::size_t i = 1; i < text.size(); ++i) {
        const char32_t left = text[i - 1].code;
        if (!MayBreakBetween(left, text[i].code)) {
            continue;
        }
        // In 私は今日 the place before 今 is between words, and those before は and 日 are inside one. In
        // 私は行く。 the stop is the third character from 行, so the place before 行 counts only as
        // InsideWord.
        const bool is_between_words = !is_japanese || (IsHiragana(left) && !IsHiragana(text[i].code));
        breaks[i] = IsIn(kStops, left)                                            ? Break::AfterStop
                    : IsBlank(left) || (is_between_words && !IsNearStop(text, i)) ? Break::BetweenWords
                                                                                  : Break::InsideWord;
    }
    return breaks;
}

}  // namespace engine::ui
