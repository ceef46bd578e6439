#include "game/worlds/old/train/panel_door.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/run/clock.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/system/objects/show_part.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Old::Train {

namespace {

using enum ZoomDoor::PanelID;
using Plate = FldStgProgressCtrl_Train::eKind;

// The panels are the parts 0 to 11, and the places follow from kFirstPlace on.
enum class Part { Base = 100, PieceTrain, PieceExclamation, PieceClock };
constexpr int kFirstPlace = 20;
constexpr int kPlaces = 12;

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0330quetdrbase),
    Slot(Part::PieceTrain, prf0330quetdrpcetra).Animated(),
    Slot(Part::PieceExclamation, prf0330quetdrpceexc).Animated(),
    Slot(Part::PieceClock, prf0330quetdrpceclo).Animated(),
};

constexpr SpriteID PanelSprIDs[] = {spr0330quetdrpnlA, spr0330quetdrpnlB, spr0330quetdrpnlC, spr0330quetdrpnlD,
                                    spr0330quetdrpnlE, spr0330quetdrpnlF, spr0330quetdrpnlG, spr0330quetdrpnlH,
                                    spr0330quetdrpnlI, spr0330quetdrpnlJ, spr0330quetdrpnlK, spr0330quetdrpnlL};
constexpr std::string_view kPlaceNames[] = {"Pos_T0", "Pos_T1", "Pos_T2", "Pos_T3", "Pos_C0", "Pos_C1",
                                            "Pos_C2", "Pos_C3", "Pos_B0", "Pos_B1", "Pos_B2", "Pos_B3"};

constexpr ZoomDoor::Board DefaultPosList = {
    E,     F,     Empty, K,  //
    Empty, Empty, I,     L,  //
    J,     H,     G,     Empty,
};
// The answer. Clue: the picture in panel_door.svg. Hint: spr0330hntimgBans01, ST10_PIECE_B_7_0_ANSWER.
constexpr ZoomDoor::Board CorrectPrms = {
    K, H, A, L,  //
    E, F, G, B,  //
    I, J, C, D,
};

constexpr struct {
    Plate kind;
    eItemID item;
    ZoomDoor::PanelID panel;
} kPlates[] = {
    {Plate::A, eItemID::Old_PlateA, A},
    {Plate::B, eItemID::Old_PlateB, B},
    {Plate::C, eItemID::Old_PlateC, C},
    {Plate::D, eItemID::Old_PlateD, D},
};

constexpr float MoveLerpSec = 0.15f;
constexpr float ScaleSel = 1.05f;

constexpr engine::Vector3 PositionOf(int place) {
    constexpr float kColumns[] = {-1.29f, -0.43f, 0.43f, 1.29f};
    constexpr float kRows[] = {0.855f, 0.0f, -0.855f};
    return {kColumns[place % 4], kRows[place / 4], 5.6f};
}

}  // namespace

ZoomDoor::ZoomDoor()
    : AreaCloseUp(kParts, {ani0328quetdrpcetra, ani0328quetdrpceexc, ani0328quetdrpceclo, snd0302seaplpnlpush,
                           snd1000secompzlgrab, snd0330setdrpnlmov, snd0306secloswitch}) {
    _board.fill(Empty);
    for (int i = 0; i < kPlaces; ++i) {
        const engine::Vector3 at = PositionOf(i);
        AddSlot(Slot(kFirstPlace + i, prf0330quetdrpnl).Named(kPlaceNames[i]).At(at.x, at.y, at.z).Tapped());
        AddSlot(Slot(i, prf0330quetdrpnl).Dial(PanelSprIDs).Hidden());
    }
}

void ZoomDoor::ContentInit() {
    for (int i = 0; i < kPlaces; ++i) {
        The(kFirstPlace + i).SetDrawn(false);
        The(i).ShowFace(i);
    }
    for (int place = 0; place < kPlaces; ++place) {
        Put(DefaultPosList[place], place);
    }
    for (const auto& plate : kPlates) {
        if (Record().IsSetPlate(plate.kind)) {
            Put(plate.panel, static_cast<int>(std::ranges::find(_board, Empty) - _board.begin()));
        }
    }
}

void ZoomDoor::Put(PanelID panel, int place) {
    _board[place] = panel;
    if (panel != Empty) {
        The(panel).Show();
        The(panel).MoveTo(PositionOf(place));
    }
}

void ZoomDoor::Lift(int place, bool is_lifted) const {
    if (_board[place] != Empty) {
        Prop& panel = The(_board[place]);
        panel.SetScale(is_lifted ? ScaleSel : 1.0f);
        HierarchyObject::ShowPart(panel.object(), "lifted", is_lifted);
    }
}

std::optional<int> ZoomDoor::TappedPlace() const {
    const Prop* place = Noticed();
    return place != nullptr && place->IsTapped() ? std::optional(place->part().value - kFirstPlace) : std::nullopt;
}

void ZoomDoor::ContentRunning() {
    if (_status == Status::PanelMoving) {
        MovePanels();
    } else if (const std::optional<int> place = TappedPlace(); place && _status == Status::Solving) {
        Choose(*place);
    }
}

void ZoomDoor::Choose(int place) {
    const std::optional<int> first = std::exchange(_selected, std::nullopt);
    Lift(place, first != place);
    if (first && first != place) {
        std::swap(_board[*first], _board[place]);
        _swapped = {*first, place};
        _lerpSec = 0.0f;
        _status = Status::PanelMoving;
    } else if (!first && _board[place] != Empty) {
        Sound(snd1000secompzlgrab);
        _selected = place;
    }
}

void ZoomDoor::MovePanels() {
    const auto [one, other] = _swapped;
    _lerpSec += engine::clock::FrameTime();
    if (_lerpSec < MoveLerpSec) {
        Slide(one, other, _lerpSec / MoveLerpSec);
        Slide(other, one, _lerpSec / MoveLerpSec);
        return;
    }
    for (const int place : {one, other}) {
        Put(_board[place], place);
        Lift(place, false);
    }
    Sound(snd0302seaplpnlpush);
    _status = Status::Solving;
}

// In front of those that lie still.
void ZoomDoor::Slide(int from, int to, float part_of_way) const {
    if (_board[to] != Empty) {
        The(_board[to]).MoveTo(Lerp(PositionOf(from), PositionOf(to), part_of_way) - engine::Vector3{0.0f, 0.0f, 0.1f});
    }
}

void ZoomDoor::AcceptItems() {
    const std::optional<int> place = TappedPlace();
    if (!place || _status != Status::Solving || _selected || _board[*place] != Empty) {
        return;
    }
    for (const auto& plate : kPlates) {
        if (Use(plate.item)) {
            Record().SetPlate(plate.kind);
            Put(plate.panel, *place);
            Sound(snd0302seaplpnlpush);
            return;
        }
    }
}

eValidateResult ZoomDoor::Validate() {
    if (_board != CorrectPrms) {
        return eValidateResult::Failure;
    }
    engine::Start(ComeAlive(Part::PieceTrain, ani0328quetdrpcetra));
    engine::Start(ComeAlive(Part::PieceExclamation, ani0328quetdrpceexc));
    engine::Start(ComeAlive(Part::PieceClock, ani0328quetdrpceclo));
    Sound(snd0330setdrpnlmov);
    _status = Status::Solved;
    return eValidateResult::Success;
}

Task<> ZoomDoor::ComeAlive(Zoom::Code piece, Zoom::AnimID clip) {
    ++_movingPieces;
    co_await The(piece).Animate(clip);
    Sound(snd0306secloswitch);
    --_movingPieces;
}

Zoom::eReadyStep ZoomDoor::SuccessActionReady() {
    return _movingPieces == 0 ? Zoom::eReadyStep::ReadyOn : Zoom::eReadyStep::ReadyUp;
}

void ZoomDoor::ContentLocalCloseEnd() {
    AreaCloseUp::ContentLocalCloseEnd();
    if (const std::optional<int> place = std::exchange(_selected, std::nullopt)) {
        Lift(*place, false);
    }
}

}  // namespace FldStg::Old::Train
