#pragma once

#include "game/screens/movie/story_movie.h"
#include "game/screens/stage/play_type.h"
#include "game/screens/stage_clear/stage_clear_catalog.h"
#include "game/system/fades/fade_screen_client.h"
#include "game/system/pages/page_controller.h"

namespace StageClear {

// What follows a stage's exit: its entry movie, its clear picture with the jingle, its end movie, as far as it has them
// (stage_clear_catalog.h). Then the player goes home, or to the end roll. The clear counts when the page is left.
class StageClearController final : public Page::PageContorller {
public:
    using PageContorller::PageContorller;

protected:
    void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    engine::Task<> SetupAsync(PageID prevPage, PageSetupPrmPtr setUpPrm) override;
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void CallOnFirstFrame() override;
    void GameUpdate(Status pageStatus) override;
    void CallOnLastFrame() override;
    void CleanUp() override;

private:
    enum class CtrlStatus {
        EntryMoviePlaying,
        EntryMovieFadingOut,
        ClearPicture,
        ClearPictureShowing,
        ClearPictureEnd,
        EndMovie,
        EndMovieFadingOut,
        EndMoviePlaying,
        Review,
        EndDummy,  // there is nothing to show, but the fade-in wants to end
        Leaving,
    };

    engine::Owned<Movie::StoryMovie> MovieOf(const MovPrm* prm);
    bool IsNeedEntryMovSkipBtn() const;

    void WatchEntryMovie();
    void LeaveEntryMovieWhenDark();
    void ShowClearPicture();
    void OnEndPlayClearSE();
    void ReqChangeStatusToEndMovie();
    void PrepareEndMovie();
    void PlayEndMovieWhenDark();
    void WatchEndMovie();
    void ClearEndCommon();
    void AskForReview();
    void GoHome();

    void FadeOut();
    bool IsDark() const;
    void RecordClear() const;

    eStageID _clrStgID = eStageID::Red;
    Stage::PlayType _playType = Stage::PlayType::ScenarioPlay;
    engine::Owned<Movie::StoryMovie> _entryMovie;  // none when there is none to play
    engine::Owned<Movie::StoryMovie> _endMovie;
    engine::Ref<engine::SceneObject> _clrCutObj;
    SystemFade::FadeScreenClient _fadeScrnClient;
    bool _isRecorded = false;
};

}  // namespace StageClear
