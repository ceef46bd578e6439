#pragma once

#include "game/field/fld_stg_master_control.h"
#include "game/menu/menu_manager.h"
#include "game/screens/stage/play_type.h"
#include "game/system/pages/page_controller.h"

namespace Stage {

// The page on which a field stage is played. It loads and steps the stage, answers the Home and Hint buttons, counts
// the play time, and leads to the clear page or home.
class StageController final : public Page::PageContorller {
public:
    using PlayType = Stage::PlayType;
    using PageContorller::PageContorller;

    // The game is to end. Stores what the Home button would, and no step may follow; false where she isn't free to go
    // home, and something has been done since the last save point: then a few steps more may help.
    bool LeaveWithTheGame();

protected:
    void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    engine::Task<> SetupAsync(PageID prevPage, PageSetupPrmPtr setUpPrm) override;
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void CallOnStartStatusUpdate() override;
    void GameEarlyUpdate(Status pageStatus) override;
    void GameUpdate(Status pageStatus) override;
    void AfterGameUpdate(Status pageStatus) override;
    void GameLateUpdate(Status pageStatus) override;
    void CleanUp() override;

private:
    enum class CtrlStatus { FieldStageStarting, FieldStagePlaying, PopupBackToHome, FieldStageRetire, FieldStageClear };

    void NoteStageInPlay() const;
    void WaitForFirstArea();
    void WatchMenuBar();
    void WaitForHomeAnswer();
    void GoToClearPage();
    void OnEndStgCallBack(FldStg::Map::eEndFldStgCode endCode);
    void MenuEventHandler(Menu::MenuManager::MenuEvent ev);

    engine::Owned<FldStgMasterControl> _fldStgMasterCtrl;
    eStageID _playStgID = eStageID::None;
    PlayType _playType = PlayType::ScenarioPlay;
    bool _isResumePlay = false;
    bool _isFromInMovie = false;
    bool _isFirstClear = false;  // if it comes to one
    float _clearTime = 0.0f;     // seconds played
};

}  // namespace Stage
