#include "game/worlds/cld/child/toy_box.h"

#include <algorithm>

#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Cld::Child {

enum class ZoomContentToy::Part { Base, Handle, Bell, OpenedDoor, ClosedDoor, Green, Red, Yellow };

namespace {

using Part = ZoomContentToy::Part;

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0327quetbxbase),
    Slot(Part::Handle, prf0327quetbxitmhandle).Tapped(),
    Slot(Part::Bell, prf0327quetbxitmbellgre).Tapped(),
    Slot(Part::OpenedDoor, prf0327quetbxdoropn),
    Slot(Part::ClosedDoor, prf0327quetbxdorclo),
    Slot(Part::Green, prf0327quetbxbtngre).Pressed(),
    Slot(Part::Red, prf0327quetbxbtnred).Pressed(),
    Slot(Part::Yellow, prf0327quetbxbtnyel).Pressed(),
};

// The answer. Clue: the juice in bottle.svg. Hint: spr0327hntimgAans07 and 08, ST7_PIECE_A_2_34_ANSWER.
constexpr Part kAnswer[] = {Part::Red,   Part::Green,  Part::Yellow, Part::Yellow,
                            Part::Green, Part::Yellow, Part::Red,    Part::Red};

constexpr ButtonLook kButtonLook{.scale = 0.95f, .release_sound = snd0306seswgsetbox};
constexpr float kDoorWaitSec = 0.75f;

}  // namespace

ZoomContentToy::ZoomContentToy() : AreaCloseUp(kParts, {snd0306seswgsetbox, snd0306sembxdrwopn}) {}

void ZoomContentToy::ShowState() {
    const bool is_open = State() >= ToyState::GetItem;
    The(Part::ClosedDoor).Show(!is_open);
    The(Part::OpenedDoor).Show(is_open);
    The(Part::Handle).Show(State() == ToyState::GetItem && !Record().isGetHandle);
    The(Part::Bell).Show(State() == ToyState::GetItem && !Record().isGetGreBell);
}

void ZoomContentToy::ContentRunning() {
    if (State() == ToyState::Nazotoki) {
        NotePresses();
    } else if (State() == ToyState::OpenDoor) {
        Play(OpenDoor());
    }
}

void ZoomContentToy::NotePresses() {
    for (const Part button : {Part::Green, Part::Red, Part::Yellow}) {
        if (The(button).ActAsButton(kButtonLook)) {
            m_inputQueue.push_back(button);
        }
    }
    if (m_inputQueue.size() > std::size(kAnswer)) {
        m_inputQueue.erase(m_inputQueue.begin());
    }
}

// After a wrong answer she begins anew.
eValidateResult ZoomContentToy::Validate() {
    return SolveIf(std::ranges::equal(std::exchange(m_inputQueue, {}), kAnswer), State(), ToyState::OpenDoor);
}

Task<> ZoomContentToy::OpenDoor() {
    co_await Seconds(kDoorWaitSec);
    Sound(snd0306sembxdrwopn);
    State() = ToyState::GetItem;
    ShowState();
}

void ZoomContentToy::OfferItems() {
    if (Take(Part::Handle, eItemID::Cld_HANDLE)) {
        Record().isGetHandle = true;
    } else if (Take(Part::Bell, eItemID::Grn_BELL)) {
        Record().isGetGreBell = true;
    }
    if (Record().isGetHandle && Record().isGetGreBell) {
        State() = ToyState::Finish;
    }
}

}  // namespace FldStg::Cld::Child
