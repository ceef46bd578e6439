#pragma once

#include <vector>

#include "catalogue/ids.h"
#include "game/field/timeline/timeline_types.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/timeline/stage_marker_service.h"

class FldStgMapControl;
class kvatPlayableDirector;
class scr_CharaBaseControl;
namespace FldStg::Common {
class FldStgPDData;
}

// Plays the events of a stage. It walks the girl and her cat to where a timeline begins, lends it the field camera, and
// gives all three back at its end. A gimmick starts a timeline and asks in every frame whether it is over:
//
//     FldStgPlayableDirector::Create(kDoorOpens);
//     FldStgPlayableDirector::Create({.eID = kDoorOpens, .eType = eSTART_TYPE::NOT_MOVE, .isEndAdjustCamera = false});
//     if (FldStgPlayableDirector::IsPlayEnd(kDoorOpens)) ...
//
// What has happened before is restored when its area is set up, by showing the last frame. IsPlayEnd is true all the
// while; the one to wait for is IsSkip:
//
//     FldStgPlayableDirector::Restore(kDoorOpens);
//     FldStgPlayableDirector::CreateOrderSkip(kDoorFallsOff, kDoorOpens);
//     if (!FldStgPlayableDirector::IsSkip(kDoorFallsOff)) ...
//
// The stage's master owns the one object; everybody else uses the static functions.
class FldStgPlayableDirector final : public StageMarkerService {
public:
    using TimelineID = kvatRsrc::RsrcHieTimeline::eID;
    using eSTART_TYPE = FldStg::eSTART_TYPE;
    using eControlTargetMoveAppMODE = FldStg::eControlTargetMoveAppMODE;
    using TimeLineType = FldStg::TimeLineType;
    using SetupData = FldStg::TimelineSetup;

    // Each answers none when the timeline is refused: it isn't loaded, sixteen others play, or one of them holds the
    // girl or the cat that this one wants. IsPlayEnd is true at once then.
    static kvatPlayableDirector* Create(const SetupData& setupData);
    static kvatPlayableDirector* Create(TimelineID eID) { return Create({.eID = eID}); }
    // A timeline inside a close-up: it waits for nobody and doesn't bring the camera back.
    static kvatPlayableDirector* Create(engine::SceneObject* timelineObj);

    // The last frame at once and in silence. Girl, cat and camera stay where they are.
    static void Restore(TimelineID eID) { CreateOrderSkip(eID, FldStg::kNoTimeline); }
    // The same after the restore of `ePrevID`, which may also be asked for later in this frame, or never.
    static void CreateOrderSkip(TimelineID eID, TimelineID ePrevID);

    static bool IsPlayEnd(TimelineID eID);
    static bool IsPlayEnd(const engine::SceneObject* obj);  // knows only of the one that was started last
    static bool IsSkip(TimelineID eID);
    static bool IsAllPlayEnd();  // and nothing is being restored
    static FldStg::eTimelineSTEP ReqCheckStep(TimelineID eID);

    // Of a timeline that was started last, with `b_isTLKickWait`: everybody is in place; let it go.
    static bool IsTLKickWait(TimelineID eID);
    static void TLKickWaitToGo(TimelineID eID);

    static void ReqStop(TimelineID eID, bool isEndAdjustCamera);

    // --- For the stage

    FldStgPlayableDirector();  // becomes the one that the static functions mean
    ~FldStgPlayableDirector() override;

    static void SetMapControl(FldStgMapControl* mapCtrl);
    // Who takes the girl's and the cat's tracks from now on; either may be none.
    static void SetReplaceCharaObj(scr_CharaBaseControl* chara, scr_CharaBaseControl* cat);

    void _GameUpdate();
    void _AfterGameUpdate();
    void GameLateUpdate();

private:
    using Record = FldStg::Common::FldStgPDData;
    using Records = std::vector<engine::Owned<Record>>;

    enum class eSTEP { NONE, START_WAIT, TIMELINE_WAIT, END };

    void ReceiveTouchControlMarker(TouchControl::TouchControlDefine::eTYPE type) override;
    void ReceiveColMarker(const EventControl::CheckColliderMarker& marker) override;
    void ReceiveKeepLastMotionMarker(const EventControl::KeepLastMotionMarker& marker) override;
    bool IsSkip(const engine::TimelineAsset& playableAsset) override;

    kvatPlayableDirector* _Create(const SetupData& setup);
    void KeepMoveModes(Record& record) const;
    void KeepCameraMode(Record& record, bool isEndAdjustCamera);

    void WaitForStartPoses();
    void WaitForTimelines();
    void TimeLineCtrlFinish(Record& record) const;
    void UpdateSkips();

    engine::Ref<FldStgMapControl> m_MapCtrl;
    engine::Ref<scr_CharaBaseControl> m_CharaObj;
    engine::Ref<scr_CharaBaseControl> m_CatObj;

    Records m_PdList;      // those that play, oldest first
    Records m_PdSkipList;  // those that are restored
    eSTEP m_eStep = eSTEP::NONE;
    TimelineID m_eTargetTimeLineId = FldStg::kNoTimeline;  // the last one that was started to play
    engine::Ref<engine::SceneObject> m_TargetTimeLineObject;
    // What the camera did before a row of timelines took it.
    FldStgCameraViewControl::eCamCtrlMODE m_KeepCamCtrlMode = FldStgCameraViewControl::eCamCtrlMODE::FldStgTargetQV;
};
