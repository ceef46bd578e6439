#pragma once

#include "engine/base/task.h"

// The game's texts in the player's language.
namespace Localization::LocalizationManager {

inline engine::Task<> SetupAsync() {
    return {};
}

}  // namespace Localization::LocalizationManager
