/*
 * Plays the yard's side events: the yellow container, the rope on container C, the dig and the
 * angler. Flags in the shared container record decide what is restored or offered on entry, and
 * let one gimmick depend on another: isRopeOn finishes pulling the rope down and is also the
 * condition for climbing it. The events follow a common path, a timeline first and then the flag,
 * icons or item that comes of it. Pushing the yellow container also makes the magnet machine
 * refresh what can be used.
 */
#include "game/worlds/fnl/container/yard_events.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/items/item_inventory_manager.h"
#include "game/worlds/fnl/common/area.h"
#include "game/worlds/fnl/container/magnets.h"

namespace FldStg::Fnl::Container {

namespace {

// Two gimmicks use this object: the first pulls the rope down from it, the second takes it as the
// top of the climb.
constexpr ObjectID kRopeBase = scn_03_31_fnl_ctn_prf_03_31_act_ctn_rope_base;
constexpr ObjectID kHangingRope = scn_03_31_fnl_ctn_prf_03_31_act_ctn_rope_on;
constexpr TimelineID kPushing = scn_03_31_fnl_ctn_tl_03_31_que_ctn_19_01_yelcont_push;

// Offsets from the container's position, added along the world's axes without regard to its
// rotation.
constexpr engine::Vector3 kOnTheContainer = {0.25f, 1.82f, 0.0f};
constexpr engine::Vector3 kBeforeTheContainer = {0.25f, 0.08f, -1.5f};

// The rope's base is used from above and from below: she stays where she is.
constexpr auto kFromWhereSheStands = FldStgActionObject::eAIconTouchMoveRotMODE::RotOnly;

FldStgProgressCtrl_Container& Record() {
    return Progress()._Container;
}

}  // namespace

// --- The yellow container

FSCW_GimickMoveContainer::FSCW_GimickMoveContainer(FldStgFloatingControl* area, const Grandfather& grandfather,
                                                   FSCW_GimickContainerCtrl* machine)
    : Gimmick(area), m_grandfather(grandfather), m_machine(machine) {}

void FSCW_GimickMoveContainer::InitializeSetting() {
    m_containerObject = AddActionObject(scn_03_31_fnl_ctn_prf_03_31_act_ctn_yelcont);
    if (Record().isEvent19) {
        Restore(kPushing);
    }
    ShowIcons();
}

// At most one event starts in an update, and the container is asked before the grandfather.
void FSCW_GimickMoveContainer::ControlUpdate() {
    if (m_containerObject->_IsActionIconApproachCheck()) {
        RunEvent(&FSCW_GimickMoveContainer::PushAlone);
    } else if (m_grandfather.ActionObject()._IsActionIconApproachCheck()) {
        RunEvent(&FSCW_GimickMoveContainer::PushTogether);
    }
}

Task<> FSCW_GimickMoveContainer::PushAlone() {
    co_await Play(scn_03_31_fnl_ctn_tl_03_31_que_ctn_19_00_yelcont_miss);
    // Set after the failed push has played, this flag brings up the grandfather's icon in
    // ShowIcons.
    Record().isEvent19_flag = true;
    ShowIcons();
}

Task<> FSCW_GimickMoveContainer::PushTogether() {
    co_await Play(kPushing);
    // The flag has to be set before ShowIcons, which reads it to take both icons away.
    Record().isEvent19 = true;
    ShowIcons();
    m_machine->ShowWhatCanBeUsed();
}

// At first the container alone has an icon. After a failed try both have one, so she may try alone
// again; after the push together neither has.
void FSCW_GimickMoveContainer::ShowIcons() const {
    m_containerObject->_SetActionIconActive(!Record().isEvent19, false);
    m_grandfather.ActionObject()._SetActionIconActive(Record().isEvent19_flag && !Record().isEvent19, false);
}

// --- The rope

FSCW_GimickRopeOnCtrl::FSCW_GimickRopeOnCtrl(FldStgFloatingControl* area)
    : FSCW_CommonPlayTimeline(area, {.objId = kRopeBase,
                                     .tlId = scn_03_31_fnl_ctn_tl_03_31_que_ctn_19_02_rop_H_userope,
                                     .done = Record().isRopeOn}) {}

void FSCW_GimickRopeOnCtrl::InitializeSetting() {
    FSCW_CommonPlayTimeline::InitializeSetting();
    // Set after the base's own setup, so that setup cannot overwrite it.
    m_obj()->m_ActionIconTouchMoveRotMode = kFromWhereSheStands;
}

FSCW_GimickRopeCtrl::FSCW_GimickRopeCtrl(FldStgFloatingControl* area)
    : FSCW_GimickRopeCommonCtrl(area, {.foot = {kHangingRope}, .top = {kRopeBase}, .when = Record().isRopeOn}) {}

Task<> FSCW_GimickRopeCtrl::LoadAsync() {
    ReqAddLoadResource(snd0331sectnropeup);
    return {};
}

void FSCW_GimickRopeCtrl::InitializeSetting() {
    FSCW_GimickRopeCommonCtrl::InitializeSetting();
    m_downRopeObject->m_ActionIconTouchMoveRotMode = kFromWhereSheStands;
    // Hidden here until OnHung shows it.
    SetShown(kHangingRope, false);
}

// Once the rope hangs she is taken to be on the ground, so the way down is withheld until
// Climb(true) has brought her up.
void FSCW_GimickRopeCtrl::OnHung() {
    SetShown(kHangingRope, true);
    OfferWayDown(false);
}

// The base can be reached from the ground too, where its icon would lead from the ground to the ground.
void FSCW_GimickRopeCtrl::OfferWayDown(bool is_on_top) const {
    m_downRopeObject->_SetActionIconActive(is_on_top, false);
}

// Serves both directions. She is moved between the fades, so the jump is not seen, and the top
// icon is switched to match where she now stands.
Task<> FSCW_GimickRopeCtrl::Climb(bool up) {
    PlaySound(snd0331sectnropeup);
    co_await FadeOut();
    co_await Wait(0.5f);
    // Read anew at each climb, because the container may have moved. With it at (2, 0, 1), up puts
    // her at (2.25, 1.82, 1) and down at (2.25, 0.08, -0.5).
    const engine::Vector3 container = ObjectOf(scn_03_31_fnl_ctn_prf_03_31_act_ctn_cont_sb).transform().Position();
    girl().SetPostion(container + (up ? kOnTheContainer : kBeforeTheContainer), false, true);
    OfferWayDown(up);
    co_await FadeIn();
}

// --- The dig

FSCW_GimickEvent20Ctrl::FSCW_GimickEvent20Ctrl(FldStgFloatingControl* area)
    : FSCW_CommonPlayTimeline(area, {.objId = scn_03_31_fnl_ctn_prf_03_31_act_ctn_soil_on,
                                     .tlId = scn_03_31_fnl_ctn_tl_03_31_que_ctn_20_01_dig,
                                     .done = Record().isEvent20}) {}

// The bell is requested after the digging, and she is set free again when the wait for the item
// bar is over.
Task<> FSCW_GimickEvent20Ctrl::Perform() {
    co_await Play(m_tlId);
    Item::ItemInventoryManager::RequestItemAdd(eItemID::Blu_BELL);
    co_await WaitForItemBar();
    _ReqControlCharaAction(eHumanActionID::Free);
}

// --- The angler

FSCW_GimickEvent23Ctrl::FSCW_GimickEvent23Ctrl(FldStgFloatingControl* area)
    : GimickRequest(area, {.targetObjectID = scn_03_31_fnl_ctn_prf_03_31_obj_ctn_mat,
                           .eItemIDs = {eItemID::Fnl_Lure},
                           .clearTlID = scn_03_31_fnl_ctn_tl_03_31_que_ctn_23_01_fishing,
                           .done = Record().isEvent23}) {}

Task<> FSCW_GimickEvent23Ctrl::LoadAsync() {
    // Both loops are loaded up front, since Idle may switch between them during one visit.
    ReqAddLoadResource({ani0331objctnmatidlfish, ani0328objvenmatidlkoma});
    return GimickRequest::LoadAsync();
}

void FSCW_GimickEvent23Ctrl::InitializeSetting() {
    GimickRequest::InitializeSetting();
    // The object must be set before the steps can call Idle, which plays on it. The open event
    // starts the fishing loop, the closing one the other loop; on entry CheckClear chooses.
    m_angler.SetObject(ObjectOf(scn_03_31_fnl_ctn_prf_03_31_obj_ctn_mat_var));
    m_steps.m_openEvent = engine::Bind(this, &FSCW_GimickEvent23Ctrl::Idle, true);
    m_steps.m_closeTlEvent = engine::Bind(this, &FSCW_GimickEvent23Ctrl::Idle, false);
}

void FSCW_GimickEvent23Ctrl::Idle(bool is_fishing) {
    m_angler.Loop(is_fishing ? ani0331objctnmatidlfish : ani0328objvenmatidlkoma);
}

Task<> FSCW_GimickEvent23Ctrl::Thank() {
    Item::ItemInventoryManager::RequestItemAdd(eItemID::Fnl_Scissors);
    co_await WaitForItemBar();
    _ReqControlCharaAction(eHumanActionID::Free);
}

}  // namespace FldStg::Fnl::Container
