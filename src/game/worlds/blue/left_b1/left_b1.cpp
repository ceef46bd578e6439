#include "game/worlds/blue/left_b1/left_b1.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/world_people.h"
#include "game/field/fld_stg_map_control.h"
#include "game/worlds/blue/blue_records.h"
#include "game/worlds/blue/ship/repairing_alien.h"
#include "game/worlds/blue/ship/transfer_machine.h"

namespace FldStg::Blue::LeftB1 {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using Record = FldStgProgressCtrl_LeftB1;

constexpr ObjectID kAlien = scn_03_26_blu_leb_prf_10_10_chr_ali;
constexpr ObjectID kPlatform = scn_03_26_blu_leb_prf_03_26_act_leb_plf;
constexpr TimelineID kDrain = scn_03_26_blu_leb_tl_03_26_que_leb_13_01_water;

bool IsElevatorDown() {
    return Saved()._Left._ElvatorBPos == ePlaceKind::Down;
}

bool HasElevatorBroughtBall() {
    return IsElevatorDown() && LeftRecord()._BallOnElevator == FldStgProgressCtrl_Left::BallOnElevatorStatus::B;
}

// The ball that has come down from the wing. Once it has lain on the floor it stays in this room.
class FSCW_GimickEnergyBallCtrl final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    static constexpr engine::Vector3 kBringOutPosition{-50.9f, -49.94f, -1.04f};

    void InitializeSetting() override {
        m_bring = AddActionObject<BringEnergyBall>(scn_03_26_blu_leb_prf_03_26_act_leb_eball, Milestone(),
                                                   [] { LeftB1Record()._IsBallOffElevator = true; });
        _platform = AddActionObject<PlaceEnergyBall>(kPlatform, FindBallSeat(ObjectOf(kPlatform)));
        if (LeftB1Record().IsPassedEnergyBall()) {
            m_bring->SetClear();
        }
    }
    void _LocalStartUpSetting() override {
        if (m_bring->GetClear() || area().m_reqResettingOnBackFromMapView()) {
            return;
        }
        if (LeftB1Record()._IsBallOffElevator) {
            m_bring->PutBackAt(kBringOutPosition);
        } else if (HasElevatorBroughtBall()) {
            m_bring->PutBack();
            _platform->_Passed(m_bring.get(), PlaceEnergyBall::ePassTYPE::RotKeep);
        } else {
            m_bring->m_AtachSceneObject->SetActive(false);
        }
    }
    void ControlUpdate() override {
        _platform->_SetApproachCtrlMode(girl().m_IsNowPickUp() ? eApproachCtrlMODE::Active
                                                               : eApproachCtrlMODE::SensorOff);
    }
    void _ReqActiveRelease() override {
        if (!m_bring->GetClear() && HasElevatorBroughtBall() && _platform->IsReceived()) {
            LeftB1Record()._IsBallOffElevator = false;
        }
    }

    engine::Ref<BringEnergyBall> m_bring;
    engine::Ref<PlaceEnergyBall> _platform;
};

// The lift is worked upstairs; here it only is where that has left it.
class FSCW_GimickElevatorCtrl final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    void _LocalStartUpSetting() override {
        SetShown(kPlatform, IsElevatorDown());
        SetShown(scn_03_26_blu_leb_prf_03_26_col_leb_lift, !IsElevatorDown());
        LeftB1Record()._IsFirstVisitDownElevator |= IsElevatorDown();
    }
};

}  // namespace

FldStgFloating_LeftB1::FldStgFloating_LeftB1(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_Basement(map, row) {
    m_LoadScnID = scn0326bluleb;
    m_AreaPointParamsList = {
        {scn_03_26_blu_leb_prf_03_26_ApStart_Girl_A, scn_03_26_blu_leb_prf_03_26_ApStart_Cat_A,
         scn_03_26_blu_leb_prf_03_26_ApWarp_leb_A, eFloatingID::Central, eAreaPointID::B},
        {scn_03_26_blu_leb_prf_03_26_ApStart_Girl_B, scn_03_26_blu_leb_prf_03_26_ApStart_Cat_B,
         scn_03_26_blu_leb_prf_03_26_ApWarp_leb_B, eFloatingID::RightB1, eAreaPointID::B},
        {scn_03_26_blu_leb_prf_03_26_act_leb_tensou_loc, scn_03_26_blu_leb_prf_03_26_act_leb_tensou_loc, kNoObject,
         eFloatingID::Left, eAreaPointID::C},
    };
    m_ZoomNazotokiList = {stBlue_3_4, stBlue_7, stBlue_11};
}

void FldStgFloating_LeftB1::AddWorks() {
    Record& record = LeftB1Record();
    const Milestone drained{record._MemoryStatus, Record::MemoryStatus::Solved};
    AddWork<GimickTransferMachineCommonCtrl>(eMachineKind::LeftB1F);
    AddFlood({.alien = kAlien,
              .pose = scr_CharaAlianControl::eAcpAlianID::IdleAtftRot,
              .device = scn_03_26_blu_leb_prf_03_26_act_leb_souchi,
              .closeUp = stBlue_11,
              .drainTL = kDrain,
              .drained = drained,
              .visited = record._IsFirstVisit});
    AddWork<GimickZoomCommonCtrl>({scn_03_26_blu_leb_prf_03_26_act_leb_panel, stBlue_7});
    AddWork<FSCW_GimickEnergyBallCtrl>();
    AddWork<FSCW_GimickAlian>({.alien = kAlien,
                               .bubble = scn_03_26_blu_leb_prf_10_00_emo_blnTC_ali_leb,
                               .giveTL = scn_03_26_blu_leb_tl_03_26_que_leb_14_01_give,
                               .repairTL = scn_03_26_blu_leb_tl_03_26_que_leb_14_02_repair,
                               .skipTL = kDrain,
                               .helloTL = scn_03_26_blu_leb_tl_03_26_que_leb_00_00_hello,
                               .itemID = eItemID::Blu_CARD_KEY_D,
                               .when = drained,
                               .done = {record._EnergyBallStatus, Record::PassedEnergyBallStatus::Solved}});
    AddSecretPassage(scn_03_26_blu_leb_prf_03_26_act_leb_door, RightB1Record().isOpenDoor);
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_26_blu_leb_prf_03_26_obj_lev_A_leb,
                                 .itemId = eItemID::Blu_LEVER_A,
                                 .movePoint = eMovePointTYPE::CameraDirection,
                                 .done = {record._LeverAStatus, Record::LeverAStatus::Getted}});
    AddWork<FSCW_GimickElevatorCtrl>();
}

}  // namespace FldStg::Blue::LeftB1
