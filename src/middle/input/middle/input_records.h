#pragma once

#include <vector>

#include "engine/base/maths.h"
#include "middle/input/input_code.h"

// One control as it was at one moment. Positions are parts of the screen.

namespace kvatMiddle::Input::Middle {

struct InputKeyData {
    Code::eKVATKEYCODE kind;
    Code::eKVATINPUTMODE state;
};

struct InputMouseButtonData {
    Code::eKVATMOUSEBUTTONCODE kind;
    Code::eKVATINPUTMODE state;
    engine::Vector2 pos;
};

struct InputPadButtonData {
    Code::eKVATPADBUTTONCODE kind;
    Code::eKVATINPUTMODE state;
};

struct InputPadStickData {
    Code::eKVATPADSTICKCODE kind;
    engine::Vector2 analogVal;
};

struct InputPadTriggerData {
    Code::eKVATPADTRIGGERCODE kind;
    float analogVal;
};

struct TouchData {
    engine::Vector2 pos;
    int touchId;
};

struct InputTouchData {
    Code::eKVATINPUTMODE state;
    std::vector<TouchData> data;
};

// A finger, or the mouse with the id -1.
struct MouseOrTouchAllInfo {
    int id;
    Code::eKVATINPUTMODE state;
    float x;
    float y;
};

}  // namespace kvatMiddle::Input::Middle
