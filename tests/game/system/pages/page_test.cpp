/*
 * Drives the page manager frame by frame through test pages and checks the order of their
 * callbacks, the stack behind the main page and what holds a change back. A test boots to a page,
 * requests another and then steps until it is reached, or records what the pages are told. BootTo
 * stops when the status becomes Update, before the page is told "start", and it returns at once if
 * that state already holds.
 */
#include "engine/input/input.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/resources/resident_resource_manager.h"
#include "tests/game/system/system_test.h"

using testing::ElementsAre;
using testing::HasSubstr;

TEST_F(PageTest, APageChangesBehindAFade) {
    BootTo(PageID::Agreement);
    auto prm = std::make_shared<Page::PageSetupPrm>();
    // The request comes from within the page's own update, so that frame closes with "end" and its
    // "after" and "late" calls are left out.
    ScriptOf(PageID::Agreement).on_update = [prm](TestPage& page) {
        page.ReqNextPage(PageID::CompanyLogo, prm, ChangeType::Fade);
    };
    // The counts add up to the 27 steps: 1 frame with the request, 12 silent ones, 2 for the
    // change, 11 in Starting and 1 in Update.
    EXPECT_EQ(Record(27),
              "1: early Update, start, update, end\n"
              "12: \n"
              "1: last frame, before clean-up, clean-up, before load, after Agreement, setup, after load\n"
              "1: after, late\n"
              "1: early Starting, first frame, update, after, late\n"
              "10: early Starting, update, after, late\n"
              "1: early Update, start, update, after, late\n");
    EXPECT_EQ(MainPage()->prm, prm);
}

TEST_F(PageTest, AnImmediateChangeSkipsTheFade) {
    BootTo(PageID::Agreement);
    // Takes the "start" frame that BootTo leaves outstanding, so that it stays out of the record.
    Step();
    MainPage()->ReqNextPage(PageID::CompanyLogo, ChangeType::Imme);
    // There is no Starting here: the new page has its first frame and its start in the same Update
    // frame.
    EXPECT_EQ(Record(4),
              "1: \n"
              "1: last frame, before clean-up, clean-up, before load, after Agreement, setup, after load\n"
              "1: after, late\n"
              "1: early Update, first frame, start, update, after, late\n");
}

TEST_F(PageTest, TheWayBackLeadsToTheSamePage) {
    BootTo(PageID::Agreement);
    TestPage* const first = MainPage();
    const engine::Ref<engine::SceneObject> owned = first->HierObjGrp().CreateSceneObject("owned");
    first->ReqNextPage(PageID::CompanyLogo, ChangeType::Fade);
    BootTo(PageID::CompanyLogo);
    EXPECT_FALSE(owned);
    first->ReqNextPage(PageID::Home, ChangeType::Fade);  // too late
    EXPECT_EQ(first->NowStatus(), Status::BackUpdate);
    MainPage()->ReqNextPage(PageID::Title, ChangeType::Fade);
    BootTo(PageID::Title);

    const engine::Ref<TestPage> popped = MainPage();
    auto prm = std::make_shared<Page::PageSetupPrm>();
    // Agreement, CompanyLogo and Title lie on the stack, so a request for Agreement goes back to
    // the page that waits there, hands it the new prm and destroys Title.
    popped->ReqNextPage(PageID::Agreement, prm, ChangeType::WhiteOut);  // over two pages
    StepUntil([&] { return IsIn(PageID::Agreement, Status::Starting); });
    EXPECT_EQ(MainPage(), first);
    EXPECT_EQ(first->prm, prm);
    EXPECT_FALSE(popped);
    // StepUntil stopped as soon as Starting began, so the first frame is still to be told.
    EXPECT_THAT(Record(1), HasSubstr("first frame"));

    BootTo(PageID::Agreement);
    first->ReqNextPage(PageID::CompanyLogo, ChangeType::Fade);
    BootTo(PageID::CompanyLogo);
    MainPage()->ReqPrevPage(ChangeType::Imme);
    BootTo(PageID::Agreement);
    EXPECT_EQ(MainPage(), first);

    const engine::Ref<engine::SceneObject> of_last_visit = first->HierObjGrp().CreateSceneObject("owned");
    first->ReqNextPage(PageID::Agreement, ChangeType::Imme);  // begins anew
    // The steps are counted, because the page is already in Agreement before the change and BootTo
    // would return at once.
    Step(4);
    EXPECT_TRUE(IsIn(PageID::Agreement));
    EXPECT_FALSE(of_last_visit);
}

TEST_F(PageTest, AClearedStackKeepsOnlyTheBackEnd) {
    BootTo(PageID::Agreement);
    const engine::Ref<TestPage> first = MainPage();
    first->ReqNextPage(PageID::BackEnd, ChangeType::Imme);
    // BackEnd is not one of the pages that the fixture replaces, so IsIn cannot wait for it and a
    // fixed number of steps has to do.
    Step(10);
    const engine::Ref<Page::PageContorller> back_end = Page::PageManager::MainPage();
    // The true clears the stack: Agreement is destroyed, though it would otherwise wait for a way
    // back.
    back_end->ReqNextPage(PageID::CompanyLogo, ChangeType::Imme, true);
    BootTo(PageID::CompanyLogo);
    EXPECT_FALSE(first);
    EXPECT_TRUE(back_end);
}

// Requests that come while the screen is still covered or fading in.
TEST_F(PageTest, AnEarlyRequestIsKept) {
    const auto leave = [](TestPage& page) { page.ReqNextPage(PageID::Title, ChangeType::Fade); };
    // In the second pass nobody calls SetEnableFadeIn(true), so the request has to get through
    // although the fade-in is still held.
    for (const bool holds_fade_in : {false, true}) {
        ScriptOf(PageID::CompanyLogo).holds_fade_in = holds_fade_in;
        ScriptOf(PageID::CompanyLogo).on_first_frame = leave;
        BootTo(PageID::Agreement);
        MainPage()->ReqNextPage(PageID::CompanyLogo, ChangeType::Fade);
        BootTo(PageID::Title);
        MainPage()->ReqNextPage(PageID::Agreement, ChangeType::Fade);
    }
}

TEST_F(PageTest, APageWaitsForWhatItNeeds) {
    engine::TaskSource<> setup;
    // The copy in the lambda shares its state with setup, so End() below finishes the very task
    // the page waits for.
    ScriptOf(PageID::CompanyLogo).setup = [setup] { return setup.task(); };
    ScriptOf(PageID::CompanyLogo).holds_fade_in = true;
    BootTo(PageID::Agreement);
    int interrupts = 0;
    Page::PageManager::RegistInterruputSetup([&interrupts] {
        ++interrupts;
        return engine::Task<>();
    });
    MainPage()->ReqNextPage(PageID::CompanyLogo, ChangeType::Loading);
    Step(60);
    EXPECT_EQ(interrupts, 0);
    // Until the set-up has ended, the old page remains the main page and the new one cannot be
    // seen from here.
    EXPECT_TRUE(IsIn(PageID::Agreement, Status::BackUpdate));
    setup.End();
    Step(60);
    EXPECT_TRUE(IsIn(PageID::CompanyLogo, Status::Starting));
    MainPage()->SetEnableFadeIn(true);
    BootTo(PageID::CompanyLogo);
    MainPage()->ReqNextPage(PageID::Title, ChangeType::Imme);
    BootTo(PageID::Title);
    EXPECT_EQ(interrupts, 1);  // once, after the next set-up
}

TEST_F(PageTest, AnIdThatNamesNoPageIsRefused) {
    BootTo(PageID::Agreement);
    MainPage()->ReqNextPage(PageID::None, ChangeType::Fade);
    EXPECT_EQ(MainPage()->NowStatus(), Status::Update);
    EXPECT_THAT(engine::TakeReportedErrors(), ElementsAre(HasSubstr("Page.None")));
}

// The groups load one after the other, and a page waits for those up to its own place in the game.
TEST_F(PageTest, ResidentResourcesComeBeforeTheirPages) {
    namespace Resident = Resource::ResidentResouceManager;
    StepUntil(IsBooted);
    std::string loaded;
    const auto listen = [&loaded](Resident::Tag tag, const char* name) {
        Resident::AddLoadEndCallback(tag, [&loaded, name] { loaded += name; });
    };
    // Registered in the reverse of the expected order, so the result cannot come from the order of
    // registration.
    listen(Resident::Tag::FieldStage, "stage");
    listen(Resident::Tag::Home, "home ");
    listen(Resident::Tag::Title, "title ");
    listen(Resident::Tag::OP, "op ");
    listen(Resident::Tag::Boot, "boot ");
    BootTo(PageID::Agreement);
    EXPECT_EQ(loaded, "boot ");
    EXPECT_TRUE(Resident::IsLoadEndRegistResources(PageID::CompanyLogo));
    EXPECT_FALSE(Resident::IsLoadEndRegistResources(PageID::Opening));

    MainPage()->ReqNextPage(PageID::CompanyLogo, ChangeType::Imme);
    BootTo(PageID::CompanyLogo);
    MainPage()->ReqNextPage(PageID::Title, ChangeType::Imme);
    StepUntil([&] { return IsIn(PageID::Title); });
    // The first 14 characters are "boot ", "op " and "title "; more groups may have loaded by now,
    // so the rest is left open.
    EXPECT_EQ(loaded.substr(0, 14), "boot op title ");
    StepUntil([&] { return Resident::IsLoadEndRegistResources(PageID::Stage); });
    EXPECT_EQ(loaded, "boot op title home stage");
}

TEST_F(PageTest, TouchesReachNothingDuringAChange) {
    namespace GameInputManager = Game::Common::GameInputManager;
    BootTo(PageID::Agreement);
    Step();
    const auto* area = GameInputManager::RegistInputData(GameInputManager::ePRIORITY::TITLE_BTN);
    bool is_down = false;
    const auto tap = [&is_down] {
        is_down = !is_down;
        engine::input::feed::SetMouseButton(engine::input::MouseButton::Left, is_down);
    };
    tap();
    Step();
    // Outside a change the tap does reach the area; without this the false answers below would
    // prove nothing.
    EXPECT_TRUE(GameInputManager::IsTrigger(area));
    for (const ChangeType change : {ChangeType::Fade, ChangeType::Loading}) {
        const PageID next = change == ChangeType::Fade ? PageID::CompanyLogo : PageID::Title;
        MainPage()->ReqNextPage(next, change);
        // Each tap flips the button, so a new press falls on every second frame until the next
        // page is in Update.
        for (int steps = 0; !IsIn(next); ++steps) {
            ASSERT_LT(steps, 300);
            tap();
            Step();
            EXPECT_FALSE(GameInputManager::IsTrigger(area));
        }
        Step(2);
    }
}
