#include "game/worlds/red/red_map_control.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/cats.h"
#include "game/characters/cast/world_people.h"
#include "game/characters/step_sounds.h"
#include "game/field/map/field_map.h"
#include "game/field/world_profile.h"
#include "game/hints/hint_manager.h"
#include "game/save/stages/red_stage_data.h"
#include "game/worlds/red/apple/apple.h"
#include "game/worlds/red/apple/burger_machine.h"
#include "game/worlds/red/bread/bread.h"
#include "game/worlds/red/bread/switch_machine.h"
#include "game/worlds/red/burger/burger.h"
#include "game/worlds/red/cheese/blueprint.h"
#include "game/worlds/red/cheese/cheese.h"
#include "game/worlds/red/cheese/notice_board.h"
#include "game/worlds/red/door/door.h"
#include "game/worlds/red/gifts/gifts.h"
#include "game/worlds/red/lettuce/lettuce.h"
#include "game/worlds/red/tomato/tomato.h"
#include "game/zoom/zoom_content_catalog.h"
#include "game/zoom/zoom_content_door.h"

namespace FldStg::Red {

namespace {

using namespace Character::FootSE;
using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using Character::Cat::scr_CharaCatRedControl;
using Zoom::Content, Zoom::eItemID;

constexpr FloatingLIST_I kAreas[] = {
    {eFloatingID::Door, AreaClass<FldStgFloatingCtrl_DoorRed>, "root_03_02_bg_dor", 1},
    {eFloatingID::Burger, AreaClass<Burger::FldStgFloatingCtrl_Burger>, "root_03_02_bg_burger", 2},
    {eFloatingID::Tomato, AreaClass<Tomato::FldStgFloatingCtrl_Tomato>, "root_03_02_bg_tmt", 4},
    {eFloatingID::Cheese, AreaClass<Cheese::FldStgFloatingCtrl_Cheese>, "root_03_02_bg_cheese", 7},
    {eFloatingID::Bread, AreaClass<Bread::FldStgFloatingCtrl_Bread>, "root_03_02_bg_brd", 3},
    {eFloatingID::Lettuce, AreaClass<Lettuce::FldStgFloatingCtrl_Lettuce>, "root_03_02_bg_ltu", 9},
    {eFloatingID::Apple, AreaClass<Apple::FldStgFloatingCtrl_Apple>, "root_03_02_bg_apl", 5},
    {eFloatingID::Ad01, AreaClass<FldStgFloatingCtrl_Ad01Red>, "root_03_02_bg_cm_0", 8},
    {eFloatingID::Ad02, AreaClass<FldStgFloatingCtrl_Ad02Red>, "root_03_02_bg_cm_1", 6},
};

// The map numbers the two areas with gift boxes the other way round than their scenes.
constexpr kvatRsrc::RsrcHieTemplate::eID kPlacesOnMap[] = {
    scn_03_02_red_map_prf_03_00_icn_map_dor,  scn_03_02_red_map_prf_03_00_icn_map_bgr,
    scn_03_02_red_map_prf_03_00_icn_map_tmt,  scn_03_02_red_map_prf_03_00_icn_map_che,
    scn_03_02_red_map_prf_03_00_icn_map_brd,  scn_03_02_red_map_prf_03_00_icn_map_ltu,
    scn_03_02_red_map_prf_03_00_icn_map_apl,  scn_03_02_red_map_prf_03_00_icn_map_cm_1,
    scn_03_02_red_map_prf_03_00_icn_map_cm_0,
};

constexpr CameraLimit kCameraLimits[] = {
    // area, centre, size
    {eFloatingID::Door, {29.0f, 37.8f, 4.5f}, {}},
    {eFloatingID::Burger, {16.5f, 25.0f, -4.0f}, {1.0f, 20.0f, 1.0f}},
    {eFloatingID::Tomato, {39.0f, 31.0f, -12.0f}, {2.0f, 9.0f, 2.0f}},
    {eFloatingID::Cheese, {32.0f, 27.0f, -30.0f}, {3.0f, 5.0f, 3.0f}},
    {eFloatingID::Bread, {18.0f, 30.5f, -27.0f}, {3.0f, 5.0f, 3.0f}},
    {eFloatingID::Apple, {49.5f, 27.0f, -10.5f}, {}},
    {eFloatingID::Ad01, {30.0f, 29.0f, -45.0f}, {}},
    {eFloatingID::Ad02, {49.0f, 26.0f, -19.0f}, {}},
};

constexpr Zoom::QueDoorData kDoor{
    .prfBase = prf0302quedorbase,
    .prfClear = prf0302quedorpceclear,
    .pieces = {{
        {eItemID::Red_PIECE_A, prf0302quedorpceA, scn_03_02_red_dor_prf_03_02_que_pce_R},
        {eItemID::Red_PIECE_B, prf0302quedorpceB, scn_03_02_red_dor_prf_03_02_que_pce_B},
        {eItemID::Red_PIECE_C, prf0302quedorpceC, scn_03_02_red_dor_prf_03_02_que_pce_L},
        {eItemID::Red_PIECE_D, prf0302quedorpceD, scn_03_02_red_dor_prf_03_02_que_pce_T},
    }},
    .mat = kvatRsrc::RsrcMat::eID::mtl0302quedorpce,
    .record = Zoom::DoorRecordIn<&SaveData::FldStgDataRed::_FldStgRedGimickDoor>,
};

constexpr Zoom::ZoomContentParam kCloseUps[] = {
    Content<Zoom::ZoomContentDoorCommon, &kDoor>(stRed_Door),
    Content<Cheese::GimickBoard>(stRed_6_1),
    Content<Cheese::GimickMouseBluePrint>(stRed_6_2),
    Content<Bread::ZoomBreadSwitchCtrl>(stRed_11),
    Content<Zoom::Clue, prf0302queltubase>(stRed_13),  // the rules of the lettuce field
    Content<Zoom::Clue, prf0302quebgrbase>(stRed_16),  // the recipe
    Content<Apple::GimickBurgerMachine>(stRed_17),
};

constexpr CharaHmnFooSEparam kFootSteps[] = {
    {kStepsOnGround, "prf_FieldObjectColliderMapFloor_def"},
    {kStepsOnRug, "prf_FieldObjectColliderMapFloor_rug"},
    {kStepsOnMetal, "prf_FieldObjectColliderMapFloor_meta"},
};

}  // namespace

constinit const WorldProfile FldStgMapControlRed::kProfile{
    .items = Item::ItemCatalog::eItemUseStage::stRed,
    .bubbles = SpeechBubble::SpeechBubbleData::eStageID::ST1,
    .clear_picture = prf1013clered0,
};

FldStgMapControlRed::FldStgMapControlRed(const FldStgMapStartUpPrm& startUpPrm) : FldStgMapControl(kAreas, startUpPrm) {
    m_FieldMapCtrl = engine::Make<Common::FieldMap::FldStgFieldMapControl>(
        this, scn0302redmap, scn_03_02_red_map_prf_03_02_red_map, kPlacesOnMap);
    m_PrefBGID = prf0302bgfield;
    m_ScrnEffPrefID = prf0300bgeffred;
    m_ScreenEffectType = Game::Common::ScreenEffectManager::eTYPE::STAGE1;
    m_SoundBgmLpID = snd0302bgm00contest;
    m_CharFootSEPrms = kFootSteps;
    m_CameraLimits = kCameraLimits;
    m_CloseUps = kCloseUps;
}

void FldStgMapControlRed::_LocalRegistCollectResources() {
    scr_CharaCatRedControl::ReqAddResources(this);
    scr_CharaHmnRedControl::ReqAddResources(this);
    ReqAddLoadResource({snd1000seitmmoves, snd1000seitmmovem});
}

void FldStgMapControlRed::_LocalLoadedAfterSetting() {
    CreateGirl();
    SetUpPartner(scr_CharaCatRedControl::_Instantiate());
}

void FldStgMapControlRed::UpdateHintStep() {
    using enum Hint::eHINT;
    const FldStgMapProgressControlRed& red = Progress();
    Hint::HintManager::SetSteps({
        {ST1_PIECE_A_1_0, red._Burger.IsFirstJudgeFinishd()},
        {ST1_PIECE_A_2_0, red._Burger.IsCatJoin()},
        {ST1_PIECE_A_3_0, red._Burger.IsMoyaEat()},
        {ST1_PIECE_A_4_0, red._Tomato.IsGate1stOpen()},
        {ST1_PIECE_A_5_0, red._Tomato.IsGate2ndOpen()},
        {ST1_PIECE_A_6_0, red._Tomato.IsGetPiece()},

        {ST1_PIECE_B_1_0, red._Cheese.IsFinishedBluePrint()},
        {ST1_PIECE_B_2_0, red._Cheese.IsFinishedBlockCarriage()},
        {ST1_PIECE_B_3_0, red._Cheese.IsGetPiece()},

        {ST1_PIECE_C_1_0, red._Cheese.IsOpenStep()},
        {ST1_PIECE_C_2_0, red._Cheese.IsEatMoya()},
        {ST1_PIECE_C_3_0, red._Bread.IsTalkedMasterCat()},
        {ST1_PIECE_C_4_0, red._Bread.IsWakeUpStaffB},
        {ST1_PIECE_C_5_0, red._Cheese.IsGetBtn()},
        {ST1_PIECE_C_6_0, red._Bread.IsUseBtn},
        {ST1_PIECE_C_7_0, red._Bread.IsAcrossBrige()},
        {ST1_PIECE_C_8_0, red._Bread.IsGetPiece()},

        {ST1_PIECE_D_1_1, red._Lettuce.IsAllRed() || red._Lettuce.IsAllGreen()},
        {ST1_PIECE_D_1_2, red._Lettuce.IsAllGreen()},
        {ST1_PIECE_D_1_3, red._Lettuce.IsLettuceGetted()},
        {ST1_PIECE_D_1_4, red._Bread.IsWakeUpStaffA},
        {ST1_PIECE_D_1_5, red._Bread.IsGetBread()},
        {ST1_PIECE_D_1_6, red._Tomato.IsGetTomato()},
        {ST1_PIECE_D_1_7, red._Cheese.IsGetCheese()},
        {ST1_PIECE_D_1_8, red._Burger.IsAppleWait()},
        {ST1_PIECE_D_1_9, red._Tomato.IsEatMoya()},
        {ST1_PIECE_D_1_10, red._Tomato.IsMoveApple()},
        {ST1_PIECE_D_1_11, red._Apple.IsClearBurgerMachine()},
        {ST1_PIECE_D_1_12, red._Ads02.IsGetApple()},
        {ST1_PIECE_D_2_0, red._Burger.IsLastJudgeFinishd()},
        {ST1_PIECE_D_3_0, red._Burger.IsGetPiece()},
    });
}

SaveData::FldStgDataRed& Saved() {
    return dynamic_cast<SaveData::FldStgDataRed&>(FldStgMapControl::MyInstance()->m_SaveData());
}

}  // namespace FldStg::Red
