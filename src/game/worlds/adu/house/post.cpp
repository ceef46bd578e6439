#include "game/worlds/adu/house/post.h"

#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/worlds/adu/house/lid.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Adu::House {

namespace {

enum class Part { Base, CoverClose, CoverOpen, TL, TC, TR, CR, BL, BR, Marble };
constexpr SpriteID kIcons[] = {spr0329quepstbtnclv, spr0329quepstbtncir, spr0329quepstbtnqua};

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0329quepstbase),
    Slot(Part::CoverClose, prf0329quepstcovcls),
    Slot(Part::CoverOpen, prf0329quepstcovopn).Hidden(),
    Slot(Part::TL, prf0329quepstbtnTL).Touched().Dial(kIcons),
    Slot(Part::TC, prf0329quepstbtnTC).Touched().Dial(kIcons),
    Slot(Part::TR, prf0329quepstbtnTR).Touched().Dial(kIcons),
    Slot(Part::CR, prf0329quepstbtnCR).Touched().Dial(kIcons),
    Slot(Part::BL, prf0329quepstbtnBL).Touched().Dial(kIcons),
    Slot(Part::BR, prf0329quepstbtnBR).Touched().Dial(kIcons),
    Slot(Part::Marble, prf0329quepstmarble).Tapped().Hidden(),
};

constexpr Wheel kPanels[] = {
    // part, starts as, must show
    {Part::TL, Circle, kLid[0][0]},  //
    {Part::TC, Square, kLid[0][1]},  //
    {Part::TR, Circle, kLid[0][2]},  //
    {Part::CR, Clover, kLid[1][2]},  //
    {Part::BL, Clover, kLid[2][0]},  //
    {Part::BR, Square, kLid[2][2]},
};

const ButtonLook kPanelLook{.tint = engine::Color::FromText("#AC857F"), .release_sound = snd0305selabarrtap};

}  // namespace

ZoomPost::ZoomPost() : AreaCloseUp(kParts, {snd0305selabarrtap, snd0302seaplcovmove}) {}

void ZoomPost::ContentInit() {
    ShowStart(kPanels);
    if (Status() >= PostStatus::Solved) {
        ReqOpenCover();
    }
    if (Status() >= PostStatus::MarbleGet) {
        The(Part::Marble).Hide();
        Status() = PostStatus::MarbleGetted;
    }
}

void ZoomPost::ContentRunning() {
    switch (Status()) {
        case PostStatus::Solving:
            TurnTapped(kPanels, kPanelLook);
            break;
        case PostStatus::Solved:
            ReqOpenCover();
            Sound(snd0302seaplcovmove);
            Status() = PostStatus::MarbleGetRedy;
            break;
        case PostStatus::MarbleGetting:  // the window has waited for the item bar
            Status() = PostStatus::MarbleGetted;
            break;
        default:
            break;
    }
}

eValidateResult ZoomPost::Validate() {
    return SolveIf(ShowsAnswer(kPanels), Status(), PostStatus::Solved);
}

void ZoomPost::ReqOpenCover() {
    Hide({Part::CoverClose, Part::TL, Part::TC, Part::TR, Part::CR, Part::BL, Part::BR});
    Show({Part::CoverOpen, Part::Marble});
}

void ZoomPost::OfferItems() {
    if (Status() == PostStatus::MarbleGetRedy && Take(Part::Marble, eItemID::Adu_Marble)) {
        Status() = PostStatus::MarbleGetting;
    }
}

}  // namespace FldStg::Adu::House
