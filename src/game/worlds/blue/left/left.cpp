#include "game/worlds/blue/left/left.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/worlds/blue/blue_records.h"
#include "game/worlds/blue/common/sonar_point.h"
#include "game/worlds/blue/ship/elevator.h"
#include "game/worlds/blue/ship/lever_machine.h"
#include "game/worlds/blue/ship/transfer_machine.h"

namespace FldStg::Blue::Left {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using BallOn = FldStgProgressCtrl_Left::BallOnElevatorStatus;

// Each takes the lever of the other's name.
constexpr ObjectID kMachine1F = scn_03_26_blu_lef_prf_03_26_act_lef_lever_pnk;
constexpr ObjectID kMachine2F = scn_03_26_blu_lef_prf_03_26_act_lef_lever_org;

// The ball is upstairs again whenever she comes, unless she has left it on a lift.
class FSCW_GimickEnergyBallCtrl final : public Gimmick {
public:
    using Gimmick::Gimmick;

    BringEnergyBall* GetBringEnergyBall() const { return m_bring.get(); }

private:
    void InitializeSetting() override {
        m_bring = AddActionObject<BringEnergyBall>(scn_03_26_blu_lef_prf_03_26_act_lef_eball, Milestone(),
                                                   [] { LeftRecord()._BallOnElevator = BallOn::None; });
    }
    void _LocalStartUpSetting() override {
        if (LeftB1Record().IsPassedEnergyBall()) {
            m_bring->SetClear();
        } else if (!area().m_reqResettingOnBackFromMapView()) {
            m_bring->PutBack();
            m_bring->m_AtachSceneObject->SetActive(LeftRecord()._BallOnElevator != BallOn::B ||
                                                   !LeftB1Record()._IsBallOffElevator);
        }
    }

    engine::Ref<BringEnergyBall> m_bring;
};

// A lift that keeps the ball while she is away. It starts after the ball's own work.
class BallElevator : public FSCW_GimickElevatorCommonCtrl {
public:
    struct Load {
        engine::Ref<FSCW_GimickEnergyBallCtrl> ball;
        BallOn marker;
        Milestone broughtDown;
    };

    BallElevator(FldStgFloatingControl* area, const Setup& setup, Load load)
        : FSCW_GimickElevatorCommonCtrl(area, setup), _load(std::move(load)) {}

private:
    void _LocalStartUpSetting() override {
        FSCW_GimickElevatorCommonCtrl::_LocalStartUpSetting();
        // The marker tells where she left it when she last went away, which the map view isn't.
        if (LeftRecord()._BallOnElevator == _load.marker && !area().m_reqResettingOnBackFromMapView()) {
            BringEnergyBall* ball = _load.ball->GetBringEnergyBall();
            platform()._Passed(ball, PlaceEnergyBall::ePassTYPE::RotKeep);
            ball->m_AtachSceneObject->transform().SetLocalPosition({});
        }
    }
    void OnEndMove() override {
        if (IsDown() && platform().IsReceived()) {
            _load.broughtDown.Reach();
        }
    }
    void _ReqActiveRelease() override {
        if (platform().IsReceived()) {
            LeftRecord()._BallOnElevator = _load.marker;
        }
    }

    Load _load;
};

// Upstairs it hangs beyond the floor's edge: the girl and her cat step up to that before she puts the ball on it.
class FSCW_GimickElevatorACtrl final : public BallElevator {
public:
    using BallElevator::BallElevator;

private:
    using eMoveCtrlMode = scr_CharaBaseControl::eMoveCtrlMode;

    void InitializeSetting() override {
        BallElevator::InitializeSetting();
        platform().m_touchFunc = engine::Bind(this, &FSCW_GimickElevatorACtrl::MoveChara);
    }
    bool MoveChara() {
        if (!IsDown() && !std::exchange(_haveSetOut, true)) {
            SendToEdge(girl(), {-53.25f, 4.46f, -2.0f}, eMoveCtrlMode::UserFreeRun);
            SendToEdge(*partner(), {-52.75f, 4.45f, -1.8f}, eMoveCtrlMode::ControlCharaFollow);
        }
        _haveSetOut = _underWay > 0;
        return !_haveSetOut;
    }
    void SendToEdge(scr_CharaBaseControl& character, const engine::Vector3& place, eMoveCtrlMode afterwards) {
        ++_underWay;
        character.ReqMoveCtrlModeObjApproachPoint(place, engine::Quaternion::Euler({0.0f, 180.0f, 0.0f}),
                                                  engine::Bind(this, &FSCW_GimickElevatorACtrl::OnAtEdge), afterwards);
    }
    void OnAtEdge(scr_CharaBaseControl*) { --_underWay; }

    bool _haveSetOut = false;
    int _underWay = 0;
};

}  // namespace

FldStgFloating_Left::FldStgFloating_Left(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_UFO(map, row) {
    m_LoadScnID = scn0326blulef;
    m_AreaPointParamsList = {
        {scn_03_26_blu_lef_prf_03_26_ApStart_Girl_A, scn_03_26_blu_lef_prf_03_26_ApStart_Cat_A,
         scn_03_26_blu_lef_prf_03_26_ApWarp_lef_A, eFloatingID::Central, eAreaPointID::D},
        {scn_03_26_blu_lef_prf_03_26_ApStart_Girl_B, scn_03_26_blu_lef_prf_03_26_ApStart_Cat_B,
         scn_03_26_blu_lef_prf_03_26_ApWarp_lef_B, eFloatingID::Right, eAreaPointID::B},
        {scn_03_26_blu_lef_prf_03_26_ApStart_Girl_C, scn_03_26_blu_lef_prf_03_26_ApStart_Cat_C,
         scn_03_26_blu_lef_prf_03_26_ApWarp_lef_C, eFloatingID::Right, eAreaPointID::C},
        {scn_03_26_blu_lef_prf_03_26_act_lef_tensou_loc_A, scn_03_26_blu_lef_prf_03_26_act_lef_tensou_loc_A, kNoObject,
         eFloatingID::LeftB1, eAreaPointID::D},
    };
    m_ZoomNazotokiList = {stBlue_1_1, stBlue_1_2, stBlue_3_5, stBlue_3_6, stBlue_3_7, stBlue_5};
}

void FldStgFloating_Left::AddWorks() {
    AddLeverMachines();
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_4, scn_03_26_blu_lef_prf_03_00_act_cm_tbox);
    AddSonarPoints();
    AddWork<GimickTransferMachineCommonCtrl>(eMachineKind::Left1F);
    AddWork<GimickTransferMachineCommonCtrl>(eMachineKind::Left2F);
    AddWork<GimickTransferMachineCommonCtrl>(eMachineKind::Left3F);
    AddWork<GimickZoomCommonCtrl>(
        {.targetObjID = scn_03_26_blu_lef_prf_03_26_act_lef_panel, .zoomContentID = stBlue_5, .isRePlay = true});
    AddSecretPassage(scn_03_26_blu_lef_prf_03_26_act_lef_door_1f, RightRecord().isOpen1F);
    AddSecretPassage(scn_03_26_blu_lef_prf_03_26_act_lef_door_2f, RightRecord().isOpen2F);
    AddBallAndElevators();
}

void FldStgFloating_Left::AddLeverMachines() {
    FldStgProgressCtrl_Left& left = LeftRecord();
    AddWork<FSCW_GimickLeverMachine>({.kind = eLeverMachine::Left1F,
                                      .machine = kMachine1F,
                                      .closeUp = stBlue_1_2,
                                      .handles = {scn_03_26_blu_lef_prf_03_26_act_lef_lever_pnk_hdl_1f,
                                                  scn_03_26_blu_lef_prf_03_26_act_lef_lever_org_hdl_1f,
                                                  scn_03_26_blu_lef_prf_03_26_act_lef_lever_gre_hdl_1f},
                                      .when = left._IsSonarEnd1F,
                                      .done = left._IsSetLeverOrg});
    AddWork<FSCW_GimickLeverMachine>({.kind = eLeverMachine::Left2F,
                                      .machine = kMachine2F,
                                      .closeUp = stBlue_1_1,
                                      .handles = {scn_03_26_blu_lef_prf_03_26_act_lef_lever_pnk_hdl_2f,
                                                  scn_03_26_blu_lef_prf_03_26_act_lef_lever_org_hdl_2f,
                                                  scn_03_26_blu_lef_prf_03_26_act_lef_lever_gre_hdl_2f},
                                      .when = left._IsSonarEnd2F,
                                      .done = left._IsSetLeverPnk});
}

void FldStgFloating_Left::AddSonarPoints() {
    AddWork<FldStgSonarPointCommon>({.panel = scn_03_26_blu_lef_prf_03_26_act_lef_sonar_A,
                                     .waves = scn_03_26_blu_lef_prf_03_26_eff_sonar_A,
                                     .sonarTL = scn_03_26_blu_lef_tl_03_26_que_lef_00_00_snr_1F,
                                     .spots = {{.object = kMachine1F,
                                                .cover = scn_03_26_blu_lef_prf_03_26_act_lef_latch_1f,
                                                .sound = snd0305seeleprtfit,
                                                .found = LeftRecord()._IsSonarEnd1F}}});
    AddWork<FldStgSonarPointCommon>({.panel = scn_03_26_blu_lef_prf_03_26_act_lef_sonar_B,
                                     .waves = scn_03_26_blu_lef_prf_03_26_eff_sonar_B,
                                     .sonarTL = scn_03_26_blu_lef_tl_03_26_que_lef_00_00_snr_2F,
                                     .spots = {{.object = kMachine2F,
                                                .cover = scn_03_26_blu_lef_prf_03_26_act_lef_latch_2f,
                                                .sound = snd0305seeleprtfit,
                                                .found = LeftRecord()._IsSonarEnd2F}}});
}

void FldStgFloating_Left::AddBallAndElevators() {
    FldStgProgressCtrl_Left& left = LeftRecord();
    FSCW_GimickEnergyBallCtrl* ball = AddWork<FSCW_GimickEnergyBallCtrl>();
    AddWork<FSCW_GimickElevatorACtrl>(BallElevator::Setup{.m_leverID = kMachine2F,
                                                          .m_elevatorID = scn_03_26_blu_lef_prf_03_26_act_lef_plf_a,
                                                          .m_upColID = scn_03_26_blu_lef_prf_03_26_col_lef_plf_a_up,
                                                          .m_downColID = scn_03_26_blu_lef_prf_03_26_col_lef_plf_a_dn,
                                                          .m_upAnim = ani0326actlefplfaup,
                                                          .m_downAnim = ani0326actlefplfadown,
                                                          .place = &Saved()._Left._ElvatorAPos,
                                                          .when = left._IsSetLeverPnk},
                                      BallElevator::Load{ball, BallOn::A, left._IsBallMoveTo1F});
    AddWork<BallElevator>(BallElevator::Setup{.m_leverID = kMachine1F,
                                              .m_elevatorID = scn_03_26_blu_lef_prf_03_26_act_lef_plf_b,
                                              .m_downColID = scn_03_26_blu_lef_prf_03_26_col_lef_plf_b,
                                              .m_upAnim = ani0326actlefplfbup,
                                              .m_downAnim = ani0326actlefplfbdown,
                                              .place = &Saved()._Left._ElvatorBPos,
                                              .when = left._IsSetLeverOrg},
                          BallElevator::Load{ball, BallOn::B, left._IsBallMoveToB1F});
}

}  // namespace FldStg::Blue::Left
