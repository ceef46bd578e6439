#pragma once

#include "game/system/pages/page_controller.h"

namespace Home::DollHouse {

class DollHouseMain;

// The page of the dolls in their two houses. A player who comes from the home first hears what there is to tell.
class DollHouseController final : public Page::PageContorller {
public:
    // Mother and father move in once the family's house is cleared.
    static void ForceAchiveOptEvent();

    explicit DollHouseController(PageID page);
    ~DollHouseController() override;

protected:
    void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    engine::Task<> SetupAsync(PageID prevPage, PageSetupPrmPtr setUpPrm) override;
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void CallOnStartStatusUpdate() override;
    void GameUpdate(Status pageStatus) override;
    void CallOnEndStatusUpdate() override;
    void CleanUp() override;

private:
    enum class CtrlStatus { Tutorial, ViewingTutorial, Anounce, ViewingAnounce, Main };

    static CtrlStatus WelcomeFromHome();
    void WaitForTutorial();
    void WaitForAnounce();
    void Play();

    engine::Owned<DollHouseMain> ctrlWokrMain;
};

}  // namespace Home::DollHouse
