#include "game/worlds/red/burger/red_cat.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/characters/cast/cats.h"
#include "game/worlds/red/red_map_control.h"

namespace FldStg::Red::Burger {

using namespace kvatRsrc::Names;
using engine::Task;
using MoveMode = scr_CharaBaseControl::eMoveCtrlMode;

namespace {

constexpr engine::Vector3 kSeat{0.0f, 0.0f, -3.57f};
constexpr engine::Vector3 kSeatFacing{0.0f, 80.0f, 0.0f};

}  // namespace

void FSCW_GimickFirstInEventCtrl::InitializeSetting() {
    if (Progress()._Burger.IsCatJoin()) {
        CatJoin();
    }
}

void FSCW_GimickFirstInEventCtrl::_LocalStartUpSetting() {
    if (Progress()._Burger.IsCatJoin()) {
        return;
    }
    scr_CharaBaseControl& cat = *partner();
    cat.object().SetActive(true);
    map()._ReqSetJoinPartnerCatActive(false);
    cat.SetLocalPostion(kSeat, false);
    cat.SetRotattion(kSeatFacing);
    cat.SetMoveCtrlMode(MoveMode::Unknow);
    cat.m_AcpId_OrderIdle = Character::Cat::scr_CharaCatRedControl::eAcpCatRedID::FisrtEventIdle;
    cat.m_FldStgActObject->m_ActionIconTouchMoveRotMode = FldStgActionObject::eAIconTouchMoveRotMODE::Cancel;
    cat.m_FldStgActObject->_SetActionIconActive(true, true);
    cat.m_FldStgActObject->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
}

void FSCW_GimickFirstInEventCtrl::ControlUpdate() {
    if (!Progress()._Burger.IsCatJoin() && partner()->m_FldStgActObject->_IsActionIconApproachCheck()) {
        RunEvent(&FSCW_GimickFirstInEventCtrl::Befriend);
    }
}

Task<> FSCW_GimickFirstInEventCtrl::Befriend() {
    co_await TakeBell(
        {.eID = scn_03_02_red_bgr_tl_03_02_que_bgr_01_03_bell, ._MoveAppMoceCat = eControlTargetMoveAppMODE::Cancel},
        eItemID::Red_BELL, scn_03_02_red_bgr_prf_10_00_obj_kira);
    co_await Announce(JoinBuddyType::RedCat);
    CatJoin();
    Progress()._Burger.stageState = FldStgProgressCtrl_Burger::StageState::CatJoin;
    co_await ShowPopup(PopupKind::USE_BELL);
    _ReqControlCharaAction(eHumanActionID::Free);
}

void FSCW_GimickFirstInEventCtrl::CatJoin() {
    partner()->object().SetActive(true);
    SetShown(scn_03_02_red_bgr_prf_03_02_col_cat_red, false);
    partner()->SetMoveCtrlMode(MoveMode::ControlCharaFollow);
    map()._ReqSetJoinPartnerCatActive(true);
}

}  // namespace FldStg::Red::Burger
