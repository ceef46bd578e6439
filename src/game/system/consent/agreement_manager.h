#pragma once

// What the player has agreed to.
namespace Agreement::AgreementManager {

inline void Initialize() {}

}  // namespace Agreement::AgreementManager
