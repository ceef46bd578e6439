#pragma once

#include "game/worlds/mago/living/toys/dolls_dance.h"
#include "game/worlds/mago/mago_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Mago::Living {

// The alarm clock, the clue for the music box: at a press of its button the hands stop at four times in turn.
class Zoom_GimmickAlarm final : public Zoom::AreaCloseUp<&FldStgMapProgressControlMago::_Living>,
                                public Zoom::IZoomContentInputReset {
public:
    Zoom_GimmickAlarm();

private:
    enum class eSTATE { CHECK, MOVE, STOP };

    void ContentInit() override { Rewind(); }
    void ContentRunning() override;
    void ContentLocalCloseEnd() override { Rewind(); }
    bool IsActiveRESET() override { return false; }
    Zoom::eSelfReset CheckSelfReset() override;
    void PushRESET() override;

    void Become(eSTATE state);
    void MoveHands();
    void ShowHands(DancePose pose);
    void Rewind();

    eSTATE m_state = eSTATE::CHECK;
    int m_moveCount = 0;  // finished
    float m_time = 0.0f;  // in this state
};

}  // namespace FldStg::Mago::Living
