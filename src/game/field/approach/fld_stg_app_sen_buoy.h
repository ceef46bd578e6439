#pragma once

#include "engine/base/tracked.h"

class FldStgActionObject;
class FldStgCtrlWork;

// What an area remembers of one action object as a target of the girl. The area begins its frame with
// _CheckBitShiftClear, then sets the marks of the frame.
class FldStgAppSenBuoy final : public engine::Tracked {
public:
    // A character's own buoy has no work.
    FldStgAppSenBuoy(FldStgCtrlWork* _ParentCtrlWork, FldStgActionObject* _FldStgActObject);

    void _CheckBitShiftClear();
    void _CheckBitSet() { m_i_CheckBit.is_on = true; }
    void _CheckBitSetNumberOne() { m_i_CheckBit_NumberOne.is_on = true; }
    void _CheckBitSetTouch(bool IsTriger);
    void _CheckBitSetActionIconTouch() { m_i_CheckBit_ActionIconTouch.is_on = true; }
    void _CheckBitSetActionIconApproach(bool b_NoMove);  // the girl has arrived: a trigger in the next frame
    void _FirstTrigerSkip();                             // who stands there already triggers nothing

    bool m_IsSensorCheckBit() const { return m_i_CheckBit.is_on; }  // also of a buoy that is off
    // All others are false while the buoy is off.
    bool m_IsSensorOn() const { return m_Enalbe && m_i_CheckBit.is_on; }
    bool m_IsSensorOnTriger() const { return m_Enalbe && m_i_CheckBit.IsTrigger(); }
    bool m_IsSensorOnNumberOne() const { return m_Enalbe && m_i_CheckBit_NumberOne.is_on; }
    bool m_IsTouchApproch() const { return m_Enalbe && m_i_CheckBit_Touch.is_on; }
    bool m_IsTouchApprochTriger() const { return m_Enalbe && m_i_CheckBit_Touch.IsTrigger(); }
    bool m_IsActionIconTouchTriger() const { return m_Enalbe && m_i_CheckBit_ActionIconTouch.IsTrigger(); }
    bool m_IsActionIconApprochTriger() const { return m_Enalbe && m_i_CheckBit_ActionIconApproch.IsTrigger(); }
    // Has the girl arrived after a tap on the icon? Where the condition isn't met she refuses, and the answer is no.
    bool _IsCheckSensorOnNumberOneApproach(bool isCondiOK);

    engine::Ref<FldStgActionObject> m_FldStgActObject;
    bool m_Enalbe = true;               // takes part
    bool m_ApproachCheckEnable = true;  // taps hit the object

private:
    struct Mark {
        bool is_on = false;   // in this frame
        bool was_on = false;  // in the last one
        bool IsTrigger() const { return is_on && !was_on; }
    };

    engine::Ref<FldStgCtrlWork> m_ParentCtrlWork;
    Mark m_i_CheckBit;            // the girl's finder touches the object
    Mark m_i_CheckBit_NumberOne;  // and no other one before it
    Mark m_i_CheckBit_Touch;      // the player has sent her there
    Mark m_i_CheckBit_ActionIconTouch;
    Mark m_i_CheckBit_ActionIconApproch;
    bool m_HasArrived = false;     // the next frame begins with this trigger
    bool m_SkipsTriggers = false;  // the next frame has no other one
};
