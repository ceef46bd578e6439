#pragma once

#include <span>
#include <string>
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

std::string_view GroupOf(std::string_view name);  // "act", also of "prf_03_02_actltu"; empty for unknown groups

std::string LabelOf(std::string_view name);  // what is written on it: the last two words

bool HasColor(std::string_view name);
engine::Color ColorOf(std::string_view name);  // its colour word, else the pale tone of its world

// A number that follows from the name alone, for tones, tunes and other choices.
unsigned HashOf(std::string_view name);

}  // namespace standin
