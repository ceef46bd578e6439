#include "game/screens/end_roll/end_roll_controller.h"

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/unlocks/achievement_manager.h"

namespace EndRoll {

using engine::Bind;
using Movie::SoundID;
using Movie::VideoID;
using MovieEvent = kvatMiddle::MoviePlayer::Event;
namespace AchievementManager = Achievement::AchievementManager;
namespace MovieManager = Movie::MovieManager;

namespace {

constexpr Movie::MovieIDs kCredits = {VideoID::vid101303stg11Cend, SoundID::snd1013bgm03stg11Cend};

}  // namespace

void EndRollController::SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    RegistCollectResource(kCredits._MovID);
    RegistCollectResource(kCredits._WavID);
    RegistCollectResource(VideoID::vid101303stg11Bfnl);
    RegistCollectResource(SoundID::snd1013bgm03stg11Bfnl);
    RegistCollectResource(kvatRsrc::RsrcTemplate::eID::prf101303stgmD);
}

engine::Task<> EndRollController::SetupAsync(PageID /*prevPage*/, PageSetupPrmPtr /*setUpPrm*/) {
    return MovieManager::ReqPlay(kCredits, Bind(this, &EndRollController::OnMovie), MovieManager::LoopType::EndLoop);
}

void EndRollController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    SetUpFlatCamera();
    if (AchievementManager::IsUnlocked(kCredits._MovID)) {  // they have been seen before
        MovieManager::ReqSkipButton(kCredits._MovID);
    }
    ReqChangeStatus(CtrlStatus::EndRollPlay);
}

void EndRollController::OnMovie(kvatMiddle::MoviePlayer* /*player*/, MovieEvent ev, Movie::MoviePlayWork* /*work*/) {
    if (ev == MovieEvent::ReachLoopPoint && GetCtrlStatus<CtrlStatus>() <= CtrlStatus::EndRollPlaying) {
        ReqChangeStatus(CtrlStatus::EndRollPlayEndStart);
    }
}

void EndRollController::GameUpdate(Status pageStatus) {
    switch (GetCtrlStatus<CtrlStatus>()) {
        case CtrlStatus::EndRollPlay:
            ReqChangeStatus(CtrlStatus::EndRollPlaying);
            break;
        case CtrlStatus::EndRollPlaying:
            WaitForEnd();
            break;
        case CtrlStatus::EndRollPlayEndStart:
            if (pageStatus == Status::Update) {  // the page's own fade-in wants to end first
                _fadeScrnClient.SetFadeTime(0.3f);
                _fadeScrnClient.KickFadeOut();
                ReqChangeStatus(CtrlStatus::EndRollPlayEnding);
            }
            break;
        case CtrlStatus::EndRollPlayEnding:
            LeaveWhenCovered();
            break;
    }
}

void EndRollController::WaitForEnd() {
    const bool has_failed = MovieManager::GetPreparedStatus(kCredits._MovID) == -1;
    if (has_failed || MovieManager::IsReqSkip(kCredits._MovID)) {
        ReqChangeStatus(CtrlStatus::EndRollPlayEndStart);
    }
}

void EndRollController::LeaveWhenCovered() {
    if (_fadeScrnClient.GetFadeStatus() != SystemFade::eFadeStatus::FadeOutHOLD) {
        return;
    }
    MovieManager::ReqStop(kCredits._MovID);
    _fadeScrnClient.KickFadeIn();
    OpenInGallery();
    EndCommon();
}

void EndRollController::OpenInGallery() {
    AchievementManager::RequestAchievementOpen(kCredits._MovID);
    AchievementManager::RequestAchievementOpen(VideoID::vid101303stgmBhospital);
}

void EndRollController::EndCommon() {
    ReqNextPage(PageID::Home, ChangeType::Loading);
}

void EndRollController::CleanUp() {
    OrthoCamera::OrthoCameraController::Release();
}

}  // namespace EndRoll
