#include "game/worlds/red/tomato/weighing_scale.h"

#include <algorithm>

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "game/field/timeline/fld_stg_playable_director.h"

namespace FldStg::Red::Tomato {

using namespace kvatRsrc::Names;
using engine::Task;

namespace {

constexpr struct Weighing {
    Fruit fruit;
    TimelineID in, out;
} kWeighings[] = {
    {Fruit::Orange, scn_03_02_red_tmt_tl_03_02_que_tmt_02_02_wei_tmor_in,
     scn_03_02_red_tmt_tl_03_02_que_tmt_02_02_wei_tmor_out},
    {Fruit::Green, scn_03_02_red_tmt_tl_03_02_que_tmt_02_02_wei_tmgr_in,
     scn_03_02_red_tmt_tl_03_02_que_tmt_02_02_wei_tmgr_out},
    {Fruit::Red, scn_03_02_red_tmt_tl_03_02_que_tmt_02_02_wei_tmred_in,
     scn_03_02_red_tmt_tl_03_02_que_tmt_02_02_wei_tmred_out},
    {Fruit::Yellow, scn_03_02_red_tmt_tl_03_02_que_tmt_02_02_wei_tmye_in,
     scn_03_02_red_tmt_tl_03_02_que_tmt_02_02_wei_tmye_out},
    {Fruit::Apple, scn_03_02_red_tmt_tl_03_02_que_tmt_02_02_wei_tmringo_in,
     scn_03_02_red_tmt_tl_03_02_que_tmt_02_02_wei_tmringo_out},
};

constexpr Place kStoredPlaces[] = {Place::Stand1, Place::Stand2, Place::Stand3, Place::Stand4, Place::Scale};
constexpr TimelineID kFenceOpens = scn_03_02_red_tmt_tl_03_02_que_tmt_02_03_clear;
constexpr ObjectID kWall = scn_03_02_red_tmt_prf_03_02_col_tmt_post_2;

// The loose red tomato has none, and is locked to its stand before the scale can be reached.
const Weighing& WeighingOf(Fruit fruit) {
    return *engine::FindIn(kWeighings, fruit, &Weighing::fruit);
}

}  // namespace

// --- What lies where

void FSCW_GimickWeighingCtrl::InitializeSetting() {
    if (!Garden().IsGate2ndOpen()) {
        return ResetObject();
    }
    for (const Sorting& row : kSorting) {
        carriage().Force(row.answer, row.stand);
    }
    LockStands();
    Restore(kFenceOpens);
    SetShown(kWall, false);
}

void FSCW_GimickWeighingCtrl::_LocalStartUpSetting() {
    for (const Place place : kStoredPlaces) {
        carriage().At(place).CheckIsPut();
    }
    ShowEmptyWhenTaken();
    if (const std::optional<Fruit> fruit = carriage().FruitAt(Place::Scale); fruit && fruit != m_weighed) {
        m_weighed = fruit;
        FldStgPlayableDirector::Restore(WeighingOf(*fruit).in);
    }
}

void FSCW_GimickWeighingCtrl::_ReqActiveRelease() {
    // What she carried has gone back by now, the apple even to the scale that was locked when she took it off.
    if (Garden().IsGate2ndOpen() && !m_weighed && carriage().FruitAt(Place::Scale)) {
        carriage().Drop(Fruit::Apple, Place::Entrance);
    }
    for (const Place place : kStoredPlaces) {
        carriage().Store(place);
    }
    ResetObject();
}

// A tomato that was left lying about goes back to its first stand, or beside its right one if that is taken.
void FSCW_GimickWeighingCtrl::ResetObject() const {
    for (const Sorting& row : kSorting) {
        carriage().Force(row.start, row.stand);
    }
    for (const Place place : kStoredPlaces) {
        if (const std::optional<Fruit> fruit = carriage().StoredAt(place); fruit && IsForWeighing(*fruit)) {
            carriage().Force(*fruit, place);
        }
    }
    for (const Sorting& row : kSorting) {
        if (carriage().The(row.answer).IsLoose()) {
            carriage().Drop(row.answer, row.stand);
        }
    }
    if (IsForWeighing(Fruit::Apple) && carriage().The(Fruit::Apple).IsLoose()) {
        carriage().Drop(Fruit::Apple, Place::Entrance);
    }
}

bool FSCW_GimickWeighingCtrl::IsForWeighing(Fruit fruit) const {
    return fruit == Fruit::Apple ? Garden().IsGate1stOpen() && !Garden().IsSetApple() : fruit != Fruit::LooseRed;
}

// --- The puzzle

void FSCW_GimickWeighingCtrl::ControlUpdate() {
    ShowEmptyWhenTaken();
    if (Garden().IsGate2ndOpen()) {
        if (!m_weighed) {
            scale().Lock();
        }
        return;
    }
    for (const Sorting& row : kSorting) {
        carriage().At(row.stand).ClickWhenUsed();
    }
    if (Garden().IsGate1stOpen() && area().ReqCheckCtrlWorkInputStatus(this) == eValidateResult::Success) {
        RunEvent(&FSCW_GimickWeighingCtrl::OpenFence);
    } else if (const auto fruit = carriage().FruitAt(Place::Scale); scale().CheckIsPut() && IsForWeighing(*fruit)) {
        RunEvent(&FSCW_GimickWeighingCtrl::Weigh, *fruit);
    }
}

Task<> FSCW_GimickWeighingCtrl::Weigh(Fruit fruit) {
    m_weighed = fruit;
    PlaySound(snd0302setmthkrset);
    return Play(WeighingOf(fruit).in);
}

// By the girl, or by a reset.
void FSCW_GimickWeighingCtrl::ShowEmptyWhenTaken() {
    if (!m_weighed || carriage().The(*m_weighed).m_ActObjPlace.get() == &scale()) {
        return;
    }
    const Fruit fruit = *std::exchange(m_weighed, std::nullopt);
    if (carriage().The(fruit).IsInHands()) {
        PlaySound(snd0302setmthkrset);
        FldStgPlayableDirector::Create(WeighingOf(fruit).out);
    } else {
        FldStgPlayableDirector::Restore(WeighingOf(fruit).out);
    }
}

IFldStgCtrlWorkInput::eValidateResult FSCW_GimickWeighingCtrl::Validate() {
    const auto is_right = [&](const Sorting& row) { return carriage().FruitAt(row.stand) == row.answer; };
    return std::ranges::all_of(kSorting, is_right) ? eValidateResult::Success : eValidateResult::None;
}

Task<> FSCW_GimickWeighingCtrl::OpenFence() {
    LockStands();
    while (IsClearMarkShown(area(), this)) {
        co_await NextUpdate();
    }
    co_await Play(kFenceOpens);
    SetShown(kWall, false);
    Garden().m_stateGate = FldStgProgressCtrl_Tomato::eSTATE_GATE::Solved;
}

void FSCW_GimickWeighingCtrl::LockStands() const {
    for (const Sorting& row : kSorting) {
        carriage().At(row.stand).Lock();
    }
}

}  // namespace FldStg::Red::Tomato
