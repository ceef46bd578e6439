#include "game/worlds/green/alter/street_vendor.h"

#include "catalogue/rsrc_anim.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/items/item_inventory_manager.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Green::Alter {

namespace {

// clang-format off
enum class Part {
    Base, Monkey, SlpMonkey, TagBanana, TagMango, TagHidBanana, TagHidMango, HndBanana, HndMango, Ticket, Deco,
};
// clang-format on

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0305quebthbase),
    Slot(Part::Monkey, prf0305quebthmky).Tapped(),
    Slot(Part::SlpMonkey, prf0305quebthmkyslp),
    Slot(Part::TagBanana, prf0305quebthtagbnn),
    Slot(Part::TagMango, prf0305quebthtagmng),
    Slot(Part::TagHidBanana, prf0305quebthtaghidbnn),
    Slot(Part::TagHidMango, prf0305quebthtaghidmng),
    Slot(Part::HndBanana, prf0305queeleobjbanana).Hidden(),
    Slot(Part::HndMango, prf0305queeleobjmango).Hidden(),
    Slot(Part::Ticket, prf0305queeleobjticket),
    Slot(Part::Deco, prf0305queeleobjLAflo),
};

constexpr float kPause = 0.75f;

}  // namespace

struct ZoomStreetVendorCtrl::Offer {
    eItemID price, goods;
    Part tag, soldTag, inHand, onStall;
    bool FldStgProgressCtrl_Alter::*isSold;
};

namespace {

constexpr ZoomStreetVendorCtrl::Offer kOffers[] = {
    {eItemID::Grn_BANANA, eItemID::Grn_TICKET, Part::TagBanana, Part::TagHidBanana, Part::HndBanana, Part::Ticket,
     &FldStgProgressCtrl_Alter::isGiveBanana},
    {eItemID::Grn_MANGO, eItemID::Grn_ELEPARTS_LA, Part::TagMango, Part::TagHidMango, Part::HndMango, Part::Deco,
     &FldStgProgressCtrl_Alter::isGiveMango},
};

}  // namespace

ZoomStreetVendorCtrl::ZoomStreetVendorCtrl()
    : AreaCloseUp(kParts, {ani0305quebthmkydef, ani0305quebthmkyref, ani0305quebthmkysuc, snd1000secomgive1,
                           snd0305semkyshakehead, snd0305semkymom, snd0305semkykiki, snd1000semotact}) {}

void ZoomStreetVendorCtrl::ContentLocalStart() {
    for (const Offer& offer : kOffers) {
        ShowOffer(offer);
    }
    ShowMonkey();
    if (!Record().IsSleepMonkey()) {
        Sound(snd0305semkykiki);
    }
}

void ZoomStreetVendorCtrl::AcceptItems() {
    if (!The(Part::Monkey).IsTapped()) {
        return;
    }
    for (const Offer& offer : kOffers) {
        if (Use(offer.price)) {
            Play(Trade(&offer));
            return;
        }
    }
    namespace Inventory = Item::ItemInventoryManager;
    if (Inventory::RequestItemUse(eItemID::NONE, false) == Inventory::eItemUseVerify::NG) {
        Play(Reject());
    }
}

Task<> ZoomStreetVendorCtrl::Trade(const Offer* offer) {
    Record().*offer->isSold = true;
    co_await WaitForItemBar();
    Sound(snd1000secomgive1);
    The(offer->inHand).Show();
    co_await The(Part::Monkey).Animate(ani0305quebthmkysuc);
    Sound(snd0305semkymom);
    co_await Seconds(kPause);

    Give(offer->goods);
    The(offer->inHand).Hide();
    ShowOffer(*offer);
    co_await WaitForItemBar();
    if (!Record().IsSleepMonkey()) {
        co_await The(Part::Monkey).Animate(ani0305quebthmkydef);
        co_return;
    }
    Sound(snd1000semotact);
    ShowMonkey();
    co_await Seconds(kPause);
    ContentFinish(eZoomContentResult::Cancel);
}

Task<> ZoomStreetVendorCtrl::Reject() {
    Sound(snd0305semkyshakehead);
    return The(Part::Monkey).Animate(ani0305quebthmkyref);
}

void ZoomStreetVendorCtrl::ShowOffer(const Offer& offer) const {
    const bool is_sold = Record().*offer.isSold;
    Show({offer.tag, offer.onStall}, !is_sold);
    The(offer.soldTag).Show(is_sold);
}

void ZoomStreetVendorCtrl::ShowMonkey() const {
    The(Part::Monkey).Show(!Record().IsSleepMonkey());
    The(Part::SlpMonkey).Show(Record().IsSleepMonkey());
}

}  // namespace FldStg::Green::Alter
