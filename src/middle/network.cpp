/*
 * Translates the device's reachability into a ConnectError and logs each check with its outcome;
 * both kinds of connection count as None, which means no error.
 */
#include "middle/network.h"

#include "engine/base/log.h"
#include "engine/device/device.h"

namespace kvatMiddle::NetWork::Network {

ConnectError IsConnectNetwork() {
    using engine::device::Reachability;
    engine::log::Write("ネットワーク接続チェック");
    switch (engine::device::NetworkReachability()) {
        case Reachability::CarrierNetwork:
            engine::log::Write("キャリアネットワークに接続");
            return ConnectError::None;
        case Reachability::LocalNetwork:
            engine::log::Write("Wi-Fiネットワークに接続");
            return ConnectError::None;
        case Reachability::None:
            engine::log::Write("ネットワーク接続無し");
            return ConnectError::NotConnect;
        // Goes on to the Unknown result below, where a value without a case ends up too.
        case Reachability::Other:
            break;
    }
    engine::log::Write("ネットワーク接続チェック？？？");
    return ConnectError::Unknown;
}

}  // namespace kvatMiddle::NetWork::Network
