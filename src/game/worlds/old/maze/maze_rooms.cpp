/*
 * Describes the six rooms of the maze as data. Each constructor names the scene and lists the ways
 * in and out; some add close-ups, neighbours and the rows that place her after a load. Each
 * _LocalSettingBeforeResourceLoad then adds the works that bring the room to life. The works are
 * tied together by milestones in the saved progress, where one work is given as its condition what
 * another reaches. Between these rooms the ways come in pairs, so a change at one end needs its
 * match at the other: point B of Maze01 leads to point B of Maze04, and that one back.
 */
#include "game/worlds/old/maze/maze_rooms.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/worlds/old/common/journey_works.h"
#include "game/worlds/old/maze/barriers.h"
#include "game/worlds/old/maze/moon_gate.h"
#include "game/worlds/old/maze/owl.h"

namespace FldStg::Old::Maze {

namespace {

using namespace kvatRsrc::Names;
using enum eFloatingID;
using eAreaPointID::A, eAreaPointID::B, eAreaPointID::C, eAreaPointID::D, eAreaPointID::E;
using enum Zoom::eZoomContentID;

// Its stars light up when it is solved, and the two green moons rise.
class FSCW_GimickBinaryStarCtrl final : public GimickZoomCommonCtrl {
public:
    // The milestone given as done here is the one that the fifth room hands to kGate5E as its
    // condition, so solving the star is what opens the empty green moons to her touch.
    explicit FSCW_GimickBinaryStarCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_30_old_ma5_prf_03_30_act_maz_strhnt_que,
                                      .zoomContentID = stOld_12,
                                      .clearTL = scn_03_30_old_ma5_tl_03_30_que_ma5_08_02_moon_pop,
                                      .done = Progress()._Maze05.isClearBinaryStar}) {}

private:
    // In a room entered after the star was solved there is no clear event, so the right picture
    // has to be chosen here as well.
    void Initialize() override { ShowStars(); }
    // The milestone is reached first, because ShowStars then asks CheckClear which picture is due.
    void ClearZoomEvent() override {
        m_zoomClass.done.Reach();
        ShowStars();
    }
    // The two calls take opposite conditions, so exactly one picture is shown: the one ending in 0
    // before the star is solved, the one ending in 1 after.
    void ShowStars() {
        SetShown(scn_03_30_old_ma5_prf_03_30_act_maz_strhnt_que_0, !CheckClear());
        SetShown(scn_03_30_old_ma5_prf_03_30_act_maz_strhnt_que_1, CheckClear());
    }
};

}  // namespace

FldStgFloating_Maze01::FldStgFloating_Maze01(FldStgMapControl* map, const FloatingLIST_I& row) : MazeRoom(map, row) {
    m_LoadScnID = scn0330oldma1;
    // A row holds the place where she starts in this room, the object that leads out, and the room
    // and point at the far end. The first one therefore joins point A here to point A of Maze06.
    m_AreaPointParamsList = {
        Way(scn_03_30_old_ma1_prf_03_30_ApStart_Girl_A, scn_03_30_old_ma1_prf_03_30_ApWarp_ma1_A, Maze06, A),
        Way(scn_03_30_old_ma1_prf_03_30_ApStart_Girl_B, scn_03_30_old_ma1_prf_03_30_ApWarp_ma1_B, Maze04, B),
        Way(scn_03_30_old_ma1_prf_03_30_ApStart_Girl_C, scn_03_30_old_ma1_prf_03_30_ApWarp_ma1_C, MazeS, B),
        Way(scn_03_30_old_ma1_prf_03_30_ApStart_Girl_D, scn_03_30_old_ma1_prf_03_30_ApWarp_ma1_D, Maze02, B),
        Way(scn_03_30_old_ma1_prf_03_30_ApStart_Girl_E, kNoObject, Maze05, D),  // by owl
    };
    // Maze05 is left out although way E names it: that way has no object to walk into. Only the
    // two rooms with an owl set this list themselves.
    m_NextFloatingIDs = {Maze06, Maze04, MazeS, Maze02};
}

void FldStgFloating_Maze01::_LocalSettingBeforeResourceLoad() {
    // Each of the two cubes has a form in the blue list and one in the red, next to the barriers
    // of that colour: B and C are blue, A and D red. A barrier new to the scene must be entered
    // under its colour, or this work doesn't know of it.
    AddWork<FSCW_GimickRedBlueSwitchCtrl>({
        .cubes = {scn_03_30_old_ma1_prf_03_30_act_maz_cube_B, scn_03_30_old_ma1_prf_03_30_act_maz_cube_D},
        .blue = {scn_03_30_old_ma1_prf_03_30_act_maz_cube_blu_B, scn_03_30_old_ma1_prf_03_30_act_maz_cube_blu_D,
                 scn_03_30_old_ma1_prf_03_30_act_maz_gate_barrier_blu_B,
                 scn_03_30_old_ma1_prf_03_30_act_maz_gate_barrier_blu_C},
        .red = {scn_03_30_old_ma1_prf_03_30_act_maz_cube_red_B, scn_03_30_old_ma1_prf_03_30_act_maz_cube_red_D,
                scn_03_30_old_ma1_prf_03_30_act_maz_gate_barrier_red_A,
                scn_03_30_old_ma1_prf_03_30_act_maz_gate_barrier_red_D},
    });
    // Area and point must name the way that has no warp object, which is point E above. The
    // milestone given here as when is the one that the young owl in the fifth room gets as flown,
    // so the two owls are linked through it.
    AddWork<FSCW_GimickOwlCtrl>({.owl = scn_03_30_old_ma1_prf_03_30_obj_owl_par,
                                 .body = scn_03_30_old_ma1_prf_03_30_obj_owl_par_ani,
                                 .idleClip = ani0330objowlparanidef,
                                 .actClip = ani0330objowlparanislp,
                                 .hoot = snd0330seowlpar,
                                 .question = PopupKind::STAGE_OWL_PARENT,
                                 .area = Maze05,
                                 .point = D,
                                 .when = Progress()._Maze05.isUseOwl});
}

FldStgFloating_Maze02::FldStgFloating_Maze02(FldStgMapControl* map, const FloatingLIST_I& row) : MazeRoom(map, row) {
    m_LoadScnID = scn0330oldma2;
    m_AreaPointParamsList = {
        Way(scn_03_30_old_ma2_prf_03_30_ApStart_Girl_A, scn_03_30_old_ma2_prf_03_30_ApWarp_ma2_A, Maze03, C),
        Way(scn_03_30_old_ma2_prf_03_30_ApStart_Girl_B, scn_03_30_old_ma2_prf_03_30_ApWarp_ma2_B, Maze01, D),
        Way(scn_03_30_old_ma2_prf_03_30_ApStart_Girl_C, scn_03_30_old_ma2_prf_03_30_ApWarp_ma2_C, Maze05, A),
        Way(scn_03_30_old_ma2_prf_03_30_ApStart_Girl_D, scn_03_30_old_ma2_prf_03_30_ApWarp_ma2_D, Maze04, A),
    };
    m_ZoomNazotokiList = {stOld_13_1};
    // The rows are tried from the top and the first that fits wins. If she started at C with both
    // doors closed and locked, she is put at B; if only kGate2C is, the second row doesn't fit and
    // she is put at D.
    m_resumptions = {
        {A, &kGate2B, scn_03_30_old_ma2_prf_03_30_ApStart_Girl_B},
        {C, &kGate2B, scn_03_30_old_ma2_prf_03_30_ApStart_Girl_B},
        {C, &kGate2C, scn_03_30_old_ma2_prf_03_30_ApStart_Girl_D},
    };
}

void FldStgFloating_Maze02::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Maze02& room = Progress()._Maze02;
    AddWork<FSCW_CommonGetItem>(
        {.objId = scn_03_30_old_ma2_prf_03_30_obj_key_A, .itemId = eItemID::Old_KeyA, .done = room.isGetKeyA});
    AddWork<FSCW_GimickRedBlueSwitchCtrl>({
        .cubes = {scn_03_30_old_ma2_prf_03_30_act_maz_cube_A},
        .blue = {scn_03_30_old_ma2_prf_03_30_act_maz_cube_blu},
        .red = {scn_03_30_old_ma2_prf_03_30_act_maz_cube_red, scn_03_30_old_ma2_prf_03_30_act_maz_gate_barrier_red_A},
    });
    // Only the gate is given, so the milestones keep their defaults. MoonGate holds a reference to
    // the gate, so it must be one of the lasting constants and never a temporary.
    AddWork<MoonGate>({kGate2B});
    AddWork<MoonGate>({kGate2C});
    // The found milestone serves twice: AddStarHint makes it the condition of the close-up and the
    // goal of the sonar. The rises timeline is likewise used both for the first time and for a
    // restored room. The close-up is the same one that the constructor lists.
    AddStarHint(
        {.picture = scn_03_30_old_ma2_prf_03_30_act_maz_strhnt_r,
         .closeUp = stOld_13_1,
         .rises = scn_03_30_old_ma2_tl_03_30_que_ma2_08_03_strhnt_pop_1,
         .panel = {scn_03_30_old_ma2_prf_03_26_act_com_sonar, scn_03_30_old_ma2_prf_03_26_eff_sonar,
                   scn_03_30_old_ma2_tl_03_30_que_ma2_00_00_snr_on, scn_03_30_old_ma2_tl_03_30_que_ma2_00_00_snr_off},
         .found = room.isSonarEnd});
}

FldStgFloating_Maze03::FldStgFloating_Maze03(FldStgMapControl* map, const FloatingLIST_I& row) : MazeRoom(map, row) {
    m_LoadScnID = scn0330oldma3;
    m_AreaPointParamsList = {
        Way(scn_03_30_old_ma3_prf_03_30_ApStart_Girl_A, scn_03_30_old_ma3_prf_03_30_ApWarp_ma3_A, Maze05, C),
        Way(scn_03_30_old_ma3_prf_03_30_ApStart_Girl_B, scn_03_30_old_ma3_prf_03_30_ApWarp_ma3_B, Maze06, B),
        Way(scn_03_30_old_ma3_prf_03_30_ApStart_Girl_C, scn_03_30_old_ma3_prf_03_30_ApWarp_ma3_C, Maze02, A),
    };
    // For a start at A the order counts: with kGate3D closed she is put at C, whatever kGate3B
    // does, and only when kGate3D doesn't fit can kGate3B put her at B. A start at C matches no
    // row and leaves her there.
    m_resumptions = {
        {B, &kGate3B, scn_03_30_old_ma3_prf_03_30_ApStart_Girl_C},
        {A, &kGate3D, scn_03_30_old_ma3_prf_03_30_ApStart_Girl_C},
        {A, &kGate3B, scn_03_30_old_ma3_prf_03_30_ApStart_Girl_B},
    };
}

void FldStgFloating_Maze03::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Maze03& room = Progress()._Maze03;
    AddWork<FSCW_CommonGetItem>(
        {.objId = scn_03_30_old_ma3_prf_03_30_obj_key_B, .itemId = eItemID::Old_KeyB, .done = room.isGetKeyB});
    // No cube is given, so this room has a barrier that follows the colour but nothing of its own
    // to change it with.
    AddWork<FSCW_GimickRedBlueSwitchCtrl>({.blue = {scn_03_30_old_ma3_prf_03_30_act_maz_gate_barrier_blu_C}});
    AddWork<MoonGate>({kGate3B});
    AddWork<MoonGate>({kGate3D});
}

FldStgFloating_Maze04::FldStgFloating_Maze04(FldStgMapControl* map, const FloatingLIST_I& row) : MazeRoom(map, row) {
    m_LoadScnID = scn0330oldma4;
    // There are no rows for m_resumptions here, and none can be added for kGate4D as it stands: it
    // has no flag to tell that it closed.
    m_AreaPointParamsList = {
        Way(scn_03_30_old_ma4_prf_03_30_ApStart_Girl_A, scn_03_30_old_ma4_prf_03_30_ApWarp_ma4_A, Maze02, D),
        Way(scn_03_30_old_ma4_prf_03_30_ApStart_Girl_B, scn_03_30_old_ma4_prf_03_30_ApWarp_ma4_B, Maze01, B),
    };
}

void FldStgFloating_Maze04::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Maze04& room = Progress()._Maze04;
    // Old_KeyC is yellow and Old_KeyE green, by the ranges of item IDs in IsKey.
    AddWork<FSCW_CommonGetItem>(
        {.objId = scn_03_30_old_ma4_prf_03_30_obj_key_C, .itemId = eItemID::Old_KeyC, .done = room.isGetKeyC});
    AddWork<FSCW_CommonGetItem>(
        {.objId = scn_03_30_old_ma4_prf_03_30_obj_key_E, .itemId = eItemID::Old_KeyE, .done = room.isGetKeyE});
    AddWork<FSCW_GimickRedBlueSwitchCtrl>({
        .cubes = {scn_03_30_old_ma4_prf_03_30_act_maz_cube_B},
        .blue = {scn_03_30_old_ma4_prf_03_30_act_maz_cube_blu, scn_03_30_old_ma4_prf_03_30_act_maz_gate_barrier_blu_B},
        .red = {scn_03_30_old_ma4_prf_03_30_act_maz_cube_red},
    });
    // The moon takes whichever key she offers, but Old_KeyC would leave this door shut, since it
    // wants a green one.
    AddWork<MoonGate>({kGate4D});
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_3, scn_03_30_old_ma4_prf_03_00_act_cm_tbox);
}

FldStgFloating_Maze05::FldStgFloating_Maze05(FldStgMapControl* map, const FloatingLIST_I& row) : MazeRoom(map, row) {
    m_LoadScnID = scn0330oldma5;
    m_AreaPointParamsList = {
        Way(scn_03_30_old_ma5_prf_03_30_ApStart_Girl_A, scn_03_30_old_ma5_prf_03_30_ApWarp_ma5_A, Maze02, C),
        Way(scn_03_30_old_ma5_prf_03_30_ApStart_Girl_B, scn_03_30_old_ma5_prf_03_30_ApWarp_ma5_B, MazeS, C),
        Way(scn_03_30_old_ma5_prf_03_30_ApStart_Girl_C, scn_03_30_old_ma5_prf_03_30_ApWarp_ma5_C, Maze03, A),
        Way(scn_03_30_old_ma5_prf_03_30_ApStart_Girl_D, kNoObject, Maze01, E),  // by owl
    };
    // Maze01 is left out for the same reason as Maze05 is in the first room: only the owl goes
    // there.
    m_NextFloatingIDs = {Maze02, MazeS, Maze03};
    // The first belongs to the binary star, the second to the star hint. Both must match the
    // close-ups given to those works below.
    m_ZoomNazotokiList = {stOld_12, stOld_13_3};
}

void FldStgFloating_Maze05::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Maze05& room = Progress()._Maze05;
    // Unlike the parent, this owl is given no condition. Its flight ends at point E of Maze01,
    // whose row leads back to point D here.
    AddWork<FSCW_GimickOwlCtrl>({.owl = scn_03_30_old_ma5_prf_03_30_obj_owl_kid,
                                 .body = scn_03_30_old_ma5_prf_03_30_obj_owl_kid_ani,
                                 .idleClip = ani0330objowlkidanidef,
                                 .actClip = ani0330objowlkidanislp,
                                 .hoot = snd0330seowlkid,
                                 .question = PopupKind::STAGE_OWL_CHILD,
                                 .area = Maze01,
                                 .point = E,
                                 .flown = room.isUseOwl});
    AddWork<FSCW_CommonGetItem>(
        {.objId = scn_03_30_old_ma5_prf_03_30_obj_key_F, .itemId = eItemID::Old_KeyF, .done = room.isGetKeyF});
    AddWork<FSCW_CommonGetPiece>(
        {.objId = scn_03_30_old_ma5_prf_03_30_obj_pce_D, .itemId = eItemID::Old_PIECE_D, .done = room.isGetPieceD});
    AddWork<FSCW_GimickBinaryStarCtrl>();
    // The milestone is reached when the door opens. Taking a key out again shuts the door, but
    // MoonGate leaves the milestone as it is.
    AddWork<MoonGate>({.gate = kGate5B, .opened = room.isOpenDobleDoor});
    // Until the binary star is solved, an empty moon of this door has no icon. The door needs a
    // green key in both moons at once, so Old_KeyE and Old_KeyF must both be brought here.
    AddWork<MoonGate>({.gate = kGate5E, .when = room.isClearBinaryStar, .opened = room.isOpenGrnDoor});
    AddStarHint(
        {.picture = scn_03_30_old_ma5_prf_03_30_act_maz_strhnt_b,
         .closeUp = stOld_13_3,
         .rises = scn_03_30_old_ma5_tl_03_30_que_ma5_08_03_strhnt_pop_3,
         .panel = {scn_03_30_old_ma5_prf_03_26_act_com_sonar, scn_03_30_old_ma5_prf_03_26_eff_sonar,
                   scn_03_30_old_ma5_tl_03_30_que_ma5_00_00_snr_on, scn_03_30_old_ma5_tl_03_30_que_ma5_00_00_snr_off},
         .found = room.isSonarEnd});
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_4, scn_03_30_old_ma5_prf_03_00_act_cm_tbox);
}

FldStgFloating_Maze06::FldStgFloating_Maze06(FldStgMapControl* map, const FloatingLIST_I& row) : MazeRoom(map, row) {
    m_LoadScnID = scn0330oldma6;
    m_AreaPointParamsList = {
        Way(scn_03_30_old_ma6_prf_03_30_ApStart_Girl_A, scn_03_30_old_ma6_prf_03_30_ApWarp_ma6_A, Maze01, A),
        Way(scn_03_30_old_ma6_prf_03_30_ApStart_Girl_B, scn_03_30_old_ma6_prf_03_30_ApWarp_ma6_B, Maze03, B),
    };
    // A start at A with kGate6C closed and locked puts her at B, on the strength of the saved
    // flag. A start at B matches no row, so she stays where she came in.
    m_resumptions = {{A, &kGate6C, scn_03_30_old_ma6_prf_03_30_ApStart_Girl_B}};
}

void FldStgFloating_Maze06::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Maze06& room = Progress()._Maze06;
    AddWork<FSCW_CommonGetPiece>(
        {.objId = scn_03_30_old_ma6_prf_03_30_obj_pce_C, .itemId = eItemID::Old_PIECE_C, .done = room.isGetPieceC});
    AddWork<FSCW_CommonGetItem>(
        {.objId = scn_03_30_old_ma6_prf_03_30_obj_key_D, .itemId = eItemID::Old_KeyD, .done = room.isGetKeyD});
    AddWork<MoonGate>({kGate6A});
    // The condition is the milestone given to the piece above, so the empty moon can't be used
    // before Old_PIECE_C has been taken.
    AddWork<MoonGate>({.gate = kGate6B, .when = room.isGetPieceC});
    AddWork<MoonGate>({kGate6C});
}

}  // namespace FldStg::Old::Maze
