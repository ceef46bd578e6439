#include "game/worlds/mago/mother/sewing_box.h"

#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Mago::Mother {

namespace {

// clang-format off
enum class Part {
    Base, LeftCoverCls, RightCoverCls, LeftCoverOpn, RightCoverOpn, SwgBtn, WalKey, SwgKey,
    X_Button, LeftCheckButton, RightCheckButton, X_Digit, LeftDigit, RightDigit,
};
// clang-format on
using enum Part;
using enum SewingBoxState;

constexpr Slot Digit(Part part, float x) {
    return Slot(part, prf0306queswginputfnt).Under(LeftCoverCls).At(x, 0.507f, -0.2f).Dial(Zoom::kDigits);
}

constexpr Slot kParts[] = {
    Slot(Base, prf0306queswgbase),
    Slot(LeftCoverCls, prf0306queswgcovL).Tapped(),
    Slot(RightCoverCls, prf0306queswgcovR).Tapped(),
    Slot(LeftCoverOpn, prf0306queswgcovopnL),
    Slot(RightCoverOpn, prf0306queswgcovopnR),
    Digit(X_Digit, -0.637f),
    Digit(LeftDigit, 0.0f),
    Digit(RightDigit, 0.637f),
    Slot(X_Button, prf0306queswgbtnx).Under(LeftCoverCls).Pressed(),
    Slot(LeftCheckButton, prf0306queswgbtncheck).Under(LeftCoverCls).Pressed(),
    Slot(RightCheckButton, prf0306queswgbtncheck)
        .Named("btn_third")
        .Under(LeftCoverCls)
        .At(0.649f, -0.089f, -0.2f)
        .Pressed(),
    Slot(SwgBtn, prf0306queswgbtnswg).Tapped(),
    Slot(WalKey, prf0306queswgkeywalA).Tapped(),
    Slot(SwgKey, prf0306queswgkeyswg).Under(RightCoverCls).Hidden(),
};

// The answer. Clue: sewing_machine.svg. Hint: spr0306hntimgAans01 and 02, ST5_PIECE_A_8_0_ANSWER.
constexpr Wheel kDigits[] = {{X_Digit, 0, 2}, {LeftDigit, 0, 4}, {RightDigit, 0, 3}};
constexpr Part kButtons[] = {X_Button, LeftCheckButton, RightCheckButton};  // below them

const ButtonLook kButtonLook{.scale = 0.95f,
                             .tint = engine::Color::FromText("#B9ABA3"),
                             .has_own_tint = true,
                             .release_sound = snd0306seswgswitch};
constexpr float kKeySec = 0.75f;

}  // namespace

ZoomSewingBoxCtrl::ZoomSewingBoxCtrl() : AreaCloseUp(kParts, {snd0306seswgopen, snd0306seswgswitch}) {}

void ZoomSewingBoxCtrl::ContentLocalStart() {
    ShowLids();
}

void ZoomSewingBoxCtrl::ShowLids() {
    The(RightCoverCls).Show(State() < SetSwgKey);
    The(RightCoverOpn).Show(State() >= SetSwgKey);
    The(SwgBtn).Show(State() >= SetSwgKey && State() < GetSwgBtn);
    The(LeftCoverCls).Show(State() < OpenLCvr);
    The(LeftCoverCls).SetTouchable(State() < ZoomBtn);
    The(LeftCoverOpn).Show(State() >= OpenLCvr);
    The(RightCheckButton).Show(State() == ZoomBtn);
    The(WalKey).Show(State() >= OpenLCvr && State() < Finish);
}

void ZoomSewingBoxCtrl::ContentRunning() {
    if (State() == ZoomBtn) {
        PressButtons();
    } else if (State() == OpenLCvr) {
        Sound(snd0306seswgopen);
        State() = GetWalAKey;
        ShowLids();
    }
}

void ZoomSewingBoxCtrl::PressButtons() {
    for (std::size_t i = 0; i < std::size(kButtons); ++i) {
        if (The(kButtons[i]).ActAsButton(kButtonLook)) {
            The(kDigits[i].part).Turn();
            m_isPush = true;
        }
    }
}

eValidateResult ZoomSewingBoxCtrl::Validate() {
    return SolveIf(ShowsAnswer(kDigits), State(), OpenLCvr);
}

void ZoomSewingBoxCtrl::AcceptItems() {
    if (State() == Init && UseOn(RightCoverCls, eItemID::Mgo_SWGKEY, Spend::No)) {
        Play(UnlockRightLid());
    } else if (State() == GetSwgBtn && UseOn(LeftCoverCls, eItemID::Mgo_SWGBUTTON, Spend::No)) {
        State() = ZoomBtn;
        ShowLids();
    }
}

Task<> ZoomSewingBoxCtrl::UnlockRightLid() {
    State() = SetSwgKey;
    The(SwgKey).Show();
    co_await Seconds(kKeySec);
    Sound(snd0306seswgopen);
    State() = OpenRCvr;
    ShowLids();
}

void ZoomSewingBoxCtrl::OfferItems() {
    if (Take(SwgBtn, eItemID::Mgo_SWGBUTTON)) {
        State() = GetSwgBtn;
    } else if (Take(WalKey, eItemID::Mgo_KEY_A)) {
        State() = Finish;
    }
}

}  // namespace FldStg::Mago::Mother
