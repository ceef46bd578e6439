#pragma once

#include <optional>
#include <vector>

#include "engine/base/maths.h"
#include "middle/input/input_code.h"
#include "middle/input/middle/conditions.h"
#include "middle/input/middle/input_records.h"

// What the game asks about keys, mouse, pad and fingers. Positions are parts of the screen, 0 to 1, and negative where
// there is none; distances are differences of them. Every query may be bound to a condition, see conditions.h.
//
//     if (InputMiddleMaster::IsTrigger({0.0f, 0.0f, 0.5f, 1.0f})) { ... }  // pressed in the left half
//
// A finger is named by its touch id or by a finger code. A code is lent to the first free touch that passes a query
// made with it, and stays with that touch.

namespace engine {
class Camera;
class Collider2D;
}  // namespace engine

namespace kvatMiddle::Input::Middle::InputMiddleMaster {

using Code::eKVATINPUTAXIS;
using Code::eKVATINPUTDIRECTION;
using Code::eKVATINPUTMODE;
using Code::eKVATKEYCODE;
using Code::eKVATMOUSEBUTTONCODE;
using Code::eKVATPADBUTTONCODE;
using Code::eKVATPADSTICKCODE;
using Code::eKVATPADTRIGGERCODE;
using Code::eKVATTOUCHCODE;

void Initialize();         // before that nothing is pressed anywhere
void InputMiddleUpdate();  // once per frame, before its queries
void SetMultiTouchEnable(bool isEnable);

bool GetKey_Bool(eKVATKEYCODE code, eKVATINPUTMODE mode);
float GetKey_Float(eKVATKEYCODE code, eKVATINPUTMODE mode);

// Only while the mouse is on the screen. Without a code: any button.
bool GetMouseButton_Bool(eKVATMOUSEBUTTONCODE code, eKVATINPUTMODE mode, const MouseCondition& condition = {});
bool GetMouseButton_Bool(eKVATINPUTMODE mode, const MouseCondition& condition = {});
float GetMousePosition_Float(eKVATINPUTAXIS axis, const MouseCondition& condition = {});
bool GetMouseScroll_Bool(eKVATINPUTDIRECTION direction);
float GetMouseScroll_Float(eKVATINPUTDIRECTION direction);

bool GetPadButton_Bool(eKVATPADBUTTONCODE code, eKVATINPUTMODE mode);
float GetPadButton_Float(eKVATPADBUTTONCODE code, eKVATINPUTMODE mode);
// How far the stick is pushed in the direction, 0 to 1.
float GetPadStick_Float(eKVATPADSTICKCODE code, eKVATINPUTDIRECTION direction);
float GetPadStick_Float(eKVATPADSTICKCODE code, eKVATINPUTAXIS axis, bool reverse);  // -1 to 1
bool GetPadStick_Bool(eKVATPADSTICKCODE code, eKVATINPUTDIRECTION direction, float min, float max);
float GetPadTrigger_Float(eKVATPADTRIGGERCODE code);
bool GetPadTrigger_Bool(eKVATPADTRIGGERCODE code, float min, float max);

// A touch by its id may be lent a code by the way. Without either: any touch, or all of them.
bool GetTouch(eKVATTOUCHCODE code, eKVATINPUTMODE mode, const TouchCondition& condition = {});
bool GetTouch(int id, eKVATTOUCHCODE setCode, eKVATINPUTMODE mode, const TouchCondition& condition = {});
bool GetTouch(eKVATINPUTMODE mode, const TouchCondition& condition = {});
float GetTouchPosition_Float(eKVATTOUCHCODE code, eKVATINPUTAXIS axis, const TouchCondition& condition = {});
float GetTouchPosition_Float(int id, eKVATINPUTAXIS axis, eKVATTOUCHCODE setCode = eKVATTOUCHCODE::NONE,
                             const TouchCondition& condition = {});
std::vector<float> GetTouchPosition_Float(eKVATINPUTAXIS axis, const TouchCondition& condition = {});

// Where the press began. Without a button: where the first of the buttons that are held went down.
float GetMouseStartPoint(eKVATINPUTAXIS axis, const MouseCondition& condition = {});
float GetMouseStartPoint(eKVATMOUSEBUTTONCODE code, eKVATINPUTAXIS axis, const MouseCondition& condition = {});
float GetTouchStartPoint(eKVATTOUCHCODE code, eKVATINPUTAXIS axis, const TouchCondition& condition = {});
float GetTouchStartPoint(int id, eKVATINPUTAXIS axis, eKVATTOUCHCODE setCode = eKVATTOUCHCODE::NONE,
                         const TouchCondition& condition = {});
void ChangeMouseStartPoint(float x, float y);
void ChangeMouseStartPoint(eKVATMOUSEBUTTONCODE code, float x, float y);
void ChangeTouchStartPoint(eKVATTOUCHCODE code, float x, float y);
void ChangeTouchStartPoint(int id, float x, float y);

// How far the pointer is from a point, or from where its press began.
float GetMousePointDistance(eKVATINPUTAXIS axis, float point, bool isMustClick, const MouseCondition& condition = {});
float GetMousePointDistance(eKVATMOUSEBUTTONCODE code, eKVATINPUTAXIS axis, float point,
                            const MouseCondition& condition = {});
float GetMouseStartDistance(eKVATINPUTAXIS axis, const MouseCondition& condition = {});
float GetMouseStartDistance(eKVATMOUSEBUTTONCODE code, eKVATINPUTAXIS axis, const MouseCondition& condition = {});
float GetTouchPointDistance(eKVATTOUCHCODE code, eKVATINPUTAXIS axis, float point,
                            const TouchCondition& condition = {});
float GetTouchPointDistance(int id, eKVATINPUTAXIS axis, float point, eKVATTOUCHCODE setCode = eKVATTOUCHCODE::NONE,
                            const TouchCondition& condition = {});
float GetTouchStartDistance(eKVATTOUCHCODE code, eKVATINPUTAXIS axis, const TouchCondition& condition = {});
float GetTouchStartDistance(int id, eKVATINPUTAXIS axis, eKVATTOUCHCODE setCode = eKVATTOUCHCODE::NONE,
                            const TouchCondition& condition = {});

// The mouse stands in for a finger.
bool GetMouseOrTouch(eKVATMOUSEBUTTONCODE mouseCode, eKVATTOUCHCODE touchCode, eKVATINPUTMODE mode,
                     const MouseCondition& conditionMouse = {}, const TouchCondition& conditionTouch = {});
bool GetMouseOrTouch(eKVATMOUSEBUTTONCODE mouseCode, eKVATINPUTMODE mode, const MouseCondition& conditionMouse = {},
                     const TouchCondition& conditionTouch = {});
bool GetMouseOrTouch(eKVATINPUTMODE mode, const MouseCondition& conditionMouse = {},
                     const TouchCondition& conditionTouch = {});
// With neither a finger nor the button: 0.
float GetMouseOrTouchPosition(eKVATMOUSEBUTTONCODE mouseCode, eKVATTOUCHCODE touchCode, eKVATINPUTAXIS axis,
                              const MouseCondition& conditionMouse = {}, const TouchCondition& conditionTouch = {});
float GetMouseOrTouchPosition(eKVATTOUCHCODE touchCode, eKVATINPUTAXIS axis, const MouseCondition& conditionMouse = {},
                              const TouchCondition& conditionTouch = {});
// All fingers in the order of their ids in the lower layer, then the mouse while a button is held or comes up.
std::vector<float> GetMouseOrTouchPosition(eKVATINPUTAXIS axis, const MouseCondition& conditionMouse = {},
                                           const TouchCondition& conditionTouch = {});
// The same with states. False, and `info` left alone, when there is nothing.
bool GetMouseOrTouchAllInfo(std::vector<MouseOrTouchAllInfo>& info);
bool GetMouseOrTouchAllInfo(std::vector<MouseOrTouchAllInfo>& info, eKVATINPUTMODE mode);

// A click with the left button or a finger, inside the range or, reversed, outside of it. Anywhere on the screen it can
// also be given with the click key and the click button of the pad.
inline constexpr engine::Rect defaultRange{0.0f, 0.0f, 1.0f, 1.0f};
bool IsTrigger(const engine::Rect& range = defaultRange, bool isReverse = false);
bool IsPress(const engine::Rect& range = defaultRange, bool isReverse = false);
bool IsRelease(const engine::Rect& range = defaultRange, bool isReverse = false);
// In the rectangle round the collider; the main camera unless one is given.
bool IsTrigger(const engine::Collider2D& collider, const engine::Camera* camera, bool isReverse);
bool IsPress(const engine::Collider2D& collider, const engine::Camera* camera, bool isReverse);
bool IsRelease(const engine::Collider2D& collider, const engine::Camera* camera, bool isReverse);
void SetClickKey(eKVATKEYCODE code);
void SetClickPad(eKVATPADBUTTONCODE code);
void SetClickKeyAndPad(eKVATKEYCODE key, eKVATPADBUTTONCODE pad);

// A stick made of the pad's left one and of drags that began in the stick area; its length is at most 1. The radius is
// the drag for full deflection, as a part of the screen on the axis.
engine::Vector2 GetStick();
void SetStickArea(const engine::Rect& range);
void SetStickRadius(float rad, eKVATINPUTAXIS axis);
void SetStickAreaAndRadius(const engine::Rect& range, float rad, eKVATINPUTAXIS axis);
void SetClickAndStick(eKVATKEYCODE key, eKVATPADBUTTONCODE pad, const engine::Rect& range, float rad,
                      eKVATINPUTAXIS axis);

// The control as it is now, none when it isn't in the state. NONE stands for whatever it does, but not for rest.
std::optional<InputKeyData> GetInputData(eKVATKEYCODE kind, eKVATINPUTMODE state);
std::optional<InputMouseButtonData> GetInputData(eKVATMOUSEBUTTONCODE kind, eKVATINPUTMODE state);
std::optional<InputPadButtonData> GetInputData(eKVATPADBUTTONCODE kind, eKVATINPUTMODE state);
std::optional<InputPadStickData> GetInputData(eKVATPADSTICKCODE kind);
std::optional<InputPadTriggerData> GetInputData(eKVATPADTRIGGERCODE kind);
std::optional<InputTouchData> GetInputData(eKVATINPUTMODE state);

}  // namespace kvatMiddle::Input::Middle::InputMiddleMaster
