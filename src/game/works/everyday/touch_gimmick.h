#pragma once

#include "game/works/base/gimmick.h"

namespace FldStg::Common::Implement {

// One object that is touched, and one field event that follows: the base of pick-ups, levers and their like. A
// subclass writes the event as a script, and says how things look when it was done before.
class TouchGimmick : public Gimmick {
public:
    enum class eTriggerCheckResult { None, Iyaiya, Play };
    struct Touch {
        ObjectID objId = kNoObject;  // NONE: nobody can touch it
        bool isReUse = false;        // it can be done again and again, and is never noted
        Milestone when = {};         // it has no icon before
        Milestone done = {};
    };

    TouchGimmick(FldStgFloatingControl* area, Touch touch) : Gimmick(area), m_touch(std::move(touch)) {}

    FldStgActionObject* m_obj() const { return m_target.get(); }
    bool m_isFinish() const { return m_isDone; }

protected:
    virtual Task<> Perform() = 0;  // inside the event; the icon is off
    virtual void ShowAsDone() {}   // at set-up

    virtual bool CheckClear() { return m_touch.done.IsReached(); }
    virtual void SetClear() { m_touch.done.Reach(); }
    virtual eTriggerCheckResult TriggerCheck();  // Play when she has come

    void InitializeSetting() override;
    void ControlUpdate() override;

    engine::SceneObject& object() const { return *m_target->m_AtachSceneObject; }
    void NoteAsDone();  // for a script that can't leave it until its end

private:
    Task<> PerformAndNote();
    void ShowIcon(bool shown);

    Touch m_touch;
    engine::Ref<FldStgActionObject> m_target;
    bool m_isLocked = false;
    bool m_isDone = false;
};

}  // namespace FldStg::Common::Implement
