#pragma once

// A few players for the catalogue's videos.
namespace kvatMiddle::MovieManager {

inline void Initialize() {}
inline void InitializeForEngine() {}
inline void CreatePlayers(int /*count*/) {}

}  // namespace kvatMiddle::MovieManager
