#pragma once

#include <string>
#include <vector>

#include "engine/device/services.h"

// What stands in for the outside services: each keeps what it was told and answers as it is set. Untouched
// they behave like a device where everything works and nobody has to be asked for consent.
//
//     recorded_services::Ads().outcome = RecordedAds::Outcome::Skipped;

namespace engine {

class RecordedConsent : public ConsentService {
public:
    PrivacyOptionsStatus status = PrivacyOptionsStatus::NotRequired;
    ServiceError error;  // what every call ends with
    int updates = 0;
    int forms_shown = 0;
    int privacy_forms_shown = 0;

    void UpdateInformation(bool under_age_of_consent, ServiceAnswer answer) override;
    PrivacyOptionsStatus PrivacyOptions() const override { return status; }
    void LoadAndShowForm(ServiceAnswer dismissed) override;
    void ShowPrivacyOptionsForm(ServiceAnswer dismissed) override;
};

class RecordedAds : public AdsService {
public:
    enum class Outcome { Earned, Skipped, FailedToShow, NoAd, Slow, NeverInitialised };
    using LoadAnswer = Callback<void(std::shared_ptr<RewardedAd>, const ServiceError&)>;

    Outcome outcome = Outcome::Earned;
    AdRequestConfiguration configuration;
    float volume = 1.0f;
    std::vector<std::string> loaded_units;
    int shown = 0;
    std::vector<std::string> privacy_settings;  // "first do-not-sell: false", in the order of the calls
    std::vector<LoadAnswer> slow_loads;         // what was asked for while the outcome was Slow

    void SetRequestConfiguration(const AdRequestConfiguration& wanted) override { configuration = wanted; }
    void Initialise(Callback<void()> done) override;
    void SetApplicationVolume(float wanted) override { volume = wanted; }
    void LoadRewarded(const std::string& unit_id, LoadAnswer answer) override;
    void AnswerSlowLoad();  // the oldest, by the present outcome
    void SetFirstDoNotSell(bool do_not_sell) override;
    void SetFirstHasUserConsent(bool has_consent) override;
    void SetSecondConsent(const std::string& key, bool consent) override;
    void SetThirdCcpaStatus(bool consent) override;
    void SetThirdGdprStatus(bool consent, const std::string& message_version) override;
};

class RecordedAnalytics : public AnalyticsService {
public:
    struct LoggedEvent {
        std::string name;
        std::vector<std::pair<std::string, std::string>> parameters;
        friend bool operator==(const LoggedEvent&, const LoggedEvent&) = default;
    };

    DependencyStatus dependencies = DependencyStatus::Available;
    bool collection_enabled = true;
    std::vector<std::pair<ConsentType, bool>> consent;
    std::vector<LoggedEvent> events;  // only what was logged while collection was on

    Task<DependencyStatus> CheckDependencies() override;
    void SetCollectionEnabled(bool enabled) override { collection_enabled = enabled; }
    void SetConsent(std::span<const std::pair<ConsentType, bool>> granted) override;
    void LogEvent(std::string_view name, std::span<const Parameter> parameters) override;
};

class RecordedStoreReview : public StoreReviewService {
public:
    ServiceError error;  // what a request ends with
    int requested = 0;
    int launched = 0;

    void RequestFlow(Callback<void(const ServiceError&, const std::string& token)> answer) override;
    void LaunchFlow(const std::string& token, Callback<void()> done) override;
};

namespace recorded_services {

RecordedConsent& Consent();
RecordedAds& Ads();
RecordedAnalytics& Analytics();
RecordedStoreReview& StoreReview();

}  // namespace recorded_services

}  // namespace engine
