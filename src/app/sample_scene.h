#pragma once

namespace app {

// A cat on a cushion that jumps when it is tapped: what there is to see until the game itself starts.
void OpenSampleScene();

}  // namespace app
