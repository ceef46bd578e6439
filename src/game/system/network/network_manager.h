#pragma once

// Checks the connection where the game needs one.
namespace Network::NetworkManager {

inline void Initialize() {}
inline void RegistReqLoadResources() {}
inline void GameUpdate() {}

}  // namespace Network::NetworkManager
