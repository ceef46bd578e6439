#include "game/worlds/adu/house/box.h"

#include <algorithm>

#include "engine/base/lists.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Adu::House {

// clang-format off
enum class ZoomBox::Part {
    Base, CoverTop, CoverBtm, Device, DeviceFrame, ButtonFlower, ButtonHex, ButtonCircle, BabyRattle,
    Rot120, Rot60, Rot0, RotM60, RotM120,  // the places on the ring, in degrees against the clock from the top
    HoleFlower, HoleHex, HoleCircle,
};
// clang-format on

namespace {

using enum ZoomBox::Part;
using Part = ZoomBox::Part;

constexpr Slot kParts[] = {
    Slot(Base, prf0329queboxbase),
    Slot(CoverTop, prf0329queboxcovtop),
    Slot(CoverBtm, prf0329queboxcovbtm),
    Slot(Device, prf0329queboxdev),
    Slot(DeviceFrame, prf0329queboxdevfrm).Touched(),
    Slot(ButtonFlower, prf0329queboxbtnflo).Touched(),
    Slot(ButtonHex, prf0329queboxbtnhex).Touched(),
    Slot(ButtonCircle, prf0329queboxbtncir).Touched(),
    Slot(BabyRattle, prf0329queboxgrgr).Tapped().Hidden(),
    Slot(Rot120, "loc_0").Under(Device),
    Slot(Rot60, "loc_1").Under(Device),
    Slot(Rot0, "loc_2").Under(Device),
    Slot(RotM60, "loc_3").Under(Device),
    Slot(RotM120, "loc_4").Under(Device),
    Slot(HoleFlower, "loc_flo").Under(DeviceFrame),
    Slot(HoleHex, "loc_hex").Under(DeviceFrame),
    Slot(HoleCircle, "loc_cir").Under(DeviceFrame),
};

// The answer. Clue: the holes in box.svg. Hint: spr0329hntimgAans01 to 03, ST9_PIECE_A_4_0_ANSWER.
constexpr struct {
    Part button, start, answer;
} kButtons[] = {
    {ButtonFlower, RotM60, HoleFlower},
    {ButtonHex, RotM120, HoleHex},
    {ButtonCircle, Rot120, HoleCircle},
};

// The place on the ring that each hole is next to, by the frame's notch.
constexpr struct {
    Part hole;
    Part ring[3];  // at -60, 0 and 60 degrees
} kHoles[] = {
    {HoleFlower, {Rot0, Rot60, Rot120}},
    {HoleHex, {RotM60, Rot0, Rot60}},
    {HoleCircle, {RotM120, RotM60, Rot0}},
};

constexpr engine::Vector3 OpenPos{0.0f, 3.23f, 5.5f};

}  // namespace

ZoomBox::ZoomBox() : AreaCloseUp(kParts, {snd0329seboxbtnmov, snd0329seboxdevrot, snd0329seboxcovopn}) {}

void ZoomBox::ContentInit() {
    _frame.emplace(The(DeviceFrame));
    PushRESET();
    if (Status() >= BoxStatus::Solved) {
        ReqOpen();
    }
    The(BabyRattle).Show(Status() == BoxStatus::Solved || Status() == BoxStatus::Opened);
}

void ZoomBox::PushRESET() {
    _move.reset();
    _isTurning = false;
    _frame->ResetRotate();
    for (std::size_t i = 0; i < _buttons.size(); ++i) {
        _buttons[i].part = kButtons[i].button;
        Seat(_buttons[i], kButtons[i].start);
    }
}

void ZoomBox::ContentRunning() {
    if (Status() == BoxStatus::Solved) {
        ReqOpen();
        Sound(snd0329seboxcovopn);
        Status() = BoxStatus::Opened;
    } else if (_move) {
        MoveButton();
    } else if (_isTurning) {
        TurnFrame();
    } else if (Status() < BoxStatus::Solved) {
        WaitForTouch();
    }
}

void ZoomBox::WaitForTouch() {
    if (The(DeviceFrame).IsTriggered()) {
        _isTurning = true;
        _frame->StartRotation(Finger());
    }
    for (Button& button : _buttons) {
        const std::optional<Part> goal = FreePlaceNextTo(button.place);
        if (The(button.part).IsTriggered() && goal) {
            _move.emplace(&button, *goal, ButtonMove(The(button.part), The(*goal).Centre(), Finger()));
        }
    }
}

void ZoomBox::TurnFrame() {
    if (!IsFingerDown()) {
        _frame->ResetRotatePress();
        _isTurning = false;
    } else if (The(DeviceFrame).flags()->_isPress) {  // also where a button lies over it
        _frame->ReqFrameRotate(Finger());
    }
}

void ZoomBox::MoveButton() {
    const ButtonMove::MoveResult result = _move->touch.Running(Finger(), IsFingerDown());
    if (result != ButtonMove::MoveResult::None) {
        Seat(*_move->button, result == ButtonMove::MoveResult::Moved ? _move->goal : _move->button->place);
        _move.reset();
    }
}

// Beside its marker, which may be hidden. In a hole it turns with the frame.
void ZoomBox::Seat(Button& button, Part place) {
    button.place = place;
    The(button.part).object().SetParent(The(place).object().Parent());
    The(button.part).MoveTo(The(place).Place());
}

std::optional<Part> ZoomBox::FreePlaceNextTo(Part place) const {
    for (const auto& [hole, rings] : kHoles) {
        const Part ring = rings[_frame->Notch() + 1];
        const Part other = place == hole ? ring : hole;
        if ((place == hole || place == ring) && !engine::Contains(_buttons, other, &Button::place)) {
            return other;
        }
    }
    return std::nullopt;
}

eValidateResult ZoomBox::Validate() {
    const auto is_home = [](const Button& button, const auto& row) { return button.place == row.answer; };
    return SolveIf(std::ranges::equal(_buttons, kButtons, is_home), Status(), BoxStatus::Solved);
}

void ZoomBox::ReqOpen() {
    The(Device).MoveTo(OpenPos);
    Hide({CoverTop, DeviceFrame});
    The(BabyRattle).Show();
}

void ZoomBox::OfferItems() {
    if (Status() == BoxStatus::Opened && Take(BabyRattle, eItemID::Adu_BabyRattle)) {
        Status() = BoxStatus::Getted;
    }
}

}  // namespace FldStg::Adu::House
