#include "game/worlds/red/bread/shop.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/worlds/red/red_map_control.h"

namespace FldStg::Red::Bread {

using namespace kvatRsrc::Names;
using engine::Task;
using Record = FldStgProgressCtrl_Bread;

namespace {

constexpr AnimID WaitingCat = ani0302objbrdmstidldef;
constexpr AnimID ReturnDefaultPosition = ani0302objbrdmstidlemo;
constexpr AnimID ComeBackCat = ani0302objbrdmstidlaft0;
constexpr AnimID HandedOverBread = ani0302objbrdmstidlaft1;

constexpr struct {
    ObjectID object;
    bool Record::*is_back;
    int bubble;  // among the owner's
} kStaff[] = {
    {scn_03_02_red_brd_prf_03_02_obj_brd_stf_A, &Record::IsWakeUpStaffA, 0},
    {scn_03_02_red_brd_prf_03_02_obj_brd_stf_B, &Record::IsWakeUpStaffB, 1},
};

constexpr float kAskingSeconds = 2.0f;

Record& Shop() {
    return Progress()._Bread;
}

}  // namespace

FSCW_GimickBreadShopCtrl::FSCW_GimickBreadShopCtrl(FldStgFloatingControl* area)
    : TouchGimmick(area, {.objId = scn_03_02_red_brd_prf_03_02_obj_brd_mst, .isReUse = true}) {}

Task<> FSCW_GimickBreadShopCtrl::LoadAsync() {
    ReqAddLoadResource({snd0302secomstfmeow, WaitingCat, ReturnDefaultPosition, ComeBackCat, HandedOverBread});
    return {};
}

void FSCW_GimickBreadShopCtrl::InitializeSetting() {
    TouchGimmick::InitializeSetting();
    m_owner.SetObject(ObjectOf(scn_03_02_red_brd_prf_03_02_obj_brd_mst_var));
}

void FSCW_GimickBreadShopCtrl::_LocalStartUpSetting() {
    m_owner.Loop(Shop().IsGetBread() ? HandedOverBread : Shop().IsWakeUpBothStaff() ? ComeBackCat : WaitingCat);
}

TouchGimmick::eTriggerCheckResult FSCW_GimickBreadShopCtrl::TriggerCheck() {
    if (Shop().IsGetBread()) {
        m_obj()->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
        return eTriggerCheckResult::None;
    }
    return TouchGimmick::TriggerCheck();
}

Task<> FSCW_GimickBreadShopCtrl::Perform() {
    PlaySound(snd0302secomstfmeow);
    return Shop().IsWakeUpBothStaff() ? HandOverBread() : AskForStaff();
}

Task<> FSCW_GimickBreadShopCtrl::AskForStaff() {
    scr_SpeechBubbleManager& bubbles = *map().m_SpeechBubbleManager;
    for (const auto& staff : kStaff) {
        if (!(Shop().*staff.is_back)) {
            bubbles.RegisterSpeechBubble(&object(), *bubbles.GetOwnBubble(&object(), staff.bubble),
                                         {.isDuplication = true});
        }
    }
    Milestone(Shop().stageState, Record::StageState::TalkedOwnerCat).Reach();
    m_owner.Play(ReturnDefaultPosition);
    co_await Wait(kAskingSeconds);
    while (!m_owner.HasEnded()) {
        co_await NextUpdate();
    }
    bubbles.DeleteSpeechBubble(&object());
    m_owner.Loop(WaitingCat);
}

Task<> FSCW_GimickBreadShopCtrl::HandOverBread() {
    co_await Play(scn_03_02_red_brd_tl_03_02_que_brd_15_01_clear);
    m_owner.Loop(HandedOverBread);
    co_await TakeItem(eItemID::Red_BUN);
    Shop().stageState = Record::StageState::GetBread;
}

void GimickBreadStaffCtrl::ControlUpdate() {
    for (const auto& staff : kStaff) {
        SetShown(staff.object, Shop().*staff.is_back);
    }
}

}  // namespace FldStg::Red::Bread
