#pragma once

#include <optional>

#include "engine/scene/component.h"

// Turns a held touch into the deflection of a stick. Who steers with it says so anew in every frame.
class FldStgVirtualPad final : public engine::Component {
public:
    static FldStgVirtualPad* ReqCreate();

    // The finger and the stick's middle, as parts of the screen from its lower left corner.
    void _SetParams(float f_now_x, float f_now_y, float f_std_x, float f_std_y);
    // The middle is where the touch began, and is pulled along by a finger that leaves the stick's ring.
    void _SetParams(float f_now_x, float f_now_y);
    void _Clear() { m_Request.reset(); }

    engine::Vector2 m_VirtualStickValue;   // at most 1 long; up is positive
    engine::Vector2 m_VirtualStickStdPos;  // the middle, in pixels

    void OnFrame() override;

private:
    struct Request {  // in pixels
        engine::Vector2 finger;
        std::optional<engine::Vector2> middle;
    };

    std::optional<Request> m_Request;
    bool m_IsHeld = false;
};
