/*
 * Keeps the stack of pages and carries out the move from one main page to the next, spread over
 * frames. The four passes of a frame call the pages that are updated. GameUpdate() also drives the
 * change: it starts Change() when a page is found Ending, and from then on lets it go on by one
 * step a frame through next_step_. A change may cover the screen with a fade or movies; it cleans
 * up the old page, sets up the new one and then shows it. While is_changing_ is set, GameUpdate()
 * starts no second change.
 */
#include "game/system/pages/page_manager.h"

#include <algorithm>
#include <stdexcept>
#include <utility>
#include <vector>

#include "catalogue/rsrc_template.h"
#include "engine/base/run_static.h"
#include "game/system/fades/fade_screen_client.h"
#include "game/system/game_define.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/pages/page_change_movie_prm.h"
#include "game/system/pages/page_controller.h"
#include "game/system/pages/page_table.h"
#include "game/system/resources/resident_resource_manager.h"
#include "middle/resource/resource_manager.h"

namespace Page {

using engine::Owned;
using engine::Task;
using kvatMiddle::ResourceManager::CollectResourceLoadStartAsync;
using kvatMiddle::ResourceManager::CollectResourceLoadWaitComplete;
using kvatMiddle::ResourceManager::CollectResourceUnload;
using PageDefine::ChangeType;
using PageDefine::ReqChange;
using PageDefine::Status;
using SystemFade::eFadeStatus;
using SystemFade::FadeScreenClient;
namespace Resident = Resource::ResidentResouceManager;

// The last page of the stack is the main page. All others wait cleaned up below it.
class PageStack final : public engine::Tracked {
public:
    using Setup = engine::Callback<Task<>()>;

    PageContorller* MainPage() const { return pages_.empty() ? nullptr : pages_.back().get(); }
    void SetStartPage(PageID page, PageSetupPrmPtr prm);
    void AddInterruptSetup(Setup setup) { interrupt_setups_.push_back(std::move(setup)); }

    void GameEarlyUpdate();
    void GameUpdate();
    void AfterGameUpdate();
    void GameLateUpdate();

private:
    // From the top down, over the pages that are there when the pass begins.
    template <class Visit>
    void ForEachPage(Visit visit) {
        // With three pages the index runs 2, 1, 0. The test comes before the decrement, so an
        // empty stack visits nothing.
        for (std::size_t i = pages_.size(); i-- > 0;) {
            visit(*pages_[i]);
        }
    }

    // A change of the main page goes on once a frame, after the pages' updates.
    Task<> NextStep() { return next_step_.task(); }
    Task<> ShowStartPage(PageID page, PageSetupPrmPtr prm);
    Task<> Change();
    Task<> ChangeBehindMovies();
    Task<> TakeRequestedPage();
    Task<> Push(PageID page, PageSetupPrmPtr prm);
    Task<> GoBackTo(std::size_t place, PageSetupPrmPtr prm);
    Task<> Uncover();

    void Cover(ChangeType type);
    void FinishFadeIn();
    void ClearBelowMainPage();
    Task<> SetUp(PageContorller* page, PageSetupPrmPtr prm);
    Task<> CleanUpMainPage();

    // A new page is held by Push() until it is set up, so the back of this vector is still the old
    // page during the set-up.
    std::vector<Owned<PageContorller>> pages_;
    // GameUpdate() ends a step only while this is set. It is cleared in the last line of a change,
    // so one that throws leaves it set.
    bool is_changing_ = false;
    engine::TaskSource<> next_step_;
    FadeScreenClient fade_;
    std::vector<Setup> interrupt_setups_;
};

// --- A frame

void PageStack::GameEarlyUpdate() {
    bool is_changing = false;
    ForEachPage([&](const PageContorller& page) {
        is_changing |= page.NowStatus() == Status::Starting || page.NowStatus() == Status::Ending;
    });
    // This comes before the pages' own early updates, and is repeated in each frame in which a
    // page fades in or waits to be left.
    if (is_changing) {
        Game::Common::GameInputManager::SetInputData(Game::Common::InputCheckData::ePRIORITY::FRONTMOST);
    }
    ForEachPage([](PageContorller& page) {
        if (page.IsUpdated()) {
            page.GameEarlyUpdate(page.NowStatus());
        }
    });
}

void PageStack::GameUpdate() {
    bool is_left = false;  // since an earlier frame
    ForEachPage([&](PageContorller& page) {
        if (page.IsUpdated()) {
            page.CallGameUpdate();
        } else {
            // The status is read when the pass reaches the page. One that asks for a change inside
            // CallGameUpdate() took the other branch, so its change begins a frame later.
            is_left |= page.NowStatus() == Status::Ending;
        }
    });
    if (is_changing_) {
        // The old source is swapped out before it ends. A change that resumes from End() and calls
        // NextStep() again then waits on the new source, and so for the next frame.
        std::exchange(next_step_, {}).End();
    } else if (is_left) {
        Start(Change());
    }
}

void PageStack::AfterGameUpdate() {
    ForEachPage([](PageContorller& page) {
        if (page.IsUpdated()) {
            page.AfterGameUpdate(page.NowStatus());
        }
    });
}

void PageStack::GameLateUpdate() {
    ForEachPage([](PageContorller& page) {
        if (page.IsUpdated()) {
            page.GameLateUpdate(page.NowStatus());
        }
    });
}

// --- A change of the main page

void PageStack::SetStartPage(PageID page, PageSetupPrmPtr prm) {
    Resident::CollectResourceLoadStart(page);
    Start(ShowStartPage(page, std::move(prm)));
}

Task<> PageStack::ShowStartPage(PageID page, PageSetupPrmPtr prm) {
    // This must be set before the first wait, because GameUpdate() ends no step without it and the
    // wait would last forever.
    is_changing_ = true;
    co_await NextStep();
    fade_.SetFadeType(FadeScreenClient::eFadeType::Solid);
    fade_.ReadyFadeIn(FadeScreenClient::eFadeColor::Black);
    fade_.SetFadeTime(Game::Common::GameDefine::DEF_FADE_SEC);
    do {
        // SetStartPage() has already asked for these resident resources. The stack is still empty
        // here, so the set-up that follows has no page to clean up and passes None as the previous
        // one.
        co_await NextStep();
    } while (!Resident::IsLoadEndRegistResources(page));
    co_await Push(page, std::move(prm));
    co_await Uncover();
    is_changing_ = false;
}

// When it fails the screen stays as it is, and no other change begins.
Task<> PageStack::Change() {
    is_changing_ = true;
    const ChangeType type = MainPage()->request_.change_type;
    if (type == ChangeType::Movie) {
        co_await ChangeBehindMovies();
    } else if (type == ChangeType::Imme) {
        // With no cover there is no fade to wait for: the new page goes from Setuped straight to
        // Update and skips Starting.
        co_await NextStep();
        co_await TakeRequestedPage();
        MainPage()->now_status_ = Status::Update;
    } else {
        Cover(type);
        do {
            // The pages are swapped only once the fade holds the screen covered, and one frame
            // after that, so that the swap is not seen.
            co_await NextStep();
        } while (fade_.GetFadeStatus() != eFadeStatus::FadeOutHOLD);
        co_await NextStep();
        co_await TakeRequestedPage();
        co_await Uncover();
    }
    is_changing_ = false;
}

void PageStack::Cover(ChangeType type) {
    using eFadeColor = FadeScreenClient::eFadeColor;
    if (type == ChangeType::Loading) {
        fade_.SetFadeType(FadeScreenClient::eFadeType::Obj3D);
    } else {
        fade_.SetFadeType(FadeScreenClient::eFadeType::Solid);
        fade_.SetFadeColor(type == ChangeType::WhiteOut ? eFadeColor::White : eFadeColor::Black);
    }
    fade_.SetFadeTime(Game::Common::GameDefine::DEF_FADE_SEC);
    fade_.KickFadeOut();
}

// Expects a main page that is set up and a covered screen. Starting lets the page be updated
// behind the cover until it allows the fade-in. The reference stays good over the waits, because
// the stack does not change until this change is over.
Task<> PageStack::Uncover() {
    const PageContorller& page = *MainPage();
    MainPage()->now_status_ = Status::Starting;
    while (!page.IsEnbaleFadeIn()) {
        co_await NextStep();
        // The page stays Ending, so once is_changing_ is cleared the next GameUpdate() starts a
        // new change from it.
        if (page.NowStatus() != Status::Starting) {
            co_return;  // it has asked for the next page, behind the covered screen
        }
    }
    co_await NextStep();
    fade_.KickFadeIn();
    do {
        co_await NextStep();
    } while (fade_.GetFadeStatus() != eFadeStatus::FadeInEND);
    FinishFadeIn();
}

void PageStack::FinishFadeIn() {
    PageContorller& page = *MainPage();
    if (page.NowStatus() == Status::Starting) {  // else it has asked for the next page meanwhile
        page.now_status_ = Status::Update;
    }
}

// Goes through the parts IN, LP, OUT and END. The pages are swapped while LP has been asked to
// play. OUT waits for a loop point so that it follows the end of a round, and where OUT or END
// cannot be played the panel fades in instead.
Task<> PageStack::ChangeBehindMovies() {
    MoviePanel panel;
    panel.Create(MainPage()->request_.movies);
    PageChangeMoviePrm& movies = panel.Movies();
    do {
        co_await NextStep();
    } while (!movies.IsPrepared());
    panel.PlayIN();
    do {
        // Both must be done: the panel's fade and the IN movie. FadeOut() stands first so that it
        // is called in every frame, even while the movie still plays.
        co_await NextStep();
    } while (!panel.FadeOut() || !movies.IsPlayEndIN());
    movies.ReqPlayLP();
    co_await NextStep();
    co_await TakeRequestedPage();

    do {
        co_await NextStep();
    } while (!movies.IsPreparedOUT());
    panel.TakeLoopPoint();  // one that comes from now on counts
    do {
        // A loop that has failed may bring no loop point, so the failure ends the wait as well.
        co_await NextStep();
    } while (!panel.TakeLoopPoint() && !movies.IsFailedLP());

    const bool plays_out = movies.ReqPlayOut();
    if (plays_out) {
        do {
            co_await NextStep();
        } while (!movies.IsPlayEndOUT() || !movies.IsPreparedEND());
    }
    // From here the new page is updated while the END movie or the panel's fade still runs above
    // it.
    MainPage()->now_status_ = Status::Starting;
    // END is asked for only after OUT was accepted, since the wait for IsPreparedEND() stands in
    // that branch.
    if (plays_out && movies.ReqPlayEND()) {
        do {
            co_await NextStep();
        } while (!movies.IsPlayEndEND());
    } else {
        do {
            co_await NextStep();
        } while (!panel.FadeIn());
    }
    co_await NextStep();
    panel.Destroy();
    movies.ReqStop();
    FinishFadeIn();
    // The movies are stopped first and their resources released a frame later.
    co_await NextStep();
    movies.ReleaseResources();
}

// --- The next page

Task<> PageStack::TakeRequestedPage() {
    // This is a copy, because GoBackTo() and ClearBelowMainPage() can destroy the page that holds
    // the request while its fields are still needed below.
    const PageContorller::Request request = MainPage()->request_;
    MainPage()->CallOnLastFrame();
    if (request.change == ReqChange::Prev) {
        if (pages_.size() < 2) {
            throw std::logic_error("There is no page to go back to from " +
                                   engine::EnumKey(MainPage()->MyPage()).ToString());
        }
        // The page just below the top is taken. With Home, Gallery and Stage on the stack, size 3
        // gives place 1, and Gallery becomes the main page. clears_stack is not looked at on this
        // way.
        co_return co_await GoBackTo(pages_.size() - 2, request.setup_prm);
    }
    while (!Resident::IsLoadEndRegistResources(request.next_page)) {
        Resident::CollectResourceLoadStart(request.next_page);  // the pages that do so may have been passed over
        co_await NextStep();
        // The old page is still the main page here and gets this call again for each frame of
        // waiting.
        MainPage()->CallOnLastFrame();
    }
    // A page already on the stack is used again instead of being made twice. With Title, Home,
    // WorldMap and Stage, a request for Home finds place 1 and leaves Title and Home. A page that
    // asks for itself is found at the top, cleaned up and set up again.
    const auto known = std::ranges::find(pages_, request.next_page, [](const auto& page) { return page->MyPage(); });
    if (known != pages_.end()) {
        co_await GoBackTo(static_cast<std::size_t>(known - pages_.begin()), request.setup_prm);
    } else {
        co_await Push(request.next_page, request.setup_prm);
    }
    if (request.clears_stack) {
        ClearBelowMainPage();
    }
}

// A set-up may end inside the call that starts it; its page is still shown a frame later.
Task<> PageStack::Push(PageID page, PageSetupPrmPtr prm) {
    // The id must be one that the table knows, since the result is used at once. The page stays
    // out of pages_ until it is set up: SetUp() takes MainPage() for the page to leave and would
    // otherwise clean up the new one.
    Owned<PageContorller> next = FindPageClass(page)->make(page);
    Start(SetUp(next.get(), std::move(prm)));
    do {
        co_await NextStep();
    } while (next->NowStatus() != Status::Setuped);
    pages_.push_back(std::move(next));
}

Task<> PageStack::GoBackTo(std::size_t place, PageSetupPrmPtr prm) {
    const PageContorller* page = pages_[place].get();
    // The pages above stay on the stack during the set-up, because SetUp() still needs the old
    // main page at the back. Only then does the resize destroy them.
    Start(SetUp(pages_[place].get(), std::move(prm)));
    do {
        co_await NextStep();
    } while (page->NowStatus() != Status::Setuped);
    pages_.resize(place + 1);
}

void PageStack::ClearBelowMainPage() {
    // The main page is looked up once, before the erasing starts to move the elements. With
    // BackEnd, Title, Home and Stage, what remains is BackEnd and Stage.
    std::erase_if(pages_, [main_page = MainPage()](const Owned<PageContorller>& page) {
        return page != main_page && page->MyPage() != PageID::BackEnd;
    });
}

// The old page is cleaned up and its resources unloaded before those of the new page are loaded.
// Its id is read first, so that the new page can be told where it comes from.
Task<> PageStack::SetUp(PageContorller* page, PageSetupPrmPtr prm) {
    PageID prev_page = PageID::None;
    if (MainPage() != nullptr) {
        prev_page = MainPage()->MyPage();
        co_await CleanUpMainPage();
    }
    page->BeforeSetup();
    page->SettingBeforeResourceLoad(prev_page, prm);
    co_await CollectResourceLoadStartAsync(page->MyPage());
    co_await page->SetupAsync(prev_page, prm);
    Resident::CollectResourceLoadStart(page->MyPage());
    page->SettingAfterResourceLoad(prev_page, prm);
    page->AfterSetup();
    // The size is read anew in each round, so a callback registered while another is awaited still
    // runs in this set-up. The list is then cleared, which makes each of them run once.
    for (std::size_t i = 0; i < interrupt_setups_.size(); ++i) {
        co_await interrupt_setups_[i]();
    }
    interrupt_setups_.clear();
}

// The page stays on the stack. Those below it have been cleaned up before.
Task<> PageStack::CleanUpMainPage() {
    PageContorller& page = *MainPage();
    co_await page.BeforeCleaUpAsync();
    page.CleanUp();
    page.AftCleanUp();
    // A load of this page that is still under way must end before its resources are unloaded.
    co_await CollectResourceLoadWaitComplete(page.MyPage());
    CollectResourceUnload(page.MyPage());
}

namespace PageManager {

namespace {

engine::RunStatic<PageStack> s_stack;

}  // namespace

void Initialize() {
    *s_stack;
}

void RegistReqLoadResources() {
    kvatMiddle::ResourceManager::RegistCollectResource(kvatRsrc::RsrcTemplate::eID::prf1000complanefullUI,
                                                       Resident::Tag::Boot);
}

// The returned task is not the one that shows the page. That one is started in SetStartPage() and
// runs on by itself, so awaiting this result does not wait for the page.
Task<> SetStartPageAsync(PageDefine::Page page, PageSetupPrmPtr setUpPrm) {
    s_stack->SetStartPage(page, std::move(setUpPrm));
    return {};
}

void GameEarlyUpdate() {
    s_stack->GameEarlyUpdate();
}
void GameUpdate() {
    s_stack->GameUpdate();
}
void AfterGameUpdate() {
    s_stack->AfterGameUpdate();
}
void GameLateUpdate() {
    s_stack->GameLateUpdate();
}

void RegistInterruputSetup(engine::Callback<Task<>()> func) {
    s_stack->AddInterruptSetup(std::move(func));
}

// During a change this is the old page until the new one has been set up.
PageContorller* MainPage() {
    return s_stack->MainPage();
}

}  // namespace PageManager

}  // namespace Page
