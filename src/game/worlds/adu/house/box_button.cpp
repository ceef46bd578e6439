#include "game/worlds/adu/house/box_button.h"

#include "catalogue/rsrc_wav.h"
#include "engine/run/clock.h"
#include "game/system/sound/sound_manager.h"

namespace FldStg::Adu::House {

using engine::Vector2;

namespace {

constexpr float TOUCH_SECOND = 0.25f;  // a longer press is a drag
constexpr float kStillFinger = 0.025f;
constexpr float kTapReach = 0.25f;
constexpr float MoveLerpSec = 0.15f;
constexpr auto kClick = Zoom::SoundID::snd0329seboxbtnmov;

// How far along the way the touch is, 0 to 1.
float CalcDot(Vector2 start, Vector2 way, Vector2 touch) {
    return engine::Clamp01(Dot(touch - start, way) / Dot(way, way));
}

}  // namespace

ButtonMove::ButtonMove(Zoom::Prop& button, Vector2 goal, Vector2 finger)
    : _button(&button), _befPos(button.Centre()), _aftPos(goal), _movStartPos(finger) {}

ButtonMove::MoveResult ButtonMove::Running(Vector2 finger, bool is_finger_down) {
    switch (_MoveMode) {
        case ButtonMoveMode::None:
            Judge(finger);
            return MoveResult::None;
        case ButtonMoveMode::Touch:
            return Glide();
        case ButtonMoveMode::Swipe:
            return Follow(finger, is_finger_down);
    }
}

void ButtonMove::Judge(Vector2 finger) {
    const bool is_short = _touchTimer < TOUCH_SECOND;
    if (_button->IsHeld() && is_short && Distance(finger, _movStartPos) < kStillFinger) {
        _touchTimer += engine::clock::FrameTime();
    } else if (!_button->IsHeld() && is_short && Distance(finger, _befPos) < kTapReach) {
        _MoveMode = ButtonMoveMode::Touch;
        SoundManager::PlayListedSE(kClick);
    } else {
        _MoveMode = ButtonMoveMode::Swipe;
        _touchPos = finger;
    }
}

ButtonMove::MoveResult ButtonMove::Glide() {
    _lerpSec += engine::clock::FrameTime();
    _button->CentreOn(Lerp(_befPos, _aftPos, engine::Clamp01(_lerpSec / MoveLerpSec)));
    return _lerpSec < MoveLerpSec ? MoveResult::None : MoveResult::Moved;
}

ButtonMove::MoveResult ButtonMove::Follow(Vector2 finger, bool is_finger_down) {
    const Vector2 way = _aftPos - _befPos;
    const float along = CalcDot(_movStartPos, way, finger);
    if (!is_finger_down) {
        SoundManager::PlayListedSE(kClick);
        return along < 0.5f ? MoveResult::Unmoved : MoveResult::Moved;
    }
    _button->CentreOn(_befPos + way * along);
    _hasTravelled = _hasTravelled || Distance(finger, _touchPos) > 0.0f;
    // A finger that has gone past an end holds the button by its middle from then on.
    if (_hasTravelled && (along == 0.0f || along == 1.0f) && CalcDot(_befPos, way, finger) == along) {
        _movStartPos = _befPos;
    }
    return MoveResult::None;
}

}  // namespace FldStg::Adu::House
