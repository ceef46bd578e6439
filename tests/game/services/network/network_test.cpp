/*
 * Checks the network manager's connection test and its busy sign, both of which are asked for by a
 * request and then followed over stepped frames. Results are read after a Step, except where the
 * state before it is the point.
 */
#include "game/services/network/network_manager.h"

#include "engine/device/device.h"
#include "tests/game/system/system_test.h"

namespace NetworkManager = Network::NetworkManager;
using engine::device::Reachability;
using NetworkManager::CheckConnectStatus;
using NetworkManager::ConnectError;

TEST_F(PageTest, WithoutAdsNoConnectionIsNeeded) {
    BootTo(PageID::Agreement);
    // The device has no network and the low-level query says so, yet the manager's own check ends
    // as NotWork without an error.
    engine::device::Data().ask_reachability = [] { return Reachability::None; };
    EXPECT_EQ(kvatMiddle::NetWork::Network::IsConnectNetwork(), ConnectError::NotConnect);
    NetworkManager::ReqCheckConnect();
    EXPECT_EQ(NetworkManager::GetCheckConnectStatus(), CheckConnectStatus::CheckStart);
    Step();
    EXPECT_EQ(NetworkManager::GetCheckConnectStatus(), CheckConnectStatus::NotWork);
    EXPECT_EQ(NetworkManager::GetCheckConnectResult(), ConnectError::None);
}

TEST_F(PageTest, OneBusySignIsShownAtATime) {
    BootTo(PageID::Agreement);
    const auto count = [] {
        std::size_t signs = 0;
        for (const engine::SceneObject* root : engine::world::AllRoots()) {
            signs += root->FindAllBelow("prf30sysbusy").size();
        }
        return signs;
    };
    // A hide with nothing on screen must not swallow the shows that follow.
    NetworkManager::ReqHideConnecting();
    NetworkManager::ReqShowConnecting();
    NetworkManager::ReqShowConnecting();
    Step();
    EXPECT_EQ(count(), 1u);
    // Hiding and showing within one frame must leave one sign, neither none nor two.
    NetworkManager::ReqHideConnecting();
    NetworkManager::ReqShowConnecting();
    Step();
    EXPECT_EQ(count(), 1u);
    NetworkManager::ReqHideConnecting();
    Step(2);
    EXPECT_EQ(count(), 0u);
}
