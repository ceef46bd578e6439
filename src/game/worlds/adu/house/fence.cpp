#include "game/worlds/adu/house/fence.h"

#include "catalogue/rsrc_sprite.h"
#include "game/worlds/adu/house/lid.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Adu::House {

namespace {

enum class Part { Base, HintTop, HintMid, HintBtm };
constexpr SpriteID kIcons[] = {spr0329quefnshntclv, spr0329quefnshntcir, spr0329quehnthnsqua};

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0329quefnsbase),
    Slot(Part::HintTop, prf0329quefnshntt).Dial(kIcons),
    Slot(Part::HintMid, prf0329quefnshntc).Dial(kIcons),
    Slot(Part::HintBtm, prf0329quefnshntb).Dial(kIcons),
};

struct Board {
    LidSign top, middle, bottom;
};
constexpr Board Column(int column) {
    return {kLid[0][column], kLid[1][column], kLid[2][column]};
}
constexpr Board kBoards[] = {
    Column(2),                 // A
    Column(1),                 // B
    Column(0),                 // C
    {Square, Clover, Clover},  // D
};

}  // namespace

ZoomFence::ZoomFence(Type type) : CloseUp(kParts), _type(type) {}

void ZoomFence::ContentInit() {
    const Board& board = kBoards[static_cast<int>(_type)];
    The(Part::HintTop).ShowFace(board.top);
    The(Part::HintMid).ShowFace(board.middle);
    The(Part::HintBtm).ShowFace(board.bottom);
}

}  // namespace FldStg::Adu::House
