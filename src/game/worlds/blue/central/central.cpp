#include "game/worlds/blue/central/central.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/world_people.h"
#include "game/worlds/blue/blue_records.h"
#include "game/worlds/blue/central/core/core.h"
#include "game/worlds/blue/common/blue_cat.h"
#include "game/worlds/blue/common/sonar_point.h"
#include "game/worlds/blue/ship/repairing_alien.h"
#include "game/worlds/blue/ship/transfer_machine.h"

namespace FldStg::Blue::Central {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;

constexpr ObjectID kEntrance = scn_03_26_blu_cnt_prf_03_26_act_cnt_tensou_1f_A;
constexpr ObjectID kLeftAlien = scn_03_26_blu_cnt_prf_10_10_chr_ali_cnt_L;
constexpr ObjectID kRightAlien = scn_03_26_blu_cnt_prf_10_10_chr_ali_cnt_R;

// In the order of the story, in which they are restored too.
constexpr TimelineID kArrival = scn_03_26_blu_cnt_tl_03_26_que_cnt_06_01_event;
constexpr TimelineID kGateOpens = scn_03_26_blu_cnt_tl_03_26_que_cnt_07_02_console;
constexpr TimelineID kLeftWall = scn_03_26_blu_cnt_tl_03_26_que_cnt_09_01_wall_L;
constexpr TimelineID kLeftRepair = scn_03_26_blu_cnt_tl_03_26_que_cnt_10_01_repair_L;
constexpr TimelineID kRightWall = scn_03_26_blu_cnt_tl_03_26_que_cnt_11_01_wall_R;
constexpr TimelineID kRightRepair = scn_03_26_blu_cnt_tl_03_26_que_cnt_12_01_repair_R;
constexpr TimelineID kGoUpstairs = scn_03_26_blu_cnt_tl_03_26_que_cnt_15_01_go2F;
constexpr TimelineID kCoreRepair = scn_03_26_blu_cnt_tl_03_26_que_cnt_16_01_repair;

// He points upwards until the console is full. Then he waits upstairs, and leaves the core to the girl and her cat.
class FSCW_GimickAlianCenter final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    scr_CharaAlianControl& alien() const { return dynamic_cast<FldStgFloating_Central&>(area()).centerAlien(); }

    void InitializeSetting() override {
        if (CentralRecord().m_state >= CentralState::TalkCenterAlien) {
            Restore(kCoreRepair, kGoUpstairs);
            alien().m_FldStgActObject->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
        }
    }
    void ControlUpdate() override {
        const bool is_gate_open = CentralRecord().m_state >= CentralState::CenterOpenDoor;
        if (is_gate_open && alien().m_FldStgActObject->_IsActionIconApproachCheck()) {
            const bool is_upstairs = CentralRecord().m_state >= CentralState::ConsoleClear;
            RunEvent(is_upstairs ? &FSCW_GimickAlianCenter::ShowCore : &FSCW_GimickAlianCenter::PointUpwards);
        }
    }

    Task<> PointUpwards() { return Say(&alien().object()); }
    Task<> ShowCore() {
        alien().m_FldStgActObject->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
        co_await Play(kCoreRepair);
        LeaveCat(*partner());
        CentralRecord().m_state = CentralState::TalkCenterAlien;
    }
    static void LeaveCat(scr_CharaBaseControl& cat) {
        cat.SetLocalPostion(kCatsSeat, false);
        cat.SetRotattion(kCatsHeading);
        cat.SetMoveCtrlMode(scr_CharaBaseControl::eMoveCtrlMode::Unknow);
        Cat::SitAndListen(cat);
    }
};

// Either ball serves either alien. Those that are left are back in their places whenever she comes.
class FSCW_GimickEnergyBallCtrl final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    void InitializeSetting() override {
        AddBall(scn_03_26_blu_cnt_prf_03_26_act_cnt_eball_B, CentralRecord().isPassedBall_B);
        AddBall(scn_03_26_blu_cnt_prf_03_26_act_cnt_eball_C, CentralRecord().isPassedBall_C);
    }
    void _LocalStartUpSetting() override {
        for (const engine::Ref<BringEnergyBall>& ball : m_bring) {
            if (!ball->GetClear() && !area().m_reqResettingOnBackFromMapView()) {
                ball->PutBack();
            }
        }
    }
    void AddBall(ObjectID object, const Milestone& passed) {
        m_bring.emplace_back(AddActionObject<BringEnergyBall>(object, passed));
        if (passed.IsReached()) {
            m_bring.back()->SetClear();
        }
    }

    std::vector<engine::Ref<BringEnergyBall>> m_bring;
};

}  // namespace

FldStgFloating_Central::FldStgFloating_Central(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_UFO(map, row) {
    m_LoadScnID = scn0326blucnt;
    m_MapStartPointObjID = m_MapPartnerStartPointObjID = kEntrance;
    m_AreaPointParamsList = {
        {scn_03_26_blu_cnt_prf_03_26_ApStart_Girl_A, scn_03_26_blu_cnt_prf_03_26_ApStart_Cat_A,
         scn_03_26_blu_cnt_prf_03_26_ApWarp_cnt_A, eFloatingID::RightB1, eAreaPointID::A},
        {scn_03_26_blu_cnt_prf_03_26_ApStart_Girl_B, scn_03_26_blu_cnt_prf_03_26_ApStart_Cat_B,
         scn_03_26_blu_cnt_prf_03_26_ApWarp_cnt_B, eFloatingID::LeftB1, eAreaPointID::A},
        {scn_03_26_blu_cnt_prf_03_26_ApStart_Girl_C, scn_03_26_blu_cnt_prf_03_26_ApStart_Cat_C,
         scn_03_26_blu_cnt_prf_03_26_ApWarp_cnt_C, eFloatingID::Right, eAreaPointID::A},
        {scn_03_26_blu_cnt_prf_03_26_ApStart_Girl_D, scn_03_26_blu_cnt_prf_03_26_ApStart_Cat_D,
         scn_03_26_blu_cnt_prf_03_26_ApWarp_cnt_D, eFloatingID::Left, eAreaPointID::A},
        {kEntrance, kEntrance, kNoObject, eFloatingID::NightForest, eAreaPointID::E},
    };
    m_NextFloatingIDs = {eFloatingID::NightForest, eFloatingID::Left, eFloatingID::Right, eFloatingID::RightB1,
                         eFloatingID::LeftB1};
    m_ZoomNazotokiList = {stBlue_2, stBlue_3_1, stBlue_3_2, stBlue_3_3, stBlue_8, stBlue_10_1, stBlue_10_2, stBlue_12};
}

scr_CharaAlianControl& FldStgFloating_Central::centerAlien() const {
    return *_ChrAliCCtrl;
}

void FldStgFloating_Central::AddWorks() {
    AddEntrance();
    AddDevices();
    AddWork<GimickTransferMachineCommonCtrl>(eMachineKind::Center1FEntrance);
    AddWork<GimickTransferMachineCommonCtrl>(eMachineKind::Center1F);
    AddWork<GimickTransferMachineCommonCtrl>(eMachineKind::Center2F);
    AddAliens();
    AddWork<FSCW_GimickEnergyBallCtrl>();
}

void FldStgFloating_Central::AddEntrance() {
    CentralState& state = CentralRecord().m_state;
    AddWork<FSCW_CommonFirstInEvent>({.tlId = kArrival, .done = {state, CentralState::FirstEvent}});
    AddWork<FldStgSonarPointCommon>({.panel = scn_03_26_blu_cnt_prf_03_26_act_cnt_sonar,
                                     .waves = scn_03_26_blu_cnt_prf_03_26_eff_sonar,
                                     .sonarTL = scn_03_26_blu_cnt_tl_03_26_que_cnt_00_00_snr_1F,
                                     .spots = {{.object = scn_03_26_blu_cnt_prf_03_26_act_cnt_gatebtn,
                                                .cover = scn_03_26_blu_cnt_prf_03_26_act_cnt_gatelid,
                                                .sound = snd0302sebgrjdgpnldown,
                                                .found = {state, CentralState::SonarEnd},
                                                .openTL = kGateOpens,
                                                .openTLFollows = kArrival,
                                                .opened = {state, CentralState::CenterOpenDoor}}}});
}

void FldStgFloating_Central::AddDevices() {
    FldStgProgressCtrl_Central& central = CentralRecord();
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_26_blu_cnt_prf_03_26_act_cnt_device_r,
                                   .zoomContentID = stBlue_10_1,
                                   .clearTL = kRightWall,
                                   .skipTL = kLeftRepair,
                                   .done = central.isEndZoomSonar});
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_26_blu_cnt_prf_03_26_obj_cardkey_cnt,
                                 .itemId = eItemID::Blu_CARD_KEY_A,
                                 .done = central.isGetCardKeyA});
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_26_blu_cnt_prf_03_26_obj_battery_cnt,
                                 .itemId = eItemID::Blu_BATTERY,
                                 .done = central.isGetBattery});
    AddWork<FSCW_GimickCoreCtrl>(kCoreRepair);
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_26_blu_cnt_prf_03_26_act_cnt_console,
                                   .zoomContentID = stBlue_2,
                                   .clearTL = kGoUpstairs,
                                   .skipTL = kGateOpens,
                                   .isRePlay = true,
                                   .done = {central.m_state, CentralState::ConsoleClear}});
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_26_blu_cnt_prf_03_26_act_cnt_device_l,
                                   .zoomContentID = stBlue_8,
                                   .clearTL = kLeftWall,
                                   .skipTL = kGateOpens,
                                   .done = central.isEndZoomCode});
    AddWork<GimickZoomCommonCtrl>({scn_03_26_blu_cnt_prf_03_26_act_cnt_device_in, stBlue_10_2});
}

void FldStgFloating_Central::AddAliens() {
    FldStgProgressCtrl_Central& central = CentralRecord();
    AddWork<FSCW_GimickAlian>({.alien = kLeftAlien,
                               .bubble = scn_03_26_blu_cnt_prf_10_00_emo_blnTC_ali_cnt_L,
                               .repairTL = kLeftRepair,
                               .skipTL = kLeftWall,
                               .helloTL = scn_03_26_blu_cnt_tl_03_26_que_cnt_00_00_hello_L,
                               .itemID = eItemID::Blu_CARD_KEY_C,
                               .when = central.isEndZoomCode,
                               .done = central.isLeftEnergyBallEnd});
    AddWork<FSCW_GimickAlian>({.alien = kRightAlien,
                               .bubble = scn_03_26_blu_cnt_prf_10_00_emo_blnTC_ali_cnt_R,
                               .repairTL = kRightRepair,
                               .skipTL = kRightWall,
                               .helloTL = scn_03_26_blu_cnt_tl_03_26_que_cnt_00_00_hello_R,
                               .itemID = eItemID::Blu_CARD_KEY_B,
                               .when = central.isEndZoomSonar,
                               .done = central.isRightEnergyBallEnd});
    AddWork<FSCW_GimickAlianCenter>();
}

void FldStgFloating_Central::_LocalLoadedAfterSetting() {
    RegistHumanControlTemplate(scr_CharaHmnBluControl::HierTemplateInitSetting(scn_03_26_blu_cnt_prf_10_10_chr_blu),
                               false);
    _ChrAliCCtrl = AddAlien(scn_03_26_blu_cnt_prf_10_10_chr_ali_cnt_C, true);
    AddAlien(kLeftAlien);
    AddAlien(kRightAlien);
}

}  // namespace FldStg::Blue::Central
