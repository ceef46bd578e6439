#include "engine/device/recorded_services.h"

#include <memory>
#include <utility>

#include "engine/base/run_static.h"
#include "engine/device/device.h"

namespace engine {

namespace {

RunStatic<RecordedConsent> s_consent;
RunStatic<RecordedAds> s_ads;
RunStatic<RecordedAnalytics> s_analytics;
RunStatic<RecordedStoreReview> s_store_review;

void AnswerError(ServiceAnswer answer, const ServiceError& error) {
    device::AnswerLater([answer = std::move(answer), error] { answer(error); });
}

std::string OnOrOff(bool value) {
    return value ? "true" : "false";
}

// Opens in the next frame, pays in the one after, then closes.
class RecordedAd : public RewardedAd, public std::enable_shared_from_this<RecordedAd> {
public:
    std::string ResponseInformation() const override { return "stand-in"; }

    void Show(Callback<void(const AdReward&)> earned) override {
        ++s_ads->shown;
        earned_ = std::move(earned);
        if (s_ads->outcome == RecordedAds::Outcome::FailedToShow) {
            Then([](RecordedAd& ad) { ad.failed_to_show.Raise("the stand-in was told to fail"); });
            return;
        }
        Then([](RecordedAd& ad) {
            ad.opened.Raise();
            ad.Then([](RecordedAd& shown) { shown.Finish(); });
        });
    }

    void Destroy() override { destroyed_ = true; }

private:
    void Then(void (*step)(RecordedAd&)) {
        device::AnswerLater([ad = shared_from_this(), step] {
            if (!ad->destroyed_) {
                step(*ad);
            }
        });
    }

    void Finish() {
        if (s_ads->outcome == RecordedAds::Outcome::Earned) {
            earned_(AdReward{"reward", 1.0});
        }
        closed.Raise();
    }

    Callback<void(const AdReward&)> earned_;
    bool destroyed_ = false;
};

void AnswerLoad(RecordedAds::LoadAnswer answer) {
    device::AnswerLater([answer = std::move(answer)] {
        if (s_ads->outcome == RecordedAds::Outcome::NoAd) {
            answer(nullptr, "no ad to show");
        } else {
            answer(std::make_shared<RecordedAd>(), std::nullopt);
        }
    });
}

}  // namespace

const EnumType& EnumTypeOf(PrivacyOptionsStatus) {
    static constexpr EnumName kNames[] = {{"Unknown", 0}, {"NotRequired", 1}, {"Required", 2}};
    static constexpr EnumType kType{"PrivacyOptionsStatus", kNames};
    return kType;
}

void RecordedConsent::UpdateInformation(bool, ServiceAnswer answer) {
    ++updates;
    AnswerError(std::move(answer), error);
}

void RecordedConsent::LoadAndShowForm(ServiceAnswer dismissed) {
    ++forms_shown;
    AnswerError(std::move(dismissed), error);
}

void RecordedConsent::ShowPrivacyOptionsForm(ServiceAnswer dismissed) {
    ++privacy_forms_shown;
    AnswerError(std::move(dismissed), error);
}

void RecordedAds::Initialise(Callback<void()> done) {
    if (outcome != Outcome::NeverInitialised) {
        device::AnswerLater(std::move(done));
    }
}

void RecordedAds::LoadRewarded(const std::string& unit_id, LoadAnswer answer) {
    loaded_units.push_back(unit_id);
    if (outcome == Outcome::Slow) {
        slow_loads.push_back(std::move(answer));
    } else {
        AnswerLoad(std::move(answer));
    }
}

void RecordedAds::AnswerSlowLoad() {
    AnswerLoad(slow_loads.at(0));
    slow_loads.erase(slow_loads.begin());
}

void RecordedAds::SetFirstDoNotSell(bool do_not_sell) {
    privacy_settings.push_back("first do-not-sell: " + OnOrOff(do_not_sell));
}

void RecordedAds::SetFirstHasUserConsent(bool has_consent) {
    privacy_settings.push_back("first has-user-consent: " + OnOrOff(has_consent));
}

void RecordedAds::SetSecondConsent(const std::string& key, bool consent) {
    privacy_settings.push_back("second " + key + ": " + OnOrOff(consent));
}

void RecordedAds::SetThirdCcpaStatus(bool consent) {
    privacy_settings.push_back("third ccpa: " + OnOrOff(consent));
}

void RecordedAds::SetThirdGdprStatus(bool consent, const std::string& message_version) {
    privacy_settings.push_back("third gdpr " + message_version + ": " + OnOrOff(consent));
}

Task<DependencyStatus> RecordedAnalytics::CheckDependencies() {
    TaskSource<DependencyStatus> checked;
    device::AnswerLater([checked, status = dependencies]() mutable { checked.End(status); });
    return checked.task();
}

void RecordedAnalytics::SetConsent(std::span<const std::pair<ConsentType, bool>> granted) {
    consent.assign(granted.begin(), granted.end());
}

void RecordedAnalytics::LogEvent(std::string_view name, std::span<const Parameter> parameters) {
    if (collection_enabled) {
        events.push_back({std::string(name), {parameters.begin(), parameters.end()}});
    }
}

void RecordedStoreReview::RequestFlow(Callback<void(const ServiceError&, const std::string& token)> answer) {
    ++requested;
    device::AnswerLater([answer = std::move(answer), error = error] { answer(error, error ? "" : "review"); });
}

void RecordedStoreReview::LaunchFlow(const std::string&, Callback<void()> done) {
    ++launched;
    device::AnswerLater(std::move(done));
}

namespace recorded_services {

RecordedConsent& Consent() {
    return *s_consent;
}
RecordedAds& Ads() {
    return *s_ads;
}
RecordedAnalytics& Analytics() {
    return *s_analytics;
}
RecordedStoreReview& StoreReview() {
    return *s_store_review;
}

}  // namespace recorded_services

namespace services {

ConsentService& Consent() {
    return *s_consent;
}
AdsService& Ads() {
    return *s_ads;
}
AnalyticsService& Analytics() {
    return *s_analytics;
}
StoreReviewService& StoreReview() {
    return *s_store_review;
}

}  // namespace services

}  // namespace engine
