#include "game/worlds/red/apple/apple.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/worlds/red/common/red_works.h"
#include "game/worlds/red/red_map_control.h"

namespace FldStg::Red::Apple {

namespace {

using namespace kvatRsrc::Names;
using State = FldStgProgressCtrl_Apple::eSTATE;

constexpr TimelineID kAppleArrives = scn_03_02_red_apl_tl_03_02_que_apl_05_01_moveapple;
constexpr ObjectID kPanel = scn_03_02_red_apl_prf_10_00_com_pnl_fade;  // the timelines may leave it dark

// Plays while the girl is still at the can, and this area is only shown. At its end the view goes back to her.
class FSCW_GimickConnectTomatoCtrl final : public FSCW_CommonFirstInEvent {
public:
    explicit FSCW_GimickConnectTomatoCtrl(FldStgFloatingControl* area)
        : FSCW_CommonFirstInEvent(area, {.tlId = kAppleArrives,
                                         .when = [] { return Progress()._Tomato.IsSetApple(); },
                                         .done = {Progress()._Apple.m_state, State::SetApple}}) {}

private:
    Task<> Perform() override {
        _ReqFieldCtrlEventStart();
        co_await PlayInPlace(m_tlId());
        map().m_FldStgCamViewCtrl->ReqChangeCamCtrlMode(FldStgCameraViewControl::eCamCtrlMODE::FldStgTargetQV);
        map().ReqClearSubFloating();
    }

    void OnRestored() override {
        FSCW_CommonFirstInEvent::OnRestored();
        ClearFadePanel(kPanel);
    }
    void _ReqActiveRelease() override { ClearFadePanel(kPanel); }
};

// It can be looked at before the apple has come, and after it is solved.
class FSCW_GimickBurgerMachineCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickBurgerMachineCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_02_red_apl_prf_03_02_act_apl_counter_col,
                                      .zoomContentID = Zoom::eZoomContentID::stRed_17,
                                      .clearTL = scn_03_02_red_apl_tl_03_02_que_apl_17_01_clear,
                                      .clearTL_StartType = eSTART_TYPE::NORMAL,
                                      .skipTL = kAppleArrives,
                                      .isRePlay = true,
                                      .done = {Progress()._Apple.m_state, State::Solved}}) {}

private:
    void OnRestored() override {
        GimickZoomCommonCtrl::OnRestored();
        ClearFadePanel(kPanel);
    }
    void ActionTouchPoint() override { PlaySound(Progress()._Apple.IsSetApple() ? snd0302seaplcovopen : kNoSound); }
    void FinishEvent() override { SetClearObject(); }
    void SetClearObject() override { SetShown(scn_03_02_red_apl_prf_03_02_col_apl_post, false); }
};

}  // namespace

FldStgFloatingCtrl_Apple::FldStgFloatingCtrl_Apple(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonRed(map, row) {
    m_LoadScnID = scn0302redapl;
    m_AreaPointParamsList = {
        {scn_03_02_red_apl_prf_03_02_ApStart_Girl_A, scn_03_02_red_apl_prf_03_02_ApStart_Cat_A,
         scn_03_02_red_apl_prf_03_02_ApWarp_A, eFloatingID::Tomato, eAreaPointID::B},
        {scn_03_02_red_apl_prf_03_02_ApStart_Girl_B, scn_03_02_red_apl_prf_03_02_ApStart_Cat_B,
         scn_03_02_red_apl_prf_03_02_ApWarp_B, eFloatingID::Ad02, eAreaPointID::A},
    };
    m_ZoomNazotokiList = {eZoomContentID::stRed_17};
}

void FldStgFloatingCtrl_Apple::_LocalSettingBeforeResourceLoad() {
    ReqAddLoadResource(snd0302seaplcovopen);
    AddWork<FSCW_GimickConnectTomatoCtrl>();
    AddWork<FSCW_GimickBurgerMachineCtrl>();
    AddWork<FSCW_GimmickGuide>({.guide = scn_03_02_red_apl_prf_03_02_obj_com_mouG_apl,
                                .until = [] { return Progress()._Cheese.IsMoveBoard(); }});
}

}  // namespace FldStg::Red::Apple
