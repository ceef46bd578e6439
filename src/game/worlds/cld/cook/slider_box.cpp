#include "game/worlds/cld/cook/slider_box.h"

#include <algorithm>

#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Cld::Cook {

namespace {

enum class Part { Base, SliderA, SliderB, SliderC, SliderD, SliderE, Star, Knot, Wave, Fly, Cheese };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0327quesbxbase),
    Slot(Part::SliderA, prf0327quesbxsli0),
    Slot(Part::SliderB, prf0327quesbxsli1),
    Slot(Part::SliderC, prf0327quesbxsli2),
    Slot(Part::SliderD, prf0327quesbxsli3),
    Slot(Part::SliderE, prf0327quesbxsli4),
    Slot(Part::Star, prf0327quesbxbtnstr).Pressed(),
    Slot(Part::Knot, prf0327quesbxbtnedd).Pressed(),
    Slot(Part::Wave, prf0327quesbxbtnwav).Pressed(),
    Slot(Part::Fly, prf0327quesbxbtnfly).Pressed(),
    Slot(Part::Cheese, prf0327quesbxbtnche).Pressed(),
};

struct Row {
    Part button, slider;
    int answer;
};
// The answer. Clue: pencils.svg. Hint: spr0327hntimgAans01 and 02, ST7_PIECE_A_2_8_ANSWER.
constexpr Row kRows[] = {
    {Part::Star, Part::SliderA, 1},  //
    {Part::Knot, Part::SliderB, 0},  //
    {Part::Wave, Part::SliderC, 3},  //
    {Part::Fly, Part::SliderD, 2},   //
    {Part::Cheese, Part::SliderE, 4},
};
constexpr float kNotchX[] = {1.07f, 0.27f, -0.53f, -1.33f, -2.13f};

constexpr ButtonLook kButtonLook{.scale = 0.95f, .release_sound = snd0303seshlsetshell};

}  // namespace

ZoomContentBox::ZoomContentBox() : AreaCloseUp(kParts, {snd0303seshlsetshell}, kAsInTemplate) {}

void ZoomContentBox::ContentInit() {
    The(Part::Star).SetDrawn(State() != BoxState::NoSetButton);
}

void ZoomContentBox::ContentRunning() {
    for (std::size_t row = 0; row < _sliders.size() && State() != BoxState::Finish; ++row) {
        const bool is_missing = kRows[row].button == Part::Star && State() == BoxState::NoSetButton;
        if (!is_missing && The(kRows[row].button).ActAsButton(kButtonLook)) {
            Move(row);
        }
    }
}

void ZoomContentBox::Move(std::size_t row) {
    Slider& slider = _sliders[row];
    slider.notch += slider.step;
    if (slider.notch == 0 || slider.notch == std::ssize(kNotchX) - 1) {
        slider.step = -slider.step;
    }
    Prop& knob = The(kRows[row].slider);
    knob.MoveTo(kNotchX[slider.notch], knob.Place().y);
    m_isAction = true;
}

void ZoomContentBox::AcceptItems() {
    if (State() == BoxState::NoSetButton && UseOn(Part::Star, eItemID::Cld_CAP)) {
        The(Part::Star).SetDrawn(true);
        State() = BoxState::SetButton;
    }
}

eValidateResult ZoomContentBox::Validate() {
    if (!std::ranges::equal(_sliders, kRows, {}, &Slider::notch, &Row::answer)) {
        return eValidateResult::Failure;
    }
    State() = BoxState::Finish;
    return eValidateResult::Success;
}

}  // namespace FldStg::Cld::Cook
