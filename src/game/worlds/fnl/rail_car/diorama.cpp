#include "game/worlds/fnl/rail_car/diorama.h"

#include <algorithm>

#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Fnl::RailCar {

namespace {

using enum ZoomDiorama::Pos;

// The trolleys are the parts 0 to 3.
constexpr int kTrolleys = 4;
enum class Part { Base = kTrolleys, BaseBefore, Cover, Key, BeePanel };
constexpr SpriteID kTrolleyPictures[] = {spr0331quediotrc0, spr0331quediotrc1, spr0331quediotrc2, spr0331quediotrc3};

constexpr Slot Trolley(int number, std::string_view name) {
    return Slot(number, prf0331quediotrc).Named(name).AtDepth(5.2f).Tapped().Dial(kTrolleyPictures);
}

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0331quediobasebac),
    Slot(Part::BaseBefore, prf0331quediobasebef),
    Slot(Part::Cover, prf0331quediocov),
    Trolley(0, "trolley_0"),
    Trolley(1, "trolley_1"),
    Trolley(2, "trolley_2"),
    Trolley(3, "trolley_3"),
    Slot(Part::Key, prf0331quedioitmkeyA).Tapped().Hidden(),
    Slot(Part::BeePanel, prf0331quedioitmbeepnl).Tapped().Hidden(),
};
constexpr Slot kSecondBoard[] = {Slot(0, prf0331quediohnt02)};

constexpr ZoomDiorama::Corners DefaultPosList = {TL, BL, BR, TR};
// The answer. Clue: the boards in diorama.svg. Hint: spr0331hntimgAans01, ST11_PIECE_A_4_0_ANSWER.
constexpr ZoomDiorama::Corners CorrectPrms = {BL, BR, TR, TL};
constexpr float MoveSec = 0.3f;
constexpr float SelectScale = 1.1f;

engine::Vector2 PlaceOf(ZoomDiorama::Pos corner) {
    return {corner == TL || corner == BL ? -1.27f : 1.016f, corner == TL || corner == TR ? 1.277f : -0.399f};
}

}  // namespace

ZoomDiorama::ZoomDiorama() : AreaCloseUp(kParts, {snd0306setoyput, snd0306sembxdrwopn, snd0306setoyopncov}) {}

void ZoomDiorama::PushRESET() {
    Put(DefaultPosList);
}

void ZoomDiorama::Put(const Corners& corners) {
    _corners = corners;
    for (int trolley = 0; trolley < kTrolleys; ++trolley) {
        const engine::Vector2 place = PlaceOf(corners[trolley]);
        The(trolley).ShowFace(trolley);
        The(trolley).MoveTo(place.x, place.y);
    }
}

void ZoomDiorama::ContentLocalStart() {
    if (Status() < DioramaStatus::Solved) {
        return Sound(snd0306setoyopncov);
    }
    Put(CorrectPrms);
    OpenCover();
}

void ZoomDiorama::ContentRunning() {
    switch (Status()) {
        case DioramaStatus::Solving:
            ChooseTapped();
            break;
        case DioramaStatus::TrolleyMoving:
            Status() = _moves[0].IsMoving() ? DioramaStatus::TrolleyMoving : DioramaStatus::Solving;
            break;
        case DioramaStatus::Solved:
            OpenCover();
            Sound(snd0306setoyopncov);
            break;
        default:
            break;
    }
    std::ranges::for_each(_moves, &Glide::Step);
}

void ZoomDiorama::ChooseTapped() {
    const int tapped = Noticed() != nullptr ? Noticed()->part().value : kTrolleys;
    if (tapped >= kTrolleys) {
        return;
    }
    if (!_selected) {
        Select(tapped);
        return Sound(snd0306setoyput);
    }
    if (tapped != *_selected) {
        Swap(tapped, *_selected);
    }
    Select(std::nullopt);
}

void ZoomDiorama::Select(std::optional<int> trolley) {
    _selected = trolley;
    for (int each = 0; each < kTrolleys; ++each) {
        The(each).SetScale(each == trolley ? SelectScale : 1.0f);
    }
}

void ZoomDiorama::Swap(int one, int other) {
    std::swap(_corners[one], _corners[other]);
    _moves[0].Start(The(one), PlaceOf(_corners[one]), MoveSec);
    _moves[1].Start(The(other), PlaceOf(_corners[other]), MoveSec);
    Sound(snd0306sembxdrwopn);
    Status() = DioramaStatus::TrolleyMoving;
}

eValidateResult ZoomDiorama::Validate() {
    return SolveIf(_corners == CorrectPrms, Status(), DioramaStatus::Solved);
}

void ZoomDiorama::OpenCover() {
    The(Part::Cover).Hide();
    The(Part::Key).Show(!Record().isGetKeyA);
    The(Part::BeePanel).Show(!Record().isGetBeePanel);
    Status() = DioramaStatus::CoverOpend;
}

void ZoomDiorama::OfferItems() {
    if (Take(Part::Key, eItemID::Fnl_KeyA)) {
        Record().isGetKeyA = true;
    } else if (Take(Part::BeePanel, eItemID::Fnl_BeeHivePanel)) {
        Record().isGetBeePanel = true;
    }
}

ZoomDioramaHint02::ZoomDioramaHint02() : CloseUp(kSecondBoard, {snd0302sebgrppropen}) {}

void ZoomDioramaHint02::ContentLocalStart() {
    Sound(snd0302sebgrppropen);
}

}  // namespace FldStg::Fnl::RailCar
