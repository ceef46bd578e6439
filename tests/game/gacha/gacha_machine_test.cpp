/*
 * Plays the machine against a booted game and checks what is paid and what is won. Play returns
 * the gift, and the tests then read the save and the unlocks to see that it arrived. A prize can
 * be of several types and is read with std::get, which throws if the gift is of another type.
 */
#include "game/gacha/gacha_machine.h"

#include <algorithm>

#include "game/items/medal_manager.h"
#include "game/save/home_sections.h"
#include "game/save/save_data_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "tests/game/system/system_test.h"

namespace Gacha {
namespace {

using namespace GiftDefine;
using Achievement::AchievementManager::GetUnlock;
using GachaMachine::Payment;
using Home::StampAlbum::StampData;
using Popup::BaitBowlData::eFISH;
using testing::ElementsAre;

class GachaMachineTest : public PageTest {
protected:
    GachaMachineTest() { BootTo(Page::PageID::Agreement); }
};

TEST_F(GachaMachineTest, TheCodesThatSavesKeepMeanTheirGifts) {
    const auto prize = [](GiftCode code) { return Gifts()[static_cast<std::size_t>(code)].prize; };
    // A code is used as an index into Gifts() without a range check, so the size is tested first.
    // Moving a row would give the codes in saves another meaning.
    ASSERT_EQ(Gifts().size(), static_cast<std::size_t>(kGiftCount));
    EXPECT_EQ(std::get<eCostumeID>(prize(GiftCode::Vol1_Costume04)), eCostumeID::_04_Gtc);
    const Fish mixed = std::get<Fish>(prize(GiftCode::EsaVol1_EsaRedBluYel_x3));
    EXPECT_THAT(mixed.colors, ElementsAre(eFISH::RED, eFISH::BLUE, eFISH::YELLOW));
    EXPECT_EQ(mixed.count, 3);
    const Fish white = std::get<Fish>(prize(GiftCode::EsaVol2_EsaWht_x3));
    EXPECT_THAT(white.colors, ElementsAre(eFISH::WHITE));
    EXPECT_EQ(white.count, 3);
}

TEST_F(GachaMachineTest, SixtySevenMedalsBuyAllThatCanBeCollected) {
    Game::Common::Medal::MedalManager::AddMedalCnt(100);
    const std::size_t dolls_before = GetUnlock<DollID>().size();
    for (const HousingType series : {HousingType::Vol1, HousingType::Vol2, HousingType::Vol3}) {
        // The check of the funds ends the loop if a series doesn't sell out.
        while (!GachaMachine::IsSoldOut(series) && GachaMachine::Funds(Payment::Medal) > 0) {
            GachaMachine::Play(series, Payment::Medal);
        }
    }
    EXPECT_EQ(GachaMachine::Funds(Payment::Medal), 100 - 67);
    EXPECT_EQ(std::ranges::count(SaveData::SaveDataManager::GetStampAlbumData().statusAry, StampData::eSTATE::NEW), 39);
    // The costumes are a total, with any held from the start, while the dolls are compared with
    // the number before.
    EXPECT_EQ(GetUnlock<eCostumeID>().size(), 23u);
    EXPECT_EQ(GetUnlock<DollID>().size(), dolls_before + 8);
}

TEST_F(GachaMachineTest, FishAreAddedToThoseThatAreHeld) {
    // A copy and not a reference, so Play can't change it. Each colour rises by the full count: a
    // count of 3 in three colours adds 9 fish.
    const SaveData::BaitBowlData before = SaveData::SaveDataManager::GetBaitBowlData();
    const Fish fish = std::get<Fish>(GachaMachine::Play(HousingType::EsaVol1, Payment::FreePlay).prize);
    for (const eFISH color : fish.colors) {
        EXPECT_EQ(SaveData::SaveDataManager::GetBaitBowlData().GetFishNum(color),
                  before.GetFishNum(color) + fish.count);
    }
}

}  // namespace
}  // namespace Gacha
