#pragma once

#include <string_view>

#include "engine/base/task.h"

namespace Zoom {

class Prop;

// For a scene of a close-up: plays the timeline that a part has brought along, and ends with it.
engine::Task<> PlayOwnTimeline(const Prop& part, std::string_view name);

}  // namespace Zoom
