/*
 * Lets the television menu give gifts from chosen places in the gift cycle and compares the save
 * data before and after. The place is written to the save first; GiveGift then takes it from
 * there, adds fish or medals and moves the place on.
 */
#include "game/menu/menu_tv_controller.h"
#include "game/save/home_sections.h"
#include "game/save/save_data_manager.h"
#include "game/save/system_sections.h"
#include "tests/support/run_test.h"

namespace Menu {
namespace {

namespace SaveDataManager = SaveData::SaveDataManager;
using Fish = SaveData::BaitBowlData::eFISH;

class TVGiftTest : public engine::RunTest {
protected:
    TVGiftTest() { SaveDataManager::Initialize(); }
};

TEST_F(TVGiftTest, GiftsFollowACycle) {
    struct Case {
        int index;
        int red_fish;
        int medals;
        int next;
    };
    // The cycle has thirty places, 0 to 29, and 29 leads back to 0. The two values outside it, 30
    // and -1, count as 0: three red fish, and 1 comes next.
    const std::vector<Case> cases = {
        {0, 3, 0, 1}, {1, 0, 1, 2}, {28, 3, 0, 29}, {29, 0, 3, 0}, {30, 3, 0, 1}, {-1, 3, 0, 1},  // damaged saves
    };
    for (const Case& one : cases) {
        SaveDataManager::Load();
        SaveData::TVData tv;
        tv.GiftIdx = one.index;
        SaveDataManager::SetTVData(tv);
        // Taken before the gift, because differences are compared and the loaded save may already
        // hold some.
        const int fish = SaveDataManager::GetBaitBowlData().GetFishNum(Fish::RED);
        const int medals = SaveDataManager::GetMedalData().MedalCnt;
        MenuTVController tv_menu;
        tv_menu.GiveGift();
        EXPECT_EQ(SaveDataManager::GetBaitBowlData().GetFishNum(Fish::RED) - fish, one.red_fish) << one.index;
        EXPECT_EQ(SaveDataManager::GetMedalData().MedalCnt - medals, one.medals) << one.index;
        EXPECT_EQ(SaveDataManager::GetTVData().GiftIdx, one.next) << one.index;
    }
}

TEST_F(TVGiftTest, NobodyHasMoreMedalsThanTheMost) {
    SaveDataManager::Load();
    SaveData::TVData tv;
    tv.GiftIdx = 5;  // three medals
    SaveDataManager::SetTVData(tv);
    SaveData::MedalData medals;
    // Three more would make 1001, so the count has to stop at 999 and not take the whole gift.
    medals.MedalCnt = 998;
    SaveDataManager::SetMedalData(medals);
    MenuTVController().GiveGift();
    EXPECT_EQ(SaveDataManager::GetMedalData().MedalCnt, 999);
}

}  // namespace
}  // namespace Menu
