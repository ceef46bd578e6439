#include "engine/device/recorded_services.h"
#include "game/system/kvat_middle_util.h"
#include "tests/game/system/system_test.h"

static_assert(kvatMiddleUtil::kmPh_to_mPs(36.0f) == 10.0f);
static_assert(kvatMiddleUtil::mPs_to_kmPh(10.0f) == 36.0f);

TEST_F(PageTest, TheGameKnowsThatItIsInTheBackground) {
    engine::world::TellSuspended(true);  // before there is a game to tell
    BootTo(PageID::Agreement);
    EXPECT_FALSE(GameMaster::IsNowSupended());
    engine::world::TellSuspended(true);
    EXPECT_TRUE(GameMaster::IsNowSupended());
    engine::world::TellSuspended(false);
    EXPECT_FALSE(GameMaster::IsNowSupended());
}

TEST_F(PageTest, AReviewAlwaysEnds) {
    BootTo(PageID::Agreement);
    auto* base = engine::world::FindFirst<SystemBaseControl>();
    engine::RecordedStoreReview& store = engine::recorded_services::StoreReview();
    int ended = 0;
    base->SetReviewEndCallBack([] { FAIL() << "was replaced"; });
    base->SetReviewEndCallBack([&ended] { ++ended; });
    for (const bool fails : {false, true}) {
        store.error = fails ? engine::ServiceError("no connection") : std::nullopt;
        base->RequestReview();
        EXPECT_EQ(ended, fails ? 1 : 0);
        Step(3);
    }
    EXPECT_EQ(ended, 2);
    EXPECT_EQ(store.launched, 1);
}
