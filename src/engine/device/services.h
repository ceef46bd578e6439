#pragma once

#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/base/callback.h"
#include "engine/base/enum_key.h"
#include "engine/base/task.h"

// The outside services of a mobile game. None of them exists here: recorded_services.h has what stands in.

namespace engine {

using ServiceError = std::optional<std::string>;
using ServiceAnswer = Callback<void(const ServiceError&)>;

enum class PrivacyOptionsStatus { Unknown = 0, NotRequired = 1, Required = 2 };
const EnumType& EnumTypeOf(PrivacyOptionsStatus);

class ConsentService {
public:
    virtual ~ConsentService() = default;
    virtual void UpdateInformation(bool under_age_of_consent, ServiceAnswer answer) = 0;
    virtual PrivacyOptionsStatus PrivacyOptions() const = 0;
    virtual void LoadAndShowForm(ServiceAnswer dismissed) = 0;
    virtual void ShowPrivacyOptionsForm(ServiceAnswer dismissed) = 0;
};

struct AdReward {
    std::string type;
    double amount = 0.0;
};

class RewardedAd {
public:
    virtual ~RewardedAd() = default;
    virtual std::string ResponseInformation() const = 0;
    virtual void Show(Callback<void(const AdReward&)> earned) = 0;
    virtual void Destroy() = 0;

    Event<> opened;
    Event<> closed;
    Event<const std::string&> failed_to_show;
};

struct AdRequestConfiguration {
    bool child_directed = false;
    std::vector<std::string> test_devices;
};

class AdsService {
public:
    virtual ~AdsService() = default;
    virtual void SetRequestConfiguration(const AdRequestConfiguration& configuration) = 0;
    virtual void Initialise(Callback<void()> done) = 0;
    virtual void SetApplicationVolume(float volume) = 0;
    // Answers an ad or an error.
    virtual void LoadRewarded(const std::string& unit_id,
                              Callback<void(std::shared_ptr<RewardedAd>, const ServiceError&)> answer) = 0;

    // Privacy settings of the three networks behind the service.
    virtual void SetFirstDoNotSell(bool do_not_sell) = 0;
    virtual void SetFirstHasUserConsent(bool has_consent) = 0;
    virtual void SetSecondConsent(const std::string& key, bool consent) = 0;
    virtual void SetThirdCcpaStatus(bool consent) = 0;
    virtual void SetThirdGdprStatus(bool consent, const std::string& message_version) = 0;
};

enum class DependencyStatus { Available, Unavailable };
enum class ConsentType { AdStorage, AnalyticsStorage, AdUserData, AdPersonalisation };

class AnalyticsService {
public:
    using Parameter = std::pair<std::string_view, std::string_view>;

    virtual ~AnalyticsService() = default;
    virtual Task<DependencyStatus> CheckDependencies() = 0;
    virtual void SetCollectionEnabled(bool enabled) = 0;
    virtual void SetConsent(std::span<const std::pair<ConsentType, bool>> granted) = 0;
    virtual void LogEvent(std::string_view name, std::span<const Parameter> parameters = {}) = 0;
};

class StoreReviewService {
public:
    virtual ~StoreReviewService() = default;
    // Both always answer. The token is what a request without an error hands to the launch.
    virtual void RequestFlow(Callback<void(const ServiceError&, const std::string& token)> answer) = 0;
    virtual void LaunchFlow(const std::string& token, Callback<void()> done) = 0;
};

namespace services {

ConsentService& Consent();
AdsService& Ads();
AnalyticsService& Analytics();
StoreReviewService& StoreReview();

}  // namespace services

}  // namespace engine
