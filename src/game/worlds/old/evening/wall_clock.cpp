#include "game/worlds/old/evening/wall_clock.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/base/log.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/worlds/old/common/electric_param.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Old::Evening {

namespace {

// The digits are the parts 0 to 9. Each button has its number as a part of its own, from kFirstNumber on.
enum Part { Dot = 10, Space, Base, CoverTop, CoverBtm, CoverTopMask, CoverBtmMask, Card, CardMask, Door, Key };
constexpr int kButtons = 12;
constexpr int kFirstNumber = 100;

constexpr Slot kParts[] = {
    Slot(Base, prf0330queclobase).Tapped(),  // at the card's slot
    Slot(CoverTop, prf0330queclocovT).Animated(),
    Slot(CoverBtm, prf0330queclocovB).Animated(),
    Slot(CoverTopMask, prf0330queclocovTmsk),
    Slot(CoverBtmMask, prf0330queclocovBmsk),
    Slot(0, prf0330queclobtn00).Touched(),
    Slot(1, prf0330queclobtn01).Touched(),
    Slot(2, prf0330queclobtn02).Touched(),
    Slot(3, prf0330queclobtn03).Touched(),
    Slot(4, prf0330queclobtn04).Touched(),
    Slot(5, prf0330queclobtn05).Touched(),
    Slot(6, prf0330queclobtn06).Touched(),
    Slot(7, prf0330queclobtn07).Touched(),
    Slot(8, prf0330queclobtn08).Touched(),
    Slot(9, prf0330queclobtn09).Touched(),
    Slot(Dot, prf0330queclobtn10).Touched(),
    Slot(Space, prf0330queclobtn11).Touched(),
    Slot(Card, prf0330queclocard).Animated().Hidden(),
    Slot(CardMask, prf0330queclocardmsk).Hidden(),
    Slot(Door, prf0330queclodor),
    Slot(Key, prf0330queclokey).Tapped().Hidden(),
};

// The answer. Clue: the note in phone_box.svg. Hint: ST10_PIECE_A_2_6_ANSWER.
constexpr int CorrectPrms[] = {3, 1, 0, 4, Dot, 3, 7, 3, Dot};
constexpr float kPressedLift = 0.05f;

}  // namespace

ZoomWallClock::ZoomWallClock()
    : AreaCloseUp(kParts, {spr0330queclodoropn, ani0330queclocovT, ani0330queclocovB, ani0330queclocard,
                           snd0330seclobtnon, snd0330seclocovopn, snd0330seclocardset, snd0305setrnopn}) {}

void ZoomWallClock::ContentInit() {
    for (int button = 0; button < kButtons; ++button) {
        AddPart(Slot(kFirstNumber + button, "prf_03_30_que_clo_btn_num").Under(button));
    }
}

void ZoomWallClock::ContentLocalStart() {
    AreaCloseUp::ContentLocalStart();
    for (int button = 0; button < kButtons; ++button) {
        The(kFirstNumber + button).SetTint(engine::Color::FromText(HasPower(paramBase) ? "#FFFFD3" : "#738571"));
    }
    ShowAsRecorded();
}

void ZoomWallClock::ShowAsRecorded() {
    if (Status() >= WallClockStatus::CoverOpened) {
        The(CoverTop).ShowEndOfClip(ani0330queclocovT);
        The(CoverBtm).ShowEndOfClip(ani0330queclocovB);
        The(CardMask).Show();
    }
    if (Status() >= WallClockStatus::DoorOpened) {
        The(Door).SetPicture(spr0330queclodoropn);
    }
    The(Key).Show(Status() == WallClockStatus::DoorOpened);
}

void ZoomWallClock::ContentRunning() {
    if (Status() == WallClockStatus::Solving) {
        FollowButtons();
    } else if (Status() == WallClockStatus::Solved) {
        Play(OpenCover());
    }
}

// Without power they click all the same, but count for nothing.
void ZoomWallClock::FollowButtons() {
    for (int number = 0; number < kButtons; ++number) {
        Prop& button = The(number);
        button.MoveTo(button.Home().x, button.Home().y + (button.IsHeld() ? kPressedLift : 0.0f));
        if (button.IsTriggered()) {
            Sound(snd0330seclobtnon);
            if (HasPower(paramBase)) {
                _pushBtnIDs.push_back(number);
                engine::log::Write("OrderCount : " + std::to_string(_pushBtnIDs.size()));
            }
        }
    }
}

bool ZoomWallClock::IsAnyButtonDown() const {
    const Prop* part = Noticed();
    return part != nullptr && part->part().value < kButtons && (part->IsTriggered() || part->IsHeld());
}

eValidateResult ZoomWallClock::Validate() {
    if (Status() != WallClockStatus::Solving || IsAnyButtonDown() || _pushBtnIDs.size() < std::size(CorrectPrms)) {
        return eValidateResult::None;
    }
    const bool is_right = std::ranges::equal(std::exchange(_pushBtnIDs, {}), CorrectPrms);
    return SolveIf(is_right && HasPower(paramBase), Status(), WallClockStatus::Solved);
}

bool ZoomWallClock::IsActiveRESET() {
    return HasPower(paramBase) && Status() == WallClockStatus::Solving;
}

Task<> ZoomWallClock::OpenCover() {
    Status() = WallClockStatus::CoverOpening;
    Sound(snd0330seclocovopn);
    The(CoverBtm).StartClip(ani0330queclocovB);
    co_await The(CoverTop).Animate(ani0330queclocovT);
    Status() = WallClockStatus::CoverOpened;
}

void ZoomWallClock::AcceptItems() {
    if (Status() == WallClockStatus::CoverOpened && UseOn(Base, eItemID::Old_RedCard)) {
        Play(SwallowCard());
    }
}

Task<> ZoomWallClock::SwallowCard() {
    Status() = WallClockStatus::CardInserting;
    Sound(snd0330seclocardset);
    Show({Card, CardMask});
    co_await The(Card).Animate(ani0330queclocard);
    The(Card).Hide();
    Sound(snd0305setrnopn);
    Status() = WallClockStatus::DoorOpened;
    ShowAsRecorded();
}

void ZoomWallClock::OfferItems() {
    if (Status() == WallClockStatus::DoorOpened && Take(Key, eItemID::Old_KeyPhoneBox)) {
        Sound(snd0305setrnopn);
        Status() = WallClockStatus::KeyGetted;
    }
}

}  // namespace FldStg::Old::Evening
