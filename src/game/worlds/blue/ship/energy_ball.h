#pragma once

#include <optional>

#include "game/works/machines/carried_object.h"
#include "game/works/works.h"

// The ship runs on glowing balls. The girl carries them to aliens and lifts.

namespace FldStg::Blue {

class BringEnergyBall final : public CarriedObject {
public:
    // `putOnGround` is called when she puts it anywhere but on a receiver.
    BringEnergyBall(FldStgCtrlWork* work, engine::SceneObject* object, Milestone usedUp = {},
                    engine::Callback<void()> putOnGround = nullptr);

    bool GetClear() const { return _isUsedUp; }
    void SetClear();  // it is used up, and gone

    void PutBack() { PutBackAt(m_bringFirstPosition); }  // to where the scene has it
    void PutBackAt(const engine::Vector3& position);

    bool IsInHandsOf(const scr_CharaBaseControl& girl) const;
    void FlyBack();  // out of her hands, to where she took it
    bool IsFlying() const { return _flight.has_value(); }

private:
    struct Flight {
        engine::Vector3 from;
        engine::Vector3 goal;  // below its parent, which may move
        eApproachCtrlMODE modeThere;
        float seconds = 0.0f;
    };

    bool IsOffered() const override { return !_isUsedUp; }
    void ControlUpdate() override;
    void _PutEvent(bool b_IsFree) override;
    void Fly();

    Milestone _usedUp;
    bool _isUsedUp = false;
    engine::Callback<void()> m_putGroundAction;
    engine::Vector3 m_bringFirstPosition;
    std::optional<Flight> _flight;
};

// What holds a ball. Its work asks the girl to hand it over.
class PlaceEnergyBallBase : public FldStgActionObjectPlace {
public:
    using FldStgActionObjectPlace::FldStgActionObjectPlace;

    BringEnergyBall* Ball() const;  // none while it is empty
    bool IsReceived() const { return Ball() != nullptr; }

private:
    void _PassedEvent(FldStgActionObjectBring* ball) override;
};

// One that takes a ball by itself when it is touched. She takes it back by the ball's own icon.
class PlaceEnergyBall final : public PlaceEnergyBallBase {
public:
    using PlaceEnergyBallBase::PlaceEnergyBallBase;

    // Between the touch and the hand-over it is asked in every frame, until it answers true.
    engine::Callback<bool()> m_touchFunc;

private:
    void ControlUpdate() override;
    void TakeWhenReady();

    bool _isTouched = false;
};

}  // namespace FldStg::Blue
