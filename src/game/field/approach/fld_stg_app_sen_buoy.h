#pragma once

#include "engine/base/tracked.h"

class FldStgActionObject;
class FldStgCtrlWork;

// What an area remembers of one action object as a target of the girl. Each mark is a short history: bit 0 is this
// frame, bit 1 the last one, so a trigger is a bit 0 without a bit 1. The area shifts all histories at the top of its
// frame, then sets the marks of the frame.
class FldStgAppSenBuoy final : public engine::Tracked {
public:
    // A character's own buoy has no work.
    FldStgAppSenBuoy(FldStgCtrlWork* _ParentCtrlWork, FldStgActionObject* _FldStgActObject);

    void _CheckBitShiftClear();
    void _CheckBitSet() { m_i_CheckBit |= 1; }
    void _CheckBitSetNumberOne() { m_i_CheckBit_NumberOne |= 1; }
    void _CheckBitSetTouch(bool IsTriger) { m_i_CheckBit_Touch |= IsTriger ? 1 : 3; }
    void _CheckBitSetActionIconTouch() { m_i_CheckBit_ActionIconTouch |= 1; }
    void _CheckBitSetActionIconApproach(bool b_NoMove);  // the girl has arrived: a trigger in the next frame
    void _FirstTrigerSkip();                             // who stands there already triggers nothing

    bool m_IsSensorCheckBit() const { return (m_i_CheckBit & 1) != 0; }  // also of a buoy that is off
    // All are false while the buoy is off.
    bool m_IsSensorOn() const { return m_Enalbe && (m_i_CheckBit & 1) != 0; }
    bool m_IsSensorOnTriger() const { return m_Enalbe && (m_i_CheckBit & 3) == 1; }
    bool m_IsSensorOnNumberOne() const { return m_Enalbe && (m_i_CheckBit_NumberOne & 1) != 0; }
    bool m_IsTouchApproch() const { return m_Enalbe && (m_i_CheckBit_Touch & 1) != 0; }
    bool m_IsTouchApprochTriger() const { return m_Enalbe && (m_i_CheckBit_Touch & 3) == 1; }
    bool m_IsActionIconTouchTriger() const { return m_Enalbe && (m_i_CheckBit_ActionIconTouch & 3) == 1; }
    bool m_IsActionIconApprochTriger() const { return m_Enalbe && (m_i_CheckBit_ActionIconApproch & 3) == 1; }
    // Has the girl arrived after a tap on the icon? Where the condition isn't met she refuses, and the answer is no.
    bool _IsCheckSensorOnNumberOneApproach(bool isCondiOK);

    engine::Ref<FldStgActionObject> m_FldStgActObject;
    bool m_Enalbe = true;               // takes part
    bool m_ApproachCheckEnable = true;  // taps hit the object

private:
    engine::Ref<FldStgCtrlWork> m_ParentCtrlWork;
    int m_i_CheckBit = 0;            // the girl's finder touches the object
    int m_i_CheckBit_NumberOne = 0;  // and no other one before it
    int m_i_CheckBit_Touch = 0;      // the player has sent her there
    int m_i_CheckBit_ActionIconTouch = 0;
    int m_i_CheckBit_ActionIconApproch = 0;
};
