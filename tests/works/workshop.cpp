#include "tests/works/workshop.h"

#include <cmath>
#include <ranges>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/characters/step_sounds.h"
#include "game/field/area/common_second.h"
#include "game/field/map/field_map.h"
#include "game/field/world_list.h"
#include "game/save/stages/water_blue_stage_data.h"
#include "game/works/cats/electric_panel.h"
#include "game/works/cats/magic_circle.h"
#include "game/works/cats/moya.h"
#include "game/works/cats/ropes.h"
#include "game/works/cats/sonar_point.h"
#include "game/works/cats/water_blue_cat.h"
#include "game/works/exits/entrance.h"
#include "game/works/exits/exit_door.h"
#include "game/works/machines/doorway.h"
#include "game/works/machines/floor_button.h"
#include "game/works/machines/lever.h"
#include "game/works/works.h"
#include "game/zoom/zoom_content_catalog.h"
#include "game/zoom/zoom_content_door.h"
#include "tests/driver/things.h"

namespace FldStg::Workshop {

namespace {

using namespace kvatRsrc::Names;
using workshop::Area;
using Object = ObjectID;
using Timeline = TimelineID;
using Zoom::eZoomContentID;

workshop::Record s_record;
Area s_first_area = Area::Machines;

// --- Machines

constexpr Zoom::QueDoorData kDoor{
    .prfBase = prf0303quedorbase,
    .prfClear = prf0303quedorpceclear,
    .pieces = {{
        {eItemID::Wbl_PIECE_A, prf0303quedorpceA, scn_03_03_wbl_ire_prf_03_03_act_ire_kai_1},
        {eItemID::Wbl_PIECE_B, prf0303quedorpceB, scn_03_03_wbl_ire_prf_03_03_act_ire_kai_2},
        {eItemID::Wbl_PIECE_C, prf0303quedorpceC, scn_03_03_wbl_ire_prf_03_03_act_ire_kai_3},
        {eItemID::Wbl_PIECE_D, prf0303quedorpceD, scn_03_03_wbl_ire_prf_03_03_act_ire_kai_4},
    }},
    .mat = kvatRsrc::RsrcMat::eID::mtl0303quedorpce,
    .record = Zoom::DoorRecordIn<&SaveData::FldStgDataWaterBlue::_FldStgWblGimickPirate>,
};
constexpr Zoom::ZoomContentParam kCloseUps[] = {
    Zoom::Content<Zoom::ZoomContentDoorCommon, &kDoor>(eZoomContentID::stWbl_Door)};

constexpr DoorWayPrm kDoorways[] = {
    {scn_03_03_wbl_ire_prf_03_03_act_ire_kai_10, scn_03_03_wbl_ire_prf_03_03_act_ire_kai_11},
    {scn_03_03_wbl_ire_prf_03_03_act_ire_kai_11, scn_03_03_wbl_ire_prf_03_03_act_ire_kai_10},
};

class Gate final : public Entrance::GimickCommonZoomBlockadeDoor {
public:
    using GimickCommonZoomBlockadeDoor::GimickCommonZoomBlockadeDoor;

private:
    void FinishEvent() override { s_record.isGateOpen = true; }
};

class Door final : public FSCW_GimickDoorCommonCtrl {
public:
    using FSCW_GimickDoorCommonCtrl::FSCW_GimickDoorCommonCtrl;

private:
    bool CheckCanOpen() override { return !s_record.isExitHeld; }
};

class Exit final : public FSCW_EventExitDoorCommonCtrl {
public:
    using FSCW_EventExitDoorCommonCtrl::FSCW_EventExitDoorCommonCtrl;

private:
    bool CheckCanExit() override { return !s_record.isExitHeld; }
};

class Machines final : public Entrance::FldStgFloating_Entrance {
public:
    Machines(FldStgMapControl* map, const FloatingLIST_I& row) : FldStgFloating_Entrance(map, row) {
        m_LoadScnID = scn0303wblire;
        constexpr Object kStart = scn_03_03_wbl_ire_prf_03_03_ApStart_Girl_A;
        m_AreaPointParamsList = {
            {kStart, kStart, scn_03_03_wbl_ire_prf_03_03_ApWarp_ire_A, Area::Cats, eAreaPointID::A}};
        m_ZoomNazotokiList.push_back(eZoomContentID::stWbl_Door);
    }

private:
    void _LocalSettingBeforeResourceLoad() override {
        AddPickUps();
        AddMachines();
        AddExits();
    }

    void AddPickUps() {
        AddWork<FSCW_CommonGetItem>({.objId = scn_03_03_wbl_ire_prf_03_03_act_ire_kai_6,
                                     .itemId = eItemID::Wbl_SHELL_A,
                                     .when = s_record.isLeverPulled,
                                     .done = s_record.isShellTaken});
        AddWork<FSCW_CommonGetPiece>({.objId = scn_03_03_wbl_ire_prf_03_03_act_ire_ika_1,
                                      .itemId = eItemID::Wbl_PIECE_A,
                                      .done = s_record.isPieceTaken});
        AddWork<FSCW_GimickGetBellCommon>({.objId = scn_03_03_wbl_ire_prf_03_03_obj_bell_wbl,
                                           .itemId = eItemID::Red_BELL,
                                           .popup = PopupKind::CAT_RED,
                                           .done = s_record.isRedBellTaken});
        AddWork<FSCW_GimickGetBellCommon>({.objId = scn_03_03_wbl_ire_prf_03_03_act_ire_kai_7,
                                           .itemId = eItemID::Yel_BELL,
                                           .done = s_record.isYellowBellTaken});
        AddWork<FSCW_CommonPlayTimeline>({.objId = scn_03_03_wbl_ire_prf_03_03_act_ire_kai_9,
                                          .tlId = scn_03_03_wbl_ire_tl_03_03_que_ire_04_01_swh_4_A,
                                          .itemId = eItemID::Wbl_SHELL_A,
                                          .done = s_record.isCrateOpen});
    }

    void AddMachines() {
        AddWork<FSCW_GimickLeverCommonCtrl>({.leverObjID = scn_03_03_wbl_ire_prf_03_03_act_ire_swh_3,
                                             .doorObjID = scn_03_03_wbl_ire_prf_03_03_act_ire_kai_8,
                                             .leverAnim = ani0303actdoudaiswhon,
                                             .doorAnim = ani0303actdoublockdown,
                                             .colliderId = scn_03_03_wbl_ire_prf_03_03_col_ire_kai_8,
                                             .done = s_record.isLeverPulled});
        AddWork<FSCW_CommonPlayAnimation>(
            {.objId = scn_03_03_wbl_ire_prf_03_03_act_ire_swh_5, .animId = ani0303actdoupilwblrot, .isReUse = true});
        AddWork<FSCW_GimickButtonAnimCommonCtrl>({.targetBtnObjID = scn_03_03_wbl_ire_prf_03_03_act_ire_swh_1,
                                                  .parentName = "cap",
                                                  .onAnimID = ani0303actireswhdown,
                                                  .finishTlID = scn_03_03_wbl_ire_tl_03_03_que_ire_04_01_swh_1_A,
                                                  .done = s_record.isButtonDown});
        AddWork<FSCW_GimickButtonTLCommonCtrl>({.targetBtnObjID = scn_03_03_wbl_ire_prf_03_03_act_ire_swh_2,
                                                .parentName = "cap",
                                                .pushStartTlID = scn_03_03_wbl_ire_tl_03_03_que_ire_04_01_swh_2_A,
                                                .pushFinishTlID = scn_03_03_wbl_ire_tl_03_03_que_ire_04_01_swh_2_B,
                                                .finishTlID = scn_03_03_wbl_ire_tl_03_03_que_ire_04_01_swh_3_A,
                                                .endTlID = scn_03_03_wbl_ire_tl_03_03_que_ire_04_01_swh_3_B,
                                                .isReplay = true,
                                                .isReversePosition = true});
        AddWork<FSCW_DoorWay>({.doorways = kDoorways});
    }

    void AddExits() {
        constexpr Object kExit = scn_03_03_wbl_ire_prf_03_03_act_ire_kai_5;
        auto* progress = &ProgressOf<WaterBlue::FldStgMapProgressControlWaterBlue>()._Door;
        AddWork<Door>(Door::Setup{.prfDoor = kExit,
                                  .zoomContentDoor = eZoomContentID::stWbl_Door,
                                  .tlDoorOpen = scn_03_03_wbl_ire_tl_03_03_que_ire_04_01_swh_5_A,
                                  .progress = progress});
        AddWork<Exit>(Exit::Setup{
            .prfDoor = kExit, .tlExitDoor = scn_03_03_wbl_ire_tl_03_03_que_ire_04_01_swh_5_B, .progress = progress});
        AddWork<Entrance::FSCW_GimickStartEventCommonCtrl>({scn_03_03_wbl_ire_prf_03_03_act_ire_ika_2,
                                                            scn_03_03_wbl_ire_tl_03_03_que_ire_04_03_swh_5_wbl,
                                                            Area::Cats, eAreaPointID::B});
        AddWork<Entrance::FSCW_GimickEndEventCommonCtrl>(
            {scn_03_03_wbl_ire_tl_03_03_que_ire_04_01_swh_1_B, s_record.hasEscaped});
        AddWork<Gate>({.objID = scn_03_03_wbl_ire_prf_03_03_act_ire_swh_4,
                       .tlID = scn_03_03_wbl_ire_tl_03_03_que_ire_04_01_swh_4_B,
                       .lamps = {true, true, s_record.areLampsLit}});
    }
};

// --- Cats

class Panel final : public FSCW_GimickElectricCommonCtrl {
public:
    using FSCW_GimickElectricCommonCtrl::FSCW_GimickElectricCommonCtrl;

private:
    void InitializeSetting() override {
        FSCW_GimickElectricCommonCtrl::InitializeSetting();
        AddActionObject<BatteryActionObject>(scn_03_03_wbl_dou_prf_03_03_act_dou_ball,
                                             &ObjectOf(scn_03_03_wbl_dou_prf_03_03_act_dou_can_2));
    }
    void ActionUsePanel() override { ++s_record.timesPowered; }
};

class Frog final : public TouchGimmick, public IFldStgCtrlWorkJoinBuddy {
public:
    explicit Frog(FldStgFloatingControl* area)
        : TouchGimmick(area, {.objId = scn_03_03_wbl_dou_prf_03_03_obj_frgB, .isReUse = true}) {}

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource(snd1000mepupnakama);
        return {};
    }
    Task<> Perform() override { return Announce(JoinBuddyType::GreenCat); }
};

class Cats final : public Floating::FldStgFloatingCtrl_CommonSecond {
public:
    Cats(FldStgMapControl* map, const FloatingLIST_I& row) : FldStgFloatingCtrl_CommonSecond(map, row) {
        m_LoadScnID = scn0303wbldou;
        constexpr Object kStart = scn_03_03_wbl_dou_prf_03_03_ApStart_Girl_A;
        constexpr Object kAtRope = scn_03_03_wbl_dou_prf_03_03_ApStart_Girl_C;
        m_AreaPointParamsList = {
            {kStart, kStart, scn_03_03_wbl_dou_prf_03_03_ApWarp_dou_A, Area::Machines, eAreaPointID::A},
            {kAtRope, kAtRope}};
        m_NextFloatingIDs = {Area::Machines, Area::UnderWater};
    }

    bool GetIsUseCat() override { return panel_->GetisCatElectric() || sonar_->isOn(); }

private:
    void _LocalSettingBeforeResourceLoad() override {
        const Milestone busy = engine::Bind(this, &Cats::GetIsUseCat);
        panel_ = AddWork<Panel>({.panelID = scn_03_03_wbl_dou_prf_03_03_act_dou_dai_1,
                                 .effID = scn_03_03_wbl_dou_prf_03_03_act_dou_can_1,
                                 .tlStartPanel = scn_03_03_wbl_dou_tl_03_03_que_dou_00_00_can1,
                                 .tlEndPanel = scn_03_03_wbl_dou_tl_03_03_que_dou_00_00_can1_aft,
                                 .tlNoCatStartPanel = scn_03_03_wbl_dou_tl_03_03_que_dou_00_00_can2,
                                 .tlNoCatEndPanel = scn_03_03_wbl_dou_tl_03_03_que_dou_00_00_can2_aft,
                                 .catBusy = busy});
        constexpr Timeline kRockShrinks = scn_03_03_wbl_dou_tl_03_03_que_dou_09_02_can2_pushpur;
        sonar_ = AddWork<FldStgSonarPoint2ndCommon>(
            {.panel = {scn_03_03_wbl_dou_prf_03_03_act_dou_dai_2, scn_03_03_wbl_dou_prf_03_03_act_dou_can_3,
                       scn_03_03_wbl_dou_tl_03_03_que_dou_00_00_can3,
                       scn_03_03_wbl_dou_tl_03_03_que_dou_00_00_can3_aft},
             .icons = {{scn_03_03_wbl_dou_prf_03_03_act_dou_pil_pur, kRockShrinks},
                       {.m_objId = scn_03_03_wbl_dou_prf_03_03_act_dou_pil_wbl,
                        .m_blueIconTouchFunc = [calls = 0]() mutable { return ++calls == 5; }}},
             .restoredTlId = kRockShrinks,
             .catBusy = busy,
             .done = s_record.isAllFound});
        AddWork<GimickMoyaEatCtrl_2ndCommon>({.targetObjectId = scn_03_03_wbl_dou_prf_03_03_act_dou_block,
                                              .moyaTl = scn_03_03_wbl_dou_tl_03_03_que_dou_09_01_can1_miss,
                                              .catBusy = busy,
                                              .done = s_record.isMoyaEaten});
        AddWork<FSCW_CommonMagicCircle2nd>({.objId = scn_03_03_wbl_dou_prf_03_03_act_dou_dai_3,
                                            .tlId = scn_03_03_wbl_dou_tl_03_03_que_dou_09_04_can1_pushred,
                                            .active = FSCW_CommonMagicCircle2nd::eACTIVESTATE::POWEROFF,
                                            .when = s_record.isMoyaEaten,
                                            .catBusy = busy});
        AddWork<GimickRopeInDownCommonCtrl>({.targetObjectID = scn_03_03_wbl_dou_prf_03_03_act_dou_uki,
                                             .targetTlID = scn_03_03_wbl_dou_tl_03_03_que_dou_00_00_ika_div,
                                             .targetFloatingID = Area::UnderWater,
                                             .targetApPointID = eAreaPointID::A,
                                             .fadeObjectID = scn_03_03_wbl_dou_prf_10_00_com_pnl_fade,
                                             .catBusy = busy});
        frame_._GimickDoorStatus = GimickDoorStatus::OpenedDoor;
        AddWork<FSCW_EventExitPicFrameCommonCtrl>({.prfDoor = scn_03_03_wbl_dou_prf_03_03_act_dou_pil_red,
                                                   .tlExitDoor = scn_03_03_wbl_dou_tl_03_03_que_dou_09_03_pushtribtn,
                                                   .progress = &frame_,
                                                   .done = s_record.hasEscaped});
        AddWork<Frog>();
        AddWork<GimickRopeOutUpCommonCtrl>({scn_03_03_wbl_dou_tl_03_03_que_dou_00_00_ika_rise, eAreaPointID::B});
    }

    FldStgProgressCtrl_DoorCommon frame_;
    engine::Ref<Panel> panel_;
    engine::Ref<FldStgSonarPoint2ndCommon> sonar_;
};

// --- Under water

class UnderWater final : public FldStgFloatingControl {
public:
    UnderWater(FldStgMapControl* map, const FloatingLIST_I& row) : FldStgFloatingControl(map, row) {
        m_LoadScnID = scn0303wbldouudw;
        constexpr Object kStart = scn_03_03_wbl_dou_udw_prf_03_03_ApStart_Girl_A;
        m_AreaPointParamsList = {{kStart, kStart}};
        m_NextFloatingIDs = {Area::Cats};
    }

private:
    void _LocalSettingBeforeResourceLoad() override {
        AddWork<GimickRopeInUpCommonCtrl>({.targetObjectID = scn_03_03_wbl_dou_udw_prf_03_03_act_dou_udw_ika_1,
                                           .targetTlID = scn_03_03_wbl_dou_udw_tl_03_03_que_dou_udw_00_00_ika_rise,
                                           .targetFloatingID = Area::Cats,
                                           .targetApPointID = eAreaPointID::B,
                                           .fadeObjectID = scn_03_03_wbl_dou_udw_prf_10_00_com_pnl_fade});
        AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_4, scn_03_03_wbl_dou_udw_prf_03_02_act_cm_tbox);
    }
    void _LocalStartUpSetting() override { dynamic_cast<FldStgWaterBluCat&>(map())._ReqCatPiggyBack(); }
};

constexpr FloatingLIST_I kAreas[] = {
    {Area::Machines, AreaClass<Machines>, "root_03_03_bg_ire", 1},
    {Area::Cats, AreaClass<Cats>, "root_03_03_bg_dou", 2},
    {Area::UnderWater, AreaClass<UnderWater>, "root_03_03_bg_dou_udw", 3},
};
constexpr Object kPlacesOnMap[] = {kNoObject, scn_03_03_wbl_map_prf_03_00_icn_map_ikd, kNoObject};

class World final : public FldStgWaterBluCat {
public:
    explicit World(const FldStgMapStartUpPrm& startUpPrm) : FldStgWaterBluCat(kAreas, startUpPrm) {
        m_FieldMapCtrl = engine::Make<FieldMap::FldStgFieldMapControl>(
            this, scn0303wblmap, scn_03_03_wbl_map_prf_03_03_wbl_map, kPlacesOnMap);
        m_PrefBGID = prf0303bgfield;
        static constexpr Character::FootSE::CharaHmnFooSEparam kFloors[] = {
            {Character::FootSE::kStepsOnBoards, "prf_FieldObjectColliderMapFloor_def"}};
        m_CharFootSEPrms = kFloors;
        m_CloseUps = kCloseUps;
        if (!m_StartUpPrm._IsResumePlay || m_StartUpPrm._StartOrderFloatingID.IsNone()) {
            m_StartUpPrm._StartOrderFloatingID = s_first_area;
        }
    }

private:
    void _LocalRegistCollectResources() override {
        FldStgWaterBluCat::_LocalRegistCollectResources();
        for (const eItemID bell : {eItemID::Red_BELL, eItemID::Yel_BELL, eItemID::Grn_BELL, eItemID::Blu_BELL}) {
            ReqAddItemResources(bell);
        }
    }
    void _LocalLoadedAfterSetting() override {
        FldStgWaterBluCat::_LocalLoadedAfterSetting();
        CreateGirl();
    }
};

}  // namespace

}  // namespace FldStg::Workshop

namespace workshop {

namespace {

const scr_CharaBaseControl& Girl() {
    return *GirlOf(FldStgMapControl::MyInstance());
}

}  // namespace

WorkshopTest::WorkshopTest()
    : driver_({.at_each_start = [] {
          FldStg::ReplaceWorldClass({eStageID::WaterBlue, FldStg::MakeWorld<FldStg::Workshop::World>});
      }}) {
    record() = {};
}

Record& WorkshopTest::record() {
    return FldStg::Workshop::s_record;
}

float WorkshopTest::DistanceTo(const std::string& object) {
    const engine::Vector3 way = driver::FindObject(object)->transform().Position() - Girl().GetPosition();
    return std::hypot(way.x, way.z);
}

std::string WorkshopTest::WhatCarriesGirl() {
    return Girl().object().Parent()->name();
}

bool WorkshopTest::IsCatOnHerBack() {
    return FldStgMapControl::MyInstance()->m_ControlTargetPartnerCtrl->object().IsBelow(Girl().object());
}

void WorkshopTest::Enter(Area area) {
    FldStg::Workshop::s_first_area = area;
    Play("stage WaterBlue\nwait");
}

void WorkshopTest::Play(std::string_view script) {
    for (const auto part : std::views::split(script, '\n')) {
        const std::string line(part.begin(), part.end());
        try {
            driver_.Obey(line);
        } catch (const driver::Failure& failure) {
            throw driver::Failure(line + ": " + failure.what());
        }
    }
}

}  // namespace workshop
