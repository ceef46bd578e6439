#include "game/worlds/fnl/home/cat_bell.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/items/bar/item_selector.h"
#include "game/items/item_inventory_manager.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Fnl::Home {

namespace {

// The slots are the parts 0 to 4, and each wants the bell of its own number.
constexpr int kSlots = 5;
enum class Part { Base = kSlots, Cover, Photo, EmblemBase, EmblemA, EmblemB, Ring };

// The answer. Clue: the rims in cat_bell.svg. Hint: ST11_PIECE_C_9_0_ANSWER.
constexpr eItemID kBells[kSlots] = {eItemID::Red_BELL, eItemID::Wbl_BELL, eItemID::Yel_BELL, eItemID::Grn_BELL,
                                    eItemID::Blu_BELL};
constexpr SpriteID kBellPictures[kSlots] = {spr0331quebelbel01red, spr0331quebelbel02wbl, spr0331quebelbel03yel,
                                            spr0331quebelbel04gre, spr0331quebelbel05blu};

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0331quebelbase),
    Slot(Part::Cover, prf0331quebelcov),
    Slot(Part::EmblemBase, "prf_03_31_que_bel_emb_base").Tapped(),
    Slot(Part::EmblemA, "prf_03_31_que_bel_emb_A"),
    Slot(Part::EmblemB, "prf_03_31_que_bel_emb_B"),
    Slot(Part::Ring, "prf_03_31_que_bel_rot").Animated(),
    Slot(0, "prf_03_31_que_bel_bel_01_red").Tapped().Dial(kBellPictures),
    Slot(1, "prf_03_31_que_bel_bel_02_wbl").Tapped().Dial(kBellPictures),
    Slot(2, "prf_03_31_que_bel_bel_03_yel").Tapped().Dial(kBellPictures),
    Slot(3, "prf_03_31_que_bel_bel_04_gre").Tapped().Dial(kBellPictures),
    Slot(4, "prf_03_31_que_bel_bel_05_ble").Tapped().Dial(kBellPictures),
    Slot(Part::Photo, prf0331quebelpho).Tapped().Hidden(),
};

constexpr std::pair<Emblem, eItemID> kEmblems[] = {{Emblem::A, eItemID::Fnl_EmblemA},
                                                   {Emblem::B, eItemID::Fnl_EmblemB}};

}  // namespace

ZoomCatBell::ZoomCatBell()
    : AreaCloseUp(kParts,
                  {ani0331quebelrotact, snd0305selabarrtap, snd0331sebelrot, snd1000sestereogetbell, snd0305setrnopn}) {
}

void ZoomCatBell::ContentInit() {
    ShowWhatIsSet();
    if (Record().IsAllEmbrem()) {
        The(Part::Ring).SetAngle(0.0f);
        _status = Status::Rotated;
    }
    if (Record().isClearCatBell) {
        OpenCover();
    }
}

// In games that were saved when the bells still stayed in the ring, they are handed back here.
void ZoomCatBell::ContentLocalStart() {
    if (Record().isClearCatBell) {
        HandBackBells();
    }
}

void ZoomCatBell::ShowWhatIsSet() const {
    The(Part::EmblemA).Show(Record().IsEmbrem(Emblem::A));
    The(Part::EmblemB).Show(Record().IsEmbrem(Emblem::B));
    for (int slot = 0; slot < kSlots; ++slot) {
        The(slot).SetDrawn(BellIn(slot).has_value());
        The(slot).ShowFace(BellIn(slot).value_or(0));
    }
}

void ZoomCatBell::ContentRunning() {
    if (_status == Status::BeforeEmblemSet && Record().IsAllEmbrem()) {
        Play(TurnRing());
    } else if (_status == Status::Solved) {
        OpenCover();
        HandBackBells();
        Sound(snd0305setrnopn);
    }
}

Task<> ZoomCatBell::TurnRing() {
    Sound(snd0331sebelrot);
    co_await The(Part::Ring).Animate(ani0331quebelrotact);
    _status = Status::Rotated;
}

void ZoomCatBell::OpenCover() {
    The(Part::Cover).MoveTo(3.038f, 1.712f);
    The(Part::Cover).SetAngle(20.0f);
    The(Part::Photo).Show(!Record().isGetPhoto);
    _status = Status::CoverOpend;
}

// The containers and the presents on the islands may still need them. They are in the bar at once, without a display
// for each of the five.
void ZoomCatBell::HandBackBells() {
    namespace Inventory = Item::ItemInventoryManager;
    if (!BellIn(0)) {
        return;  // she has them
    }
    Record().catBellFlags = {};
    ShowWhatIsSet();
    Inventory::ItemAdd({std::begin(kBells), std::end(kBells)});
    Item::ItemSelector& bar = Item::ItemSelector::GetInstance();
    bar.Close();
    bar.Open(Inventory::GetInventoryList());
}

// --- Emblems and bells

void ZoomCatBell::AcceptItems() {
    if (_status == Status::BeforeEmblemSet) {
        AcceptEmblem();
    } else if (const std::optional<int> slot = TappedSlot(); slot && !BellIn(*slot)) {
        AcceptBell(*slot);
    }
}

void ZoomCatBell::AcceptEmblem() {
    for (const auto& [emblem, item] : kEmblems) {
        if (UseOn(Part::EmblemBase, item)) {
            Record().SetEmbrem(emblem);
            ShowWhatIsSet();
            return Sound(snd0305selabarrtap);
        }
    }
}

void ZoomCatBell::AcceptBell(int slot) {
    for (int bell = 0; bell < kSlots; ++bell) {
        if (Use(kBells[bell])) {
            Record().SetCatBell(slot, static_cast<CatBell>(bell));
            ShowWhatIsSet();
            return Sound(snd1000sestereogetbell);
        }
    }
}

void ZoomCatBell::OfferItems() {
    if (const std::optional<int> slot = TappedSlot(); slot && BellIn(*slot)) {
        const int bell = *BellIn(*slot);
        Record().RemoveCatBell(*slot, static_cast<CatBell>(bell));
        ShowWhatIsSet();
        Give(kBells[bell]);
    } else if (Take(Part::Photo, eItemID::Fnl_AlbumPhotos)) {
        Record().isGetPhoto = true;
    }
}

std::optional<int> ZoomCatBell::TappedSlot() const {
    const int part = Noticed() != nullptr ? Noticed()->part().value : kSlots;
    return _status == Status::Rotated && part < kSlots ? std::optional(part) : std::nullopt;
}

std::optional<int> ZoomCatBell::BellIn(int slot) const {
    for (int bell = 0; bell < kSlots; ++bell) {
        if (Record().IsCatBell(slot, static_cast<CatBell>(bell))) {
            return bell;
        }
    }
    return std::nullopt;
}

eValidateResult ZoomCatBell::Validate() {
    for (int slot = 0; slot < kSlots; ++slot) {
        if (BellIn(slot) != slot) {
            return eValidateResult::Failure;
        }
    }
    Record().isClearCatBell = true;
    _status = Status::Solved;
    return eValidateResult::SuccessContinue;
}

}  // namespace FldStg::Fnl::Home
