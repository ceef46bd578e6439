#pragma once

#include <vector>

#include "engine/timeline/timeline_player.h"
#include "game/system/timeline/timeline_markers.h"

class scr_CharaBaseControl;
namespace engine {
class Camera;
}

namespace FldStg::Common {

// Who plays in a timeline, those inside it included. Its tracks are made for dummies: the girl and the partner cat take
// their places, the other characters stand in the scene themselves. While it plays they are kept on the floor, and
// afterwards each goes on with the motion that it had last.
class TimelineCast {
public:
    using eTYPE = EventControl::MarkerCommonDefine::eTYPE;

    // Who is there to take a part; none for somebody who is to stay out of it.
    struct Leads {
        scr_CharaBaseControl* girl = nullptr;
        scr_CharaBaseControl* cat = nullptr;
    };

    // Only finds out who would play: the timeline is left as it is until Bind.
    TimelineCast(engine::TimelinePlayer& player, const Leads& leads);
    void Bind();

    bool HoldsGirl() const { return m_IsNowAttachChara; }
    bool HoldsCat() const { return m_IsNowAttachCat; }
    bool SharesLeadWith(const TimelineCast& other) const;

    engine::Camera* Camera() const { return m_Camera.get(); }  // the timeline's own; it may have none
    void ResetCamera();                                        // to the field of view that it was found with

    void SetFloorFit(eTYPE who, bool is_enabled);
    void SetKeepsLastMotion(eTYPE who, bool is_enabled);

    void SetTimeLineTarget(bool is_target);  // stops them, and tells them who moves them
    void FitToFloor();
    // Notes the clips that have begun after `lastTime`, up to `rootTime`.
    void FollowClips(engine::TimelinePlayer& player, double lastTime, double rootTime);
    void KeepLastMotions(double end_time, bool was_skipped);

private:
    struct Binding {
        engine::Ref<engine::TimelinePlayer> player;
        engine::Ref<engine::TimelineTrack> track;
        engine::Ref<engine::Tracked> target;
    };
    struct RegTimelineTargetChrCTRL {
        engine::Ref<scr_CharaBaseControl> m_ChrCtrl;
        eTYPE m_CommonMakerType = eTYPE::UNKNOW;
        bool b_IsFloorFit = true;
        bool m_IsTermIdleOverride = false;     // its own idle doesn't take over afterwards
        engine::TimelineClip m_TermClip = {};  // the one that began last; its start counts on the outermost timeline
    };
    // Where a timeline lies on the outermost one.
    struct Range {
        double start;
        double length;
        double clip_in;
    };
    struct Pass {
        double lastTime;
        double rootTime;
    };

    void Cast(engine::TimelinePlayer& player, const Leads& leads);
    void CastTrack(engine::TimelinePlayer& player, engine::TimelineTrack& track, const Leads& leads);
    bool CastLead(engine::TimelinePlayer& player, engine::TimelineTrack& track, scr_CharaBaseControl* lead, eTYPE kind);
    void CastBaby(engine::TimelinePlayer& player, engine::TimelineTrack& track, const scr_CharaBaseControl* pram);

    void _LastMainAnimTrackCheck(engine::TimelinePlayer& player, const Pass& pass, const Range& range,
                                 const engine::SceneObject* source);
    void TakeLatestClip(const engine::TimelineTrack& track, const Pass& pass, const Range& range,
                        const engine::SceneObject* source);

    std::vector<Binding> m_Bindings;
    std::vector<RegTimelineTargetChrCTRL> m_ChrCtrlLists;  // one for each track; the first of a character counts
    bool m_IsNowAttachChara = false;
    bool m_IsNowAttachCat = false;
    engine::Ref<engine::Camera> m_Camera;
    float m_CameraStartFOV = 0.0f;
};

}  // namespace FldStg::Common
