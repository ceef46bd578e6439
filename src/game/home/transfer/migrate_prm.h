#pragma once

#include <array>
#include <optional>
#include <string>

namespace Game::Common::DataMigrate {

// Secrets that the game that writes a code shares with the one that reads it.
struct TransferKeys {
    std::string permutation;
    std::string authentication;
};

// What a player has collected, as far as a transfer code of 40 characters can carry it.
struct MigratePrm {
    std::array<bool, 27> isGetStampFlags{};    // by StampData::eID
    std::array<bool, 66> isGetGachaFlags{};    // by GiftCode
    std::array<bool, 14> isGetCustumeFlags{};  // by eCostumeID, without the first two
    std::array<bool, 5> isGetDollFlags{};      // by place in the list of DataMigrateManager
    std::array<bool, 7> isRecipeOpend{};       // by BaitBowlData::eCHARA
    std::array<int, 7> stampNums{};            // the same; 10 at most

    std::string CreatePrmText(const TransferKeys& keys) const;

    // None for a text that isn't a code, or was made with other keys.
    static std::optional<MigratePrm> CreateFromPrmText(const std::string& prmText, const TransferKeys& keys);

    friend bool operator==(const MigratePrm&, const MigratePrm&) = default;
};

}  // namespace Game::Common::DataMigrate
