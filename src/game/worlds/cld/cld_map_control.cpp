#include "game/worlds/cld/cld_map_control.h"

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
#include "game/save/stages/cld_stage_data.h"
#include "game/system/stage_id.h"
#include "game/worlds/cld/ad01/ad01.h"
#include "game/worlds/cld/ad02/ad02.h"
#include "game/worlds/cld/child/child.h"
#include "game/worlds/cld/child/hanoi.h"
#include "game/worlds/cld/child/pencils.h"
#include "game/worlds/cld/child/toy_box.h"
#include "game/worlds/cld/cook/bottle.h"
#include "game/worlds/cld/cook/cake_cover.h"
#include "game/worlds/cld/cook/candle_stand.h"
#include "game/worlds/cld/cook/cook.h"
#include "game/worlds/cld/cook/slider_box.h"
#include "game/worlds/cld/entrance/entrance.h"
#include "game/worlds/cld/flower/flower.h"
#include "game/worlds/cld/flower/flower_bed.h"
#include "game/worlds/cld/photo/bird_feeder.h"
#include "game/worlds/cld/photo/photo.h"
#include "game/worlds/cld/photo/photo_set.h"
#include "game/zoom/zoom_content_catalog.h"
#include "game/zoom/zoom_content_door.h"

namespace FldStg::Cld {

namespace {

using namespace Character::FootSE;
using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using Zoom::Content;
using Zoom::eItemID;

constexpr FloatingLIST_I kAreas[] = {
    {eFloatingID::Entrance, AreaClass<Entrance::FldStgFloating_Entrance>, "root_03_90_bg_ent"},
    {eFloatingID::Photo, AreaClass<Photo::FldStgFloating_Photo>, "root_03_27_bg_pho", 1},
    {eFloatingID::Flower, AreaClass<Flower::FldStgFloating_Flower>, "root_03_27_bg_flo", 2},
    {eFloatingID::Cook, AreaClass<Cook::FldStgFloating_Cook>, "root_03_27_bg_cok", 3},
    {eFloatingID::Child, AreaClass<Child::FldStgFloating_Child>, "root_03_27_bg_cld", 4},
    {eFloatingID::Ad1, AreaClass<Ad01::FldStgFloating_Ad01>, "root_03_27_bg_cm1", 5},
    {eFloatingID::Ad2, AreaClass<Ad02::FldStgFloating_Ad02>, "root_03_27_bg_cm2", 6},
};
constexpr kvatRsrc::RsrcHieTemplate::eID kPlacesOnMap[] = {
    scn_03_27_cld_map_prf_03_00_icn_map_pho,  // the hall has no place of its own
    scn_03_27_cld_map_prf_03_00_icn_map_pho, scn_03_27_cld_map_prf_03_00_icn_map_flo,
    scn_03_27_cld_map_prf_03_00_icn_map_cok, scn_03_27_cld_map_prf_03_00_icn_map_cld,
    scn_03_27_cld_map_prf_03_00_icn_map_cm1, scn_03_27_cld_map_prf_03_00_icn_map_cm2,
};

constexpr Zoom::QueDoorData kPictureFrame{
    .prfBase = prf0327quedorbase,
    .prfClear = prf0327quedorpceclear,
    .bgObjID = prf0327quedorbg,
    .pieces = {{
        {eItemID::Cld_PIECE_A, prf0327quedorpceA, scn_03_27_cld_pho_prf_03_27_que_piece_A},
        {eItemID::Cld_PIECE_B, prf0327quedorpceB, scn_03_27_cld_pho_prf_03_27_que_piece_B},
        {eItemID::Cld_PIECE_C, prf0327quedorpceC, scn_03_27_cld_pho_prf_03_27_que_piece_C},
        {eItemID::Cld_PIECE_D, prf0327quedorpceD, scn_03_27_cld_pho_prf_03_27_que_piece_D},
    }},
    .mat = kvatRsrc::RsrcMat::eID::mtl0327quedorpce,
    .record = Zoom::DoorRecordIn<&SaveData::FldStgDataCld::_Photo>,
};

constexpr Zoom::ZoomContentParam kCloseUps[] = {
    Content<Photo::ZoomContentBird>(stCld_1),        Content<Zoom::Clue, prf0327queadvbase>(stCld_3),  // the leaflet
    Content<Photo::ZoomContentTakePicture>(stCld_4), Content<Flower::ZoomContentFlower>(stCld_6),
    Content<Cook::ZoomContentBox>(stCld_7),          Content<Cook::ZoomCandleStick>(stCld_8),
    Content<Cook::ZoomContentTableA>(stCld_9),       Content<Cook::ZoomContentTableB>(stCld_10),
    Content<Child::ZoomContentToy>(stCld_11),        Content<Child::ZoomContentPencil>(stCld_12),
    Content<Child::ZoomContentHanoi>(stCld_13),      Content<Zoom::ZoomContentDoorCommon, &kPictureFrame>(stCld_Door),
};

constexpr CharaHmnFooSEparam kFootSteps[] = {
    {kStepsOnGround, "prf_FieldObjectColliderMapFloor_def"},
    {kStepsOnLawn, "prf_FieldObjectColliderMapFloor_lawn"},
    {kStepsOnRug, "prf_FieldObjectColliderMapFloor_rug"},
    {kStepsOnWoodenFloor, "prf_FieldObjectColliderMapFloor_wood"},
    {kStepsOnGround, "prf_FieldObjectColliderMapFloor_ent_def"},
    {kStepsOnRug, "prf_FieldObjectColliderMapFloor_ent_rug"},
};

}  // namespace

constinit const WorldProfile FldStgMapControlCld::kProfile{
    .items = Item::ItemCatalog::eItemUseStage::stCld,
    .bubbles = SpeechBubble::SpeechBubbleData::eStageID::ST7,
    .clock_piece = spr1000quedorpceclearcld,
    .clear_picture = prf1013clecld0,
    .end_movie = StageClear::MovPrm{StageClear::MovPrm::MovType::Movie, kvatRsrc::RsrcWebm::eID::vid101303stg07Bcld,
                                    kvatRsrc::RsrcTemplate::eID::NONE, snd1013bgm03stg07Bcld},
};

FldStgMapControlCld::FldStgMapControlCld(const FldStgMapStartUpPrm& startUpPrm) : FldStgMapControl(kAreas, startUpPrm) {
    m_FieldMapCtrl = engine::Make<Common::FieldMap::FldStgFieldMapControl>(
        this, scn0327cldmap, scn_03_27_cld_map_prf_03_27_cld_map, kPlacesOnMap);
    m_PrefBGID = prf0327bgfield;
    m_ScrnEffPrefID = prf0300bgeffcld;
    m_ScreenEffectType = Game::Common::ScreenEffectManager::eTYPE::COMMON;
    m_SoundBgmIntroID = snd0327bgm00celebratein;
    m_SoundBgmLpID = snd0327bgm01celebratelp;
    m_CharFootSEPrms = kFootSteps;
    m_CloseUps = kCloseUps;
}

void FldStgMapControlCld::_LocalRegistCollectResources() {
    for (const eItemID bell : {eItemID::Red_BELL, eItemID::Yel_BELL, eItemID::Grn_BELL}) {
        ReqAddItemResources(bell);
    }
    scr_CharaHmnCldControl::ReqAddResources(this);
    ReqAddLoadResource(snd1000mepupnakama);
}

}  // namespace FldStg::Cld
