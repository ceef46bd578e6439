#pragma once

#include "engine/base/callback.h"
#include "middle/input/input_code.h"

// Conditions for the queries of InputMiddleMaster: where the pointer is, or where its press began. Positions are parts
// of the screen, 0 to 1; the upper bounds lie outside. `isReverse` asks for everything but the area, also when there
// is no position at all.

namespace kvatMiddle::Input::Middle {

// None holds always.
using MouseCondition = engine::Callback<bool()>;
using TouchCondition = engine::Callback<bool(int id)>;

namespace ConditionTemplate {

using Code::eKVATINPUTAXIS;
using Code::eKVATMOUSEBUTTONCODE;

MouseCondition TrueCondition();
MouseCondition MousePosCondition(eKVATINPUTAXIS axis, float min, float max);
MouseCondition MousePosConditionXY(float minX, float maxX, float minY, float maxY, bool isReverse);
MouseCondition MouseStartPointCondition(eKVATINPUTAXIS axis, float min, float max);
MouseCondition MouseStartPointCondition(eKVATMOUSEBUTTONCODE code, eKVATINPUTAXIS axis, float min, float max);
MouseCondition MouseStartPointConditionXY(float minX, float maxX, float minY, float maxY, bool isReverse);
MouseCondition MouseStartPointConditionXY(eKVATMOUSEBUTTONCODE code, float minX, float maxX, float minY, float maxY,
                                          bool isReverse);

}  // namespace ConditionTemplate

namespace TouchConditionTemplate {

using Code::eKVATINPUTAXIS;

TouchCondition TrueCondition();
TouchCondition TouchPosCondition(eKVATINPUTAXIS axis, float min, float max);
TouchCondition TouchPosCondition(float minX, float maxX, float minY, float maxY, bool isReverse);
TouchCondition TouchStartPointCondition(eKVATINPUTAXIS axis, float min, float max);
TouchCondition TouchStartPointConditionXY(float minX, float maxX, float minY, float maxY, bool isReverse);

}  // namespace TouchConditionTemplate

}  // namespace kvatMiddle::Input::Middle
