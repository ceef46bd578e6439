#pragma once

#include <string>
#include <vector>

namespace standin_check {

// Every area: its objects are where the lists say, and she can walk to all that matters. Prints what is wrong, and
// answers how much.
int CheckScenes();

// An area as the field camera sees it: its scene, the file, and how far to the right and towards the camera.
bool TakeScenePicture(const std::vector<std::string>& request);

}  // namespace standin_check
