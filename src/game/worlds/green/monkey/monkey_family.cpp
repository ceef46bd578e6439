#include "game/worlds/green/monkey/monkey_family.h"

#include <cmath>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/items/item_inventory_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/worlds/green/green_map_control.h"

namespace FldStg::Green::Monkey {

namespace {

using namespace kvatRsrc::Names;
using engine::Task;
using State = FldStgProgressCtrl_Monkey::StageState;

constexpr ObjectID kChild = scn_03_05_gre_sar_prf_03_05_obj_mky_cld;
constexpr ObjectID kMother = scn_03_05_gre_sar_prf_03_05_obj_mky_mom;
constexpr TimelineID kFrom3To1 = scn_03_05_gre_sar_tl_03_05_que_sar_13_02_mkymov_0301;
constexpr TimelineID kFrom1To3 = scn_03_05_gre_sar_tl_03_05_que_sar_13_02_mkymov_0103;
constexpr TimelineID kFrom3To4 = scn_03_05_gre_sar_tl_03_05_que_sar_13_02_mkymov_0304;
constexpr float kSameLevel = 0.1f;

bool HaveMovedOn() {
    return Progress()._Monkey.IsGiveMonkey() && Progress()._ShadowPict.GetIsFirstEvent();
}

void HearRunning(const std::string& text) {
    if (text == "se_lp_in") {
        SoundManager::PlayListedSE(snd1000semotdash, true);
    } else if (text == "se_lp_end") {
        SoundManager::StopSE();
    }
}

}  // namespace

// --- The child

Task<> FSCW_GimmickChild::LoadAsync() {
    ReqAddLoadResource({ani0305objmkycldpnk, ani0305objmkycldidldef, snd1000semotdash});
    return {};
}

void FSCW_GimmickChild::InitializeSetting() {
    m_obj = AddActionObject(kChild);
    m_obj->_SetActionIconActive(false, false);
    m_anim.SetObject(ObjectOf(scn_03_05_gre_sar_prf_03_05_obj_mky_cld_ani));
    m_anim.Loop(ani0305objmkycldidldef);
    if (Progress()._Monkey.stageState == State::GetMonkey) {
        SetShown(kChild, false);
    } else if (!Progress()._Monkey.IsGetMonkey() && SavedFloor() == Floor::Floor4) {
        m_floor = Floor::Floor4;
        Restore(kFrom3To4);
    }
}

void FSCW_GimmickChild::_LocalStartUpSetting() {
    if (HaveMovedOn()) {
        ObjectOf(kChild).transform().SetLocalPosition({4.271f, 0.0f, -3.687f});
        m_floor = Floor::None;
    }
}

void FSCW_GimmickChild::ControlUpdate() {
    if (Progress()._Monkey.IsGetMonkey()) {
        return;
    }
    if (m_floor == Floor::Floor4) {
        if (m_obj->_IsActionIconApproachCheck()) {
            RunEvent(&FSCW_GimmickChild::BeCaught);
        }
    } else if (IsGirlOnItsLevel()) {
        if (m_floor == Floor::Floor1) {
            Run(Flee(kFrom1To3, Floor::Floor3));
        } else if (Progress()._Monkey.isPlayMagicCircleF) {
            Run(Flee(kFrom3To4, Floor::Floor4));
        } else {
            Run(Flee(kFrom3To1, Floor::Floor1));
        }
    }
}

bool FSCW_GimmickChild::IsGirlOnItsLevel() const {
    return std::abs(girl().object().transform().LocalPosition().y - ObjectOf(kChild).transform().Position().y) <
           kSameLevel;
}

// When the timeline is refused it stays, and tries again.
Task<> FSCW_GimmickChild::Flee(TimelineID way, Floor goal) {
    if (FldStgPlayableDirector::Create({.eID = way, .onEvent = HearRunning}) == nullptr) {
        co_return;
    }
    co_await WaitFor(way);
    m_floor = goal;
    if (goal == Floor::Floor4) {
        Panic();
    }
}

void FSCW_GimmickChild::Panic() {
    m_obj->_SetActionIconActive(true, false);
    m_anim.Loop(ani0305objmkycldpnk);
    map().m_SpeechBubbleManager->ShowOwnBubble(&ObjectOf(kChild));
}

Task<> FSCW_GimmickChild::BeCaught() {
    m_obj->_SetActionIconActive(false, false);
    co_await RaiseItem(eItemID::Grn_MONKEY, &ObjectOf(kChild));
    map().m_SpeechBubbleManager->DisPlaySpeechBubble(&ObjectOf(kChild), false, true);
    m_anim.Loop(ani0305objmkycldidldef);
    Progress()._Monkey.stageState = State::GetMonkey;
    co_await WaitForItemBar();
    _ReqControlCharaAction(eHumanActionID::Free);
}

void FSCW_GimmickChild::_ReqActiveRelease() {
    const bool is_with_somebody = Progress()._Monkey.IsGetMonkey() && m_floor != Floor::None;
    if (!IsInScript() && !is_with_somebody) {
        SavedFloor() = m_floor;
    }
}

FSCW_GimmickChild::Floor& FSCW_GimmickChild::SavedFloor() {
    return RecordOf<SaveData::FldStgDataGreen>()._FldStgGrnGimickMonkey._Position;
}

// --- The mother

FSCW_GimmickMother::FSCW_GimmickMother(FldStgFloatingControl* area)
    : GimickRequest(area, {.targetObjectID = kMother,
                           .eItemIDs = {eItemID::Grn_MONKEY},
                           .clearTlID = scn_03_05_gre_sar_tl_03_05_que_sar_14_03_mkythanks,
                           .done = {Progress()._Monkey.stageState, State::GiveMonkey}}) {}

Task<> FSCW_GimmickMother::LoadAsync() {
    ReqAddLoadResource({ani0305objmkymomidldef, ani0305objmkymomtlk, ani0305objmkymomidlsmi});
    return {};
}

void FSCW_GimmickMother::InitializeSetting() {
    GimickRequest::InitializeSetting();
    m_anim.SetObject(ObjectOf(scn_03_05_gre_sar_prf_03_05_obj_mky_mom_ani));
    Loop(CheckClear() ? ani0305objmkymomidlsmi : ani0305objmkymomidldef);
    m_steps.m_openEvent = engine::Bind(this, &FSCW_GimmickMother::Loop, ani0305objmkymomtlk);
    m_steps.m_closeTlEvent = engine::Bind(this, &FSCW_GimmickMother::Loop, ani0305objmkymomidldef);
}

void FSCW_GimmickMother::_LocalStartUpSetting() {
    if (HaveMovedOn()) {
        ObjectOf(kMother).transform().SetLocalPosition({4.616f, 0.0f, -3.3f});
    }
}

Task<> FSCW_GimmickMother::Thank() {
    Loop(ani0305objmkymomidlsmi);
    m_targetObj()->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    Item::ItemInventoryManager::RequestItemAdd(eItemID::Grn_BANANA);
    co_await WaitForItemBar();
    _ReqControlCharaAction(eHumanActionID::Free);
}

}  // namespace FldStg::Green::Monkey
