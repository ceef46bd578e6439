#pragma once

#include "tests/driver/words.h"

// The words that try to break the game from where a script has come to. The script's own game stays as it is.

namespace driver {

void Monkey(Driver& driver, const Arguments& arguments);
void Damage(Driver& driver, const Arguments& arguments);

}  // namespace driver
