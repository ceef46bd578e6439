#include "game/worlds/red/common/red_works.h"

#include "game/system/sound/sound_manager.h"
#include "game/worlds/red/red_map_control.h"

namespace FldStg::Red {

using engine::Task;

// --- A food box

void FSCW_GimickFoodBoxCommonCtrl::InitializeSetting() {
    m_boxObj = AddActionObject(m_foodBoxInfo.boxObjID);
    m_boxItem = AddActionObject(m_foodBoxInfo.itemObjID);
    m_boxItem->m_ApproachMovePointType = FldStgActionObject::eMovePointTYPE::CtrlCharaLine;
    if (m_foodBoxInfo.opened.IsReached()) {
        Restore(m_foodBoxInfo.tlID);
    }
}

// The timeline may have shown the piece again.
void FSCW_GimickFoodBoxCommonCtrl::OnRestored() {
    if (m_foodBoxInfo.taken.IsReached()) {
        SetShown(m_foodBoxInfo.itemObjID, false);
    }
}

void FSCW_GimickFoodBoxCommonCtrl::ControlUpdate() {
    m_boxObj->_SetActionIconActive(CanBeOpened(), false);
    m_boxItem->_SetActionIconActive(CanBeTaken(), false);
    if (CanBeOpened() && m_boxObj->_IsActionIconApproachCheck()) {
        RunEvent(&FSCW_GimickFoodBoxCommonCtrl::Open);
    } else if (CanBeTaken() && m_boxItem->_IsActionIconApproachCheck()) {
        RunEvent(&FSCW_GimickFoodBoxCommonCtrl::Take);
    }
}

Task<> FSCW_GimickFoodBoxCommonCtrl::Open() {
    co_await Play(m_foodBoxInfo.tlID);
    m_foodBoxInfo.opened.Reach();
}

Task<> FSCW_GimickFoodBoxCommonCtrl::Take() {
    co_await TakePiece(m_foodBoxInfo.itemID, &ObjectOf(m_foodBoxInfo.itemObjID));
    m_foodBoxInfo.taken.Reach();
}

// --- A sleeper's haze

GimickMoyaEatCtrl_SlackingOff::GimickMoyaEatCtrl_SlackingOff(FldStgFloatingControl* area, const Setup& setup)
    : GimickMoyaEatCtrl_Common(area, {.targetObjectId = setup.haze, .moyaTl = setup.moyaTl, .done = setup.done}),
      m_clerk(setup.clerk),
      m_zzzObj(setup.snore) {}

void GimickMoyaEatCtrl_SlackingOff::_LocalStartUpSetting() {
    const bool is_hazy = !CheckClear() && Progress()._Bread.IsTalkedMasterCat();
    SetShown(m_clerk, !CheckClear());
    m_moyaAct()->m_AtachSceneObject->SetActive(is_hazy);
    m_moyaAct()->_SetApproachCtrlMode(is_hazy ? eApproachCtrlMODE::Active : eApproachCtrlMODE::SensorOff);
    if (is_hazy) {
        SoundManager::PlaySE(&ObjectOf(m_zzzObj));
    }
}

void GimickMoyaEatCtrl_SlackingOff::FinishEvent() {
    GimickMoyaEatCtrl_Common::FinishEvent();
    StopSnoring();
    SetShown(m_clerk, false);
}

void GimickMoyaEatCtrl_SlackingOff::StopSnoring() const {
    SoundManager::StopSE(&ObjectOf(m_zzzObj));
}

// --- A guide

void FSCW_GimmickGuide::ControlUpdate() {
    if (m_setup.until.IsReached()) {
        SetShown(m_setup.guide, false);
    } else if (m_setup.from.IsReached()) {
        SetShown(m_setup.guide, true);
    }
}

}  // namespace FldStg::Red
