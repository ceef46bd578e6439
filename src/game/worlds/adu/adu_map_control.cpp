#include "game/worlds/adu/adu_map_control.h"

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
#include "game/hints/hint_manager.h"
#include "game/worlds/adu/house/box.h"
#include "game/worlds/adu/house/fence.h"
#include "game/worlds/adu/house/house.h"
#include "game/worlds/adu/house/post.h"
#include "game/worlds/adu/house/window.h"
#include "game/zoom/zoom_content_catalog.h"

namespace FldStg::Adu {

namespace {

using namespace Character::FootSE;
using namespace House;
using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using Zoom::Content;

constexpr FloatingLIST_I kAreas[] = {
    {eFloatingID::House, AreaClass<FldStgFloating_House>, "root_03_29_bg_hou", 1},
};
constexpr kvatRsrc::RsrcHieTemplate::eID kPlacesOnMap[] = {scn_03_29_adu_map_prf_03_00_icn_map_adu};

constexpr Zoom::ZoomContentParam kCloseUps[] = {
    Content<ZoomWindow>(stAdu_1),
    Content<ZoomBox>(stAdu_2),
    Content<ZoomPost>(stAdu_3),
    Content<ZoomFence, ZoomFence::Type::A>(stAdu_4_A),
    Content<ZoomFence, ZoomFence::Type::B>(stAdu_4_B),
    Content<ZoomFence, ZoomFence::Type::C>(stAdu_4_C),
    Content<ZoomFence, ZoomFence::Type::D>(stAdu_4_D),
};

constexpr CharaHmnFooSEparam kFootSteps[] = {
    {kStepsOnGround, "prf_FieldObjectColliderMapFloor_def"},
    {kStepsOnLawn, "prf_FieldObjectColliderMapFloor_lawn"},
};

}  // namespace

constinit const WorldProfile FldStgMapControlAdu::kProfile{
    .items = Item::ItemCatalog::eItemUseStage::stAdu,
    .bubbles = SpeechBubble::SpeechBubbleData::eStageID::ST9,
    .clock_piece = spr1000quedorpceclearadu,
    .clear_picture = prf1013cleadu0,
    .end_movie = StageClear::MovPrm{StageClear::MovPrm::MovType::Movie, kvatRsrc::RsrcWebm::eID::vid101303stg09Badu,
                                    kvatRsrc::RsrcTemplate::eID::NONE, snd1013bgm03stg09Badu},
};

FldStgMapControlAdu::FldStgMapControlAdu(const FldStgMapStartUpPrm& startUpPrm) : FldStgMapControl(kAreas, startUpPrm) {
    m_FieldMapCtrl = engine::Make<Common::FieldMap::FldStgFieldMapControl>(
        this, scn0329adumap, scn_03_29_adu_map_prf_03_29_adu_map, kPlacesOnMap);
    m_PrefBGID = prf0329bgfield;
    m_ScrnEffPrefID = prf0300bgeffadu;
    m_ScreenEffectType = Game::Common::ScreenEffectManager::eTYPE::COMMON;
    m_SoundBgmLpID = snd0329bgm00family;
    m_SoundEnvID = snd1000envbird00;
    m_CharFootSEPrms = kFootSteps;
    m_CloseUps = kCloseUps;
}

void FldStgMapControlAdu::UpdateHintStep() {
    using enum Hint::eHINT;
    const FldStgProgressCtrl_House& house = HouseRecord();
    Hint::HintManager::SetSteps({
        {ST9_PIECE_A_1_0, house._PostStatus >= PostStatus::Solved},
        {ST9_PIECE_A_2_0, house._PostStatus >= PostStatus::MarbleGetted},
        {ST9_PIECE_A_3_0, house.m_state >= FldStgProgressCtrl_House::StageState::CrowMoved},
        {ST9_PIECE_A_4_0, house._BoxStatus >= BoxStatus::Solved},
        {ST9_PIECE_A_5_0, house._BoxStatus >= BoxStatus::Getted},
    });
}

}  // namespace FldStg::Adu
