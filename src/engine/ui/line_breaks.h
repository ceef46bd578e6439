#pragma once

#include <cstddef>
#include <string_view>
#include <vector>

// Where a line may break, in scripts with and without blanks between the words.

namespace engine::ui {

struct Character {
    char32_t code = 0;
    std::size_t end = 0;  // in the text
};

// Reads UTF-8; a byte that doesn't belong counts as a character of its own.
std::vector<Character> Characters(std::string_view text);

bool IsBlank(char32_t code);

// How well a line may end before each character. Japanese and Chinese may break nearly anywhere, but read best when a
// line pauses with the sentence, and badly when a word goes on in the next one.
enum class Break { Never, InsideWord, BetweenWords, AfterStop };
std::vector<Break> BreaksIn(const std::vector<Character>& text);

}  // namespace engine::ui
