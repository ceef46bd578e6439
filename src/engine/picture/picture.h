#pragma once

namespace engine::picture {

void DrawFrame();  // draws the frame when somebody looks

}  // namespace engine::picture
