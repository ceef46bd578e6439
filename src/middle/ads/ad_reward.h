#pragma once

#include <memory>
#include <string>

#include "engine/device/services.h"

namespace kvatMiddle::Ads {

// Keeps one rewarded ad loaded, and shows it when it is asked for. Whoever asks hears CLOSED or FAIL.
class AdReward final : public engine::Tracked {
public:
    enum class eEVENT_LIST {
        SHOW_END,  // the reward is earned; the ad is still on the screen
        CLOSED,
        FAIL,
    };
    using EventCallback = engine::Callback<void(eEVENT_LIST)>;

    AdReward(std::string unit_id, EventCallback callback)
        : m_UnitId(std::move(unit_id)), m_EventCallback(std::move(callback)) {}

    void LoadStart();
    void ReqShow();
    void Update();

private:
    enum class eSTEP_LIST { NONE, LOADING, LOADEND, SHOW, WAIT, RELOAD, FAIL };

    void OnLoadEnd(std::shared_ptr<engine::RewardedAd> ad, const engine::ServiceError& error);
    void OnLoadFailed();
    void Show();
    void OnEarned(const engine::AdReward&) { m_EventCallback(eEVENT_LIST::SHOW_END); }
    void OnClosed() { m_IsClosed = true; }
    void OnFailedToShow(const std::string&) { Fail(); }
    void Fail();

    const std::string m_UnitId;
    const EventCallback m_EventCallback;
    std::shared_ptr<engine::RewardedAd> m_Ad;
    eSTEP_LIST m_eStep = eSTEP_LIST::NONE;
    int m_RetryNum = 0;           // loads that have failed in a row
    float m_RetryTime = 0.0f;     // until the next one, in seconds
    float m_TimeoutCount = 0.0f;  // since the last request
    bool m_IsShowStart = false;   // somebody waits for the ad
    // For the next update.
    bool m_IsClosed = false;
    bool m_IsFail = false;
};

}  // namespace kvatMiddle::Ads
