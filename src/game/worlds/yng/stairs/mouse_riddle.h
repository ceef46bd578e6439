#pragma once

#include "game/field/area/input_puzzles.h"
#include "game/works/base/anim_class.h"
#include "game/works/base/gimmick.h"

namespace FldStg::Yng::Stairs {

// On the ground floor each of three mice shows two coloured arrows. On the next four floors one of them shows a circle,
// and its arrow of that colour tells which stairs lead on. The others lead back to the ground floor, and to new arrows.
// Nothing of the climb is saved but its end.
class FSCW_GimickStairs final : public Common::Gimmick, public IFldStgCtrlWorkInput {
public:
    using Gimmick::Gimmick;

    eValidateResult Validate() override;

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;

    void ChooseArrows();
    void ReachGroundFloor();
    void ReachNextFloor();
    void ReachTop();
    Task<> LiftCloud();

    Common::AnimClass m_arrowBubbles[3];  // child, mother, father
    Common::AnimClass m_circleBubbles[3];
    int m_randomNum = -1;  // which arrows they show
    int m_asked = 0;       // circles that she has been shown since the ground floor
    bool m_isAtTop = false;
    bool m_isReplay = false;  // the riddle is new: unless she comes in by a way, she begins below
};

}  // namespace FldStg::Yng::Stairs
