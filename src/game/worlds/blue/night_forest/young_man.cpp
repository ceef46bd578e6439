#include "game/worlds/blue/night_forest/young_man.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/cast/world_people.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/timeline/playable_director.h"
#include "game/unlocks/achievement_manager.h"
#include "game/worlds/blue/blue_map_control.h"
#include "game/worlds/blue/night_forest/night_forest.h"

namespace FldStg::Blue::NightForest {

using namespace kvatRsrc::Names;
using engine::Task;
namespace Objects = HierarchyObject::HierarchyObjectManager;

namespace {

constexpr ObjectID kUFO = scn_03_26_blu_frs_prf_03_26_act_frs_ufo;
constexpr TimelineID kFarewell = scn_03_26_blu_frs_tl_03_26_que_frs_17_03_bye;
constexpr ObjectID kFadePanel = scn_03_26_blu_frs_prf_10_00_com_pnl_fade;
constexpr ObjectID kGlow = scn_03_26_blu_frs_prf_10_00_eff_rem;
constexpr float kMusicFadeSeconds = 0.3f;

// Nothing leads back into the ship afterwards, so it waits for the piece in its basement too.
bool IsShipReadyToLeave() {
    return CentralRecord().m_state >= CentralState::CoreClearEvent && IsPieceBTaken();
}

}  // namespace

// --- The young man

scr_CharaHmnBluControl& FSCW_GimickBlueYoung::man() const {
    return dynamic_cast<FldStgFloatingCtrl_NightForest&>(area()).youngMan();
}

Task<> FSCW_GimickBlueYoung::LoadAsync() {
    ReqAddLoadResource({prf101303stgbAUFO, snd1013bgm03stgbAUFO});
    return {};
}

void FSCW_GimickBlueYoung::InitializeSetting() {
    man().m_FldStgActObject->_SetApproachCtrlMode(eApproachCtrlMODE::VisualOnly);
    _request.InitializeSetting({.targetObject = man().m_FldStgActObject.get(),
                                .eItemIDs = {eItemID::Blu_SCOOP},
                                .clearTlID = scn_03_26_blu_frs_tl_03_26_que_frs_05_01_ufo_dig});
    if (ForestRecord().m_state >= ForestState::UFOGoAway) {
        Restore(kFarewell);
    }
}

void FSCW_GimickBlueYoung::OnRestored() {
    LookAtTheSky();
    if (ForestRecord()._IsGetPieaceD) {
        SetShown(scn_03_26_blu_frs_prf_03_26_obj_pce_D, false);
    }
}

void FSCW_GimickBlueYoung::_LocalStartUpSetting() {
    if (ForestRecord().m_state >= ForestState::UFOGoAway || area().m_reqResettingOnBackFromMapView()) {
        return;
    }
    if (IsShipReadyToLeave()) {
        Run(SayFarewell());
    } else if (ForestRecord().IsGoInUFO()) {
        man().object().SetActive(false);
    } else {
        man().m_FldStgActObject->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
    }
}

// She has boarded in the dark, and shall see when she comes back.
void FSCW_GimickBlueYoung::_ReqActiveRelease() {
    if (ForestRecord().IsGoInUFO()) {
        ClearFadePanel(kFadePanel);
        SetShown(kGlow, false);
    }
}

void FSCW_GimickBlueYoung::ControlUpdate() {
    if (ForestRecord().IsGoInUFO()) {
        return;
    }
    _request.BigSpeechBubbleUpdate();
    if (_request.IsEnd()) {
        ForestRecord().m_state = ForestState::GoInUFO;
        Run(DigAndBoard());
    }
}

Task<> FSCW_GimickBlueYoung::DigAndBoard() {
    _ReqFieldCtrlEventStart();
    co_await PlayCutIn();
    co_await Play(scn_03_26_blu_frs_tl_03_26_que_frs_05_02_ufo_pop);
    co_await Play(scn_03_26_blu_frs_tl_03_26_que_frs_05_03_ufo_in);
    LeaveFor({.area = eFloatingID::Central, .point = eAreaPointID::E, .is_dark_already = true});
}

// Without a free director it is over at once.
Task<> FSCW_GimickBlueYoung::PlayCutIn() {
    const engine::Ref<engine::SceneObject> film = Objects::CreateSceneObject(prf101303stgbAUFO, Page::PageID::Stage);
    film->SetLayerInTree(map().m_FldStgCamViewCtrl->layer2D);
    if (kvatPlayableDirector* director =
            kvatPlayableDirectorManager::Create(film->GetInTree<engine::TimelinePlayer>(), true, true, nullptr)) {
        director->m_PlayEndEventHandler = engine::Bind(this, &FSCW_GimickBlueYoung::OnEndPlayMovie);
        SoundManager::PlayMovieBGM(snd1013bgm03stgbAUFO);
        SoundManager::SetVolumeBGM(0.0f, kMusicFadeSeconds);
        SoundManager::SetVolumeENV(0.0f, kMusicFadeSeconds);
        map().SetItemSelectorVisible(false);
        SetShown(kFadePanel, false);
        SetShown(kGlow, false);
        while (!_isCutInOver) {
            co_await NextUpdate();
        }
        SoundManager::StopMovieBGM();
        SoundManager::SetDefVolumeBGMs(kMusicFadeSeconds);
        map().SetItemSelectorVisible(true);
        SetShown(kFadePanel, true);
        SetShown(kGlow, true);
    }
    Objects::DestroySceneObject(film.get());
    Achievement::AchievementManager::RequestAchievementOpen(kvatRsrc::RsrcWebm::eID::vid101303stgbAUFO);
}

Task<> FSCW_GimickBlueYoung::SayFarewell() {
    man().object().SetActive(true);
    man().m_FldStgActObject->_SetApproachCtrlMode(eApproachCtrlMODE::VisualPhysics);
    _ReqFieldCtrlEventStart(true);
    // The timeline puts her in her place itself.
    co_await Play(TimelineSetup{
        .eID = kFarewell, .eType = eSTART_TYPE::NOT_MOVE, ._MoveAppMoceChr = eControlTargetMoveAppMODE::Cancel});
    _ReqFieldCtrlEventFinsh();
    ForestRecord().m_state = ForestState::UFOGoAway;
    LookAtTheSky();
}

void FSCW_GimickBlueYoung::LookAtTheSky() const {
    man().ReqOrderIdleMotion(scr_CharaHmnBluControl::eAcpHumanBlueID::IdleForest2, true);
}

// --- The ship

void FSCW_GimickUFO::InitializeSetting() {
    _actObjUFO = AddActionObject(kUFO);
}

void FSCW_GimickUFO::_LocalStartUpSetting() {
    SetShown(kUFO, ForestRecord().m_state == ForestState::GoInUFO);
    SetShown(scn_03_26_blu_frs_prf_03_26_act_frs_ufo_fill, !ForestRecord().IsGoInUFO());
}

void FSCW_GimickUFO::ControlUpdate() {
    if (ForestRecord().m_state == ForestState::GoInUFO && _actObjUFO->_IsActionIconApproachCheck()) {
        _ReqFieldCtrlEventStart();
        dynamic_cast<FldStgMapControlBlue&>(map()).ReqBootTransferEffect(
            eFloatingID::Central, scn_03_26_blu_cnt_prf_03_26_eff_tensou_aft_1f_A);
        map().ReqChangeFloating({eFloatingID::Central, eAreaPointID::E});
    }
}

}  // namespace FldStg::Blue::NightForest
