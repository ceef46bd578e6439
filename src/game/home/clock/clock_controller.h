/*
 * Declares the page that puts a StageStrip of cleared stages under the player's control and leads
 * from a choice to a stage or back home. The page's hooks set it up, run it in each frame and
 * clean it up, while CtrlStatus names the steps between: announcement, choice, moving pieces,
 * popups, connection check and exit. Layout, dragging and sliding belong to the strip, so this
 * class keeps what surrounds it, such as buttons and the flags that outlast a single step.
 */
#pragma once

#include "engine/picture/sprite_renderer.h"
#include "game/popups/popup_types.h"
#include "game/system/input/button_control.h"
#include "game/system/pages/page_controller.h"

namespace Home::Clock {

class StageStrip;

// The way back into cleared stages: the player turns the clock to one, and taps it to play it anew or to go on.
class ClockController final : public Page::PageContorller {
public:
    explicit ClockController(PageID page);
    // StageStrip is only forward declared here, so code that destroys strip_ belongs where
    // stage_strip.h is included.
    ~ClockController() override;

protected:
    void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void CallOnStartStatusUpdate() override;
    void GameUpdate(Status pageStatus) override;
    void CallOnLastFrame() override;
    void CleanUp() override;

private:
    enum class CtrlStatus {
        Anounce,
        AnounceShowing,
        SelectStage,
        StagePieceMoving,
        StageStartPopup,
        StageResetStartCheck,
        CheckConnect,
        CheckingConnect,
        ToFiedlStage,
        ToHome,
    };

    void Anounce();
    void WaitForAnounce();
    void SelectStage();
    void WatchArrow(const Game::Common::ButtonControl& arrow, int step);
    void AgeNewIcon(bool is_tapped);
    void WaitForPieces();
    void ShowHour();
    void WatchBackButton();
    void GoHome();

    void AskToStart();
    void WaitForStartAnswer();
    void WaitForResetAnswer();
    void StartAfterCheck(bool isResumePlay);
    void CheckConnect();
    void WaitForConnection();
    void ReqStartFldStg();

    engine::Owned<StageStrip> strip_;
    engine::Ref<engine::SpriteRenderer> hour_;
    Game::Common::ArrowLButtonControl _backBtnArrowL;
    Game::Common::ArrowRButtonControl _backBtnArrowR;
    Game::Common::BackButtonControl _backBtnCtrl;
    Popup::PopupWindowManager::eKIND popupStgStart{};
    bool isAnounced = false;
    bool is_sent_by_arrow_ = false;
    bool _isResumePlay = false;
    float newIconTimer = 0.0f;  // until the centred piece is no longer new
};

}  // namespace Home::Clock
