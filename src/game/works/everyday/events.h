#pragma once

#include "game/works/base/anim_class.h"
#include "game/works/everyday/touch_gimmick.h"

// Something is shown once, and restored ever after.

namespace FldStg::Common::Implement {

// What happens by itself when the girl first comes into an area.
class FSCW_CommonFirstInEvent : public Gimmick {
public:
    struct Setup {
        TimelineID tlId;
        PopupKind popup{};       // follows it
        bool isRestored = true;  // false: it leaves nothing behind
        Milestone when = {};     // it waits for this
        Milestone done = {};
    };
    enum class eCtrlSTATUS { TIMELINE, SOLVED, SETUP };

    FSCW_CommonFirstInEvent(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup) {}

    eCtrlSTATUS m_CtrlStatus() const { return GetCtrlStatus<eCtrlSTATUS>(); }

protected:
    virtual bool CheckClear() { return m_setup.done.IsReached(); }
    virtual void SetClear() { m_setup.done.Reach(); }
    virtual Task<> Perform();  // the timeline; begins outside a field event, and ends inside one

    void InitializeSetting() override;
    void OnRestored() override { _ReqChangeCtrlStatus(eCtrlSTATUS::SOLVED); }
    void ControlUpdate() override;

    TimelineID m_tlId() const { return m_setup.tlId; }

private:
    Task<> PerformAndNote();

    Setup m_setup;
};

// A touch plays a timeline.
class FSCW_CommonPlayTimeline : public TouchGimmick {
public:
    struct Setup {
        ObjectID objId;
        TimelineID tlId;
        eItemID itemId{};  // has to be chosen, and is used; else she refuses
        bool isReUse = false;
        Milestone when = {};
        Milestone done = {};
    };
    FSCW_CommonPlayTimeline(FldStgFloatingControl* area, const Setup& setup);

protected:
    eTriggerCheckResult TriggerCheck() override;
    void ShowAsDone() override { Restore(m_tlId); }
    Task<> Perform() override { return Play(m_tlId); }

    TimelineID m_tlId;

private:
    eItemID m_itemId;
};

// A touch plays a clip on the object.
class FSCW_CommonPlayAnimation : public TouchGimmick {
public:
    struct Setup {
        ObjectID objId;
        AnimID animId;
        SoundID sound = kNoSound;
        bool isReUse = false;
        Milestone when = {};
        Milestone done = {};
    };
    FSCW_CommonPlayAnimation(FldStgFloatingControl* area, const Setup& setup);

protected:
    virtual void PlayTiming() {}  // the clip begins

    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void ShowAsDone() override { m_anim.ShowEnd(m_setup.animId); }
    Task<> Perform() override;

    AnimClass m_anim;

private:
    Setup m_setup;
};

}  // namespace FldStg::Common::Implement
