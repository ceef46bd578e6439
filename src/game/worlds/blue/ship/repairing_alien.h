#pragma once

#include "game/worlds/blue/ship/energy_ball.h"

namespace FldStg::Blue {

// An alien whose bubble shows an energy ball. He mends his machine with it and gives a card key; afterwards he greets.
class FSCW_GimickAlian final : public Gimmick {
public:
    struct Setup {
        ObjectID alien;
        ObjectID bubble;                  // the scene's, whose motion his own takes over
        TimelineID giveTL = kNoTimeline;  // while she still holds the ball. He no longer asks for it then
        TimelineID repairTL;
        TimelineID skipTL;  // is restored before that
        TimelineID helloTL;
        eItemID itemID;
        Milestone when;
        Milestone done;
    };

    FSCW_GimickAlian(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup) {}

private:
    enum class eCtrlSTATUS { Wait, WaitEnergyBall, HelloWait };

    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;

    void AskForBall();
    void HideBubble() const;
    Task<> Repair();
    Task<> Greet() { return PlayInPlace(m_setup.helloTL); }

    Setup m_setup;
    engine::Ref<PlaceEnergyBallBase> m_targetObject;
    eCtrlSTATUS _status = eCtrlSTATUS::Wait;
};

}  // namespace FldStg::Blue
