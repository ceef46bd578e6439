#pragma once

#include <optional>
#include <vector>

#include "game/worlds/red/common/carrying.h"
#include "game/worlds/red/red_progress.h"

namespace FldStg::Red::Tomato {

enum class Fruit { Orange, Green, Red, Yellow, LooseRed, Apple };
enum class Place { Stand1, Stand2, Stand3, Stand4, Entrance, Scale, Can };

// The inner garden's four stands.
struct Sorting {
    Place stand;
    Fruit start;
    Fruit answer;  // the lightest first
};
// The answer. Clue: the numbers in tomato.layout. Hint: ST1_PIECE_A_5_0_ANSWER.
inline constexpr Sorting kSorting[] = {
    {Place::Stand1, Fruit::Yellow, Fruit::Orange},
    {Place::Stand2, Fruit::Red, Fruit::Green},
    {Place::Stand3, Fruit::Green, Fruit::Red},
    {Place::Stand4, Fruit::Orange, Fruit::Yellow},
};

FldStgProgressCtrl_Tomato& Garden();

// A stand, the scale or the can.
class Stand final : public Holder {
public:
    // Without a top, things lie where its own object says. With `only` it takes nothing else.
    Stand(FldStgCtrlWork* work, engine::SceneObject* object, engine::SceneObject* top, const Carried* only)
        : Holder(work, object), m_parent(top), m_only(only) {}

    void ClickWhenUsed();

private:
    bool Accepts(const FldStgActionObjectBring& thing) const override { return !m_only || m_only.get() == &thing; }
    void Seat(FldStgActionObjectBring& thing) override;

    engine::Ref<engine::SceneObject> m_parent;
    engine::Ref<const Carried> m_only;
};

// Keeps all that is carried in the garden and all places for it, and answers the reset button.
class FSCW_TomatoCarrigeObjCtrl final : public ResettableGimmick {
public:
    using ResettableGimmick::ResettableGimmick;

    Carried& The(Fruit fruit) const { return *m_bring[static_cast<std::size_t>(fruit)]; }
    Stand& At(Place place) const { return *m_place[static_cast<std::size_t>(place)]; }
    std::optional<Fruit> FruitAt(Place place) const;

    void Force(Fruit fruit, Place place) const;  // what lay there is dropped beside it
    void Drop(Fruit fruit, Place beside) const;

    void Store(Place place) const;
    static std::optional<Fruit> StoredAt(Place place);

private:
    void InitializeSetting() override;
    bool IsActive() override { return !Garden().IsGate2ndOpen(); }
    bool IsEnable() override;
    void PutBack() override;

    bool IsOutOfPlace() const;

    std::vector<engine::Ref<Carried>> m_bring;  // by Fruit
    std::vector<engine::Ref<Stand>> m_place;    // by Place
};

// A work that is about the carriage's things.
class CarriageWork : public Gimmick {
public:
    CarriageWork(FldStgFloatingControl* area, FSCW_TomatoCarrigeObjCtrl* carriage)
        : Gimmick(area), m_carriage(carriage) {}

protected:
    FSCW_TomatoCarrigeObjCtrl& carriage() const { return *m_carriage; }

private:
    engine::Ref<FSCW_TomatoCarrigeObjCtrl> m_carriage;
};

}  // namespace FldStg::Red::Tomato
