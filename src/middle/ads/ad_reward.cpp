/*
 * Takes a rewarded ad through loading, showing and closing as a machine of steps that Update
 * drives. Callbacks for a load, a close or a failed show only change steps and flags, and Update
 * then shows the ad, runs the waits and passes on CLOSED and FAIL. The earned reward is passed on
 * at once. A request is therefore answered only while Update keeps being called.
 */
#include "middle/ads/ad_reward.h"

#include <utility>

#include "engine/base/log.h"
#include "engine/run/clock.h"

namespace kvatMiddle::Ads {

using engine::Bind;

namespace {

constexpr float TimeoutSec = 60.0f;
constexpr float kRetrySec = 10.0f;
constexpr int kMostFailures = 6;

}  // namespace

void AdReward::LoadStart() {
    // ReqShow relies on this: a loaded ad stays as it is, and the next Update shows it.
    if (m_eStep == eSTEP_LIST::LOADING || m_eStep == eSTEP_LIST::LOADEND) {
        return;
    }
    if (m_Ad != nullptr) {
        std::exchange(m_Ad, nullptr)->Destroy();
    }
    engine::log::Write("Loading the rewarded ad.");
    m_eStep = eSTEP_LIST::LOADING;
    engine::services::Ads().LoadRewarded(m_UnitId, Bind(this, &AdReward::OnLoadEnd));
}

void AdReward::OnLoadEnd(std::shared_ptr<engine::RewardedAd> ad, const engine::ServiceError& error) {
    if (m_eStep == eSTEP_LIST::LOADEND || m_eStep == eSTEP_LIST::SHOW) {  // another load was faster
        if (ad != nullptr) {
            ad->Destroy();
        }
        return;
    }
    if (ad == nullptr || error) {
        engine::log::Write("Rewarded ad failed to load an ad with error : " + error.value_or(""),
                           engine::LogKind::Error);
        OnLoadFailed();
        return;
    }
    engine::log::Write("Rewarded ad loaded with response : " + ad->ResponseInformation());
    ad->closed.Add(Bind(this, &AdReward::OnClosed));
    ad->failed_to_show.Add(Bind(this, &AdReward::OnFailedToShow));
    m_Ad = std::move(ad);
    m_RetryNum = 0;
    m_eStep = eSTEP_LIST::LOADEND;
}

// Whoever waits is told at once. Otherwise there is time to try again.
void AdReward::OnLoadFailed() {
    // The flag is tested first, so a failure that answers a request isn't counted. Otherwise
    // failures one to five each lead to a wait of 10 seconds, and the sixth ends in Fail. Only a
    // successful load sets the count back.
    if (std::exchange(m_IsShowStart, false) || ++m_RetryNum >= kMostFailures) {
        Fail();
    } else {
        m_RetryTime = kRetrySec;
        m_eStep = eSTEP_LIST::WAIT;
    }
}

void AdReward::Fail() {
    m_IsFail = true;
    m_eStep = eSTEP_LIST::FAIL;
}

void AdReward::ReqShow() {
    // A request that joins a running load still gets the full 60 seconds.
    m_TimeoutCount = 0.0f;
    m_IsShowStart = true;
    m_IsFail = false;  // of a load that nobody waited for
    LoadStart();
}

void AdReward::Update() {
    switch (m_eStep) {
        case eSTEP_LIST::LOADING:
            m_TimeoutCount += engine::clock::FrameTime();
            if (m_IsShowStart && m_TimeoutCount > TimeoutSec) {
                m_IsShowStart = false;  // an ad that comes later is for the next request
                Fail();
            }
            break;
        case eSTEP_LIST::LOADEND:
            if (m_IsShowStart) {
                Show();
            }
            break;
        case eSTEP_LIST::WAIT:
            m_RetryTime -= engine::clock::FrameTime();
            if (m_RetryTime < 0.0f) {
                m_eStep = eSTEP_LIST::RELOAD;
            }
            break;
        case eSTEP_LIST::RELOAD:
            LoadStart();
            // Left at LOADING, the step would turn away the LoadStart of a later ReqShow. Two
            // loads may then run at once, and OnLoadEnd destroys the second ad.
            m_eStep = eSTEP_LIST::FAIL;  // a request doesn't wait for this load, but starts one of its own
            break;
        case eSTEP_LIST::NONE:
        case eSTEP_LIST::SHOW:
        case eSTEP_LIST::FAIL:
            break;
    }

    // Cleared before the callback runs, so that the callback may call ReqShow itself. The
    // LoadStart below then finds that load running and does nothing.
    if (std::exchange(m_IsClosed, false)) {
        m_EventCallback(eEVENT_LIST::CLOSED);
        LoadStart();
    }
    if (std::exchange(m_IsFail, false)) {
        m_EventCallback(eEVENT_LIST::FAIL);
    }
}

void AdReward::Show() {
    m_IsShowStart = false;
    // Set before the ad is shown, so that a failure reported inside of the call can still replace
    // it with FAIL. m_Ad isn't null here, as LOADEND is entered only together with an ad.
    m_eStep = eSTEP_LIST::SHOW;
    m_Ad->Show(Bind(this, &AdReward::OnEarned));
}

}  // namespace kvatMiddle::Ads
