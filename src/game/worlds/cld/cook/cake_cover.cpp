#include "game/worlds/cld/cook/cake_cover.h"

#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Cld::Cook {

namespace {

enum class Part { Base, Piece, Cake, Cover, Screw };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0327quetbAbase),          Slot(Part::Piece, prf0327quetbAitmpceB).Tapped(),
    Slot(Part::Cake, prf0327quetbAcak).Tapped(),  Slot(Part::Cover, prf0327quetbAcovbef),
    Slot(Part::Screw, prf0327quetbAscr).Tapped(),
};

constexpr float kPauseSec = 0.75f;

}  // namespace

ZoomContentTableA::ZoomContentTableA() : AreaCloseUp(kParts, {snd0327secakedishopn}) {}

void ZoomContentTableA::ShowState() {
    Show({Part::Cover, Part::Screw}, State() == TableAState::Wait);
    The(Part::Cake).Show(State() <= TableAState::UseDriver);
    The(Part::Cake).SetTouchable(State() == TableAState::UseDriver);
    The(Part::Piece).Show(State() <= TableAState::GetCake);
    The(Part::Piece).SetTouchable(State() == TableAState::GetCake);
}

void ZoomContentTableA::AcceptItems() {
    if (UseOn(Part::Screw, eItemID::Cld_DRIVER)) {
        Play(Unscrew());
    }
}

Task<> ZoomContentTableA::Unscrew() {
    co_await Seconds(kPauseSec);
    The(Part::Screw).Hide();
    co_await Seconds(kPauseSec);
    Sound(snd0327secakedishopn);
    State() = TableAState::UseDriver;
    ShowState();
}

void ZoomContentTableA::OfferItems() {
    if (Take(Part::Cake, eItemID::Cld_CAKE)) {
        State() = TableAState::GetCake;
        ShowState();
    } else if (Take(Part::Piece, eItemID::Cld_PIECE_B)) {
        State() = TableAState::Finish;
    }
}

}  // namespace FldStg::Cld::Cook
