/*
 * Checks what the opening pages do about consent to data use before the logo page comes up. The
 * fixture boots to the first page with the terms agreed. A test then sets the stored answer or the
 * recorded consent service, steps frames until the logo page is the main one, and reads what the
 * recorded services were told. That setup has to come before StepToLogo, which runs the frames in
 * which the pages act on it.
 */
#include "engine/device/recorded_services.h"
#include "game/save/save_data_manager.h"
#include "game/save/system_sections.h"
#include "tests/game/system/system_test.h"

using engine::ConsentType;
using SaveData::SaveDataManager::GetAgreementData;
using testing::Pair;
using testing::UnorderedElementsAre;

namespace {

// The game's own first page, for a player who has agreed to the terms.
class ConsentTest : public SystemTest {
protected:
    ConsentTest() {
        // The replacement has to be in place before the start scene opens and pages are made.
        Page::ReplacePageClass({Page::PageID::CompanyLogo, "Test.TestPage", &Page::MakePage<TestPage>});
        OpenStartScene();
        StepUntil([] { return Page::PageManager::MainPage() != nullptr; });
        SaveData::AgreementData data = GetAgreementData();
        data.IsAgreeTerms = true;
        SaveData::SaveDataManager::SetAgreementData(data);
    }

    void Answer(bool agrees_to_data_use) {
        SaveData::AgreementData data = GetAgreementData();
        data.IsAgreeGDPR = agrees_to_data_use;
        SaveData::SaveDataManager::SetAgreementData(data);
    }
    void StepToLogo() {
        // Needs a main page to exist, which the constructor has waited for.
        StepUntil([] { return Page::PageManager::MainPage()->MyPage() == Page::PageID::CompanyLogo; });
    }
};

}  // namespace

TEST_F(ConsentTest, WhoHasAgreedPassesThrough) {
    Answer(true);
    // With an answer already stored, a failing consent service neither holds the player up nor
    // withholds a permission.
    engine::recorded_services::Consent().error = "no connection";
    EXPECT_FALSE(engine::recorded_services::Analytics().collection_enabled);
    StepToLogo();
    EXPECT_TRUE(engine::recorded_services::Analytics().collection_enabled);
    EXPECT_THAT(engine::recorded_services::Analytics().consent,
                UnorderedElementsAre(Pair(ConsentType::AnalyticsStorage, true), Pair(ConsentType::AdStorage, true),
                                     Pair(ConsentType::AdUserData, true), Pair(ConsentType::AdPersonalisation, true)));
    EXPECT_FLOAT_EQ(engine::recorded_services::Ads().volume, 0.35f);
}

TEST_F(ConsentTest, TheServiceAsksWhereItMust) {
    engine::recorded_services::Consent().status = engine::PrivacyOptionsStatus::Required;
    StepToLogo();
    EXPECT_EQ(engine::recorded_services::Consent().forms_shown, 1);
    // The matcher covers the whole map, so an entry for an ad type would fail here even if it were
    // false.
    EXPECT_THAT(engine::recorded_services::Analytics().consent,
                UnorderedElementsAre(Pair(ConsentType::AnalyticsStorage, true)));
    EXPECT_FALSE(GetAgreementData().IsInputCountry);
}
