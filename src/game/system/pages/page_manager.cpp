#include "game/system/pages/page_manager.h"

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
    enum class Step {
        Idle,
        StartStartUp,
        StartUp,
        Start,
        FadeOuting,
        FadeInWait,
        FadeInStart,
        FadeIning,
        StartSetupNext,
        WaitSetupNext,
        WaitSetupPrev,
        MoviePreparingIN,
        MovieFadeOuting,
        MoviePreparingOUT,
        MoviePlayingLP,
        MoviePlayingOUT,
        MoviePlayingEND,
        MovieFadeIning,
        MovieEnd,
        MovieRelease,
    };

    // From the top down, over the pages that are there when the pass begins.
    template <class Visit>
    void ForEachPage(Visit visit) {
        for (std::size_t i = pages_.size(); i-- > 0;) {
            visit(*pages_[i]);
        }
    }

    void ChangePage();
    void ChangePageBehindMovies();
    void LeaveMovieLoop();
    void CoverStartPage();
    void CoverMainPage();
    void StartSetup(const PageContorller& main_page);
    void ShowMainPage();
    void FinishFadeIn();
    bool WaitSetupNextPage();
    bool WaitSetupPrevPage();
    void ClearStackIfNeeded();

    Task<> SetupNextPageAsync(PageID page, PageSetupPrmPtr prm);
    Task<> SetupPrevPageAsync(int pop_count);
    Task<> CleanUpMainPage();
    Task<> SetupPage(PageContorller* page, PageID prev_page, PageSetupPrmPtr prm);

    std::vector<Owned<PageContorller>> pages_;
    Owned<PageContorller> push_page_;             // while it is set up
    engine::Ref<PageContorller> prev_back_page_;  // while it is set up again
    int pop_count_ = -1;                          // pages that lie above that one
    ChangeType change_type_ = ChangeType::Fade;
    Step step_ = Step::Idle;
    bool needs_clear_stack_ = false;
    FadeScreenClient fade_;
    MoviePanel movie_panel_;
    PageID start_page_ = PageID::None;
    PageSetupPrmPtr start_prm_;
    std::vector<Setup> interrupt_setups_;
};

void PageStack::SetStartPage(PageID page, PageSetupPrmPtr prm) {
    start_page_ = page;
    start_prm_ = std::move(prm);
    change_type_ = ChangeType::Fade;
    step_ = Step::StartStartUp;
    Resident::CollectResourceLoadStart(page);
}

void PageStack::GameEarlyUpdate() {
    bool is_changing = false;
    ForEachPage([&](const PageContorller& page) {
        is_changing |= page.NowStatus() == Status::Starting || page.NowStatus() == Status::Ending;
    });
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
    ForEachPage([this](PageContorller& page) {
        if (page.IsUpdated()) {
            page.CallGameUpdate();
        } else if (page.NowStatus() == Status::Ending) {
            if (step_ == Step::Idle) {
                change_type_ = page.request_.change_type;
                step_ = Step::Start;
            }
            if (step_ == Step::StartSetupNext) {
                page.CallOnLastFrame();
            }
        }
    });
    ChangePage();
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

// One step a frame. A set-up may end inside the call that starts it; its page is still shown a frame later.
void PageStack::ChangePage() {
    switch (step_) {
        case Step::Idle:
            break;
        case Step::StartStartUp:
            CoverStartPage();
            step_ = Step::StartUp;
            break;
        case Step::StartUp:
            if (Resident::IsLoadEndRegistResources(start_page_)) {
                step_ = Step::WaitSetupNext;
                Start(SetupNextPageAsync(start_page_, start_prm_));
            }
            break;
        case Step::Start:
            if (change_type_ == ChangeType::Imme) {
                step_ = Step::StartSetupNext;
            } else if (change_type_ == ChangeType::Movie) {
                movie_panel_.Create(MainPage()->request_.movies);
                step_ = Step::MoviePreparingIN;
            } else {
                CoverMainPage();
                step_ = Step::FadeOuting;
            }
            break;
        case Step::FadeOuting:
            if (fade_.GetFadeStatus() == eFadeStatus::FadeOutHOLD) {
                step_ = Step::StartSetupNext;
            }
            break;
        case Step::StartSetupNext:
            StartSetup(*MainPage());
            break;
        case Step::WaitSetupNext:
            if (WaitSetupNextPage()) {
                ShowMainPage();
            }
            break;
        case Step::WaitSetupPrev:
            if (WaitSetupPrevPage()) {
                ShowMainPage();
            }
            break;
        case Step::FadeInWait:
            if (MainPage()->NowStatus() != Status::Starting) {
                step_ = Step::Idle;  // it has asked for the next page, behind the covered screen
            } else if (MainPage()->IsEnbaleFadeIn()) {
                step_ = Step::FadeInStart;
            }
            break;
        case Step::FadeInStart:
            fade_.KickFadeIn();
            step_ = Step::FadeIning;
            break;
        case Step::FadeIning:
            if (fade_.GetFadeStatus() == eFadeStatus::FadeInEND) {
                FinishFadeIn();
                step_ = Step::Idle;
            }
            break;
        default:  // the steps called Movie...
            ChangePageBehindMovies();
            break;
    }
}

void PageStack::ChangePageBehindMovies() {
    PageChangeMoviePrm& movies = movie_panel_.Movies();
    switch (step_) {
        case Step::MoviePreparingIN:
            if (movies.IsPrepared()) {
                movie_panel_.PlayIN();
                step_ = Step::MovieFadeOuting;
            }
            break;
        case Step::MovieFadeOuting:
            if (movie_panel_.FadeOut() && movies.IsPlayEndIN()) {
                movies.ReqPlayLP();
                step_ = Step::StartSetupNext;
            }
            break;
        case Step::MoviePreparingOUT:
            if (movies.IsPreparedOUT()) {
                movie_panel_.TakeLoopPoint();  // one that comes from now on counts
                step_ = Step::MoviePlayingLP;
            }
            break;
        case Step::MoviePlayingLP:
            if (movie_panel_.TakeLoopPoint() || movies.IsFailedLP()) {
                LeaveMovieLoop();
            }
            break;
        case Step::MoviePlayingOUT:
            if (movies.IsPlayEndOUT() && movies.IsPreparedEND()) {
                MainPage()->now_status_ = Status::Starting;
                step_ = movies.ReqPlayEND() ? Step::MoviePlayingEND : Step::MovieFadeIning;
            }
            break;
        case Step::MoviePlayingEND:
            if (movies.IsPlayEndEND()) {
                step_ = Step::MovieEnd;
            }
            break;
        case Step::MovieFadeIning:
            if (movie_panel_.FadeIn()) {
                step_ = Step::MovieEnd;
            }
            break;
        case Step::MovieEnd:
            movie_panel_.Destroy();
            movies.ReqStop();
            FinishFadeIn();
            step_ = Step::MovieRelease;
            break;
        default:  // MovieRelease
            movies.ReleaseResources();
            step_ = Step::Idle;
            break;
    }
}

void PageStack::LeaveMovieLoop() {
    if (movie_panel_.Movies().ReqPlayOut()) {
        step_ = Step::MoviePlayingOUT;
    } else {
        MainPage()->now_status_ = Status::Starting;
        step_ = Step::MovieFadeIning;
    }
}

void PageStack::CoverStartPage() {
    fade_.SetFadeType(FadeScreenClient::eFadeType::Solid);
    fade_.ReadyFadeIn(FadeScreenClient::eFadeColor::Black);
    fade_.SetFadeTime(Game::Common::GameDefine::DEF_FADE_SEC);
}

void PageStack::CoverMainPage() {
    using eFadeColor = FadeScreenClient::eFadeColor;
    if (change_type_ == ChangeType::Loading) {
        fade_.SetFadeType(FadeScreenClient::eFadeType::Obj3D);
    } else {
        fade_.SetFadeType(FadeScreenClient::eFadeType::Solid);
        fade_.SetFadeColor(change_type_ == ChangeType::WhiteOut ? eFadeColor::White : eFadeColor::Black);
    }
    fade_.SetFadeTime(Game::Common::GameDefine::DEF_FADE_SEC);
    fade_.KickFadeOut();
}

void PageStack::StartSetup(const PageContorller& main_page) {
    const PageContorller::Request& request = main_page.request_;
    if (request.change == ReqChange::Prev) {
        step_ = Step::WaitSetupPrev;
        Start(SetupPrevPageAsync(1));
        return;
    }
    if (request.change != ReqChange::Next) {
        return;
    }
    if (!Resident::IsLoadEndRegistResources(request.next_page)) {
        Resident::CollectResourceLoadStart(request.next_page);  // the pages that do so may have been passed over
        return;
    }
    needs_clear_stack_ = request.clears_stack;
    const int count = static_cast<int>(pages_.size());
    for (int i = 0; i < count; ++i) {
        if (pages_[i]->MyPage() == request.next_page) {
            step_ = Step::WaitSetupPrev;
            Start(SetupPrevPageAsync(count - 1 - i));
            return;
        }
    }
    step_ = Step::WaitSetupNext;
    Start(SetupNextPageAsync(request.next_page, request.setup_prm));
}

void PageStack::ShowMainPage() {
    PageContorller& page = *MainPage();
    if (change_type_ == ChangeType::Imme) {
        page.now_status_ = Status::Update;
        step_ = Step::Idle;
    } else if (change_type_ == ChangeType::Movie) {
        step_ = Step::MoviePreparingOUT;
    } else {
        page.now_status_ = Status::Starting;
        step_ = page.IsEnbaleFadeIn() ? Step::FadeInStart : Step::FadeInWait;
    }
}

void PageStack::FinishFadeIn() {
    PageContorller& page = *MainPage();
    if (page.NowStatus() == Status::Starting) {  // else it has asked for the next page meanwhile
        page.now_status_ = Status::Update;
    }
}

bool PageStack::WaitSetupNextPage() {
    if (!push_page_ || push_page_->NowStatus() != Status::Setuped) {
        return false;
    }
    pages_.push_back(std::move(push_page_));
    ClearStackIfNeeded();
    return true;
}

bool PageStack::WaitSetupPrevPage() {
    if (!prev_back_page_ || prev_back_page_->NowStatus() != Status::Setuped) {
        return false;
    }
    pages_.resize(pages_.size() - static_cast<std::size_t>(pop_count_));
    ClearStackIfNeeded();
    prev_back_page_ = nullptr;
    pop_count_ = -1;
    return true;
}

void PageStack::ClearStackIfNeeded() {
    if (std::exchange(needs_clear_stack_, false)) {
        std::erase_if(pages_, [main_page = MainPage()](const Owned<PageContorller>& page) {
            return page != main_page && page->MyPage() != PageID::BackEnd;
        });
    }
}

Task<> PageStack::SetupNextPageAsync(PageID page, PageSetupPrmPtr prm) {
    push_page_ = FindPageClass(page)->make(page);
    PageID prev_page = PageID::None;
    if (!pages_.empty()) {
        prev_page = MainPage()->MyPage();
        co_await CleanUpMainPage();
    }
    co_await SetupPage(push_page_.get(), prev_page, std::move(prm));
}

Task<> PageStack::SetupPrevPageAsync(int pop_count) {
    const int target = static_cast<int>(pages_.size()) - 1 - pop_count;
    if (target < 0) {
        throw std::logic_error("There is no page to go back to from " +
                               engine::EnumKey(MainPage()->MyPage()).ToString());
    }
    pop_count_ = pop_count;
    prev_back_page_ = pages_[target].get();
    const PageID prev_page = MainPage()->MyPage();
    PageSetupPrmPtr prm = MainPage()->request_.setup_prm;
    co_await CleanUpMainPage();
    co_await SetupPage(prev_back_page_.get(), prev_page, std::move(prm));
}

// The page stays on the stack. Those below it have been cleaned up before.
Task<> PageStack::CleanUpMainPage() {
    PageContorller& page = *MainPage();
    co_await page.BeforeCleaUpAsync();
    page.CleanUp();
    page.AftCleanUp();
    co_await CollectResourceLoadWaitComplete(page.MyPage());
    CollectResourceUnload(page.MyPage());
}

Task<> PageStack::SetupPage(PageContorller* page, PageID prev_page, PageSetupPrmPtr prm) {
    page->BeforeSetup();
    page->SettingBeforeResourceLoad(prev_page, prm);
    co_await CollectResourceLoadStartAsync(page->MyPage());
    co_await page->SetupAsync(prev_page, prm);
    Resident::CollectResourceLoadStart(page->MyPage());
    page->SettingAfterResourceLoad(prev_page, prm);
    page->AfterSetup();
    for (std::size_t i = 0; i < interrupt_setups_.size(); ++i) {
        co_await interrupt_setups_[i]();
    }
    interrupt_setups_.clear();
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

PageContorller* MainPage() {
    return s_stack->MainPage();
}

}  // namespace PageManager

}  // namespace Page
