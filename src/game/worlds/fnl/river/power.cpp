#include "game/worlds/fnl/river/power.h"

#include "catalogue/rsrc_wav.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/worlds/fnl/common/area.h"
#include "game/worlds/fnl/river/electric_box.h"

namespace FldStg::Fnl::River {

namespace {

using Place = SaveData::FldStgDataFnl::FldStgFnlGimickHome::eKind;
using Panel = FldStgFloating_River::Panel;

constexpr TimelineID kQuake = scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_quake;
constexpr TimelineID kQuakeWhileCarrying = scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_quake_boff;

FldStgProgressCtrl_River& Record() {
    return Progress()._River;
}

Place& BatteryPlace() {
    return Saved()._Home._BatteryPlace;
}

bool IsBackFromLooking() {
    return Progress()._IntoWater.isEvent16 && !Record().isEvent16;
}

// No cat stays on a panel while she is away.
void LetWallFollowBattery() {
    if (Record().isEvent16) {
        Record().isWallMove = BatteryPlace() == Place::B;
    }
}

}  // namespace

void FSCW_GimickElectricCtrl::ActionUsePanel() {
    m_used.Reach();
    if (GetisCatElectric()) {
        dynamic_cast<CatArea&>(area()).ChangeSpdIndex(CatArea::Missed::YellowCat);
    }
}

// --- The post box

FSCW_GimickElectricBox::FSCW_GimickElectricBox(FldStgFloatingControl* area, FldStgFloating_River* river)
    : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_31_fnl_mst_prf_03_31_act_mst_post,
                                  .zoomContentID = stFnl_11,
                                  .clearTL = scn_03_31_fnl_mst_tl_03_31_que_mst_17_01_post_dwn,
                                  .done = Record().isEvent17}),
      m_river(river) {}

Task<> FSCW_GimickElectricBox::LoadAsync() {
    ReqAddLoadResource(snd1000secatbtymove);
    return {};
}

void FSCW_GimickElectricBox::Initialize() {
    m_battery = AddActionObject<BatteryActionObject>(scn_03_31_fnl_mst_prf_03_04_act_cnt_cat,
                                                     &ObjectOf(scn_03_31_fnl_mst_prf_03_04_eff_panel_kami_cat));
    m_battery->SetPlaySe(true);
    m_battery->_SetActionIconActive(Record().isEvent17, false);
}

void FSCW_GimickElectricBox::_LocalStartUpSetting() {
    if (!Record().isEvent17 || area().m_reqResettingOnBackFromMapView()) {
        return;
    }
    switch (BatteryPlace()) {
        case Place::A:
            return PutBatteryOn(m_river->PanelA());
        case Place::B:
            return PutBatteryOn(m_river->PanelB());
        default:
            return m_battery->SetEff(true);
    }
}

void FSCW_GimickElectricBox::PutBatteryOn(Panel& panel) {
    panel.GetPlaceObject()->_Passed(m_battery.get(), FldStgActionObjectPlace::ePassTYPE::RotKeep);
    panel.ImmUsePanel(true);
    m_battery->SetPlaySe(false);
    m_battery->_PutPlace();
    m_battery->SetPlaySe(true);
}

void FSCW_GimickElectricBox::ActionTouchPoint() {
    area().ReqSetParamZoomNazotoki(std::make_shared<ElectricParam>(m_river->PanelA().GetisElectric()));
}

void FSCW_GimickElectricBox::ClearZoomEvent() {
    Record().isEvent17 = true;
    m_battery->_SetActionIconActive(true, false);
}

void FSCW_GimickElectricBox::_ReqActiveRelease() {
    const auto holds = [](const Panel& panel) {
        return static_cast<bool>(panel.GetPlaceObject()->m_PassedActionObject);
    };
    const Place place = holds(m_river->PanelA()) ? Place::A : holds(m_river->PanelB()) ? Place::B : Place::None;
    if (Record().isEvent17) {
        BatteryPlace() = place;
    }
    if (place == Place::None && m_river->IsLeft()) {
        m_battery->InitValueReset(false);
    }
}

// --- The wall

void FSCW_GimickEvent16::InitializeSetting() {
    LetWallFollowBattery();
    if (IsBackFromLooking() && BatteryPlace() == Place::None) {
        m_river->PanelB().ImmUsePanel(false);
    }
}

void FSCW_GimickEvent16::_LocalStartUpSetting() {
    if (IsBackFromLooking()) {
        girl().StandAt(ObjectOf(scn_03_31_fnl_mst_prf_03_31_ApStart_Girl_H).transform());
        _ReqFieldCtrlEventStart(true);
        Run(ComeBack());
    }
}

void FSCW_GimickEvent16::ControlUpdate() {
    const Panel& panel = m_river->PanelB();
    if (panel.GetisElectric() == Record().isWallMove) {
        return;
    }
    if (panel.GetisElectric() && !panel.GetisCatElectric()) {
        Record().isPlaceBattery = true;
    }
    if (Record().isEvent16) {
        RunEvent(&FSCW_GimickEvent16::Quake, girl().m_IsNowPickUp() ? kQuakeWhileCarrying : kQuake);
    } else {
        RunEvent(&FSCW_GimickEvent16::GoAndLook);
    }
}

Task<> FSCW_GimickEvent16::GoAndLook() {
    co_await Play(scn_03_31_fnl_mst_tl_03_31_que_mst_16_01_saku_dwn_0);
    Record().isWallMove = true;
    Progress()._IntoWater.befAreaPointID = area().m_StartInApPointId();
    LeaveFor({.area = Area::IntoWater, .is_without_banner = true, .is_dark_already = true});
}

Task<> FSCW_GimickEvent16::ComeBack() {
    co_await NextUpdate();
    for (Panel* panel : {&m_river->PanelA(), &m_river->PanelB()}) {
        if (panel->GetisCatElectric()) {
            panel->ImmUsePanel(false);
        }
    }
    FldStgPlayableDirector::Restore(scn_03_31_fnl_mst_tl_03_31_que_mst_16_03_saku_dwn_2);
    while (!FldStgPlayableDirector::IsAllPlayEnd()) {
        co_await NextUpdate();
    }
    Record().isEvent16 = true;
    _ReqFieldCtrlEventFinsh();
}

Task<> FSCW_GimickEvent16::Quake(TimelineID timeline) {
    co_await Play(timeline);
    Record().isWallMove = !Record().isWallMove;
}

void FSCW_GimickEvent16::_ReqActiveRelease() {
    if (m_river->IsLeft()) {
        LetWallFollowBattery();
    }
}

}  // namespace FldStg::Fnl::River
