#include "game/worlds/blue/blue_map_control.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/cats.h"
#include "game/characters/cast/world_people.h"
#include "game/characters/step_sounds.h"
#include "game/field/map/field_map.h"
#include "game/field/world_profile.h"
#include "game/hints/hint_manager.h"
#include "game/worlds/blue/central/central.h"
#include "game/worlds/blue/central/code_device.h"
#include "game/worlds/blue/central/console.h"
#include "game/worlds/blue/central/core/core_puzzle.h"
#include "game/worlds/blue/central/sonar_device.h"
#include "game/worlds/blue/left/control_panel.h"
#include "game/worlds/blue/left/left.h"
#include "game/worlds/blue/left_b1/left_b1.h"
#include "game/worlds/blue/left_b1/memory.h"
#include "game/worlds/blue/night_forest/fence.h"
#include "game/worlds/blue/night_forest/night_forest.h"
#include "game/worlds/blue/right/right.h"
#include "game/worlds/blue/right_b1/right_b1.h"
#include "game/worlds/blue/right_b1/valve.h"
#include "game/worlds/blue/ship/lever_socket.h"
#include "game/worlds/blue/ship/transfer_panel.h"
#include "game/zoom/zoom_content_catalog.h"
#include "game/zoom/zoom_content_door.h"

namespace FldStg::Blue {

namespace {

using namespace Character::FootSE;
using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using Common::FieldMap::FldStgFieldMapControl;
using Hint::HintManager::SetSteps;
using Zoom::Content, Zoom::eItemID;

constexpr FloatingLIST_I kAreas[] = {
    {eFloatingID::NightForest, AreaClass<NightForest::FldStgFloatingCtrl_NightForest>, "root_03_26_bg_frs", 1},
    {eFloatingID::Central, AreaClass<Central::FldStgFloating_Central>, "root_03_26_bg_cnt", 2},
    {eFloatingID::Left, AreaClass<Left::FldStgFloating_Left>, "root_03_26_bg_lef", 3},
    {eFloatingID::Right, AreaClass<Right::FldStgFloating_Right>, "root_03_26_bg_rgh", 4},
    {eFloatingID::RightB1, AreaClass<RightB1::FldStgFloating_RightB1>, "root_03_26_bg_rgb", 5},
    {eFloatingID::LeftB1, AreaClass<LeftB1::FldStgFloating_LeftB1>, "root_03_26_bg_leb", 6},
};

constexpr Zoom::QueDoorData kDoor{
    .prfBase = prf0326quedorbase,
    .prfClear = prf0326quedorpceclear,
    .pieces = {{{eItemID::Blu_PIECE_A, prf0326quedorpceA, scn_03_26_blu_frs_prf_03_26_que_piece_A},
                {eItemID::Blu_PIECE_B, prf0326quedorpceB, scn_03_26_blu_frs_prf_03_26_que_piece_B},
                {eItemID::Blu_PIECE_C, prf0326quedorpceC, scn_03_26_blu_frs_prf_03_26_que_piece_C},
                {eItemID::Blu_PIECE_D, prf0326quedorpceD, scn_03_26_blu_frs_prf_03_26_que_piece_D}}},
    .mat = kvatRsrc::RsrcMat::eID::mtl0326quedorpce,
    .record = Zoom::DoorRecordIn<&SaveData::FldStgDataBlu::_NightForest>,
};

constexpr Zoom::ZoomContentParam kCloseUps[] = {
    Content<ZoomLeverMachineCommon, eLeverMachine::Left2F>(stBlue_1_1),
    Content<ZoomLeverMachineCommon, eLeverMachine::Left1F>(stBlue_1_2),
    Content<ZoomLeverMachineCommon, eLeverMachine::Right2F>(stBlue_1_3),
    Content<Central::ZoomContentConsole>(stBlue_2),
    Content<ZoomTransferMachineCommon, eMachineKind::Center1FEntrance>(stBlue_3_1),
    Content<ZoomTransferMachineCommon, eMachineKind::Center1F>(stBlue_3_2),
    Content<ZoomTransferMachineCommon, eMachineKind::Center2F>(stBlue_3_3),
    Content<ZoomTransferMachineCommon, eMachineKind::LeftB1F>(stBlue_3_4),
    Content<ZoomTransferMachineCommon, eMachineKind::Left1F>(stBlue_3_5),
    Content<ZoomTransferMachineCommon, eMachineKind::Left2F>(stBlue_3_6),
    Content<ZoomTransferMachineCommon, eMachineKind::Left3F>(stBlue_3_7),
    Content<ZoomTransferMachineCommon, eMachineKind::RightB1F>(stBlue_3_8),
    Content<ZoomTransferMachineCommon, eMachineKind::Right1F>(stBlue_3_9),
    Content<ZoomTransferMachineCommon, eMachineKind::Right2F>(stBlue_3_10),
    Content<ZoomTransferMachineCommon, eMachineKind::Right3F>(stBlue_3_11),
    Content<NightForest::ZoomFenceCtrl>(stBlue_4),
    Content<Left::ZoomControlPanel>(stBlue_5),
    Content<RightB1::ZoomContentValve>(stBlue_6),
    Content<Zoom::Clue, prf0326quehpnbase>(stBlue_7),
    Content<Central::ZoomContentCode>(stBlue_8),
    Content<Central::ZoomContentSonar>(stBlue_10_1),
    Content<Central::ZoomContentSonarHint>(stBlue_10_2),
    Content<LeftB1::ZoomMemory>(stBlue_11),
    Content<Central::ZoomContentCore>(stBlue_12),
    Content<Zoom::ZoomContentDoorCommon, &kDoor>(stBlue_Door),
};

constexpr StepSound kStepsOnDeck[] = {snd1000sefotchrblu01a, snd1000sefotchrblu01b, snd1000sefotchrblu01c,
                                      snd1000sefotchrblu01d};
constexpr StepSound kStepsOnDewyLawn[] = {snd1000sefotchrblulawn01a, snd1000sefotchrblulawn01b,
                                          snd1000sefotchrblulawn01c, snd1000sefotchrblulawn01d};
constexpr CharaHmnFooSEparam kFootSteps[] = {
    {kStepsOnDeck, "prf_FieldObjectColliderMapFloor_def"},   {kStepsOnDeck, "prf_FieldObjectColliderMapFloor_def_a"},
    {kStepsOnDeck, "prf_FieldObjectColliderMapFloor_def_b"}, {kStepsOnDewyLawn, "prf_FieldObjectColliderMapFloor_def"},
    {kStepsOnDirt, "prf_FieldObjectColliderMapFloor_dirt"},  {kStepsOnDewyLawn, "prf_FieldObjectColliderMapFloor_lawn"},
};

// --- The overview

constexpr kvatRsrc::RsrcHieTemplate::eID kPlacesOnMap[] = {
    scn_03_26_blu_map_prf_03_00_icn_map_frs, scn_03_26_blu_map_prf_03_00_icn_map_cnt,
    scn_03_26_blu_map_prf_03_00_icn_map_lef, scn_03_26_blu_map_prf_03_00_icn_map_rgh,
    scn_03_26_blu_map_prf_03_00_icn_map_rgb, scn_03_26_blu_map_prf_03_00_icn_map_leb,
};
constexpr std::string_view kShipOnMap[] = {
    "spr_03_26_map_scn_cnt", "spr_03_26_map_scn_lef", "spr_03_26_map_scn_rgh", "spr_03_26_map_scn_rgb",
    "spr_03_26_map_scn_leb", "spr_03_26_map_stp_L",   "spr_03_26_map_stp_R",   "spr_03_26_map_stp_T",
};

// It shows the ship only when she has been inside.
class FldStgFieldMapControlBlue final : public FldStgFieldMapControl {
public:
    explicit FldStgFieldMapControlBlue(FldStgMapControl* map)
        : FldStgFieldMapControl(map, scn0326blumap, scn_03_26_blu_map_prf_03_26_blu_map, kPlacesOnMap) {}

    void SetUfoVisible(bool flag) const {
        for (const std::string_view name : kShipOnMap) {
            root()->FindBelow(name)->SetActive(flag);
        }
    }
};

// --- Hints

using enum Hint::eHINT;
using RightB1State = FldStgProgressCtrl_RightB1::eState;

void UpdateHintStepPieceA() {
    const FldStgProgressCtrl_NightForest& forest = ForestRecord();
    SetSteps({
        {ST6_PIECE_A_1_1, forest.m_isCatJoin},
        {ST6_PIECE_A_1_2, forest._IsFirstOnSonar},
        {ST6_PIECE_A_1_3, forest.m_state >= ForestState::FenceOpend},
        {ST6_PIECE_A_1_4, forest.m_state >= ForestState::RopeGetted},
        {ST6_PIECE_A_2_0, forest.m_state >= ForestState::RopeUsed},
        {ST6_PIECE_A_3_0, forest._IsGetPieaceA},
    });
}

void UpdateHintStepPieceB() {
    const FldStgProgressCtrl_Central& central = CentralRecord();
    SetSteps({
        {ST6_PIECE_B_1_0, ForestRecord().m_state >= ForestState::ScoopUsed},
        {ST6_PIECE_B_2_0, central.m_state >= CentralState::CenterOpenDoor},
        {ST6_PIECE_B_3_0, central.isGetCardKeyA},
        {ST6_PIECE_B_4_0, central.m_useCardKeyCount >= 1},
        {ST6_PIECE_B_5_0, LeftB1Record()._IsFirstVisit && RightB1Record()._IsFirstVisit},
        {ST6_PIECE_B_6_0, RightB1Record().state >= RightB1State::ClearValve},
        {ST6_PIECE_B_7_0, IsPieceBTaken()},
    });
}

void UpdateHintStepPieceC() {
    const FldStgProgressCtrl_Central& central = CentralRecord();
    const FldStgProgressCtrl_Left& left = LeftRecord();
    const FldStgProgressCtrl_LeftB1& left_b1 = LeftB1Record();
    SetSteps({
        {ST6_PIECE_C_1_1, left._ControlPanelState >= ControlPanelState::DeviceBClear},
        {ST6_PIECE_C_1_2, left._ControlPanelState >= ControlPanelState::DeviceAClear},
        {ST6_PIECE_C_1_3, left._ControlPanelState >= ControlPanelState::ItemGetted},
        {ST6_PIECE_C_1_4, central.m_codeState >= CodeState::Nazotoki},
        {ST6_PIECE_C_1_5, central.isEndZoomCode},
        {ST6_PIECE_C_1_6, central.isLeftEnergyBallEnd},
        {ST6_PIECE_C_1_7, central.isGetBattery},
        {ST6_PIECE_C_1_8, central.m_sonarState >= SonarState::Nazotoki},
        {ST6_PIECE_C_1_9, central.isEndZoomSonar},
        {ST6_PIECE_C_1_10, central.isRightEnergyBallEnd},
        {ST6_PIECE_C_1_11, central.isGetCardKeyA},
        {ST6_PIECE_C_1_12, central.m_useCardKeyCount >= 3},
        {ST6_PIECE_C_1_13, RightB1Record().state >= RightB1State::GetLeverC},
        {ST6_PIECE_C_1_14, RightRecord().isGetLeverB},
        {ST6_PIECE_C_1_15, left_b1._IsFirstVisitDownElevator},
        {ST6_PIECE_C_1_16, left_b1.IsMemorySolved()},
        {ST6_PIECE_C_1_17, left_b1.IsLeverAGetted()},
        {ST6_PIECE_C_1_18, left._IsBallMoveTo1F},
        {ST6_PIECE_C_1_19, left._IsBallMoveToB1F},
        {ST6_PIECE_C_1_20, left_b1.IsPassedEnergyBall()},
        {ST6_PIECE_C_2_0, central.m_useCardKeyCount >= 4},
        {ST6_PIECE_C_3_0, central.m_state >= CentralState::TalkCenterAlien},
        {ST6_PIECE_C_4_0, central.m_state >= CentralState::CoreClearEvent},
    });
}

}  // namespace

constinit const WorldProfile FldStgMapControlBlue::kProfile{
    .items = Item::ItemCatalog::eItemUseStage::stBlu,
    .bubbles = SpeechBubble::SpeechBubbleData::eStageID::ST6,
    .clear_picture = prf1013cleblu0,
    .clear_notice = Popup::PopupWindowManager::eKIND::STAGE06_CLEAR_NOTICE,
};

FldStgMapControlBlue::FldStgMapControlBlue(const FldStgMapStartUpPrm& startUpPrm)
    : FldStgMapControl(kAreas, startUpPrm) {
    m_FieldMapCtrl = engine::Make<FldStgFieldMapControlBlue>(this);
    m_PrefBGID = prf0326bgfield;
    m_ScrnEffPrefID = prf0300bgeffblu;
    m_ScreenEffectType = Game::Common::ScreenEffectManager::eTYPE::COMMON;
    m_SoundBgmLpID = snd0326bgm01spaceship;
    m_CharFootSEPrms = kFootSteps;
    m_CloseUps = kCloseUps;
}

void FldStgMapControlBlue::_LocalRegistCollectResources() {
    Character::Cat::scr_CharaCatBluControl::ReqAddResources(this);
    scr_CharaHmnBluControl::ReqAddResources(this);
    scr_CharaAlianControl::ReqAddResources(this);
    ReqAddLoadResource({kvatRsrc::RsrcMat::eID::mtl0300icnactblu, ani0326effsonarlp, snd0326sewrptransfer,
                        snd1000seitmmoves, snd0305seeleprtfit});
}

void FldStgMapControlBlue::_LocalLoadedAfterSetting() {
    CreateGirl();
    SetUpPartner(Character::Cat::scr_CharaCatBluControl::_Instantiate());
}

void FldStgMapControlBlue::ReqBootTransferEffect(eFloatingID floatingID, kvatRsrc::RsrcHieTemplate::eID effPrefID) {
    _reqBootTransEffPrm = {floatingID, effPrefID};
}

void FldStgMapControlBlue::_FloatingStartUpSettingPreCall() {
    auto* in_ship = dynamic_cast<FldStgFloatingCtrl_UFO*>(m_NowActiveFloatingCtrl.get());
    if (in_ship != nullptr && _reqBootTransEffPrm && in_ship->id() == _reqBootTransEffPrm->_FloatingID) {
        in_ship->ReqBoolTransferEff(std::exchange(_reqBootTransEffPrm, std::nullopt)->_EffPrefID);
    }
    dynamic_cast<FldStgFieldMapControlBlue&>(fieldMap()).SetUfoVisible(ForestRecord().IsGoInUFO());
}

void FldStgMapControlBlue::UpdateHintStep() {
    UpdateHintStepPieceA();
    UpdateHintStepPieceB();
    UpdateHintStepPieceC();
    SetSteps({{ST6_PIECE_D_1_0, ForestRecord()._IsGetPieaceD}});
}

}  // namespace FldStg::Blue
