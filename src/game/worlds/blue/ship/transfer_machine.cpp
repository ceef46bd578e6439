/*
 * Moves the girl and her cat between teleporters once a button on the close-up panel is chosen.
 * BeforeOpenZoomEvent gives the panel a fresh result object, the panel writes the direction into
 * it, FinishEvent marks the trip as due, and Update then starts Transfer as a field event of its
 * own. Transfer plays Vanish, then either leaves for another area or lets AppearAt set her down at
 * a machine in the same one. The table of machines supplies the objects, flashes, neighbours and
 * arrival points for this.
 */
#include "game/worlds/blue/ship/transfer_machine.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/run/clock.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/area/partner_place.h"
#include "game/system/sound/sound_manager.h"
#include "game/worlds/blue/blue_map_control.h"
#include "game/worlds/blue/common/blue_cat.h"
#include "middle/resource/resource_manager.h"

namespace FldStg::Blue {

using namespace kvatRsrc::Names;
using engine::Task;

// One row of the table: where the machine stands, its panel, its neighbours and its scene objects.
// A neighbour whose `area` differs means a change of area, and its `point` is then where she is
// sent.
struct GimickTransferMachineCommonCtrl::Machine {
    eFloatingID area;
    eAreaPointID point;  // of those who come from another area
    Zoom::eZoomContentID panel;
    std::optional<eMachineKind> above, below;  // below none lies the forest
    ObjectID object, departure, arrival;
};

namespace {

using enum eMachineKind;
using enum Zoom::eZoomContentID;
using Area = eFloatingID;
using Point = eAreaPointID;
using Machine = GimickTransferMachineCommonCtrl::Machine;

// By eMachineKind.
// clang-format off
constexpr Machine kMachines[] = {
    {Area::Central, Point::NONE, stBlue_3_1, {}, {}, scn_03_26_blu_cnt_prf_03_26_act_cnt_tensou_1f_A,
     scn_03_26_blu_cnt_prf_03_26_eff_tensou_1f_A, scn_03_26_blu_cnt_prf_03_26_eff_tensou_aft_1f_A},
    {Area::Central, Point::NONE, stBlue_3_2, Center2F, {}, scn_03_26_blu_cnt_prf_03_26_act_cnt_tensou_1f_B,
     scn_03_26_blu_cnt_prf_03_26_eff_tensou_1f_B, scn_03_26_blu_cnt_prf_03_26_eff_tensou_aft_1f_B},
    {Area::Central, Point::NONE, stBlue_3_3, {}, Center1F, scn_03_26_blu_cnt_prf_03_26_act_cnt_tensou_2f,
     scn_03_26_blu_cnt_prf_03_26_eff_tensou_2f, scn_03_26_blu_cnt_prf_03_26_eff_tensou_aft_2f},

    {Area::LeftB1, Point::C, stBlue_3_4, Left1F, {}, scn_03_26_blu_leb_prf_03_26_act_leb_tensou,
     scn_03_26_blu_leb_prf_03_26_eff_tensou, scn_03_26_blu_leb_prf_03_26_eff_tensou_aft},
    {Area::Left, Point::D, stBlue_3_5, Left2F, LeftB1F, scn_03_26_blu_lef_prf_03_26_act_lef_tensou_A,
     scn_03_26_blu_lef_prf_03_26_eff_tensou_A, scn_03_26_blu_lef_prf_03_26_eff_tensou_aft_A},
    {Area::Left, Point::NONE, stBlue_3_6, Left3F, Left1F, scn_03_26_blu_lef_prf_03_26_act_lef_tensou_B,
     scn_03_26_blu_lef_prf_03_26_eff_tensou_B, scn_03_26_blu_lef_prf_03_26_eff_tensou_aft_B},
    {Area::Left, Point::NONE, stBlue_3_7, {}, Left2F, scn_03_26_blu_lef_prf_03_26_act_lef_tensou_C,
     scn_03_26_blu_lef_prf_03_26_eff_tensou_C, scn_03_26_blu_lef_prf_03_26_eff_tensou_aft_C},

    {Area::RightB1, Point::C, stBlue_3_8, Right1F, {}, scn_03_26_blu_rgb_prf_03_26_act_rgb_tensou,
     scn_03_26_blu_rgb_prf_03_26_eff_tensou, scn_03_26_blu_rgb_prf_03_26_eff_tensou_aft},
    {Area::Right, Point::D, stBlue_3_9, Right2F, RightB1F, scn_03_26_blu_rgh_prf_03_26_act_rgh_tensou_A,
     scn_03_26_blu_rgh_prf_03_26_eff_tensou_A, scn_03_26_blu_rgh_prf_03_26_eff_tensou_aft_A},
    {Area::Right, Point::NONE, stBlue_3_10, Right3F, Right1F, scn_03_26_blu_rgh_prf_03_26_act_rgh_tensou_B,
     scn_03_26_blu_rgh_prf_03_26_eff_tensou_B, scn_03_26_blu_rgh_prf_03_26_eff_tensou_aft_B},
    {Area::Right, Point::NONE, stBlue_3_11, {}, Right2F, scn_03_26_blu_rgh_prf_03_26_act_rgh_tensou_C,
     scn_03_26_blu_rgh_prf_03_26_eff_tensou_C, scn_03_26_blu_rgh_prf_03_26_eff_tensou_aft_C},
};
// clang-format on

constexpr float EFFECT_WAIT_TIME = 1.0f;
constexpr float FADEOUT_WAIT_TIME = 0.3f;
// Counted from the start of the departing flash, so it must stay below EFFECT_WAIT_TIME: Vanish
// waits 0.4 and then the remaining 0.6.
constexpr float CHARA_HIDE_TIME = 0.4f;

// The rows must follow the order of eMachineKind, as the kind is the plain index: Left2F is 5 and
// gives the sixth row, with Left3F above and Left1F below.
const Machine& MachineOf(eMachineKind kind) {
    return kMachines[static_cast<int>(kind)];
}

engine::Vector3 PlaceOf(const Machine& machine) {
    return FldStgCtrlWork::ObjectOf(machine.object).transform().Position();
}

}  // namespace

engine::SceneObject* StartFlash(ObjectID flash) {
    engine::SceneObject* object = kvatMiddle::ResourceManager::GetLoadedResource(flash);
    if (object != nullptr) {
        object->SetActive(false);
        object->SetActive(true);
        SoundManager::PlayListedSE(snd0326sewrptransfer);
    }
    return object;
}

GimickTransferMachineCommonCtrl::GimickTransferMachineCommonCtrl(FldStgFloatingControl* area, eMachineKind kind)
    : GimickZoomCommonCtrl(
          area, {.targetObjID = MachineOf(kind).object, .zoomContentID = MachineOf(kind).panel, .isRePlay = true}),
      m_eMachineKind(kind) {}

// On the left side the start point is only the cat's, and she arrives on the machine itself.
void GimickTransferMachineCommonCtrl::_LocalStartUpSetting() {
    const Machine& machine = MachineOf(m_eMachineKind);
    const bool arrives_here = map().IsArrivingAt(machine.area, machine.point);
    if (arrives_here && (m_eMachineKind == Left1F || m_eMachineKind == LeftB1F)) {
        // The cat takes her position before she is moved off it; the other way round both would be
        // put on the machine.
        partner()->SetPostion(girl().GetPosition(), false, true);
        girl().SetPostion(PlaceOf(machine), false, true);
    }
}

bool GimickTransferMachineCommonCtrl::CustomizeZoomStartFlag() {
    // The cat must not be lagging when a trip begins, except at Center2F, where Transfer calls it
    // to follow.
    return m_targetObj()->_IsCheckAIconTouchApproach(FetchesCat() || !Cat::IsLagging(map()));
}

bool GimickTransferMachineCommonCtrl::BeforeOpenZoomEvent() {
    // A new object for each opening, so the direction of an earlier trip can't carry over. The
    // pointer is kept here as well, for Transfer to read the choice.
    _choice = std::make_shared<ZoomTransferMachineCommon::OutData>();
    area().ReqSetParamZoomNazotoki(_choice);
    return true;
}

// Not from FinishEvent, after which the base ends the field event.
void GimickTransferMachineCommonCtrl::Update() {
    // Cleared as it is read, so one closing of the panel starts one trip.
    if (std::exchange(_isDue, false)) {
        _ReqFieldCtrlEventStart();
        Run(Transfer());
    }
}

Task<> GimickTransferMachineCommonCtrl::Transfer() {
    const Machine& here = MachineOf(m_eMachineKind);
    // Up from Left1F is Left2F in the same area, which ends in AppearAt; down is LeftB1F in
    // another, which ends in LeaveFor with point C. Going down from Center1FEntrance finds no
    // neighbour and leads to the forest.
    const std::optional<eMachineKind> next = _choice->isUp ? here.above : here.below;
    if (FetchesCat() && Cat::IsLagging(map())) {
        Cat::Follow(*partner());
    }
    co_await Vanish();
    if (!next) {
        LeaveFor({.area = Area::NightForest, .point = Point::A, .is_dark_already = true});
    } else if (const Machine& goal = MachineOf(*next); goal.area != here.area) {
        LeaveFor({.area = goal.area, .point = goal.point, .is_dark_already = true});
        // The arrival flash belongs to the other area, so it is only requested from the map here
        // and not played.
        dynamic_cast<FldStgMapControlBlue&>(map()).ReqBootTransferEffect(goal.area, goal.arrival);
    } else {
        co_await AppearAt(goal);
        // The event begun in Update is finished here only when she stays in the area; the branches
        // that leave don't do it.
        _ReqFieldCtrlEventFinsh();
    }
}

Task<> GimickTransferMachineCommonCtrl::Vanish() {
    const ObjectID flash = MachineOf(m_eMachineKind).departure;
    StartFlash(flash);
    co_await Wait(CHARA_HIDE_TIME);
    girl().object().SetActive(false);
    co_await Wait(EFFECT_WAIT_TIME - CHARA_HIDE_TIME);
    SetShownIfThere(flash, false);
    co_await FadeOut();
    // She is shown again only after the fade-out, so that she does not pop up at the old machine
    // but is there when the picture returns.
    girl().object().SetActive(true);
}

Task<> GimickTransferMachineCommonCtrl::AppearAt(const Machine& goal) {
    girl().SetPostion(PlaceOf(goal), false, true);
    // The cat's place is worked out from hers, so she has to be moved first.
    partner()->SetPostion(Common::Floating::PlaceBesideGirl(map()), false, true);
    co_await Wait(FADEOUT_WAIT_TIME);
    KickFadeIn();
    StartFlash(goal.arrival);
    co_await Wait(EFFECT_WAIT_TIME);
    co_await WaitForFadeIn();
    SetShownIfThere(goal.arrival, false);
}

}  // namespace FldStg::Blue
