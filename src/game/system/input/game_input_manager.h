#pragma once

#include "game/system/input/input_check_data.h"

namespace engine::ui {
class LayoutRect;
}

// Everything that can be touched registers an area here with a priority. Each touch goes to the areas of the highest
// priority that it hits, and stays theirs: what is registered over them later doesn't take its press and release.
//
//     button_area_ = GameInputManager::RegistInputData2D(ePRIORITY::HOME, collider, false);
//     if (GameInputManager::IsRelease(button_area_.get())) { ... }
//     GameInputManager::RemoveInputData(button_area_.get());
//
// Keep an area as Ref<InputCheckData>: it is none once it is removed. None may be passed everywhere, and is never
// touched. The queries of an area note its own touches again, so ask in the updates, not before Update has run.
//
// Positions are parts of the screen, 0 to 1, from the lower left corner. Ranges are parts of the design canvas.

namespace Game::Common::GameInputManager {

using ePRIORITY = InputCheckData::ePRIORITY;

void Initialize();

// The steps of a frame.
void PreUpdate();
void Update();
void LateUpdate();

// The cameras of collider areas made from now on.
void SetCamera2D(engine::Camera* camera);
void SetCamera3D(engine::Camera* camera);

// Areas below the priority get no new touches.
void SetMinPriority(ePRIORITY priority);
void ResetMinPriority();
// Fingers that are on the screen now are ignored until they have left it; the mouse isn't.
void RefreshTouch();

ePRIORITY PriorityAt(engine::Vector2 position);  // of the areas that would get a touch there; NONE: nobody

// Areas that stay until they are removed. Without a shape: the whole screen, as a mask. `isReverse`: everything but the
// shape. The ending 2D or 3D names the camera.
InputCheckData* RegistInputData(ePRIORITY priority);
InputCheckData* RegistInputData(ePRIORITY priority, const engine::Rect& range, bool isReverse);
InputCheckData* RegistInputData2D(ePRIORITY priority, engine::Collider2D* collider, bool isReverse);
InputCheckData* RegistInputData2D(ePRIORITY priority, engine::Collider* collider, bool isReverse);
InputCheckData* RegistInputData3D(ePRIORITY priority, engine::Collider* collider, bool isReverse);
InputCheckData* RegistInputDataUI(ePRIORITY ePrio, const engine::ui::LayoutRect& form, bool isReverse);
// For an element whose anchors are in the middle of the canvas.
InputCheckData* RegistInputDataOffScreen(ePRIORITY ePrio, const engine::ui::LayoutRect& form, bool isReverse);
void RemoveInputData(InputCheckData* area);
std::size_t AreaCount();  // a number that grows shows a leak

// Areas for this frame only: made again in every early update, they keep their touches.
InputCheckData* SetInputData(ePRIORITY priority);
InputCheckData* SetInputData(ePRIORITY priority, const engine::Rect& range, bool isReverse);
InputCheckData* SetInputData2D(ePRIORITY priority, engine::Collider2D* collider, bool isReverse);
InputCheckData* SetInputDataUI(ePRIORITY ePrio, const engine::ui::LayoutRect& form, bool isReverse);

// What happens on an area: a touch has begun in this frame, is held, has ended in this frame.
bool IsTrigger(const InputCheckData* area);
bool IsPress(InputCheckData* area);
bool IsRelease(InputCheckData* area);
std::vector<engine::Vector2> GetPressPosition(InputCheckData* area);  // of the touches that are held
std::vector<engine::Vector2> GetPressPosition(ePRIORITY priority);    // on all areas of the priority
// Whether one of the touches that began on the area goes on; what they do is noted.
bool CheckInstant(InputCheckData& area);

// The window is closed, and the game runs on until it can be stored. From now on close-ups, bubbles and a new item are
// tapped beside, the topmost first; popups answer themselves, and the memo closes. Anything new that waits for the
// player over a stage has to do one of these.
void NoteThatPlayerLeft();
bool HasPlayerLeft();

// What happens anywhere, whoever gets it.
bool IsTrigger();
bool IsPress();
bool IsRelease();
std::vector<engine::Vector2> GetPressPosition();

}  // namespace Game::Common::GameInputManager
