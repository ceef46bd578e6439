/*
 * Turns pointer positions into movement in one direction: the step since the last call, the way
 * from the start of a drag, or the mean of the latest steps for a swipe. Derived classes pick the
 * touch or mouse modules, and the base classes do the sums. Positions are parts of the screen,
 * negative when there is none. Measuring also moves on the stored state, so a second call in the
 * same frame may answer differently.
 */
#include "middle/input/commands/movement_modules.h"

#include "middle/input/commands/device_modules.h"
#include "middle/input/range_converter.h"
#include "middle/other_middle_data.h"

namespace kvatMiddle::Input {

using engine::Vector2;
using enum Code::eKVATINPUTAXIS;
using enum Code::eKVATINPUTDIRECTION;
using enum Code::eKVATINPUTMODE;
using Code::eKVATINPUTAXIS;
using Code::eKVATINPUTDIRECTION;

namespace {

eKVATINPUTAXIS DirectionToAxis(eKVATINPUTDIRECTION direction) {
    return direction == UP || direction == DOWN ? Y : X;
}

eKVATINPUTAXIS GetAnotherAxis(eKVATINPUTAXIS axis) {
    return axis == X ? Y : X;
}

// How far a difference of positions goes in the direction, 0 for the other way.
float Toward(eKVATINPUTDIRECTION direction, float difference) {
    return std::max(0.0f, direction == DOWN || direction == LEFT ? -difference : difference);
}

float ScreenOn(eKVATINPUTAXIS axis) {
    return axis == X ? OtherMiddleData::GetScreenX() : OtherMiddleData::GetScreenY();
}

// The pixels of one screen on the axis of the direction, and of one across it.
Vector2 ScreenAlong(eKVATINPUTDIRECTION direction) {
    const eKVATINPUTAXIS axis = DirectionToAxis(direction);
    return {ScreenOn(axis), ScreenOn(GetAnotherAxis(axis))};
}

}  // namespace

TouchBefDistanceCmdModule::TouchBefDistanceCmdModule(Code::eKVATTOUCHCODE code, eKVATINPUTDIRECTION direction)
    : BefDistanceCmdModule(direction, std::make_shared<TouchPositionCmdModule>(code, DirectionToAxis(direction))) {}

MouseBefDistanceCmdModule::MouseBefDistanceCmdModule(eKVATINPUTDIRECTION direction)
    : BefDistanceCmdModule(direction, std::make_shared<MousePositionCmdModule>(DirectionToAxis(direction))) {}

bool BefDistanceCmdModule::ModuleUpdate_Bool() {
    const float position = posModule->ModuleUpdate_Float();
    return position >= 0.0f && befPos >= 0.0f && position != befPos;
}

float BefDistanceCmdModule::ModuleUpdate_Float() {
    const float position = posModule->ModuleUpdate_Float();
    // The new position is stored even when it is negative, so a pointer that comes back at 0.8
    // after an absence gives 0 and no jump. From 0.40 to 0.55 upwards gives 0.15.
    const float before = std::exchange(befPos, position);
    return position >= 0.0f && before >= 0.0f ? Toward(direction, position - before) : 0.0f;
}

// The base class asks these three modules without a null check, so they must be set here.
TouchStartDistanceCmdModule::TouchStartDistanceCmdModule(Code::eKVATTOUCHCODE code, eKVATINPUTDIRECTION direction,
                                                         const StartDistanceSettings& settings)
    : StartDistanceCmdModule(direction, settings) {
    const eKVATINPUTAXIS axis = DirectionToAxis(direction);
    posModule = std::make_shared<TouchPositionCmdModule>(code, axis);
    posModuleSide = std::make_shared<TouchPositionCmdModule>(code, GetAnotherAxis(axis));
    beginModule = std::make_shared<TouchCmdModule>(code, TRIGGER);
}

MouseStartDistanceCmdModule::MouseStartDistanceCmdModule(eKVATINPUTDIRECTION direction,
                                                         Code::eKVATMOUSEBUTTONCODE trigger,
                                                         const StartDistanceSettings& settings)
    : StartDistanceCmdModule(direction, settings) {
    const eKVATINPUTAXIS axis = DirectionToAxis(direction);
    posModule = std::make_shared<MousePositionCmdModule>(axis);
    posModuleSide = std::make_shared<MousePositionCmdModule>(GetAnotherAxis(axis));
    beginModule = std::make_shared<MouseClickCmdModule>(trigger, TRIGGER);
    // A mouse has a position without any press, so the button must tell whether the drag goes on.
    holdModule = std::make_shared<MouseClickCmdModule>(trigger, PRESS);
}

bool StartDistanceCmdModule::ModuleUpdate_Bool() {
    const float value = ModuleUpdate_Float();
    // A full deflection may fall just short of 1 by rounding, hence 0.99. Without `max` the value
    // is just 0 or 1.
    return settings.max ? value >= 0.99f : value > 0.0f;
}

float StartDistanceCmdModule::ModuleUpdate_Float() {
    const float kept = settings.isReleaseKeep ? befData : 0.0f;
    if (holdModule != nullptr && !holdModule->ModuleUpdate_Bool()) {
        return kept;
    }
    const Vector2 pointer{posModule->ModuleUpdate_Float(), posModuleSide->ModuleUpdate_Float()};
    const bool is_there = pointer.x >= 0.0f && pointer.y >= 0.0f;
    if (beginModule->ModuleUpdate_Bool()) {
        // pointer is turned to the direction, so for UP and DOWN the horizontal position is in its
        // y.
        const float x = DirectionToAxis(direction) == X ? pointer.x : pointer.y;
        const bool counts = is_there && (!settings.isOnlyLeftHalf || x < 0.5f);
        // A start of -1 marks a drag that doesn't count: the check below then gives the kept value
        // until the next begin.
        startPos = counts ? pointer : Vector2{-1.0f, -1.0f};
    }
    return befData = is_there && startPos.x >= 0.0f ? Deflection(pointer) : kept;
}

float StartDistanceCmdModule::GetArea(eKVATINPUTAXIS axis) const {
    return RangeConverter::CmToRatio(settings.max.value_or(0.0f), axis);
}

// Gives 0 to 1 along the direction and may move startPos. way is taken before that, so a moved
// start affects the next call and not this one.
float StartDistanceCmdModule::Deflection(Vector2 pointer) {
    const Vector2 screen = ScreenAlong(direction);
    const float area = GetArea(DirectionToAxis(direction));
    const Vector2 way = pointer - startPos;
    if (settings.max && settings.isCircleCorrect) {
        // Worked in pixels, as equal parts of width and height differ in length and would make the
        // circle an ellipse. With a radius of 192, a pointer 192 along and 256 across is 320 away;
        // it is pulled back to 115.2 and 153.6 and gives 0.6.
        const float radius = area * screen.x;  // pixels
        Vector2 distance{way.x * screen.x, way.y * screen.y};
        if (distance.Length() > radius) {
            distance = distance.Normalised() * radius;
            if (settings.isAreaMove) {
                // Leaves the start exactly one radius behind the pointer, so turning back lowers
                // the value at once.
                startPos = {pointer.x - distance.x / screen.x, pointer.y - distance.y / screen.y};
            }
        }
        return std::min(1.0f, Toward(direction, distance.x / radius));
    }
    if (settings.isAreaMove) {
        const float side_area = GetArea(GetAnotherAxis(DirectionToAxis(direction)));
        // Each axis is held on its own here: pointer 0.7, start 0.5 and area 0.1 bring the start
        // to 0.6.
        startPos = {std::clamp(startPos.x, pointer.x - area, pointer.x + area),
                    std::clamp(startPos.y, pointer.y - side_area, pointer.y + side_area)};
    }
    const float value = settings.max ? way.x / area : engine::Sign(way.x);
    return std::min(1.0f, Toward(direction, value));
}

// The number of steps kept is the frame rate times `time`: 60 and 0.1 give 6. At least one is
// kept, since SetNormalizeVector takes a remainder by it.
SwipeCmdModule::SwipeCmdModule(eKVATINPUTDIRECTION direction, float min, float max, float time)
    : direction(direction),
      min(min),
      max(max),
      countFrame(static_cast<std::size_t>(
          std::max(1, engine::ToInt(static_cast<float>(OtherMiddleData::GetFrameLate()) * time)))) {}

TouchSwipeCmdModule::TouchSwipeCmdModule(Code::eKVATTOUCHCODE code, eKVATINPUTDIRECTION direction, float min, float max,
                                         float time)
    : SwipeCmdModule(direction, min, max, time) {
    const bool is_vertical = DirectionToAxis(direction) == Y;
    disModule = std::make_shared<TouchBefDistanceCmdModule>(code, direction);
    // A distance module drops movement the other way, so a signed side movement needs one module
    // for each side.
    disModuleSidePlus = std::make_shared<TouchBefDistanceCmdModule>(code, is_vertical ? RIGHT : UP);
    disModuleSideMinus = std::make_shared<TouchBefDistanceCmdModule>(code, is_vertical ? LEFT : DOWN);
    releaseModule = std::make_shared<TouchCmdModule>(code, RELEASE);
}

MouseSwipeCmdModule::MouseSwipeCmdModule(eKVATINPUTDIRECTION direction, float min, float max, float time,
                                         std::optional<Code::eKVATMOUSEBUTTONCODE> trigger)
    : SwipeCmdModule(direction, min, max, time) {
    const bool is_vertical = DirectionToAxis(direction) == Y;
    disModule = std::make_shared<MouseBefDistanceCmdModule>(direction);
    disModuleSidePlus = std::make_shared<MouseBefDistanceCmdModule>(is_vertical ? RIGHT : UP);
    disModuleSideMinus = std::make_shared<MouseBefDistanceCmdModule>(is_vertical ? LEFT : DOWN);
    if (trigger) {
        releaseModule = std::make_shared<MouseClickCmdModule>(*trigger, RELEASE);
    }
}

// This call and the float one both record a step. Asking for both in one frame adds a step without
// movement, which lowers the mean.
bool SwipeCmdModule::ModuleUpdate_Bool() {
    SetNormalizeVector();
    return IsSwipe();
}

float SwipeCmdModule::ModuleUpdate_Float() {
    SetNormalizeVector();
    return IsSwipe() ? average.x / max : 0.0f;
}

bool SwipeCmdModule::IsSwipe() {
    return (releaseModule == nullptr || releaseModule->ModuleUpdate_Bool()) && average.Length() >= min;
}

void SwipeCmdModule::SetNormalizeVector() {
    const float forward = disModule->ModuleUpdate_Float();
    const float plus = disModuleSidePlus->ModuleUpdate_Float();
    const Vector2 movement{forward, plus - disModuleSideMinus->ModuleUpdate_Float()};
    // While the list grows, count equals its size. Once countFrame steps are there, count wraps to
    // 0 and the oldest step is overwritten: with 6 steps the seventh replaces the first.
    if (count < data.size()) {
        data[count] = movement;
    } else {
        data.push_back(movement);
    }
    count = (count + 1) % countFrame;

    Vector2 sum;
    for (const Vector2 each : data) {
        sum += each;
    }
    const Vector2 screen = ScreenAlong(direction);
    const float frames = static_cast<float>(data.size());
    // Six steps that add up to 0.06 on an axis of 1920 pixels average 19.2 pixels; with a `max` of
    // 50 the float value is then 0.384.
    average = {sum.x / frames * screen.x, sum.y / frames * screen.y};
    if (average.Length() > max) {
        average = average.Normalised() * max;
    }
}

}  // namespace kvatMiddle::Input
