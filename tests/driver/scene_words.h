#pragma once

#include <span>

#include "tests/driver/words.h"

namespace driver {

std::span<const Word> SceneWords();  // what scripts can do in the developers' test scenes

}  // namespace driver
