#pragma once

namespace engine::physics3d {

void Step();  // one step: trigger volumes report what is inside

}  // namespace engine::physics3d
