#include "game/worlds/cld/cook/bottle.h"

#include "catalogue/rsrc_anim.h"
#include "engine/picture/sprite_renderer.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Cld::Cook {

namespace {

enum class Part { Base, Basket, Glass, Juice, Bottle, Cap };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0327quetbBbase),
    Slot(Part::Basket, prf0327quetbBbasket),
    Slot(Part::Glass, prf0327quetbBgrs),
    Slot(Part::Juice, prf0327quetbBgrsjui).Animated(),
    Slot(Part::Bottle, prf0327quetbBbtl).Animated().Tapped(),
    Slot(Part::Cap, "cov").Under(Part::Bottle),
};

constexpr engine::Vector3 kOnTheTable{-0.68f, 0.34f, 0.5f};

}  // namespace

ZoomContentTableB::ZoomContentTableB()
    : AreaCloseUp(kParts,
                  {ani0327quetbBbtl2miss, ani0327quetbBbtl3open, ani0327quetbBbtl5pourin, ani0327quetbBbtl5pourend,
                   ani0327quetbBgrsjui, snd0327setbBmiss, snd0327setbBbtlopn, snd0327setbBbtlsel},
                  kAsInTemplate) {}

void ZoomContentTableB::ContentInit() {
    The(Part::Juice).Show(State() == TableBState::Finish);
    if (State() == TableBState::Finish) {
        The(Part::Juice).renderer().color.a = 1.0f;  // pouring may fade it in
    }
    if (State() >= TableBState::OpenBottle) {
        The(Part::Bottle).MoveTo(kOnTheTable);
        The(Part::Bottle).SetAngle(0.0f);
        The(Part::Cap).Hide();
    }
}

void ZoomContentTableB::AcceptItems() {
    if (State() == TableBState::Finish || !The(Part::Bottle).IsTapped()) {
        return;
    }
    if (State() == TableBState::OpenBottle) {
        Play(Pour());
    } else if (Use(eItemID::Cld_CSCREW)) {
        Play(Open());
    } else {
        Sound(snd0327setbBmiss);
        Play(The(Part::Bottle).Animate(ani0327quetbBbtl2miss));
    }
}

Task<> ZoomContentTableB::Open() {
    Sound(snd0327setbBbtlopn);
    co_await The(Part::Bottle).Animate(ani0327quetbBbtl3open);
    The(Part::Cap).Hide();
    Give(eItemID::Cld_CAP);
    State() = TableBState::OpenBottle;
}

Task<> ZoomContentTableB::Pour() {
    Sound(snd0327setbBbtlsel);
    co_await The(Part::Bottle).Animate(ani0327quetbBbtl5pourin);
    The(Part::Juice).Show();
    const Task<> rising = The(Part::Juice).Animate(ani0327quetbBgrsjui);
    co_await The(Part::Bottle).Animate(ani0327quetbBbtl5pourend);
    co_await rising;
    State() = TableBState::Finish;
}

}  // namespace FldStg::Cld::Cook
