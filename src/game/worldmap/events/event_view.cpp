#include "game/worldmap/events/event_view.h"

#include <algorithm>
#include <utility>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_webm.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/picture/sprite_renderer.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/popups/popup_window_manager.h"
#include "game/screens/movie/movie_manager.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/timeline/playable_director.h"
#include "game/unlocks/achievement_manager.h"
#include "game/worldmap/events/event_analytics.h"
#include "middle/resource/resource_manager.h"

namespace WorldMap {

using engine::Bind;
using Movie::MoviePlayer;
using Popup::PopupWindowManager::eKIND;
using Popup::PopupWindowManager::eRESULT;
using Anim = kvatRsrc::RsrcAnim::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
namespace MovieManager = Movie::MovieManager;
namespace Objects = HierarchyObject::HierarchyObjectManager;

namespace {

constexpr float BgmFadeSec = 0.15f;

}  // namespace

void EventView::RegistLoadResources(engine::EnumKey tag) {
    const engine::EnumKey resources[] = {Template::prf02vidbase, Template::prf02vidplane, Anim::ani02vidbasein,
                                         Anim::ani02vidbaseend};
    kvatMiddle::ResourceManager::RegistCollectResource(resources, tag);
}

void EventView::SetupAfterResouceLoaded() {
    _objBase = Objects::CreateSceneObject(Template::prf02vidbase, Page::PageID::WorldMap);
    ObjectAnimationController::TakeOver(*_objBase);
    _matBase = _objBase->GetInTree<engine::SpriteRenderer>()->OwnMaterial();
    _posBase = _objBase->transform().Position();
    _planeWindow = CreatePlane(Template::prf02vidplane, _objBase.get(), 0.1f);
    _planeFullScrn = CreatePlane(Template::prf0101homplane, nullptr, -1.5f);
    _skipBtnCtrl.SetupAfterResouceLoaded();
    _objBase->SetActive(false);
}

EventView::Plane EventView::CreatePlane(Template id, engine::SceneObject* parent, float z) {
    engine::SceneObject* plane = Objects::CreateSceneObject(id, Page::PageID::WorldMap, parent);
    const engine::Vector3 place = plane->transform().Position();
    plane->transform().SetLocalPosition({place.x, place.y, z});
    plane->SetActive(false);
    return {plane, plane->GetInTree<engine::MeshRenderer>()->OwnMaterial()};
}

const EventView::Plane& EventView::PlaneOfEvent() const {
    return _playEvPrm._view == EventType::FullScrn ? _planeFullScrn : _planeWindow;
}

void EventView::PlayCommon(engine::EnumKey evCode, Sound sound, CBEvent cbEvent) {
    _playEvPrm = {};
    _playEvPrm._evCode = evCode;
    _playEvPrm._view = evCode == OptionalEventCode::Mago_BefCldStg ? EventType::FullScrn : EventType::Window;
    _playEvPrm._sound = sound;
    _playEvPrm._cbEvent = std::move(cbEvent);
}

void EventView::PlayMovie(engine::EnumKey evCode, std::vector<Movie::VideoID> movIDs, Sound sound, CBEvent cbEvent) {
    PlayCommon(evCode, sound, std::move(cbEvent));
    _playEvPrm._movIDs = std::move(movIDs);
    _ctrlStatus = CtrlStatus::MoviePreparing;
    for (std::size_t i = 0; i < _playEvPrm._movIDs.size(); ++i) {
        MovieManager::ReqPrepare(_playEvPrm._movIDs[i], Bind(this, &EventView::MoviePlayCallBack, i));
    }
}

void EventView::PlayTimeline(engine::EnumKey evCode, Template prefID, Sound sound, CBEvent cbEvent) {
    PlayCommon(evCode, sound, std::move(cbEvent));
    _playEvPrm._shown = prefID;
    _tlPrefObj = Objects::CreateSceneObject(prefID, Page::PageID::WorldMap, _objBase.get());
    ReqStartBaseIn();
}

void EventView::GameUpdate() {
    _objBase->transform().SetPosition({_posBase.x, 0.0f, _posBase.z});
    switch (_ctrlStatus) {
        case CtrlStatus::Idle:
            return;
        case CtrlStatus::MoviePreparing:
            return WaitForVideos();
        case CtrlStatus::MovieStartWait:
            return WaitForFirstPicture();
        case CtrlStatus::BaseIning:
            return FadeIn();
        case CtrlStatus::BaseInEnd:
            _skipBtnCtrl.ReqShow(_playEvPrm._view);
            return GoOnPlaying();
        case CtrlStatus::Playing:
            return WatchSkipButton();
        case CtrlStatus::ShowSkipDialog:
            return WaitForSkipAnswer();
        case CtrlStatus::BaseOutStart:
            return StartBaseOut();
        case CtrlStatus::BaseOuting:
            return FadeOut();
        case CtrlStatus::End:
            return EndEvent();
    }
}

void EventView::WaitForVideos() {
    const auto is_being_prepared = [](Movie::VideoID video) { return MovieManager::GetPreparedStatus(video) == 0; };
    if (std::ranges::none_of(_playEvPrm._movIDs, is_being_prepared)) {
        _ctrlStatus = CtrlStatus::MovieStartWait;
        LocalPlayMovie(0);
    }
}

void EventView::WaitForFirstPicture() {
    if (_playEvPrm._isOver && _playEvPrm._isErrEnd) {
        _ctrlStatus = CtrlStatus::End;  // there is nothing to open the window for
    } else if (MovieManager::IsPlayStart(_playEvPrm._movIDs[*_playEvPrm._nowPlayMovIdx])) {
        ReqStartBaseIn();
    }
}

void EventView::ReqStartBaseIn() {
    _ctrlStatus = CtrlStatus::BaseIning;
    _fade.SetShown(_playEvPrm._view == EventType::FullScrn);
    if (_playEvPrm._view == EventType::Window) {
        _objBase->transform().SetLocalScale({});
        _objBase->SetActive(true);
        PlayBaseAnimation(Anim::ani02vidbasein);
    }
    if (IsMovie()) {
        PlaneOfEvent().object->SetActive(true);
    } else {
        StartTimeline();
    }
    StartSound();
}

void EventView::StartTimeline() {
    _kvatPD =
        kvatPlayableDirectorManager::Create(_tlPrefObj->GetInTree<engine::TimelinePlayer>(), true, false, nullptr);
    if (_kvatPD) {
        _kvatPD->m_PlayEndEventHandler = Bind(this, &EventView::PlayDrctPDEndCallback);
    } else {
        _playEvPrm._isOver = true;
    }
}

void EventView::FadeIn() {
    const bool is_shown = _fade.FadeIn();
    UpdateFadeCol();
    if (is_shown && !_isBaseAnimating) {
        _ctrlStatus = CtrlStatus::BaseInEnd;
    }
}

// The event may have come to its end while the frame opened, or while the player was asked.
void EventView::GoOnPlaying() {
    _ctrlStatus = _playEvPrm._isOver ? CtrlStatus::BaseOutStart : CtrlStatus::Playing;
}

void EventView::WatchSkipButton() {
    _skipBtnCtrl.GameUpdate();
    if (!_skipBtnCtrl.IsReqSkip()) {
        return;
    }
    if (Achievement::AchievementManager::IsUnlocked(_playEvPrm._evCode)) {
        return Skip();
    }
    Pause(true);
    Popup::PopupWindowManager::Show(eKIND::MOVIE_SKIP);
    _ctrlStatus = CtrlStatus::ShowSkipDialog;
}

void EventView::WaitForSkipAnswer() {
    const eRESULT answer = Popup::PopupWindowManager::GetResult(eKIND::MOVIE_SKIP);
    if (answer == eRESULT::OK) {
        Skip();
    } else if (answer == eRESULT::CANCEL) {
        Pause(false);
        GoOnPlaying();
    }
}

void EventView::Skip() {
    _playEvPrm._isSkiped = true;
    _ctrlStatus = CtrlStatus::BaseOutStart;
}

void EventView::Pause(bool is_paused) {
    if (_kvatPD) {
        _kvatPD->Pause(is_paused);
    } else if (const std::optional<Movie::VideoID> video = _playEvPrm._shown.As<Movie::VideoID>()) {
        is_paused ? MovieManager::ReqPause(*video) : MovieManager::ReqResume(*video);
    }
    if (_playEvPrm._sound._wavID != Movie::kNoSound) {
        is_paused ? SoundManager::PauseMovieBGM() : SoundManager::ResumeMovieBGM();
    }
}

void EventView::StartBaseOut() {
    SetWatchAnalytics(_playEvPrm._shown, _playEvPrm._isSkiped);
    _skipBtnCtrl.ReqHide();
    if (_playEvPrm._view == EventType::Window) {
        PlayBaseAnimation(Anim::ani02vidbaseend);
    }
    _ctrlStatus = CtrlStatus::BaseOuting;
}

void EventView::FadeOut() {
    const bool is_gone = _fade.FadeOut();
    UpdateFadeCol();
    if (is_gone && !_isBaseAnimating) {
        _ctrlStatus = CtrlStatus::End;
    }
}

void EventView::EndEvent() {
    _objBase->SetActive(false);
    PlaneOfEvent().object->SetActive(false);
    if (const engine::Ref<kvatPlayableDirector> director = std::exchange(_kvatPD, nullptr)) {
        director->Stop();
    }
    Objects::DestroySceneObject(_tlPrefObj.get());  // it would show again with the next event's frame
    _tlPrefObj = nullptr;
    for (const Movie::VideoID video : _playEvPrm._movIDs) {
        MovieManager::ReqStop(video);
    }

    const PlayEventPrm event = std::exchange(_playEvPrm, {});
    _ctrlStatus = CtrlStatus::Idle;
    event._cbEvent(event._evCode, event._isErrEnd   ? PlayEvent::ErrEnd
                                  : event._isSkiped ? PlayEvent::SkipEnd
                                                    : PlayEvent::End);
    RestoreSound(event._sound);
}

void EventView::StartSound() const {
    const Sound& sound = _playEvPrm._sound;
    if (sound._wavID != Movie::kNoSound) {
        SoundManager::PlayMovieBGM(sound._wavID);
    }
    if (sound._isEnvMask) {
        SoundManager::SetVolumeENV(0.0f, BgmFadeSec);
    }
    if (sound._bgmVolVal != 1.0f) {
        SoundManager::SetVolumeBGM(sound._bgmVolVal * SoundManager::GetDefBgmVol(), BgmFadeSec);
    }
}

void EventView::RestoreSound(const Sound& sound) const {
    if (sound._wavID != Movie::kNoSound) {
        SoundManager::StopMovieBGM();
    }
    if (sound._isEnvMask) {
        SoundManager::SetVolumeENV(SoundManager::GetDefBgmVol(), BgmFadeSec);
    }
    if (sound._bgmVolVal != 1.0f) {
        SoundManager::SetVolumeBGM(SoundManager::GetDefBgmVol(), BgmFadeSec);
    }
}

void EventView::UpdateFadeCol() {
    const engine::Color color{1.0f, 1.0f, 1.0f, _fade.Alpha()};
    _matBase->color = color;
    if (IsMovie()) {
        PlaneOfEvent().material->color = color;
        return;
    }
    for (engine::SpriteRenderer* sprite : _tlPrefObj->GetAllInTree<engine::SpriteRenderer>()) {
        sprite->OwnMaterial()->color = color;
    }
}

void EventView::PlayBaseAnimation(Anim animation) {
    _objBase->Get<ObjectAnimationController>()->_ChangeSetAnimtion(
        animation, Bind(this, &EventView::OnBaseAnim), ObjectAnimationController::eAnimPlayMODE::TermEnd, false);
    _isBaseAnimating = true;
}

void EventView::OnBaseAnim(engine::SceneObject*, ObjectAnimationController::eLayerLIST,
                           ObjectAnimationController::eUpdateRES result, ObjectAnimationController::eTermINFO) {
    if (result == ObjectAnimationController::eUpdateRES::EXEC_END) {
        _isBaseAnimating = false;
    }
}

void EventView::PlayDrctPDEndCallback(kvatPlayableDirector*) {
    if (_ctrlStatus < CtrlStatus::BaseOutStart) {
        _ctrlStatus = CtrlStatus::BaseOutStart;
    }
}

void EventView::LocalPlayMovie(std::size_t index) {
    const Movie::VideoID video = _playEvPrm._movIDs[index];
    _playEvPrm._nowPlayMovIdx = index;
    _playEvPrm._shown = video;
    engine::Start(MovieManager::ReqPlay(video, Bind(this, &EventView::MoviePlayCallBack, index),
                                        MovieManager::LoopType::EndLoop));
}

void EventView::MoviePlayCallBack(std::size_t index, MoviePlayer* player, MoviePlayer::Event ev,
                                  Movie::MoviePlayWork* work) {
    if (ev == MoviePlayer::Event::StartPlay) {
        PlaneOfEvent().material->main_texture = player->GetTexture();
        work->NoticeOtherDrawTarget();
    } else if (ev == MoviePlayer::Event::ErrorReceived) {
        _playEvPrm._isErrEnd = true;
        OnVideoOver(index);
    } else if (ev == MoviePlayer::Event::ReachLoopPoint) {
        OnVideoOver(index);
    }
}

void EventView::OnVideoOver(std::size_t index) {
    if (index != _playEvPrm._nowPlayMovIdx) {
        return;  // one that fails while it is prepared is tried again in its turn
    }
    if (index + 1 < _playEvPrm._movIDs.size()) {
        return LocalPlayMovie(index + 1);
    }
    _playEvPrm._isOver = true;
    if (_ctrlStatus == CtrlStatus::Playing) {
        _ctrlStatus = CtrlStatus::BaseOutStart;
    }
}

}  // namespace WorldMap
