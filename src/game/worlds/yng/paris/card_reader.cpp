#include "game/worlds/yng/paris/card_reader.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/worlds/yng/yng_records.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Yng::Paris {

namespace {

using CardSlot = ZoomContentCardKey::CardSlot;
using Gates = ZoomContentCardKey::Gates;

struct Card {
    eCardKind kind;
    eItemID item;
    SpriteID picture;
};
constexpr Card kCards[] = {
    {eCardKind::Woods, eItemID::Yng_WoodsCard, spr0328queclocrdwod},
    {eCardKind::Iron, eItemID::Yng_IronCard, spr0328quetricrdirn},
    {eCardKind::Stone, eItemID::Yng_StoneCard, spr0328quetricrdstn},
};

enum class Part { Base, BaseBef, ColL, ColR, CrdL, CrdR };

constexpr Slot kStopGateParts[] = {
    Slot(Part::Base, prf0328queclobase),
    Slot(Part::BaseBef, prf0328queclobasebef),
    Slot(Part::ColL, prf0328queclocol).Tapped(),
    Slot(Part::CrdL, prf0328queclocrd).Under(Part::ColL).Animated(),
};
// The answer. Clue: stop_gate.svg. Hint: ST8_PIECE_A_11_0_ANSWER.
constexpr CardSlot kStopGateSlots[] = {{Part::ColL, Part::CrdL, &Gates::_StopGateCard, eCardKind::Woods}};

constexpr Slot kGaiGateParts[] = {
    Slot(Part::Base, prf0328quetribase),
    Slot(Part::BaseBef, prf0328quetribasebef),
    Slot(Part::ColL, prf0328quetricrdcolL).Tapped(),
    Slot(Part::ColR, prf0328quetricrdcolR).Tapped(),
    Slot(Part::CrdL, prf0328quetricrd).Under(Part::ColL).Animated(),
    Slot(Part::CrdR, prf0328quetricrd).Under(Part::ColR).Animated(),
};
// The answer. Clue: gai_gate.svg. Hint: ST8_PIECE_D_2_0_ANSWER.
constexpr CardSlot kGaiGateSlots[] = {
    {Part::ColL, Part::CrdL, &Gates::_GaiGateCardA, eCardKind::Stone},
    {Part::ColR, Part::CrdR, &Gates::_GaiGateCardB, eCardKind::Iron},
};

constexpr engine::Vector3 kInserted{};
constexpr engine::Vector3 kWaiting{0.0f, -0.65f, 0.0f};
constexpr float kHoldSeconds = 0.75f;  // once they are in; every card counts it down

// None for an empty slot.
const Card* CardIn(const CardSlot& slot) {
    return engine::FindIn(kCards, Saved()._Paris.*slot.holds, &Card::kind);
}

}  // namespace

ZoomContentStopGate::ZoomContentStopGate()
    : ZoomContentCardKey(kStopGateParts, kStopGateSlots, &Gates::_IsGateB, snd0302seaplcovmove) {}

ZoomContentGaiGate::ZoomContentGaiGate()
    : ZoomContentCardKey(kGaiGateParts, kGaiGateSlots, &Gates::_IsGateGai, snd0328secrdput) {}

ZoomContentCardKey::ZoomContentCardKey(std::span<const Slot> parts, std::span<const CardSlot> slots,
                                       bool Gates::*is_open, Zoom::SoundID insert_sound)
    : CloseUp(parts, {ani0328queclocrdin, insert_sound}, kAsInTemplate),
      m_slots(slots),
      m_isOpen(is_open),
      m_insertSound(insert_sound) {
    for (const Card& card : kCards) {
        Need({card.picture});
    }
}

void ZoomContentCardKey::ContentInit() {
    isCompleted = Saved()._Paris.*m_isOpen;
    for (const CardSlot& slot : m_slots) {
        The(slot.card).MoveTo(isCompleted ? kInserted : kWaiting);
        Put(slot, Saved()._Paris.*slot.holds);
    }
}

void ZoomContentCardKey::Put(const CardSlot& slot, eCardKind kind) {
    Saved()._Paris.*slot.holds = kind;
    const Card* card = CardIn(slot);
    The(slot.card).Show(card != nullptr);
    if (card != nullptr) {
        The(slot.card).SetPicture(card->picture);
    }
}

void ZoomContentCardKey::AcceptItems() {
    for (const CardSlot& slot : m_slots) {
        for (const Card& card : kCards) {
            if (CardIn(slot) == nullptr && UseOn(slot.slot, card.item)) {
                Put(slot, card.kind);
            }
        }
    }
}

void ZoomContentCardKey::OfferItems() {
    for (const CardSlot& slot : m_slots) {
        if (const Card* card = CardIn(slot); card != nullptr && The(slot.slot).IsTapped()) {
            Give(card->item);
            Put(slot, eCardKind::None);
        }
    }
}

bool ZoomContentCardKey::IsEnableOK() {
    return std::ranges::any_of(m_slots, CardIn);
}

eValidateResult ZoomContentCardKey::Validate() {
    Gates& gates = Saved()._Paris;
    if (!std::ranges::all_of(m_slots, [&](const CardSlot& slot) { return gates.*slot.holds == slot.wants; })) {
        return eValidateResult::Failure;
    }
    gates.*m_isOpen = true;
    Play(DrawCardsIn());
    return eValidateResult::Success;
}

Task<> ZoomContentCardKey::DrawCardsIn() {
    Sound(m_insertSound);
    for (const CardSlot& slot : m_slots.subspan(1)) {
        The(slot.card).StartClip(ani0328queclocrdin);
    }
    co_await The(m_slots.front().card).Animate(ani0328queclocrdin);
    co_await Seconds(kHoldSeconds / static_cast<float>(m_slots.size()));
}

Zoom::eReadyStep ZoomContentCardKey::SuccessActionReady() {
    return IsPlaying() ? Zoom::eReadyStep::ReadyUp : Zoom::eReadyStep::ReadyOn;
}

}  // namespace FldStg::Yng::Paris
