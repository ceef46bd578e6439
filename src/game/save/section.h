#pragma once

#include <concepts>
#include <cstddef>
#include <string_view>
#include <vector>

#include "engine/base/fields.h"
#include "game/unlocks/achievement_types.h"

// What the sections of the saved state have in common. A section is a plain record with the key under which it
// is stored. Made by its constructor it is empty; StartUp() gives it the values of a fresh game. LoadProc()
// runs after reading: whatever the stored text held, lists are then long enough and indexes in their range. A list that
// a newer version has stored may be longer than its catalogue here, and stays so: who walks it stops at the catalogue's
// end.

namespace SaveData {

template <class T>
concept Section = engine::Record<T> && std::default_initializable<T> && requires(T& section) {
    { T::kKey } -> std::convertible_to<std::string_view>;
    section.StartUp();
};

// Lengthens a list to its catalogue: what is there stays, what is missing is made by `fresh(index)`.
template <class T, class Fresh>
void FillUpTo(std::vector<T>& list, std::size_t size, Fresh fresh) {
    list.reserve(size);
    while (list.size() < size) {
        list.push_back(fresh(static_cast<int>(list.size())));
    }
}

// The unlock status of one thing.
struct AchievementStatus {
    Achievement::eOpenStatus openStatus = Achievement::eOpenStatus::LOCK;
    bool isNotified = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("openStatus", openStatus);
        visit("isNotified", isNotified);
    }
    friend bool operator==(const AchievementStatus&, const AchievementStatus&) = default;
};

// What costumes and dolls start with: the default ones belong to the player.
inline AchievementStatus StatusOfCategory(Achievement::eUnlockCategory category) {
    const bool is_owned = category == Achievement::eUnlockCategory::Default;
    return {is_owned ? Achievement::eOpenStatus::OPEN : Achievement::eOpenStatus::LOCK, false};
}

inline AchievementStatus LockedStatus(int) {
    return {};
}

}  // namespace SaveData
