#include "game/worlds/mago/mother/drawer.h"

#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Mago::Mother {

namespace {

enum class Part { Base, Scissors, Cover, Diamond, Flower, Circle, Square };
enum Number { One, Two, Three, Four, Five, Six, Seven, Eight };
constexpr SpriteID kNumbers[] = {spr0306quedrwbtn1, spr0306quedrwbtn2, spr0306quedrwbtn3, spr0306quedrwbtn4,
                                 spr0306quedrwbtn5, spr0306quedrwbtn6, spr0306quedrwbtn7, spr0306quedrwbtn8};

constexpr Slot Button(Part part, std::string_view name) {
    return Slot(part, prf0306quedrwbtn).Named(name).Under(Part::Cover).Touched().Dial(kNumbers);
}

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0306quedrwbase), Slot(Part::Scissors, prf0306quedrwscissors).Tapped(),
    Slot(Part::Cover, prf0306quedrwcov), Button(Part::Diamond, "btn_diamond"),
    Button(Part::Flower, "btn_flower"),  Button(Part::Circle, "btn_circle"),
    Button(Part::Square, "btn_square"),
};

// The answer. Clue: dresser.svg. Hint: spr0306hntimgAans00, ST5_PIECE_A_1_0_ANSWER.
constexpr Wheel kButtons[] = {
    // part, starts as, must show
    {Part::Diamond, One, Five},
    {Part::Flower, One, Two},
    {Part::Circle, One, Three},
    {Part::Square, One, Eight},
};

constexpr float kFirstButtonX = -1.5f;  // the others follow, 1 apart
constexpr float kCoverShutY = -0.12f;
constexpr float kCoverOpenY = -1.14f;

}  // namespace

ZoomDrawerCtrl::ZoomDrawerCtrl() : AreaCloseUp(kParts, {snd0306sedrwswitch, snd0306sedrwopen}) {}

void ZoomDrawerCtrl::ContentInit() {
    float x = kFirstButtonX;
    for (const Wheel& each : kButtons) {
        Prop& button = The(each.part);
        button.MoveTo(x, button.Home().y);
        x += 1.0f;
    }
}

void ZoomDrawerCtrl::ContentLocalStart() {
    ShowCover();
    if (Step() >= DrawerSteps::GetItem) {
        ShowAnswer(kButtons);
    }
}

void ZoomDrawerCtrl::ContentRunning() {
    if (Step() == DrawerSteps::Zoom) {
        m_isActive |= TurnTapped(kButtons, {.release_sound = snd0306sedrwswitch});
    } else if (Step() == DrawerSteps::GetItem && !std::exchange(m_hasSlidOpen, true)) {
        ShowCover();
        Sound(snd0306sedrwopen);
    }
}

void ZoomDrawerCtrl::ShowCover() {
    Prop& cover = The(Part::Cover);
    cover.MoveTo(cover.Place().x, Step() == DrawerSteps::Zoom ? kCoverShutY : kCoverOpenY);
    The(Part::Scissors).Show(Step() == DrawerSteps::GetItem);
}

eValidateResult ZoomDrawerCtrl::Validate() {
    return SolveIf(ShowsAnswer(kButtons), Step(), DrawerSteps::GetItem);
}

void ZoomDrawerCtrl::OfferItems() {
    if (Take(Part::Scissors, eItemID::Mgo_SCISSORS)) {
        Step() = DrawerSteps::Finish;
    }
}

}  // namespace FldStg::Mago::Mother
