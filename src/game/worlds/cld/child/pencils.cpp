#include "game/worlds/cld/child/pencils.h"

#include "catalogue/rsrc_anim.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Cld::Child {

enum class ZoomContentPencil::Pencil { Knot, Star, Fly, Wave, Cheese };

namespace {

using Pencil = ZoomContentPencil::Pencil;
using enum Pencil;

// The pencils are parts themselves, and these follow them.
enum class Part { Base = 5, Bear, Jaw, OpenJaw, Candle, Corkscrew, FirstHolder, FirstMark = FirstHolder + 5 };

// What stands in a slot: a pencil, and the mark behind it while it is lifted.
constexpr int HolderOf(Pencil pencil) {
    return static_cast<int>(Part::FirstHolder) + static_cast<int>(pencil);
}
constexpr int MarkOf(Pencil pencil) {
    return static_cast<int>(Part::FirstMark) + static_cast<int>(pencil);
}

constexpr float kLift = 0.09f;

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0327quepclbase),
    Slot(Part::Bear, prf0327quepclbea),
    Slot(Part::Jaw, prf0327quepclbeajaw).Animated(),
    Slot(Part::OpenJaw, prf0327quepclbeajawaft).Hidden(),
    Slot(Part::Candle, prf0327quepclcdl).Animated().Tapped(),
    Slot(Part::Corkscrew, prf0327quepclcscrew).Tapped(),
    Slot(HolderOf(Knot), "prf_03_27_que_pcl_pcl_edd_base").Under(Part::Bear).Group(),
    Slot(HolderOf(Star), "prf_03_27_que_pcl_pcl_str_base").Under(Part::Bear).Group(),
    Slot(HolderOf(Fly), "prf_03_27_que_pcl_pcl_fly_base").Under(Part::Bear).Group(),
    Slot(HolderOf(Wave), "prf_03_27_que_pcl_pcl_wav_base").Under(Part::Bear).Group(),
    Slot(HolderOf(Cheese), "prf_03_27_que_pcl_pcl_che_base").Under(Part::Bear).Group(),
    Slot(Knot, prf0327quepclpcledd).Under(HolderOf(Knot)).Tapped(),
    Slot(Star, prf0327quepclpclstr).Under(HolderOf(Star)).Tapped(),
    Slot(Fly, prf0327quepclpclfly).Under(HolderOf(Fly)).Tapped(),
    Slot(Wave, prf0327quepclpclwav).Under(HolderOf(Wave)).Tapped(),
    Slot(Cheese, prf0327quepclpclche).Under(HolderOf(Cheese)).Tapped(),
    Slot(MarkOf(Knot), prf0327quepclpclseledd).Under(HolderOf(Knot)).At(0.0f, kLift, 0.05f),
    Slot(MarkOf(Star), prf0327quepclpclselstr).Under(HolderOf(Star)).At(0.0f, kLift, 0.05f),
    Slot(MarkOf(Fly), prf0327quepclpclselfly).Under(HolderOf(Fly)).At(0.0f, kLift, 0.05f),
    Slot(MarkOf(Wave), prf0327quepclpclselwav).Under(HolderOf(Wave)).At(0.0f, kLift, 0.05f),
    Slot(MarkOf(Cheese), prf0327quepclpclselche).Under(HolderOf(Cheese)).At(0.0f, kLift, 0.05f),
};

constexpr ZoomContentPencil::Order kStart = {Knot, Star, Fly, Wave, Cheese};
// The answer. Clue: slider_box.svg. Hint: spr0327hntimgAans00, ST7_PIECE_A_2_7_ANSWER. In the room: cld_bear_in_order.
constexpr ZoomContentPencil::Order kAnswer = {Cheese, Fly, Wave, Knot, Star};

constexpr float kSlotX[] = {-0.815f, -0.18f, 0.46f, 1.092f, 1.73f};
constexpr float kSlotY = 0.265f;
constexpr engine::Vector3 kFallenCandle{-2.25f, -1.48f, 0.6f};

}  // namespace

ZoomContentPencil::ZoomContentPencil()
    : AreaCloseUp(kParts, {ani0327quepclbeajawopn, ani0327quepclcdlfal, snd0306sembxdrwopn, snd0327sepclcdlfall},
                  kAsInTemplate) {}

void ZoomContentPencil::ContentInit() {
    const bool has_dropped = State() >= PencilState::FallCdlGetWait;
    _order = has_dropped ? kAnswer : kStart;
    Select(std::nullopt);
    if (has_dropped) {
        The(Part::Candle).MoveTo(kFallenCandle);
        The(Part::Jaw).Hide();
        The(Part::OpenJaw).Show();
    }
    The(Part::Candle).Show(State() < PencilState::FallCdlGot);
    The(Part::Corkscrew).Show(!Record().isGetCScrew);
}

void ZoomContentPencil::ContentLocalCloseEnd() {
    AreaCloseUp::ContentLocalCloseEnd();
    Select(std::nullopt);
}

void ZoomContentPencil::ContentRunning() {
    if (State() == PencilState::FallCdlAnim) {
        Play(DropCandle());
    }
    for (std::size_t slot = 0; slot < _order.size() && State() == PencilState::Nazotoki; ++slot) {
        if (The(_order[slot]).IsTapped()) {
            return TapSlot(slot);
        }
    }
}

void ZoomContentPencil::TapSlot(std::size_t slot) {
    Sound(snd0306sembxdrwopn);
    m_isAction = true;
    if (_selected) {
        std::swap(_order[*_selected], _order[slot]);
    }
    Select(_selected ? std::nullopt : std::optional(slot));
}

// And puts all where they stand now.
void ZoomContentPencil::Select(std::optional<std::size_t> slot) {
    _selected = slot;
    for (std::size_t each = 0; each < _order.size(); ++each) {
        The(HolderOf(_order[each])).MoveTo({kSlotX[each], kSlotY, 0.1f});
        The(_order[each]).MoveTo({0.0f, each == slot ? kLift : 0.0f, 0.0f});
        The(MarkOf(_order[each])).Show(each == slot);
    }
}

eValidateResult ZoomContentPencil::Validate() {
    if (_order == kAnswer) {
        Select(std::nullopt);
    }
    return SolveIf(_order == kAnswer, State(), PencilState::FallCdlAnim);
}

Task<> ZoomContentPencil::DropCandle() {
    Sound(snd0327sepclcdlfall);
    const Task<> opening = The(Part::Jaw).Animate(ani0327quepclbeajawopn);
    co_await The(Part::Candle).Animate(ani0327quepclcdlfal);
    co_await opening;
    State() = PencilState::FallCdlGetWait;
}

void ZoomContentPencil::OfferItems() {
    if (Take(Part::Corkscrew, eItemID::Cld_CSCREW)) {
        Record().isGetCScrew = true;
    } else if (State() == PencilState::FallCdlGetWait && Take(Part::Candle, eItemID::Cld_CDL_OFF)) {
        State() = Record().isGetCScrew ? PencilState::Finish : PencilState::FallCdlGot;
    }
}

}  // namespace FldStg::Cld::Child
