#include "game/worlds/mago/mother/dresser.h"

#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/worlds/mago/common/mirror_flash.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Mago::Mother {

namespace {

enum class Part { Base, Door, String, DmmFla };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0306quedmmbase),
    Slot(Part::Door, prf0306quedmmdoor),
    Slot(Part::String, prf0306quedmmstring).Animated().Tapped(),
    Slot(Part::DmmFla, prf0306quecomDCfla).Under(Part::Base).Animated(),
};

constexpr float kPauseSec = 1.0f;

}  // namespace

ZoomDresserCtrl::ZoomDresserCtrl()
    : AreaCloseUp(kParts, {snd0306sestrcut, snd0306secatreflect, ani0306quedmmstring, kFlashSound, kFlashClip}) {}

void ZoomDresserCtrl::ContentLocalStart() {
    const bool is_open = State() >= DresserState::Open;
    The(Part::Base).Show(is_open);
    Show({Part::Door, Part::String}, !is_open);
    The(Part::DmmFla).Hide();
}

// A play that was stopped half way goes on from the scene that it was in.
void ZoomDresserCtrl::ContentRunning() {
    if (State() == DresserState::Init || Record().IsFinishDC()) {
        return;
    }
    Play(State() < DresserState::Open ? CutString() : FlashMirror());
}

void ZoomDresserCtrl::AcceptItems() {
    if (State() == DresserState::Init && UseOn(Part::String, eItemID::Mgo_SCISSORS)) {
        State() = DresserState::UseScissors;
        Play(CutString());
    }
}

Task<> ZoomDresserCtrl::CutString() {
    Sound(snd0306sestrcut);
    co_await The(Part::String).Animate(ani0306quedmmstring);
    State() = DresserState::WaitingBefOpen;
    co_await Seconds(kPauseSec);
    State() = DresserState::Open;
    HandOverToField(*this);
}

Task<> ZoomDresserCtrl::FlashMirror() {
    Sound(snd0306secatreflect);
    The(Part::DmmFla).Show();
    State() = DresserState::WaitingBefFlash;
    co_await Seconds(kPauseSec);
    State() = DresserState::FlashAnimPlaying;
    co_await Flash(&The(Part::DmmFla));
    Record().stageState = FldStgProgressCtrl_Mother::StageState::MagoConnect;
    State() = DresserState::Finish;
    HandOverToField(*this);
}

}  // namespace FldStg::Mago::Mother
