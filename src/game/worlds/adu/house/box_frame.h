#pragma once

#include "game/zoom/kit/prop.h"

namespace FldStg::Adu::House {

// The frame on the toy box's lid. A finger turns it; let go, it snaps to one of three angles. It starts at the one that
// is nearest to how it was made.
class DeviceFrameCtrl {
public:
    explicit DeviceFrameCtrl(Zoom::Prop& frame);

    int Notch() const { return _notch; }  // -1, 0 or 1: sixths of a turn against the clock, as it last snapped

    void StartRotation(engine::Vector2 finger);
    void ReqFrameRotate(engine::Vector2 finger);
    void ResetRotatePress();
    void ResetRotate() { SnapTo(_start); }

private:
    void SnapTo(int notch);
    void Creak(float step);

    engine::Ref<Zoom::Prop> _frame;
    int _start;
    int _notch = 0;
    float rotProgress = 0.0f;  // in notches
    engine::Vector2 pressBeforePos;
    bool _turnsLeft = false;
    bool isPlayRotSE = false;  // has sounded since it last changed its direction
};

}  // namespace FldStg::Adu::House
