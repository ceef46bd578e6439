#include "game/home/clock/clock_controller.h"

#include <fmt/format.h>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/home/clock/stage_strip.h"
#include "game/popups/popup_window_manager.h"
#include "game/save/home_sections.h"
#include "game/save/save_data_manager.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/screens/stage/stage_set_up_prm.h"
#include "game/services/network/network_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "middle/resource/resource_manager.h"

namespace Home::Clock {

using Popup::PopupWindowManager::eKIND;
using Popup::PopupWindowManager::eRESULT;
using Png = kvatRsrc::RsrcPng::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
using enum kvatRsrc::RsrcSprite::eID;
namespace NetworkManager = Network::NetworkManager;
namespace PopupWindowManager = Popup::PopupWindowManager;
namespace SaveDataManager = SaveData::SaveDataManager;

namespace {

constexpr auto kButtons = Game::Common::InputCheckData::ePRIORITY::CLOCK_BUTTON;
constexpr float newIconDisplayTime = 0.5f;
constexpr float kMusicFadeTime = 0.3f;

constexpr std::array kHours = {spr0104clofnt0, spr0104clofnt1, spr0104clofnt2,  spr0104clofnt3,
                               spr0104clofnt4, spr0104clofnt5, spr0104clofnt6,  spr0104clofnt7,
                               spr0104clofnt8, spr0104clofnt9, spr0104clofnt10, spr0104clofnt11};

// The popup that asks before the stage: WORLDMAP_START_STAGE7, or WORLDMAP_LOAD_STAGE7 while it is in progress.
eKIND StartPopup(eStageID stage, bool is_in_progress) {
    const std::string name = fmt::format("WORLDMAP_{}_STAGE{}", is_in_progress ? "LOAD" : "START", StageNumber(stage));
    if (const auto kind = engine::ValueOf<eKIND>(name)) {
        return *kind;
    }
    throw std::logic_error(fmt::format("{} asks before the stage {}, and needs a row in data/enums/{}.tsv", name,
                                       engine::NameOf(stage), engine::TypeOf<eKIND>().full_name));
}

}  // namespace

ClockController::ClockController(PageID page)
    : PageContorller(page), _backBtnArrowL(kButtons), _backBtnArrowR(kButtons), _backBtnCtrl(kButtons) {}
ClockController::~ClockController() = default;

void ClockController::SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    RegistCollectResources({Template::prf0104clowaku, Template::prf0104clobtnarrL, Template::prf0104clobtnarrR,
                            Template::prf0103combtnback, Template::prf0104clopeace, Template::prf0104clofntbase,
                            Png::spr0104clo00, Png::spr1000que00, Png::spr1000que200, Template::prf0104clobgvid});
}

void ClockController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    const SaveData::ClockData saved = SaveDataManager::GetClockData();
    HierarchyObject::HierarchyObjectGroup& group = HierObjGrp();
    group.CreateSceneObject(Template::prf0104clobgvid);
    _backBtnArrowL.SetObject(group.CreateSceneObject(Template::prf0104clobtnarrL));
    _backBtnArrowR.SetObject(group.CreateSceneObject(Template::prf0104clobtnarrR));
    _backBtnCtrl.SetObject(group.CreateSceneObject(Template::prf0103combtnback));
    strip_ = engine::Make<StageStrip>(group, saved.LastRefStgIdx);
    engine::SceneObject* face = group.CreateSceneObject(Template::prf0104clofntbase);
    hour_ = face->FindBelow("spr_01_04_clo_fnt")->GetInTree<engine::SpriteRenderer>();
    ShowHour();

    isAnounced = saved.isAnounced;
    is_sent_by_arrow_ = false;
    newIconTimer = newIconDisplayTime;
    ReqChangeStatus(isAnounced ? CtrlStatus::SelectStage : CtrlStatus::Anounce);
    SetUpFlatCamera();
}

void ClockController::CallOnStartStatusUpdate() {
    _backBtnArrowL.RegistInputCheck();
    _backBtnArrowR.RegistInputCheck();
    _backBtnCtrl.RegistInputCheck();
    strip_->RegistInput();
}

void ClockController::CallOnLastFrame() {
    SaveDataManager::SetClockData({.isAnounced = isAnounced, .LastRefStgIdx = strip_->CentredIndex()});
    SaveDataManager::Save();
    _backBtnArrowL.RemoveInputCheck();
    _backBtnArrowR.RemoveInputCheck();
    _backBtnCtrl.RemoveInputCheck();
    strip_->RemoveInput();
}

void ClockController::CleanUp() {
    SaveDataManager::Save();
}

void ClockController::GameUpdate(Status /*pageStatus*/) {
    _backBtnArrowL.SetActive(strip_->CanSendStage(-1));
    _backBtnArrowR.SetActive(strip_->CanSendStage(+1));
    _backBtnArrowL.GameUpdate(true);
    _backBtnArrowR.GameUpdate(true);
    _backBtnCtrl.GameUpdate(true);
    if (strip_->IsEmpty()) {
        return WatchBackButton();
    }
    strip_->UpdatePieces(is_sent_by_arrow_);

    switch (GetCtrlStatus<CtrlStatus>()) {
        case CtrlStatus::Anounce:
            return Anounce();
        case CtrlStatus::AnounceShowing:
            return WaitForAnounce();
        case CtrlStatus::SelectStage:
            return SelectStage();
        case CtrlStatus::StagePieceMoving:
            return WaitForPieces();
        case CtrlStatus::StageStartPopup:
            return WaitForStartAnswer();
        case CtrlStatus::StageResetStartCheck:
            return WaitForResetAnswer();
        case CtrlStatus::CheckConnect:
            return CheckConnect();
        case CtrlStatus::CheckingConnect:
            return WaitForConnection();
        case CtrlStatus::ToFiedlStage:
        case CtrlStatus::ToHome:
            return;
    }
}

// --- Choosing -------------------------------------------------------------------------------------------------------

void ClockController::Anounce() {
    PopupWindowManager::Show(eKIND::DETAIL_CLOCK);
    ReqChangeStatus(CtrlStatus::AnounceShowing);
}

void ClockController::WaitForAnounce() {
    if (PopupWindowManager::GetResult(eKIND::DETAIL_CLOCK) == eRESULT::OK) {
        isAnounced = true;
        ReqChangeStatus(CtrlStatus::SelectStage);
    }
}

void ClockController::SelectStage() {
    is_sent_by_arrow_ = false;
    strip_->FollowFinger();
    ShowHour();
    if (strip_->IsTouched()) {
        newIconTimer = newIconDisplayTime;
    }
    if (!strip_->IsSliding()) {
        WatchArrow(_backBtnArrowL, -1);
        WatchArrow(_backBtnArrowR, +1);
        const bool is_tapped = strip_->IsCentredTapped();
        if (is_tapped) {
            AskToStart();
        }
        AgeNewIcon(is_tapped);
    }
    WatchBackButton();
}

void ClockController::WatchArrow(const Game::Common::ButtonControl& arrow, int step) {
    if (!arrow._IsRelease) {
        return;
    }
    is_sent_by_arrow_ = true;
    newIconTimer = newIconDisplayTime;
    if (strip_->SendStage(step)) {
        ReqChangeStatus(CtrlStatus::StagePieceMoving);
    }
}

// A piece is new until it has rested in the middle for a moment, or is tapped.
void ClockController::AgeNewIcon(bool is_tapped) {
    if (newIconTimer > 0.0f) {
        newIconTimer -= engine::clock::FrameTime();
        if (!is_tapped) {
            return;
        }
    }
    StagePieceControl& piece = strip_->Centred();
    if (piece.GetNewIconState()) {
        Achievement::AchievementManager::SetOpenStatus(piece.StageID(), Achievement::eOpenStatus::OPEN);
        piece.SetNewIcon(false);
        newIconTimer = 0.0f;
    }
}

void ClockController::WaitForPieces() {
    if (!strip_->IsMoving()) {
        is_sent_by_arrow_ = false;
        ShowHour();
        ReqChangeStatus(CtrlStatus::SelectStage);
    }
    WatchBackButton();
}

void ClockController::ShowHour() {
    const int hour = strip_->IsEmpty() ? 0 : StageNumber(strip_->Centred().StageID());
    hour_->sprite = kvatMiddle::ResourceManager::GetLoadedResource(kHours[hour < std::ssize(kHours) ? hour : 0]);
}

void ClockController::WatchBackButton() {
    if (_backBtnCtrl._IsRelease) {
        GoHome();
    }
}

void ClockController::GoHome() {
    ReqNextPage(PageID::Home, ChangeType::Loading);
    ReqChangeStatus(CtrlStatus::ToHome);
}

// --- Starting -------------------------------------------------------------------------------------------------------

void ClockController::AskToStart() {
    const eStageID stage = strip_->Centred().StageID();
    popupStgStart = StartPopup(stage, SaveDataManager::GetFldStgData(stage)->_IsPlaying);
    PopupWindowManager::Show(popupStgStart);
    ReqChangeStatus(CtrlStatus::StageStartPopup);
}

void ClockController::WaitForStartAnswer() {
    switch (PopupWindowManager::GetResult(popupStgStart)) {
        case eRESULT::OK:
            return StartAfterCheck(false);
        case eRESULT::WORLD_LOAD:
            return StartAfterCheck(true);
        case eRESULT::WORLD_FIRST:
            PopupWindowManager::Show(eKIND::WORLDMAP_LOAD_CHECK);
            return ReqChangeStatus(CtrlStatus::StageResetStartCheck);
        case eRESULT::CANCEL:
        case eRESULT::WORLD_BACK:
            return ReqChangeStatus(CtrlStatus::SelectStage);
        default:
            return;
    }
}

void ClockController::WaitForResetAnswer() {
    const eRESULT answer = PopupWindowManager::GetResult(eKIND::WORLDMAP_LOAD_CHECK);
    if (answer == eRESULT::OK) {
        StartAfterCheck(false);
    } else if (answer == eRESULT::CANCEL) {
        ReqChangeStatus(CtrlStatus::SelectStage);
    }
}

void ClockController::StartAfterCheck(bool isResumePlay) {
    _isResumePlay = isResumePlay;
    ReqChangeStatus(CtrlStatus::CheckConnect);
}

void ClockController::CheckConnect() {
    NetworkManager::ReqCheckConnect();
    ReqChangeStatus(CtrlStatus::CheckingConnect);
}

void ClockController::WaitForConnection() {
    if (NetworkManager::GetCheckConnectStatus() != NetworkManager::CheckConnectStatus::NotWork) {
        return;
    }
    if (NetworkManager::GetCheckConnectResult() != NetworkManager::ConnectError::None) {
        return GoHome();
    }
    ReqStartFldStg();
    SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd1000sestagein);
}

void ClockController::ReqStartFldStg() {
    const eStageID stage = strip_->Centred().StageID();
    _backBtnCtrl.SetActive(false);
    SaveDataManager::Save();
    if (!_isResumePlay) {
        SaveDataManager::ResetFldStgData(stage);
    }
    ReqNextPage(PageID::Stage, std::make_shared<Stage::StageSetUpPrm>(stage, _isResumePlay, false),
                ChangeType::Loading);
    SoundManager::StopBGM(kMusicFadeTime);
    ReqChangeStatus(CtrlStatus::ToFiedlStage);
}

}  // namespace Home::Clock
