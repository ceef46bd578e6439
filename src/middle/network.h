#pragma once

// Whether the device reaches the outside.
namespace kvatMiddle::NetWork::Network {

enum class ConnectError { None, NotConnect, Unknown };

ConnectError IsConnectNetwork();

}  // namespace kvatMiddle::NetWork::Network
