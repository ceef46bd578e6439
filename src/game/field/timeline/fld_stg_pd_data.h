#pragma once

#include <vector>

#include "catalogue/timeline_data.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/timeline/timeline_cast.h"
#include "game/field/timeline/timeline_types.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/timeline/playable_director.h"

namespace FldStg::Common {

// One timeline that the stage plays or restores, from everybody's way to the start poses to the camera's way back.
// FldStgPlayableDirector makes it, and steps it in every phase of the frame.
class FldStgPDData final : public engine::Tracked {
public:
    using eSTEP = eTimelineSTEP;
    using eMoveCtrlMode = scr_CharaBaseControl::eMoveCtrlMode;
    using eCamCtrlMODE = FldStgCameraViewControl::eCamCtrlMODE;

    FldStgPDData(kvatPlayableDirector& entry, const TimelineSetup& setup, TimelineCast cast,
                 FldStgCameraViewControl* field_camera);

    // --- Playing

    void Start(scr_CharaBaseControl* girl, scr_CharaBaseControl* cat);  // sends everybody to the start poses
    void TLKickWaitToGo();
    void Stop(bool isEndAdjustCamera);

    void Update();
    void FollowClips();
    void AfterUpdate();
    void GameLateUpdate();

    // --- Restoring

    void SetSkip();  // to the last frame, once
    // Counts the frames that things get to settle in. True when they are over, and everything is given back.
    bool SettleAfterSkip();

    kvatRsrc::RsrcHieTimeline::eID m_eTimelineID() const { return m_Setup.eID; }
    kvatRsrc::RsrcHieTimeline::eID m_ePrevTimelineID() const { return m_Setup.ePrevID; }
    eSTEP Step() const { return m_eStep; }
    bool HasTimelineEnded() const { return m_IsPlayEnd; }  // the camera may still be on its way
    bool Plays(const engine::TimelineAsset& asset) const;
    TimelineCast& Cast() { return m_Cast; }

    // What everybody goes back to afterwards.
    eMoveCtrlMode m_KeepMoveCtrlModeChara = eMoveCtrlMode::Unknow;
    eMoveCtrlMode m_KeepMoveCtrlModeCat = eMoveCtrlMode::Unknow;
    eCamCtrlMODE m_KeepCamCtrlMode = eCamCtrlMODE::Free;

private:
    // An animator whose states can't be jumped over, and which runs through them instead.
    struct PDAnimData {
        engine::Ref<engine::Animator> m_Anim;
        float m_OrgSpeed;
    };

    using StartData = kvatRsrc::RsrcTimelineData::StartData;

    void SendGirl(scr_CharaBaseControl& girl, const StartData& pose);
    void SendCat(scr_CharaBaseControl& cat, const StartData& pose);
    void SendCamera(const StartData& pose);
    void MoveEndCharaCallback(scr_CharaBaseControl*) { m_IsStartEndChara = true; }
    void MoveEndCatCallback(scr_CharaBaseControl*) { m_IsStartEndCat = true; }
    void PlayEndCallback(kvatPlayableDirector* entry);

    void WaitForStartPoses();
    void WatchTimeline();
    void WaitForCamera();

    TimelineSetup m_Setup;
    TimelineCast m_Cast;
    // After the timeline's end the pool may give it to somebody else.
    engine::Ref<kvatPlayableDirector> m_PlayableDirector;
    engine::Ref<FldStgCameraViewControl> m_FieldCamera;

    eSTEP m_eStep = eSTEP::NONE;
    bool m_IsPlayEnd = false;
    bool m_IsStartEndChara = true;
    bool m_IsStartEndCat = true;
    bool m_IsStartEndCamera = true;
    bool m_IsNowTimeLineFrameMode = false;  // the timeline drives its characters in this frame
    double m_LastPlayTime = -1.0;           // up to which its clips have been followed

    bool m_IsSkipRunning = false;
    std::vector<PDAnimData> m_AnimList;
    int m_WaitCnt = 0;
};

}  // namespace FldStg::Common
