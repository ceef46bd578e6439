#include "game/worlds/tutorial/tutorial_map_control.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/step_sounds.h"
#include "game/field/map/field_map.h"
#include "game/field/world_profile.h"
#include "game/worlds/tutorial/attic/attic.h"
#include "game/worlds/tutorial/attic/drawer.h"
#include "game/worlds/tutorial/attic/lamp.h"
#include "game/worlds/tutorial/door_room/box.h"
#include "game/worlds/tutorial/door_room/door.h"
#include "game/worlds/tutorial/door_room/door_room.h"
#include "game/worlds/tutorial/living_room/living_room.h"
#include "game/worlds/tutorial/passage/passage.h"
#include "game/zoom/zoom_content_catalog.h"

namespace FldStg::Tutrial {

namespace {

using namespace Character::FootSE;
using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using Zoom::Content;

constexpr FloatingLIST_I kAreas[] = {
    {eFloatingID::_01, AreaClass<_01::FldStgFloatingCtrl_01>, "root_03_10_bg_tu1", 1},
    {eFloatingID::_02, AreaClass<_02::FldStgFloatingCtrl_02>, "root_03_10_bg_tu2", 2},
    {eFloatingID::_03, AreaClass<_03::FldStgFloatingCtrl_03>, "root_03_10_bg_tu3", 3},
    {eFloatingID::_04, AreaClass<_04::FldStgFloatingCtrl_04>, "root_03_10_bg_tu4", 4},
};
constexpr kvatRsrc::RsrcHieTemplate::eID kPlacesOnMap[] = {
    scn_03_10_tut_map_prf_03_00_icn_map_tu1,
    scn_03_10_tut_map_prf_03_00_icn_map_tu2,
    scn_03_10_tut_map_prf_03_00_icn_map_tu3,
    scn_03_10_tut_map_prf_03_00_icn_map_tu4,
};

constexpr Zoom::ZoomContentParam kCloseUps[] = {
    Content<_02::Zoom_GimmickBox>(stTut_09),
    Content<_02::ZoomContentTutDoor>(stTut_Door),
    Content<_04::Zoom_GimmickLight>(stTut_12),
    Content<_04::Zoom_GimmickDrawer>(stTut_13),
};

constexpr CharaHmnFooSEparam kFootSteps[] = {
    {kStepsOnWoodenFloor, "prf_FieldObjectColliderMapFloor_def"},
    {kStepsOnRug, "prf_FieldObjectColliderMapFloor_rug"},
};

}  // namespace

constinit const WorldProfile FldStgMapControlTutrial::kProfile{
    .items = Item::ItemCatalog::eItemUseStage::stTut,
    .clock_piece = spr1000quedorpcecleartut,
    .entry_movie = StageClear::EntMovPrm{{StageClear::MovPrm::MovType::TimeLine,
                                          kvatRsrc::RsrcWebm::eID::vid101303tut02, prf101303tut02, snd1013bgm03tut02},
                                         true,
                                         false},
    .clear_picture = kvatRsrc::RsrcTemplate::eID::NONE,
};

FldStgMapControlTutrial::FldStgMapControlTutrial(const FldStgMapStartUpPrm& startUpPrm)
    : FldStgMapControl(kAreas, startUpPrm) {
    m_FieldMapCtrl = engine::Make<Common::FieldMap::FldStgFieldMapControl>(
        this, scn0310tutmap, scn_03_10_tut_map_prf_03_10_tut_map, kPlacesOnMap);
    m_PrefBGID = prf0306bgfield;
    m_ScrnEffPrefID = prf0300bgeffmgo;
    m_ScreenEffectType = Game::Common::ScreenEffectManager::eTYPE::STAGE5;
    m_SoundBgmLpID = snd1000bgm00comolgorl;
    m_CharFootSEPrms = kFootSteps;
    m_CloseUps = kCloseUps;
}

FldStgFloatingCtrl_CommonTut::FldStgFloatingCtrl_CommonTut(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    m_EffectPrms = {{prf0302effsparkle, {0.0f, 0.0f, 30.0f}}};
}

}  // namespace FldStg::Tutrial
