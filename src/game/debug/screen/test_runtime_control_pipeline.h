#pragma once

#include "game/debug/frame/test_driver.h"

namespace Debug {

// Switches a pass on while the game runs: a tint over the whole picture.
class testRuntimeControlPipeline final : public TestDriver {
private:
    void Begin() override;
};

}  // namespace Debug
