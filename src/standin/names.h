#pragma once

#include <optional>
#include <span>
#include <string_view>
#include <vector>

#include "engine/base/maths.h"

// What the name of an asset or object tells. Names look like "prf_03_02_act_ltu_post": a kind, the area's number, a
// group and words. Ids spell the same without the underscores.

namespace standin {

bool Has(std::string_view name, std::string_view part);  // anywhere in it
bool HasAny(std::string_view name, std::span<const std::string_view> parts);
bool HasWord(std::string_view name, std::string_view word);  // between underscores
std::vector<std::string_view> WordsOf(std::string_view name);

// The world's number, 2 of "prf_03_02_..." and "prf0302..."; 0 for what belongs to none.
int WorldOf(std::string_view name);
inline constexpr int kHome = 1;

std::string_view GroupOf(std::string_view name);  // the three letters behind the numbers: "act", "que", "eff"

std::optional<engine::Color> ColorOf(std::string_view name);  // of people and cats who are called after one

// A number that follows from the name alone, for tones, tunes and other choices.
unsigned HashOf(std::string_view name);

}  // namespace standin
