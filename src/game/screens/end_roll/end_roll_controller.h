#pragma once

#include "game/screens/movie/movie_manager.h"
#include "game/screens/stage/play_type.h"
#include "game/system/fades/fade_screen_client.h"
#include "game/system/pages/page_controller.h"
#include "game/system/stage_id.h"

namespace EndRoll {

// Where the player comes from. The credits are the same for everybody.
struct EndRollSetUpPrm final : Page::PageSetupPrm {
    EndRollSetUpPrm(eStageID stage, Stage::PlayType play_type) : StageID(stage), PlayType(play_type) {}
    eStageID StageID;
    Stage::PlayType PlayType;
};

// The credits after the last stage, then home. Who has seen them before can skip them.
class EndRollController final : public Page::PageContorller {
public:
    using PageContorller::PageContorller;

    static void OpenInGallery();  // the credits, and the film from the hospital

protected:
    void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    engine::Task<> SetupAsync(PageID prevPage, PageSetupPrmPtr setUpPrm) override;
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void GameUpdate(Status pageStatus) override;
    void CleanUp() override;

private:
    enum class CtrlStatus { EndRollPlay, EndRollPlaying, EndRollPlayEndStart, EndRollPlayEnding };

    void OnMovie(kvatMiddle::MoviePlayer* player, kvatMiddle::MoviePlayer::Event ev, Movie::MoviePlayWork* work);
    void WaitForEnd();
    void LeaveWhenCovered();
    void EndCommon();

    SystemFade::FadeScreenClient _fadeScrnClient;
};

}  // namespace EndRoll
