#include "engine/physics3d/physics3d.h"

namespace engine::physics3d {

void Step() {}

}  // namespace engine::physics3d
