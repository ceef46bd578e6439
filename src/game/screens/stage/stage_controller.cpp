#include "game/screens/stage/stage_controller.h"

#include <fmt/format.h>

#include <algorithm>

#include "catalogue/dev_mat.h"
#include "engine/base/lists.h"
#include "engine/run/clock.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/field/fld_stg_map_control.h"
#include "game/hints/hint_setup_data.h"
#include "game/items/item_inventory_manager.h"
#include "game/menu/menu_button_manager.h"
#include "game/popups/popup_window_manager.h"
#include "game/save/save_data_manager.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/save/system_sections.h"
#include "game/screens/stage/direct_start.h"
#include "game/screens/stage_clear/stage_clear_set_up_prm.h"
#include "game/screens/title/stage_interface.h"
#include "game/system/analytics/analytics_base.h"
#include "game/unlocks/achievement_manager.h"

namespace Stage {

using namespace Analytics::AnalyticsBase;
using FldStg::Map::eEndFldStgCode;
using Game::Common::GameDefine::AchievementID;
using Menu::ChangeDrawStatusType;
using Menu::MenuButtonManager::MainMenuType;
using Popup::PopupWindowManager::eKIND;
using Popup::PopupWindowManager::eRESULT;
namespace MenuButtonManager = Menu::MenuButtonManager;
namespace PopupWindowManager = Popup::PopupWindowManager;
namespace SaveDataManager = SaveData::SaveDataManager;

namespace {

// What says that a world's entry movie has been seen.
struct EntryMovie {
    eStageID stage;
    AchievementID goal;
};
constexpr EntryMovie ToFldStgMovAchiveIDList[] = {
    {eStageID::Red, AchievementID::IsViewdMovStgIn_Red},    {eStageID::WaterBlue, AchievementID::IsViewdMovStgIn_Wbl},
    {eStageID::Yellow, AchievementID::IsViewdMovStgIn_Yel}, {eStageID::Green, AchievementID::IsViewdMovStgIn_Grn},
    {eStageID::Mago, AchievementID::IsViewdMovStgIn_Mgo},
};

// None for a world that the list of words doesn't have: that isn't reported.
ParameterWordID StageWord(eStageID stage, std::string_view ending = "") {
    const std::string word = fmt::format("ST{}{}", StageNumber(stage), ending);
    return engine::ValueOf<ParameterWordID>(word).value_or(ParameterWordID::None);
}

// Under 20 minutes, then by tens up to an hour and more.
ParameterWordID TimeWord(eStageID stage, float seconds) {
    constexpr float kBandStarts[] = {1200.0f, 1800.0f, 2400.0f, 3000.0f, 3600.0f};
    constexpr std::string_view kBands[] = {"_0_20", "_20_30", "_30_40", "_40_50", "_50_60", "_60_"};
    return StageWord(stage, kBands[std::ranges::count_if(kBandStarts, [=](float start) { return seconds >= start; })]);
}

}  // namespace

void StageController::SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) {
    const auto* given = dynamic_cast<const StageSetUpPrm*>(setUpPrm.get());
    const StageSetUpPrm prm = given != nullptr ? *given : StageSetUpPrm(eStageID::Red, false, false);
    _playStgID = prm.StageID;
    _isResumePlay = prm.IsResumePlay;
    _isFromInMovie = prm.IsFromInMovie;
    _playType = prevPage == PageID::Clock ? PlayType::SelectPlay : PlayType::ScenarioPlay;
    if (const auto* direct = dynamic_cast<const DirectStartPrm*>(given)) {
        _playType = direct->playType;
    }
    SetEnableFadeIn(false);
    RegistCollectResource(kvatRsrc::DevMat::eID::matBlobShadow);
}

engine::Task<> StageController::SetupAsync(PageID /*prevPage*/, PageSetupPrmPtr /*setUpPrm*/) {
    co_await Title::CreateStageInterfaceAsync();  // for a start that hasn't passed the title
    Item::ItemInventoryManager::Initialize();

    const engine::Owned<SaveData::FldStgData> record = SaveDataManager::GetFldStgData(_playStgID);
    _isFirstClear = record->_ClearCnt == 0;
    _clearTime = _isResumePlay ? record->_clearTime : 0.0f;
    FldStg::Map::FldStgMapStartUpPrm start;
    if (_isResumePlay) {
        start = {._StartOrderFloatingID = record->_PlayFloatingID,
                 ._StartInApPointId = static_cast<eAreaPointID>(record->_StartInApPointId),
                 ._IsResumePlay = true,
                 ._IsPartnerJoin = record->_IsPartnerJoin};
    }
    _fldStgMasterCtrl = engine::Make<FldStgMasterControl>();
    co_await _fldStgMasterCtrl->_ReqLoadCreate(_playStgID, start,
                                               engine::Bind(this, &StageController::OnEndStgCallBack));
}

void StageController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    Menu::MenuManager::SetUpForPage(PageID::Stage, engine::Bind(this, &StageController::MenuEventHandler));
    if (_playStgID == eStageID::Tutrial) {
        MenuButtonManager::DisableFunction(MainMenuType::Hint, true);
    }
    MenuButtonManager::Hide(ChangeDrawStatusType::Imm);
    _fldStgMasterCtrl->m_NowMapControl().StartPlaying();
    if (_playStgID == eStageID::Tutrial && _playType == PlayType::ScenarioPlay) {
        _fldStgMasterCtrl->m_NowMapControl().ReqStartTutrial();
    }
    NoteStageInPlay();
    ReqChangeStatus(CtrlStatus::FieldStageStarting);
}

void StageController::NoteStageInPlay() const {
    SaveData::FldStgMngData stages = SaveDataManager::GetFldStgMngData();
    (_playType == PlayType::SelectPlay ? stages._SelPlayStgID : stages._ScnPlayStgID) = static_cast<int>(_playStgID);
    SaveDataManager::SetFldStgMngData(stages);
    const EntryMovie* movie = engine::FindIn(ToFldStgMovAchiveIDList, _playStgID, &EntryMovie::stage);
    if (_isFromInMovie && movie != nullptr) {
        Achievement::AchievementManager::AchieveGoal(movie->goal);
    }
    SaveDataManager::Save();
}

void StageController::CallOnStartStatusUpdate() {
    _fldStgMasterCtrl->EndStartFade();
}

void StageController::GameEarlyUpdate(Status /*pageStatus*/) {
    _fldStgMasterCtrl->_GameEarlyUpdate();
}

void StageController::GameUpdate(Status /*pageStatus*/) {
    Item::ItemInventoryManager::CallUpdate();  // before the item bar's, or a used item may empty the wrong slot
    _fldStgMasterCtrl->_GameUpdate();
    const auto status = GetCtrlStatus<CtrlStatus>();
    if (status == CtrlStatus::FieldStagePlaying || status == CtrlStatus::PopupBackToHome) {
        _clearTime += engine::clock::FrameTime();
    }
    switch (status) {
        case CtrlStatus::FieldStageStarting:
            return WaitForFirstArea();
        case CtrlStatus::FieldStagePlaying:
            return WatchMenuBar();
        case CtrlStatus::PopupBackToHome:
            return WaitForHomeAnswer();
        case CtrlStatus::FieldStageRetire:
            return ReqNextPage(PageID::Home, ChangeType::Loading);
        case CtrlStatus::FieldStageClear:
            return GoToClearPage();
    }
}

void StageController::AfterGameUpdate(Status /*pageStatus*/) {
    _fldStgMasterCtrl->_AfterGameUpdate();
}

void StageController::GameLateUpdate(Status /*pageStatus*/) {
    _fldStgMasterCtrl->_LateUpdate();
}

void StageController::WaitForFirstArea() {
    if (_fldStgMasterCtrl->IsEnableStartPlay()) {
        SetEnableFadeIn(true);
        AnalyticsEvent(AnalyticsID::stageplay, ParameterID::totalplay_stage, StageWord(_playStgID));
        ReqChangeStatus(CtrlStatus::FieldStagePlaying);
    }
}

void StageController::WatchMenuBar() {
    if (MenuButtonManager::IsTouch(MenuButtonManager::SubMenuType::Home)) {
        PopupWindowManager::Show(eKIND::BACK_TO_HOME);
        ReqChangeStatus(CtrlStatus::PopupBackToHome);
    }
    if (MenuButtonManager::IsTouch(MainMenuType::Hint)) {
        _fldStgMasterCtrl->m_NowMapControl().UpdateHintStep();
        PopupWindowManager::Show(eKIND::HINT, std::make_shared<Popup::HintSetupData>(_playStgID));
    }
}

void StageController::WaitForHomeAnswer() {
    const eRESULT answer = PopupWindowManager::GetResult(eKIND::BACK_TO_HOME);
    if (answer == eRESULT::CANCEL) {
        ReqChangeStatus(CtrlStatus::FieldStagePlaying);
    } else if (answer == eRESULT::OK) {
        MenuButtonManager::Hide(ChangeDrawStatusType::Fade);
        _fldStgMasterCtrl->m_NowMapControl()._SetMapRetire();
    }
}

void StageController::GoToClearPage() {
    ReqNextPage(PageID::StageClear, std::make_shared<StageClear::StageClearSetUpPrm>(_playStgID, _playType),
                ChangeType::WhiteOut);
    Parameters parameters;
    if (_isFirstClear) {
        parameters = {{ParameterID::firstclear_time, TimeWord(_playStgID, _clearTime)},
                      {ParameterID::firstclear_stage, StageWord(_playStgID)}};
    }
    parameters.emplace_back(ParameterID::totalclear_stage, StageWord(_playStgID));
    AnalyticsEvent(AnalyticsID::stageclear, parameters);
}

void StageController::OnEndStgCallBack(eEndFldStgCode endCode) {
    ReqChangeStatus(endCode == eEndFldStgCode::Clear ? CtrlStatus::FieldStageClear : CtrlStatus::FieldStageRetire);
}

void StageController::MenuEventHandler(Menu::MenuManager::MenuEvent ev) {
    if (ev == Menu::MenuManager::MenuEvent::SubMenuOpen) {
        _fldStgMasterCtrl->ReqShowFloatingName();
    } else {
        _fldStgMasterCtrl->m_NowMapControl().ReqHideFloatingName();
    }
}

bool StageController::LeaveWithTheGame() {
    if (!_fldStgMasterCtrl) {
        return true;
    }
    const auto status = GetCtrlStatus<CtrlStatus>();
    const bool has_ended = status == CtrlStatus::FieldStageRetire || status == CtrlStatus::FieldStageClear;
    const FldStgMapControl& map = _fldStgMasterCtrl->m_NowMapControl();
    if (!has_ended && !map.IsFreeToLeave()) {
        return map.IsAllStored();
    }
    CleanUp();
    return true;
}

void StageController::CleanUp() {
    Menu::MenuManager::CleanUp();
    _fldStgMasterCtrl->_CleanUp();
    _fldStgMasterCtrl.Reset();

    const engine::Owned<SaveData::FldStgData> record = SaveDataManager::GetFldStgData(_playStgID);
    record->_clearTime = _clearTime;
    SaveDataManager::SetFldStgData(record.get());
    SaveDataManager::Save();
}

}  // namespace Stage
