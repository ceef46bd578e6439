#include "engine/picture/picture.h"

namespace engine::picture {

void DrawFrame() {}

}  // namespace engine::picture
