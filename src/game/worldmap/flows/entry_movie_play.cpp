#include "game/worldmap/flows/entry_movie_play.h"

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "game/popups/popup_window_manager.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/timeline/playable_director.h"
#include "game/unlocks/achievement_manager.h"
#include "middle/resource/resource_manager.h"

namespace WorldMap {

namespace Objects = HierarchyObject::HierarchyObjectManager;
namespace PopupWindowManager = Popup::PopupWindowManager;
using PopupWindowManager::eKIND;
using PopupWindowManager::eRESULT;
using Sound = Movie::SoundID;
using Template = kvatRsrc::RsrcTemplate::eID;
using Video = Movie::VideoID;

namespace {

constexpr EntMovPrm EntryMovContentList[] = {
    {EventCode::BefStgWbl, Video::vid101302wldwAalbum, Template::prf101302wldwAalbum, Sound::snd1013bgm02wldwAalbum},
    {EventCode::BefStgGrn, Video::vid101302wldgAcamera, Template::prf101302wldgAcamera, Sound::snd1013bgm02wldgAcamera},
    {EventCode::BefStgMgo, Video::vid101302wldmAphone, Template::prf101302wldmAphone, Sound::snd1013bgm02wldmAphone},
};

constexpr float kMusicFadeSeconds = 0.3f;

}  // namespace

const EntMovPrm* EntryMoviePlay::FindUnseen(EventCode state) {
    const EntMovPrm* movie = engine::FindIn(EntryMovContentList, state, &EntMovPrm::_State);
    return movie != nullptr && !Achievement::AchievementManager::IsUnlocked(movie->_MovID) ? movie : nullptr;
}

void EntryMoviePlay::RegistLoadResources(engine::EnumKey tag) const {
    kvatMiddle::ResourceManager::RegistCollectResource(_entMovPrm._MovTemplateID, tag);
    kvatMiddle::ResourceManager::RegistCollectResource(_entMovPrm._WavID, tag);
}

void EntryMoviePlay::Step(Page::PageDefine::Status /*pageStatus*/) {
    _tlSkipBtnCtrl.GameUpdate(true);
    switch (_step) {
        case CtrlParam::Start:
            return StartTimeline();
        case CtrlParam::Playing:
            return WatchSkipButton();
        case CtrlParam::ShowPopup:
            return WaitForSkipAnswer();
        case CtrlParam::Stop:
            Achievement::AchievementManager::RequestAchievementOpen(_entMovPrm._MovID);
            _fadeScrnClient.KickFadeOut(SystemFade::FadeScreenClient::eFadeColor::White);
            _step = CtrlParam::FadeOuting;
            return;
        case CtrlParam::FadeOuting:
            if (_fadeScrnClient.GetFadeStatus() == SystemFade::eFadeStatus::FadeOutHOLD) {
                RemoveTimeline();
                _fadeScrnClient.KickFadeIn();
                End(Outcome::Finished);
            }
            return;
    }
}

void EntryMoviePlay::StartTimeline() {
    _map->icons.SetActive(false);
    _tlPrefObj = Objects::CreateSceneObject(_entMovPrm._MovTemplateID, Page::PageID::WorldMap);
    _kvatPD =
        kvatPlayableDirectorManager::Create(_tlPrefObj->GetInTree<engine::TimelinePlayer>(), true, false, nullptr);
    if (_kvatPD) {
        _kvatPD->m_PlayEndEventHandler = engine::Bind(this, &EntryMoviePlay::PlayDrctPDEndCallback);
    }
    SoundManager::PlayMovieBGM(_entMovPrm._WavID);
    _tlSkipBtnCtrl.SetObject(Objects::CreateSceneObject(Template::prf1000combtnskipfull, Page::PageID::WorldMap));
    _tlSkipBtnCtrl.RegistInputCheck();
    _step = _kvatPD ? CtrlParam::Playing : CtrlParam::Stop;
}

void EntryMoviePlay::WatchSkipButton() {
    if (_tlSkipBtnCtrl._IsRelease) {
        Pause(true);
        PopupWindowManager::Show(eKIND::MOVIE_SKIP);
        _step = CtrlParam::ShowPopup;
    }
}

void EntryMoviePlay::WaitForSkipAnswer() {
    const eRESULT answer = PopupWindowManager::GetResult(eKIND::MOVIE_SKIP);
    if (answer == eRESULT::OK) {
        _step = CtrlParam::Stop;
    } else if (answer == eRESULT::CANCEL) {
        Pause(false);
        _step = CtrlParam::Playing;
    }
}

void EntryMoviePlay::Pause(bool is_paused) {
    _kvatPD->Pause(is_paused);
    is_paused ? SoundManager::PauseMovieBGM() : SoundManager::ResumeMovieBGM();
    _tlSkipBtnCtrl.SetActive(!is_paused);
}

void EntryMoviePlay::RemoveTimeline() {
    _tlSkipBtnCtrl.RemoveInputCheck();
    _tlSkipBtnCtrl.SetActive(false);
    Objects::DestroySceneObject(_tlPrefObj.get());
    if (_kvatPD) {
        _kvatPD->Stop();
    }
    SoundManager::StopMovieBGM(kMusicFadeSeconds);
}

}  // namespace WorldMap
