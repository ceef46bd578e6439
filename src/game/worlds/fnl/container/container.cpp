#include "game/worlds/fnl/container/container.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/works/cats/ropes.h"
#include "game/works/cats/sonar_point.h"
#include "game/works/everyday/idlers.h"
#include "game/worlds/fnl/common/area.h"
#include "game/worlds/fnl/container/magnets.h"
#include "game/worlds/fnl/container/yard_events.h"

namespace FldStg::Fnl::Container {

namespace {

FldStgProgressCtrl_Container& Record() {
    return Progress()._Container;
}

// The blue cat finds a lever behind boards, and that opens the gate from the corner to the yard.
class FSCW_GimickSonar final : public FldStgSonarPoint2ndCommon {
public:
    explicit FSCW_GimickSonar(FldStgFloatingControl* area)
        : FldStgSonarPoint2ndCommon(
              area, {.panel = {scn_03_31_fnl_ctn_prf_03_26_act_com_sonar_D, scn_03_31_fnl_ctn_prf_03_26_eff_sonar,
                               scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_snr_D_on,
                               scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_snr_D_off},
                     .icons = {{scn_03_31_fnl_ctn_prf_03_31_act_ctn_vlever, kBoardsFall, kGateOpens}}}) {}

private:
    static constexpr TimelineID kBoardsFall = scn_03_31_fnl_ctn_tl_03_31_que_ctn_20_02_ita_off;
    static constexpr TimelineID kGateOpens = scn_03_31_fnl_ctn_tl_03_31_que_ctn_20_03_mon_opn;

    bool CheckEndTouchBlueIcon() override { return Record().isSonarEnd; }
    bool CheckClear() override { return Record().isGateOpen; }
    void EndEventBlueIconTouch() override { Record().isSonarEnd = true; }
    void EndEventDefaultIconTouch() override { Record().isGateOpen = true; }

    void SetUpStart() override {
        Restore(kBoardsFall);
        Restore(CheckClear() ? kGateOpens : kNoTimeline, kBoardsFall);
    }
};

// The gate swings open when she has taken its lock.
class FSCW_GimickRingLock final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickRingLock(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {scn_03_31_fnl_ctn_prf_03_31_act_ctn_lock_gate, stFnl_12}) {}

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource({ani0331actctngateopenidl, snd0328sedor1});
        return {};
    }

    void Initialize() override { m_gate.SetObject(ObjectOf(scn_03_31_fnl_ctn_prf_03_31_act_ctn_gate)); }
    bool CheckClear() override { return Record().zoomRingLockStatus > RingLockStatus::Opened; }

    void SetClearObject() override {
        m_gate.Loop(ani0331actctngateopenidl);
        SetTargetMode(eApproachCtrlMODE::SensorOff);
        SetShown(m_zoomClass.targetObjID, false);
    }

    void CloseZoomEvent() override {
        if (CheckClear()) {
            SetClearObject();
            PlaySound(snd0328sedor1);
        }
    }

    AnimClass m_gate;
};

class FSCW_GimickPole final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickPole(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {scn_03_31_fnl_ctn_prf_03_31_act_ctn_pole, stFnl_13}) {}

private:
    void Initialize() override { ShowLock(); }
    void CloseZoomEvent() override { ShowLock(); }

    static void ShowLock() {
        engine::SceneObject& lock = ObjectOf(scn_03_31_fnl_ctn_prf_03_31_act_ctn_lock_movsaku);
        const bool holds_fence = Record().zoomPoleStatus == PoleStatus::Solved;
        lock.transform().SetLocalPosition({lock.transform().LocalPosition().xy(), holds_fence ? -9.953f : -10.14f});
        lock.SetActive(Record().isSetRingLock);
    }
};

// The picture of the tackle box can be seen while the magnet before it hangs raised.
class FSCW_GimickTackleBoxHint final : public GimickZoomCommonCtrl {
public:
    using GimickZoomCommonCtrl::GimickZoomCommonCtrl;

private:
    void Update() override {
        m_targetObj()->_SetActionIconActive(Saved()._Container.containerB == ContainerPlace::RightLower, false);
    }
};

}  // namespace

FldStgFloating_Container::FldStgFloating_Container(FldStgMapControl* map, const FloatingLIST_I& row)
    : CatArea(map, row, Missed::YellowCat) {
    m_LoadScnID = scn0331fnlctn;
    m_AreaPointParamsList = {
        Way(scn_03_31_fnl_ctn_prf_03_31_ApStart_Girl_A, scn_03_31_fnl_ctn_prf_03_31_ApWarp_ctn_A, Area::RailCar,
            Point::C),
        Way(scn_03_31_fnl_ctn_prf_03_31_ApStart_Girl_B, scn_03_31_fnl_ctn_prf_03_31_ApWarp_ctn_B, Area::River,
            Point::A),
        Way(scn_03_31_fnl_ctn_prf_03_31_ApStart_Girl_C, kNoObject, Area::IntoWater, Point::C),
    };
    m_NextFloatingIDs = {Area::Container, Area::River, Area::IntoWater};
    m_ZoomNazotokiList = {stFnl_12, stFnl_13, stFnl_14};
    AddAmbience(snd0328envven00);
}

bool FldStgFloating_Container::GetIsUseCat() {
    return m_sonar->isOn() || m_machine->HasPower();
}

void FldStgFloating_Container::_LocalSettingBeforeResourceLoad() {
    AddWork<GimickRopeInDownCommonCtrl>({.targetObjectID = scn_03_31_fnl_ctn_prf_03_31_act_ctn_ikd,
                                         .targetTlID = scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_ika_E_div,
                                         .targetFloatingID = Area::IntoWater,
                                         .targetApPointID = Point::C,
                                         .fadeObjectID = scn_03_31_fnl_ctn_prf_10_00_com_pnl_fade,
                                         .catBusy = CatBusy()});
    AddMachine();
    m_sonar = AddWork<FSCW_GimickSonar>();
    AddWork<FSCW_GimickMoveContainer>(m_grandfather, m_machine.get());
    AddWork<FSCW_GimickRingLock>();
    AddWork<FSCW_GimickPole>();
    AddWork<FSCW_GimickTackleBoxHint>({.targetObjID = scn_03_31_fnl_ctn_prf_03_31_act_ctn_cont_snb_hint,
                                       .zoomContentID = stFnl_14,
                                       .seen = Record().isWatchHint});
    AddWork<FSCW_GimickRopeCtrl>();
    AddWork<FSCW_GimickRopeOnCtrl>();
    AddWork<FSCW_CommonGetItem>(
        {.objId = scn_03_31_fnl_ctn_prf_03_31_obj_key_B, .itemId = eItemID::Fnl_KeyB, .done = Record().isGetKeyB});
    AddWork<FSCW_GimickEvent20Ctrl>();
    AddWork<FSCW_GimickEvent23Ctrl>();
    AddWork<Idlers>({{scn_03_31_fnl_ctn_prf_03_31_obj_dol_blu_ani, ani0331objdolbluaniidl},
                     {scn_03_31_fnl_ctn_prf_03_06_obj_bea_ani, ani0331objbeastafan},
                     {scn_03_31_fnl_ctn_prf_03_31_obj_fox_ani, ani0331objfoxstafan}});
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_5, scn_03_31_fnl_ctn_prf_03_00_act_cm_tbox);
}

void FldStgFloating_Container::AddMachine() {
    const auto add_box = [this](ObjectID box, TimelineID on, TimelineID off) {
        return AddWork<FSCW_GimickElectricCtrl>({.panelID = box,
                                                 .effID = scn_03_31_fnl_ctn_prf_03_30_eff_panel_kami,
                                                 .tlStartPanel = on,
                                                 .tlEndPanel = off,
                                                 .catBusy = CatBusy()});
    };
    const PowerBoxes boxes = {
        .forD = add_box(scn_03_31_fnl_ctn_prf_03_31_act_ctn_ebox_0, scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_ebx_2F_on,
                        scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_ebx_2F_off),
        .forRaisedD =
            add_box(scn_03_31_fnl_ctn_prf_03_31_act_ctn_ebox_0, scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_ebx_2F_miss_on,
                    scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_ebx_2F_miss_off),
        .forA = add_box(scn_03_31_fnl_ctn_prf_03_31_act_ctn_ebox_1, scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_ebx_1F_on,
                        scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_ebx_1F_off),
    };
    auto* ground_switch = AddWork<FSCW_GimickButtonCtrl>();
    auto* wall_button = AddWork<FSCW_GimickWallButtonCtrl>();
    m_machine = AddWork<FSCW_GimickContainerCtrl>(boxes, ground_switch, wall_button);
}

void FldStgFloating_Container::_LocalLoadedAfterSetting() {
    m_grandfather.SetUp(*this, scn_03_31_fnl_ctn_prf_10_10_chr_gf3, Grandfather::Icon::Yes, Grandfather::Gravity::Yes);
}

// He is there for the key, and stays while the yellow container still has to be moved: the key can be had without.
void FldStgFloating_Container::_LocalStartUpSetting() {
    m_grandfather.Show(Progress()._AlbumB.stageState >= FldStgProgressCtrl_AlbumB::eState::Visit &&
                       !(Record().isGetKeyB && Record().isEvent19));
}

}  // namespace FldStg::Fnl::Container
