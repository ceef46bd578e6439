#include "game/worlds/yng/yng_map_control.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/world_people.h"
#include "game/characters/step_sounds.h"
#include "game/field/map/field_map.h"
#include "game/field/world_profile.h"
#include "game/save/stages/yng_stage_data.h"
#include "game/system/stage_id.h"
#include "game/worlds/yng/egypt/egypt.h"
#include "game/worlds/yng/egypt/pyramid_wall.h"
#include "game/worlds/yng/egypt/sphinx_panels.h"
#include "game/worlds/yng/entrance/entrance.h"
#include "game/worlds/yng/itsuku/itsuku.h"
#include "game/worlds/yng/itsuku/padlock.h"
#include "game/worlds/yng/itsuku/paper_lantern.h"
#include "game/worlds/yng/itsuku/stone_lantern.h"
#include "game/worlds/yng/nether/gears.h"
#include "game/worlds/yng/nether/nether.h"
#include "game/worlds/yng/outlook/outlook.h"
#include "game/worlds/yng/outlook/popcorn.h"
#include "game/worlds/yng/paris/card_reader.h"
#include "game/worlds/yng/paris/paris.h"
#include "game/worlds/yng/stairs/camera.h"
#include "game/worlds/yng/stairs/stairs.h"
#include "game/worlds/yng/under_water/under_water.h"
#include "game/worlds/yng/venice/sluice_gate.h"
#include "game/worlds/yng/venice/telescope.h"
#include "game/worlds/yng/venice/venice.h"
#include "game/zoom/zoom_content_catalog.h"
#include "game/zoom/zoom_content_door.h"

namespace FldStg::Yng {

namespace {

using namespace Character::FootSE;
using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using Itsuku::ZoomStoneLantern;
using Zoom::Clue, Zoom::Content, Zoom::eItemID;

constexpr FloatingLIST_I kAreas[] = {
    {eFloatingID::Entrance, AreaClass<Entrance::FldStgFloating_Entrance>, "root_03_90_bg_ent", -1},
    {eFloatingID::Paris, AreaClass<Paris::FldStgFloating_Paris>, "root_03_28_bg_prs", 1},
    {eFloatingID::Itsuku, AreaClass<Itsuku::FldStgFloating_Itsuku>, "root_03_28_bg_itk", 2},
    {eFloatingID::Venice, AreaClass<Venice::FldStgFloating_Venice>, "root_03_28_bg_ven", 3},
    {eFloatingID::Nether, AreaClass<Nether::FldStgFloating_Nether>, "root_03_28_bg_ned", 4},
    {eFloatingID::Egypt, AreaClass<Egypt::FldStgFloating_Egypt>, "root_03_28_bg_egy", 5},
    {eFloatingID::UnderWater, AreaClass<UnderWater::FldStgFloating_UnderWater>, "root_03_28_bg_udw", 6},
    {eFloatingID::Stairs, AreaClass<Stairs::FldStgFloating_Stairs>, "root_03_28_bg_stp", 7},
    {eFloatingID::Outlook, AreaClass<Outlook::FldStgFloating_Outlook>, "root_03_28_bg_obs", 8},
};
constexpr kvatRsrc::RsrcHieTemplate::eID kPlacesOnMap[] = {
    kvatRsrc::RsrcHieTemplate::eID::NONE,  // the hall
    scn_03_28_yng_map_prf_03_00_icn_map_par,
    scn_03_28_yng_map_prf_03_00_icn_map_itk,
    scn_03_28_yng_map_prf_03_00_icn_map_ven,
    scn_03_28_yng_map_prf_03_00_icn_map_ned,
    scn_03_28_yng_map_prf_03_00_icn_map_egy,
    scn_03_28_yng_map_prf_03_00_icn_map_udw,
    scn_03_28_yng_map_prf_03_00_icn_map_sta,
    scn_03_28_yng_map_prf_03_00_icn_map_obs,
};

constexpr Zoom::QueDoorData kPictureFrame{
    .prfBase = prf0328quedorbase,
    .prfClear = prf0328quedorpceclear,
    .bgObjID = prf0328quedorbg,
    .pieces = {{
        {eItemID::Yng_PIECE_A, prf0328quedorpceA, scn_03_28_yng_obs_prf_03_28_que_piece_A},
        {eItemID::Yng_PIECE_B, prf0328quedorpceB, scn_03_28_yng_obs_prf_03_28_que_piece_B},
        {eItemID::Yng_PIECE_C, prf0328quedorpceC, scn_03_28_yng_obs_prf_03_28_que_piece_C},
        {eItemID::Yng_PIECE_D, prf0328quedorpceD, scn_03_28_yng_obs_prf_03_28_que_piece_D},
    }},
    .mat = kvatRsrc::RsrcMat::eID::mtl0328quedorpce,
    .record = Zoom::DoorRecordIn<&SaveData::FldStgDataYng::_Outlook>,
};

constexpr Zoom::ZoomContentParam kCloseUps[] = {
    Content<Venice::ZoomTelescope>(stYng_1),
    Content<Venice::ZoomSluiceGate>(stYng_2),
    Content<Itsuku::ZoomLock>(stYng_3),
    Content<ZoomStoneLantern, ZoomStoneLantern::Type::A>(stYng_4_A),
    Content<ZoomStoneLantern, ZoomStoneLantern::Type::B>(stYng_4_B),
    Content<ZoomStoneLantern, ZoomStoneLantern::Type::C>(stYng_4_C),
    Content<ZoomStoneLantern, ZoomStoneLantern::Type::D>(stYng_4_D),
    Content<ZoomStoneLantern, ZoomStoneLantern::Type::E>(stYng_4_E),
    Content<Itsuku::ZoomPaperLantern>(stYng_5),
    Content<Paris::ZoomContentStopGate>(stYng_6),
    Content<Paris::ZoomContentGaiGate>(stYng_7),
    Content<Clue, prf0328quewlnbase, prf0328quewlnmain, prf0328quewlnanm, prf0328quewlnwater>(stYng_8),  // the blocks
    Content<Clue, prf0328quegrAbase>(stYng_9),                                                           // the sphinx
    Content<Egypt::ZoomSphinx>(stYng_10),
    Content<Clue, prf0328quegrBbase>(stYng_11),  // the pyramid
    Content<Egypt::ZoomPyramid>(stYng_12),
    Content<Clue, prf0328quesbdbase>(stYng_13),  // the gears
    Content<Nether::ZoomContentGear>(stYng_14),
    Content<Clue, prf0328quepstbase>(stYng_15),  // the popcorn
    Content<Outlook::ZoomPopcorn>(stYng_16),
    Content<Stairs::ZoomCamera>(stYng_17),
    Content<Zoom::ZoomContentDoorCommon, &kPictureFrame>(stYng_Door),
};

constexpr CharaHmnFooSEparam kFootSteps[] = {
    {kStepsOnGround, "prf_FieldObjectColliderMapFloor_def"},
    {kStepsOnGround, "prf_FieldObjectColliderMapFloor_pave"},
    {kStepsOnLawn, "prf_FieldObjectColliderMapFloor_lawn"},
    {kStepsOnDirt, "prf_FieldObjectColliderMapFloor_dirt"},
    {kStepsOnBridge, "prf_FieldObjectColliderMapFloor_wood"},
    {kStepsOnWetConcrete, "prf_FieldObjectColliderMapFloor_udw"},
    {kStepsOnWetConcrete, "prf_FieldObjectColliderMapFloor_udw_dirt"},
    {kStepsOnGround, "prf_FieldObjectColliderMapFloor_ent_def"},
    {kStepsOnRug, "prf_FieldObjectColliderMapFloor_ent_rug"},
};

}  // namespace

constinit const WorldProfile FldStgMapControlYng::kProfile{
    .items = Item::ItemCatalog::eItemUseStage::stYng,
    .bubbles = SpeechBubble::SpeechBubbleData::eStageID::ST8,
    .clock_piece = spr1000quedorpceclearyng,
    .clear_picture = prf1013cleyng0,
    .end_movie = StageClear::MovPrm{StageClear::MovPrm::MovType::Movie, kvatRsrc::RsrcWebm::eID::vid101303stg08Byng,
                                    kvatRsrc::RsrcTemplate::eID::NONE, snd1013bgm03stg08Byng},
};

FldStgMapControlYng::FldStgMapControlYng(const FldStgMapStartUpPrm& startUpPrm)
    : FldStgWaterBluCat(kAreas, startUpPrm) {
    m_FieldMapCtrl = engine::Make<Common::FieldMap::FldStgFieldMapControl>(
        this, scn0328yngmap, scn_03_28_yng_map_prf_03_28_yng_map, kPlacesOnMap);
    m_PrefBGID = prf0328bgfield01;
    m_ScrnEffPrefID = prf0300bgeffyng;
    m_ScreenEffectType = Game::Common::ScreenEffectManager::eTYPE::STAGE8;
    m_SoundBgmLpID = snd0328bgm00travel;
    m_CharFootSEPrms = kFootSteps;
    m_CloseUps = kCloseUps;
}

void FldStgMapControlYng::_LocalRegistCollectResources() {
    FldStgWaterBluCat::_LocalRegistCollectResources();
    ReqAddItemResources(eItemID::Blu_BELL);
    scr_CharaHmnYngGfControl::ReqAddResources(this);
    scr_CharaHmnYngGmControl::ReqAddResources(this);
    ReqAddLoadResource(snd1000seitmmoves);
}

void FldStgMapControlYng::_LocalLoadedAfterSetting() {
    FldStgWaterBluCat::_LocalLoadedAfterSetting();
    CreateGirl();
}

}  // namespace FldStg::Yng
