#pragma once

#include "game/works/base/gimmick.h"
#include "game/works/door_progress.h"
#include "game/zoom/zoom_types.h"

// The way out of a world, in two works on the same object: one takes the four pieces and opens it, the other leads
// through it.

namespace FldStg::Common::GimickDoor {

class FSCW_GimickDoorCommonCtrl : public Gimmick {
public:
    struct Setup {
        ObjectID prfDoor;
        Zoom::eZoomContentID zoomContentDoor;
        TimelineID tlDoorOpen;
        TimelineID prevTl = kNoTimeline;  // is restored before that
        FldStgProgressCtrl_DoorCommon* progress = nullptr;
        Milestone when = {};  // it takes no pieces before
    };
    enum class eCtrlSTATUS { Standby, Unsolved, DoorOpen, Solved };

    FSCW_GimickDoorCommonCtrl(FldStgFloatingControl* area, const Setup& setup)
        : Gimmick(area), gimickDoorData(setup), refDoorProgress(setup.progress) {}

    eCtrlSTATUS m_CtrlStatus() const { return GetCtrlStatus<eCtrlSTATUS>(); }
    FldStgActionObject* m_actObjDoor() const { return m_door.get(); }

protected:
    enum class eZoomCtrlParam { CtrlStart, WaitApproach, RunningZoom };  // while it is Unsolved

    virtual bool CheckCanOpen() { return true; }  // asked when she has come to it

    void InitializeSetting() override;
    void ControlUpdate() override;

private:
    void StartWhenAllowed();
    void TakePieces();
    void FollowCloseUp();
    void WaitUntilOpen();
    void Note(GimickDoorStatus status);

    Setup gimickDoorData;
    engine::Ref<FldStgProgressCtrl_DoorCommon> refDoorProgress;
    engine::Ref<FldStgActionObject> m_door;
};

// Ends the stage as cleared.
class FSCW_EventExitDoorCommonCtrl : public Gimmick {
public:
    struct Setup {
        ObjectID prfDoor;
        TimelineID tlExitDoor;
        FldStgProgressCtrl_DoorCommon* progress = nullptr;
        Milestone done = {};  // noted when she is through
    };
    enum class eCtrlSTATUS { Standby, Running, Finish };

    FSCW_EventExitDoorCommonCtrl(FldStgFloatingControl* area, const Setup& setup)
        : Gimmick(area), exitDoorData(setup), refDoorProgress(setup.progress) {}

    eCtrlSTATUS m_CtrlStatus() const { return GetCtrlStatus<eCtrlSTATUS>(); }
    FldStgActionObject* m_actObjDoor() const { return m_door.get(); }

protected:
    virtual bool CheckCanExit() { return true; }  // asked when she has come to it
    virtual void Escape();                        // after the timeline

    void InitializeSetting() override;
    void ControlUpdate() override;

    TimelineSetup tlSetUpData;  // how the timeline is played

private:
    Task<> WalkThrough();
    void OnEventCallBack(const std::string& text);

    Setup exitDoorData;
    engine::Ref<FldStgProgressCtrl_DoorCommon> refDoorProgress;
    engine::Ref<FldStgActionObject> m_door;
};

}  // namespace FldStg::Common::GimickDoor

// Some worlds are left through a picture frame, which leads back to their entrance hall.
namespace FldStg::Common::PicFrame {

using FSCW_GimickPicFrameCommonCtrl = GimickDoor::FSCW_GimickDoorCommonCtrl;

class FSCW_EventExitPicFrameCommonCtrl : public GimickDoor::FSCW_EventExitDoorCommonCtrl {
public:
    using FSCW_EventExitDoorCommonCtrl::FSCW_EventExitDoorCommonCtrl;

protected:
    void Escape() override;
};

}  // namespace FldStg::Common::PicFrame
