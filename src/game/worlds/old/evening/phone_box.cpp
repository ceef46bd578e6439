#include "game/worlds/old/evening/phone_box.h"

#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Old::Evening {

namespace {

enum class Part {
    BGUp,
    BGDown,
    BagClose,
    BagOpen,
    DoorBtmClose,
    DoorBtmOpen,
    DoorTopClose,
    DoorTopOpen,
    Key,
    ArrowUP,
    ArrowDOWN,
    Note
};

constexpr Slot kParts[] = {
    Slot(Part::BGUp, prf0330quetbxbasetop).Tapped(),
    Slot(Part::BGDown, prf0330quetbxbasebtm),
    Slot(Part::BagClose, prf0330quetbxbagcls),
    Slot(Part::BagOpen, prf0330quetbxbagopn).Tapped(),
    Slot(Part::DoorBtmClose, prf0330quetbxdorbtmcls).Tapped(),
    Slot(Part::DoorBtmOpen, prf0330quetbxdorbtmopn),
    Slot(Part::DoorTopClose, prf0330quetbxdortopcls),
    Slot(Part::DoorTopOpen, prf0330quetbxdortopopn),
    Slot(Part::Key, prf0330quetbxbagkey).Hidden(),
    Slot(Part::ArrowUP, prf0330quetbxbtnarrup).Tapped(),
    Slot(Part::ArrowDOWN, prf0330quetbxbtnarrdwn).Tapped(),
    Slot(Part::Note, prf0330queredbase).Tapped(),
};

constexpr float SetKeyWaitTime = 0.3f;
constexpr float RotKeyWaitTime = 0.3f;
constexpr float OpenRotateZ = -45.0f;

}  // namespace

ZoomPhoneBox::ZoomPhoneBox()
    : AreaCloseUp(kParts, {spr0330queredbase0, spr0330queredbase1, snd0304sehspkeyset, snd0306seswgswitch,
                           snd0330setbxopn, snd1000setutmove}) {}

void ZoomPhoneBox::ContentLocalStart() {
    AreaCloseUp::ContentLocalStart();
    LookAt(_view);
}

void ZoomPhoneBox::LookAt(View view) {
    _view = view;
    const bool is_down = view == View::Down;
    const bool is_up = view == View::Up;
    const bool is_open = Status() >= PhoneBoxStatus::KeySetted;

    Show({Part::BGDown, Part::ArrowUP}, is_down);
    Show({Part::DoorBtmClose, Part::BagClose}, is_down && !is_open);
    Show({Part::DoorBtmOpen}, is_down && is_open);
    Show({Part::BagOpen}, is_down && Status() == PhoneBoxStatus::KeySetted);

    Show({Part::BGUp, Part::ArrowDOWN}, is_up);
    Show({Part::DoorTopClose}, is_up && !is_open);
    Show({Part::DoorTopOpen}, is_up && is_open);

    Show({Part::Note}, view == View::Note);
    The(Part::Note).SetPicture(spr0330queredbase0);
    _isCardOnNote = false;
}

void ZoomPhoneBox::ContentRunning() {
    if (Status() == PhoneBoxStatus::BackGet) {  // the window has waited for the item bar
        Status() = PhoneBoxStatus::BackGetted;
    }
    if (The(Part::ArrowDOWN).IsTapped()) {
        LookAt(View::Down);
    } else if (The(Part::ArrowUP).IsTapped()) {
        LookAt(View::Up);
    } else if (The(Part::BGUp).IsTapped()) {
        LookAt(View::Note);
    }
}

void ZoomPhoneBox::AcceptItems() {
    if (!_isCardOnNote && UseOn(Part::Note, eItemID::Old_RedCard, Spend::No)) {
        _isCardOnNote = true;
        The(Part::Note).SetPicture(spr0330queredbase1);
        Sound(snd1000setutmove);
    } else if (UseOn(Part::DoorBtmClose, eItemID::Old_KeyPhoneBox)) {
        Status() = PhoneBoxStatus::KeySetted;
        Play(Unlock());
    }
}

Task<> ZoomPhoneBox::Unlock() {
    The(Part::Key).Show();
    Sound(snd0304sehspkeyset);
    co_await Seconds(SetKeyWaitTime);
    The(Part::Key).TurnFromHome(OpenRotateZ);
    Sound(snd0306seswgswitch);
    co_await Seconds(RotKeyWaitTime);
    The(Part::Key).Hide();
    LookAt(View::Down);
    Sound(snd0330setbxopn);
}

void ZoomPhoneBox::OfferItems() {
    if (Take(Part::BagOpen, eItemID::Old_Bag)) {
        Status() = PhoneBoxStatus::BackGet;
    }
}

}  // namespace FldStg::Old::Evening
