#include "game/worlds/yng/venice/sluice_gate.h"

#include <algorithm>

#include "engine/run/clock.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Yng::Venice {

namespace {

enum class Part {
    Base,
    MeterBG,
    LightTop,
    LightMid,
    LightBtm,
    FrameTop,
    FrameMid,
    FrameBtm,
    NotSelTop,
    NotSelMid,
    NotSelBtm,
    LeverTop,
    LeverMid,
    LeverBtm,
    Handle
};

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0328queslubase),
    Slot(Part::MeterBG, prf0328queslubac),
    Slot(Part::LightTop, prf0328queslupinfsh),
    Slot(Part::LightMid, prf0328queslupinbrd),
    Slot(Part::LightBtm, prf0328queslupinbat),
    Slot(Part::FrameTop, prf0328queslumnifsh),
    Slot(Part::FrameMid, prf0328queslumnibrd),
    Slot(Part::FrameBtm, prf0328queslumnibat),
    Slot(Part::NotSelTop, prf0328queslusdwfsh),
    Slot(Part::NotSelMid, prf0328queslusdwbrd),
    Slot(Part::NotSelBtm, prf0328queslusdwbat),
    Slot(Part::Handle, prf0328quesluhdl).Touched(),
    Slot(Part::LeverTop, prf0328queslulevt).Touched(),
    Slot(Part::LeverMid, prf0328queslulevc).Touched(),
    Slot(Part::LeverBtm, prf0328queslulevb).Touched(),
};

// The answer. Clue: telescope.svg. Hint: spr0328hntimgAans05 and 06, ST8_PIECE_A_3_0_ANSWER.
constexpr struct Meter {
    Part light;
    Part shade;  // while the lever points elsewhere
    Part lever;  // the one lever, as it looks when it points here
    int answer;  // of the marks 0 to 6
} kMeters[] = {
    {Part::LightTop, Part::NotSelTop, Part::LeverTop, 1},  // the fish
    {Part::LightMid, Part::NotSelMid, Part::LeverMid, 4},  // the bird
    {Part::LightBtm, Part::NotSelBtm, Part::LeverBtm, 6},  // the boat
};

constexpr int kMarks = 7;
constexpr int kMiddleMark = 3;
constexpr float MarkLightMoveOffset = 0.17f;
constexpr float RotationAngle = 60.0f;
constexpr float RotationLerpTime = 0.1f;

}  // namespace

ZoomSluiceGate::ZoomSluiceGate()
    : AreaCloseUp(kParts, {snd0328sesluhdlset, snd0328sesluhdlrot, snd0302sebrddevopen, snd0328seslulevact}) {}

void ZoomSluiceGate::ContentInit() {
    ShowFittings();
}

void ZoomSluiceGate::ShowFittings() {
    const bool has_lever = Record().isSetSluiceGateLever;
    The(Part::Handle).SetDrawn(Record().isSetSluiceGateHandle);
    for (const Meter& meter : kMeters) {
        const bool is_chosen = &meter == &kMeters[_leverPos];
        The(meter.lever).Show(is_chosen);
        The(meter.lever).SetDrawn(has_lever);
        The(meter.shade).Show(!has_lever || !is_chosen);
    }
}

void ZoomSluiceGate::AcceptItems() {
    if (!Record().isSetSluiceGateHandle && UseOn(Part::Handle, eItemID::Yng_GateHandle)) {
        Record().isSetSluiceGateHandle = true;
        Sound(snd0328sesluhdlset);
        ShowFittings();
    } else if (!Record().isSetSluiceGateLever && UseOn(kMeters[_leverPos].lever, eItemID::Yng_GateLever)) {
        Record().isSetSluiceGateLever = true;
        Sound(snd0302sebrddevopen);
        ShowFittings();
    }
}

void ZoomSluiceGate::ContentRunning() {
    if (Record().isSetSluiceGateHandle && The(Part::Handle).IsTapped()) {
        Play(TurnHandle());
    } else if (Record().isSetSluiceGateLever && The(kMeters[_leverPos].lever).IsTapped()) {
        MoveLever();
    }
}

Task<> ZoomSluiceGate::TurnHandle() {
    Sound(snd0328sesluhdlrot);
    if (Record().isSetSluiceGateLever) {
        MoveLight();
    }
    for (float time = 0.0f; (time += engine::clock::FrameTime()) < RotationLerpTime;) {
        The(Part::Handle).TurnFromHome(_handleAngle - RotationAngle * time / RotationLerpTime);
        co_await engine::NextFrame();
    }
    _handleAngle -= RotationAngle;
    The(Part::Handle).TurnFromHome(_handleAngle);
}

void ZoomSluiceGate::MoveLight() {
    int& mark = _marks[_leverPos];
    mark = (mark + 1) % kMarks;
    Prop& light = The(kMeters[_leverPos].light);
    light.MoveTo(light.Home().x + static_cast<float>(mark - kMiddleMark) * MarkLightMoveOffset, light.Home().y);
}

// To and fro.
void ZoomSluiceGate::MoveLever() {
    if (const int next = _leverPos + _leverMovDir; next < 0 || next >= std::ssize(kMeters)) {
        _leverMovDir = -_leverMovDir;
    }
    _leverPos += _leverMovDir;
    Sound(snd0328seslulevact);
    ShowFittings();
}

eValidateResult ZoomSluiceGate::Validate() {
    return std::ranges::equal(_marks, kMeters, {}, {}, &Meter::answer) ? eValidateResult::Success
                                                                       : eValidateResult::Failure;
}

}  // namespace FldStg::Yng::Venice
