#pragma once

#include <optional>
#include <vector>

#include "game/zoom/kit/close_up.h"

namespace Zoom {

// How a piece is carried. Its close-up lists the sounds to be loaded.
struct DragLook {
    bool keeps_grip = true;  // it stays where it was taken; else its centre jumps under the finger
    float scale = 1.0f;
    float lift = 1.0f;  // so much nearer, to pass over the others
    std::optional<SoundID> grab_sound = {};
};

// Carries one of some Touched() parts with the finger. Where it may go, its owner says:
//
//     switch (drag_.Update()) {
//         case Drag::Step::Dropped: Snap(drag_.Piece()); break;
//         case Drag::Step::Lost: drag_.Piece().GoHome(); break;
//         default: break;
//     }
class Drag {
public:
    enum class Step {
        None,
        Grabbed,
        Carried,
        Dropped,  // it lies where it was let go, at its old depth and size
        Lost,     // the same, but the finger has left the window
    };

    Drag(const CloseUp& close_up, std::vector<Code> pieces, const DragLook& look = {})
        : close_up_(close_up), pieces_(std::move(pieces)), look_(look) {}

    Step Update();  // in ContentRunning
    bool IsCarrying() const { return is_carrying_; }
    Prop& Piece() const { return *piece_; }  // the one that was grabbed last
    const std::vector<Code>& Pieces() const { return pieces_; }

private:
    Prop* PieceUnderNewTouch() const;
    void Grab(Prop& piece);
    void LetGo();

    const CloseUp& close_up_;
    std::vector<Code> pieces_;
    DragLook look_;

    engine::Ref<Prop> piece_;
    bool is_carrying_ = false;
    engine::Vector2 grip_;
    engine::Vector3 resting_scale_;
    float resting_depth_ = 0.0f;
};

// A row in the answer of a SocketBoard.
struct Fit {
    Code socket;
    Code piece;
};

struct SocketRules {
    DragLook carried = {};
    // A piece goes to the nearest socket whose picture has its middle this near to that of the piece's touch area. 0:
    // to the one under the finger.
    float reach = 0.0f;
    std::optional<SoundID> set_sound = {};
    std::optional<SoundID> back_sound = {};
};

// Pieces that are dragged into sockets, one in each. What is dropped anywhere else, or onto a full one, goes home.
// Sockets are parts that need no touches: only a picture, or with a reach of 0 a collider.
class SocketBoard {
public:
    enum class Step { None, Grabbed, Carried, Set, SentHome };

    SocketBoard(const CloseUp& close_up, std::vector<Code> pieces, const std::vector<Code>& sockets,
                const SocketRules& rules = {});

    Step Update();  // in ContentRunning
    const Drag& drag() const { return drag_; }

    std::optional<Code> PieceIn(Code socket) const;
    std::optional<Code> SocketOf(Code piece) const;
    bool IsEmpty() const;
    bool IsFull() const;
    bool Shows(std::span<const Fit> answer) const;

    // Without a sound.
    void Put(Code piece, Code socket);  // what lay there goes home
    void Put(std::span<const Fit> answer);
    void SendHome(Code piece);
    void Clear();

private:
    struct Socket {
        Code part;
        std::optional<Code> piece;
    };

    void TakeOut(Code piece);
    const Socket* SocketFor(const Prop& piece) const;
    Step Land(const Socket* socket);

    const CloseUp& close_up_;
    SocketRules rules_;
    Drag drag_;
    std::vector<Socket> sockets_;
};

}  // namespace Zoom
