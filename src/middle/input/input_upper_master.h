#pragma once

// The way into the input layers: starts them and moves them on.

namespace kvatMiddle::Input::InputUpperMaster {

void Initialize();
void InputUpdate();  // once per frame, before anybody asks about input
void InputLateUpdate();

// Gives the active scene what interface events need, unless it is there.
void CreateEventSystem();

}  // namespace kvatMiddle::Input::InputUpperMaster
