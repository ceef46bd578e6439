#pragma once

#include "engine/base/maths.h"

namespace engine::navigation {

// Something solid has come, gone or moved here.
void MarkChanged(const Bounds& area);

}  // namespace engine::navigation
