#pragma once

#include "game/field/approach/fld_stg_action_object.h"

class FldStgActionObjectPlace;

// Which point of a model holds what it carries. scr_CharaHumanControl calls it its own.
enum class eCatchLocationTYPE { C, ROT };

// Something that the girl can pick up, carry and put down, on a place or on the floor.
class FldStgActionObjectBring : public FldStgActionObject {
public:
    FldStgActionObjectBring(FldStgCtrlWork* _ParentCtrlWork, engine::SceneObject* object);

    void _PickUp();
    void _PutPlace();
    void _PutFree(const engine::Vector3& v_floorPos, const engine::Vector3& v_floorNor);
    void _PutFree();
    void _CatchLinkRelease();
    void _SetLastApproachCtrlMode() { _SetApproachCtrlMode(m_LastApproachCtrlMode); }
    void _SetLastPutTransform();
    void SetInitParent();
    void InitValueReset(bool b_LastPutValue);  // back to where it was put last, or to where it was made

    virtual void _PickUpEvent() {}
    virtual void _PutEvent(bool /*b_IsFree*/) {}

    eApproachCtrlMODE m_LastApproachCtrlMode = eApproachCtrlMODE::VisualOnly;  // before it was picked up
    eCatchLocationTYPE m_CatchLocationType = eCatchLocationTYPE::C;
    engine::Ref<FldStgActionObject> m_ActObjPlace;  // what it lies on, or who holds it

protected:
    bool CanBeBehindWalls() const override { return true; }

private:
    struct Placement {
        engine::Ref<engine::SceneObject> parent;
        engine::Vector3 position;
        engine::Quaternion rotation;
    };
    Placement PresentPlacement() const;
    void PutAt(const Placement& placement);

    Placement m_Init;
    Placement m_LastPut;
    engine::Ref<FldStgActionObject> m_LastPutActObjPlace;
    eApproachCtrlMODE m_LastPutApproachCtrlMode = eApproachCtrlMODE::Active;
};

// Where something that is carried can be put.
class FldStgActionObjectPlace : public FldStgActionObject {
public:
    enum class ePassTYPE { RotKeep, RotClear };

    FldStgActionObjectPlace(FldStgCtrlWork* _ParentCtrlWork, engine::SceneObject* object)
        : FldStgActionObject(_ParentCtrlWork, object) {}

    void _Passed(FldStgActionObjectBring* _BringObject, ePassTYPE _PassType);
    void _Passed_LinkOnly(FldStgActionObjectBring* _BringObject);  // moves nothing

    virtual void _PassedEvent(FldStgActionObjectBring* /*_BringObject*/) {}

    // Where it lies when there is no point for that; the turn in degrees.
    engine::Vector3 m_OffsetPostion;
    engine::Vector3 m_OffsetFotEuler;
    engine::Ref<FldStgActionObjectBring> m_PassedActionObject;  // what lies here

protected:
    // For _PassedEvent: onto the object itself, as the thing is held, and from there by this place's own offset.
    void SeatAsHeld(FldStgActionObjectBring& thing) const;

    bool _LocalCheckActionIconEnable() const override;
};
