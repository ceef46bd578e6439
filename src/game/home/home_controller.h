#pragma once

#include <vector>

#include "game/home/room/home_tutorials.h"
#include "game/system/pages/page_controller.h"

namespace Home {

namespace BaitBowl {
class BaitBowlController;
}
namespace MainChara {
class MainCharaController;
}
namespace VisitChara {
class VisitCharaController;
enum class ePOS;
}  // namespace VisitChara
namespace HomeContentCatalog {
struct ContentInfo;
}

// The girl's room, from which everything else is reached. Notices, then tutorials, then the free room have the say;
// what the player selects leads to another page, or to one of two modes in the room: feeding, and greeting a visitor.
// Nothing is kept from one visit to the next.
class HomeController final : public Page::PageContorller {
public:
    explicit HomeController(PageID page);
    ~HomeController() override;

protected:
    void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void CallOnFirstFrame() override;
    void CallOnStartStatusUpdate() override;
    void CallOnEndStatusUpdate() override;
    void GameUpdate(Status pageStatus) override;
    void AfterGameUpdate(Status pageStatus) override;
    void CleanUp() override;

private:
    enum class eAnotherMode { Normal, BaitBowl, ActionChara };
    using Kind = HomeTutorial::Kind;

    void AddTutoraiCtrlWork(eHomeContentID content_id);
    void BeginWorks();

    void UpdateMode();
    void UpdateWorks();
    void UpdateCurrentCtrlWork();
    IHomeCtrlWork* GetPageExitCtrlWork() const;
    IHomeCtrlWork* FirstInLine() const;
    HomeTutorial* CurrentTutorial() const;  // none when no tutorial has the say
    bool IsTutorialRunning(Kind kind) const;
    bool AreTutorialsRunningTogether() const;
    void DropCurrentTutorial();
    void GoOnWith(Kind next);

    void Open(const HomeContentCatalog::ContentInfo& content);
    void Leave(PageID nextPage, ChangeType changeType);
    void BeginFeeding();
    void Feed();
    void BeginGreeting(VisitChara::ePOS spot);
    void Greet();

    engine::Owned<HomeMain> ctrlWokrMain;
    engine::Owned<IHomeCtrlWork> notices_;
    std::vector<Kind> due_tutorials_;
    std::vector<engine::Owned<HomeTutorial>> ctrlWokrTutorialList;
    engine::Ref<IHomeCtrlWork> currentCtrlWork;

    engine::Owned<MainChara::MainCharaController> _MainCharaController;
    engine::Owned<VisitChara::VisitCharaController> _VisitCharaController;
    engine::Owned<BaitBowl::BaitBowlController> _BaitBowlController;
    eAnotherMode _anotherMode = eAnotherMode::Normal;
    bool _isNeedBgmStart = false;
};

}  // namespace Home
