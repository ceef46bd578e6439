/*
 * Keeps the point where each held mouse button and each live touch went down. The two
 * CheckerUpdate() methods store a point on TRIGGER and drop it when the press is over; the getters
 * and ChengeStartPoint() work on what the last update left. Mouse buttons share firstPoint, while
 * touches are independent of one another.
 */
#include "middle/input/middle/start_points.h"

#include <algorithm>

#include "engine/base/lists.h"
#include "middle/input/lower/input_lower_master.h"
#include "middle/input/middle/input_middle_master.h"

namespace kvatMiddle::Input::Middle {

using engine::Vector2;
using enum Code::eKVATINPUTAXIS;
using enum Code::eKVATINPUTMODE;

namespace {

constexpr Vector2 kNoPoint{-1.0f, -1.0f};

// kNoPoint fails this test, so the setters can't overwrite a start with a missing position.
bool IsOnScreen(Vector2 point) {
    return point.x >= 0.0f && point.y >= 0.0f;
}

}  // namespace

void MouseStartPointChecker::CheckerUpdate() {
    const auto is_down = [](const auto& point) { return point.has_value(); };
    for (std::size_t i = 0; i < startPoint.size(); ++i) {
        const auto code = static_cast<Code::eKVATMOUSEBUTTONCODE>(i);
        if (startPoint[i]) {
            // A button that came up off the screen is up as well.
            if (!Low::InputLowerMaster::GetMouseButton(code, PRESS, false)) {
                startPoint[i].reset();
                // The point is shared, so it goes only when the last held button has been cleared.
                if (std::ranges::none_of(startPoint, is_down)) {
                    firstPoint = kNoPoint;
                }
            }
        } else if (InputMiddleMaster::GetMouseButton_Bool(code, TRIGGER)) {
            // Only the first press reads the mouse: with one button down at (0.2, 0.3), a second
            // pressed at (0.6, 0.6) also starts at (0.2, 0.3).
            if (std::ranges::none_of(startPoint, is_down)) {
                firstPoint = {InputMiddleMaster::GetMousePosition_Float(X),
                              InputMiddleMaster::GetMousePosition_Float(Y)};
            }
            startPoint[i] = firstPoint;
        }
    }
}

Vector2 MouseStartPointChecker::StartPoint(Code::eKVATMOUSEBUTTONCODE code) const {
    return startPoint.at(static_cast<std::size_t>(code)).value_or(kNoPoint);
}

// Changes what later buttons inherit; starts already stored in startPoint stay as they are.
void MouseStartPointChecker::ChengeStartPoint(Vector2 point) {
    if (IsOnScreen(point)) {
        firstPoint = point;
    }
}

// Moves the start of one held button; a button that is up gets none, and firstPoint keeps its
// value.
void MouseStartPointChecker::ChengeStartPoint(Code::eKVATMOUSEBUTTONCODE code, Vector2 point) {
    auto& start = startPoint.at(static_cast<std::size_t>(code));
    if (start && IsOnScreen(point)) {
        start = point;
    }
}

void TouchStartPointChecker::CheckerUpdate() {
    const std::vector<int> ids = Low::InputLowerMaster::GetTouchId();
    for (const int id : ids) {
        if (InputMiddleMaster::GetTouch(id, Code::eKVATTOUCHCODE::NONE, TRIGGER)) {
            startPoint[id] = {InputMiddleMaster::GetTouchPosition_Float(id, X),
                              InputMiddleMaster::GetTouchPosition_Float(id, Y)};
        } else if (InputMiddleMaster::GetTouch(id, Code::eKVATTOUCHCODE::NONE, RELEASE)) {
            startPoint.erase(id);
        }
    }
    // A touch may also go without an end that is seen here, when it is ignored from some moment on.
    std::erase_if(startPoint, [&](const auto& start) { return !engine::Contains(ids, start.first); });
}

Vector2 TouchStartPointChecker::StartPoint(int id) const {
    const auto found = startPoint.find(id);
    return found != startPoint.end() ? found->second : kNoPoint;
}

// An id that CheckerUpdate() hasn't recorded is ignored, so no entry is made for it.
void TouchStartPointChecker::ChengeStartPoint(int id, Vector2 point) {
    const auto found = startPoint.find(id);
    if (found != startPoint.end() && IsOnScreen(point)) {
        found->second = point;
    }
}

}  // namespace kvatMiddle::Input::Middle
