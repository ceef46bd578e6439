/*
 * Leads one timeline from the poses at its start to the return of the field camera. Start sends
 * the camera and characters to their places, and Update moves m_eStep on: waiting for the poses,
 * perhaps for TLKickWaitToGo, then watching the timeline and waiting for the camera. Play itself
 * is called in AfterUpdate. SetSkip and SettleAfterSkip are a separate way that jumps to the end
 * and doesn't use the steps.
 */
#include "game/field/timeline/fld_stg_pd_data.h"

#include <utility>

#include "engine/base/log.h"
#include "engine/picture/camera.h"

using engine::Bind;

namespace FldStg::Common {

namespace {

// Seconds that the camera takes into a timeline, and out of it.
constexpr float START_ADJUST_TIME_MIN = 0.5f;
// Added to the minimum in SendCamera: 20 units take 20 / 10 * 0.3 + 0.5 = 1.1 seconds.
constexpr float START_ADJUST_TIME_ADD = 0.3f;  // for every ten units
constexpr float END_ADJUST_TIME = 0.3f;

// Also serves as a mark in SetSkip: an animator that has exactly this speed is already being
// hurried.
constexpr float kSkipSpeed = 10000.0f;
constexpr int kFramesToSettle = 11;

FldStgCameraViewControl::CamAttitude AttitudeOf(const engine::Camera& camera) {
    const engine::Transform& transform = camera.object().transform();
    return {transform.Position(), transform.Rotation(), camera.field_of_view};
}

// A start pose ends in waiting, and only a timeline that holds the character ends that.
void WarnIfLeftWaiting(bool is_held, kvatRsrc::RsrcHieTimeline::eID timeline) {
    if (!is_held) {
        engine::log::Write(engine::EnumKey(timeline).ToString() + " poses somebody whom it doesn't hold",
                           engine::LogKind::Warning);
    }
}

// A character that the timeline doesn't hold keeps its mode, since nothing here would end the
// waiting.
void HoldStill(scr_CharaBaseControl& character, bool is_held) {
    if (is_held) {
        character.SetMoveCtrlMode(scr_CharaBaseControl::eMoveCtrlMode::Wait);
    }
}

}  // namespace

FldStgPDData::FldStgPDData(kvatPlayableDirector& entry, const TimelineSetup& setup, TimelineCast cast,
                           FldStgCameraViewControl* field_camera)
    : m_Setup(setup), m_Cast(std::move(cast)), m_PlayableDirector(&entry), m_FieldCamera(field_camera) {
    entry.m_PlayEndEventHandler = Bind(this, &FldStgPDData::PlayEndCallback);
}

// False as well once the director was let go.
bool FldStgPDData::Plays(const engine::TimelineAsset& asset) const {
    return m_PlayableDirector && m_PlayableDirector->IsSamePlayableAsset(&asset);
}

// Rows of the camera, GIRL and MAGO are told apart, and all remaining ones go to the cat. A
// character that is null is left out. Only the NORMAL type waits for the poses; the others go on
// to the kick, or to the wait for it.
void FldStgPDData::Start(scr_CharaBaseControl* girl, scr_CharaBaseControl* cat) {
    using namespace kvatRsrc::RsrcTimelineData;
    if (const std::vector<StartData>* rows = GetStartData(m_Setup.eID)) {
        for (const StartData& row : *rows) {
            if (row.m_eType == eTYPE::CAMERA) {
                SendCamera(row);
            } else if (row.m_eType == eTYPE::GIRL || row.m_eType == eTYPE::MAGO) {
                if (girl != nullptr) {
                    SendGirl(*girl, row);
                }
            } else if (cat != nullptr) {
                SendCat(*cat, row);
            }
        }
    }
    if (m_Setup.eType == eSTART_TYPE::NORMAL) {
        m_eStep = eSTEP::MOVE_START_POS;
    } else {
        m_eStep = m_Setup.b_isTLKickWait ? eSTEP::TIMELINE_KICK_WAIT : eSTEP::TIMELINE_KICK;
    }
}

// Cancel leaves her wholly alone, not even activating her. ToEnd puts her at the pose at once, so
// there is no arrival to wait for; otherwise she walks there.
void FldStgPDData::SendGirl(scr_CharaBaseControl& girl, const StartData& pose) {
    if (m_Setup._MoveAppMoceChr == eControlTargetMoveAppMODE::Cancel) {
        return;
    }
    girl.object().SetActive(true);
    if (pose.m_Stays) {
        HoldStill(girl, m_Cast.HoldsGirl());
    } else if (m_Setup._MoveAppMoceChr == eControlTargetMoveAppMODE::ToEnd) {
        girl.SetPostion(pose.m_Position, false, true);
        girl.SetRotattion(pose.m_Rotation);
    } else {
        WarnIfLeftWaiting(m_Cast.HoldsGirl(), m_Setup.eID);
        // Cleared before the request, so that an arrival reported during the call isn't
        // overwritten. WaitForStartPoses goes on only when it is set again.
        m_IsStartEndChara = false;
        girl.ReqMoveCtrlModeObjApproachPoint(pose.m_Position, pose.m_Rotation,
                                             Bind(this, &FldStgPDData::MoveEndCharaCallback), eMoveCtrlMode::Wait);
    }
}

void FldStgPDData::SendCat(scr_CharaBaseControl& cat, const StartData& pose) {
    if (m_Setup._MoveAppMoceCat == eControlTargetMoveAppMODE::Cancel) {
        return;
    }
    cat.object().SetActive(true);
    if (pose.m_Stays) {
        HoldStill(cat, m_Cast.HoldsCat());
    } else {
        WarnIfLeftWaiting(m_Cast.HoldsCat(), m_Setup.eID);
        m_IsStartEndCat = false;
        cat.ReqMoveCtrlModeObjApproachPoint(pose.m_Position, pose.m_Rotation,
                                            Bind(this, &FldStgPDData::MoveEndCatCallback), eMoveCtrlMode::Wait);
    }
}

// Without a camera in the cast nothing changes, and m_IsStartEndCamera isn't cleared, so the start
// doesn't wait for a blend.
void FldStgPDData::SendCamera(const StartData& pose) {
    engine::Camera* camera = m_Cast.Camera();
    if (camera == nullptr) {
        return;
    }
    using CamAttitude = FldStgCameraViewControl::CamAttitude;
    // A pose that stays takes over the field camera's settled view, including its field of view.
    // Otherwise the timeline's camera keeps its own field of view.
    const CamAttitude view = pose.m_Stays ? m_FieldCamera->SettledAttitude()
                                          : CamAttitude{pose.m_Position, pose.m_Rotation, camera->field_of_view};
    camera->object().transform().SetPosition(view.m_pos);
    camera->object().transform().SetRotation(view.m_rot);
    camera->field_of_view = view.m_fov;
    // Has to come before BlendFromFree, which starts from the view kept here.
    m_FieldCamera->KeepPresentViewAsFree();
    m_FieldCamera->_SetCamAttitude(eCamCtrlMODE::PD_TimeLine, view);
    if (m_Setup.eType == eSTART_TYPE::NOT_MOVE) {
        m_FieldCamera->ReqChangeCamCtrlMode(eCamCtrlMODE::PD_TimeLine);
        return;
    }
    const float distance = (view.m_pos - m_FieldCamera->GetNowRefCamAttitude().m_pos).Length();
    m_FieldCamera->BlendFromFree(eCamCtrlMODE::PD_TimeLine,
                                 distance / 10.0f * START_ADJUST_TIME_ADD + START_ADJUST_TIME_MIN);
    // Update sets it again once the field camera no longer moves.
    m_IsStartEndCamera = false;
}

void FldStgPDData::TLKickWaitToGo() {
    if (m_eStep == eSTEP::TIMELINE_KICK_WAIT) {
        m_eStep = eSTEP::TIMELINE_KICK;
    }
}

void FldStgPDData::Stop(bool isEndAdjustCamera) {
    // Replaces what the setup said; WatchTimeline and WaitForCamera read it later to decide
    // whether the camera is led back.
    m_Setup.isEndAdjustCamera = isEndAdjustCamera;
    if (m_PlayableDirector) {
        m_PlayableDirector->Stop();
    }
}

void FldStgPDData::PlayEndCallback(kvatPlayableDirector* entry) {
    m_IsPlayEnd = true;
    if (!m_Setup.isLastFrame) {  // a restore is over as soon as its time is set, perhaps before its markers are passed
        m_PlayableDirector = nullptr;
    }
    // Uses the entry that was passed in, because m_PlayableDirector may just have been cleared.
    m_Cast.KeepLastMotions(entry->AtachPD()->Duration() + entry->m_EndOverTime, m_Setup.isLastFrame);
}

void FldStgPDData::Update() {
    // Holds for one update only; the steps below set it again, and GameLateUpdate reads it to fit
    // the cast to the floor.
    m_IsNowTimeLineFrameMode = false;
    switch (m_eStep) {
        case eSTEP::MOVE_START_POS:
            WaitForStartPoses();
            break;
        case eSTEP::TIMELINE_WAIT:
            WatchTimeline();
            break;
        case eSTEP::END_CAMERA_WAIT:
            WaitForCamera();
            break;
        case eSTEP::NONE:
        case eSTEP::TIMELINE_KICK_WAIT:
        case eSTEP::TIMELINE_KICK:
        case eSTEP::END:
            break;
    }
    // Once true it stays true until SendCamera clears it. As it comes after the switch,
    // WaitForStartPoses sees the change in the next update.
    m_IsStartEndCamera = m_IsStartEndCamera || !m_FieldCamera->IsNowLerpMoving();
}

void FldStgPDData::WaitForStartPoses() {
    if (!m_IsStartEndChara || !m_IsStartEndCat || !m_IsStartEndCamera) {
        return;
    }
    m_IsNowTimeLineFrameMode = true;
    if (m_Setup.b_isTLKickWait) {
        m_eStep = eSTEP::TIMELINE_KICK_WAIT;
    } else if (m_PlayableDirector) {
        m_eStep = eSTEP::TIMELINE_KICK;
    } else {  // stopped before it began
        engine::log::Write("m_PlayableDirector is null!!");
        m_eStep = eSTEP::TIMELINE_WAIT;
        // Called at once, so that this frame already counts as one of the timeline.
        WatchTimeline();
    }
}

void FldStgPDData::WatchTimeline() {
    // The request is passed on once and cleared with the same step.
    if (std::exchange(m_Setup.b_isFldStgTargetQV_HoseiFitReset, false)) {
        m_FieldCamera->m_IsFldStgTargetQV_HoseiFitReset = true;
    }
    m_IsNowTimeLineFrameMode = true;
    if (const engine::Camera* camera = m_Cast.Camera()) {
        // Copied in every update, since the timeline may move its camera and the field camera has
        // to follow.
        m_FieldCamera->_SetCamAttitude(eCamCtrlMODE::PD_TimeLine, AttitudeOf(*camera));
    }
    if (HasTimelineEnded()) {
        // Also without a camera of its own: an earlier timeline may have left the field's in its hands.
        if (m_Setup.isEndAdjustCamera) {
            m_FieldCamera->ReqChangeCamCtrlMode(m_KeepCamCtrlMode, END_ADJUST_TIME);
        }
        m_eStep = eSTEP::END_CAMERA_WAIT;
    }
}

void FldStgPDData::WaitForCamera() {
    // If the camera isn't led back there is nothing to wait for, and the next update after the
    // timeline's end finishes.
    if (!m_Setup.isEndAdjustCamera || m_FieldCamera->CheckChagnedCamCtrlMode(m_KeepCamCtrlMode)) {
        m_eStep = eSTEP::END;
    }
}

// Hands on the stretch of time since the last call: after 1.0 and now at 1.5, the clips are
// followed from 1.0 to 1.5.
void FldStgPDData::FollowClips() {
    if (engine::TimelinePlayer* player = m_PlayableDirector ? m_PlayableDirector->AtachPD() : nullptr) {
        m_Cast.FollowClips(*player, std::exchange(m_LastPlayTime, player->Time()), player->Time());
    }
}

void FldStgPDData::AfterUpdate() {
    if (m_eStep == eSTEP::TIMELINE_KICK) {
        if (m_PlayableDirector) {
            m_PlayableDirector->Play();
        }
        // Goes on even without a director, so that WatchTimeline can still bring the steps to
        // their end.
        m_eStep = eSTEP::TIMELINE_WAIT;
    }
}

void FldStgPDData::GameLateUpdate() {
    if (m_IsNowTimeLineFrameMode) {
        m_Cast.FitToFloor();
    }
}

void FldStgPDData::SetSkip() {
    // A second call would add nothing but another Play, so only the first one runs.
    if (std::exchange(m_IsSkipRunning, true)) {
        return;
    }
    engine::TimelinePlayer& player = *m_PlayableDirector->AtachPD();
    // Starts before zero, so that the stretch includes the very beginning of the timeline as well
    // as its whole length.
    m_Cast.FollowClips(player, -1.0, player.Duration());
    m_PlayableDirector->Play();
    m_PlayableDirector->SetEndTime();
    m_IsNowTimeLineFrameMode = true;
    for (engine::Animator* animator : m_PlayableDirector->GetBindAnimatorList()) {
        // One that another restore hurries already gets its speed back from that one.
        if (animator->speed != kSkipSpeed) {
            // Keeps the former speed with the animator, for SettleAfterSkip to give back.
            m_AnimList.push_back({animator, std::exchange(animator->speed, kSkipSpeed)});
        }
    }
}

// To be called once a frame after SetSkip until it returns true. The count runs from 0, so the
// first 11 calls return false and the twelfth finishes.
bool FldStgPDData::SettleAfterSkip() {
    // The director is kept through the first call and let go from the second on.
    if (m_WaitCnt > 0) {
        m_PlayableDirector = nullptr;
    }
    if (m_WaitCnt++ < kFramesToSettle) {
        return false;
    }
    for (const PDAnimData& hurried : m_AnimList) {
        // An animator may have gone in the meantime.
        if (hurried.m_Anim) {
            hurried.m_Anim->speed = hurried.m_OrgSpeed;
        }
    }
    m_Cast.ResetCamera();
    return true;
}

}  // namespace FldStg::Common
