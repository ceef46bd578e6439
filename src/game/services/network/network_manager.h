#pragma once

#include "middle/network.h"

// Checks the connection where the game needs one, and shows that something is being loaded from outside:
//
//     NetworkManager::ReqCheckConnect();
//     ...
//     if (NetworkManager::GetCheckConnectStatus() != CheckConnectStatus::NotWork) return;  // the player is asked
//     if (NetworkManager::GetCheckConnectResult() != ConnectError::None) GoHome();
//
// While the game offers no ads it needs no connection, and every check ends well in the next update.
namespace Network::NetworkManager {

using kvatMiddle::NetWork::Network::ConnectError;

enum class CheckConnectStatus { NotWork, CheckStart, ShowingErrNetwork, ShowingBackToHome };

void Initialize();
void RegistReqLoadResources();
void GameUpdate();

void ReqCheckConnect();
CheckConnectStatus GetCheckConnectStatus();
ConnectError GetCheckConnectResult();

// The busy sign; it lies over every page.
void ReqShowConnecting();
void ReqHideConnecting();

}  // namespace Network::NetworkManager
