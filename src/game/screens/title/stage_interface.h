#pragma once

#include "engine/base/task.h"

namespace Title {

// Makes what every stage shows over the field: the item bar, the panels and the close-up window. They stay for the
// whole run, so a second call changes nothing. The title page does it; whoever starts in a stage calls this first.
engine::Task<> CreateStageInterfaceAsync();

}  // namespace Title
