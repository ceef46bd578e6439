#include "game/worlds/red/apple/burger_machine.h"

#include "catalogue/rsrc_sprite.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Red::Apple {

namespace {

enum class Part { Base, Icon0, Icon1, Icon2, Icon3, Icon4, Icon5, Icon6, Light, CoverShut, CoverOpen };
enum class Layer { Apple, Bun, Lettuce, Tomato, Patty, Cheese };  // as taps turn them
constexpr SpriteID kLayers[] = {spr0302queaplicnapl, spr0302queaplicnbun, spr0302queaplicnltu,
                                spr0302queaplicntmt, spr0302queaplicnpty, spr0302queaplicnche};

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0302queaplbase),
    Slot(Part::Icon0, prf0302queaplicn0).Tapped().Dial(kLayers),
    Slot(Part::Icon1, prf0302queaplicn1).Tapped().Dial(kLayers),
    Slot(Part::Icon2, prf0302queaplicn2).Tapped().Dial(kLayers),
    Slot(Part::Icon3, prf0302queaplicn3).Tapped().Dial(kLayers),
    Slot(Part::Icon4, prf0302queaplicn4).Tapped().Dial(kLayers),
    Slot(Part::Icon5, prf0302queaplicn5).Tapped().Dial(kLayers),
    Slot(Part::Icon6, prf0302queaplicn6).Tapped().Dial(kLayers),
    Slot(Part::Light, prf0302queapllight).Hidden(),
    Slot(Part::CoverShut, prf0302queaplcovcls),
    Slot(Part::CoverOpen, prf0302queaplcovopn).Hidden(),
};

// The answer. Clue: the recipe in burger_machine.svg. Hint: spr0302hntimgDans01 and 02, ST1_PIECE_D_1_11_ANSWER.
constexpr Wheel kBurger[] = {
    // part, starts as, must show
    {Part::Icon0, Layer::Apple, Layer::Bun},      //
    {Part::Icon1, Layer::Apple, Layer::Patty},    //
    {Part::Icon2, Layer::Apple, Layer::Tomato},   //
    {Part::Icon3, Layer::Apple, Layer::Lettuce},  //
    {Part::Icon4, Layer::Apple, Layer::Cheese},   //
    {Part::Icon5, Layer::Apple, Layer::Patty},    //
    {Part::Icon6, Layer::Apple, Layer::Bun},
};

}  // namespace

GimickBurgerMachine::GimickBurgerMachine()
    : AreaCloseUp(kParts, {snd0302seaplpnlpush, snd0302seapllight}, kAsInTemplate) {}

void GimickBurgerMachine::ContentLocalStart() {
    isCompleted = Record().IsClearBurgerMachine();
    isCompleted ? ShowAnswer(kBurger) : ShowStart(kBurger);
    The(Part::Light).Show(isCompleted);
    The(Part::CoverOpen).Show(Record().IsSetApple());
    The(Part::CoverShut).Show(!Record().IsSetApple());
    AreaCloseUp::ContentLocalStart();
}

void GimickBurgerMachine::ContentRunning() {
    if (Prop* layer = Noticed(); layer != nullptr && Record().IsSetApple()) {
        layer->Turn();
        Sound(snd0302seaplpnlpush);
    }
}

bool GimickBurgerMachine::IsEnableOK() {
    return !ShowsStart(kBurger);
}

void GimickBurgerMachine::PushRESET() {
    ShowStart(kBurger);
}

eValidateResult GimickBurgerMachine::Validate() {
    isCompleted = ShowsAnswer(kBurger);
    return isCompleted ? eValidateResult::Success : eValidateResult::Failure;
}

void GimickBurgerMachine::ContentFinishAction() {
    if (controlStep == 0) {
        The(Part::Light).Show();
        Sound(snd0302seapllight);
    }
    AreaCloseUp::ContentFinishAction();
}

}  // namespace FldStg::Red::Apple
