#include "game/worlds/fnl/fnl_map_control.h"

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
#include "game/items/bar/item_selector.h"
#include "game/items/item_inventory_manager.h"
#include "game/save/stages/fnl_stage_data.h"
#include "game/system/stage_id.h"
#include "game/worlds/fnl/album/album_rooms.h"
#include "game/worlds/fnl/album/key_hole.h"
#include "game/worlds/fnl/container/container.h"
#include "game/worlds/fnl/container/pole.h"
#include "game/worlds/fnl/container/ring_lock.h"
#include "game/worlds/fnl/entrance/entrance.h"
#include "game/worlds/fnl/final/final.h"
#include "game/worlds/fnl/home/album.h"
#include "game/worlds/fnl/home/cat_bell.h"
#include "game/worlds/fnl/home/fence.h"
#include "game/worlds/fnl/home/grandfathers_house.h"
#include "game/worlds/fnl/home/home.h"
#include "game/worlds/fnl/into_water/into_water.h"
#include "game/worlds/fnl/into_water/net.h"
#include "game/worlds/fnl/rail_car/diorama.h"
#include "game/worlds/fnl/rail_car/rail_car.h"
#include "game/worlds/fnl/rail_car/ring_lock_hint.h"
#include "game/worlds/fnl/river/electric_box.h"
#include "game/worlds/fnl/river/river.h"
#include "game/worlds/fnl/river/tackle_box.h"
#include "game/zoom/zoom_content_catalog.h"
#include "game/zoom/zoom_content_door.h"

namespace FldStg::Fnl {

namespace {

using namespace Character::FootSE;
using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using Zoom::Clue, Zoom::Content, Zoom::eItemID;
using Area = eFloatingID;

constexpr FloatingLIST_I kAreas[] = {
    {Area::Entrance, AreaClass<Entrance::FldStgFloating_Entrance>, "root_03_90_bg_ent", -1},
    {Area::AlbumA, AreaClass<Album::FldStgFloating_AlbumA>, "root_03_31_bg_ala", 1},
    {Area::AlbumB, AreaClass<Album::FldStgFloating_AlbumB>, "root_03_31_bg_alb", 2},
    {Area::AlbumC, AreaClass<Album::FldStgFloating_AlbumC>, "root_03_31_bg_alc", 3},
    {Area::AlbumD, AreaClass<Album::FldStgFloating_AlbumD>, "root_03_31_bg_ald", 4},
    {Area::RailCar, AreaClass<RailCar::FldStgFloating_RailCar>, "root_03_31_bg_trc", 5},
    {Area::Home, AreaClass<Home::FldStgFloating_Home>, "root_03_31_bg_hom", 6},
    {Area::River, AreaClass<River::FldStgFloating_River>, "root_03_31_bg_mst", 7},
    {Area::Container, AreaClass<Container::FldStgFloating_Container>, "root_03_31_bg_ctn", 8},
    {Area::IntoWater, AreaClass<IntoWater::FldStgFloating_IntoWater>, "root_03_31_bg_uwt", 9},
    {Area::Final, AreaClass<Final::FldStgFloating_Final>, "root_03_31_bg_fnl", -1},
};

constexpr kvatRsrc::RsrcHieTemplate::eID kPlacesOnMap[] = {
    kvatRsrc::RsrcHieTemplate::eID::NONE,    scn_03_31_fnl_map_prf_03_00_icn_map_ala,
    scn_03_31_fnl_map_prf_03_00_icn_map_alb, scn_03_31_fnl_map_prf_03_00_icn_map_alc,
    scn_03_31_fnl_map_prf_03_00_icn_map_ald, scn_03_31_fnl_map_prf_03_00_icn_map_trc,
    scn_03_31_fnl_map_prf_03_00_icn_map_hom, scn_03_31_fnl_map_prf_03_00_icn_map_mst,
    scn_03_31_fnl_map_prf_03_00_icn_map_ctn, scn_03_31_fnl_map_prf_03_00_icn_map_uwt,
};

constexpr Zoom::QueDoorData kDoor = {
    .prfBase = prf0331quedorbase,
    .prfClear = prf0331quedorpceclear,
    .pieces = {{
        {eItemID::Fnl_PIECE_A, prf0331quedorpceA, scn_03_31_fnl_fnl_prf_03_31_que_piece_A},
        {eItemID::Fnl_PIECE_B, prf0331quedorpceB, scn_03_31_fnl_fnl_prf_03_31_que_piece_B},
        {eItemID::Fnl_PIECE_C, prf0331quedorpceC, scn_03_31_fnl_fnl_prf_03_31_que_piece_C},
        {eItemID::Fnl_PIECE_D, prf0331quedorpceD, scn_03_31_fnl_fnl_prf_03_31_que_piece_D},
    }},
    .mat = kvatRsrc::RsrcMat::eID::mtl0331quedorpce,
    .record = Zoom::DoorRecordIn<&SaveData::FldStgDataFnl::_Final>,
};

constexpr Zoom::ZoomContentParam kCloseUps[] = {
    Content<Album::ZoomGateKeyHole, Album::ZoomGateKeyHole::Type::A>(stFnl_1_A),
    Content<Album::ZoomGateKeyHole, Album::ZoomGateKeyHole::Type::B>(stFnl_1_B),
    Content<Album::ZoomGateKeyHole, Album::ZoomGateKeyHole::Type::C>(stFnl_1_C),
    Content<Album::ZoomGateKeyHoleD>(stFnl_1_D),
    Content<Clue, prf0331quediohnt01>(stFnl_2),
    Content<RailCar::ZoomDioramaHint02>(stFnl_3),
    Content<RailCar::ZoomDiorama>(stFnl_4),
    Content<RailCar::ZoomRingLockHint>(stFnl_5),
    Content<Home::ZoomFence>(stFnl_6),
    Content<Home::ZoomCatBell>(stFnl_7),
    Content<Home::ZoomGrandFathersHouse>(stFnl_8),
    Content<Home::ZoomAlbum>(stFnl_9),
    Content<River::ZoomTackleBox>(stFnl_10),
    Content<River::ZoomElectricBox>(stFnl_11),
    Content<Container::ZoomRingLock>(stFnl_12),
    Content<Container::ZoomPole>(stFnl_13),
    Content<Clue, prf0331queboxhnt>(stFnl_14),
    Content<IntoWater::ZoomNet>(stFnl_15),
    Content<Zoom::ZoomContentDoorCommon, &kDoor>(stFnlDoor),
};

constexpr StepSound kGrandfathersSteps[] = {snd0330sefotchrgf301a, snd0330sefotchrgf301a, snd0330sefotchrgf301a,
                                            snd0330sefotchrgf301a};
constexpr CharaHmnFooSEparam kFootSteps[] = {
    {kStepsOnGround, "prf_FieldObjectColliderMapFloor_def"},
    {kGrandfathersSteps, "prf_FieldObjectColliderMapFloor_gf"},
    {kStepsOnGround, "prf_FieldObjectColliderMapFloor_ent_def"},
    {kStepsOnRug, "prf_FieldObjectColliderMapFloor_ent_rug"},
};

}  // namespace

constinit const WorldProfile FldStgMapControlFnl::kProfile{
    .items = Item::ItemCatalog::eItemUseStage::stFnl,
    .bubbles = SpeechBubble::SpeechBubbleData::eStageID::ST11,
    .clock_piece = spr1000quedorpceclearfnl,
    .entry_movie =
        StageClear::EntMovPrm{{StageClear::MovPrm::MovType::Movie, kvatRsrc::RsrcWebm::eID::vid101303stg11Bfnl,
                               kvatRsrc::RsrcTemplate::eID::NONE, snd1013bgm03stg11Bfnl},
                              false,
                              true},
    .clear_picture = kvatRsrc::RsrcTemplate::eID::NONE,
};

FldStgMapControlFnl::FldStgMapControlFnl(const FldStgMapStartUpPrm& startUpPrm)
    : FldStgWaterBluCat(kAreas, startUpPrm) {
    m_FieldMapCtrl = engine::Make<Common::FieldMap::FldStgFieldMapControl>(
        this, scn0331fnlmap, scn_03_31_fnl_map_prf_03_31_fnl_map, kPlacesOnMap);
    m_PrefBGID = prf0331bgfield01;
    m_ScrnEffPrefID = prf0300bgeffmgo;
    m_ScreenEffectType = Game::Common::ScreenEffectManager::eTYPE::COMMON;
    m_SoundBgmLpID = snd0331bgm00album;
    m_CharFootSEPrms = kFootSteps;
    m_CloseUps = kCloseUps;
}

void FldStgMapControlFnl::_LocalRegistCollectResources() {
    for (const eItemID bell : {eItemID::Red_BELL, eItemID::Yel_BELL, eItemID::Grn_BELL, eItemID::Blu_BELL}) {
        ReqAddItemResources(bell);
    }
    scr_CharaHmnOldGfControl::ReqAddResources(this);
    scr_CharaAlianControl::ReqAddResources(this);
    FldStgWaterBluCat::_LocalRegistCollectResources();
}

void FldStgMapControlFnl::_LocalLoadedAfterSetting() {
    FldStgWaterBluCat::_LocalLoadedAfterSetting();
    CreateGirl();
}

void FldStgMapControlFnl::ReqChangeControlTargetCharaGf() {
    _ReqDeleteControlTargetChara();
    _ReqDeleteControlTargetPartner();
    scr_CharaHmnOldGfControl* grandfather = scr_CharaHmnOldGfControl::_Instantiate();
    grandfather->m_isWalk = true;
    SetUpPlayer(grandfather);
}

void FldStgMapControlFnl::RequestItemSelector_ReOpen() {
    namespace Inventory = Item::ItemInventoryManager;
    Item::ItemSelector& bar = Item::ItemSelector::GetInstance();
    bar.Close();
    Inventory::ClearInventoryList(Inventory::eItemManageTag::PRIMARY);
    bar.Open(Inventory::GetInventoryList());
}

void FldStgMapControlFnl::AlbumBgmChange() {
    AreaAs<Album::FldStgFloating_AlbumC>(Area::AlbumC).ChangeBGM();
}

}  // namespace FldStg::Fnl
