#pragma once

#include <functional>
#include <string>

namespace driver {

class Driver;

// Does something in a copy of the process, on a copy of the saves: the game that is being played stays as it is.
// Throws a Failure that names `who` when the copy fails or crashes.
void DoAside(Driver& driver, const std::string& who, const std::function<void()>& mischief);

}  // namespace driver
