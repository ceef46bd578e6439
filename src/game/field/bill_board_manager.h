#pragma once

#include "engine/base/tracked.h"

// Turns flat things in the field towards the camera.
class BillBoardManager final : public engine::Tracked {
public:
    void LateUpdate() {}
};
