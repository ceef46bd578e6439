#include "engine/assets/assets.h"

namespace engine::assets {

void FinishLoads() {}

}  // namespace engine::assets
