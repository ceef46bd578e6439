#include "game/worlds/adu/house/fence.h"

#include "game/zoom/puzzle.h"

namespace FldStg::Adu::House {

namespace {

enum class Part { Base, HintTop, HintMid, HintBtm };
enum HintIcon { Square, Circle, Clover };
constexpr SpriteID kIcons[] = {spr0329quehnthnsqua, spr0329quefnshntcir, spr0329quefnshntclv};

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0329quefnsbase),
    Slot(Part::HintTop, prf0329quefnshntt).Dial(kIcons),
    Slot(Part::HintMid, prf0329quefnshntc).Dial(kIcons),
    Slot(Part::HintBtm, prf0329quefnshntb).Dial(kIcons),
};

constexpr struct {
    HintIcon top, middle, bottom;
} kBoards[] = {
    {Square, Circle, Clover},  // A
    {Clover, Square, Square},  // B
    {Clover, Circle, Square},  // C
    {Square, Clover, Clover},  // D
};

}  // namespace

ZoomFence::ZoomFence(Type type) : CloseUp(kParts), _type(type) {}

void ZoomFence::ContentInit() {
    const auto& board = kBoards[static_cast<int>(_type)];
    The(Part::HintTop).ShowFace(board.top);
    The(Part::HintMid).ShowFace(board.middle);
    The(Part::HintBtm).ShowFace(board.bottom);
}

}  // namespace FldStg::Adu::House
