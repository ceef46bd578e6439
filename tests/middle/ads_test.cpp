#include "engine/device/recorded_services.h"
#include "engine/run/clock.h"
#include "middle/ads/ads_manager.h"
#include "tests/support/run_test.h"

namespace kvatMiddle::Ads {
namespace {

using AdsManager::eREWARD_RESULT;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;
using enum AgreementManager::eCOUNTRY_LIST;
using Outcome = engine::RecordedAds::Outcome;

class AdsTest : public engine::RunTest {
protected:
    void Initialize(const std::string& is_used = "yes") {
        engine::DataAsset setting;
        setting.values = {{"_IsUseReward", is_used}, {"_RewardID_android", "unit"}, {"_TestDeviceList", "[one, two]"}};
        AdsManager::Initialize(&setting);
        AdsManager::SetRewardEventCallBack([this](eREWARD_RESULT result) { results_.push_back(result); });
    }
    void Wait(int seconds) {
        for (int i = 0; i < seconds * engine::clock::kStepsPerSecond; ++i) {
            Step();
            AdsManager::CallUpdate();
        }
    }
    std::vector<eREWARD_RESULT> ResultsAfter(int seconds) {
        Wait(seconds);
        return std::exchange(results_, {});
    }

    engine::RecordedAds& service_ = engine::recorded_services::Ads();
    std::vector<eREWARD_RESULT> results_;
};

TEST_F(AdsTest, ConsentIsPassedOnAndChildrenAreProtected) {
    struct Player {
        bool is_agree;
        AgreementManager::eCOUNTRY_LIST country;
        int age;
        bool is_child;
    };
    const Player players[] = {
        {true, AUSTRIA, 12, true},     {true, AUSTRIA, 13, false},     {true, BULGARIA, 13, true},
        {true, CZECH, 14, false},      {true, GREECE, 14, true},       {true, CROATIA, 15, false},
        {true, GERMANY, 15, true},     {true, GERMANY, 16, false},     {false, GERMANY, 16, false},
        {true, SWITZERLAND, 17, true}, {true, SWITZERLAND, 18, false}, {true, USA, 12, true},
        {true, USA, 13, false},        {false, USA, 13, false},
    };
    for (const Player& player : players) {
        SCOPED_TRACE(testing::Message() << static_cast<int>(player.country) << ", " << player.age);
        service_.privacy_settings.clear();
        Initialize();
        AdsManager::SetPersonalSetting(player.is_agree, player.country, player.age);
        EXPECT_EQ(service_.configuration.child_directed, player.is_child);
        EXPECT_THAT(service_.configuration.test_devices, ElementsAre("one", "two"));

        const std::string agree = player.is_agree ? "true" : "false";
        const std::string refuse = player.is_agree ? "false" : "true";
        const std::string consent = player.is_agree && !player.is_child ? "true" : "false";
        if (player.country == USA) {
            EXPECT_THAT(service_.privacy_settings,
                        ElementsAre("first do-not-sell: " + refuse, "second privacy.consent: " + consent,
                                    "third ccpa: " + consent));
        } else {
            EXPECT_THAT(service_.privacy_settings,
                        ElementsAre("first has-user-consent: " + agree, "second gdpr.consent: " + consent,
                                    "third gdpr v1.0.0: " + consent));
        }
    }
}

TEST_F(AdsTest, EveryRequestIsAnsweredAndTheNextAdIsLoaded) {
    // At once, while there can't be an ad: before the player's consent, without settings, and when none are wanted.
    AdsManager::Initialize(nullptr);
    AdsManager::SetPersonalSetting(true, USA, 20);
    Wait(1);
    AdsManager::SetRewardEventCallBack([this](eREWARD_RESULT result) { results_.push_back(result); });
    AdsManager::ShowReward();
    Initialize("no");
    AdsManager::SetPersonalSetting(true, USA, 20);
    Wait(1);
    AdsManager::ShowReward();
    Initialize();
    AdsManager::ShowReward();
    EXPECT_THAT(ResultsAfter(0), ElementsAre(eREWARD_RESULT::FAIL, eREWARD_RESULT::FAIL, eREWARD_RESULT::FAIL));
    EXPECT_THAT(service_.loaded_units, IsEmpty());

    AdsManager::SetPersonalSetting(true, USA, 20);
    Wait(1);
    EXPECT_THAT(service_.loaded_units, ElementsAre("unit"));
    const std::pair<Outcome, eREWARD_RESULT> shows[] = {
        {Outcome::Earned, eREWARD_RESULT::SHOW},       {Outcome::Skipped, eREWARD_RESULT::SKIP},
        {Outcome::FailedToShow, eREWARD_RESULT::FAIL}, {Outcome::NoAd, eREWARD_RESULT::FAIL},
        {Outcome::Earned, eREWARD_RESULT::SHOW},
    };
    for (const auto& [outcome, result] : shows) {
        service_.outcome = outcome;
        AdsManager::ShowReward();
        EXPECT_THAT(ResultsAfter(1), ElementsAre(result));
    }
    EXPECT_THAT(service_.loaded_units, SizeIs(6));
}

TEST_F(AdsTest, AnAdThatComesTooLateIsForTheNextRequest) {
    service_.outcome = Outcome::Slow;
    Initialize();
    AdsManager::SetPersonalSetting(true, USA, 20);
    Wait(100);
    AdsManager::ShowReward();
    EXPECT_THAT(ResultsAfter(59), IsEmpty());
    EXPECT_THAT(ResultsAfter(2), ElementsAre(eREWARD_RESULT::FAIL));

    service_.outcome = Outcome::Earned;
    service_.AnswerSlowLoad();
    EXPECT_THAT(ResultsAfter(10), IsEmpty());
    EXPECT_EQ(service_.shown, 0);
    AdsManager::ShowReward();
    EXPECT_THAT(ResultsAfter(1), ElementsAre(eREWARD_RESULT::SHOW));
}

TEST_F(AdsTest, LoadingIsTriedSixTimes) {
    service_.outcome = Outcome::NoAd;
    Initialize();
    AdsManager::SetPersonalSetting(true, USA, 20);
    EXPECT_THAT(ResultsAfter(49), IsEmpty());
    EXPECT_THAT(service_.loaded_units, SizeIs(5));
    EXPECT_THAT(ResultsAfter(100), ElementsAre(eREWARD_RESULT::FAIL));
    EXPECT_THAT(service_.loaded_units, SizeIs(6));

    service_.outcome = Outcome::Earned;
    AdsManager::ShowReward();
    EXPECT_THAT(ResultsAfter(1), ElementsAre(eREWARD_RESULT::SHOW));
}

}  // namespace
}  // namespace kvatMiddle::Ads
