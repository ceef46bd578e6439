/*
 * Runs one rewarded ad from the request to its result, as a small state machine kept in s_state.
 * ShowReward silences the game, registers an input mask and starts the ad; the service answers
 * through PlayRewardAdsCallBack, which either ends the run or opens the error popup. GameUpdate
 * has to be called every frame, since it drives the service and reads what the player answers to
 * the popups. Callers poll the status, and the result is final once that is Notwork again. The
 * service itself is set up only when the boot resources have loaded.
 */
#include "game/services/ads/ads_manager.h"

#include "catalogue/dev_asset.h"
#include "engine/base/run_static.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/popups/popup_window_manager.h"
#include "game/services/network/network_manager.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/resources/resident_resource_manager.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

namespace Ads::AdsManager {

using Game::Common::InputCheckData;
using kvatRsrc::DevAsset::eID::AdsSetting;
using Popup::PopupWindowManager::eKIND;
using Popup::PopupWindowManager::eRESULT;
namespace GameInputManager = Game::Common::GameInputManager;
namespace NetworkManager = Network::NetworkManager;
namespace PopupWindowManager = Popup::PopupWindowManager;
namespace ResourceManager = kvatMiddle::ResourceManager;
namespace Service = kvatMiddle::Ads::AdsManager;

namespace {

struct State {
    RewardStatus rewardStatus = RewardStatus::Notwork;
    // Outlives the run, so that it can still be read when the status is back at Notwork.
    eREWARD_RESULT rewardResult = eREWARD_RESULT::NONE;
    // Kept from ShowReward on, because the same object is needed to take the mask away again.
    engine::Ref<InputCheckData> inputMask;
    bool isSoundMask = false;
};
engine::RunStatic<State> s_state;

// Sound effects are stopped, not paused, so ResumeSounds has no counterpart for them.
void PauseSounds() {
    SoundManager::PauseBGM();
    SoundManager::PauseENV();
    SoundManager::PauseMovieBGM();
    SoundManager::PauseVoice();
    SoundManager::StopSE();
    s_state->isSoundMask = true;
}

void ResumeSounds() {
    SoundManager::ResumeBGM();
    SoundManager::ResumeENV();
    SoundManager::ResumeMovieBGM();
    SoundManager::ResumeVoice();
    s_state->isSoundMask = false;
}

// The answer may come inside of the request, so all else has to be set before.
void PlayRewardAds() {
    NetworkManager::ReqShowConnecting();
    s_state->rewardResult = eREWARD_RESULT::NONE;
    s_state->rewardStatus = RewardStatus::PlayingAds;
    Service::ShowReward();
}

void PlayRewardAdsCallBack(eREWARD_RESULT result) {
    // Only the first answer to a request counts: it moves the status away from PlayingAds, and a
    // second one would end here.
    if (s_state->rewardStatus != RewardStatus::PlayingAds) {
        return;
    }
    s_state->rewardResult = result;
    NetworkManager::ReqHideConnecting();
    if (result == eREWARD_RESULT::FAIL) {
        // The mask and the silence stay, because a retry goes straight to PlayRewardAds, which
        // sets up neither.
        PopupWindowManager::Show(eKIND::ERROR_NETWORK);
        s_state->rewardStatus = RewardStatus::ErrorPopup;
    } else {
        GameInputManager::RemoveInputData(s_state->inputMask.get());
        ResumeSounds();
        s_state->rewardStatus = RewardStatus::Notwork;
    }
}

void WaitForRetry() {
    switch (PopupWindowManager::GetResult(eKIND::ERROR_NETWORK)) {
        case eRESULT::RETRY:
            PlayRewardAds();
            break;
        case eRESULT::CANCEL:
            // Touch comes back now, the sound only after the next popup is confirmed. The result
            // stays FAIL, so the caller finds no reward at the end.
            GameInputManager::RemoveInputData(s_state->inputMask.get());
            PopupWindowManager::Show(eKIND::REWARD_NOT_RECEIVE);
            s_state->rewardStatus = RewardStatus::NotReceivePopup;
            break;
        default:
            break;
    }
}

void WaitForConfirmation() {
    if (PopupWindowManager::GetResult(eKIND::REWARD_NOT_RECEIVE) == eRESULT::OK) {
        ResumeSounds();
        s_state->rewardStatus = RewardStatus::Notwork;
    }
}

void OnEndBootResourceLoaded() {
    const auto setting = std::dynamic_pointer_cast<engine::DataAsset>(ResourceManager::GetLoadedResource(AdsSetting));
    Service::Initialize(setting.get());
    Service::SetRewardEventCallBack(&PlayRewardAdsCallBack);
}

}  // namespace

void Initialize() {
    *s_state = {};
}

void RegistReqLoadResources() {
    using Resource::ResidentResouceManager::Tag;
    ResourceManager::RegistCollectResource(AdsSetting, Tag::Boot);
    Resource::ResidentResouceManager::AddLoadEndCallback(Tag::Boot, &OnEndBootResourceLoaded);
}

void GameUpdate() {
    // Comes before the switch, so an answer that arrives during this call is already handled in
    // the same frame.
    Service::CallUpdate();
    switch (s_state->rewardStatus) {
        case RewardStatus::Notwork:
        case RewardStatus::PlayingAds:
            break;
        case RewardStatus::ErrorPopup:
            WaitForRetry();
            break;
        case RewardStatus::NotReceivePopup:
            WaitForConfirmation();
            break;
    }
}

void ShowReward(bool isForcePlay) {
    if (!IsEnableReward() && !isForcePlay) {
        // A refused request has to look like a finished one without reward; otherwise the caller
        // could read the result of an earlier ad.
        s_state->rewardResult = eREWARD_RESULT::NONE;
        s_state->rewardStatus = RewardStatus::Notwork;
        return;
    }
    GameInputManager::RefreshTouch();
    PauseSounds();
    s_state->inputMask = GameInputManager::RegistInputData(InputCheckData::ePRIORITY::FRONTMOST);
    PlayRewardAds();
}

RewardStatus GetRewardAdsStatus() {
    return s_state->rewardStatus;
}

eREWARD_RESULT GetRewardAdsResult() {
    return s_state->rewardResult;
}

bool IsNowSoundMask() {
    return s_state->isSoundMask;
}

}  // namespace Ads::AdsManager
