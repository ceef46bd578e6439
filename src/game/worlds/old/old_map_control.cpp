#include "game/worlds/old/old_map_control.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/cats.h"
#include "game/characters/cast/world_people.h"
#include "game/characters/step_sounds.h"
#include "game/field/world_profile.h"
#include "game/hints/hint_manager.h"
#include "game/save/stages/old_stage_data.h"
#include "game/worlds/old/common/signboard.h"
#include "game/worlds/old/entrance/entrance.h"
#include "game/worlds/old/evening/evening.h"
#include "game/worlds/old/evening/phone_box.h"
#include "game/worlds/old/evening/tree_box.h"
#include "game/worlds/old/evening/trunk.h"
#include "game/worlds/old/evening/wall_clock.h"
#include "game/worlds/old/maze/binary_star.h"
#include "game/worlds/old/maze/maze_rooms.h"
#include "game/worlds/old/maze_start/maze_start.h"
#include "game/worlds/old/star/bench.h"
#include "game/worlds/old/star/fence.h"
#include "game/worlds/old/star/plate.h"
#include "game/worlds/old/star/star.h"
#include "game/worlds/old/star/street_lamp.h"
#include "game/worlds/old/train/panel_door.h"
#include "game/worlds/old/train/train.h"
#include "game/zoom/zoom_content_catalog.h"
#include "game/zoom/zoom_content_door.h"

namespace FldStg::Old {

namespace {

using namespace Character::FootSE;
using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using enum Hint::eHINT;
using Zoom::Content, Zoom::eItemID;
using Lamp = FldStgProgressCtrl_Star::eKind;

constexpr FloatingLIST_I kAreas[] = {
    {eFloatingID::Entrance, AreaClass<Entrance::FldStgFloating_Entrance>, "root_03_90_bg_ent", -1},
    {eFloatingID::Evening, AreaClass<Evening::FldStgFloating_Evening>, "root_03_30_bg_dsk", 1},
    {eFloatingID::Train, AreaClass<Train::FldStgFloating_Train>, "root_03_30_bg_tra", 2},
    {eFloatingID::Star, AreaClass<Star::FldStgFloating_Star>, "root_03_30_bg_sds", 3},
    {eFloatingID::MazeS, AreaClass<MazeS::FldStgFloating_MazeS>, "root_03_30_bg_mas", 4},
    {eFloatingID::Maze01, AreaClass<Maze::FldStgFloating_Maze01>, "root_03_30_bg_ma1", 5},
    {eFloatingID::Maze02, AreaClass<Maze::FldStgFloating_Maze02>, "root_03_30_bg_ma2", 6},
    {eFloatingID::Maze03, AreaClass<Maze::FldStgFloating_Maze03>, "root_03_30_bg_ma3", 7},
    {eFloatingID::Maze04, AreaClass<Maze::FldStgFloating_Maze04>, "root_03_30_bg_ma4", 8},
    {eFloatingID::Maze05, AreaClass<Maze::FldStgFloating_Maze05>, "root_03_30_bg_ma5", 9},
    {eFloatingID::Maze06, AreaClass<Maze::FldStgFloating_Maze06>, "root_03_30_bg_ma6", 10},
};

constexpr Zoom::QueDoorData kPictureFrame{
    .prfBase = prf0330quedorbase,
    .prfClear = prf0330quedorpceclear,
    .bgObjID = prf0330quedorbg,
    .pieces = {{
        {eItemID::Old_PIECE_A, prf0330quedorpceA, scn_03_30_old_tra_prf_03_30_que_piece_A},
        {eItemID::Old_PIECE_B, prf0330quedorpceB, scn_03_30_old_tra_prf_03_30_que_piece_B},
        {eItemID::Old_PIECE_C, prf0330quedorpceC, scn_03_30_old_tra_prf_03_30_que_piece_C},
        {eItemID::Old_PIECE_D, prf0330quedorpceD, scn_03_30_old_tra_prf_03_30_que_piece_D},
    }},
    .mat = kvatRsrc::RsrcMat::eID::mtl0330quedorpce,
    .record = Zoom::DoorRecordIn<&SaveData::FldStgDataOld::_Train>,
};

constexpr Zoom::ZoomContentParam kCloseUps[] = {
    Content<Evening::ZoomPhoneBox>(stOld_1),
    Content<ZoomSignboard, spr0330quebrdbasedsk>(stOld_3),
    Content<ZoomSignboard, spr0330quebrdbasesds>(stOld_3_Maze),
    Content<Evening::ZoomTruck>(stOld_4),
    Content<Evening::ZoomTreeBox>(stOld_5),
    Content<Evening::ZoomWallClock>(stOld_6),
    Content<Star::ZoomStreetLamp, Lamp::A>(stOld_7_A),
    Content<Star::ZoomStreetLamp, Lamp::B>(stOld_7_B),
    Content<Star::ZoomStreetLamp, Lamp::C>(stOld_7_C),
    Content<Star::ZoomStreetLamp, Lamp::D>(stOld_7_D),
    Content<Star::ZoomBench>(stOld_8),
    Content<Star::ZoomPlate, PlateType::A, eItemID::Old_PlateA>(stOld_9_A),
    Content<Star::ZoomPlate, PlateType::B, eItemID::Old_PlateB>(stOld_9_B),
    Content<Star::ZoomPlate, PlateType::C, eItemID::Old_PlateC>(stOld_9_C),
    Content<Star::ZoomPlate, PlateType::D, eItemID::Old_PlateD>(stOld_9_D),
    Content<Train::ZoomDoor>(stOld_10),
    Content<Star::ZoomFence>(stOld_11),
    Content<Maze::ZoomBinaryStar>(stOld_12),
    Content<Zoom::Clue, prf0330queshnbase, prf0330queshnstr1>(stOld_13_1),
    Content<Zoom::Clue, prf0330queshnbase, prf0330queshnstr3>(stOld_13_3),
    Content<Zoom::ZoomContentDoorCommon, &kPictureFrame>(stOldDoor),
};

constexpr CharaHmnFooSEparam kFootSteps[] = {
    {kStepsOnGround, "prf_FieldObjectColliderMapFloor_def"},
    {kStepsOnLawn, "prf_FieldObjectColliderMapFloor_lawn"},
    {kStepsOnWoodenFloor, "prf_FieldObjectColliderMapFloor_wood"},
    {kStepsOnRug, "prf_FieldObjectColliderMapFloor_rug"},
    {kStepsOnGround, "prf_FieldObjectColliderMapFloor_ent_def"},
    {kStepsOnRug, "prf_FieldObjectColliderMapFloor_ent_rug"},
};

void UpdateHintStepPieceA(const FldStgProgressCtrl_Evening& town) {
    Hint::HintManager::SetSteps({
        {ST10_PIECE_A_1_0, town.isFirstEvent},
        {ST10_PIECE_A_2_1, town.isClearTrunk},
        {ST10_PIECE_A_2_2, town.trunkStatus >= TrunkStatus::Getted},
        {ST10_PIECE_A_2_3, town.isWatchLight},
        {ST10_PIECE_A_2_4, town.treeBoxStatus >= TreeBoxStatus::Opened},
        {ST10_PIECE_A_2_5, town.treeBoxStatus >= TreeBoxStatus::Getted},
        {ST10_PIECE_A_2_6, town.wallClockStatus >= WallClockStatus::Solved},
        {ST10_PIECE_A_3_0, town.wallClockStatus >= WallClockStatus::DoorOpened},
        {ST10_PIECE_A_4_0, town.wallClockStatus >= WallClockStatus::KeyGetted},
        {ST10_PIECE_A_5_0, town.phoneBoxStatus >= PhoneBoxStatus::BackGetted},
        {ST10_PIECE_A_6_0, town.isGetPieceA},
    });
}

void UpdateHintStepPieceB(const FldStgProgressCtrl_Star& park, const FldStgProgressCtrl_Train& train) {
    Hint::HintManager::SetSteps({
        {ST10_PIECE_B_1_0, park.isUseElectric},
        {ST10_PIECE_B_2_0, park.IsAllWatchLamp()},
        {ST10_PIECE_B_3_0, park.benchStatus >= BenchStatus::Opened},
        {ST10_PIECE_B_4_0, park.benchStatus >= BenchStatus::BellGetted},
        {ST10_PIECE_B_5_0, park.IsAllPlateGetted()},
        {ST10_PIECE_B_6_0, train.IsAllSetPlate()},
        {ST10_PIECE_B_7_0, train.isClearDoor},
        {ST10_PIECE_B_8_0, train.isGetStickParts},
        {ST10_PIECE_B_9_0, park.fenceStatus >= FenceStatus::Getted},
        {ST10_PIECE_B_10_0, park.isGetPieceB},
    });
}

void UpdateHintStepsOfMaze(const FldStgMapProgressControlOld& progress) {
    Hint::HintManager::SetSteps({
        {ST10_PIECE_C_1_0, progress._Maze02.isGetKeyA},
        {ST10_PIECE_C_2_1, progress._Maze03.isGetKeyB},
        {ST10_PIECE_C_2_2, progress._Maze04.isGetKeyC},
        {ST10_PIECE_C_3_0, progress._Maze05.isGetKeyF},
        {ST10_PIECE_C_4_0, progress._Maze06.isGetPieceC},

        {ST10_PIECE_D_1_1, progress._Maze06.isGetKeyD},
        {ST10_PIECE_D_1_2, progress._Maze04.isGetKeyE},
        {ST10_PIECE_D_1_3, progress._Maze05.isOpenDobleDoor},
        {ST10_PIECE_D_2_0, progress._Maze05._binaryStarStatus >= BinaryStarStatus::Solved},
        {ST10_PIECE_D_3_0, progress._Maze05.isOpenGrnDoor},
        {ST10_PIECE_D_4_0, progress._Maze05.isGetPieceD},
    });
}

}  // namespace

constinit const WorldProfile FldStgMapControlOld::kProfile{
    .items = Item::ItemCatalog::eItemUseStage::stOld,
    .bubbles = SpeechBubble::SpeechBubbleData::eStageID::ST10,
    .clock_piece = spr1000quedorpceclearold,
    .clear_picture = prf1013cleold0,
    .end_movie = StageClear::MovPrm{StageClear::MovPrm::MovType::Movie, kvatRsrc::RsrcWebm::eID::vid101303stg10Bold,
                                    kvatRsrc::RsrcTemplate::eID::NONE, snd1013bgm03stg10Bold},
};

FldStgMapControlOld::FldStgMapControlOld(const FldStgMapStartUpPrm& startUpPrm) : FldStgMapControl(kAreas, startUpPrm) {
    m_FieldMapCtrl = engine::Make<FldStgFieldMapControlOld>(this);
    m_PrefBGID = prf0330bgfield02;
    m_ScrnEffPrefID = prf0300bgeffold;
    m_ScreenEffectType = Game::Common::ScreenEffectManager::eTYPE::COMMON;
    m_SoundBgmLpID = snd0330bgm00starrail;
    m_CharFootSEPrms = kFootSteps;
    m_CloseUps = kCloseUps;
}

void FldStgMapControlOld::_LocalRegistCollectResources() {
    ReqAddItemResources(eItemID::Blu_BELL);
    ReqAddItemResources(eItemID::Yel_BELL);
    scr_CharaHmnOldGfControl::ReqAddResources(this);
    scr_CharaHmnOldGmControl::ReqAddResources(this);
    Character::Cat::scr_CharaCatBlkControl::ReqAddResources(this);
    ReqAddLoadResource(snd0330bgm01starmaze);
}

void FldStgMapControlOld::UpdateHintStep() {
    UpdateHintStepPieceA(Progress()._Evening);
    UpdateHintStepPieceB(Progress()._Star, Progress()._Train);
    UpdateHintStepsOfMaze(Progress());
}

void UpdateMap(FldStgMapControl& map, FldStgFieldMapControlOld::ePattern pattern) {
    dynamic_cast<FldStgFieldMapControlOld&>(map.fieldMap()).UpdateMap(pattern);
}

}  // namespace FldStg::Old
