/*
 * Checks the connection on request, asks the player what to do if there is none, and shows the
 * busy sign. Requests only set values in s_state; GameUpdate does the check, reads the popups and
 * removes the sign, so it has to run every frame. A check goes from CheckStart to NotWork, by way
 * of the two popups if it fails, and may go round several times. The error is to be read only when
 * the status is NotWork.
 */
#include "game/services/network/network_manager.h"

#include "catalogue/rsrc_template.h"
#include "engine/base/run_static.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/popups/popup_window_manager.h"
#include "game/services/ads/ads_manager.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/resources/resident_resource_manager.h"
#include "middle/resource/resource_manager.h"

namespace Network::NetworkManager {

using kvatRsrc::RsrcTemplate::eID::prf30sysbusy;
using Popup::PopupWindowManager::eKIND;
using Popup::PopupWindowManager::eRESULT;
namespace HierarchyObjectManager = HierarchyObject::HierarchyObjectManager;
namespace PopupWindowManager = Popup::PopupWindowManager;

namespace {

struct State {
    CheckConnectStatus status = CheckConnectStatus::NotWork;
    ConnectError error = ConnectError::None;
    engine::Ref<engine::SceneObject> connecting;
    // True only while `connecting` holds an object, so GameUpdate can destroy it without looking.
    bool hides_connecting = false;
};
engine::RunStatic<State> s_state;

bool NeedsConnection() {
    return Ads::AdsManager::IsEnableBanner() || Ads::AdsManager::IsEnableInterstitial() ||
           Ads::AdsManager::IsEnableReward();
}

void Check() {
    s_state->error = kvatMiddle::NetWork::Network::IsConnectNetwork();
    // Without ads a missing connection is no error: whatever was measured is replaced by None, and
    // no popup opens.
    if (!NeedsConnection()) {
        s_state->error = ConnectError::None;
    }
    if (s_state->error == ConnectError::None) {
        s_state->status = CheckConnectStatus::NotWork;
    } else {
        PopupWindowManager::Show(eKIND::ERROR_NETWORK);
        s_state->status = CheckConnectStatus::ShowingErrNetwork;
    }
}

void WaitForRetry() {
    switch (PopupWindowManager::GetResult(eKIND::ERROR_NETWORK)) {
        case eRESULT::RETRY:
            // The check itself runs in the next update. If it fails again, the same popup comes
            // back.
            s_state->status = CheckConnectStatus::CheckStart;
            break;
        case eRESULT::CANCEL:
            PopupWindowManager::Show(eKIND::BACK_TO_HOME2);
            s_state->status = CheckConnectStatus::ShowingBackToHome;
            break;
        default:
            break;
    }
}

// OK ends the check with the error still set, CANCEL checks once more. So the player leaves this
// loop either with a connection or by agreeing to go home.
void WaitForWayHome() {
    switch (PopupWindowManager::GetResult(eKIND::BACK_TO_HOME2)) {
        case eRESULT::OK:
            s_state->status = CheckConnectStatus::NotWork;  // whoever asked sees the error, and leads home
            break;
        case eRESULT::CANCEL:
            s_state->status = CheckConnectStatus::CheckStart;
            break;
        default:
            break;
    }
}

}  // namespace

void Initialize() {
    *s_state = {};
}

void RegistReqLoadResources() {
    kvatMiddle::ResourceManager::RegistCollectResource(prf30sysbusy, Resource::ResidentResouceManager::Tag::Boot);
}

void GameUpdate() {
    switch (s_state->status) {
        case CheckConnectStatus::NotWork:
            break;
        case CheckConnectStatus::CheckStart:
            Check();
            break;
        case CheckConnectStatus::ShowingErrNetwork:
            WaitForRetry();
            break;
        case CheckConnectStatus::ShowingBackToHome:
            WaitForWayHome();
            break;
    }
    // The sign is removed here and not in ReqHideConnecting, so a hide followed by a show before
    // this point keeps the same object instead of building a new one.
    if (s_state->hides_connecting) {
        HierarchyObjectManager::DestroySceneObject(s_state->connecting.get());
        s_state->connecting = nullptr;
        s_state->hides_connecting = false;
    }
}

// Until the next update the old error is still stored, so callers have to wait for the status
// before they read the result.
void ReqCheckConnect() {
    s_state->status = CheckConnectStatus::CheckStart;
}

CheckConnectStatus GetCheckConnectStatus() {
    return s_state->status;
}

ConnectError GetCheckConnectResult() {
    return s_state->error;
}

void ReqShowConnecting() {
    s_state->hides_connecting = false;  // the last to ask wins
    // Asking twice creates one sign only; there is no count, so a single hide takes it away for
    // everybody.
    if (!s_state->connecting) {
        s_state->connecting = HierarchyObjectManager::CreateSceneObject(prf30sysbusy, Page::PageID::None);
    }
}

void ReqHideConnecting() {
    // Without a sign there is nothing to hide, and the flag stays false.
    s_state->hides_connecting = s_state->connecting != nullptr;
}

}  // namespace Network::NetworkManager
