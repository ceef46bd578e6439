#include "game/worlds/fnl/river/electric_box.h"

#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Fnl::River {

namespace {

using BoxState = ElectricBoxState;

enum class Part { Base, Button, CloseCover, OpenCover, Thunder };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0331queebxbase),
    Slot(Part::Button, prf0331queebxbtn).Tapped(),
    Slot(Part::CloseCover, prf0331queebxcovclo).Tapped(),
    Slot(Part::OpenCover, prf0331queebxcovopn),
    Slot(Part::Thunder, prf0304queebxcomthu).At(0.01f, -0.01f),
};

constexpr float kPause = 0.75f;

}  // namespace

ZoomElectricBox::ZoomElectricBox()
    : AreaCloseUp(kParts, {spr0331queebxbtnon, spr0304queebxcomthuon, spr0304queebxcomthuoff, snd0304seebxcovopen,
                           snd0304seebxcovnotopen, snd0331seebxbtnset, snd0304seebxswiD}) {}

void ZoomElectricBox::ContentLocalStart() {
    if (State() < BoxState::OpenDoor) {
        const auto* power = dynamic_cast<const ElectricParam*>(paramBase.get());
        State() = power != nullptr && power->isElectric ? BoxState::CloseDoorOK : BoxState::CloseDoorNG;
    }
    ShowState();
}

void ZoomElectricBox::ShowState() const {
    const bool is_open = State() >= BoxState::OpenDoor;
    Show({Part::CloseCover, Part::Thunder}, !is_open);
    Show({Part::OpenCover, Part::Button}, is_open);
    The(Part::Thunder).SetPicture(State() == BoxState::CloseDoorOK ? spr0304queebxcomthuon : spr0304queebxcomthuoff);
    The(Part::Button).SetDrawn(State() >= BoxState::SetButton);
}

void ZoomElectricBox::ContentRunning() {
    if (State() == BoxState::CloseDoorNG && The(Part::CloseCover).IsTapped()) {
        Sound(snd0304seebxcovnotopen);
    } else if (State() == BoxState::CloseDoorOK && The(Part::CloseCover).IsTapped()) {
        State() = BoxState::OpenDoor;
        ShowState();
        Sound(snd0304seebxcovopen);
    } else if (State() == BoxState::SetButton && The(Part::Button).IsTapped()) {
        Play(PressButton());
    }
}

void ZoomElectricBox::AcceptItems() {
    if (State() == BoxState::OpenDoor && UseOn(Part::Button, eItemID::Fnl_Button)) {
        Play(SetButton());
    }
}

Task<> ZoomElectricBox::SetButton() {
    Sound(snd0331seebxbtnset);
    co_await Seconds(kPause);
    State() = BoxState::SetButton;
    ShowState();
}

Task<> ZoomElectricBox::PressButton() {
    The(Part::Button).SetPicture(spr0331queebxbtnon);
    State() = BoxState::OnButton;
    co_await Seconds(kPause);
    Sound(snd0304seebxswiD);
    State() = BoxState::Finish;
}

eValidateResult ZoomElectricBox::Validate() {
    return State() == BoxState::Finish ? eValidateResult::SuccessSilent : eValidateResult::None;
}

}  // namespace FldStg::Fnl::River
