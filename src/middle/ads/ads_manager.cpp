/*
 * Connects the game with the ad service and turns the events of AdReward into one result for each
 * show. Initialize comes first and reads the settings, then SetPersonalSetting passes on the
 * consent and starts the service. Once the service has reported back, CallUpdate begins the first
 * load and from then on drives the ad. All of this shares one state, which Initialize resets.
 */
#include "middle/ads/ads_manager.h"

#include <algorithm>
#include <iterator>
#include <sstream>
#include <string>
#include <vector>

#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "engine/device/services.h"
#include "middle/ads/ad_reward.h"

namespace kvatMiddle::Ads::AdsManager {

using AgreementManager::eCOUNTRY_LIST;
using eEVENT_LIST = AdReward::eEVENT_LIST;

namespace {

enum class eSTEP_LIST { NONE, AGREE_WAIT, START, MAIN };

struct State {
    eSTEP_LIST step = eSTEP_LIST::NONE;
    std::vector<std::string> test_devices;
    engine::Owned<AdReward> reward;  // none while the settings don't want such ads
    engine::Callback<void(eREWARD_RESULT)> reward_callback;
    bool is_reward_earned = false;  // in the present show
    bool is_service_ready = false;
};
engine::RunStatic<State> s_state;

// "[one, two]"
std::vector<std::string> ReadList(std::string text) {
    // With brackets and commas turned into spaces, the stream splits the text at white space:
    // "[one, two]" gives "one" and "two". An empty text or "[]" gives an empty list.
    std::ranges::replace_if(
        text, [](char c) { return c == '[' || c == ',' || c == ']'; }, ' ');
    std::istringstream words(text);
    return {std::istream_iterator<std::string>(words), {}};
}

void RewardEventCallback(eEVENT_LIST event) {
    switch (event) {
        case eEVENT_LIST::SHOW_END:
            engine::log::Write("RewardEventCallback:SHOW_END");
            // Only noted here. The result waits for CLOSED, which makes it SHOW with this flag and
            // SKIP without.
            s_state->is_reward_earned = true;
            break;
        case eEVENT_LIST::CLOSED:
            engine::log::Write("RewardEventCallback:CLOSED");
            s_state->reward_callback(s_state->is_reward_earned ? eREWARD_RESULT::SHOW : eREWARD_RESULT::SKIP);
            break;
        case eEVENT_LIST::FAIL:
            engine::log::Write("RewardEventCallback:FAIL");
            s_state->reward_callback(eREWARD_RESULT::FAIL);
            break;
    }
}

// The countries are sorted by this age; those that a limit is named after have the one before.
int FirstAdultAge(eCOUNTRY_LIST country) {
    // The highest limit is tested first, and all but that one leave out the limit itself. CZECH
    // equals OVER14, so it passes only the test against OVER13 and gets 14, while GREECE right
    // behind it gets 15.
    return country >= eCOUNTRY_LIST::OVER18  ? 18
           : country > eCOUNTRY_LIST::OVER15 ? 16
           : country > eCOUNTRY_LIST::OVER14 ? 15
           : country > eCOUNTRY_LIST::OVER13 ? 14
                                             : 13;
}

void OnServiceReady() {
    engine::log::Write("===========================OnMobileAdsInitialized");
    s_state->is_service_ready = true;
}

}  // namespace

// The reset also drops the reward callback, so SetRewardEventCallBack has to come after this call.
// After a repeated call, SetPersonalSetting is needed again before ads can load.
void Initialize(const engine::DataAsset* setting) {
    *s_state = {};
    s_state->step = eSTEP_LIST::AGREE_WAIT;
    if (setting == nullptr) {
        return;
    }
    const auto value = [setting](const char* name) {
        const auto found = setting->values.find(name);
        return found != setting->values.end() ? found->second : std::string();
    };
    s_state->test_devices = ReadList(value("_TestDeviceList"));
    if (value("_IsUseReward") == "yes") {
        s_state->reward = engine::Make<AdReward>(value("_RewardID_android"), &RewardEventCallback);
    }
}

void SetPersonalSetting(bool isAgree, eCOUNTRY_LIST eCountry, int age) {
    engine::AdsService& service = engine::services::Ads();
    // At 15 a player counts as a child in GERMANY, where the limit is 16, but not in CZECH, where
    // it is 14. For a child is_consent stays false even if isAgree is true.
    const bool is_child = age < FirstAdultAge(eCountry);
    const bool is_consent = isAgree && !is_child;
    if (eCountry == eCOUNTRY_LIST::USA) {
        service.SetFirstDoNotSell(!isAgree);
        service.SetSecondConsent("privacy.consent", is_consent);
        service.SetThirdCcpaStatus(is_consent);
    } else {
        service.SetFirstHasUserConsent(isAgree);
        service.SetSecondConsent("gdpr.consent", is_consent);
        service.SetThirdGdprStatus(is_consent, "v1.0.0");
    }

    // Only the first call after Initialize starts the service; later ones just pass on the
    // consent. The configuration is set before Initialise, so that the service starts with it.
    if (s_state->step == eSTEP_LIST::AGREE_WAIT) {
        s_state->step = eSTEP_LIST::START;
        engine::log::Write("AdsCheck : CallInit");
        service.SetRequestConfiguration({.child_directed = is_child, .test_devices = s_state->test_devices});
        service.Initialise(&OnServiceReady);
    }
}

void CallUpdate() {
    if (!s_state->reward || !s_state->is_service_ready) {
        return;
    }
    // The first call with a ready service only starts the load; Update runs from the next call on.
    if (s_state->step == eSTEP_LIST::START) {
        s_state->reward->LoadStart();
        s_state->step = eSTEP_LIST::MAIN;
    } else {
        s_state->reward->Update();
    }
}

void SetRewardEventCallBack(engine::Callback<void(eREWARD_RESULT)> callback) {
    s_state->reward_callback = std::move(callback);
}

void ShowReward() {
    // Cleared for each request, or a reward earned in an earlier show would turn a SKIP into a
    // SHOW.
    s_state->is_reward_earned = false;
    if (s_state->reward && s_state->is_service_ready) {
        s_state->reward->ReqShow();
    } else {
        // The caller gets this answer before ShowReward returns.
        RewardEventCallback(eEVENT_LIST::FAIL);
    }
}

void SetVolume(float vol) {
    engine::services::Ads().SetApplicationVolume(vol);
}

}  // namespace kvatMiddle::Ads::AdsManager
