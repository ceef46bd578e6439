#include "game/zoom/kit/drag.h"

#include <algorithm>

#include "engine/base/lists.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/system/sound/sound_manager.h"

namespace Zoom {

namespace {

void PlayIfAny(std::optional<SoundID> sound) {
    if (sound) {
        SoundManager::PlayListedSE(*sound);
    }
}

}  // namespace

Drag::Step Drag::Update() {
    if (!is_carrying_) {
        Prop* piece = PieceUnderNewTouch();
        if (piece == nullptr || !close_up_.IsFingerDown()) {
            return Step::None;
        }
        Grab(*piece);
        return Step::Grabbed;
    }
    if (close_up_.IsFingerDown() && !close_up_.IsFingerLifted()) {
        piece_->CentreOn(close_up_.Finger() + grip_);
        return Step::Carried;
    }
    LetGo();
    return close_up_.IsFingerLifted() ? Step::Dropped : Step::Lost;
}

// The foremost, whatever else lies under the finger.
Prop* Drag::PieceUnderNewTouch() const {
    Prop* found = nullptr;
    for (const Code part : pieces_) {
        Prop& piece = close_up_.The(part);
        const bool is_touched = piece.flags() != nullptr && piece.flags()->_isTrigger;
        if (is_touched && (found == nullptr || piece.Place().z < found->Place().z)) {
            found = &piece;
        }
    }
    return found;
}

void Drag::Grab(Prop& piece) {
    piece_ = &piece;
    is_carrying_ = true;
    grip_ = look_.keeps_grip ? piece.Centre() - close_up_.Finger() : engine::Vector2{};
    engine::Transform& transform = piece.object().transform();
    resting_scale_ = transform.LocalScale();
    resting_depth_ = piece.Place().z;

    transform.SetLocalScale(engine::Scale(resting_scale_, {look_.scale, look_.scale, 1.0f}));
    piece.MoveTo({piece.Place().xy(), resting_depth_ - look_.lift});
    piece.CentreOn(close_up_.Finger() + grip_);
    PlayIfAny(look_.grab_sound);
}

void Drag::LetGo() {
    is_carrying_ = false;
    piece_->object().transform().SetLocalScale(resting_scale_);
    piece_->MoveTo({piece_->Place().xy(), resting_depth_});
}

SocketBoard::SocketBoard(const CloseUp& close_up, std::vector<Code> pieces, const std::vector<Code>& sockets,
                         const SocketRules& rules)
    : close_up_(close_up), rules_(rules), drag_(close_up, std::move(pieces), rules.carried) {
    for (const Code socket : sockets) {
        sockets_.push_back({socket, std::nullopt});
    }
}

SocketBoard::Step SocketBoard::Update() {
    switch (drag_.Update()) {
        case Drag::Step::None:
            break;
        case Drag::Step::Grabbed:
            TakeOut(drag_.Piece().part());
            return Step::Grabbed;
        case Drag::Step::Carried:
            return Step::Carried;
        case Drag::Step::Dropped:
        case Drag::Step::Lost:
            return Land(SocketFor(drag_.Piece()));
    }
    return Step::None;
}

// Of two that are equally near, the first. A finger that has left the window is over none.
const SocketBoard::Socket* SocketBoard::SocketFor(const Prop& piece) const {
    if (rules_.reach <= 0.0f) {
        return engine::FindIn(sockets_, true, [&](const Socket& each) {
            return close_up_.IsFingerLifted() && close_up_.The(each.part).Covers(close_up_.Finger());
        });
    }
    const engine::Vector2 middle = piece.collider().WorldBounds().centre.xy();
    const auto distance = [&](const Socket& each) {
        return engine::Distance(close_up_.The(each.part).renderer().WorldBounds().centre.xy(), middle);
    };
    const auto nearest = std::ranges::min_element(sockets_, {}, distance);
    return nearest != sockets_.end() && distance(*nearest) <= rules_.reach ? &*nearest : nullptr;
}

SocketBoard::Step SocketBoard::Land(const Socket* socket) {
    const Code piece = drag_.Piece().part();
    if (socket == nullptr || socket->piece) {
        SendHome(piece);
        PlayIfAny(rules_.back_sound);
        return Step::SentHome;
    }
    Put(piece, socket->part);
    PlayIfAny(rules_.set_sound);
    return Step::Set;
}

std::optional<Code> SocketBoard::PieceIn(Code socket) const {
    const Socket* found = engine::FindIn(sockets_, socket, &Socket::part);
    return found != nullptr ? found->piece : std::nullopt;
}

std::optional<Code> SocketBoard::SocketOf(Code piece) const {
    const Socket* found = engine::FindIn(sockets_, std::optional(piece), &Socket::piece);
    return found != nullptr ? std::optional(found->part) : std::nullopt;
}

bool SocketBoard::IsEmpty() const {
    return std::ranges::none_of(sockets_, [](const Socket& socket) { return socket.piece.has_value(); });
}

bool SocketBoard::IsFull() const {
    return std::ranges::all_of(sockets_, [](const Socket& socket) { return socket.piece.has_value(); });
}

bool SocketBoard::Shows(std::span<const Fit> answer) const {
    return std::ranges::all_of(answer, [&](const Fit& fit) { return PieceIn(fit.socket) == fit.piece; });
}

void SocketBoard::Put(Code piece, Code socket) {
    Socket* target = engine::FindIn(sockets_, socket, &Socket::part);
    if (target == nullptr) {
        throw std::logic_error("part " + std::to_string(socket.value) + " is no socket");
    }
    TakeOut(piece);
    if (target->piece) {
        SendHome(*target->piece);
    }
    target->piece = piece;
    close_up_.The(piece).CentreOn(close_up_.The(socket).Centre());
}

void SocketBoard::Put(std::span<const Fit> answer) {
    for (const Fit& fit : answer) {
        Put(fit.piece, fit.socket);
    }
}

void SocketBoard::SendHome(Code piece) {
    TakeOut(piece);
    close_up_.The(piece).GoHome();
}

void SocketBoard::Clear() {
    for (const Code piece : drag_.Pieces()) {
        SendHome(piece);
    }
}

void SocketBoard::TakeOut(Code piece) {
    if (Socket* socket = engine::FindIn(sockets_, std::optional(piece), &Socket::piece)) {
        socket->piece.reset();
    }
}

}  // namespace Zoom
