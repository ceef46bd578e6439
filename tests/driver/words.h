#pragma once

#include <string_view>

#include "tests/driver/arguments.h"

namespace driver {

class Driver;

// A word that a script line can begin with. A new one is a function and a line in the table of words.cpp.
struct Word {
    std::string_view name;
    void (*obey)(Driver& driver, const Arguments& arguments);
};

const Word* FindWord(std::string_view name);

}  // namespace driver
