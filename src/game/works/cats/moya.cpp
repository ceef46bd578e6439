#include "game/works/cats/moya.h"

#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/cast/cats.h"
#include "game/items/item_inventory_manager.h"

namespace FldStg::Common::MoyaEat {

using engine::Task;
namespace Inventory = Item::ItemInventoryManager;

void GimickMoyaEatCtrl_2ndCommon::InitializeSetting() {
    m_moya = AddActionObject(m_moyaCtrlInfo.targetObjectId);
    m_moya->m_ActionIconTouchMoveRotMode = FldStgActionObject::eAIconTouchMoveRotMODE::Cancel;
    if (CheckClear()) {
        Restore(m_moyaCtrlInfo.moyaTl, m_moyaCtrlInfo.skipTl);
        _ReqChangeCtrlStatus(eCtrlSTATUS::SetUp);
    }
}

void GimickMoyaEatCtrl_2ndCommon::OnRestored() {
    if (m_CtrlStatus() == eCtrlSTATUS::SetUp) {
        m_moya->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
        m_moya->m_AtachSceneObject->SetActive(false);
        _ReqChangeCtrlStatus(eCtrlSTATUS::Finish);
    }
}

void GimickMoyaEatCtrl_2ndCommon::ControlUpdate() {
    if (m_CtrlStatus() == eCtrlSTATUS::Wait && m_moya->_IsActionIconApproachCheck()) {
        const bool has_rung = Inventory::RequestItemUse(eItemID::Red_BELL, false) == Inventory::eItemUseVerify::OK;
        Run(has_rung && !m_moyaCtrlInfo.catBusy.IsReached() ? Eat() : ShakeHead());
    }
}

Task<> GimickMoyaEatCtrl_2ndCommon::ShakeHead() {
    _ReqFieldCtrlEventStart();
    co_await Act(eHumanActionID::IyaIya);
    _ReqFieldCtrlEventFinsh();
    FinishIyaIyaEvent();
}

Task<> GimickMoyaEatCtrl_2ndCommon::Eat() {
    m_moya->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    _ReqFieldCtrlEventStart();
    _ReqChangeCtrlStatus(eCtrlSTATUS::Eaten);
    co_await NextUpdate();

    const Task<> eating = Play(m_moyaCtrlInfo.moyaTl);
    StartTimeLineEvent();
    if (dynamic_cast<Character::Cat::scr_CharaCatRedControl*>(partner()) != nullptr) {
        LetCatCry();
    }
    co_await eating;
    if (dynamic_cast<scr_CharaCatBaseControl*>(partner()) != nullptr) {
        _ReqPartnerCatAction(eCatActionID::Free);
    }
    m_moya->m_AtachSceneObject->SetActive(false);
    co_await NextUpdate();

    FinishEvent();
    _ReqChangeCtrlStatus(eCtrlSTATUS::Finish);
    if (!m_moyaCtrlInfo.isNextEvent) {
        _ReqFieldCtrlEventFinsh();
    }
}

}  // namespace FldStg::Common::MoyaEat
