#pragma once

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

private:
    bool IsOffered() const override { return !_isUsedUp; }
    void _PutEvent(bool b_IsFree) override;

    Milestone _usedUp;
    bool _isUsedUp = false;
    engine::Callback<void()> m_putGroundAction;
    engine::Vector3 m_bringFirstPosition;
};

// What holds a ball: in its seat, if it has one. Its work asks the girl to hand it over.
class PlaceEnergyBallBase : public FldStgActionObjectPlace {
public:
    PlaceEnergyBallBase(FldStgCtrlWork* work, engine::SceneObject* object, engine::SceneObject* seat = nullptr)
        : FldStgActionObjectPlace(work, object), _seat(seat) {}

    BringEnergyBall* Ball() const;  // none while it is empty
    bool IsReceived() const { return Ball() != nullptr; }

private:
    void _PassedEvent(FldStgActionObjectBring* ball) override;

    engine::Ref<engine::SceneObject> _seat;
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

engine::SceneObject* FindBallSeat(const engine::SceneObject& lift);  // none where its platform itself holds the ball

}  // namespace FldStg::Blue
