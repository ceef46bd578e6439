#pragma once

#include "game/works/cats/magic_circle.h"
#include "game/works/works.h"

namespace FldStg::Green {

// The works that several areas of the town have.

// A vase that the girl peeks into. The first look finds an item, every later one nothing.
class FSCW_GimmickPotItem final : public TouchGimmick {
public:
    struct Setup {
        ObjectID targetObjID;
        eItemID itemID;
        Milestone done;
    };

    FSCW_GimmickPotItem(FldStgFloatingControl* area, const Setup& setup)
        : TouchGimmick(area, {.objId = setup.targetObjID, .isReUse = true}), m_setup(setup) {}

private:
    Task<> Perform() override;

    Setup m_setup;
};

// The vase beside it, out of which a snake jumps every time.
class FSCW_GimmickPotSnake final : public TouchGimmick {
public:
    struct Setup {
        ObjectID targetObjID;
        ObjectID animObjID;
        ObjectID animObjBaseID;  // holds that, and is shown while it moves
    };

    FSCW_GimmickPotSnake(FldStgFloatingControl* area, const Setup& setup)
        : TouchGimmick(area, {.objId = setup.targetObjID, .isReUse = true}), m_setup(setup) {}

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    Task<> Perform() override;

    Setup m_setup;
    AnimClass m_snake;
};

// A magic circle whose first use is a step of the story.
class NotedMagicCircle final : public FSCW_CommonMagicCircle2nd {
public:
    NotedMagicCircle(FldStgFloatingControl* area, const Setup& setup, Milestone used)
        : FSCW_CommonMagicCircle2nd(area, setup), m_used(std::move(used)) {}

private:
    void UseFinishEvent() override { m_used.Reach(); }

    Milestone m_used;
};

// A door or a fence that nobody touches: it opens by itself once something else has been done.
class FSCW_GimmickOpenGate final : public FSCW_CommonPlayAnimation {
public:
    struct Setup {
        FSCW_CommonPlayAnimation::Setup door;
        ObjectID collider;
        float pause = 0.0f;  // seconds before it moves
    };

    // The door beside a paw machine.
    static Setup PawDoor(ObjectID door, ObjectID collider, Milestone solved, Milestone open);

    FSCW_GimmickOpenGate(FldStgFloatingControl* area, const Setup& setup)
        : FSCW_CommonPlayAnimation(area, setup.door), m_collider(setup.collider), m_pause(setup.pause) {}

private:
    eTriggerCheckResult TriggerCheck() override;
    Task<> Perform() override;
    void ShowAsDone() override;

    ObjectID m_collider;
    float m_pause;
};

}  // namespace FldStg::Green
