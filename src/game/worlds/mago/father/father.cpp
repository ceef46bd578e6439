/*
 * Builds the father's study: its doorways, its close-ups and the works that open them. Several
 * works meet only in the father's record, where one notes a step that another waits for or shows
 * in the room. The photo desk is a state machine that takes one step per update, since the girl
 * stays seated after the close-up has ended. The journal's scene runs straight through as one
 * coroutine, from the close-up to Mago's room and back.
 */
#include "game/worlds/mago/father/father.h"

#include <utility>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "engine/picture/camera.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/system/input/game_input_manager.h"
#include "game/works/works.h"
#include "game/worlds/mago/common/connecting.h"
#include "game/worlds/mago/common/lock.h"
#include "game/worlds/mago/mago_map_control.h"

namespace FldStg::Mago::Father {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using State = FldStgProgressCtrl_Father::StageState;
using eCamCtrlMODE = FldStgCameraViewControl::eCamCtrlMODE;

// She sits down for the photos, and stays seated until the player sends her somewhere: then she gets up and goes there.
class GimickPhotoCtrl final : public GimickZoomCommonCtrl {
public:
    explicit GimickPhotoCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {scn_03_06_mgo_fat_prf_03_06_act_fat_desk, stMgo_9}) {}

private:
    // They follow each other in this order and then start again. SitDown lasts while the close-up
    // is busy, StandUp while she sits and waits for a tap, Waiting until m_sitOn has stopped, and
    // Standing while m_sDown plays.
    enum class eState { Wait, SitDown, StandUp, Waiting, Standing };

    static constexpr TimelineID m_sitOn = scn_03_06_mgo_fat_tl_03_06_que_fat_09_01_chair_siton;
    static constexpr TimelineID m_sDown = scn_03_06_mgo_fat_tl_03_06_que_fat_09_01_chair_sdown;
    static constexpr float kCameraBackSec = 0.3f;

    void Initialize() override {
        m_targetObj()->m_ActionIconTouchMoveRotMode = FldStgActionObject::eAIconTouchMoveRotMODE::MoveOnly;
    }

    // The first update in which the base is no longer in Wait seats her. Later ones find m_state
    // changed and do nothing, so the timeline starts once per sitting.
    void Update() override {
        if (m_CtrlStatus() == eCtrlSTATUS::Wait) {
            GetUpWhenSent();
        } else if (m_state == eState::Wait) {
            Start(m_sitOn);
            // The free mode takes over the camera's present attitude before the switch, so the
            // view doesn't jump.
            camera()._SetCamAttitude_NowCamAttitude(eCamCtrlMODE::Free);
            camera().ReqChangeCamCtrlMode(eCamCtrlMODE::Free);
            m_state = eState::SitDown;
        }
    }

    // Takes at most one step per update, and only while the base is back in Wait. A close-up that
    // is still open therefore keeps her in SitDown.
    void GetUpWhenSent() {
        if (m_state != eState::Wait) {
            // Taps count in each state but Wait, even while she is getting up. The latest one
            // replaces the goal before it.
            NoteTap();
        }
        switch (m_state) {
            case eState::Wait:
                break;
            case eState::SitDown:
                girl().SetMoveCtrlMode(scr_CharaBaseControl::eMoveCtrlMode::UserFreeRun);
                m_state = eState::StandUp;
                break;
            case eState::StandUp:
                // A tap alone isn't enough: it must be an approach, at a time when the action
                // icons are enabled. Otherwise she stays seated.
                if (area().m_FldStgApproachControl.m_IsUserInputApproach() && area().m_IsActionIconEnable()) {
                    FldStgPlayableDirector::ReqStop(m_sitOn, false);
                    m_state = eState::Waiting;
                }
                break;
            case eState::Waiting:
                // The stop was only a request. Its end is awaited so that the two chair timelines
                // don't move her at the same time.
                if (FldStgPlayableDirector::IsPlayEnd(m_sitOn)) {
                    Start(m_sDown);
                    camera().ReqChangeCamCtrlMode(eCamCtrlMODE::FldStgTargetQV, kCameraBackSec);
                    m_state = eState::Standing;
                }
                break;
            case eState::Standing:
                if (FldStgPlayableDirector::IsPlayEnd(m_sDown)) {
                    m_state = eState::Wait;
                    // Comes after m_sDown has ended, so she doesn't set off while the timeline
                    // still moves her.
                    GoWhereSent();
                }
                break;
        }
    }

    // Turns the first finger's place on the screen into a ray, and the ray into a goal on the
    // field. With no finger down the goal stays as it was, so a short tap is remembered until she
    // has got up.
    void NoteTap() {
        const auto fingers = Game::Common::GameInputManager::GetPressPosition(map().m_FieldTouchInputCheck.get());
        if (!fingers.empty()) {
            m_goal = area().m_FldStgApproachControl.AimOf(CameraOf(&map())->ViewportToRay(fingers.front())).goal;
        }
    }

    void GoWhereSent() {
        // The exchange empties m_goal, so an old goal can't send her off after the next sitting.
        // Without a goal she just remains standing.
        if (const std::optional<engine::Vector3> goal = std::exchange(m_goal, std::nullopt)) {
            girl()._SetTouchMoveTargetRes({scr_CharaBaseControl::eTouchTargetStatus::Floor, *goal});
            girl().m_MoveNaviController->_ReqActive();
        }
    }

    static void Start(TimelineID timeline) {
        FldStgPlayableDirector::Create({.eID = timeline, .eType = eSTART_TYPE::NOT_MOVE, .isEndAdjustCamera = false});
    }
    FldStgCameraViewControl& camera() const { return *map().m_FldStgCamViewCtrl; }

    eState m_state = eState::Wait;
    std::optional<engine::Vector3> m_goal;
};

// The camera in the room has its lens when the one in the close-up has.
class GimickCameraCtrl final : public GimickZoomCommonCtrl {
public:
    explicit GimickCameraCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {scn_03_06_mgo_fat_prf_03_06_act_fat_cam, stMgo_14}) {}

private:
    // Set at the start for a lens fitted on an earlier visit, and again on closing for one fitted
    // just now.
    void Initialize() override { InfluenceSaveData(); }
    void CloseZoomEvent() override { InfluenceSaveData(); }

    static void InfluenceSaveData() {
        SetShown(scn_03_06_mgo_fat_prf_03_06_act_fat_cam_lens, FatherRecord().cameraState > CameraState::SetItem);
    }
};

// After the connect the journal is open again, with the lens in it.
class GimickBookCtrl final : public ConnectingGimmick {
public:
    using ConnectingGimmick::ConnectingGimmick;

private:
    void InitializeSetting() override { m_targetObj = AddActionObject(scn_03_06_mgo_fat_prf_03_06_act_fat_journal); }

    void ControlUpdate() override {
        if (m_targetObj->_IsActionIconApproachCheck()) {
            Run(Visit());
        }
    }

    // Opens the same close-up twice, with the scene in Mago's room in between. The event's start
    // and finish enclose only the part played in the field, after the first opening has ended with
    // Keep.
    Task<> Visit() {
        if (!co_await LookAt(stMgo_10)) {
            co_return;
        }
        _ReqFieldCtrlEventStart();
        co_await Play(InARow(scn_03_06_mgo_fat_tl_03_06_que_fat_10_01_dcB_0));
        // The window is closed only after the timeline has played. InARow leaves the camera where
        // it is, so the visit to the room follows without a move back.
        area().ReqEndZoomNazotoki();
        co_await VisitMagoRoom(FldStgProgressCtrl_Mago::StageState::Father);
        _ReqFieldCtrlEventFinsh();
        // Requested before the timeline, so the journal opens while it plays. WaitForCloseUp then
        // keeps the work going until the window is done, and its result isn't needed.
        area().ReqStartZoomNazotoki(stMgo_10);
        co_await PlayInPlace(scn_03_06_mgo_fat_tl_03_06_que_fat_10_01_dcB_7);
        co_await WaitForCloseUp();
    }

    engine::Ref<FldStgActionObject> m_targetObj;
};

// The bookcase before the dark room slides away once.
class GimickDoorCtrl final : public FSCW_CommonPlayAnimation {
public:
    explicit GimickDoorCtrl(FldStgFloatingControl* area)
        : FSCW_CommonPlayAnimation(area, {.objId = scn_03_06_mgo_fat_prf_03_06_act_fat_bookdoor,
                                          .animId = ani0306actfatbookdooropen,
                                          .sound = snd0306sedoropnscl,
                                          .done = FatherRecord().isOpenBookDoor}) {}

private:
    Task<> LoadAsync() override {
        // The base is given only the opening clip, so the two idle clips are added here, before
        // its own loading begins.
        ReqAddLoadResource({ani0306actfatbookdoorcloseidl, ani0306actfatbookdooropenidl});
        return FSCW_CommonPlayAnimation::LoadAsync();
    }
    void InitializeSetting() override {
        FSCW_CommonPlayAnimation::InitializeSetting();
        // A door that is already open is left out, or the closed idle would take the place of its
        // open pose.
        if (!m_isFinish()) {
            m_anim.Loop(ani0306actfatbookdoorcloseidl);
        }
    }
    void ShowAsDone() override { m_anim.Loop(ani0306actfatbookdooropenidl); }

    Task<> Perform() override {
        co_await FSCW_CommonPlayAnimation::Perform();
        // Goes from the opening clip to the same loop that a finished door shows.
        ShowAsDone();
    }
};

}  // namespace

FldStgFloatingCtrl_Father::FldStgFloatingCtrl_Father(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonMgo(map, row) {
    m_LoadScnID = scn0306mgofat;
    m_AreaPointParamsList = {
        {scn_03_06_mgo_fat_prf_03_06_ApStart_Girl_A, scn_03_06_mgo_fat_prf_03_06_ApStart_Baby_A,
         scn_03_06_mgo_fat_prf_03_06_ApWarp_fat_A, eFloatingID::Mother, eAreaPointID::A},
        {scn_03_06_mgo_fat_prf_03_06_ApStart_Girl_B, scn_03_06_mgo_fat_prf_03_06_ApStart_Baby_B,
         scn_03_06_mgo_fat_prf_03_06_ApWarp_fat_B, eFloatingID::Rouka01, eAreaPointID::A},
        {scn_03_06_mgo_fat_prf_03_06_ApStart_Girl_C, scn_03_06_mgo_fat_prf_03_06_ApStart_Baby_C,
         scn_03_06_mgo_fat_prf_03_06_ApWarp_fat_C, eFloatingID::Ad01, eAreaPointID::A},
    };
    // These are the close-ups that the works here open: the photos 9, the journal 10, the camera
    // 14 and the door in the wall 15.
    m_ZoomNazotokiList = {stMgo_9, stMgo_10, stMgo_14, stMgo_15};
}

void FldStgFloatingCtrl_Father::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Father& father = FatherRecord();
    // The lock and the piece are chained by stageState. The lock is done at UsedWallKey, which is
    // the condition of the piece below, and taking the piece moves the stage on to GetPiece. The
    // lock notes its stage before clearTL plays, so the piece's condition already holds during
    // that timeline.
    AddWork<GimickLockCtrl>({.targetObjID = scn_03_06_mgo_fat_prf_03_06_act_fat_door,
                             .zoomContentID = stMgo_15,
                             .clearTL = scn_03_06_mgo_fat_tl_03_06_que_fat_15_01_getpiece_B,
                             .done = {father.stageState, State::UsedWallKey}});
    AddWork<FSCW_CommonGetPiece>({.objId = scn_03_06_mgo_fat_prf_03_06_obj_pce_B,
                                  .itemId = eItemID::Mgo_PIECE_B,
                                  .colliderId = scn_03_06_mgo_fat_prf_03_06_col_fat_door,
                                  .when = {father.stageState, State::UsedWallKey},
                                  .done = {father.stageState, State::GetPiece}});
    AddWork<GimickPhotoCtrl>();
    AddWork<GimickCameraCtrl>();
    AddWork<GimickBookCtrl>();
    AddWork<GimickDoorCtrl>();
}

}  // namespace FldStg::Mago::Father
