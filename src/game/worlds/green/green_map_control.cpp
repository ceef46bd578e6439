#include "game/worlds/green/green_map_control.h"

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
#include "game/save/stages/green_stage_data.h"
#include "game/worlds/green/alter/altar.h"
#include "game/worlds/green/alter/alter.h"
#include "game/worlds/green/alter/street_vendor.h"
#include "game/worlds/green/common/paw_machine.h"
#include "game/worlds/green/fortune/fortune.h"
#include "game/worlds/green/fortune/picture_frame.h"
#include "game/worlds/green/fortune/reconciliation_movie.h"
#include "game/worlds/green/fortune/sphere.h"
#include "game/worlds/green/fortune/turntable.h"
#include "game/worlds/green/gate/centre_machine.h"
#include "game/worlds/green/gate/gate.h"
#include "game/worlds/green/market/markets.h"
#include "game/worlds/green/monkey/hex_maze.h"
#include "game/worlds/green/monkey/monkey.h"
#include "game/worlds/green/shadow_pict/demonstration.h"
#include "game/worlds/green/shadow_pict/shadow_pict.h"
#include "game/worlds/green/shadow_pict/shadow_picture.h"
#include "game/worlds/green/wall_paint/bird_statue.h"
#include "game/worlds/green/wall_paint/wall_paint.h"
#include "game/zoom/zoom_content_catalog.h"
#include "game/zoom/zoom_content_door.h"

namespace FldStg::Green {

namespace {

using namespace Character::FootSE;
using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using Cat = Character::Cat::scr_CharaCatGreControl;
using Hint::HintManager::SetSteps;
using Zoom::Content, Zoom::eItemID;

// clang-format off
constexpr FloatingLIST_I kAreas[] = {
    {eFloatingID::Alter,      AreaClass<Alter::FldStgFloatingCtrl_Alter>,           "root_03_05_bg_sai",   1},
    {eFloatingID::WallPaint,  AreaClass<WallPaint::FldStgFloatingCtrl_WallPaint>,   "root_03_05_gre_hkg",  5},
    {eFloatingID::Monkey,     AreaClass<Monkey::FldStgFloatingCtrl_Monkey>,         "root_03_05_gre_sar",  2},
    {eFloatingID::ShadowPict, AreaClass<ShadowPict::FldStgFloatingCtrl_ShadowPict>, "root_03_05_gre_sde",  3},
    {eFloatingID::MarketL,    AreaClass<Market::FldStgFloatingCtrl_MarketL>,        "root_03_05_bg_mar_l", 6},
    {eFloatingID::MarketR,    AreaClass<Market::FldStgFloatingCtrl_MarketR>,        "root_03_05_bg_mar_r", 4},
    {eFloatingID::Gate,       AreaClass<Gate::FldStgFloatingCtrl_Gate>,             "root_03_05_bg_mon",   7},
    {eFloatingID::Fortune,    AreaClass<Fortune::FldStgFloatingCtrl_Fortune>,       "root_03_05_gre_ura",  8},
};
// clang-format on
constexpr kvatRsrc::RsrcHieTemplate::eID kPlacesOnMap[] = {
    scn_03_05_gre_map_prf_03_00_icn_map_sai,   scn_03_05_gre_map_prf_03_00_icn_map_hkg,
    scn_03_05_gre_map_prf_03_00_icn_map_sar,   scn_03_05_gre_map_prf_03_00_icn_map_sde,
    scn_03_05_gre_map_prf_03_00_icn_map_mar_l, scn_03_05_gre_map_prf_03_00_icn_map_mar_r,
    scn_03_05_gre_map_prf_03_00_icn_map_mon,   scn_03_05_gre_map_prf_03_00_icn_map_ura,
};

constexpr Zoom::QueDoorData kDoor{
    .prfBase = prf0305quedorbase,
    .prfClear = prf0305quedorpceclear,
    .pieces = {{
        {eItemID::Grn_PIECE_A, prf0305quedorpceA, scn_03_05_gre_ura_prf_03_05_que_piece_A},
        {eItemID::Grn_PIECE_B, prf0305quedorpceB, scn_03_05_gre_ura_prf_03_05_que_piece_B},
        {eItemID::Grn_PIECE_C, prf0305quedorpceC, scn_03_05_gre_ura_prf_03_05_que_piece_C},
        {eItemID::Grn_PIECE_D, prf0305quedorpceD, scn_03_05_gre_ura_prf_03_05_que_piece_D},
    }},
    .mat = kvatRsrc::RsrcMat::eID::mtl0305quedorpce,
    .record = Zoom::DoorRecordIn<&SaveData::FldStgDataGreen::_FldStgGrnGimickDoor>,
};

constexpr Zoom::ZoomContentParam kCloseUps[] = {
    Content<Alter::ZoomStreetVendorCtrl>(stGrn_3),
    Content<Alter::ZoomAltar, Alter::ZoomAltar::Side::Left>(stGrn_5_1),
    Content<Alter::ZoomAltar, Alter::ZoomAltar::Side::Right>(stGrn_5_2),
    Content<ZoomPawMachine, PawMachineKind::Center>(stGrn_5_3),
    Content<Zoom::Clue, prf0305quehkgbase>(stGrn_9_1),
    Content<WallPaint::ZoomBirdStatueCtrl>(stGrn_9_2),
    Content<ZoomPawMachine, PawMachineKind::Left>(stGrn_10),
    Content<Monkey::Zoom_GimmickMaze>(stGrn_14),
    Content<ZoomPawMachine, PawMachineKind::Right>(stGrn_18),
    Content<ShadowPict::ZoomDemoMovieCtrl>(stGrn_19),
    Content<ShadowPict::ZoomShadowPictureCtrl>(stGrn_20),
    Content<Zoom::Clue, prf0305quegatbase>(stGrn_24),
    Content<Gate::Zoom_GimmickCenterMachine>(stGrn_26),
    Content<Fortune::ZoomSphereCtrl>(stGrn_29),
    Content<Fortune::ZoomTurntableCtrl>(stGrn_30),
    Content<Fortune::ZoomFrameCtrl>(stGrn_31),
    Content<Fortune::ZoomNakanaoriMovieCtrl>(stGrn_32),
    Content<Zoom::ZoomContentDoorCommon, &kDoor>(stGrn_Door),
};

constexpr CharaHmnFooSEparam kFootSteps[] = {
    {kStepsOnGround, "prf_FieldObjectColliderMapFloor_def"},
    {kStepsOnRug, "prf_FieldObjectColliderMapFloor_rug"},
};

using enum Hint::eHINT;

void UpdateHintStepPieceA(const FldStgProgressCtrl_Alter& alter) {
    SetSteps({
        {ST4_PIECE_A_1_0, alter.IsCatJoin()},
        {ST4_PIECE_A_2_0, alter.IsUseMagicCircle()},
        {ST4_PIECE_A_3_1, alter.altarLeftSteps >= AltarSteps::GetItem && alter.altarRightSteps >= AltarSteps::GetItem},
        {ST4_PIECE_A_3_2, alter.isFinishAltarLeft()},
        {ST4_PIECE_A_3_3, alter.isFinishAltarRight()},
        {ST4_PIECE_A_3_4, alter.IsSucPawMachine()},
        {ST4_PIECE_A_4_0, alter.IsGetPiece()},
    });
}

void UpdateHintStepPieceB(const FldStgProgressCtrl_WallPaint& wall, const FldStgProgressCtrl_MarketL& market) {
    SetSteps({
        {ST4_PIECE_B_1_1, wall.isBirdBtnB},
        {ST4_PIECE_B_1_2, wall.isBirdBtnC},
        {ST4_PIECE_B_1_3, wall.isBirdBtnA},
        {ST4_PIECE_B_2_0, wall.useAllBirdBtn},
        {ST4_PIECE_B_3_0, wall.birdStatueState >= BirdStatueState::GetItem},
        {ST4_PIECE_B_4_0, wall.birdStatueState == BirdStatueState::Finish},
        {ST4_PIECE_B_5_0, wall.pawMachineState == PawMachineState::Finish},
        {ST4_PIECE_B_6_0, market.IsUseMagicCircle()},
        {ST4_PIECE_B_7_0, market.IsGetParts()},
        {ST4_PIECE_B_8_0, market.IsSetLever()},
        {ST4_PIECE_B_9_0, market.IsGetPiece()},
    });
}

void UpdateHintStepPieceC(const FldStgMapProgressControlGreen& town) {
    SetSteps({
        {ST4_PIECE_C_1_0, town._Monkey.IsClearMaze()},
        {ST4_PIECE_C_2_0, town._Monkey.IsGetMonkey()},
        {ST4_PIECE_C_3_0, town._Monkey.IsGiveMonkey()},
        {ST4_PIECE_C_4_0, town._Alter.isGiveBanana},
        {ST4_PIECE_C_5_0, town._Monkey.IsGiveTicket()},
        {ST4_PIECE_C_6_0, town._ShadowPict.GetIsSucShadowPicture()},
        {ST4_PIECE_C_7_0, town._ShadowPict.isGetPawBtn},
        {ST4_PIECE_C_8_0, town._Monkey.IsClearPaw()},
        {ST4_PIECE_C_9_0, town._MarketR.IsSetPlant()},
        {ST4_PIECE_C_10_0, town._MarketR.IsGetParts()},
        {ST4_PIECE_C_11_0, town._MarketR.IsSetLever()},
        {ST4_PIECE_C_12_0, town._MarketR.IsGetPiece()},
    });
}

void UpdateHintStepPieceD(const FldStgMapProgressControlGreen& town) {
    const FldStgProgressCtrl_Fortune& fortune = town._Fortune;
    SetSteps({
        {ST4_PIECE_D_1_1, town._WallPaint.isGetMango},
        {ST4_PIECE_D_1_2, town._Alter.isGiveMango},
        {ST4_PIECE_D_1_3, town._Monkey.isGetElePartsRA},
        {ST4_PIECE_D_1_4, town._Gate.isGetPartsRB},
        {ST4_PIECE_D_1_5, town._Gate.IsOpenCenter()},
        {ST4_PIECE_D_1_6, town._Gate.IsOpenGate()},
        {ST4_PIECE_D_2_1, fortune.isGetFrame_lt},
        {ST4_PIECE_D_2_2, fortune.isGetFrame_rt},
        {ST4_PIECE_D_2_3, fortune.isGetFrame_lb},
        {ST4_PIECE_D_2_4, fortune.isSucTurntable},
        {ST4_PIECE_D_3_0, fortune.IsSetAllFrame()},
        {ST4_PIECE_D_4_0, fortune.isGetPieceD},
        {ST4_PIECE_D_5_0, fortune.IsFinishSucZoomFrame()},
    });
}

}  // namespace

constinit const WorldProfile FldStgMapControlGreen::kProfile{
    .items = Item::ItemCatalog::eItemUseStage::stGrn,
    .bubbles = SpeechBubble::SpeechBubbleData::eStageID::ST4,
    .clear_picture = prf1013clegre0,
};

FldStgMapControlGreen::FldStgMapControlGreen(const FldStgMapStartUpPrm& startUpPrm)
    : FldStgMapControl(kAreas, startUpPrm) {
    m_FieldMapCtrl = engine::Make<Common::FieldMap::FldStgFieldMapControl>(
        this, scn0305gremap, scn_03_05_gre_map_prf_03_05_gre_map, kPlacesOnMap);
    m_PrefBGID = prf0305bgfield;
    m_ScrnEffPrefID = prf0300bgeffgre;
    m_ScreenEffectType = Game::Common::ScreenEffectManager::eTYPE::STAGE4;
    m_SoundBgmLpID = snd0305bgm00fortune;
    m_CharFootSEPrms = kFootSteps;
    m_CloseUps = kCloseUps;
}

void FldStgMapControlGreen::_LocalRegistCollectResources() {
    Cat::ReqAddResources(this);
    scr_CharaHmnGrnControl::ReqAddResources(this);
}

void FldStgMapControlGreen::_LocalLoadedAfterSetting() {
    CreateGirl();
    SetUpPartner(Cat::_Instantiate());
}

void FldStgMapControlGreen::UpdateHintStep() {
    UpdateHintStepPieceA(Progress()._Alter);
    UpdateHintStepPieceB(Progress()._WallPaint, Progress()._MarketL);
    UpdateHintStepPieceC(Progress());
    UpdateHintStepPieceD(Progress());
}

}  // namespace FldStg::Green
