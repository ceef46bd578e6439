#include "game/works/exits/entrance.h"

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/field/fld_stg_map_control.h"
#include "game/works/exits/zoom_content_blockade_door.h"
#include "game/zoom/zoom_content_catalog.h"

namespace FldStg::Entrance {

namespace {

constexpr Zoom::eZoomContentID kGateCloseUp = Zoom::eZoomContentID::stCmn_EntDoor;
constexpr Zoom::ZoomContentParam kCloseUps[] = {Zoom::Content<ZoomContentBlockadeDoor>(kGateCloseUp)};

}  // namespace

FldStgFloating_Entrance::FldStgFloating_Entrance(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    Zoom::ZoomContentCatalog::Register(kCloseUps);
    m_ZoomNazotokiList = {kGateCloseUp};
    m_bgPrefID = kvatRsrc::RsrcTemplate::eID::prf0390bgfield;
    m_ScrnEffPrefID = kvatRsrc::RsrcTemplate::eID::prf0300bgeffent;
    m_ScrnEffType = Game::Common::ScreenEffectManager::eTYPE::COMMON;
    m_SoundBgmID = kvatRsrc::RsrcWav::eID::snd0390bgm00entrance;
    m_IsOnFieldMap = false;
}

// --- The start

void FSCW_GimickStartEventCommonCtrl::ControlUpdate() {
    if (!m_isFinish && m_targetObject->_IsActionIconApproachCheck()) {
        m_isFinish = true;
        Run(StepIn());
    }
}

engine::Task<> FSCW_GimickStartEventCommonCtrl::StepIn() {
    _ReqFieldCtrlEventStart();
    co_await Play(AreaMove(m_setup.targetTL, eSTART_TYPE::NOT_MOVE));
    _ReqFieldCtrlEventFinsh();
    LeaveFor({.area = m_setup.area, .point = m_setup.point, .is_without_banner = true, .is_dark_already = true});
}

// --- The end

void FSCW_GimickEndEventCommonCtrl::ControlUpdate() {
    if (!m_isFinish && m_setup.when.IsReached()) {
        m_isFinish = true;
        Run(EndStage());
    }
}

// It begins behind the fade-in. The field is held from then on, so that no tap or menu gets in between.
engine::Task<> FSCW_GimickEndEventCommonCtrl::EndStage() {
    _ReqFieldCtrlEventStart(true);
    co_await PlayInPlace(m_setup.targetTL);
    _ReqFieldCtrlEventFinsh();
    map()._SetMapClear();
}

// --- The gate

GimickCommonZoomBlockadeDoor::GimickCommonZoomBlockadeDoor(FldStgFloatingControl* area, const Setup& setup)
    : GimickZoomCommonCtrl(area, {.targetObjID = setup.objID, .zoomContentID = kGateCloseUp}), m_lamps(setup.lamps) {
    m_setupData = AreaMove(setup.tlID, eSTART_TYPE::NOT_MOVE);
}

void GimickCommonZoomBlockadeDoor::ActionTouchPoint() {
    area().ReqSetParamZoomNazotoki(std::make_shared<ZoomContentBlockadeDoor::ProgressParam>(m_lamps));
}

}  // namespace FldStg::Entrance
