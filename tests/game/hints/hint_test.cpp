/*
 * Checks how the steps that were reached decide which hint comes next and which pieces are open,
 * then reads the hint book with simulated taps. HintManager holds the state for one stage: Reach
 * starts it with a stage and sets steps, and the tests either ask it directly or open the popup
 * over it. The book is judged by what its active texts and images show.
 */
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/device/recorded_services.h"
#include "engine/input/input.h"
#include "engine/ui/text.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/hints/hint_data.h"
#include "game/hints/hint_manager.h"
#include "game/hints/hint_setup_data.h"
#include "game/popups/popup_window.h"
#include "game/popups/popup_window_manager.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/texts/localization_manager.h"
#include "middle/resource/resource_manager.h"
#include "tests/game/system/system_test.h"

namespace FldStg::Hint {
namespace {

using enum eHINT;

using Sprite = kvatRsrc::RsrcSprite::eID;
namespace Popups = Popup::PopupWindowManager;

void Reach(eStageID stage, const std::vector<eHINT>& steps) {
    HintManager::Initialize(stage);
    std::ranges::for_each(steps, &HintManager::SetStep);
}

class HintTest : public engine::RunTest {
protected:
    HintTest() { engine::log::SetEnabled(false); }
};

TEST_F(HintTest, TheNextHintFollowsTheFurthestStep) {
    struct Row {
        eStageID stage;
        ePIECE piece;
        std::vector<eHINT> reached;
        eHINT next;
    };
    // The order of the table decides, not the numbers in the names: after D_1_3 comes D_1_1. Only
    // the furthest step counts, so A_1_0 with A_4_0 gives A_5_0 although nothing between was
    // reached. Past the last step, or for a piece without hints, the answer is NONE.
    const Row rows[] = {
        {eStageID::Tutrial, ePIECE::A, {}, NONE},
        {eStageID::Adu, ePIECE::B, {}, NONE},
        {eStageID::Red, ePIECE::A, {}, ST1_PIECE_A_1_0},
        {eStageID::Red, ePIECE::A, {ST1_PIECE_A_2_0}, ST1_PIECE_A_3_0},
        {eStageID::Red, ePIECE::D, {ST1_PIECE_D_1_3}, ST1_PIECE_D_1_1},
        {eStageID::Red, ePIECE::D, {ST1_PIECE_D_1_3, ST1_PIECE_D_2_0}, ST1_PIECE_D_3_0},
        {eStageID::Red, ePIECE::D, {ST1_PIECE_D_3_0}, NONE},
        {eStageID::Yellow, ePIECE::A, {ST3_PIECE_A_1_0, ST3_PIECE_A_3_5}, ST3_PIECE_A_3_1},
        {eStageID::Yellow, ePIECE::A, {ST3_PIECE_A_1_0, ST3_PIECE_A_4_0}, ST3_PIECE_A_5_0},
    };
    for (const Row& row : rows) {
        Reach(row.stage, row.reached);
        const HintData* next = HintManager::GetHintData(row.piece);
        EXPECT_EQ(engine::NameOf(next != nullptr ? next->m_eHintID : NONE), engine::NameOf(row.next));
    }
}

TEST_F(HintTest, APieceOpensWithAllItsSteps) {
    const auto behind_the_last = static_cast<eHINT>(HintDataTbl::Steps().size());
    // A repeat, NONE and the id just past the table are no new steps and must do no harm. Still 5
    // steps are listed, more than were set, as reaching one brings in others.
    Reach(eStageID::Green, {ST4_PIECE_B_7_0, ST4_PIECE_B_7_0, NONE, behind_the_last});
    EXPECT_EQ(HintManager::GetStepList().size(), 5u);
    EXPECT_TRUE(HintManager::IsOpen(ePIECE::A));
    EXPECT_FALSE(HintManager::IsOpen(ePIECE::D));
    // A step of piece C opens piece D.
    HintManager::SetStep(ST4_PIECE_C_10_0);
    EXPECT_TRUE(HintManager::IsOpen(ePIECE::D));
}

// Of the steps that are binding; later ones stand behind them.
TEST_F(HintTest, TheTableIsWhole) {
    const auto steps = HintDataTbl::Steps();
    // Comparing addresses also finds an id that is used twice, since only one of the two rows
    // could come back.
    for (const HintData& step : steps) {
        EXPECT_EQ(HintManager::GetHintData(step.m_eHintID), &step);
    }
    // Calling first(449) on a shorter span is undefined, so this has to stop the test.
    ASSERT_GE(steps.size(), 449u);
    std::size_t hint_pictures = 0;
    std::size_t answer_pictures = 0;
    for (const HintData& step : steps.first(449)) {
        hint_pictures += step.m_ePngIDHintList.size();
        answer_pictures += step.m_ePngIDAnsList.size();
    }
    EXPECT_EQ(hint_pictures, 10u);
    EXPECT_EQ(answer_pictures, 206u);
    EXPECT_EQ(std::ranges::count_if(HintDataTbl::Conditions(),
                                    [](const auto& condition) { return condition.m_eStageID <= eStageID::Fnl; }),
              41);
}

class HintBookTest : public RealAssetsTest {
protected:
    HintBookTest() {
        kvatMiddle::ResourceManager::ReqLoadResource(kvatRsrc::RsrcPng::eID::spr1000fnt00, nullptr);
        // The reading test counts recorded events, so analytics must be on.
        Analytics::AnalyticsBase::SetEnable(true);
    }

    void Open(eStageID stage) {
        const Popup::PopupWindow* window =
            Popups::Show(Popups::eKIND::HINT, std::make_shared<Popup::HintSetupData>(stage));
        Step(20);
        book_ = window->Object();
    }
    void TapAt(engine::Vector2 pixel) {
        engine::input::feed::TouchDown(1, pixel);
        Step(2);
        engine::input::feed::TouchUp(1, pixel);
        Step(10);
    }
    // The object's position is used as a pixel. FindBelow also finds inactive objects, which lets
    // a test tap where a hidden tab would be.
    void Tap(std::string_view name) { TapAt(book_->FindBelow(name)->transform().Position().xy()); }
    void ReadOn() { Tap("prf_10_00_pup_btn_wbl"); }
    void Close() {
        Tap("prf_10_00_pup_b_btn_cls");
        EXPECT_EQ(Popups::GetResult(Popups::eKIND::HINT), Popups::eRESULT::OK);
    }

    bool Says(std::string_view key) const {
        return engine::Contains(book_->GetAllInActiveTree<engine::ui::Text>(),
                                Localization::LocalizationManager::GetString(key), &engine::ui::Text::text);
    }
    bool Shows(Sprite picture) const {
        const auto sprite = kvatMiddle::ResourceManager::GetLoadedResource(picture);
        // Without this check a picture that isn't loaded would match images that have no sprite.
        return sprite &&
               engine::Contains(book_->GetAllInActiveTree<engine::ui::Image>(), sprite, &engine::ui::Image::sprite);
    }

    engine::Ref<engine::SceneObject> book_;
};

TEST_F(HintBookTest, ItIsReadStepByStepAndOpensWhereItWasLeft) {
    Reach(eStageID::Red, {ST1_PIECE_A_6_0});
    Open(eStageID::Red);
    EXPECT_TRUE(Shows(Sprite::spr1000hntobiimg01A));
    Tap("prf_10_00_pup_b_hnt_C");  // locked
    EXPECT_EQ(HintManager::GetLastPiecePage(), ePIECE::A);

    Tap("prf_10_00_pup_b_hnt_B");
    EXPECT_TRUE(Says("StageHint"));
    // The four readings go hint, answer, hint, answer. Only the first two are new, which makes the
    // four events counted below; coming back adds none.
    ReadOn();
    EXPECT_TRUE(Says("ST1_PIECE_B_1_0_HINT") && Says("HintAns"));
    ReadOn();
    ReadOn();
    EXPECT_TRUE(Says("ST1_PIECE_B_1_0_HINT") && Says("HintBackAns"));
    ReadOn();
    EXPECT_TRUE(Says("ST1_PIECE_B_1_0_ANSWER") && Shows(Sprite::spr0302hntimgBans00));
    EXPECT_EQ(engine::recorded_services::Analytics().events.size(), 4u);  // two for each first reading
    Tap("prf_10_00_com_btn_arr_UI_L");
    Close();

    // A new window, so the picture must come from what was kept: the arrow tapped before closing
    // had gone on to Bans01.
    Open(eStageID::Red);
    EXPECT_TRUE(Shows(Sprite::spr0302hntimgBans01));
    Tap("btn");
    TapAt({952.0f, 310.0f});  // the large view's right arrow
    TapAt({512.0f, 288.0f});
    EXPECT_TRUE(Shows(Sprite::spr0302hntimgBans00));
    Close();

    // With this step reached, the answer that was open is out of date and the piece begins at its
    // first page again.
    HintManager::SetStep(ST1_PIECE_B_1_0);
    Open(eStageID::Red);
    EXPECT_TRUE(Says("StageHint"));
}

TEST_F(HintBookTest, APieceWithoutHintsHasNoTab) {
    Reach(eStageID::Adu, {});
    Open(eStageID::Adu);
    EXPECT_FALSE(book_->FindBelow("prf_10_00_pup_b_hnt_C")->IsActiveSelf());
    Tap("prf_10_00_pup_b_hnt_C");
    EXPECT_TRUE(Says("StageHint"));
}

}  // namespace
}  // namespace FldStg::Hint
