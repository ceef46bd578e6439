#include "game/worlds/tutorial/attic/broom_lesson.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/animation/animator.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/items/item_inventory_manager.h"
#include "game/worlds/tutorial/lessons/item_swipe.h"
#include "game/worlds/tutorial/tutorial_map_control.h"

namespace FldStg::Tutrial::_04 {

using namespace kvatRsrc::Names;
namespace Inventory = Item::ItemInventoryManager;
using engine::Task;
using State = FldStgProgressCtrl_04::eBRMSTATE;

namespace {

constexpr Guide kLampIcon{prf0310coltut121icon, spr0310msk121icon, prf0310tut121icon};
constexpr ObjectID kPiece = scn_03_10_tut_tu4_prf_03_10_obj_pce_B;
constexpr ObjectID kUnderTheLamp = scn_03_10_tut_tu4_prf_03_10_ApEvent_12_trs;

// Else the clip would keep it on the floor when she lifts it.
void LetGoOfPiece() {
    FldStgCtrlWork::ObjectOf(kPiece).Get<engine::Animator>()->SetEnabled(false);
}

}  // namespace

// --- The lamp

FSCW_GimmickLight::FSCW_GimmickLight(FldStgFloatingControl* area)
    : GimickZoomCommonCtrl(area, {scn_03_10_tut_tu4_prf_03_10_act_tu4_lmp, Zoom::eZoomContentID::stTut_12}) {}

Task<> FSCW_GimmickLight::LoadAsync() {
    ReqAddLoadResource({ani0310objpceB, snd1000senstkey3land});
    return {};
}

void FSCW_GimmickLight::Initialize() {
    m_piece.SetObject(ObjectOf(kPiece));
    if (Progress()._04.m_brmState == State::USEBRM) {
        Restore(&m_piece, ani0310objpceB);
    }
}

void FSCW_GimmickLight::OnRestored() {
    LetGoOfPiece();
}

bool FSCW_GimmickLight::CheckClear() {
    return Progress()._04.IsUseBroom();
}

bool FSCW_GimmickLight::CustomizeZoomStartFlag() {
    if (!GimickZoomCommonCtrl::CustomizeZoomStartFlag()) {
        return false;
    }
    ++m_tries;
    if (Inventory::RequestItemUse(eItemID::Tut_BROOM, false) == Inventory::eItemUseVerify::OK) {
        return true;
    }
    RunEvent(&FSCW_GimmickLight::ReachOut);
    return false;
}

Task<> FSCW_GimmickLight::ReachOut() {
    return Act(eHumanActionID::ReachOut);
}

void FSCW_GimmickLight::ClearZoomEvent() {
    RunEvent(&FSCW_GimmickLight::DropPiece);
}

Task<> FSCW_GimmickLight::DropPiece() {
    PlaySound(snd1000senstkey3land);
    co_await Play(&m_piece, ani0310objpceB);
    LetGoOfPiece();
    Progress()._04.m_brmState = State::USEBRM;
}

// --- The lesson

FSCW_GimmickBroom::FSCW_GimmickBroom(FldStgFloatingControl* area, TouchGimmick* broom, FSCW_GimmickLight* lamp)
    : Lesson(area, {ItemSwipe::kGuide, kLampIcon}), m_broom(broom), m_lamp(lamp) {}

bool FSCW_GimmickBroom::IsLearnt() const {
    return Progress()._04.IsUseBroom();
}

Task<> FSCW_GimmickBroom::Teach() {
    if (!Progress()._04.IsGetBroom()) {
        co_await TeachTakingInHand();
    }
    co_await HaveLampTried();
    // After a restart her hand is empty, and the curtain covers the item bar.
    while (m_lamp->m_CtrlStatus() == FSCW_GimmickLight::eCtrlSTATUS::Wait) {
        Inventory::RequestItemSel(eItemID::Tut_BROOM);
        co_await HaveLampTried();
    }
}

Task<> FSCW_GimmickBroom::TeachTakingInHand() {
    while (!m_broom->m_isFinish()) {
        co_await NextUpdate();
    }
    {
        const InputMask menus(kMenuBand);
        co_await WaitForEvent();
        co_await LeadTo(kUnderTheLamp);
        co_await ShowPopup(PopupKind::STAGE_TUTO15);
    }
    LockMenus();
    ItemSwipe swipe(eItemID::Tut_BROOM);
    while (!swipe.Update()) {
        if (swipe.IsUp()) {
            _ReqFieldCtrlEventFinsh();
        }
        co_await NextUpdate();
    }
    Progress()._04.m_brmState = State::GETBRM;
}

Task<> FSCW_GimmickBroom::HaveLampTried() {
    co_await WaitForEvent();
    co_await LeadTo(kUnderTheLamp);  // elsewhere it would show no icon
    co_await PointAtIcon(kLampIcon, m_lamp->m_targetObj());
    for (const int before = m_lamp->Tries(); m_lamp->Tries() == before;) {
        co_await NextUpdate();
    }
    EndGuide();
}

}  // namespace FldStg::Tutrial::_04
