#include "game/worlds/mago/mago_map_control.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/baby.h"
#include "game/characters/cast/girl.h"
#include "game/characters/cast/world_people.h"
#include "game/characters/step_sounds.h"
#include "game/field/map/field_map.h"
#include "game/field/world_profile.h"
#include "game/hints/hint_manager.h"
#include "game/items/bar/item_selector.h"
#include "game/items/item_inventory_manager.h"
#include "game/save/stages/mago_stage_data.h"
#include "game/system/sound/sound_manager.h"
#include "game/worlds/mago/common/music.h"
#include "game/worlds/mago/common/wall_hole.h"
#include "game/worlds/mago/corridors/corridors.h"
#include "game/worlds/mago/father/camera.h"
#include "game/worlds/mago/father/father.h"
#include "game/worlds/mago/father/journal.h"
#include "game/worlds/mago/father/photo_desk.h"
#include "game/worlds/mago/living/living.h"
#include "game/worlds/mago/living/photos/wall_picture_zoom.h"
#include "game/worlds/mago/living/television/remote_control.h"
#include "game/worlds/mago/living/toys/alarm_clock.h"
#include "game/worlds/mago/living/toys/educational_toy.h"
#include "game/worlds/mago/living/toys/music_box.h"
#include "game/worlds/mago/mago_room/discs.h"
#include "game/worlds/mago/mago_room/mago_room.h"
#include "game/worlds/mago/mago_room/mirror.h"
#include "game/worlds/mago/mother/drawer.h"
#include "game/worlds/mago/mother/dresser.h"
#include "game/worlds/mago/mother/mother.h"
#include "game/worlds/mago/mother/sewing_box.h"
#include "game/worlds/mago/side_rooms/side_rooms.h"
#include "game/zoom/zoom_content_catalog.h"
#include "game/zoom/zoom_content_door.h"

namespace FldStg::Mago {

namespace {

using namespace Character::Baby;
using namespace Character::FootSE;
using namespace Character::Human;
using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using Common::FieldMap::FldStgFieldMapControl;
using Hint::HintManager::SetSteps;
using Zoom::Content;
using Zoom::eItemID;

constexpr FloatingLIST_I kAreas[] = {
    {eFloatingID::Mother, AreaClass<Mother::FldStgFloatingCtrl_Mother>, "root_03_06_bg_mom", 1},
    {eFloatingID::Father, AreaClass<Father::FldStgFloatingCtrl_Father>, "root_03_06_bg_fat", 2},
    {eFloatingID::Rouka01, AreaClass<FldStgFloatingCtrl_Roka01>, "root_03_06_bg_rou_1", 4},
    {eFloatingID::Living, AreaClass<Living::FldStgFloatingCtrl_Living>, "root_03_06_bg_lvn", 5},
    {eFloatingID::Rouka02, AreaClass<FldStgFloatingCtrl_Roka02>, "root_03_06_bg_rou_2", 7},
    {eFloatingID::Mago, AreaClass<MagoRoom::FldStgFloatingCtrl_Mago>, "root_03_06_bg_mgo", 8},
    {eFloatingID::Ad01, AreaClass<FldStgFloatingCtrl_Ad01>, "root_03_06_bg_cm1", 3},
    {eFloatingID::Ad02, AreaClass<FldStgFloatingCtrl_Ad02>, "root_03_06_bg_cm2", 6},
};
constexpr kvatRsrc::RsrcHieTemplate::eID kPlacesOnMap[] = {
    scn_03_06_mgo_map_prf_03_00_icn_map_mom,   scn_03_06_mgo_map_prf_03_00_icn_map_fat,
    scn_03_06_mgo_map_prf_03_00_icn_map_rou_1, scn_03_06_mgo_map_prf_03_00_icn_map_lvn,
    scn_03_06_mgo_map_prf_03_00_icn_map_rou_2, scn_03_06_mgo_map_prf_03_00_icn_map_mgo,
    scn_03_06_mgo_map_prf_03_00_icn_map_cm1,   scn_03_06_mgo_map_prf_03_00_icn_map_cm2,
};

constexpr WallHoleInfo kMothersWall{spr0306quewalbasemom, prf0306quewalpceA, eItemID::Mgo_KEY_A};
constexpr WallHoleInfo kFathersWall{spr0306quewalbasefat, prf0306quewalpceB, eItemID::Mgo_KEY_B};
constexpr WallHoleInfo kLivingRoomWall{spr0306quewalbaselvn, prf0306quewalpceC, eItemID::Mgo_KEY_C};

constexpr Zoom::QueDoorData kDoor{
    .prfBase = prf0306quedorbase,
    .prfClear = prf0306quedorpceclear,
    .pieces = {{
        {eItemID::Mgo_PIECE_A, prf0306quedorpceA, scn_03_06_mgo_mgo_prf_03_06_que_piece_A},
        {eItemID::Mgo_PIECE_B, prf0306quedorpceB, scn_03_06_mgo_mgo_prf_03_06_que_piece_B},
        {eItemID::Mgo_PIECE_C, prf0306quedorpceC, scn_03_06_mgo_mgo_prf_03_06_que_piece_C},
        {eItemID::Mgo_PIECE_D, prf0306quedorpceD, scn_03_06_mgo_mgo_prf_03_06_que_piece_D},
    }},
    .mat = kvatRsrc::RsrcMat::eID::mtl0304quedorpce,
    .record = Zoom::DoorRecordIn<&SaveData::FldStgDataMago::_FldStgMgoGimickMago>,
};

constexpr Zoom::ZoomContentParam kCloseUps[] = {
    Content<Mother::ZoomDrawerCtrl>(stMgo_2),
    Content<Mother::ZoomDresserCtrl>(stMgo_3),
    Content<Mother::ZoomSewingBoxCtrl>(stMgo_5),
    Content<Zoom::Clue, prf0306questibase>(stMgo_7),
    Content<ZoomWallHoleCommonCtrl, &kMothersWall>(stMgo_8),
    Content<Father::ZoomPhotoCtrl>(stMgo_9),
    Content<Father::ZoomBookCtrl>(stMgo_10),
    Content<Father::ZoomCameraCtrl>(stMgo_14),
    Content<ZoomWallHoleCommonCtrl, &kFathersWall>(stMgo_15),
    Content<Living::Zoom_GimmickWallPicture>(stMgo_18),
    Content<Living::Zoom_GimmickTvControler>(stMgo_20),
    Content<Living::Zoom_GimmickEducationalToy>(stMgo_24),
    Content<Living::Zoom_GimmickAlarm>(stMgo_25),
    Content<Living::Zoom_GimmickMusicBox>(stMgo_26),
    Content<MagoRoom::Zoom_GimmickConnect>(stMgo_27),
    Content<ZoomWallHoleCommonCtrl, &kLivingRoomWall>(stMgo_29),
    Content<MagoRoom::ZoomContentDoorToRoka>(stMgo_32),
    Content<Zoom::ZoomContentDoorCommon, &kDoor>(stMgo_Door),
};

constexpr CharaHmnFooSEparam kFootSteps[] = {
    {kStepsOnWoodenFloor, "prf_FieldObjectColliderMapFloor_def"},
    {kStepsOnRug, "prf_FieldObjectColliderMapFloor_rug"},
};

using enum Hint::eHINT;

void UpdateHintStepPieceA(const FldStgProgressCtrl_Mother& mother) {
    SetSteps({
        {ST5_PIECE_A_1_0, mother.drawerStep >= DrawerSteps::GetItem},
        {ST5_PIECE_A_2_0, mother.drawerStep == DrawerSteps::Finish},
        {ST5_PIECE_A_3_0, mother.IsFinishDC()},
        {ST5_PIECE_A_4_0, mother.isGetSwgKey},
        {ST5_PIECE_A_5_0, mother.sweingBoxState >= SewingBoxState::SetSwgKey},
        {ST5_PIECE_A_6_0, mother.sweingBoxState >= SewingBoxState::GetSwgBtn},
        {ST5_PIECE_A_7_0, mother.sweingBoxState >= SewingBoxState::ZoomBtn},
        {ST5_PIECE_A_8_0, mother.sweingBoxState >= SewingBoxState::GetWalAKey},
        {ST5_PIECE_A_9_0, mother.sweingBoxState == SewingBoxState::Finish},
        {ST5_PIECE_A_10_0, mother.IsUsedWallKey()},
        {ST5_PIECE_A_11_0, mother.IsGetPiece()},
    });
}

void UpdateHintStepPieceB(const FldStgProgressCtrl_Father& father) {
    SetSteps({
        {ST5_PIECE_B_1_0, father.isSetupPhoto_Carpet},
        {ST5_PIECE_B_2_1, father.bookState >= BookState::GetItem},
        {ST5_PIECE_B_2_2, father.bookState == BookState::Finish},
        {ST5_PIECE_B_2_3, father.cameraState >= CameraState::Lens},
        {ST5_PIECE_B_3_0, father.isSetupPhoto_Camera},
        {ST5_PIECE_B_4_0, father.cameraState >= CameraState::GetItem},
        {ST5_PIECE_B_5_0, father.cameraState == CameraState::Finish},
        {ST5_PIECE_B_6_0, father.IsUsedWallKey()},
        {ST5_PIECE_B_7_0, father.IsGetPiece()},
    });
}

void UpdateHintStepPieceC(const FldStgProgressCtrl_Living& living) {
    SetSteps({
        {ST5_PIECE_C_1_1, living.IsTvStandClear()},
        {ST5_PIECE_C_1_2, living.IsGetPhotoA()},
        {ST5_PIECE_C_1_3, living.IsBearExit()},
        {ST5_PIECE_C_1_4, living.IsGetApple()},
        {ST5_PIECE_C_1_5, living.IsGiveApple()},
        {ST5_PIECE_C_1_6, living.IsGetPhotoB()},
        {ST5_PIECE_C_1_7, living.IsMusicBoxClear()},
        {ST5_PIECE_C_1_8, living.IsGetPhotoD()},
        {ST5_PIECE_C_1_9, living.IsEduToyClear()},
        {ST5_PIECE_C_1_10, living.IsGetPhotoC()},
        {ST5_PIECE_C_2_0, living.IsSetPhoto()},
        {ST5_PIECE_C_3_0, living.IsFinishMagoEvent()},
        {ST5_PIECE_C_4_0, living.IsGetKey()},
        {ST5_PIECE_C_5_0, living.IsWallDelete()},
        {ST5_PIECE_C_6_0, living.IsGetPiece()},
    });
}

void UpdateHintStepPieceD(const FldStgProgressCtrl_Mago& mago) {
    SetSteps({
        {ST5_PIECE_D_1_0, mago.IsMagoStart()},
        {ST5_PIECE_D_2_0, mago.IsBabyCome()},
        {ST5_PIECE_D_3_0, mago.IsGetPieceD()},
        {ST5_PIECE_D_4_0, mago.IsGetPieceABC()},
    });
}

}  // namespace

constinit const WorldProfile FldStgMapControlMgo::kProfile{
    .items = Item::ItemCatalog::eItemUseStage::stMgo,
    .bubbles = SpeechBubble::SpeechBubbleData::eStageID::ST5,
    .entry_movie =
        StageClear::EntMovPrm{{StageClear::MovPrm::MovType::TimeLine, kvatRsrc::RsrcWebm::eID::vid101303stgmBhospital,
                               prf101303stgmBhospital, snd1013bgm03stgmBhospital},
                              false,
                              true},
    .clear_picture = prf1013clemgo0,
    .clear_notice = Popup::PopupWindowManager::eKIND::STAGE05_CLEAR_NOTICE,
};

FldStgMapControlMgo::FldStgMapControlMgo(const FldStgMapStartUpPrm& startUpPrm) : FldStgMapControl(kAreas, startUpPrm) {
    m_FieldMapCtrl =
        engine::Make<FldStgFieldMapControl>(this, scn0306mgomap, scn_03_06_mgo_map_prf_03_06_mgo_map, kPlacesOnMap);
    m_PrefBGID = prf0306bgfield;
    m_ScrnEffPrefID = prf0300bgeffmgo;
    m_ScreenEffectType = Game::Common::ScreenEffectManager::eTYPE::STAGE5;
    m_SoundBgmLpID = kHouseTheme;
    m_CharFootSEPrms = kFootSteps;
    m_CloseUps = kCloseUps;
}

// The story opens in Mago's room. A play that was left during the opening has no area yet, and has got the first.
void FldStgMapControlMgo::_LocalSettingBeforeResourceLoad() {
    if (m_StartUpPrm._StartOrderFloatingID == eFloatingID::Mother && MotherRecord().IsInit()) {
        m_StartUpPrm._StartOrderFloatingID = eFloatingID::Mago;
    }
}

void FldStgMapControlMgo::_LocalRegistCollectResources() {
    scr_CharaHmnMagoControl::ReqAddResources(this);
    scr_CharaBabyControl::ReqAddResources(this);
    scr_CharaBabyCarControl::ReqAddResources(this);
    scr_CharaHmnMotherControl::ReqAddResources(this);
}

void FldStgMapControlMgo::_LocalLoadedAfterSetting() {
    CreateGirl();
    scr_CharaBabyCarControl* car = scr_CharaBabyCarControl::_Instantiate();
    SetUpPartner(car);
    m_CharaBaseControls.emplace_back(car->GetBabyCtrl());
}

void FldStgMapControlMgo::ReqChangeControlTargetCharaMago() {
    const auto* car = dynamic_cast<scr_CharaBabyCarControl*>(m_ControlTargetPartnerCtrl.get());
    if (car == nullptr) {
        return;  // it has gone with the girl
    }
    std::erase(m_CharaBaseControls, car->GetBabyCtrl());
    _ReqDeleteControlTargetChara();
    _ReqDeleteControlTargetPartner();
    SetUpPlayer(scr_CharaHmnMagoControl::_Instantiate());
    m_FieldMapCtrl->SetIconType(FldStgFieldMapControl::IconType::Mago);
}

void FldStgMapControlMgo::RequestItemSelector_ReOpen() {
    namespace Inventory = Item::ItemInventoryManager;
    Item::ItemSelector& bar = Item::ItemSelector::GetInstance();
    bar.Close();
    Inventory::ClearInventoryList(Inventory::eItemManageTag::PRIMARY);
    bar.Open();
}

// The open door has its own music.
void FldStgMapControlMgo::PlayBGM() {
    if (!ExitDoorRecord().IsOpenedDoor()) {
        SoundManager::PlayBGM(m_SoundBgmLpID);
    }
}

void FldStgMapControlMgo::UpdateHintStep() {
    UpdateHintStepPieceA(MotherRecord());
    UpdateHintStepPieceB(FatherRecord());
    UpdateHintStepPieceC(LivingRecord());
    UpdateHintStepPieceD(MagoRecord());
}

}  // namespace FldStg::Mago
