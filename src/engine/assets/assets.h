#pragma once

namespace engine::assets {

void FinishLoads();  // reports the loads that have ended

}  // namespace engine::assets
