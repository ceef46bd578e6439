#include "game/worlds/old/evening/trunk.h"

#include <algorithm>

#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Old::Evening {

namespace {

// The buttons come first: top, centre and bottom row.
enum Part { T0, T1, T2, T3, C0, C1, C2, C3, B0, B1, B2, B3, Base, RedCard };

constexpr Slot kParts[] = {
    Slot(Base, prf0330quetrnbase),         Slot(RedCard, prf0330quetrncard).Tapped().Hidden(),
    Slot(T0, prf0330quetrnbtnT0).Tapped(), Slot(T1, prf0330quetrnbtnT1).Tapped(),
    Slot(T2, prf0330quetrnbtnT2).Tapped(), Slot(T3, prf0330quetrnbtnT3).Tapped(),
    Slot(C0, prf0330quetrnbtnC0).Tapped(), Slot(C1, prf0330quetrnbtnC1).Tapped(),
    Slot(C2, prf0330quetrnbtnC2).Tapped(), Slot(C3, prf0330quetrnbtnC3).Tapped(),
    Slot(B0, prf0330quetrnbtnB0).Tapped(), Slot(B1, prf0330quetrnbtnB1).Tapped(),
    Slot(B2, prf0330quetrnbtnB2).Tapped(), Slot(B3, prf0330quetrnbtnB3).Tapped(),
};

// The answer. Clue: the signboard in trunk.svg. Hint: spr0330hntimgAans00, ST10_PIECE_A_2_1_ANSWER.
constexpr Zoom::Code CorrectPrms[] = {T3, C1, B0, B3};

void SetPress(Prop& button, bool is_pressed) {
    button.SetTint(is_pressed ? engine::Color::FromText("#C5BEBA") : engine::Color::kWhite);
    button.SetScale(is_pressed ? 0.9f : 1.0f);
}

}  // namespace

ZoomTruck::ZoomTruck() : AreaCloseUp(kParts, {spr0330quetrnbaseopn, snd0306secloswitch}) {}

void ZoomTruck::ContentLocalStart() {
    AreaCloseUp::ContentLocalStart();
    if (Status() == TrunkStatus::Solved) {
        isCompleted = false;  // the card is still to be taken
        Status() = TrunkStatus::Opened;
    }
    if (Status() >= TrunkStatus::Opened) {
        ShowOpen();
    }
}

void ZoomTruck::ShowOpen() {
    The(Base).SetPicture(spr0330quetrnbaseopn);
    for (int button = T0; button <= B3; ++button) {
        The(button).Hide();
    }
    The(RedCard).Show(Status() == TrunkStatus::Opened);
}

void ZoomTruck::ContentRunning() {
    if (Status() == TrunkStatus::Solving) {
        PressTappedButton();
    } else if (Status() == TrunkStatus::Get) {  // the window has waited for the item bar
        Status() = TrunkStatus::Getted;
    }
}

// A button stays down until the reset, which a wrong answer brings about too.
void ZoomTruck::PressTappedButton() {
    Prop* button = Noticed();
    if (button != nullptr && button->IsTapped() && !engine::Contains(_pressBtnOrder, button->part())) {
        Sound(snd0306secloswitch);
        SetPress(*button, true);
        _pressBtnOrder.push_back(button->part());
    }
}

eValidateResult ZoomTruck::Validate() {
    if (!std::ranges::equal(_pressBtnOrder, CorrectPrms)) {
        return eValidateResult::Failure;
    }
    Status() = TrunkStatus::Solved;
    return eValidateResult::Success;
}

bool ZoomTruck::IsEndActionFailure() {
    _needReset = true;
    return true;
}

Zoom::eSelfReset ZoomTruck::CheckSelfReset() {
    return std::exchange(_needReset, false) ? Zoom::eSelfReset::Exec : Zoom::eSelfReset::None;
}

void ZoomTruck::PushRESET() {
    _pressBtnOrder.clear();
    for (int button = T0; button <= B3; ++button) {
        SetPress(The(button), false);
    }
}

void ZoomTruck::OfferItems() {
    if (Status() == TrunkStatus::Opened && Take(RedCard, eItemID::Old_RedCard)) {
        Status() = TrunkStatus::Get;
    }
}

}  // namespace FldStg::Old::Evening
