#include "game/worlds/tutorial/attic/lamp.h"

#include "catalogue/rsrc_anim.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Tutrial::_04 {

namespace {

enum class Part { Base, Piece, Lamp, Broom };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0310quebrmbase),
    Slot(Part::Piece, prf0310quebrmpceB).Animated(),
    Slot(Part::Lamp, prf0310quebrmlamp),
    Slot(Part::Broom, prf0310quebrmbroom).Animated(),
};

}  // namespace

Zoom_GimmickLight::Zoom_GimmickLight()
    : CloseUp(kParts, {ani0310quebrmpceB, ani0310quebrmbroom, snd0310setu4brmevent}, kAsInTemplate) {}

void Zoom_GimmickLight::ContentLocalStart() {
    CloseUp::ContentLocalStart();
    Play(KnockPieceOut());
}

Task<> Zoom_GimmickLight::KnockPieceOut() {
    Sound(snd0310setu4brmevent);
    const Task<> piece = The(Part::Piece).Animate(ani0310quebrmpceB);
    co_await The(Part::Broom).Animate(ani0310quebrmbroom);
    co_await piece;
    SetZoomContentStatus(eZoomContentStatus::FinishWait);
    ZoomContentResult = eZoomContentResult::Success;
    isCompleted = true;
}

}  // namespace FldStg::Tutrial::_04
