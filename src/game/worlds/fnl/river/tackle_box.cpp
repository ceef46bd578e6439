#include "game/worlds/fnl/river/tackle_box.h"

#include <algorithm>

#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Fnl::River {

namespace {

enum class Part { Base = -2, Lure };  // the buttons count from 0
enum Color { Blu, Grn };
constexpr SpriteID kColors[] = {spr0331queboxbtnblu, spr0331queboxbtngre};
constexpr SpriteID kPressed[] = {spr0331queboxbtnbluon, spr0331queboxbtngreon};

constexpr Slot kParts[] = {Slot(Part::Base, prf0331queboxbase), Slot(Part::Lure, prf0331queboxesa).Tapped().Hidden()};

struct Button {
    int row;
    int column;
    Color answer;
    std::string_view name;
};
// The answer. Clue: tackle_box.svg. Hint: spr0331hntimgCans00 and 01, ST11_PIECE_C_1_3_ANSWER and _C_2_2_ANSWER.
constexpr Button kButtons[] = {
    {0, 0, Blu, "button_00"}, {0, 1, Grn, "button_01"}, {0, 2, Blu, "button_02"},  //
    {1, 0, Blu, "button_10"}, {1, 1, Blu, "button_11"}, {1, 2, Grn, "button_12"},  //
    {2, 0, Grn, "button_20"}, {2, 1, Blu, "button_21"}, {2, 2, Grn, "button_22"},  //
    {3, 0, Grn, "button_30"}, {3, 2, Blu, "button_32"},
};
constexpr float kColumns[] = {-0.982f, -0.2f, 0.582f};
constexpr float kRows[] = {1.416f, 0.573f, -0.27f, -1.113f};

int PartOf(const Button& button) {
    return static_cast<int>(&button - kButtons);
}

}  // namespace

ZoomTackleBox::ZoomTackleBox()
    : AreaCloseUp(kParts, {kPressed[Blu], kPressed[Grn], spr0331queboxbaseopn, snd0306setoyput, snd0306secloswitch}) {
    for (const Button& button : kButtons) {
        const Slot slot = Slot(PartOf(button), prf0331queboxbtn).Named(button.name).Touched().Dial(kColors);
        AddSlot(slot.At(kColumns[button.column], kRows[button.row], 5.2f));
    }
}

void ZoomTackleBox::ContentLocalStart() {
    if (Status() >= TackleBoxStatus::Solved) {
        OpenLid();
    }
}

void ZoomTackleBox::ContentRunning() {
    if (Status() == TackleBoxStatus::Solving) {
        SwitchTappedButton();
    } else if (Status() == TackleBoxStatus::Solved) {
        OpenLid();
        Sound(snd0306secloswitch);
        Status() = TackleBoxStatus::CoverOpend;
    }
}

void ZoomTackleBox::SwitchTappedButton() {
    for (const Button& button : kButtons) {
        Prop& part = The(PartOf(button));
        if (part.ActAsButton(
                {.pictures = {kColors[part.Face()], kPressed[part.Face()]}, .release_sound = snd0306setoyput})) {
            part.Turn();
        }
    }
}

eValidateResult ZoomTackleBox::Validate() {
    const auto is_right = [this](const Button& button) { return The(PartOf(button)).Face<Color>() == button.answer; };
    return SolveIf(std::ranges::all_of(kButtons, is_right), Status(), TackleBoxStatus::Solved);
}

void ZoomTackleBox::OpenLid() {
    The(Part::Base).SetPicture(spr0331queboxbaseopn);
    The(Part::Lure).Show(Status() != TackleBoxStatus::LureGetted);
    for (const Button& button : kButtons) {
        The(PartOf(button)).Hide();
    }
}

void ZoomTackleBox::OfferItems() {
    if (Status() == TackleBoxStatus::CoverOpend && Take(Part::Lure, eItemID::Fnl_Lure)) {
        Status() = TackleBoxStatus::LureGetted;
    }
}

}  // namespace FldStg::Fnl::River
