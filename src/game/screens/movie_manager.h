#pragma once

// Plays the story's videos over the screen.
namespace Movie::MovieManager {

inline void Intialize() {}
inline void RegistReqLoadResources() {}
inline void GameUpdate() {}
inline void CallOnSuspend() {}
inline void CallOnResume() {}

}  // namespace Movie::MovieManager
