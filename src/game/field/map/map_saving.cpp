// The save points of a stage: when the girl has entered an area, when a work asks, and at the stage's end.

#include "catalogue/rsrc_wav.h"
#include "engine/base/log.h"
#include "game/characters/cast/girl.h"
#include "game/field/approach/action_icon_manager.h"
#include "game/field/display/stage_backdrop.h"
#include "game/field/display/stage_menu.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/fld_stg_virtual_pad.h"
#include "game/field/map/field_map.h"
#include "game/field/map/map_states.h"
#include "game/field/map/progress_analytics.h"
#include "game/field/map/stage_zoom.h"
#include "game/field/memo/fld_stg_memo_control.h"
#include "game/items/bar/item_selector.h"
#include "game/items/item_inventory_manager.h"
#include "game/menu/panels/stage_panels.h"
#include "game/save/save_data_manager.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/save/unlock_sections.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/sound/sound_manager.h"

using Item::ItemInventoryManager::eItemManageTag;
namespace Inventory = Item::ItemInventoryManager;
namespace SaveDataManager = SaveData::SaveDataManager;

void FldStgMapControl::StartPlaying() {
    m_Record->_IsPlaying = true;
    SaveDataManager::SetFldStgData(m_Record.get());
}

void FldStgMapControl::RestoreInventory() {
    Item::ItemInventorySaveData& saved = m_Record->_FldStgItemInventory;
    const int current = saved.GetCurrentListIdx();
    Inventory::Reset();
    Inventory::ChangeCurrentItemContainer(
        current >= 0 && current < saved.OwnListNum() ? static_cast<eItemManageTag>(current) : eItemManageTag::PRIMARY);
    for (int list = 0; list < saved.OwnListNum(); ++list) {
        Inventory::ItemAdd(static_cast<eItemManageTag>(list), saved.GetItemList(list));
    }
}

void FldStgMapControl::CopyInventoryToRecord() {
    Item::ItemInventorySaveData& saved = m_Record->_FldStgItemInventory;
    saved.SetCurrentListIdx(static_cast<int>(Inventory::GetCurrentItemContainerTag()));
    for (int list = 0; list < saved.OwnListNum(); ++list) {
        saved.SetItemList(list, Inventory::GetInventoryItemDataList(static_cast<eItemManageTag>(list)));
    }
}

void FldStgMapControl::ActiveReleaseNowActiveFloating(kvatRsrc::RsrcWav::eID nextFloatingBGMID) {
    m_NowActiveFloatingCtrl->_ReqActiveRelease(false, nextFloatingBGMID);
    CopyInventoryToRecord();
}

void FldStgMapControl::_ReqChangeActiveFloatingTarget(FloatingID floatingID, eAreaPointID _StartApIdx,
                                                      bool isMapStartUp) {
    FldStgFloatingControl& area = GetFldStgFloatingControl(floatingID);
    m_NowActiveFloatingCtrl = &area;
    _FloatingStartUpSettingPreCall();
    if (engine::SceneObject* root = area.m_MapRootObject()) {
        root->SetActive(true);
    }
    area._ReqStartUpSetting(_StartApIdx, isMapStartUp);
    SaveCharaPlayingBaseInfo(isMapStartUp);
    UpdateHintStep();
    SaveRecord();
    m_PlayedSteps = 0;
}

void FldStgMapControl::SaveCharaPlayingBaseInfo(bool isMapStartUp) {
    SaveData::FldStgData& record = *m_Record;
    record._PlayFloatingID = isMapStartUp ? -1 : GetNowActiveFloatingID().Index();
    record._StartInApPointId = isMapStartUp ? -1 : static_cast<int>(m_NowActiveFloatingCtrl->m_StartInApPointId());
    record._TargetCharaPos = m_ControlTargetCharaCtrl->GetPosition();
    record._TargetCharaRot = m_ControlTargetCharaCtrl->GetRotation();
    record._IsPartnerJoin = m_IsPartnerCat_Join;
    if (m_IsPartnerCat_Join && m_ControlTargetPartnerCtrl) {
        record._TargetPartnerPos = m_ControlTargetPartnerCtrl->GetPosition();
        record._TargetPartnerRot = m_ControlTargetPartnerCtrl->GetRotation();
    }
    SaveCharaCostume();
}

void FldStgMapControl::SaveCharaCostume() {
    const auto* girl = dynamic_cast<const scr_CharaHmnBlackControl*>(m_ControlTargetCharaCtrl.get());
    SaveData::CostumeControl stored = SaveDataManager::GetCostumeControl();
    if (girl != nullptr && girl->m_NowCostume != stored.nowCostume) {
        stored.nowCostume = girl->m_NowCostume;
        SaveDataManager::SetCostumeControl(stored);
    }
}

void FldStgMapControl::_ReqActiveFloatingManualSave() {
    CopyInventoryToRecord();
    if (m_NowActiveFloatingCtrl) {
        m_NowActiveFloatingCtrl->_ReqManualSave();
    }
    SaveRecord();
}

void FldStgMapControl::SaveRecord() {
    SaveDataManager::SetFldStgData(m_Record.get());
    SaveDataManager::Save();
}

// --- The end

void FldStgMapControl::RegistOnEndStgCallBack(engine::Callback<void(eEndFldStgCode)> callback) {
    _onEndStgCallBack = std::move(callback);
}

void FldStgMapControl::_SetMapClear() {
    _onEndStgCallBack(eEndFldStgCode::Clear);
}

void FldStgMapControl::CountSteps() {
    using enum FldStg::Common::MapStates::eCtrlSTATUS;
    const bool is_free = m_Menu->IsFreeToLeave() && m_States->status() != ChangeFloating &&
                         Inventory::CheckControlStatus() == Inventory::eControlStatus::NotWork;
    m_FreeSteps = is_free ? m_FreeSteps + 1 : 0;
    if (m_States->status() == FieldPlaying &&
        m_NowActiveFloatingCtrl->m_FieldCtrlMode() == FldStgFloatingControl::eFieldCtrlMODE::FreeRun) {
        ++m_PlayedSteps;
    }
}

// Between two events she is free for a step or two, with the key used and the lock still shut. That is no time to
// store.
bool FldStgMapControl::IsFreeToLeave() const {
    return m_FreeSteps >= 5;
}

bool FldStgMapControl::IsAllStored() const {
    return m_PlayedSteps < 10;  // nothing is done in fewer
}

void FldStgMapControl::_SetMapRetire() {
    _onEndStgCallBack(eEndFldStgCode::Retire);
    ReqHideFloatingName();
}

void FldStgMapControl::CleanUp() {
    engine::log::Write("FldStgMapControl CleanUp Start");
    m_IsCleanedUp = true;
    SaveAtEnd();
    SoundManager::StopBGM();
    SoundManager::StopENV();
    SoundManager::SetDefVolumeBGMs();
    DestroyView();
    std::ranges::for_each(m_FloatingControls, &FldStgFloatingControl::CleanUp);
    m_Backdrop->CleanUp();
    m_ActionIconManager->AllRemove();
    m_memoCtrl->MemoCleanUp();
    UpdateHintStep();
    m_Analytics->SetAnalyticsData(m_StageID);
    engine::log::Write("FldStgMapControl CleanUp End");
}

void FldStgMapControl::SaveAtEnd() {
    Item::ItemSelector& item_bar = Item::ItemSelector::GetInstance();
    item_bar.Close();
    item_bar.UnsetCamera();
    CopyInventoryToRecord();
    Inventory::Finish();
    m_Record->_IsPartnerJoin = m_IsPartnerCat_Join;
    if (m_NowActiveFloatingCtrl) {
        m_NowActiveFloatingCtrl->_ReqActiveRelease(false, kvatRsrc::RsrcWav::eID::NONE);
    }
    m_Zoom->CleanUp();
    SaveCharaCostume();
    SaveRecord();
}

void FldStgMapControl::DestroyView() {
    _ReqDeleteControlTargetChara();
    _ReqDeleteControlTargetPartner();
    engine::DestroyNow(&m_FldStgCamViewCtrl->cam2D->object());
    m_FldStgCamViewCtrl->CleanUp();
    engine::DestroyNow(&m_FldStgCamViewCtrl->object());
    engine::DestroyNow(&m_FldStgVirtualPad->object());

    Game::Common::GameInputManager::RemoveInputData(m_FieldTouchInputCheck.get());
    TouchItemList();
    m_States->CleanUp();
    using PanelUI::PanelControl2D;
    for (PanelControl2D* panel : std::initializer_list<PanelControl2D*>{
             &PanelUI::PanelControl2D_Stage::GetInstance(), &PanelUI::PanelControl2D_Map::GetInstance(),
             &PanelUI::PanelControl2D_Tutrial::GetInstance()}) {
        panel->Close(PanelControl2D::eControlType::Immediate);
    }
}
