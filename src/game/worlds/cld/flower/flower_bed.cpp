#include "game/worlds/cld/flower/flower_bed.h"

#include "catalogue/rsrc_anim.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/field/timeline/own_timeline.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Cld::Flower {

namespace {

enum class Part { Base, SwiOff, SwiOn, Button, ButtonLight, Mark, MarkOn, Bed, Flower, Piece, Can };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0327queflobase),
    Slot(Part::SwiOff, prf0327quefloswioff),
    Slot(Part::SwiOn, prf0327quefloswion).Animated(),
    Slot(Part::Button, prf0327queflobtn).Touched(),
    Slot(Part::ButtonLight, "prf_03_27_que_flo_btn_blt").Under(Part::Button),
    Slot(Part::Mark, prf0327queflogrd0).Animated(),
    Slot(Part::MarkOn, prf0327queflogrd1),
};
constexpr Slot kInBed[] = {
    Slot(Part::Flower, "prf_03_27_que_flo_flo").Under(Part::Bed).Tapped(),
    Slot(Part::Piece, "prf_03_27_que_flo_itm_pceD").Under(Part::Bed).Tapped(),
    Slot(Part::Can, "prf_03_27_que_flo_wcan").Under(Part::Bed).Animated().Hidden(),
};

constexpr ButtonLook kButtonLook{.scale = 0.9f};

}  // namespace

ZoomContentFlower::ZoomContentFlower()
    : AreaCloseUp(kParts, {prf0327queflotl0, prf0327queflotl1, ani0327queflogrdin, ani0327quefloswion,
                           ani0327queflowcan, ani0327queflowcanmiss, snd0327seflogrdpd, snd0327seflobtnuse,
                           snd0327sewcanwater, snd0327sewcanmiss, snd0305sedevswiprs}) {}

void ZoomContentFlower::ContentInit() {
    AddPart(Slot(Part::Bed, State() < FlowerState::GetItem ? prf0327queflotl0 : prf0327queflotl1));
    for (const Slot& slot : kInBed) {
        AddPart(slot);
    }
    ShowState();
}

void ZoomContentFlower::ShowState() {
    const bool has_power = State() >= FlowerState::On;
    const bool is_switched_on = State() >= FlowerState::WaitCan;
    const bool has_grown = State() >= FlowerState::GetItem;
    The(Part::Mark).Show(!has_power);
    Show({Part::MarkOn, Part::ButtonLight}, has_power);
    The(Part::SwiOff).Show(!is_switched_on);
    The(Part::SwiOn).Show(is_switched_on);
    The(Part::Flower).Show();
    The(Part::Flower).SetDrawn(has_grown);  // its place is watered before that
    The(Part::Piece).Show(has_grown && !Record().isGetPieceD);
}

bool ZoomContentFlower::GetisElectrification() const {
    const auto* param = dynamic_cast<const ElectricParam*>(paramBase.get());
    return param != nullptr && param->isElectric;
}

void ZoomContentFlower::ContentLocalStart() {
    AreaCloseUp::ContentLocalStart();
    if (State() == FlowerState::Off && GetisElectrification()) {
        Play(LightUp());
    } else if (State() == FlowerState::Off && Record().isUsePnael) {
        State() = FlowerState::On;
        ShowState();
    }
}

Task<> ZoomContentFlower::LightUp() {
    Sound(snd0327seflogrdpd);
    co_await The(Part::Mark).Animate(ani0327queflogrdin);
    State() = FlowerState::On;
    ShowState();
}

void ZoomContentFlower::ContentRunning() {
    if (State() <= FlowerState::On && The(Part::Button).ActAsButton(kButtonLook)) {
        State() == FlowerState::On ? Play(SwitchOn()) : Sound(snd0305sedevswiprs);
    }
}

Task<> ZoomContentFlower::SwitchOn() {
    Sound(snd0327seflobtnuse);
    The(Part::SwiOff).Hide();
    The(Part::SwiOn).Show();
    co_await The(Part::SwiOn).Animate(ani0327quefloswion);
    State() = FlowerState::WaitCan;
}

// Too early, the water does nothing, and she keeps it.
void ZoomContentFlower::AcceptItems() {
    if (State() > FlowerState::WaitCan) {
        return;
    }
    const bool is_thirsty = State() == FlowerState::WaitCan;
    if (UseOn(Part::Flower, eItemID::Cld_WCAN_WATER, is_thirsty ? Spend::Yes : Spend::No)) {
        Play(is_thirsty ? Grow() : WaterInVain(ani0327queflowcan, snd0327sewcanwater));
    } else if (UseOn(Part::Flower, eItemID::Cld_WCAN, Spend::No)) {
        Play(WaterInVain(ani0327queflowcanmiss, snd0327sewcanmiss));
    }
}

Task<> ZoomContentFlower::WaterInVain(Zoom::AnimID clip, Zoom::SoundID sound) {
    The(Part::Can).Show();
    Sound(sound);
    co_await The(Part::Can).Animate(clip);
    The(Part::Can).Hide();
}

// The timeline shows the flower and the piece.
Task<> ZoomContentFlower::Grow() {
    The(Part::Can).Show();
    The(Part::Flower).Hide();
    The(Part::Flower).SetDrawn(true);
    co_await Zoom::PlayOwnTimeline(The(Part::Bed), "tl_03_27_que_flo");
    State() = FlowerState::GetItem;
}

void ZoomContentFlower::OfferItems() {
    if (State() != FlowerState::GetItem) {
        return;
    }
    if (Take(Part::Piece, eItemID::Cld_PIECE_D)) {
        Record().isGetPieceD = true;
    } else if (!Record().isGetFlowerWhi && The(Part::Flower).IsTapped()) {
        Give(eItemID::Cld_FLOWER_WHI);  // the plant has more than one
        Record().isGetFlowerWhi = true;
    }
}

}  // namespace FldStg::Cld::Flower
