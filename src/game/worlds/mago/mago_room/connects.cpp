#include "game/worlds/mago/mago_room/connects.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/worlds/mago/common/music.h"
#include "game/worlds/mago/mago_map_control.h"

namespace FldStg::Mago::MagoRoom {

using namespace kvatRsrc::Names;
using engine::Task;
using State = FldStgProgressCtrl_Mago::StageState;
using Memory = Zoom_GimmickConnect::TemplateID;

FSCW_GimmickConnectBase::FSCW_GimmickConnectBase(FldStgFloatingControl* area, Common::Milestone asked, State done)
    : ConnectingGimmick(area), m_asked(std::move(asked)), m_done(MagoRecord().stageState, done) {}

// One at a time, and none that her story has passed.
void FSCW_GimmickConnectBase::ControlUpdate() {
    if (m_asked.IsReached() && !m_done.IsReached() && !area().IsInEvent()) {
        RunEvent(&FSCW_GimmickConnectBase::RememberAndHandBack);
    }
}

Task<> FSCW_GimmickConnectBase::RememberAndHandBack() {
    co_await Remember();
    m_done.Reach();
    map().m_FldStgCamViewCtrl->ReqChangeCamCtrlMode(FldStgCameraViewControl::eCamCtrlMODE::FldStgTargetQV);
    map().ReqClearSubFloating();
}

Task<> FSCW_GimmickConnectBase::Arrive(Common::TimelineID timeline) {
    co_await Show(timeline);
    ChangeBGM(eBGMID::MagoIn);
}

Task<> FSCW_GimmickConnectBase::Show(Common::TimelineID timeline) {
    TimelineSetup setup = InARow(timeline);
    setup.onEvent = FollowMusicCue;
    return Play(setup);
}

Task<> FSCW_GimmickConnectBase::Depart(Common::TimelineID timeline) {
    ChangeBGM(eBGMID::MagoOut);
    return Show(timeline);
}

void FSCW_GimmickConnectBase::OpenMirror(Memory memory) {
    area().ReqSetParamZoomNazotoki(std::make_shared<Zoom_GimmickConnect::ConnectParam>(memory));
    area().ReqStartZoomNazotoki(Zoom::eZoomContentID::stMgo_27);
}

Task<> FSCW_GimmickConnectBase::WatchMirror(Memory memory) {
    OpenMirror(memory);
    co_await WaitForCloseUp();
}

void FSCW_GimmickConnectBase::CloseMirror() {
    area().ReqEndZoomNazotoki();
}

FSCW_GimmickMotherConnect::FSCW_GimmickMotherConnect(FldStgFloatingControl* area)
    : FSCW_GimmickConnectBase(
          area, [] { return MotherRecord().IsMagoConnect(); }, State::Mother) {}

// The dresser's last timeline shows the girl again.
Task<> FSCW_GimmickMotherConnect::Remember() {
    girl().object().SetActive(false);
    co_await Arrive(scn_03_06_mgo_mgo_tl_03_06_que_mgo_03_01_dcA_2_map);
    co_await Show(scn_03_06_mgo_mgo_tl_03_06_que_mgo_03_01_dcA_3);
    co_await WatchMirror(Memory::MotherTlObj);
    CloseMirror();
    co_await Show(scn_03_06_mgo_mgo_tl_03_06_que_mgo_03_01_dcA_5);
    co_await Depart(scn_03_06_mgo_mgo_tl_03_06_que_mgo_03_01_dcA_6_map);
}

FSCW_GimmickFatherConnect::FSCW_GimmickFatherConnect(FldStgFloatingControl* area)
    : FSCW_GimmickConnectBase(
          area, [] { return FatherRecord().IsMagoConnect(); }, State::Father) {}

Task<> FSCW_GimmickFatherConnect::Remember() {
    girl().object().SetActive(false);
    co_await Arrive(scn_03_06_mgo_mgo_tl_03_06_que_mgo_10_01_dcB_1_map);
    co_await Show(scn_03_06_mgo_mgo_tl_03_06_que_mgo_10_01_dcB_2);
    co_await WatchMirror(Memory::FatherTlObj);
    co_await Show(scn_03_06_mgo_mgo_tl_03_06_que_mgo_10_01_dcB_4);
    CloseMirror();
    co_await Show(scn_03_06_mgo_mgo_tl_03_06_que_mgo_10_01_dcB_5);
    co_await Depart(scn_03_06_mgo_mgo_tl_03_06_que_mgo_10_01_dcB_6_map);
    girl().object().SetActive(true);
}

FSCW_GimmickLivingConnect::FSCW_GimmickLivingConnect(FldStgFloatingControl* area)
    : FSCW_GimmickConnectBase(
          area, [] { return LivingRecord().IsStartMagoEvent(); }, State::Living) {}

Task<> FSCW_GimmickLivingConnect::Remember() {
    MagoRecord().livingConnectState = FldStgProgressCtrl_Mago::ConnectState::Finish;
    co_await Arrive(scn_03_06_mgo_mgo_tl_03_06_que_mgo_27_01_dcC_1_map);
    co_await Show(scn_03_06_mgo_mgo_tl_03_06_que_mgo_27_01_dcC_2);
    co_await WatchMirror(Memory::LivingTlObj);
    CloseMirror();
    co_await Show(scn_03_06_mgo_mgo_tl_03_06_que_mgo_27_01_dcC_4);
    SetShown(scn_03_06_mgo_mgo_prf_03_06_img_eve_A, false);
    OpenMirror(Memory::LivingAftObj);
    co_await Show(scn_03_06_mgo_mgo_tl_03_06_que_mgo_27_01_dcC_5);
    CloseMirror();
    co_await Depart(scn_03_06_mgo_mgo_tl_03_06_que_mgo_27_01_dcC_6_map);
}

}  // namespace FldStg::Mago::MagoRoom
