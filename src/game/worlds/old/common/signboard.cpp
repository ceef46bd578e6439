#include "game/worlds/old/common/signboard.h"

#include "game/zoom/puzzle.h"

namespace FldStg::Old {

namespace {

enum class Part { Base };
constexpr Slot kParts[] = {Slot(Part::Base, prf0330quebrdbase)};

}  // namespace

ZoomSignboard::ZoomSignboard(SpriteID picture) : CloseUp(kParts, {picture}), _picture(picture) {}

void ZoomSignboard::ContentInit() {
    The(Part::Base).SetPicture(_picture);
}

}  // namespace FldStg::Old
