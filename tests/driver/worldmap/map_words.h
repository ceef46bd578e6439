#pragma once

#include <string>

#include "tests/driver/arguments.h"

// The words and values of scripts about the world map.

namespace driver {

class Driver;

void VisitBubble(Driver& driver, const Arguments& arguments);
void SpoilVideo(Driver& driver, const Arguments& arguments);
void CatchPage(Driver& driver, const Arguments& arguments);

std::string HandedOver();  // what the caught page was set up with
std::string VideosInSight();

}  // namespace driver
