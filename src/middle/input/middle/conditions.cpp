/*
 * Builds small predicates about where the mouse or a touch is, or where its press began, for the
 * queries of InputMiddleMaster to test. The factories only store the bounds; a positional
 * predicate fetches the position from InputMiddleMaster whenever it runs, so it can be kept and
 * used frame after frame. Those inner calls pass no condition of their own, which keeps a query
 * from running back into its own condition without end.
 */
#include "middle/input/middle/conditions.h"

#include "middle/input/middle/input_middle_master.h"

namespace kvatMiddle::Input::Middle {

using enum Code::eKVATINPUTAXIS;

namespace {

// Half open, so two areas that share an edge at 0.5 never both hold: 0.5 belongs to the upper one
// alone. With min equal to or above max nothing passes.
bool IsWithin(float value, float min, float max) {
    return min <= value && value < max;
}

struct Area {
    float minX, maxX, minY, maxY;
    bool isReverse;

    // Comparing with isReverse flips the answer when it is set. A missing position of (-1, -1) is
    // outside an area within 0 to 1, so the plain area refuses it and the reversed one takes it.
    bool Holds(float x, float y) const { return (IsWithin(x, minX, maxX) && IsWithin(y, minY, maxY)) != isReverse; }
};

}  // namespace

namespace ConditionTemplate {

MouseCondition TrueCondition() {
    return [] { return true; };
}

MouseCondition MousePosCondition(eKVATINPUTAXIS axis, float min, float max) {
    return [=] { return IsWithin(InputMiddleMaster::GetMousePosition_Float(axis), min, max); };
}

MouseCondition MousePosConditionXY(float minX, float maxX, float minY, float maxY, bool isReverse) {
    // The area is copied into the callback, so nothing refers to the parameters once the factory
    // has returned.
    return [area = Area{minX, maxX, minY, maxY, isReverse}] {
        return area.Holds(InputMiddleMaster::GetMousePosition_Float(X), InputMiddleMaster::GetMousePosition_Float(Y));
    };
}

MouseCondition MouseStartPointCondition(eKVATINPUTAXIS axis, float min, float max) {
    return [=] { return IsWithin(InputMiddleMaster::GetMouseStartPoint(axis), min, max); };
}

MouseCondition MouseStartPointCondition(eKVATMOUSEBUTTONCODE code, eKVATINPUTAXIS axis, float min, float max) {
    return [=] { return IsWithin(InputMiddleMaster::GetMouseStartPoint(code, axis), min, max); };
}

MouseCondition MouseStartPointConditionXY(float minX, float maxX, float minY, float maxY, bool isReverse) {
    return [area = Area{minX, maxX, minY, maxY, isReverse}] {
        return area.Holds(InputMiddleMaster::GetMouseStartPoint(X), InputMiddleMaster::GetMouseStartPoint(Y));
    };
}

MouseCondition MouseStartPointConditionXY(eKVATMOUSEBUTTONCODE code, float minX, float maxX, float minY, float maxY,
                                          bool isReverse) {
    return [code, area = Area{minX, maxX, minY, maxY, isReverse}] {
        return area.Holds(InputMiddleMaster::GetMouseStartPoint(code, X),
                          InputMiddleMaster::GetMouseStartPoint(code, Y));
    };
}

}  // namespace ConditionTemplate

namespace TouchConditionTemplate {

TouchCondition TrueCondition() {
    return [](int) { return true; };
}

TouchCondition TouchPosCondition(eKVATINPUTAXIS axis, float min, float max) {
    // The id is supplied by the query that tests the condition, so one condition can be tried on
    // several touches.
    return [=](int id) { return IsWithin(InputMiddleMaster::GetTouchPosition_Float(id, axis), min, max); };
}

TouchCondition TouchPosCondition(float minX, float maxX, float minY, float maxY, bool isReverse) {
    return [area = Area{minX, maxX, minY, maxY, isReverse}](int id) {
        return area.Holds(InputMiddleMaster::GetTouchPosition_Float(id, X),
                          InputMiddleMaster::GetTouchPosition_Float(id, Y));
    };
}

TouchCondition TouchStartPointCondition(eKVATINPUTAXIS axis, float min, float max) {
    return [=](int id) { return IsWithin(InputMiddleMaster::GetTouchStartPoint(id, axis), min, max); };
}

TouchCondition TouchStartPointConditionXY(float minX, float maxX, float minY, float maxY, bool isReverse) {
    return [area = Area{minX, maxX, minY, maxY, isReverse}](int id) {
        return area.Holds(InputMiddleMaster::GetTouchStartPoint(id, X), InputMiddleMaster::GetTouchStartPoint(id, Y));
    };
}

}  // namespace TouchConditionTemplate

}  // namespace kvatMiddle::Input::Middle
