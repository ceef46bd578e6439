#pragma once

#include <optional>

#include "engine/scene/component.h"

// Turns a held touch into the deflection of a stick. Who steers with it says so anew in every frame.
class FldStgVirtualPad final : public engine::Component {
public:
    static FldStgVirtualPad* ReqCreate();

    // The finger and the stick's middle, as parts of the screen from its lower left corner.
    void _SetParams(float f_now_x, float f_now_y, float f_std_x, float f_std_y);
    void _Clear() { m_ReqPull.reset(); }

    engine::Vector2 m_VirtualStickValue;  // at most 1 long; up is positive

    void OnFrame() override;

private:
    std::optional<engine::Vector2> m_ReqPull;  // from the middle to the finger, in pixels
};
