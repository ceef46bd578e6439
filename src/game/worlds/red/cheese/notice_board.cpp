#include "game/worlds/red/cheese/notice_board.h"

#include "game/zoom/puzzle.h"

namespace FldStg::Red::Cheese {

namespace {

enum class Part { Shut, Open, Board };

constexpr Slot kParts[] = {
    Slot(Part::Shut, prf0302quechekbnbaseA).AtDepth(5.0f),
    Slot(Part::Open, prf0302quechekbnbaseB).AtDepth(5.0f),
    Slot(Part::Board, prf0302quechekbnkbn).AtDepth(4.0f),
};

}  // namespace

GimickBoard::GimickBoard() : AreaCloseUp(kParts) {}

void GimickBoard::ContentLocalStart() {
    AreaCloseUp::ContentLocalStart();
    The(Part::Shut).Show(!Record().IsMoveBoard());
    The(Part::Open).Show(Record().IsMoveBoard());
}

}  // namespace FldStg::Red::Cheese
