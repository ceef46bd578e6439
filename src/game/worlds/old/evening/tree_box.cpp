#include "game/worlds/old/evening/tree_box.h"

#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Old::Evening {

namespace {

enum class Part { BaseClose, BaseOpen, YellowBell, T0, T1, T2, T3, T4, B0, B1, B2, B3, B4 };
enum Icon { Circle, Hex, Triangle, Diamond, Star };
constexpr SpriteID kIcons[] = {spr0330quewbximgcir, spr0330quewbximghex, spr0330quewbximgtri, spr0330quewbximgdia,
                               spr0330quewbximgstr};

constexpr Slot kParts[] = {
    Slot(Part::BaseClose, prf0330quewbxbasecls),
    Slot(Part::BaseOpen, prf0330quewbxbaseopn).Hidden(),
    Slot(Part::T0, prf0330quewbximgT0).Touched().Dial(kIcons),
    Slot(Part::T1, prf0330quewbximgT1).Touched().Dial(kIcons),
    Slot(Part::T2, prf0330quewbximgT2).Touched().Dial(kIcons),
    Slot(Part::T3, prf0330quewbximgT3).Touched().Dial(kIcons),
    Slot(Part::T4, prf0330quewbximgT4).Touched().Dial(kIcons),
    Slot(Part::B0, prf0330quewbximgB0).Touched().Dial(kIcons),
    Slot(Part::B1, prf0330quewbximgB1).Touched().Dial(kIcons),
    Slot(Part::B2, prf0330quewbximgB2).Touched().Dial(kIcons),
    Slot(Part::B3, prf0330quewbximgB3).Touched().Dial(kIcons),
    Slot(Part::B4, prf0330quewbximgB4).Touched().Dial(kIcons),
    Slot(Part::YellowBell, prf0330quewbxbellyel).Tapped().Hidden(),
};

// The answer. Clue: the signal in tree_box.svg. Hint: spr0330hntimgAans01, ST10_PIECE_A_2_4_ANSWER.
constexpr Wheel kButtons[] = {
    // part, starts as, must show
    {Part::T0, Circle, Circle},    //
    {Part::T1, Circle, Hex},       //
    {Part::T2, Circle, Triangle},  //
    {Part::T3, Circle, Triangle},  //
    {Part::T4, Circle, Triangle},  //
    {Part::B0, Circle, Diamond},   //
    {Part::B1, Circle, Triangle},  //
    {Part::B2, Circle, Hex},       //
    {Part::B3, Circle, Hex},       //
    {Part::B4, Circle, Triangle},
};

}  // namespace

ZoomTreeBox::ZoomTreeBox() : AreaCloseUp(kParts, {snd0306sedrwswitch, snd0302seaplcovmove}) {}

void ZoomTreeBox::ContentLocalStart() {
    AreaCloseUp::ContentLocalStart();
    if (Status() >= TreeBoxStatus::Solved) {
        ShowOpen();
    }
}

void ZoomTreeBox::ContentRunning() {
    switch (Status()) {
        case TreeBoxStatus::Solving:
            TurnTapped(kButtons, {.release_sound = snd0306sedrwswitch});
            break;
        case TreeBoxStatus::Solved:
            ShowOpen();
            Sound(snd0302seaplcovmove);
            Status() = TreeBoxStatus::Opened;
            break;
        case TreeBoxStatus::Get:  // the window has waited for the item bar
            Status() = TreeBoxStatus::Getted;
            break;
        default:
            break;
    }
}

eValidateResult ZoomTreeBox::Validate() {
    return SolveIf(ShowsAnswer(kButtons), Status(), TreeBoxStatus::Solved);
}

void ZoomTreeBox::ShowOpen() {
    The(Part::BaseClose).Hide();
    for (const Wheel& button : kButtons) {
        The(button.part).Hide();
    }
    The(Part::BaseOpen).Show();
    The(Part::YellowBell).Show(Status() < TreeBoxStatus::Get);
}

void ZoomTreeBox::OfferItems() {
    if (Status() == TreeBoxStatus::Opened && Take(Part::YellowBell, eItemID::Yel_BELL)) {
        Status() = TreeBoxStatus::Get;
    }
}

}  // namespace FldStg::Old::Evening
