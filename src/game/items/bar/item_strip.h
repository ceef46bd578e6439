#pragma once

namespace Item {

// How the item bar's strip moves: it follows a finger, glides on when let go, snaps to a slot, and travels by itself to
// an item that was tapped. Lengths are in slots, and a step is a thirtieth of a second whatever the clock says. To the
// left is minus.
class ItemStrip {
public:
    static constexpr float kStepTime = 0.033333335f;

    enum class eIconMove {
        NONE,
        SWIPE,           // follows the finger
        SWIPE_RELEASE,   // glides
        SNAPING,         // goes on to the next slot
        SNAPING_CENTER,  // goes back to where it rests
        MOVING,          // travels by itself
    };
    enum class eMoveDir { LEFT, RIGHT };
    enum class eIconShift { NONE, LEFT, RITGH };

    // What a step has led to.
    struct Passed {
        eIconShift shift = eIconShift::NONE;  // a whole slot: the strip rests with the next item selected
        bool clicks = false;                  // a slot has come to its place
    };

    // Asked for in each step. `move`: how far the finger has gone since the last one, to the left is plus.
    void SetSwipe(float move);
    void SetMove(float distance, eMoveDir dir);
    void SetMoveNeutral();
    void Stop();

    Passed Step();

    eIconMove IconMove() const { return move_; }
    float MovePos() const { return pos_; }  // from rest, -1 to 1
    bool IsArrived() const { return distance_ <= 0.0f; }

private:
    float StepSize() const;

    eIconMove move_ = eIconMove::NONE;
    eMoveDir dir_ = eMoveDir::LEFT;
    float pos_ = 0.0f;
    float distance_ = 0.0f;      // left to travel
    float speed_factor_ = 0.0f;  // of travelling: the farther, the faster
    float most_ = 0.4f;          // of one step
    float swipe_speed_ = 0.0f;   // per step, to the left is plus
    float glide_ = 0.0f;         // what a step leaves of the swipe's speed
    float pause_ = 0.0f;         // seconds before it travels on
};

}  // namespace Item
