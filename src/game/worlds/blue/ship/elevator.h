#pragma once

#include "game/worlds/blue/blue_types.h"
#include "game/worlds/blue/ship/energy_ball.h"

namespace FldStg::Blue {

// A platform that goes up or down at each pull of its lever. It carries an energy ball, but not the girl.
class FSCW_GimickElevatorCommonCtrl : public Gimmick {
public:
    struct Setup {
        ObjectID m_leverID;  // NONE where there is none, as for the rest
        ObjectID m_elevatorID;
        ObjectID m_upColID = kNoObject;  // is there while it is up
        ObjectID m_downColID = kNoObject;
        AnimID m_upAnim;
        AnimID m_downAnim;
        ePlaceKind* place;  // in the stage's record
        Milestone when;     // the lever can be pulled
    };

    FSCW_GimickElevatorCommonCtrl(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup) {}

protected:
    virtual void OnEndMove() {}

    void InitializeSetting() override;
    void _LocalStartUpSetting() override;

    bool IsDown() const { return *m_setup.place == ePlaceKind::Down; }
    PlaceEnergyBall& platform() const { return *m_elevatorObject; }

private:
    Task<> LoadAsync() override;
    void ControlUpdate() override;

    Task<> Move();
    void SetColliders(bool is_down) const;

    Setup m_setup;
    engine::Ref<FldStgActionObject> m_leverObject;
    engine::Ref<PlaceEnergyBall> m_elevatorObject;
    AnimClass m_animObj;
};

}  // namespace FldStg::Blue
