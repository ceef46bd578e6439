#include "engine/input/input.h"

namespace engine::input {

void BeginFrame() {}

}  // namespace engine::input
