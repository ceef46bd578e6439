#include "engine/navigation/ground.h"

namespace engine::navigation {

void MarkChanged(const Bounds&) {}

}  // namespace engine::navigation
