#include "game/works/cats/ropes.h"

#include "catalogue/rsrc_wav.h"
#include "engine/ui/graphic.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/scr_chara_cat_base_control.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/works/cats/water_blue_cat.h"

namespace FldStg::Common {

using engine::Task;
using engine::Vector3;

void GimickRopeIn::InitializeSetting() {
    m_targetActObj = AddActionObject(m_ropeInInfo.targetObjectID);
}

void GimickRopeIn::ControlUpdate() {
    const bool is_free = girl().m_MoveCtrlMode() == scr_CharaBaseControl::eMoveCtrlMode::UserFreeRun;
    m_targetActObj->_SetApproachCtrlMode(is_free ? eApproachCtrlMODE::Active : eApproachCtrlMODE::SensorOff);
    if (m_targetActObj->_IsActionIconApproachCheck() && Accepts()) {
        RunEvent(&GimickRopeIn::ClimbAndLeave);
    }
}

Task<> GimickRopeIn::ClimbAndLeave() {
    m_targetActObj->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    co_await NextUpdate();
    co_await Climb();
    LeaveFor({.area = m_ropeInInfo.targetFloatingID, .point = m_ropeInInfo.targetApPointID, .is_dark_already = true});
}

void GimickRopeIn::_ReqActiveRelease() {
    if (m_ropeInInfo.fadeObjectID == kNoObject) {
        return;
    }
    if (auto* fade = ObjectOf(m_ropeInInfo.fadeObjectID).Get<engine::ui::Image>()) {
        fade->color = {0.0f, 0.0f, 0.0f, 0.0f};
    }
}

FldStgWaterBluCat& GimickRopeIn::world() const {
    return dynamic_cast<FldStgWaterBluCat&>(map());
}

// --- Down

bool GimickRopeInDownCommonCtrl::Accepts() {
    if (m_ropeInInfo.catBusy.IsReached()) {
        Refuse();
        return false;
    }
    return UseItem(eItemID::Wbl_BELL);
}

// The timeline is held at its start until the cat is on her back.
Task<> GimickRopeInDownCommonCtrl::Climb() {
    const TimelineID dive = m_ropeInInfo.targetTlID;
    partner()->m_AcpId_OrderIdle = scr_CharaCatBaseControl::eAcpCatBaseID::Idle;
    FldStgPlayableDirector::Create({.eID = dive, .b_isTLKickWait = true});
    SummonCat();
    do {
        co_await NextUpdate();
    } while (!FldStgPlayableDirector::IsTLKickWait(dive) || world().IsSummonEffectPlaying());

    world().ShowSummonEffect(false);
    co_await Act(eHumanActionID::CatPiggyBack_ON);
    FldStgPlayableDirector::TLKickWaitToGo(dive);
    world()._ReqBubbleEffectON(false);
    co_await WaitFor(dive);
}

void GimickRopeInDownCommonCtrl::SummonCat() {
    constexpr Vector3 kBehindHer{0.0f, 0.0f, -0.9f};
    scr_CharaBaseControl& cat = *partner();
    world()._ReqSetJoinPartnerCatActive(true);
    cat.SetPostion(girl().GetPosition() + girl().GetRotation() * kBehindHer, false, true);
    cat.SetRotattion(girl().GetRotation());
    cat.object().SetActive(true);
    world().ShowSummonEffect(true);
    PlaySound(SoundID::snd1000sestereoeffcatsmn);
    LetCatCry();
}

// --- Up

Task<> GimickRopeInUpCommonCtrl::Climb() {
    const Task<> rising = Play(m_ropeInInfo.targetTlID);
    world()._ReqSetJoinPartnerCatActive(false);
    return rising;
}

// --- The other end

void GimickRopeOutDownCommonCtrl::_LocalStartUpSetting() {
    m_isDue = !area().m_reqResettingOnBackFromMapView() && map().IsArrivingAt(area().id(), m_info.sourceApPointID);
}

void GimickRopeOutDownCommonCtrl::ControlUpdate() {
    if (std::exchange(m_isDue, false)) {
        Run(ArriveInEvent());
    }
}

Task<> GimickRopeOutDownCommonCtrl::ArriveInEvent() {
    co_await WaitForEvent(true);
    co_await Arrive();
    _ReqFieldCtrlEventFinsh();
}

Task<> GimickRopeOutDownCommonCtrl::Arrive() {
    return Play(AreaMove(m_info.targetTL));
}

Task<> GimickRopeOutUpCommonCtrl::Arrive() {
    auto& world = dynamic_cast<FldStgWaterBluCat&>(map());
    _ReqFieldCtrlSetActive_PtnrCat(true);  // the rope that led up has let it leave the party
    world._ReqCatPiggyBack();
    co_await GimickRopeOutDownCommonCtrl::Arrive();
    world._ReqBubbleEffectOFF(false);
    if (IsCatDoing(eCatActionID::PiggyBackUp_Imm) || IsCatDoing(eCatActionID::PiggyBackUp_Jmp)) {
        _ReqPartnerCatAction(eCatActionID::PiggyBackDown);
    }
    while (IsCatDoing(eCatActionID::PiggyBackDown)) {
        co_await NextUpdate();
    }
    _ReqFieldCtrlSetActive_PtnrCat(world.m_IsPartnerCat_Join);
}

bool GimickRopeOutUpCommonCtrl::IsCatDoing(engine::EnumKey action) const {
    return partner() != nullptr && partner()->_IsCheckNowActionCtrlID(action);
}

}  // namespace FldStg::Common
