#pragma once

namespace standin_check {

// Every area: its objects are where the lists say, and she can walk to all that matters. Prints what is wrong, and
// answers how much.
int CheckScenes();

}  // namespace standin_check
