/*
 * Shows popup windows in the started game and checks their answers, their order and the data they
 * hand back. Show asks for a window, whose scene object comes some frames later; a press on a
 * button gives the answer, and IsExec stays true until the windows have gone. Answers are kept by
 * kind, so they can be read after that. Windows stack: the top one reacts while those below wait.
 * One case runs a window by hand, without the manager.
 */
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_template.h"
#include "engine/ui/controls.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/boot/components.h"
#include "game/popups/popup_window.h"
#include "game/popups/popup_window_manager.h"
#include "game/popups/window_list.h"
#include "game/popups/windows/popup_window_gdpr.h"
#include "game/popups/windows/popup_window_ok.h"
#include "game/popups/windows/setup_data.h"
#include "middle/resource/resource_manager.h"
#include "standin/standin.h"
#include "tests/game/system/system_test.h"

namespace Popup {
namespace {

using engine::SceneObject;
using testing::ElementsAre;
using testing::HasSubstr;
using enum PopupWindowManager::eKIND;
using PopupWindowManager::eRESULT;
using PopupWindowManager::GetResult;
using PopupWindowManager::IsExec;
using PopupWindowManager::Show;

// Real assets but for one, which is gone.
class LossySource : public engine::AssetSource {
public:
    // The asset's name in its enum, not its address. It is read at each Locate, so a case can set
    // it halfway, before it shows the window that needs the asset.
    std::string lost;

    std::vector<engine::AssetLocation> Locate(std::string_view address) override {
        const engine::EnumKey id = kvatRsrc::FindAsset(address);
        // An address that belongs to no known asset counts as not lost and goes on to the real
        // source.
        const bool is_lost = !id.IsNone() && id.type()->NameOf(id.value()) == lost;
        return is_lost ? std::vector<engine::AssetLocation>() : real_->Locate(address);
    }
    engine::Object Make(const engine::AssetLocation& location) override { return real_->Make(location); }
    SceneContent MakeScene(const engine::AssetLocation& location) override { return real_->MakeScene(location); }

private:
    std::shared_ptr<engine::AssetSource> real_ = standin::MakeStandinSource();
};

class PopupTest : public SystemTest {
protected:
    PopupTest() {
        RegisterGameComponents();
        engine::assets::SetSource(source_);
        // Replaced before the start scene opens, so that the start leads to a bare page in place
        // of the real one. Popups are asked for once the main page has reached Update.
        Page::ReplacePageClass({Page::PageID::Agreement, "Test.TestPage", &Page::MakePage<TestPage>});
        OpenStartScene();
        StepUntil([] {
            const Page::PageContorller* page = Page::PageManager::MainPage();
            return page != nullptr && page->NowStatus() == Page::PageDefine::Status::Update;
        });
        // What the pages that show gifts and news have loaded.
        kvatMiddle::ResourceManager::ReqLoadResource(kvatRsrc::RsrcPng::eID::spr1000fnt00, nullptr);
        kvatMiddle::ResourceManager::ReqLoadResource(kvatRsrc::RsrcTemplate::eID::prf1000pupbtpchead, nullptr);
        Step(2);
    }

    // Until the window stands in its place.
    SceneObject* Open(PopupWindow* window) {
        // The window must not be null, which is what Show gives for a kind that still waits for
        // its answer. The twelve frames after this let it finish growing.
        StepUntil([&] { return window->Object() != nullptr; });
        Step(12);
        return window->Object();
    }
    SceneObject* Open(PopupWindowManager::eKIND kind, PopupWindowManager::SetupDataPtr setup = nullptr) {
        return Open(Show(kind, std::move(setup)));
    }

    static void Press(const SceneObject* window, std::string_view button = "prf_10_00_pup_btn_ora") {
        // Raises the click directly, with no touch and no look at what lies on top, so a window
        // that must not react yet has to hold back by itself.
        window->FindBelow(button)->Get<engine::ui::Button>()->clicked.Raise();
    }

    std::shared_ptr<LossySource> source_ = std::make_shared<LossySource>();
};

TEST_F(PopupTest, AnAnswerStaysUntilTheKindIsShownAgain) {
    EXPECT_EQ(GetResult(MOVIE_SKIP), eRESULT::NONE);
    PopupWindow* window = Show(MOVIE_SKIP);
    // A second one of the same kind is refused while the first waits for its answer, and the first
    // goes on undisturbed.
    EXPECT_EQ(Show(MOVIE_SKIP), nullptr);
    EXPECT_EQ(GetResult(MOVIE_SKIP), eRESULT::EXEC);

    StepUntil([&] { return window->Object() != nullptr; });
    Step();
    Press(window->Object(), "prf_10_00_pup_btn_gry");  // while it still grows
    Step();
    // The early press has no effect yet but isn't lost: CANCEL follows below without another
    // press.
    EXPECT_EQ(GetResult(MOVIE_SKIP), eRESULT::EXEC);
    StepUntil([] { return GetResult(MOVIE_SKIP) != eRESULT::EXEC; });
    EXPECT_EQ(GetResult(MOVIE_SKIP), eRESULT::CANCEL);

    // Whoever asks again on the answer gets a new question, not the old answer.
    EXPECT_TRUE(IsExec());
    // The first window is still on its way out when its answer can already be read, so Show has to
    // accept the kind again in that gap.
    SceneObject* second = Open(MOVIE_SKIP);
    EXPECT_EQ(GetResult(MOVIE_SKIP), eRESULT::EXEC);
    Press(second);
    Step(3);
    EXPECT_EQ(GetResult(MOVIE_SKIP), eRESULT::OK);
    // The last window has gone, yet OK could still be read in the line before: the answer doesn't
    // go with the window.
    EXPECT_FALSE(IsExec());
}

TEST_F(PopupTest, AWindowWithoutButtonsGoesByItselfUnlessItIsHeld) {
    for (const bool is_held : {false, true}) {
        // Made and updated by hand, so the count below is that of this window's own updates.
        const engine::Owned<PopupWindow> window = MakeWindow(eTYPE::NOBUTTON, nullptr);
        dynamic_cast<PopupWindowNoButton&>(*window).m_IsNotAutoClose = is_held;
        window->Initialize(SceneObject::Create("window"), USE_BELL, {});
        window->Show();
        int frames = 0;
        for (; window->GetResult() == eRESULT::EXEC && frames < 200; ++frames) {
            // A window that isn't held has gone after about 92 updates and doesn't get here. The
            // held one would stay, and ends about two updates after this Close.
            if (frames == 150) {
                window->Close();
            }
            window->Update();
        }
        EXPECT_EQ(window->GetResult(), eRESULT::OK);
        EXPECT_NEAR(frames, is_held ? 152 : 92, 3);
    }
}

TEST_F(PopupTest, TheWindowOnTopFreezesThoseBelow) {
    SceneObject* lower = Open(OPTION);
    const int lower_panel = PopupWindowManager::GetBlackPnlID(OPTION);
    // Both wait; the first that was asked for comes first.
    PopupWindow* second = Show(QUESTION_RESET);
    PopupWindow* third = Show(MOVIE_SKIP);
    PopupWindow* fourth = Show(REVIEW);
    StepUntil([&] { return fourth->Object() != nullptr; });
    Step(12);
    for (const PopupWindow* window : {second, third, fourth}) {
        ASSERT_NE(window->Object(), nullptr);
    }
    // The lowest window keeps its black panel although three more have opened above it.
    EXPECT_EQ(PopupWindowManager::GetBlackPnlID(OPTION), lower_panel);

    // Neither window is on top, so both stay at EXEC for now. The presses are kept, though: nobody
    // presses these two again, and at the end both answer OK, when their turn has come.
    Press(lower, "prf_10_00_pup_b_btn_cls");
    Press(second->Object());
    Step(5);
    EXPECT_EQ(GetResult(OPTION), eRESULT::EXEC);
    EXPECT_EQ(GetResult(QUESTION_RESET), eRESULT::EXEC);

    Press(fourth->Object(), "prf_10_00_pup_btn_gry");
    Step(20);
    EXPECT_EQ(GetResult(REVIEW), eRESULT::NO);
    // Third is on top now, but it hasn't been pressed, so the fourth's answer must not reach it.
    EXPECT_EQ(GetResult(MOVIE_SKIP), eRESULT::EXEC);
    Press(third->Object());
    StepUntil([] { return !IsExec(); });
    EXPECT_EQ(GetResult(QUESTION_RESET), eRESULT::OK);
    EXPECT_EQ(GetResult(OPTION), eRESULT::OK);
}

TEST_F(PopupTest, AWindowThatCantBeMadeIsCancelled) {
    SceneObject* lower = Open(OPTION);
    // Set after OPTION has opened, so that window is whole and the one for the terms fails.
    source_->lost = "prf1000pupterms";
    Show(TERM_FIRST);
    StepUntil([] { return GetResult(TERM_FIRST) != eRESULT::EXEC; });
    EXPECT_EQ(GetResult(TERM_FIRST), eRESULT::CANCEL);
    Show(NONE);
    // No frame has run since Show, so this kind is turned down on the spot, where the lost asset
    // above was found out some frames later.
    EXPECT_EQ(GetResult(NONE), eRESULT::CANCEL);
    EXPECT_THAT(engine::TakeReportedErrors(), testing::Contains(HasSubstr("NONE")));

    // Neither failed window may stay on the stack, or the one below would remain frozen and this
    // press would have no effect.
    Press(lower, "prf_10_00_pup_b_btn_cls");
    StepUntil([] { return !IsExec(); });
    EXPECT_EQ(GetResult(OPTION), eRESULT::OK);
}

// Only the news listen to Close: they empty their list.
TEST_F(PopupTest, CloseMeansItsOwnKind) {
    for (const bool closes_news : {false, true}) {
        SceneObject* lower = Open(OPTION);
        PopupWindow* news = Show(NEWS);
        // The list isn't built yet, so the wish has to be remembered until it is. A Close for
        // another kind, which isn't even open, must leave the single entry in place.
        PopupWindowManager::Close(closes_news ? NEWS : MOVIE_SKIP);  // before the news are there
        Open(news);
        EXPECT_EQ(news->Object()->FindBelow("Content")->ChildCount(), closes_news ? 0 : 1);
        // Close has emptied the list but not ended the window, which still needs its own button.
        Press(news->Object(), "prf_10_00_pup_b_btn_cls");
        Step(20);
        Press(lower, "prf_10_00_pup_b_btn_cls");
        StepUntil([] { return !IsExec(); });
    }
}

TEST_F(PopupTest, CountryAndAge) {
    struct Case {
        int option;
        std::string typed;
        int country;
        int age;
    };
    using enum PopupWindowGDPR::eCOUNTRY_LIST;
    // The option is a place in the list and not the country's number: 34, the last of 35, gives
    // 36. An age that can't be used becomes 0: letters, a negative number, or 99999999999, which
    // is more than the 2147483647 a 32-bit int can hold.
    const std::vector<Case> cases = {
        {0, "", static_cast<int>(ETC), 0},
        {27, "15", static_cast<int>(FRANCE), 15},
        {27, "abc", static_cast<int>(FRANCE), 0},
        {16, "-3", static_cast<int>(AUSTRIA), 0},
        {34, "99999999999", 36, 0},
    };
    for (const Case& one : cases) {
        SceneObject* window = Open(GDPR_COUNTRY);
        auto* countries = window->GetInTree<engine::ui::Dropdown>();
        EXPECT_EQ(countries->Options().size(), 35u);
        const SceneObject* input = window->FindBelow("prf_10_00_pup_inputfield");
        EXPECT_FALSE(input->IsActiveInScene());
        countries->SetIndex(one.option);
        // The field for the age comes with the choice of a country, at once and without a frame;
        // option 0 leaves it hidden.
        EXPECT_EQ(input->IsActiveInScene(), one.option != 0);
        input->GetInTree<engine::ui::InputField>()->SetValue(one.typed);
        Press(window);
        StepUntil([] { return !IsExec(); });
        // Read when the window has already gone: the result data is kept by kind, like the answer.
        const auto* answer = PopupWindowManager::GetResultData<PopupWindowGDPR::ResultDataGDPR>(GDPR_COUNTRY);
        EXPECT_EQ(static_cast<int>(answer->m_eCountry), one.country);
        EXPECT_EQ(answer->m_Age, one.age) << one.typed;
    }
}

TEST_F(PopupTest, GiftsShowTheirNumberAndTellWhenTheyAreTaken) {
    int closed = 0;
    SceneObject* window = Open(GETMEDAL, std::make_shared<GetMedalSetupData>(12, [&closed] { ++closed; }));
    // The number is split into digits: for 12, count shows the ones, 2, and tens shows 1.
    EXPECT_EQ(window->FindBelow("count")->Get<engine::ui::Image>()->sprite->name(), "spr_10_00_fnt_2");
    EXPECT_EQ(window->FindBelow("tens")->Get<engine::ui::Image>()->sprite->name(), "spr_10_00_fnt_1");
    EXPECT_EQ(closed, 0);
    Press(window);
    StepUntil([] { return !IsExec(); });
    // Told exactly once over the whole closing, and not while the window was still open.
    EXPECT_EQ(closed, 1);
    EXPECT_EQ(GetResult(GETMEDAL), eRESULT::OK);
}

}  // namespace
}  // namespace Popup
