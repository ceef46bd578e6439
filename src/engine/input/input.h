#pragma once

namespace engine::input {

void BeginFrame();  // fixes the state of all devices for this frame

}  // namespace engine::input
