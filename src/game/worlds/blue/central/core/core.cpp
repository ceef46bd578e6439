#include "game/worlds/blue/central/core/core.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/worlds/blue/blue_records.h"
#include "game/worlds/blue/common/blue_cat.h"

namespace FldStg::Blue::Central {

using namespace kvatRsrc::Names;

namespace {

constexpr TimelineID kCoreShines = scn_03_26_blu_cnt_tl_03_26_que_cnt_17_01_core;
constexpr TimelineID kPresent = scn_03_26_blu_cnt_tl_03_26_que_cnt_17_02_present;
constexpr ObjectID kPiece = scn_03_26_blu_cnt_prf_03_26_obj_pce_C_tl;

}  // namespace

FSCW_GimickCoreCtrl::FSCW_GimickCoreCtrl(FldStgFloatingControl* area, TimelineID restored_before)
    : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_26_blu_cnt_prf_03_26_act_cnt_cap_big,
                                  .zoomContentID = Zoom::eZoomContentID::stBlue_12,
                                  .clearTL = kCoreShines,
                                  .clearTL_StartType = eSTART_TYPE::NORMAL,
                                  .skipTL = restored_before,
                                  .when = {CentralRecord().m_state, CentralState::TalkCenterAlien}}) {}

bool FSCW_GimickCoreCtrl::CheckClear() {
    return CentralRecord().m_state >= CentralState::CoreClearEvent;
}

void FSCW_GimickCoreCtrl::Initialize() {
    if (CheckClear()) {
        Restore(kPresent, kCoreShines);
    }
}

// The present may end in the dark, also when it is restored. Who comes back for a piece of the door shall see.
void FSCW_GimickCoreCtrl::SetClearObject() {
    ClearFadePanel(scn_03_26_blu_cnt_prf_10_00_com_pnl_fade);
}

bool FSCW_GimickCoreCtrl::BeforeOpenZoomEvent() {
    switch (m_move) {
        case eMove::Start:
            m_move = eMove::Moving;
            _ReqFieldCtrlEventStart();
            partner()->ReqMoveCtrlModeObjApproachPoint(kCatsSeat, engine::Quaternion::Euler(kCatsHeading),
                                                       engine::Bind(this, &FSCW_GimickCoreCtrl::OnCatSeated),
                                                       scr_CharaBaseControl::eMoveCtrlMode::Wait);
            return false;
        case eMove::Moving:
            return false;
        case eMove::End:
            m_move = eMove::Start;
            _ReqFieldCtrlEventFinsh();
            return true;
    }
}

void FSCW_GimickCoreCtrl::OnCatSeated(scr_CharaBaseControl* cat) {
    m_move = eMove::End;
    Cat::SitAndListen(*cat);
}

void FSCW_GimickCoreCtrl::ControlUpdate_Finish() {
    if (!CheckClear()) {
        Run(ReceivePresent());
    }
}

engine::Task<> FSCW_GimickCoreCtrl::ReceivePresent() {
    _ReqFieldCtrlEventStart();
    SetShown(kPiece, true);
    co_await TakePiece(eItemID::Blu_PIECE_C, &ObjectOf(kPiece));
    co_await Play(kPresent);
    CentralRecord().m_state = CentralState::CoreClearEvent;
    JoinCat();
    LeaveFor({.area = eFloatingID::NightForest, .point = eAreaPointID::A, .is_dark_already = true});
}

void FSCW_GimickCoreCtrl::JoinCat() const {
    if (Cat::IsLagging(map())) {
        Cat::Follow(*partner());
    }
}

}  // namespace FldStg::Blue::Central
