#include "game/worlds/blue/night_forest/night_forest.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/cats.h"
#include "game/characters/cast/world_people.h"
#include "game/items/item_inventory_manager.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/sound/sound_manager.h"
#include "game/works/cats/cat_meeting.h"
#include "game/works/exits/exit_door.h"
#include "game/worlds/blue/blue_map_control.h"
#include "game/worlds/blue/common/blue_cat.h"
#include "game/worlds/blue/common/sonar_point.h"
#include "game/worlds/blue/night_forest/young_man.h"

namespace FldStg::Blue::NightForest {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using eMoveCtrlMode = scr_CharaBaseControl::eMoveCtrlMode;

constexpr ObjectID kCampfire = scn_03_26_blu_frs_prf_03_26_se_campfire;

// The cat waits in the hollow until it is touched. It gives her its bell, and comes along.
class FSCW_GimickCatJoin final : public CatMeeting {
public:
    using CatMeeting::CatMeeting;

private:
    static constexpr engine::Vector3 kSeat{-4.25f, 0.0f, 1.9f};

    void _LocalStartUpSetting() override {
        partner()->object().SetActive(true);
        if (!ForestRecord().m_isCatJoin) {
            SitAndWait(*partner());
        } else if (!map().m_IsPartnerCat_Join) {
            CatJoin();
        }
    }
    void ControlUpdate() override {
        if (!ForestRecord().m_isCatJoin && partner()->m_FldStgActObject->_IsActionIconApproachCheck()) {
            RunEvent(&FSCW_GimickCatJoin::Meet);
        }
    }

    void SitAndWait(scr_CharaBaseControl& cat) {
        map()._ReqSetJoinPartnerCatActive(false);
        cat.SetLocalPostion(kSeat, false);
        cat.SetRotattion(engine::Vector3{0.0f, -120.0f, 0.0f});
        cat.SetMoveCtrlMode(eMoveCtrlMode::Unknow);
        cat.m_AcpId_OrderIdle = Character::Cat::scr_CharaCatBluControl::eAcpCatBluID::FisrtEventIdle;
        cat.m_FldStgActObject->_SetActionIconActive(true, false);
        cat.m_FldStgActObject->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
    }
    Task<> Meet() {
        co_await TakeBell({.eID = scn_03_26_blu_frs_tl_03_26_que_frs_03_01_bell}, eItemID::Blu_BELL,
                          scn_03_26_blu_frs_prf_10_00_eff_kira);
        ForestRecord().m_isCatJoin = true;
        co_await Announce(JoinBuddyType::BlueCat);
        _ReqControlCharaAction(eHumanActionID::Free);
        CatJoin();
    }
    void CatJoin() {
        partner()->object().SetActive(true);  // the timeline may have led it away
        partner()->SetMoveCtrlMode(eMoveCtrlMode::ControlCharaFollow);
        map()._ReqSetJoinPartnerCatActive(true);
    }
};

// A way through the grass or along the rope, which she takes only with her cat.
class Passage final : public TouchGimmick {
public:
    struct Setup {
        ObjectID objId;
        TimelineID firstTlId;
        TimelineID laterTlId = kNoTimeline;  // a shorter one, once it is `taken`
        Milestone taken = {};
    };
    Passage(FldStgFloatingControl* area, const Setup& setup)
        : TouchGimmick(area, {.objId = setup.objId, .isReUse = true}), _setup(setup) {}

private:
    eTriggerCheckResult TriggerCheck() override {
        const bool goes = m_obj()->_IsCheckAIconTouchApproach(!Cat::IsLagging(map()));
        return goes ? eTriggerCheckResult::Play : eTriggerCheckResult::None;
    }
    Task<> Perform() override {
        const TimelineID timeline = _setup.taken.IsReached() ? _setup.laterTlId : _setup.firstTlId;
        _setup.taken.Reach();
        return Play(timeline);
    }

    Setup _setup;
};

// The mice's fence. Later visits find it open, and don't see how it was opened.
class FSCW_GimickFenceCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickFenceCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = kLocks,
                                      .zoomContentID = stBlue_4,
                                      .clearTL = scn_03_26_blu_frs_tl_03_26_que_frs_03_03_fenceopen,
                                      .done = {ForestRecord().m_state, ForestState::FenceOpend}}) {}

private:
    static constexpr ObjectID kLocks = scn_03_26_blu_frs_prf_03_26_act_frs_locks;

    bool CheckClear() override { return false; }  // nothing is restored, and without its locks it can't be touched
    void Initialize() override {
        if (ForestRecord().m_state >= ForestState::FenceOpend) {
            SetShown(scn_03_26_blu_frs_prf_03_26_act_frs_fence_unlock, true);
            SetShown(scn_03_26_blu_frs_prf_03_26_act_frs_fence_lock, false);
            SetShown(kLocks, false);
        }
    }
};

// The rope is tied to it. A little mouse climbs up and thanks her with its scoop; then she can climb down herself.
class FSCW_GimickStake final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    static constexpr TimelineID kUseRope = scn_03_26_blu_frs_tl_03_26_que_frs_04_01_userope;
    static constexpr TimelineID kReturnToTents = scn_03_26_blu_frs_tl_03_26_que_frs_04_02_returntents;

    static bool HasRope() { return ForestRecord().m_state >= ForestState::ScoopGetted; }

    void InitializeSetting() override {
        _actObjStake = AddActionObject(scn_03_26_blu_frs_prf_03_26_act_frs_stump);
        if (HasRope()) {
            Restore(kUseRope);
            Restore(kReturnToTents, kUseRope);
        }
    }
    void ControlUpdate() override {
        if (!_actObjStake->_IsCheckAIconTouchApproach(!HasRope() || !Cat::IsLagging(map()))) {
            return;
        }
        if (HasRope()) {
            RunEvent(&FSCW_GimickStake::ClimbDown);
        } else if (UseItem(eItemID::Blu_ROPE)) {
            RunEvent(&FSCW_GimickStake::TieRope);
        }
    }

    Task<> TieRope() {
        co_await Play(kUseRope);
        ForestRecord().m_state = ForestState::RopeUsed;
        co_await WaitForItemBar();
        Item::ItemInventoryManager::RequestItemAdd(eItemID::Blu_SCOOP);
        co_await WaitForItemBar();
        ForestRecord().m_state = ForestState::ScoopGetted;
        co_await Play(kReturnToTents);
    }
    Task<> ClimbDown() { return Play(scn_03_26_blu_frs_tl_03_26_que_frs_00_00_rop_down); }

    engine::Ref<FldStgActionObject> _actObjStake;
};

// Who sleeps in it dreams of a sign of the fence.
class FSCW_GimickTento final : public TouchGimmick {
public:
    FSCW_GimickTento(FldStgFloatingControl* area, ObjectID tent)
        : TouchGimmick(area, {.objId = tent, .isReUse = true}) {}

private:
    Task<> Perform() override { return Say(&object()); }
};

}  // namespace

FldStgFloatingCtrl_NightForest::FldStgFloatingCtrl_NightForest(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonBlue(map, row) {
    m_LoadScnID = scn0326blufrs;
    m_MapStartPointObjID = m_MapPartnerStartPointObjID = scn_03_26_blu_frs_prf_FieldObjectMapStartPoint;
    m_AreaPointParamsList = {{scn_03_26_blu_frs_prf_FieldObjectColliderApStart_Girl_A,
                              scn_03_26_blu_frs_prf_FieldObjectColliderApStart_Cat_A, kNoObject, eFloatingID::Central,
                              eAreaPointID::A}};
    m_ZoomNazotokiList = {stBlue_4, stBlue_Door};
    m_SoundBgmID = snd0326bgm00nightforest;
    AddAmbience(snd0326envnightforest00);
}

scr_CharaHmnBluControl& FldStgFloatingCtrl_NightForest::youngMan() const {
    return *_ChrBluCtrl;
}

void FldStgFloatingCtrl_NightForest::_LocalSettingBeforeResourceLoad() {
    AddWayToCamp();
    AddCamp();
    AddDoor();
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_1, scn_03_26_blu_frs_prf_03_00_act_cm_tbox);
}

void FldStgFloatingCtrl_NightForest::AddWayToCamp() {
    FldStgProgressCtrl_NightForest& forest = ForestRecord();
    AddWork<FSCW_CommonFirstInEvent>(
        {.tlId = scn_03_26_blu_frs_tl_03_26_que_frs_01_01_event, .done = {forest.m_state, ForestState::FirstEvent}});
    AddWork<FSCW_CommonPlayTimeline>({.objId = scn_03_26_blu_frs_prf_03_26_act_frs_plank_on,
                                      .tlId = scn_03_26_blu_frs_tl_03_26_que_frs_02_01_bridge,
                                      .done = {forest.m_state, ForestState::BrokenBrige}});
    AddWork<FSCW_GimickCatJoin>();
    AddWork<FldStgSonarPointCommon>({.panel = scn_03_26_blu_frs_prf_03_26_act_frs_sonar_A,
                                     .waves = scn_03_26_blu_frs_prf_03_26_eff_sonar_A,
                                     .sonarTL = scn_03_26_blu_frs_tl_03_26_que_frs_00_00_snr_1F,
                                     .spots = {{.object = scn_03_26_blu_frs_prf_03_26_act_frs_grass_close_A,
                                                .foundTL = scn_03_26_blu_frs_tl_03_26_que_frs_03_02_grs_1F_app,
                                                .found = forest._IsSonarAEnd}},
                                     .ridden = forest._IsFirstOnSonar});
    AddWork<FldStgSonarPointCommon>({.panel = scn_03_26_blu_frs_prf_03_26_act_frs_sonar_B,
                                     .waves = scn_03_26_blu_frs_prf_03_26_eff_sonar_B,
                                     .sonarTL = scn_03_26_blu_frs_tl_03_26_que_frs_00_00_snr_B1F,
                                     .spots = {{.object = scn_03_26_blu_frs_prf_03_26_act_frs_grass_close_C,
                                                .cover = scn_03_26_blu_frs_prf_03_26_col_frs_wall_grass_btm,
                                                .foundTL = scn_03_26_blu_frs_tl_03_26_que_frs_04_03_grs_B1F_app,
                                                .found = forest._IsSonarBEnd}}});
    AddWork<Passage>({scn_03_26_blu_frs_prf_03_26_act_frs_grass_open_A,
                      scn_03_26_blu_frs_tl_03_26_que_frs_00_00_grs_1F_godor,
                      scn_03_26_blu_frs_tl_03_26_que_frs_00_00_grs_1F_godor_srt, Saved()._NightForest._Is109Moved});
    AddWork<Passage>({scn_03_26_blu_frs_prf_03_26_act_frs_grass_open_B,
                      scn_03_26_blu_frs_tl_03_26_que_frs_00_00_grs_1F_gosnr,
                      scn_03_26_blu_frs_tl_03_26_que_frs_00_00_grs_1F_gosnr_srt, Saved()._NightForest._Is110Moved});
}

void FldStgFloatingCtrl_NightForest::AddCamp() {
    ForestState& state = ForestRecord().m_state;
    AddWork<FSCW_GimickFenceCtrl>();
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_26_blu_frs_prf_03_26_act_frs_ropebox,
                                 .itemId = eItemID::Blu_ROPE,
                                 .movePoint = eMovePointTYPE::CameraDirection,
                                 .when = {state, ForestState::FenceOpend},
                                 .done = {state, ForestState::RopeGetted}});
    AddWork<FSCW_GimickStake>();
    AddWork<Passage>({scn_03_26_blu_frs_prf_03_26_act_frs_rope, scn_03_26_blu_frs_tl_03_26_que_frs_00_00_rop_clim});
    AddWork<FSCW_GimickTento>(scn_03_26_blu_frs_prf_03_26_act_frs_tent_A);
    AddWork<FSCW_GimickTento>(scn_03_26_blu_frs_prf_03_26_act_frs_tent_B);
    AddWork<FSCW_CommonPlayTimeline>({.objId = scn_03_26_blu_frs_prf_03_26_act_frs_tent_C,
                                      .tlId = scn_03_26_blu_frs_tl_03_26_que_frs_00_00_mou_C,
                                      .isReUse = true});
    AddWork<FSCW_GimickUFO>();
    AddWork<FSCW_GimickBlueYoung>();
}

void FldStgFloatingCtrl_NightForest::AddDoor() {
    constexpr ObjectID kDoor = scn_03_26_blu_frs_prf_03_26_act_dor_door;
    AddWork<FSCW_CommonGetPiece>({.objId = scn_03_26_blu_frs_prf_03_26_obj_pce_A,
                                  .itemId = eItemID::Blu_PIECE_A,
                                  .done = ForestRecord()._IsGetPieaceA});
    AddWork<FSCW_CommonGetPiece>({.objId = scn_03_26_blu_frs_prf_03_26_obj_pce_D,
                                  .itemId = eItemID::Blu_PIECE_D,
                                  .done = ForestRecord()._IsGetPieaceD});
    AddWork<FSCW_GimickDoorCommonCtrl>({.prfDoor = kDoor,
                                        .zoomContentDoor = stBlue_Door,
                                        .tlDoorOpen = scn_03_26_blu_frs_tl_03_26_que_frs_18_01_dooropen,
                                        .progress = &Progress()._Door});
    AddWork<FSCW_EventExitDoorCommonCtrl>({.prfDoor = kDoor,
                                           .tlExitDoor = scn_03_26_blu_frs_tl_03_26_que_frs_18_02_allclear,
                                           .progress = &Progress()._Door});
}

void FldStgFloatingCtrl_NightForest::_LocalLoadedAfterSetting() {
    _ChrBluCtrl = scr_CharaHmnBluControl::HierTemplateInitSetting(scn_03_26_blu_frs_prf_10_10_chr_blu);
    RegistHumanControlTemplate(_ChrBluCtrl.get(), true);
}

// Also after the map view, which hides the fire and so silences it.
void FldStgFloatingCtrl_NightForest::_LocalStartUpSetting() {
    SoundManager::PlayVoice(&FldStgCtrlWork::ObjectOf(kCampfire));
    if (ForestRecord().IsGoInUFO()) {
        FldStgCtrlWork::SetShown(scn_03_26_blu_frs_prf_03_26_eff_mud_dow, false);
    }
}

// Between her fall and the way through the grass, she starts in the hollow.
void FldStgFloatingCtrl_NightForest::_LocalStartUpSettingBottom() {
    if (ForestRecord().m_state < ForestState::BrokenBrige || ForestRecord()._IsSonarAEnd) {
        return;
    }
    GirlOf(&map())->StandAt(FldStgCtrlWork::ObjectOf(scn_03_26_blu_frs_prf_FieldObjectMapStartPoint_B).transform());
    if (map().m_IsPartnerCat_Join) {
        map().m_ControlTargetPartnerCtrl->StandAt(
            FldStgCtrlWork::ObjectOf(scn_03_26_blu_frs_prf_FieldObjectMapStartPoint_B_Partner).transform());
    }
    map().m_FldStgCamViewCtrl->_FldStgTargetQV_FitClear();
}

void FldStgFloatingCtrl_NightForest::_LocalActiveRelease() {
    SoundManager::StopVoice(&FldStgCtrlWork::ObjectOf(kCampfire));
}

}  // namespace FldStg::Blue::NightForest
