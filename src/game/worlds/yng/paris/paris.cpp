#include "game/worlds/yng/paris/paris.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/works/machines/lever.h"
#include "game/worlds/yng/common/arrival_event.h"
#include "game/worlds/yng/yng_area.h"

namespace FldStg::Yng::Paris {

namespace {

using State = FldStgProgressCtrl_Paris::eEventState;

// A gate with a card reader. The close-up notes that it is open, and can still be looked at then.
class FSCW_GimickZoomGateCommonCtrl final : public Gimmick {
public:
    struct Setup {
        ObjectID gateObjID;
        AnimID gateAnimID;
        SoundID sound;
        Zoom::eZoomContentID zoomID;
        Milestone isOpen;
    };
    FSCW_GimickZoomGateCommonCtrl(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_gate(setup) {}

private:
    static constexpr float kSecondsToUnlock = 0.75f;

    Task<> LoadAsync() override {
        ReqAddLoadResource({m_gate.gateAnimID, m_gate.sound});
        return {};
    }

    void InitializeSetting() override {
        m_targetObj = AddActionObject(m_gate.gateObjID);
        m_doorAnim.SetObject(ObjectOf(m_gate.gateObjID));
        if (m_gate.isOpen.IsReached()) {
            Restore(&m_doorAnim, m_gate.gateAnimID);
        }
    }

    void ControlUpdate() override {
        if (m_targetObj->_IsActionIconApproachCheck()) {
            Run(Visit());
        }
    }

    Task<> Visit() {
        using enum eZoomNazotokiCheckSTATUS;
        m_targetObj->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
        area().ReqStartZoomNazotoki(m_gate.zoomID);
        eZoomNazotokiCheckSTATUS result = Execution;
        while (result != Success && result != Cancel && result != Failure) {
            co_await NextUpdate();
            result = area().ReqCheckZoomNazotokiStatus();
        }
        if (result == Success) {
            _ReqFieldCtrlEventStart();
            co_await Wait(kSecondsToUnlock);
            PlaySound(m_gate.sound);
            co_await Play(&m_doorAnim, m_gate.gateAnimID);
        }
        _ReqFieldCtrlEventFinsh();
        m_targetObj->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
    }

    Setup m_gate;
    engine::Ref<FldStgActionObject> m_targetObj;
    AnimClass m_doorAnim;
};

}  // namespace

FldStgFloating_Paris::FldStgFloating_Paris(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    m_LoadScnID = scn0328yngprs;
    m_AreaPointParamsList = {
        Way(scn_03_28_yng_prs_prf_03_28_ApStart_Girl_A, scn_03_28_yng_prs_prf_03_28_ApWarp_prs_A, eFloatingID::Itsuku,
            Point::C),
        Way(scn_03_28_yng_prs_prf_03_28_ApStart_Girl_B, scn_03_28_yng_prs_prf_03_28_ApWarp_prs_B, eFloatingID::Venice,
            Point::A),
        Way(scn_03_28_yng_prs_prf_03_28_ApStart_Girl_C, scn_03_28_yng_prs_prf_03_28_ApWarp_prs_C, eFloatingID::Nether,
            Point::A),
        Way(scn_03_28_yng_prs_prf_03_28_ApStart_Girl_D, scn_03_28_yng_prs_prf_03_28_ApWarp_prs_D, eFloatingID::Egypt,
            Point::A),
        Way(scn_03_28_yng_prs_prf_03_28_ApStart_Girl_E, scn_03_28_yng_prs_prf_03_28_ApWarp_prs_E, eFloatingID::Stairs,
            Point::A),
        Way(scn_03_28_yng_prs_prf_FieldObjectMapStartPoint, scn_03_28_yng_prs_prf_03_28_ApWarp_prs_E,
            eFloatingID::Stairs, Point::A),
    };
    m_NextFloatingIDs = {eFloatingID::Entrance, eFloatingID::Itsuku, eFloatingID::Venice,
                         eFloatingID::Nether,   eFloatingID::Egypt,  eFloatingID::Stairs};
    m_ZoomNazotokiList = {stYng_6, stYng_7};
    AddAmbience(snd0328envprs00);
}

void FldStgFloating_Paris::_LocalSettingBeforeResourceLoad() {
    State& state = Progress()._Paris.eventState;
    SaveData::FldStgYngGimickParis& gates = Saved()._Paris;
    AddWork<FSCW_CommonFirstInEvent>({.tlId = scn_03_28_yng_prs_tl_03_28_que_prs_01_01_event,
                                      .popup = PopupKind::STAGE8_START,
                                      .done = {state, State::Event01}});
    AddWork<ArrivalEvent>({.tlId = scn_03_28_yng_prs_tl_03_28_que_prs_08_01_gparents_0,
                           .secondTlId = scn_03_28_yng_prs_tl_03_28_que_prs_08_01_gparents_1,
                           .when = [] { return Progress()._Nether.isIronCard && Progress()._Egypt.isGetStoneCard; },
                           .done = {state, State::Event08}});
    AddWork<FSCW_GimickLeverCommonCtrl>({.leverObjID = scn_03_28_yng_prs_prf_03_28_act_prs_lever,
                                         .doorObjID = scn_03_28_yng_prs_prf_03_28_act_prs_gate_A,
                                         .leverAnim = ani0328actprsleveron,
                                         .doorAnim = ani0328actprsgateaopen,
                                         .leverSound = snd0328selvr1,
                                         .doorSound = snd0328sedor1,
                                         .done = gates._IsGateA});
    AddWork<FSCW_GimickZoomGateCommonCtrl>({.gateObjID = scn_03_28_yng_prs_prf_03_28_act_prs_gate_B,
                                            .gateAnimID = ani0328actprsgatebopen,
                                            .sound = snd0328sedor1,
                                            .zoomID = stYng_6,
                                            .isOpen = gates._IsGateB});
    AddWork<FSCW_GimickZoomGateCommonCtrl>({.gateObjID = scn_03_28_yng_prs_prf_03_28_act_prs_gate_gai,
                                            .gateAnimID = ani0328actprsgategaiopen,
                                            .sound = snd0328segategaiopn,
                                            .zoomID = stYng_7,
                                            .isOpen = gates._IsGateGai});
}

// The stairs are climbed only once.
void FldStgFloating_Paris::_LocalStartUpSetting() {
    if (Progress()._Stairs.isClearStairs) {
        ReSettingWarpPointPrm(Point::E, eFloatingID::Stairs, Point::E);
    }
}

// Her first way into the tower has no banner.
void FldStgFloating_Paris::_LocalAfterUpdate() {
    if (IsArrivingAt(eFloatingID::Stairs, Point::A) && !std::exchange(Progress()._Stairs.isAd, true)) {
        map().ReqAdsOnChangeFloating();
    }
}

}  // namespace FldStg::Yng::Paris
