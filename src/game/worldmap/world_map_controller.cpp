#include "game/worldmap/world_map_controller.h"

#include "catalogue/rsrc_wav.h"
#include "game/gacha/gacha_set_up_prm.h"
#include "game/home/home_content_catalog_types.h"
#include "game/menu/menu_button_manager.h"
#include "game/menu/menu_manager.h"
#include "game/screens/stage/stage_set_up_prm.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/sound/sound_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "game/worldmap/flows/beginning_play.h"
#include "game/worldmap/flows/end_movie_play.h"
#include "game/worldmap/flows/entry_movie_play.h"
#include "game/worldmap/flows/resume_play.h"

namespace WorldMap {

using engine::Make;
using Outcome = MapFlow::Outcome;
namespace AchievementManager = Achievement::AchievementManager;

WorldMapController::WorldMapController(PageID page) : PageContorller(page) {}
WorldMapController::~WorldMapController() = default;

void WorldMapController::SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    _map = Make<MapScene>();
    _map->RegistLoadResources(MyPage());
    _isFldStgResumePlay = false;
    ChooseFlows();
}

void WorldMapController::ChooseFlows() {
    if (_map->state.IsStageInProgress()) {
        _resumePlay = Make<ResumePlay>(*_map);
        return ReqChangeStatus(CtrlStatus::ResumePlay);
    }
    _beginingPlay = Make<BeginingPlay>(*_map);
    _beginingPlay->RegistLoadResources(MyPage());
    if (const EntMovPrm* movie = EntryMoviePlay::FindUnseen(_map->state.Code())) {
        _entryMovie = Make<EntryMoviePlay>(*_map, *movie, HierObjGrp());
        _entryMovie->RegistLoadResources(MyPage());
    }
    if (const EndMovPrm* movie = EndMoviePlay::Find(_map->state.Code())) {
        _endMovie = Make<EndMoviePlay>(*_map, *movie);
        _endMovie->RegistLoadResources(MyPage());
    }
    ReqChangeStatus(_entryMovie ? CtrlStatus::EntryMoviePlay : CtrlStatus::BeginingPlay);
}

void WorldMapController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    _map->CreateObjects(HierObjGrp());
    if (_beginingPlay) {
        _beginingPlay->CreateObjects();
    }
    if (!_map->state.IsTutorial()) {
        Menu::MenuManager::SetUpForPage(PageID::WorldMap);
    }
    SetUpFlatCamera();
    _map->root.CalcMoveArea(HierObjGrp());
    _map->HideBackgrounds();  // before they are first drawn: each is painted as large as the town
}

engine::Task<> WorldMapController::SetupAsync(PageID /*prevPage*/, PageSetupPrmPtr /*setUpPrm*/) {
    return _entryMovie ? _entryMovie->SetupAsync() : engine::Task<>();
}

void WorldMapController::CallOnFirstFrame() {
    _map->HideBubbles();
    Menu::MenuButtonManager::Hide(Menu::ChangeDrawStatusType::Fade);
    _map->root.RegistInputData();
    _map->album.RegistInputCheck();
}

void WorldMapController::GameUpdate(Status pageStatus) {
    _map->album.GameUpdate();
    RunStatus(pageStatus);
    _map->root.GameUpdate(_map->Background());
}

void WorldMapController::RunStatus(Status pageStatus) {
    switch (GetCtrlStatus<CtrlStatus>()) {
        case CtrlStatus::EntryMoviePlay:
            if (_entryMovie->GameUpdate(pageStatus) == Outcome::Finished) {
                ReqChangeStatus(CtrlStatus::BeginingPlay);
            }
            return;
        case CtrlStatus::BeginingPlay:
            return RunPlay(*_beginingPlay, pageStatus);
        case CtrlStatus::ResumePlay:
            return RunPlay(*_resumePlay, pageStatus);
        case CtrlStatus::EndMoviePlay:
            if (_endMovie->GameUpdate(pageStatus) == Outcome::Finished) {
                ReqChangeStatus(CtrlStatus::ToFieldStage);
            }
            return;
        case CtrlStatus::ToFieldStage:
            return ToFieldStage();
        case CtrlStatus::ToHome:
            return ToHome();
        case CtrlStatus::Exit:
            return;
    }
}

void WorldMapController::RunPlay(MapFlow& play, Status pageStatus) {
    const Outcome outcome = play.GameUpdate(pageStatus);
    if (outcome == Outcome::Home) {
        ReqChangeStatus(CtrlStatus::ToHome);
    } else if (outcome == Outcome::Gacha) {
        ToGachaCommon();
    } else if (outcome == Outcome::NewStage || outcome == Outcome::ResumedStage) {
        _isFldStgResumePlay = outcome == Outcome::ResumedStage;
        ReqChangeStatus(_endMovie ? CtrlStatus::EndMoviePlay : CtrlStatus::ToFieldStage);
    }
}

void WorldMapController::ToFieldStage() {
    const eStageID stage = _map->state.NowChapter().stage;
    ReqNextPage(PageID::Stage, std::make_shared<Stage::StageSetUpPrm>(stage, _isFldStgResumePlay, false),
                ChangeType::Loading);
    ReqChangeStatus(CtrlStatus::Exit);
}

void WorldMapController::ToHome() {
    MapFlow::StopMusicAndSurroundings();
    Menu::MenuButtonManager::Hide(Menu::ChangeDrawStatusType::Fade);
    ReqNextPage(PageID::Home, ChangeType::Loading);
    ReqChangeStatus(CtrlStatus::Exit);
}

void WorldMapController::ToGachaCommon() {
    using Home::HomeContentCatalog::eHomeContentID;
    MapFlow::StopMusicAndSurroundings();
    SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd1000seselitem);
    const auto gacha = std::make_shared<Gacha::GachaSetUpPrm>();
    gacha->_IsTutrial =
        engine::Contains(AchievementManager::GetNewArrival<eHomeContentID>().value(), eHomeContentID::Gacha);
    ReqNextPage(PageID::Gacha, gacha, ChangeType::Loading);
    ReqChangeStatus(CtrlStatus::Exit);
}

void WorldMapController::CallOnLastFrame() {
    if (_endMovie) {
        _endMovie->StopEndMovie();
    }
    _map->root.RemoveInputData();
    _map->album.RemoveInputCheck();
    _map->state.Save();
}

void WorldMapController::CleanUp() {
    _map->HideBubbles();  // for the sake of their touch areas
    _map->album.CleanUp();
    OrthoCamera::OrthoCameraController::Release();
    Menu::MenuManager::CleanUp();
    _entryMovie = nullptr;
    _beginingPlay = nullptr;
    _resumePlay = nullptr;
    _endMovie = nullptr;
    _map = nullptr;
}

void WorldMapController::ForceAchiveOptEvent() {
    using enum OptionalEventCode;
    if (AchievementManager::IsUnlocked(eStageID::Mago)) {
        for (const auto event : {YellowMan_BefStgClr, GreenSister_BefStgClr_Rock, BlueMan_BefGrnStgClr_Rock}) {
            AchievementManager::RequestAchievementOpen(event);
        }
    }
    if (AchievementManager::IsUnlocked(eStageID::Blue)) {
        for (const auto event : {RedLedy_AftStgClr, WaterBlueBoy_AftStgClr, YellowMan_AftStgClr, GreenSister_AftStgClr,
                                 BlueMan_AftStgClr_Rock}) {
            AchievementManager::RequestAchievementOpen(event);
        }
    }
    if (AchievementManager::IsUnlocked(eStageID::Fnl)) {
        for (int code = static_cast<int>(PurpleLady_BefCldStg); code <= static_cast<int>(Blu__BefFnlStg); ++code) {
            AchievementManager::RequestAchievementOpen(static_cast<OptionalEventCode>(code));
        }
    }
}

}  // namespace WorldMap
