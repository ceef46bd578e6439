#pragma once

#include "engine/scene/component.h"

// Turns a held touch into the deflection of a stick. Who steers with it says so anew in every frame.
class FldStgVirtualPad final : public engine::Component {
public:
    enum class eCtrlMODE {
        NONE,
        PAD,    // the middle follows the finger when that leaves the ring
        SWIPE,  // the middle is given
    };

    static FldStgVirtualPad* ReqCreate();

    // Parts of the screen, from its lower left corner.
    void _SetParams(float f_now_x, float f_now_y);
    void _SetParams(float f_now_x, float f_now_y, float f_std_x, float f_std_y);
    void _Clear() { m_NowCtrlMode = m_ReqCtrlMode = eCtrlMODE::NONE; }

    engine::Vector2 m_VirtualStickValue;  // at most 1 long; up is positive
    eCtrlMODE m_NowCtrlMode = eCtrlMODE::NONE;
    eCtrlMODE m_ReqCtrlMode = eCtrlMODE::NONE;

    void OnFrame() override;

private:
    engine::Vector2 m_Now;     // in pixels
    engine::Vector2 m_Middle;  // in pixels
    bool m_IsHeld = false;
};
