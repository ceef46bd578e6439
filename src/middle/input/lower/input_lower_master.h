#pragma once

#include <vector>

#include "engine/base/maths.h"
#include "middle/input/input_code.h"

// What the devices report in this frame, in their own units: positions in pixels, sticks and triggers as they are.
// A device or touch that isn't there answers false or 0, and for positions (-1, -1).

namespace kvatMiddle::Input::Low::InputLowerMaster {

using Code::eKVATINPUTMODE;

void Initialize();

bool GetKey(Code::eKVATKEYCODE code, eKVATINPUTMODE mode);

// `isCheckScreen`: only while the mouse is on the screen.
bool GetMouseButton(Code::eKVATMOUSEBUTTONCODE code, eKVATINPUTMODE mode, bool isCheckScreen);
// `isCheckScreen`: -1 for each coordinate that lies off the screen.
engine::Vector2 GetMousePosition(bool isCheckScreen);
float GetMouseScroll();

bool GetPadButton(Code::eKVATPADBUTTONCODE code, eKVATINPUTMODE mode);
engine::Vector2 GetPadStick(Code::eKVATPADSTICKCODE code);
float GetPadTrigger(Code::eKVATPADTRIGGERCODE code);

// The touches of this frame, those that ended in it included. Without multi-touch only the first is listed, but the
// others still answer by their id.
std::vector<int> GetTouchId();
bool GetTouch(int id, eKVATINPUTMODE mode);
engine::Vector2 GetTouchPosition(int id);
void SetMultiTouchEnable(bool isEnable);
// Nobody hears of this touch any more, its end included.
void AddDisableTouchId(int id);

}  // namespace kvatMiddle::Input::Low::InputLowerMaster
