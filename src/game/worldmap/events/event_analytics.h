#pragma once

#include "engine/base/enum_key.h"

namespace WorldMap {

// Tells analytics that an event has been watched or skipped, when it is one of those that are counted. `shown` is the
// id of its timeline's template, or of the video that was started last.
void SetWatchAnalytics(engine::EnumKey shown, bool is_skipped);

}  // namespace WorldMap
