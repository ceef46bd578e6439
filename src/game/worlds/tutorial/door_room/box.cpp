#include "game/worlds/tutorial/door_room/box.h"

#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Tutrial::_02 {

namespace {

using State = FldStgProgressCtrl_02::eBOXSTATE;
enum class Part { Base, Piece, ShutLid, OpenLid };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0310queboxbase),
    Slot(Part::Piece, prf0310queboxpceC).Tapped(),
    Slot(Part::ShutLid, prf0310queboxcovcls).Tapped(),
    Slot(Part::OpenLid, prf0310queboxcovopn),
};

}  // namespace

Zoom_GimmickBox::Zoom_GimmickBox() : AreaCloseUp(kParts, {snd0306seswgopen}, kAsInTemplate) {}

void Zoom_GimmickBox::ContentInit() {
    The(Part::ShutLid).Show(!Record().IsBoxOpen());
    The(Part::OpenLid).Show(Record().IsBoxOpen());
    The(Part::Piece).Show(Record().m_BoxState == State::OPEN);
}

void Zoom_GimmickBox::ContentRunning() {
    if (The(Part::ShutLid).IsTapped()) {
        The(Part::ShutLid).Hide();
        Show({Part::OpenLid, Part::Piece});
        Sound(snd0306seswgopen);
        Record().m_BoxState = State::OPEN;
    }
}

void Zoom_GimmickBox::OfferItems() {
    if (Take(Part::Piece, eItemID::Tut_PIECE_C)) {
        Record().m_BoxState = State::FINISH;
    }
}

}  // namespace FldStg::Tutrial::_02
