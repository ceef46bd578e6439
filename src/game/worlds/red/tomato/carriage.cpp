#include "game/worlds/red/tomato/carriage.h"

#include <algorithm>

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_wav.h"
#include "game/save/stages/red_stage_data.h"
#include "game/system/sound/sound_manager.h"
#include "game/worlds/red/red_map_control.h"

namespace FldStg::Red::Tomato {

using namespace kvatRsrc::Names;

namespace {

// By Fruit.
constexpr ObjectID kFruits[] = {
    scn_03_02_red_tmt_prf_03_02_act_tmt_tmor,    scn_03_02_red_tmt_prf_03_02_act_tmt_tmgr,
    scn_03_02_red_tmt_prf_03_02_act_tmt_tmred_1, scn_03_02_red_tmt_prf_03_02_act_tmt_tmye,
    scn_03_02_red_tmt_prf_03_02_act_tmt_tmred_0, scn_03_02_red_tmt_prf_03_02_act_tmt_tmringo,
};

constexpr float kTerrace = 0.7622221f;

// By Place.
constexpr struct PlaceRow {
    ObjectID object;
    ObjectID top;
    engine::Vector3 drop = {};  // below the fruit's first parent
} kPlaces[] = {
    {scn_03_02_red_tmt_prf_03_02_act_tmt_sdn_1, scn_03_02_red_tmt_prf_03_02_tmt_daiza_1, {-1.6f, kTerrace, -1.0f}},
    {scn_03_02_red_tmt_prf_03_02_act_tmt_sdn_2, scn_03_02_red_tmt_prf_03_02_tmt_daiza_2, {1.6f, kTerrace, 0.9f}},
    {scn_03_02_red_tmt_prf_03_02_act_tmt_sdn_3, scn_03_02_red_tmt_prf_03_02_tmt_daiza_3, {1.6f, kTerrace, -1.0f}},
    {scn_03_02_red_tmt_prf_03_02_act_tmt_sdn_4, scn_03_02_red_tmt_prf_03_02_tmt_daiza_4, {-1.6f, kTerrace, 0.9f}},
    {scn_03_02_red_tmt_prf_03_02_act_tmt_sdn_5, scn_03_02_red_tmt_prf_03_02_tmt_daiza_5, {-2.0f, -0.01f, 3.417786f}},
    {scn_03_02_red_tmt_prf_03_02_act_tmt_hakari, scn_03_02_red_tmt_prf_03_02_tmt_hakari},
    {scn_03_02_red_tmt_prf_03_02_act_tmt_can_col, kNoObject},
};

const PlaceRow& RowOf(Place place) {
    return kPlaces[static_cast<std::size_t>(place)];
}

std::optional<Fruit> FruitWhere(std::predicate<Fruit> auto is_it) {
    for (std::size_t i = 0; i < std::size(kFruits); ++i) {
        if (is_it(static_cast<Fruit>(i))) {
            return static_cast<Fruit>(i);
        }
    }
    return std::nullopt;
}

ObjectID ObjectIDOf(Fruit fruit) {
    return kFruits[static_cast<std::size_t>(fruit)];
}

}  // namespace

FldStgProgressCtrl_Tomato& Garden() {
    return Progress()._Tomato;
}

// --- A stand

void Stand::ClickWhenUsed() {
    if (CheckIsPut() || CheckIsRelease()) {
        SoundManager::PlayListedSE(snd0302setmthkrswitch);
    }
}

void Stand::Seat(FldStgActionObjectBring& thing) {
    const bool lies_at_own_point = !m_parent && m_PlaceObjSettings && m_PlaceObjSettings->m_PlacePoint;
    if (m_parent) {
        thing.m_AtachSceneObject->SetParent(m_parent.get());
    }
    if (!lies_at_own_point) {
        thing.ReqSetLocalOffset(eOffsetTYPE::Catch);
    }
    thing.m_AtachSceneObject->transform().SetRotation(engine::Quaternion::LookRotation(-engine::Vector3::kForward));
}

// --- The carriage

void FSCW_TomatoCarrigeObjCtrl::InitializeSetting() {
    for (const ObjectID fruit : kFruits) {
        m_bring.emplace_back(AddActionObject<Carried>(fruit, snd1000seitmmoves));
    }
    for (const PlaceRow& row : kPlaces) {
        const bool is_can = &row == &RowOf(Place::Can);
        m_place.emplace_back(AddActionObject<Stand>(row.object, is_can ? nullptr : &ObjectOf(row.top),
                                                    is_can ? &The(Fruit::Apple) : nullptr));
    }
}

std::optional<Fruit> FSCW_TomatoCarrigeObjCtrl::FruitAt(Place place) const {
    return FruitWhere([&](Fruit fruit) { return At(place).Held() == &The(fruit); });
}

void FSCW_TomatoCarrigeObjCtrl::Force(Fruit fruit, Place place) const {
    const std::optional<Fruit> former = FruitAt(place);
    if (former == fruit) {
        return;
    }
    if (former) {
        Drop(*former, place);
    }
    At(place).ForcePassedEvent(The(fruit));
}

void FSCW_TomatoCarrigeObjCtrl::Drop(Fruit fruit, Place beside) const {
    The(fruit).DropAt(RowOf(beside).drop);
}

void FSCW_TomatoCarrigeObjCtrl::Store(Place place) const {
    const std::optional<Fruit> fruit = FruitAt(place);
    Saved()._FldStgRedGimickTomato.SetId(RowOf(place).object, fruit ? ObjectIDOf(*fruit) : kNoObject);
}

std::optional<Fruit> FSCW_TomatoCarrigeObjCtrl::StoredAt(Place place) {
    const ObjectID stored = Saved()._FldStgRedGimickTomato.GetId(RowOf(place).object);
    return FruitWhere([&](Fruit fruit) { return ObjectIDOf(fruit) == stored; });
}

// --- The reset button

bool FSCW_TomatoCarrigeObjCtrl::IsEnable() {
    const auto lies_about = [](const auto& fruit) {
        return fruit->m_AtachSceneObject->IsActiveSelf() && fruit->IsLoose();
    };
    return !m_bring.empty() && !_IsControlCharaNowAction() &&
           (IsOutOfPlace() || std::ranges::count_if(m_bring, lies_about) >= 2);
}

bool FSCW_TomatoCarrigeObjCtrl::IsOutOfPlace() const {
    if (Garden().IsGate1stOpen()) {
        return std::ranges::any_of(kSorting, [&](const Sorting& row) { return FruitAt(row.stand) != row.start; });
    }
    const bool is_apple_moved = FruitAt(Place::Entrance) != Fruit::Apple && The(Fruit::Apple).m_isPickUp1st;
    return The(Fruit::LooseRed).m_isPickUp1st || (!Garden().IsMoveApple() && is_apple_moved);
}

void FSCW_TomatoCarrigeObjCtrl::PutBack() {
    if (Garden().IsGate1stOpen()) {
        for (const Sorting& row : kSorting) {
            Force(row.start, row.stand);
        }
    } else {
        The(Fruit::LooseRed).Reset();
    }
    if (!Garden().IsSetApple()) {
        Garden().IsGate1stOpen() ? Drop(Fruit::Apple, Place::Entrance) : Force(Fruit::Apple, Place::Entrance);
    }
}

}  // namespace FldStg::Red::Tomato
