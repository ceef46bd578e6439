#include "tests/driver/mischief/damage.h"

#include <fmt/format.h>

#include <limits>
#include <random>

#include "game/save/save_data_manager.h"
#include "game/save/stages/fld_stg_data.h"
#include "tests/driver/field_list.h"

namespace driver {

namespace {

constexpr std::int32_t kWildNumbers[] = {
    -1000, -2, -1, 4, 7, 13, 99, 100000, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()};
constexpr float kWildFloats[] = {-1e30f, -720.0f, 1e4f, 1e30f};
constexpr int kOneFieldIn[] = {1, 4, 12, 40};

class Vandal final : public FieldList {
public:
    explicit Vandal(std::uint64_t seed) : chance_(seed), one_field_in_(OneOf(kOneFieldIn)) {}

    std::string damage;

private:
    void OnInteger(std::int64_t& value) override { Perhaps(value, OneOf(kWildNumbers)); }
    void OnEnum(const engine::EnumType&, std::int32_t& value) override { Perhaps(value, OneOf(kWildNumbers)); }
    void OnFloat(float& value) override { Perhaps(value, OneOf(kWildFloats)); }
    std::size_t EnterList(std::size_t size) override {
        Perhaps(size, chance_() % (2 * size + 3));
        return FieldList::EnterList(size);
    }

    template <class T, std::size_t N>
    T OneOf(const T (&choices)[N]) {
        return choices[chance_() % N];
    }

    void Perhaps(auto& value, auto wild) {
        if (chance_() % one_field_in_ == 0) {
            value = wild;
            damage += fmt::format(" {}={}", Path(), wild);
        }
    }

    std::mt19937_64 chance_;
    int one_field_in_;
};

}  // namespace

std::string DamageRecord(eStageID stage, std::uint64_t seed) {
    const engine::Owned<SaveData::FldStgData> record = SaveData::SaveDataManager::GetFldStgData(stage);
    Vandal vandal(seed);
    record->Fields(vandal);
    SaveData::SaveDataManager::SetFldStgData(record.get());
    SaveData::SaveDataManager::Save();
    return vandal.damage;
}

}  // namespace driver
