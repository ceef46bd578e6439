#include "game/worldmap/flows/resume_play.h"

#include "catalogue/rsrc_wav.h"
#include "game/popups/popup_window_manager.h"
#include "game/save/save_data_manager.h"
#include "game/system/sound/sound_manager.h"

namespace WorldMap {

namespace PopupWindowManager = Popup::PopupWindowManager;
using PopupWindowManager::eKIND;
using PopupWindowManager::eRESULT;
using Sound = kvatRsrc::RsrcWav::eID;

void ResumePlay::Step(Page::PageDefine::Status pageStatus) {
    switch (_step) {
        case CtrlParam::Start:
            return SetTheScene();
        case CtrlParam::Arriving:
            if (HasArrived(pageStatus)) {
                ReqStartResumePlay();
            }
            return;
        case CtrlParam::Playing:
            return WaitForTouch();
        case CtrlParam::AlbumShow:
            WatchWayHome();
            if (!_map->album.IsShowing()) {
                _step = CtrlParam::Playing;
            }
            return;
        case CtrlParam::StartStagePopup:
            return WaitForChoice();
        case CtrlParam::ReStartStageCheckPopup:
            return WaitForConfirmation();
    }
}

void ResumePlay::SetTheScene() {
    ShowMenu();
    if (_map->state.IsIn({EventCode::BefStgMgo}) || _map->state.IsInThePast()) {
        _map->ShowDay();
        SoundManager::PlayBGM(Sound::snd02bgmfield00);
        SoundManager::PlayENV(Sound::snd1000envbird00);
    } else {
        _map->ShowNight();
        SoundManager::PlayENV(Sound::snd02envfield01);
    }
    _map->CentrePlayerIcon();
    _step = CtrlParam::Arriving;
}

void ResumePlay::ReqStartResumePlay() {
    BackToMap();
    _map->ShowAlbumButtons();
}

void ResumePlay::WaitForTouch() {
    const EventSpeechBubbleController* tapped = _map->required_bubbles.GameUpdate();
    _map->root.ReqSwipeMove();
    if (OpenTappedAlbum()) {
        _step = CtrlParam::AlbumShow;
    }
    WatchWayHome();
    if (WatchGachaButton() || tapped == nullptr) {
        return;
    }
    _map->HideBubbles();
    PopupWindowManager::Show(_map->state.NowChapter().resume_popup);
    _map->Visit(tapped->TargetIconCode);
    _step = CtrlParam::StartStagePopup;
}

void ResumePlay::WaitForChoice() {
    const eRESULT answer = PopupWindowManager::GetResult(_map->state.NowChapter().resume_popup);
    if (answer == eRESULT::WORLD_BACK) {
        BackToMap();
    } else if (answer == eRESULT::WORLD_LOAD) {
        LeaveForStage(Outcome::ResumedStage);
    } else if (answer == eRESULT::WORLD_FIRST) {
        PopupWindowManager::Show(eKIND::WORLDMAP_LOAD_CHECK);
        _step = CtrlParam::ReStartStageCheckPopup;
    }
}

void ResumePlay::WaitForConfirmation() {
    const eRESULT answer = PopupWindowManager::GetResult(eKIND::WORLDMAP_LOAD_CHECK);
    if (answer == eRESULT::CANCEL) {
        BackToMap();
    } else if (answer == eRESULT::OK) {
        SaveData::SaveDataManager::ResetFldStgData(_map->state.NowChapter().stage);
        LeaveForStage(Outcome::NewStage);
    }
}

void ResumePlay::BackToMap() {
    _map->ShowBubbles();
    _step = CtrlParam::Playing;
}

void ResumePlay::LeaveForStage(Outcome outcome) {
    StopMusicAndSurroundings();
    SoundManager::PlaySE(Sound::snd1000sestagein);
    End(outcome);
}

}  // namespace WorldMap
