#pragma once

#include <memory>
#include <vector>

#include "engine/base/enum_key.h"
#include "game/unlocks/achievement_provider.h"

namespace Achievement {

struct ProviderOfKind {
    const engine::EnumType* type;  // of the ids
    std::unique_ptr<IAchievementProvider> provider;
};

// One for each kind of things that can be locked, in the order in which they are asked. They lie in the rooms of those
// things, so the list stands in boot/, which may know everybody.
std::vector<ProviderOfKind> MakeProviders();

}  // namespace Achievement
