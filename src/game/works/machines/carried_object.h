#pragma once

#include "game/field/approach/fld_stg_action_object_bring.h"
#include "game/works/base/gimmick.h"

namespace FldStg::Common {

// A thing that the girl picks up when it is touched, and that is heard when it is lifted and put down.
class CarriedObject : public FldStgActionObjectBring {
public:
    CarriedObject(FldStgCtrlWork* work, engine::SceneObject* object, SoundID sound)
        : FldStgActionObjectBring(work, object), m_sound(sound) {}

    bool HaveItPickedUp();  // she shakes her head when she can't
    void _Reset();          // to where the scene has it, out of a place or her hands

    bool m_isPickUp1st = false;  // she has had it since it was last reset

protected:
    static constexpr float kHighUp = 0.5f;

    virtual bool IsOffered() const { return true; }  // false: its own icon does nothing
    virtual bool IsHigh() const { return false; }    // she reaches up for it

    void _PickUpEvent() override;
    void _PutEvent(bool b_IsFree) override;

    SoundID m_sound;  // NONE for silence

private:
    void ControlUpdate() override;
};

// A potted plant, on the floor or on a stand. She takes it from the side that she comes from.
class PlantBringObject : public CarriedObject {
public:
    PlantBringObject(FldStgCtrlWork* work, engine::SceneObject* object);

private:
    bool IsHigh() const override;
};

}  // namespace FldStg::Common
