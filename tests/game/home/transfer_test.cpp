/*
 * Checks the text code that carries a collection from one saved game to another, first alone and
 * then against the save. Collection and kCode are the same content in two forms, and the keys are
 * needed to write the code as well as to read it. Taking in a code merges: it adds what is missing
 * and leaves what the save already has beyond it.
 */
#include "game/home/transfer/data_migrate_manager.h"
#include "game/save/home_sections.h"
#include "game/save/save_data_manager.h"
#include "tests/support/run_test.h"

namespace Game::Common::DataMigrate {
namespace {

using Gacha::GiftDefine::GiftCode;
using Home::StampAlbum::StampData;
using Popup::BaitBowlData::eCHARA;
using Popup::BaitBowlData::eRECIPE_STATUS;
namespace SaveDataManager = SaveData::SaveDataManager;

const TransferKeys kKeys{"order-of-tests", "tests-only!"};

// Made apart from this code, from the layout alone.
const std::string kCode = "TCY0V1000003YAD00A80004200A008MJBE8WY100";

MigratePrm Collection() {
    MigratePrm prm;
    prm.isGetStampFlags[0] = prm.isGetStampFlags[17] = prm.isGetStampFlags[26] = true;
    prm.isGetGachaFlags[3] = prm.isGetGachaFlags[65] = true;
    prm.isGetCustumeFlags[0] = prm.isGetCustumeFlags[13] = true;
    prm.isGetDollFlags[1] = prm.isGetDollFlags[4] = true;
    prm.isRecipeOpend[2] = prm.isRecipeOpend[6] = true;
    // One number for each visitor; 10 is the most that a code may carry, as the 11 below is
    // refused.
    prm.stampNums = {0, 1, 2, 7, 10, 5, 9};
    return prm;
}

TEST(TransferCodeTest, ACodeCarriesACollection) {
    EXPECT_EQ(Collection().CreatePrmText(kKeys), kCode);
    EXPECT_EQ(MigratePrm::CreateFromPrmText(kCode, kKeys), Collection());
    // The last eight bits are free.
    EXPECT_EQ(MigratePrm::CreateFromPrmText("TCY0V100000ZYAD00A80004200A008MJBE8WY1Z0", kKeys), Collection());

    // Whatever is wrong, the result is the same empty one and no partly filled collection. The
    // accented letter takes two bytes in UTF-8, so that code passes a count of bytes with only 39
    // characters.
    const std::pair<const char*, std::string> wrong_codes[] = {
        {"none", ""},
        {"too short", kCode.substr(1)},
        {"too long", kCode + "0"},
        {"a lower-case letter", "tCY0V1000003YAD00A80004200A008MJBE8WY100"},
        {"a letter that isn't used", "TCYOV1000003YAD00A80004200A008MJBE8WY100"},
        {"40 bytes, fewer characters", "TCY0V1000003YAD00A80004200A008MJBE8WYé0"},
        {"another flag", "TCY0V1000003YAD00A80004100A008MJBE8WY100"},
        {"11 stamps of one visitor", "TCZ0R1000000YAN00A80004200A008SJXP8RJ100"},
        {"another marker", "TCG0B1000002YMD00A80004200A008SJ2E8VA100"},
        {"another check byte", "TC10N1000003YAC00A80004200A008JJ2E8DY100"},
        {"signed with another key", "TCH0X1000001YAD00A80004200A008MJDE85P100"},
    };
    for (const auto& [what, code] : wrong_codes) {
        EXPECT_EQ(MigratePrm::CreateFromPrmText(code, kKeys), std::nullopt) << what;
    }
}

class TransferTest : public engine::RunTest {
protected:
    TransferTest() {
        // Load follows Initialize, and both come before the first section is read.
        SaveDataManager::Initialize();
        SaveDataManager::Load();
    }
};

TEST_F(TransferTest, ACollectionIsAddedToTheSavedGame) {
    SaveData::BaitBowlData bowl = SaveDataManager::GetBaitBowlData();
    bowl.SetStampNum(eCHARA::CAT_YERROW, 4);
    // The section was changed in a local copy, so the change counts only once it is set back.
    SaveDataManager::SetBaitBowlData(bowl);
    SaveData::StampAlbumData album = SaveDataManager::GetStampAlbumData();
    album.SetStatus(StampData::eID::N01, StampData::eSTATE::NEW);
    album.SetStatus(StampData::eID::N02, StampData::eSTATE::NEW);
    SaveDataManager::SetStampAlbumData(album);

    EXPECT_FALSE(DataMigrateManager::ExecDataMigrate(kCode));  // without keys
    EXPECT_EQ(DataMigrateManager::CreateDataMigrateText(), "");
    DataMigrateManager::SetKeys(kKeys);
    EXPECT_FALSE(DataMigrateManager::ExecDataMigrate(kCode.substr(1)));
    // Gift 3 is in kCode, so it shows whether the refused code wrote anything.
    EXPECT_FALSE(SaveDataManager::GetGachaData().IsGiftGetted(static_cast<GiftCode>(3)));
    EXPECT_TRUE(DataMigrateManager::ExecDataMigrate(kCode));

    SaveDataManager::Load();  // it was saved
    album = SaveDataManager::GetStampAlbumData();
    // N01 is in the code and goes from NEW to OPEN; N02 isn't and stays NEW.
    EXPECT_EQ(album.GetStatus(StampData::eID::N01), StampData::eSTATE::OPEN);
    EXPECT_EQ(album.GetStatus(StampData::eID::N02), StampData::eSTATE::NEW);
    EXPECT_EQ(album.GetStatus(StampData::eID::SR04), StampData::eSTATE::OPEN);
    EXPECT_TRUE(SaveDataManager::GetGachaData().IsGiftGetted(static_cast<GiftCode>(65)));
    bowl = SaveDataManager::GetBaitBowlData();
    EXPECT_EQ(bowl.GetRecipeStatus(eCHARA::RAT), eRECIPE_STATUS::OPEN);
    // The code has 1 and the save 4: the larger number stays, not the sum of 5.
    EXPECT_EQ(bowl.GetStampNum(eCHARA::CAT_YERROW), 4);
    EXPECT_EQ(bowl.GetStampNum(eCHARA::CAT_PURPLE), 10);

    // The code of this game now carries all of it, and what was there before.
    MigratePrm expected = Collection();
    // These three lines are what the save has beyond the code: N02, the first doll and the higher
    // number of stamps.
    expected.isGetStampFlags[1] = true;
    expected.isGetDollFlags[0] = true;  // the black cat is there from the start
    expected.stampNums[1] = 4;
    EXPECT_EQ(MigratePrm::CreateFromPrmText(DataMigrateManager::CreateDataMigrateText(), kKeys), expected);
}

}  // namespace
}  // namespace Game::Common::DataMigrate
