#include "engine/device/recorded_services.h"
#include "engine/device/texts.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

using testing::ElementsAre;

using DeviceTest = RunTest;

TEST_F(DeviceTest, TextsFallBackAndThenAreMissing) {
    static constexpr texts::Text kEnglish[] = {{"CommonOK", "OK"}, {"CommonNo", "No"}};
    static constexpr texts::Text kJapanese[] = {{"CommonNo", "いいえ"}};
    texts::AddTable("en", kEnglish);
    texts::AddTable("ja", kJapanese);
    int changes = 0;
    texts::OnLocaleChanged().Add([&changes] { ++changes; });

    texts::SelectLocale("ja");
    texts::SelectLocale("ja");
    EXPECT_EQ(changes, 1);
    EXPECT_EQ(texts::Find("CommonNo"), "いいえ");
    EXPECT_EQ(texts::Find("CommonOK"), "OK");
    EXPECT_EQ(texts::Find("commonok"), std::nullopt);
}

// What the listener of an ad hears, in order, for every way a show can end.
TEST_F(DeviceTest, AdsEndAsTheStandInIsTold) {
    using Outcome = RecordedAds::Outcome;
    const std::pair<Outcome, std::vector<std::string>> expected[] = {
        {Outcome::Earned, {"loaded", "opened", "earned", "closed"}},
        {Outcome::Skipped, {"loaded", "opened", "closed"}},
        {Outcome::FailedToShow, {"loaded", "failed"}},
        {Outcome::NoAd, {"no ad"}},
    };
    for (const auto& [outcome, heard] : expected) {
        recorded_services::Ads().outcome = outcome;
        std::vector<std::string> events;
        services::Ads().LoadRewarded("unit", [&events](std::shared_ptr<RewardedAd> ad, const ServiceError& error) {
            events.push_back(error ? "no ad" : "loaded");
            if (ad != nullptr) {
                ad->opened.Add([&events] { events.push_back("opened"); });
                ad->closed.Add([&events] { events.push_back("closed"); });
                ad->failed_to_show.Add([&events](const std::string&) { events.push_back("failed"); });
                ad->Show([&events](const AdReward&) { events.push_back("earned"); });
            }
        });
        EXPECT_TRUE(events.empty()) << "never inside the call";
        Step(5);
        EXPECT_EQ(events, heard);
    }
}

TEST_F(DeviceTest, AnalyticsKeepOnlyWhatIsCollected) {
    const Task<DependencyStatus> check = services::Analytics().CheckDependencies();
    EXPECT_FALSE(check.IsDone());
    Step();
    EXPECT_EQ(check.Result(), DependencyStatus::Available);

    services::Analytics().SetCollectionEnabled(false);
    services::Analytics().LogEvent("dropped");
    services::Analytics().SetCollectionEnabled(true);
    const AnalyticsService::Parameter parameter{"box", "ST1_1"};
    services::Analytics().LogEvent("open_box", {&parameter, 1});
    EXPECT_THAT(recorded_services::Analytics().events,
                ElementsAre(RecordedAnalytics::LoggedEvent{"open_box", {{"box", "ST1_1"}}}));
}

}  // namespace
}  // namespace engine
