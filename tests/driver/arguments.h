#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/maths.h"

// What follows a word in a line of a script. All that can't be understood throws a Failure.

namespace driver {

using Arguments = std::vector<std::string>;

// Takes "word VALUE" off the end of a line; the value is empty when the word isn't there.
std::string TakeOption(Arguments& arguments, std::string_view word);
void Expect(const Arguments& arguments, std::size_t count, const char* form);

std::optional<float> ToNumber(const std::string& text);
int ToCount(const std::string& text);
engine::Vector2 ToPoint(const std::string& target);  // "X,Y" in pixels, or an object that is shown
bool Holds(const Arguments& condition);              // "OBJECT", "no OBJECT" or "VALUE = TEXT"

}  // namespace driver
