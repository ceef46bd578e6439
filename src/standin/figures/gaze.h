#pragma once

#include "engine/scene/component.h"

namespace standin {

// Turns somebody's head a little towards the viewer, on top of what their clips do with it: a face is what one wants to
// see, and whoever walks or works is mostly seen from the side.
class Gaze final : public engine::Component {
public:
    void OnLateFrame() override;
};

}  // namespace standin
