/*
 * Walks a finished stage through the entry movie, the clear picture and the end movie, leaving out
 * those it lacks, and then on to the next page. The set-up picks the pieces and registers their
 * resources, CallOnFirstFrame chooses the first status, and from there GameUpdate handles one
 * status per frame, mostly by waiting for a movie, a fade or the jingle's callback. The switch
 * from one piece to the next is made while _fadeScrnClient holds the screen dark. CallOnLastFrame
 * writes the clear to the save data.
 */
#include "game/screens/stage_clear/stage_clear_controller.h"

#include <utility>

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "engine/scene/scene.h"
#include "game/save/save_data_manager.h"
#include "game/save/system_sections.h"
#include "game/screens/end_roll/end_roll_controller.h"
#include "game/screens/stage_clear/stage_clear_set_up_prm.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/effects/screen_effect_manager.h"
#include "game/system/running_game.h"
#include "game/system/sound/sound_manager.h"
#include "game/unlocks/achievement_manager.h"

namespace StageClear {

using engine::Bind;
using kvatRsrc::RsrcWav::eID::snd1000mestageclear;
using Stage::PlayType;
using Template = kvatRsrc::RsrcTemplate::eID;
namespace AchievementManager = Achievement::AchievementManager;
namespace SaveDataManager = SaveData::SaveDataManager;

// --- Set-up

void StageClearController::SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& setUpPrm) {
    const auto* prm = dynamic_cast<const StageClearSetUpPrm*>(setUpPrm.get());
    // Without a parameter of this type the page acts as if the story's Red stage had been cleared.
    _clrStgID = prm != nullptr ? prm->StageID : eStageID::Red;
    _playType = prm != nullptr ? prm->PlayType : PlayType::ScenarioPlay;
    _isRecorded = false;

    const bool is_story = _playType == PlayType::ScenarioPlay;
    const EntMovPrm* entry = StageClearCatalog::GetEntryMovie(_clrStgID);
    // In a chosen play the entry movie is kept only if its profile asks for it; the end movie
    // below is dropped outside the story.
    _entryMovie = MovieOf(entry != nullptr && (is_story || entry->IsNeedPlayOnSelectPlay) ? entry : nullptr);
    RegistCollectResource(snd1000mestageclear);
    if (const Template picture = StageClearCatalog::GetClearPicture(_clrStgID); picture != Template::NONE) {
        RegistCollectResource(picture);
    }
    _endMovie = MovieOf(is_story ? StageClearCatalog::GetEndMovie(_clrStgID) : nullptr);
    Game::Common::ScreenEffectManager::SetVisible(false);
}

engine::Owned<Movie::StoryMovie> StageClearController::MovieOf(const MovPrm* prm) {
    // Null in gives null out, so the rest of the class can test the pointer to learn whether there
    // is a movie. Registering happens here, which ties this call to SettingBeforeResourceLoad.
    if (prm == nullptr) {
        return nullptr;
    }
    auto movie = engine::Make<Movie::StoryMovie>(*prm);
    for (const engine::EnumKey id : movie->Resources()) {
        RegistCollectResource(id);
    }
    return movie;
}

// A video takes a while to start, and does so behind the covered screen.
engine::Task<> StageClearController::SetupAsync(PageID /*prevPage*/, PageSetupPrmPtr /*setUpPrm*/) {
    return _entryMovie && _entryMovie->IsVideo() ? _entryMovie->Play(nullptr, false) : engine::Task<>();
}

void StageClearController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    const Template picture = StageClearCatalog::GetClearPicture(_clrStgID);
    _clrCutObj = picture != Template::NONE ? HierObjGrp().CreateSceneObject(picture) : nullptr;
    if (_clrCutObj) {
        _clrCutObj->SetActive(false);
    }
    SetUpFlatCamera();
    // The video was started in SetupAsync without a skip button, so the button is asked for
    // separately. A timeline gets it through Play in CallOnFirstFrame.
    if (_entryMovie && _entryMovie->IsVideo() && IsNeedEntryMovSkipBtn()) {
        Movie::MovieManager::ReqSkipButton(_entryMovie->id(), Movie::SkipBtnType::Full);
    }
}

bool StageClearController::IsNeedEntryMovSkipBtn() const {
    // GetEntryMovie may return null, so ask only when _entryMovie exists: it is made from that
    // same entry. A movie that is already unlocked can be skipped.
    return StageClearCatalog::GetEntryMovie(_clrStgID)->IsNeedAlwaysSkipBtn ||
           AchievementManager::IsUnlocked(_entryMovie->id());
}

void StageClearController::CallOnFirstFrame() {
    if (!_entryMovie) {
        ReqChangeStatus(_clrCutObj ? CtrlStatus::ClearPicture : CtrlStatus::EndDummy);
        return;
    }
    if (!_entryMovie->IsVideo()) {
        Start(_entryMovie->Play(&HierObjGrp(), IsNeedEntryMovSkipBtn()));
    }
    ReqChangeStatus(CtrlStatus::EntryMoviePlaying);
}

// --- The frame

void StageClearController::GameUpdate(Status pageStatus) {
    const bool is_uncovered = pageStatus == Status::Update;
    switch (GetCtrlStatus<CtrlStatus>()) {
        case CtrlStatus::EntryMoviePlaying:
            // While the page is still being uncovered the movie isn't checked, so its end can't
            // trigger a fade or page change too early.
            if (is_uncovered) {
                WatchEntryMovie();
            }
            break;
        case CtrlStatus::EntryMovieFadingOut:
            LeaveEntryMovieWhenDark();
            break;
        case CtrlStatus::ClearPicture:
            ShowClearPicture();
            break;
        case CtrlStatus::ClearPictureEnd:
            ReqChangeStatusToEndMovie();
            break;
        case CtrlStatus::EndMovie:
            PrepareEndMovie();
            break;
        case CtrlStatus::EndMovieFadingOut:
            PlayEndMovieWhenDark();
            break;
        case CtrlStatus::EndMoviePlaying:
            WatchEndMovie();
            break;
        case CtrlStatus::Review:
            AskForReview();
            break;
        case CtrlStatus::EndDummy:
            if (is_uncovered) {
                ClearEndCommon();
            }
            break;
        case CtrlStatus::ClearPictureShowing:  // until the jingle ends
        case CtrlStatus::Leaving:
            break;
    }
}

void StageClearController::WatchEntryMovie() {
    _entryMovie->GameUpdate();
    if (!_entryMovie->IsOver()) {
        return;
    }
    if (_entryMovie->id() != kvatRsrc::RsrcWebm::eID::vid101303stgmBhospital) {  // the end roll unlocks that one
        AchievementManager::RequestAchievementOpen(_entryMovie->id());
    }
    // A fade is needed only when something follows on this page; otherwise the page change takes
    // over from the movie.
    if (_clrCutObj || _endMovie) {
        FadeOut();
        ReqChangeStatus(CtrlStatus::EntryMovieFadingOut);
    } else {
        ClearEndCommon();
    }
}

void StageClearController::LeaveEntryMovieWhenDark() {
    if (IsDark()) {
        _entryMovie->Stop();
        _fadeScrnClient.KickFadeIn();
        _clrCutObj ? ReqChangeStatus(CtrlStatus::ClearPicture) : ReqChangeStatusToEndMovie();
    }
}

void StageClearController::ShowClearPicture() {
    _clrCutObj->SetActive(true);
    // The status is requested before the sound because OnEndPlayClearSE acts only in
    // ClearPictureShowing; a callback in another status is dropped.
    ReqChangeStatus(CtrlStatus::ClearPictureShowing);
    SoundManager::PlaySE(snd1000mestageclear, Bind(this, &StageClearController::OnEndPlayClearSE));
}

void StageClearController::OnEndPlayClearSE() {
    if (GetCtrlStatus<CtrlStatus>() == CtrlStatus::ClearPictureShowing) {
        ReqChangeStatus(CtrlStatus::ClearPictureEnd);
    }
}

void StageClearController::ReqChangeStatusToEndMovie() {
    _endMovie ? ReqChangeStatus(CtrlStatus::EndMovie) : ClearEndCommon();
}

void StageClearController::PrepareEndMovie() {
    // Preparing during the fade-out uses the time until dark, and PlayEndMovieWhenDark waits for
    // whichever takes longer.
    _endMovie->Prepare();
    FadeOut();
    ReqChangeStatus(CtrlStatus::EndMovieFadingOut);
}

void StageClearController::PlayEndMovieWhenDark() {
    if (!IsDark() || !_endMovie->IsPrepared()) {
        return;
    }
    Start(_endMovie->Play(&HierObjGrp(), true));
    if (_clrCutObj) {
        _clrCutObj->SetActive(false);
    }
    _fadeScrnClient.KickFadeIn();
    ReqChangeStatus(CtrlStatus::EndMoviePlaying);
}

void StageClearController::WatchEndMovie() {
    _endMovie->GameUpdate();
    if (_endMovie->IsOver()) {
        AchievementManager::RequestAchievementOpen(_endMovie->id());
        ClearEndCommon();
    }
}

void StageClearController::FadeOut() {
    _fadeScrnClient.SetFadeTime(0.3f);
    _fadeScrnClient.KickFadeOut();
}

bool StageClearController::IsDark() const {
    return _fadeScrnClient.GetFadeStatus() == SystemFade::eFadeStatus::FadeOutHOLD;
}

// --- Leaving

void StageClearController::ClearEndCommon() {
    // Leaving makes GameUpdate idle, so the next page is requested once. The story's Red stage
    // swaps it for Review, and GoHome then comes from the callback.
    ReqChangeStatus(CtrlStatus::Leaving);
    if (_clrStgID == eStageID::Red && _playType == PlayType::ScenarioPlay) {
        ReqChangeStatus(CtrlStatus::Review);
    } else if (_clrStgID == eStageID::Fnl) {
        ReqNextPage(PageID::EndRoll, std::make_shared<EndRoll::EndRollSetUpPrm>(_clrStgID, _playType),
                    ChangeType::Fade);
    } else {
        GoHome();
    }
}

void StageClearController::AskForReview() {
    // Requested first so the next frames don't ask again while the answer is awaited.
    ReqChangeStatus(CtrlStatus::Leaving);
    RunningGame::AskForReview(Bind(this, &StageClearController::GoHome));
}

void StageClearController::GoHome() {
    ReqNextPage(PageID::Home, ChangeType::Loading);
}

void StageClearController::CallOnLastFrame() {
    // Stops both, since the page may be left with a movie still on, as happens when
    // WatchEntryMovie goes straight to ClearEndCommon.
    for (Movie::StoryMovie* movie : {_entryMovie.get(), _endMovie.get()}) {
        if (movie != nullptr) {
            movie->Stop();
        }
    }
    // The exchange returns the old value: false on the first call, which records, and true on
    // later ones, which would otherwise raise the clear count again.
    if (!std::exchange(_isRecorded, true)) {  // there are several last frames when the next page has to wait
        RecordClear();
    }
}

void StageClearController::RecordClear() const {
    AchievementManager::RequestAchievementOpen(_clrStgID);
    // Fetched after the unlock, because AchievementProvider_StageClear writes _ClearedStgFlag into
    // the same data; a copy taken before it would put the old flags back. Only the finished kind
    // of play has its stage id set to -1.
    SaveData::FldStgMngData stages = SaveDataManager::GetFldStgMngData();
    (_playType == PlayType::SelectPlay ? stages._SelPlayStgID : stages._ScnPlayStgID) = -1;
    SaveDataManager::SetFldStgMngData(stages);
    if (_clrStgID != eStageID::Mago) {  // that one waits for the home's next save
        SaveDataManager::Save();
    }
}

void StageClearController::CleanUp() {
    OrthoCamera::OrthoCameraController::Release();
    _entryMovie.Reset();
    _endMovie.Reset();
}

}  // namespace StageClear
