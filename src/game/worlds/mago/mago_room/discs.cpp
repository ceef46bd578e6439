#include "game/worlds/mago/mago_room/discs.h"

#include <algorithm>
#include <cmath>

#include "game/zoom/puzzle.h"

namespace FldStg::Mago::MagoRoom {

namespace {

enum Part { Piece01, Piece02, Piece03, Base };

constexpr Slot kParts[] = {
    Slot(Base, prf0306querotbase),
    Slot(Piece03, prf0306querotpce3).Tapped(),
    Slot(Piece02, prf0306querotpce2).Tapped(),
    Slot(Piece01, prf0306querotpce1).Tapped(),
};
constexpr Part kDiscs[] = {Piece01, Piece02, Piece03};
constexpr std::array kStartAngles = {90, 180, 270};

constexpr float ExpansionScal = 1.1f;
constexpr float ScaleTime = 0.06f;
constexpr float RotateTime = 0.12f;

}  // namespace

ZoomContentDoorToRoka::ZoomContentDoorToRoka() : CloseUp(kParts, {snd0302seaplcovmove}, kAsInTemplate) {}

void ZoomContentDoorToRoka::PushRESET() {
    _isActive = false;
    _angles = kStartAngles;
    for (const Part disc : kDiscs) {
        The(disc).SetAngle(static_cast<float>(_angles[disc]));
    }
}

void ZoomContentDoorToRoka::ContentRunning() {
    for (const Part disc : kDiscs) {
        if (The(disc).IsTapped() && !IsPlayingAside()) {
            _isActive = true;
            PlayAside(Turn(disc));
        }
    }
}

Task<> ZoomContentDoorToRoka::Turn(int disc) {
    const auto before = static_cast<float>(std::exchange(_angles[disc], (_angles[disc] + 270) % 360));
    Sound(snd0302seaplcovmove);
    for (Tween lift(ScaleTime); lift.Step(); co_await NextFrameAside()) {
        The(disc).SetScale(std::lerp(1.0f, ExpansionScal, lift.Rate()));
    }
    for (Tween turn(RotateTime); turn.Step(); co_await NextFrameAside()) {
        The(disc).SetAngle(before - 90.0f * turn.Rate());
    }
    for (Tween drop(ScaleTime); drop.Step(); co_await NextFrameAside()) {
        The(disc).SetScale(std::lerp(ExpansionScal, 1.0f, drop.Rate()));
    }
}

eValidateResult ZoomContentDoorToRoka::Validate() {
    return std::ranges::count(_angles, 0) == std::ssize(_angles) ? eValidateResult::Success : eValidateResult::Failure;
}

}  // namespace FldStg::Mago::MagoRoom
