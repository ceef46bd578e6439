/*
 * Answers the game's questions about keys, mouse, pad and touches by asking InputLowerMaster and
 * turning pixels into parts of the screen. Initialize opens the queries; InputMiddleUpdate then
 * brings the touch manager and both start point checkers up to date once per frame, before
 * anything is asked. A typical query has to pass isInit, the report of the lower layer and the
 * caller's condition, and a touch is lent its finger code only after that. Clicks, the combined
 * stick and the data records are built from these basic queries, with their settings kept in
 * s_state.
 */
#include "middle/input/middle/input_middle_master.h"

#include <algorithm>

#include "engine/base/run_static.h"
#include "engine/input/input.h"
#include "engine/physics2d/collider2d.h"
#include "middle/input/lower/input_lower_master.h"
#include "middle/input/middle/start_points.h"
#include "middle/input/middle/touch_manager.h"
#include "middle/input/range_converter.h"
#include "middle/other_middle_data.h"

namespace kvatMiddle::Input::Middle::InputMiddleMaster {

using engine::Rect;
using engine::Vector2;
using Low::InputLowerMaster::GetTouchId;
using enum eKVATINPUTAXIS;
using enum eKVATINPUTMODE;

namespace {

struct State {
    bool isInit = false;
    MouseStartPointChecker mouseStartPointChecker;
    TouchStartPointChecker touchStartPointChecker;
    eKVATPADBUTTONCODE clickPadButton = eKVATPADBUTTONCODE::EAST;
    eKVATKEYCODE clickKey = eKVATKEYCODE::SPACE;
    Rect stickArea = defaultRange;
    // Converted once, when the State is built, and then kept as a length; only SetStickRadius
    // converts anew.
    float stickRad = RangeConverter::RatioToCm(0.1f, Y);  // centimetres
};

engine::RunStatic<State> s_state;

// The empty condition is tested first, so a query without one passes and the empty callback is
// never called.
bool Holds(const MouseCondition& condition) {
    return !condition || condition();
}
bool Holds(const TouchCondition& condition, int id) {
    return !condition || condition(id);
}

// Anything but X is read as Y.
float On(eKVATINPUTAXIS axis, Vector2 point) {
    return axis == X ? point.x : point.y;
}

// A part of the screen from pixels. What is off the screen stays negative.
float Ratio(eKVATINPUTAXIS axis, Vector2 pixel) {
    // Pixel 480 on a screen 1920 wide gives 0.25. The lower layer's -1 for "no position" is
    // divided as well and becomes about -0.0005, so callers must test for below 0 and not for
    // exactly -1.
    return axis == X ? pixel.x / OtherMiddleData::GetScreenX() : pixel.y / OtherMiddleData::GetScreenY();
}

// A start point counts only as a whole: if either coordinate is negative, both axes answer -1. The
// current mouse position differs in this, as there each axis is judged alone.
float StartOn(eKVATINPUTAXIS axis, Vector2 start) {
    return start.x >= 0.0f && start.y >= 0.0f ? On(axis, start) : -1.0f;
}

bool IsOnScreen(float ratio) {
    return ratio >= 0.0f && ratio < 1.0f;
}

// Signed: from 0.7 to 0.2 gives -0.5. If either end is missing the answer is 0, since subtracting
// a negative placeholder would look like a long drag.
float DistanceFromStart(float start, float position) {
    return IsOnScreen(start) && IsOnScreen(position) ? position - start : 0.0f;
}

// The bounds may come in either order and are cut to 0 to 1, and both ends belong to the range,
// unlike in the conditions. 0.5 and 0.2 accept 0.2 to 0.5; 0.8 and 3 accept 0.8 to 1.
bool IsInRange(float value, float min, float max) {
    return engine::Clamp01(std::min(min, max)) <= value && value <= engine::Clamp01(std::max(min, max));
}

// Finds the touch to try for a code. The query lends the code itself, through Lend, once that
// touch has passed.
int IdOf(eKVATTOUCHCODE code) {
    return TouchManager::GetInstance().GetId(code, false);
}

// Queries by id that name no finger code arrive here with NONE, so SetId has to cope with that
// value too.
void Lend(eKVATTOUCHCODE code, int id) {
    TouchManager::GetInstance().SetId(code, id);
}

// What a control does: going down comes before being held, that before coming up.
template <class Ask>
eKVATINPUTMODE StateBy(Ask ask) {
    for (const eKVATINPUTMODE mode : {TRIGGER, PRESS, RELEASE}) {
        if (ask(mode)) {
            return mode;
        }
    }
    return NONE;
}

// The state to report when `wanted` was asked for; NONE when there is nothing to report.
template <class Ask>
eKVATINPUTMODE Reported(eKVATINPUTMODE wanted, Ask ask) {
    // Asking for NONE about a held key gives PRESS; asking for RELEASE about the same key gives
    // NONE, which the callers turn into an empty record.
    return wanted == NONE ? StateBy(ask) : ask(wanted) ? wanted : NONE;
}

// RELEASE counts as well, so the position can still be read in the frame in which the button comes
// up, when the button may no longer report PRESS.
bool IsMouseActive() {
    return GetMouseButton_Bool(PRESS) || GetMouseButton_Bool(RELEASE);
}

// A finger wins over the mouse. Otherwise an idle mouse gives 0, while an active one whose
// position is missing or whose condition fails gives -1.
float MouseOrTouchPosition(float touch, bool is_mouse_active, eKVATINPUTAXIS axis, const MouseCondition& condition) {
    if (touch >= 0.0f) {
        return touch;
    }
    const float mouse = is_mouse_active ? GetMousePosition_Float(axis, condition) : 0.0f;
    return mouse >= 0.0f ? mouse : -1.0f;
}

Vector2 MousePosition() {
    return {GetMousePosition_Float(X), GetMousePosition_Float(Y)};
}
Vector2 TouchPosition(int id) {
    return {GetTouchPosition_Float(id, X), GetTouchPosition_Float(id, Y)};
}

// The result replaces the whole content of info and is not appended to it. On an empty result info
// is not touched, so the caller's old list survives.
bool Deliver(std::vector<MouseOrTouchAllInfo> found, std::vector<MouseOrTouchAllInfo>& info) {
    if (found.empty()) {
        return false;
    }
    info = std::move(found);
    return true;
}

// Any finger will do, but only the left mouse button. For the range {0, 0, 0.5, 1} a press at x
// 0.49 counts and one at 0.5 doesn't; reversed it is the other way round. A reversed range still
// needs the mouse on the screen, because GetMouseButton_Bool asks for that before the click can
// count.
bool Click(eKVATINPUTMODE mode, const Rect& range, bool isReverse) {
    if (!s_state->isInit) {
        return false;
    }
    if (GetMouseOrTouch(
            eKVATMOUSEBUTTONCODE::LEFT, mode,
            ConditionTemplate::MousePosConditionXY(range.x, range.Right(), range.y, range.Top(), isReverse),
            TouchConditionTemplate::TouchPosCondition(range.x, range.Right(), range.y, range.Top(), isReverse))) {
        return true;
    }
    // Key and pad have no position, so they count only when the range doesn't restrict one. The
    // values are compared exactly: {0, 0, 1, 1} written out by the caller qualifies, a width of
    // 0.99 doesn't.
    const bool is_whole_screen = range.x == defaultRange.x && range.y == defaultRange.y &&
                                 range.width == defaultRange.width && range.height == defaultRange.height;
    return is_whole_screen &&
           (GetKey_Bool(s_state->clickKey, mode) || GetPadButton_Bool(s_state->clickPadButton, mode));
}

bool Click(eKVATINPUTMODE mode, const engine::Collider2D& collider, const engine::Camera* camera, bool isReverse) {
    // The test comes first, so an inactive or disabled collider gives no click even when reversed,
    // and its rectangle isn't worked out.
    return collider.IsActiveAndEnabled() && Click(mode, RangeConverter::Collider2DToRect(collider, camera), isReverse);
}

}  // namespace

void Initialize() {
    // A second call does nothing, and the lower layer is set up before the flag lets queries reach
    // it.
    if (!s_state->isInit) {
        Low::InputLowerMaster::Initialize();
        s_state->isInit = true;
    }
}

// The start points and finger codes that queries use are kept by these three objects between
// frames. A query made before this call in a frame therefore still sees what they held after the
// last one.
void InputMiddleUpdate() {
    if (s_state->isInit) {
        TouchManager::GetInstance().TouchManagerUpdate();
        s_state->mouseStartPointChecker.CheckerUpdate();
        s_state->touchStartPointChecker.CheckerUpdate();
    }
}

void SetMultiTouchEnable(bool isEnable) {
    // Both are told the same value: the lower layer keeps its own switch, which decides how many
    // touches GetTouchId lists. Unlike the queries, this doesn't wait for isInit.
    engine::input::AllowMultiTouch(isEnable);
    Low::InputLowerMaster::SetMultiTouchEnable(isEnable);
}

// Keys, pad

bool GetKey_Bool(eKVATKEYCODE code, eKVATINPUTMODE mode) {
    // isInit is tested first here and in the queries like it, so the lower layer isn't asked
    // before Initialize.
    return s_state->isInit && Low::InputLowerMaster::GetKey(code, mode);
}
float GetKey_Float(eKVATKEYCODE code, eKVATINPUTMODE mode) {
    return GetKey_Bool(code, mode) ? 1.0f : 0.0f;
}

bool GetPadButton_Bool(eKVATPADBUTTONCODE code, eKVATINPUTMODE mode) {
    return s_state->isInit && Low::InputLowerMaster::GetPadButton(code, mode);
}
float GetPadButton_Float(eKVATPADBUTTONCODE code, eKVATINPUTMODE mode) {
    return GetPadButton_Bool(code, mode) ? 1.0f : 0.0f;
}

// Turns a signed axis into a push of 0 or more. With Y at -0.6, DOWN negates it and gives 0.6,
// while UP is cut off at 0. A direction that is none of UP, DOWN and LEFT is read as RIGHT.
float GetPadStick_Float(eKVATPADSTICKCODE code, eKVATINPUTDIRECTION direction) {
    const bool is_vertical = direction == eKVATINPUTDIRECTION::UP || direction == eKVATINPUTDIRECTION::DOWN;
    const bool is_negative = direction == eKVATINPUTDIRECTION::DOWN || direction == eKVATINPUTDIRECTION::LEFT;
    return std::max(0.0f, GetPadStick_Float(code, is_vertical ? Y : X, is_negative));
}
float GetPadStick_Float(eKVATPADSTICKCODE code, eKVATINPUTAXIS axis, bool reverse) {
    const float value = s_state->isInit ? On(axis, Low::InputLowerMaster::GetPadStick(code)) : 0.0f;
    return reverse ? -value : value;
}
bool GetPadStick_Bool(eKVATPADSTICKCODE code, eKVATINPUTDIRECTION direction, float min, float max) {
    // isInit has to be asked here again: before it the push reads as 0, which a range starting at
    // 0 would accept. GetPadTrigger_Bool does the same for the same reason.
    return s_state->isInit && IsInRange(GetPadStick_Float(code, direction), min, max);
}

float GetPadTrigger_Float(eKVATPADTRIGGERCODE code) {
    return s_state->isInit ? Low::InputLowerMaster::GetPadTrigger(code) : 0.0f;
}
bool GetPadTrigger_Bool(eKVATPADTRIGGERCODE code, float min, float max) {
    return s_state->isInit && IsInRange(GetPadTrigger_Float(code), min, max);
}

// Mouse

bool GetMouseButton_Bool(eKVATMOUSEBUTTONCODE code, eKVATINPUTMODE mode, const MouseCondition& condition) {
    // The last argument demands that the mouse is on the screen. Other functions here rely on
    // this: where a button passes, the position can be read.
    return s_state->isInit && Holds(condition) && Low::InputLowerMaster::GetMouseButton(code, mode, true);
}
bool GetMouseButton_Bool(eKVATINPUTMODE mode, const MouseCondition& condition) {
    using enum eKVATMOUSEBUTTONCODE;
    // The condition is run anew for each button tried, until one passes. Two buttons can be in
    // different states, so two modes may both hold in one frame.
    return std::ranges::any_of(std::initializer_list{LEFT, MIDDLE, RIGHT, BACK, FORWARD},
                               [&](auto code) { return GetMouseButton_Bool(code, mode, condition); });
}

float GetMousePosition_Float(eKVATINPUTAXIS axis, const MouseCondition& condition) {
    // Each axis is checked by itself, so a mouse that has left the screen sideways can still have
    // a valid Y.
    return s_state->isInit && Holds(condition) ? Ratio(axis, Low::InputLowerMaster::GetMousePosition(true)) : -1.0f;
}

bool GetMouseScroll_Bool(eKVATINPUTDIRECTION direction) {
    // Only the sign is used, positive for UP. Other directions are never true, and the float
    // version gives 1 or 0, not the amount scrolled.
    const float scroll = s_state->isInit ? Low::InputLowerMaster::GetMouseScroll() : 0.0f;
    return (direction == eKVATINPUTDIRECTION::UP && scroll > 0.0f) ||
           (direction == eKVATINPUTDIRECTION::DOWN && scroll < 0.0f);
}
float GetMouseScroll_Float(eKVATINPUTDIRECTION direction) {
    return GetMouseScroll_Bool(direction) ? 1.0f : 0.0f;
}

float GetMouseStartPoint(eKVATINPUTAXIS axis, const MouseCondition& condition) {
    return Holds(condition) ? StartOn(axis, s_state->mouseStartPointChecker.FirstPoint()) : -1.0f;
}
float GetMouseStartPoint(eKVATMOUSEBUTTONCODE code, eKVATINPUTAXIS axis, const MouseCondition& condition) {
    return Holds(condition) ? StartOn(axis, s_state->mouseStartPointChecker.StartPoint(code)) : -1.0f;
}
// Start points are on the same 0 to 1 scale as positions and are subtracted from them. A point in
// pixels such as (480, 270) would fail IsOnScreen and make the distance 0.
void ChangeMouseStartPoint(float x, float y) {
    if (s_state->isInit) {
        s_state->mouseStartPointChecker.ChengeStartPoint({x, y});
    }
}
void ChangeMouseStartPoint(eKVATMOUSEBUTTONCODE code, float x, float y) {
    s_state->mouseStartPointChecker.ChengeStartPoint(code, {x, y});
}

// isMustClick asks for any held button, which also means that the mouse is on the screen. The sign
// shows the side: position 0.25 against point 0.5 gives -0.25. The condition is tested once, and
// the position is then read without it.
float GetMousePointDistance(eKVATINPUTAXIS axis, float point, bool isMustClick, const MouseCondition& condition) {
    if (!s_state->isInit || !Holds(condition) || (isMustClick && !GetMouseButton_Bool(PRESS))) {
        return 0.0f;
    }
    return GetMousePosition_Float(axis) - point;
}
float GetMousePointDistance(eKVATMOUSEBUTTONCODE code, eKVATINPUTAXIS axis, float point,
                            const MouseCondition& condition) {
    return GetMouseButton_Bool(code, PRESS, condition) ? GetMousePosition_Float(axis) - point : 0.0f;
}
float GetMouseStartDistance(eKVATINPUTAXIS axis, const MouseCondition& condition) {
    return Holds(condition) ? DistanceFromStart(GetMouseStartPoint(axis), GetMousePosition_Float(axis)) : 0.0f;
}
float GetMouseStartDistance(eKVATMOUSEBUTTONCODE code, eKVATINPUTAXIS axis, const MouseCondition& condition) {
    return Holds(condition) ? DistanceFromStart(GetMouseStartPoint(code, axis), GetMousePosition_Float(axis)) : 0.0f;
}

// Fingers

bool GetTouch(eKVATTOUCHCODE code, eKVATINPUTMODE mode, const TouchCondition& condition) {
    // The code serves twice: to find the touch, and as the code to lend should that touch pass.
    return GetTouch(IdOf(code), code, mode, condition);
}
bool GetTouch(int id, eKVATTOUCHCODE setCode, eKVATINPUTMODE mode, const TouchCondition& condition) {
    if (!s_state->isInit || !Low::InputLowerMaster::GetTouch(id, mode) || !Holds(condition, id)) {
        return false;
    }
    // Must stay behind all the checks. Lent earlier, the code would go to a touch that the
    // condition refuses.
    Lend(setCode, id);
    return true;
}
bool GetTouch(eKVATINPUTMODE mode, const TouchCondition& condition) {
    // Stops at the first touch that passes and lends no finger code to it.
    return std::ranges::any_of(GetTouchId(),
                               [&](int id) { return GetTouch(id, eKVATTOUCHCODE::NONE, mode, condition); });
}

float GetTouchPosition_Float(eKVATTOUCHCODE code, eKVATINPUTAXIS axis, const TouchCondition& condition) {
    return GetTouchPosition_Float(IdOf(code), axis, code, condition);
}
float GetTouchPosition_Float(int id, eKVATINPUTAXIS axis, eKVATTOUCHCODE setCode, const TouchCondition& condition) {
    const float ratio = s_state->isInit ? Ratio(axis, Low::InputLowerMaster::GetTouchPosition(id)) : -1.0f;
    // The position is tested before the condition, because a reversed condition accepts a missing
    // position and would let an absent touch through. Failures of either kind answer exactly -1,
    // not the small negative ratio.
    if (ratio < 0.0f || !Holds(condition, id)) {
        return -1.0f;
    }
    Lend(setCode, id);
    return ratio;
}
std::vector<float> GetTouchPosition_Float(eKVATINPUTAXIS axis, const TouchCondition& condition) {
    std::vector<float> ratios;
    if (s_state->isInit) {
        for (const int id : GetTouchId()) {
            // Touches that fail stay in the list as -1, so the entries line up with the ids of
            // GetTouchId.
            ratios.push_back(GetTouchPosition_Float(id, axis, eKVATTOUCHCODE::NONE, condition));
        }
    }
    return ratios;
}

float GetTouchStartPoint(eKVATTOUCHCODE code, eKVATINPUTAXIS axis, const TouchCondition& condition) {
    return GetTouchStartPoint(IdOf(code), axis, code, condition);
}
float GetTouchStartPoint(int id, eKVATINPUTAXIS axis, eKVATTOUCHCODE setCode, const TouchCondition& condition) {
    const float start = StartOn(axis, s_state->touchStartPointChecker.StartPoint(id));
    // As with positions, a missing start is turned away before a reversed condition could accept
    // it.
    if (start < 0.0f || !Holds(condition, id)) {
        return -1.0f;
    }
    Lend(setCode, id);
    return start;
}
void ChangeTouchStartPoint(eKVATTOUCHCODE code, float x, float y) {
    // Only looks the touch up; Lend isn't called, so moving a start point doesn't count as a query
    // that passed.
    ChangeTouchStartPoint(IdOf(code), x, y);
}
void ChangeTouchStartPoint(int id, float x, float y) {
    s_state->touchStartPointChecker.ChengeStartPoint(id, {x, y});
}

float GetTouchPointDistance(eKVATTOUCHCODE code, eKVATINPUTAXIS axis, float point, const TouchCondition& condition) {
    return GetTouchPointDistance(IdOf(code), axis, point, code, condition);
}
float GetTouchPointDistance(int id, eKVATINPUTAXIS axis, float point, eKVATTOUCHCODE setCode,
                            const TouchCondition& condition) {
    if (!s_state->isInit || !Holds(condition, id)) {
        return 0.0f;
    }
    // The condition has been tested already, so only setCode is handed on. The code is lent
    // inside, and only if the touch has a position.
    return GetTouchPosition_Float(id, axis, setCode) - point;
}
float GetTouchStartDistance(eKVATTOUCHCODE code, eKVATINPUTAXIS axis, const TouchCondition& condition) {
    return GetTouchStartDistance(IdOf(code), axis, code, condition);
}
float GetTouchStartDistance(int id, eKVATINPUTAXIS axis, eKVATTOUCHCODE setCode, const TouchCondition& condition) {
    if (!Holds(condition, id)) {
        return 0.0f;
    }
    // Both ends are read without a code, so nothing is lent until both are known to be on the
    // screen. The 0 of a failure can't be told from that of a finger that hasn't moved; only the
    // lending differs.
    const float start = GetTouchStartPoint(id, axis);
    const float position = GetTouchPosition_Float(id, axis);
    if (!IsOnScreen(start) || !IsOnScreen(position)) {
        return 0.0f;
    }
    Lend(setCode, id);
    return position - start;
}

// Mouse or finger

bool GetMouseOrTouch(eKVATMOUSEBUTTONCODE mouseCode, eKVATTOUCHCODE touchCode, eKVATINPUTMODE mode,
                     const MouseCondition& conditionMouse, const TouchCondition& conditionTouch) {
    // Once the mouse passes, the touch isn't asked, so its finger code isn't lent in that call.
    return GetMouseButton_Bool(mouseCode, mode, conditionMouse) || GetTouch(touchCode, mode, conditionTouch);
}
bool GetMouseOrTouch(eKVATMOUSEBUTTONCODE mouseCode, eKVATINPUTMODE mode, const MouseCondition& conditionMouse,
                     const TouchCondition& conditionTouch) {
    return GetMouseButton_Bool(mouseCode, mode, conditionMouse) || GetTouch(mode, conditionTouch);
}
bool GetMouseOrTouch(eKVATINPUTMODE mode, const MouseCondition& conditionMouse, const TouchCondition& conditionTouch) {
    return GetMouseButton_Bool(mode, conditionMouse) || GetTouch(mode, conditionTouch);
}

float GetMouseOrTouchPosition(eKVATMOUSEBUTTONCODE mouseCode, eKVATTOUCHCODE touchCode, eKVATINPUTAXIS axis,
                              const MouseCondition& conditionMouse, const TouchCondition& conditionTouch) {
    // Needed for the answer: without it an idle mouse would make the result 0 even before
    // Initialize, instead of -1.
    if (!s_state->isInit) {
        return -1.0f;
    }
    const bool is_active = GetMouseButton_Bool(mouseCode, PRESS) || GetMouseButton_Bool(mouseCode, RELEASE);
    // The touch is asked even while the mouse is active, so the finger code may be lent on the
    // way.
    return MouseOrTouchPosition(GetTouchPosition_Float(touchCode, axis, conditionTouch), is_active, axis,
                                conditionMouse);
}
float GetMouseOrTouchPosition(eKVATTOUCHCODE touchCode, eKVATINPUTAXIS axis, const MouseCondition& conditionMouse,
                              const TouchCondition& conditionTouch) {
    if (!s_state->isInit) {
        return -1.0f;
    }
    return MouseOrTouchPosition(GetTouchPosition_Float(touchCode, axis, conditionTouch), IsMouseActive(), axis,
                                conditionMouse);
}
std::vector<float> GetMouseOrTouchPosition(eKVATINPUTAXIS axis, const MouseCondition& conditionMouse,
                                           const TouchCondition& conditionTouch) {
    std::vector<float> ratios = GetTouchPosition_Float(axis, conditionTouch);
    // Here the failed touches are dropped, so the entries no longer line up with GetTouchId, and
    // the mouse, if present, is the last one.
    std::erase_if(ratios, [](float ratio) { return ratio < 0.0f; });
    if (IsMouseActive()) {
        const float mouse = GetMousePosition_Float(axis, conditionMouse);
        if (mouse >= 0.0f) {
            ratios.push_back(mouse);
        }
    }
    return ratios;
}

bool GetMouseOrTouchAllInfo(std::vector<MouseOrTouchAllInfo>& info) {
    if (!s_state->isInit) {
        return false;
    }
    std::vector<MouseOrTouchAllInfo> found;
    for (const int id : GetTouchId()) {
        // Each listed touch gets an entry: one that neither begins nor ends in this frame counts
        // as held. TRIGGER is asked first and wins if both would hold.
        const eKVATINPUTMODE state = GetTouch(id, eKVATTOUCHCODE::NONE, TRIGGER)   ? TRIGGER
                                     : GetTouch(id, eKVATTOUCHCODE::NONE, RELEASE) ? RELEASE
                                                                                   : PRESS;
        const Vector2 position = TouchPosition(id);
        found.push_back({id, state, position.x, position.y});
    }
    if (IsMouseActive()) {
        // The state is drawn from all buttons together. If the left one comes up while the right
        // one stays down, the entry says RELEASE.
        const eKVATINPUTMODE state = GetMouseButton_Bool(TRIGGER)   ? TRIGGER
                                     : GetMouseButton_Bool(RELEASE) ? RELEASE
                                                                    : PRESS;
        const Vector2 position = MousePosition();
        // The id -1 marks the mouse.
        found.push_back({-1, state, position.x, position.y});
    }
    return Deliver(std::move(found), info);
}
bool GetMouseOrTouchAllInfo(std::vector<MouseOrTouchAllInfo>& info, eKVATINPUTMODE mode) {
    if (!s_state->isInit) {
        return false;
    }
    std::vector<MouseOrTouchAllInfo> found;
    for (const int id : GetTouchId()) {
        if (GetTouch(id, eKVATTOUCHCODE::NONE, mode)) {
            const Vector2 position = TouchPosition(id);
            found.push_back({id, mode, position.x, position.y});
        }
    }
    // An entry for the mouse needs some button in exactly this mode, whereas the overload without
    // a mode lists it while any is held or comes up.
    if (GetMouseButton_Bool(mode)) {
        const Vector2 position = MousePosition();
        found.push_back({-1, mode, position.x, position.y});
    }
    return Deliver(std::move(found), info);
}

// Clicks

bool IsTrigger(const Rect& range, bool isReverse) {
    return Click(TRIGGER, range, isReverse);
}
bool IsPress(const Rect& range, bool isReverse) {
    return Click(PRESS, range, isReverse);
}
bool IsRelease(const Rect& range, bool isReverse) {
    return Click(RELEASE, range, isReverse);
}
bool IsTrigger(const engine::Collider2D& collider, const engine::Camera* camera, bool isReverse) {
    return Click(TRIGGER, collider, camera, isReverse);
}
bool IsPress(const engine::Collider2D& collider, const engine::Camera* camera, bool isReverse) {
    return Click(PRESS, collider, camera, isReverse);
}
bool IsRelease(const engine::Collider2D& collider, const engine::Camera* camera, bool isReverse) {
    return Click(RELEASE, collider, camera, isReverse);
}

void SetClickKey(eKVATKEYCODE code) {
    s_state->clickKey = code;
}
void SetClickPad(eKVATPADBUTTONCODE code) {
    s_state->clickPadButton = code;
}
void SetClickKeyAndPad(eKVATKEYCODE key, eKVATPADBUTTONCODE pad) {
    SetClickKey(key);
    SetClickPad(pad);
}

// Stick

Vector2 GetStick() {
    const State& state = *s_state;
    // Also keeps the division by the radius below from meeting 0. A radius of 0 or less therefore
    // silences the whole stick, the pad's part included.
    if (!state.isInit || state.stickRad <= 0.0f) {
        return {};
    }
    const Rect& area = state.stickArea;
    // What counts is where the drag began, on both axes. The pointer may leave the area afterwards
    // and still steer.
    const MouseCondition from_area =
        ConditionTemplate::MouseStartPointConditionXY(area.x, area.Right(), area.y, area.Top(), false);
    const TouchCondition touch_from_area =
        TouchConditionTemplate::TouchStartPointConditionXY(area.x, area.Right(), area.y, area.Top(), false);
    const auto stick_on = [&](eKVATINPUTAXIS axis) {
        // A source that is idle or began elsewhere adds 0, so the sum is simply the drag in
        // progress. The call for X lends MIDDLE_STICK to the finger, and the call for Y then
        // follows the same one.
        const float drag = GetMouseStartDistance(axis, from_area) +
                           GetTouchStartDistance(eKVATTOUCHCODE::MIDDLE_STICK, axis, touch_from_area);
        return GetPadStick_Float(eKVATPADSTICKCODE::L, axis, false) +
               RangeConverter::RatioToCm(drag, axis) / state.stickRad;
    };
    const Vector2 stick{stick_on(X), stick_on(Y)};
    // Only a stick that is too long is shortened, so slight deflections keep their strength. (0.8,
    // 0.8) has length 1.13 and becomes about (0.71, 0.71); (0.3, 0) stays.
    return stick.Length() > 1.0f ? stick.Normalised() : stick;
}

void SetStickArea(const Rect& range) {
    s_state->stickArea = range;
}
void SetStickRadius(float rad, eKVATINPUTAXIS axis) {
    // The axis matters, since the same part of the screen is a different length across and up. The
    // length is fixed at the time of the call.
    s_state->stickRad = RangeConverter::RatioToCm(rad, axis);
}
void SetStickAreaAndRadius(const Rect& range, float rad, eKVATINPUTAXIS axis) {
    SetStickArea(range);
    SetStickRadius(rad, axis);
}
void SetClickAndStick(eKVATKEYCODE key, eKVATPADBUTTONCODE pad, const Rect& range, float rad, eKVATINPUTAXIS axis) {
    SetClickKeyAndPad(key, pad);
    SetStickAreaAndRadius(range, rad, axis);
}

// Records

std::optional<InputKeyData> GetInputData(eKVATKEYCODE kind, eKVATINPUTMODE state) {
    const auto reported = Reported(state, [kind](auto mode) { return GetKey_Bool(kind, mode); });
    return reported != NONE ? std::optional(InputKeyData{kind, reported}) : std::nullopt;
}
std::optional<InputMouseButtonData> GetInputData(eKVATMOUSEBUTTONCODE kind, eKVATINPUTMODE state) {
    const auto reported = Reported(state, [kind](auto mode) { return GetMouseButton_Bool(kind, mode); });
    // The button has passed with the mouse on the screen, so the position in the record is a real
    // one.
    return reported != NONE ? std::optional(InputMouseButtonData{kind, reported, MousePosition()}) : std::nullopt;
}
std::optional<InputPadButtonData> GetInputData(eKVATPADBUTTONCODE kind, eKVATINPUTMODE state) {
    const auto reported = Reported(state, [kind](auto mode) { return GetPadButton_Bool(kind, mode); });
    return reported != NONE ? std::optional(InputPadButtonData{kind, reported}) : std::nullopt;
}
std::optional<InputPadStickData> GetInputData(eKVATPADSTICKCODE kind) {
    const Vector2 value{GetPadStick_Float(kind, X, false), GetPadStick_Float(kind, Y, false)};
    // Compared with exactly 0: there is no dead zone at this level, and the slightest deflection
    // yields a record.
    return value.x != 0.0f || value.y != 0.0f ? std::optional(InputPadStickData{kind, value}) : std::nullopt;
}
std::optional<InputPadTriggerData> GetInputData(eKVATPADTRIGGERCODE kind) {
    const float value = GetPadTrigger_Float(kind);
    return value > 0.0f ? std::optional(InputPadTriggerData{kind, value}) : std::nullopt;
}
std::optional<InputTouchData> GetInputData(eKVATINPUTMODE state) {
    if (!s_state->isInit) {
        return std::nullopt;
    }
    // The record keeps the state that was asked for. With NONE it lists each touch whatever it is
    // doing and still says NONE, while the records of keys and buttons name the state that was
    // found.
    InputTouchData touches{state, {}};
    for (const int id : GetTouchId()) {
        if (state == NONE || GetTouch(id, eKVATTOUCHCODE::NONE, state)) {
            touches.data.push_back({TouchPosition(id), id});
        }
    }
    return touches.data.empty() ? std::nullopt : std::optional(std::move(touches));
}

}  // namespace kvatMiddle::Input::Middle::InputMiddleMaster
