#pragma once

#include "game/zoom/kit/prop.h"

namespace FldStg::Adu::House {

// One touch on a button of the toy box that has a free place next to it. After a tap the button glides there. A drag
// leads it along the line between the two places, and it lands on the nearer end.
class ButtonMove {
public:
    enum class MoveResult { None, Unmoved, Moved };

    ButtonMove(Zoom::Prop& button, engine::Vector2 goal, engine::Vector2 finger);

    // In every frame, until it answers something else than None.
    MoveResult Running(engine::Vector2 finger, bool is_finger_down);

private:
    enum class ButtonMoveMode { None, Touch, Swipe };

    void Judge(engine::Vector2 finger);
    MoveResult Glide();
    MoveResult Follow(engine::Vector2 finger, bool is_finger_down);

    engine::Ref<Zoom::Prop> _button;
    engine::Vector2 _befPos;
    engine::Vector2 _aftPos;
    engine::Vector2 _movStartPos;  // where the finger holds the button at _befPos
    engine::Vector2 _touchPos;     // where the finger was when the drag began
    bool _hasTravelled = false;
    ButtonMoveMode _MoveMode = ButtonMoveMode::None;
    float _touchTimer = 0.0f;
    float _lerpSec = 0.0f;
};

}  // namespace FldStg::Adu::House
