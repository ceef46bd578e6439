#include "game/worlds/yng/nether/gears.h"

#include <algorithm>

#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Yng::Nether {

namespace {

enum Part { TrnL, TrnC, TrnR, Base };

constexpr Slot kParts[] = {
    Slot(Base, prf0328quegeabase),
    Slot(TrnL, prf0328quegeatrnL).Tapped(),
    Slot(TrnC, prf0328quegeatrnC).Tapped(),
    Slot(TrnR, prf0328quegeatrnR).Tapped(),
};

// Teeth are counted, and no angles compared: those would drift.
constexpr int kTeeth = 12;
// The answer. Clue: the sign in gears.svg. Hint: spr0328hntimgDans03, ST8_PIECE_D_1_7_ANSWER.
constexpr int kAnswer[] = {3, 6, 6};  // the pointers to the right, down and down
constexpr float kSecondsToFit = 0.75f;

int TeethTurned(const Zoom::Prop& gear) {
    const float part_of_turn = gear.object().transform().LocalEulerAngles().z / 360.0f;
    return (kTeeth - engine::RoundToInt(part_of_turn * kTeeth)) % kTeeth;
}

}  // namespace

ZoomContentGear::ZoomContentGear() : AreaCloseUp(kParts, {snd0328sesluhdlset, snd0328segearrot}, kAsInTemplate) {}

// The gears begin as their templates are turned.
void ZoomContentGear::ContentInit() {
    for (const Part gear : {TrnL, TrnC, TrnR}) {
        SetTeeth(gear, TeethTurned(The(gear)));
    }
    The(TrnR).SetDrawn(Record().gearState != GearState::WaitItem);
}

void ZoomContentGear::ContentRunning() {
    for (const Part gear : {TrnL, TrnC, TrnR}) {
        const bool is_missing = gear == TrnR && Record().gearState == GearState::WaitItem;
        if (The(gear).IsTapped() && !is_missing && !Record().IsZoomGearClear()) {
            SetTeeth(gear, (m_teeth[gear] + 1) % kTeeth);
            Sound(snd0328segearrot);
            m_isAction = true;
        }
    }
}

void ZoomContentGear::SetTeeth(int gear, int teeth) {
    m_teeth[gear] = teeth;
    The(gear).SetAngle(-360.0f * static_cast<float>(teeth) / kTeeth);
}

void ZoomContentGear::PushRESET() {
    for (const Part gear : {TrnL, TrnC, TrnR}) {
        SetTeeth(gear, 0);
    }
    m_isAction = false;
}

void ZoomContentGear::AcceptItems() {
    if (Record().gearState == GearState::WaitItem && UseOn(TrnR, eItemID::Yng_Gear)) {
        Play(FitGear());
    }
}

Task<> ZoomContentGear::FitGear() {
    co_await Seconds(kSecondsToFit);
    Sound(snd0328sesluhdlset);
    The(TrnR).SetDrawn(true);
    Record().gearState = GearState::WaitInput;
}

eValidateResult ZoomContentGear::Validate() {
    if (Record().gearState != GearState::WaitInput || !std::ranges::equal(m_teeth, kAnswer)) {
        return eValidateResult::Failure;
    }
    Record().gearState = GearState::Finish;
    return eValidateResult::Success;
}

}  // namespace FldStg::Yng::Nether
