/*
 * Gives tests the booted game in which they can step from page to page. SystemTest sets up assets
 * and StepUntil, PageTest puts TestPage in place of four pages, and RealAssetsTest does so for the
 * first page on fuller assets. Tests write scripts into TestPage::state and the pages look them up
 * when they are called; in return the pages append to told what they are called for, which Record
 * turns into text. Page classes have to be replaced before OpenStartScene, so that the first page
 * is already a test page.
 */
#pragma once

#include <map>

#include "catalogue/dev_template.h"
#include "engine/base/run_static.h"
#include "engine/picture/camera.h"
#include "engine/scene/scene.h"
#include "game/boot/components.h"
#include "game/boot/system_base_control.h"
#include "game/boot/system_boot.h"
#include "game/system/pages/page_manager.h"
#include "game/system/pages/page_table.h"
#include "standin/standin.h"
#include "tests/support/catalogue_assets.h"
#include "tests/support/run_test.h"

// Boots the real system on empty assets.
class SystemTest : public engine::RunTest {
protected:
    SystemTest() {
        using kvatRsrc::DevTemplate::eID;
        const auto add_camera = [](engine::SceneObject& object) { object.Add<engine::Camera>(); };
        // The objects of these assets are empty unless a fill adds components, and the boot needs
        // its cameras and the SystemBaseControl that IsBooted looks for.
        assets_->fill[eID::prfGameCamera] = add_camera;
        assets_->fill[eID::prfLoadingCamera] = add_camera;
        assets_->fill[eID::prfSystemBaseControl] = [](engine::SceneObject& object) {
            object.Add<engine::Camera>();
            object.Add<SystemBaseControl>();
        };
        // The source is shared with assets_, so a derived fixture can still add fills after this
        // constructor has run.
        engine::assets::SetSource(assets_);
    }

    template <class Condition>
    void StepUntil(Condition condition, int most = 300) {
        // The condition is asked before the first step, so nothing moves if it already holds.
        for (int steps = 0; !condition(); ++steps) {
            // Fails when the condition is still false after that many steps. The assertion leaves
            // this function alone, and the test that called it goes on.
            ASSERT_LT(steps, most);
            Step();
        }
    }

    std::shared_ptr<engine::CatalogueAssets> assets_ = std::make_shared<engine::CatalogueAssets>();
};

// A page that writes down what it is told, and does what the test wants in its updates.
class TestPage final : public Page::PageContorller {
public:
    struct Script {
        std::function<void(TestPage&)> on_update;
        std::function<void(TestPage&)> on_first_frame;
        std::function<engine::Task<>()> setup;
        bool holds_fade_in = false;
    };
    struct State {
        std::string told;  // since the last frame
        // A map leaves its entries where they are when others are added, so a reference from
        // ScriptOf stays good meanwhile.
        std::map<PageID, Script> scripts;
    };
    static inline engine::RunStatic<State> state;

    using PageContorller::HierObjGrp;
    using PageContorller::PageContorller;
    using PageContorller::SetEnableFadeIn;

    Page::PageSetupPrmPtr prm;

protected:
    void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override {
        Tell("before load, after " + std::string(engine::NameOf(prevPage)));
        prm = setUpPrm;
    }
    engine::Task<> SetupAsync(PageID, PageSetupPrmPtr) override {
        Tell("setup");
        // Without a script the empty task holds nothing up, and "after load" follows in the same
        // frame. A scripted task keeps the page waiting until it ends.
        return script().setup ? script().setup() : engine::Task<>();
    }
    void SettingAfterResourceLoad(PageID, const PageSetupPrmPtr&) override {
        Tell("after load");
        // Read once for each change, after loading. A page held here stays in Starting until
        // SetEnableFadeIn(true) is called or it is asked to leave.
        SetEnableFadeIn(!script().holds_fade_in);
    }
    void CallOnFirstFrame() override {
        Tell("first frame");
        Do(script().on_first_frame);
    }
    void CallOnLastFrame() override { Tell("last frame"); }
    void CallOnStartStatusUpdate() override { Tell("start"); }
    void CallOnEndStatusUpdate() override { Tell("end"); }
    void GameEarlyUpdate(Status status) override { Tell("early " + std::string(engine::NameOf(status))); }
    void GameUpdate(Status) override {
        Tell("update");
        Do(script().on_update);
    }
    void AfterGameUpdate(Status) override { Tell("after"); }
    void GameLateUpdate(Status) override { Tell("late"); }
    engine::Task<> BeforeCleaUpAsync() override {
        Tell("before clean-up");
        return {};
    }
    void CleanUp() override { Tell("clean-up"); }

private:
    // Looked up anew at each call, so a test can change the script of a page that already exists.
    // A page without a script gets an empty one.
    Script& script() const { return state->scripts[MyPage()]; }
    void Do(const std::function<void(TestPage&)>& action) {
        // Calling an empty std::function would throw, and pages without a script have nothing else
        // here.
        if (action) {
            action(*this);
        }
    }
    void Tell(const std::string& what) {
        std::string& told = state->told;
        told += (told.empty() ? "" : ", ") + what;
    }
};

// The first pages of the game are test pages, and the first one is there.
class PageTest : public SystemTest {
protected:
    using PageID = Page::PageID;
    using Status = Page::PageDefine::Status;
    using ChangeType = Page::PageDefine::ChangeType;

    PageTest() {
        for (const PageID page : {PageID::Agreement, PageID::CompanyLogo, PageID::Title, PageID::Home}) {
            Page::ReplacePageClass({page, "Test.TestPage", &Page::MakePage<TestPage>});
        }
        OpenStartScene();
    }

    TestPage::Script& ScriptOf(PageID page) { return TestPage::state->scripts[page]; }
    // Null before there is a page, and also while the main page is of a class other than TestPage.
    TestPage* MainPage() { return dynamic_cast<TestPage*>(Page::PageManager::MainPage()); }
    bool IsIn(PageID page, Status status = Status::Update) {
        // The order matters: during the boot there may be no main page, so the null check has to
        // come before the calls on it.
        return IsBooted() && MainPage() != nullptr && MainPage()->MyPage() == page && MainPage()->NowStatus() == status;
    }
    static bool IsBooted() {
        const auto* base = engine::world::FindFirst<SystemBaseControl>();
        return base != nullptr && base->SystemStatus() == SystemBaseControl::eSystemStatus::MainLoop;
    }
    void BootTo(PageID page) {
        StepUntil([&] { return IsIn(page); });
    }

    // What the pages are told, a line for each frame; equal frames in a row are counted.
    std::string Record(int steps) {
        std::vector<std::pair<std::string, int>> frames;
        for (int i = 0; i < steps; ++i) {
            // Drops what was told before this step, such as calls made while StepUntil was
            // running.
            TestPage::state->told.clear();
            Step();
            const std::string& told = TestPage::state->told;
            // Only neighbours are merged: twelve silent frames in a row give "12: ", but a silent
            // frame later on starts a new line.
            if (!frames.empty() && frames.back().first == told) {
                ++frames.back().second;
            } else {
                frames.emplace_back(told, 1);
            }
        }
        std::string record;
        for (const auto& [told, count] : frames) {
            record += std::to_string(count) + ": " + told + "\n";
        }
        return record;
    }
};

// The first page of the game is a test page, on assets as the player sees them.
class RealAssetsTest : public SystemTest {
protected:
    RealAssetsTest() {
        RegisterGameComponents();
        // Takes the place of the empty assets that the base constructor has set, so it must happen
        // before the scene is opened.
        engine::assets::SetSource(standin::MakeStandinSource());
        Page::ReplacePageClass({Page::PageID::Agreement, "Test.TestPage", &Page::MakePage<TestPage>});
        OpenStartScene();
        // Asks through the base class, as PageTest and its IsIn are not available here; during the
        // boot the page can still be null.
        StepUntil([] {
            const Page::PageContorller* page = Page::PageManager::MainPage();
            return page != nullptr && page->NowStatus() == Page::PageDefine::Status::Update;
        });
    }

    static TestPage::Script& Script() { return TestPage::state->scripts[Page::PageID::Agreement]; }
};
