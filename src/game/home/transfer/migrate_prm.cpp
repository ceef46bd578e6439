/*
 * Turns a player's collection into a text of 40 characters and back. Writing lays the values out
 * as bits, adds a check byte, a marker and a keyed tag, then spells the bits as five-bit symbols
 * in an order drawn from the permutation key. Reading undoes the order, computes the check byte
 * and the tag again, and takes the values only if all agree. Both ways share the bit positions and
 * ForEachValue, so a change to either changes the format of the codes.
 */
#include "game/home/transfer/migrate_prm.h"

#include <algorithm>
#include <bitset>
#include <cstdint>
#include <string_view>
#include <utility>

#include "engine/base/digest.h"
#include "game/home/bait_bowl/bait_bowl_data_types.h"

namespace Game::Common::DataMigrate {

namespace {

// A character's index is its five-bit value, 0 to 31. I, L, O and U are missing, and small letters
// aren't found either.
constexpr std::string_view kAlphabet = "0123456789ABCDEFGHJKMNPQRSTVWXYZ";
constexpr int kSymbolBits = 5;
constexpr int kSymbols = 40;

// A code's bits. The values of the record come first; then there is this.
using Bits = std::bitset<kSymbols * kSymbolBits>;
// The values take 119 flags and 7 numbers of 4 bits, 119 + 28 = 147, so this is the first bit
// after them. A longer record would run into it.
constexpr int kFiller = 147;
constexpr int kCheckByte = 148;
constexpr int kMarker = 156;
constexpr int kTag = 160;
constexpr std::uint32_t kMarkerValue = 0b0101;

// Numbers begin with their lowest bit.
void Write(Bits& bits, int at, int width, std::uint32_t value) {
    for (int i = 0; i < width; ++i) {
        bits[at + i] = (value >> i & 1) != 0;
    }
}

std::uint32_t Read(const Bits& bits, int at, int width) {
    std::uint32_t value = 0;
    for (int i = 0; i < width; ++i) {
        value |= std::uint32_t{bits[at + i]} << i;
    }
    return value;
}

// Calls visit(value, at, width) for all values of the record, in their order.
template <class Prm, class Visit>
void ForEachValue(Prm& prm, Visit visit) {
    int at = 0;
    const auto visit_all = [&](auto& list, int width) {
        for (auto& value : list) {
            visit(value, at, width);
            at += width;
        }
    };
    visit_all(prm.isGetStampFlags, 1);
    visit_all(prm.isGetGachaFlags, 1);
    visit_all(prm.isGetCustumeFlags, 1);
    visit_all(prm.isGetDollFlags, 1);
    visit_all(prm.isRecipeOpend, 1);
    visit_all(prm.stampNums, 4);
}

std::string ToBytes(const Bits& bits, int bitLength) {
    std::string bytes;
    for (int at = 0; at < bitLength; at += 8) {
        // The last byte may be short: 148 bits make 18 full bytes and one of 4 bits.
        bytes += static_cast<char>(Read(bits, at, std::min(8, bitLength - at)));
    }
    return bytes;
}

std::uint32_t CheckByte(const Bits& bits) {
    std::uint8_t sum = 0;
    for (const char byte : ToBytes(bits, kCheckByte)) {
        sum ^= static_cast<std::uint8_t>(byte);
    }
    return sum;
}

std::uint32_t Tag(const Bits& bits, const std::string& key) {
    // Covers the check byte and the marker as well, so both must be written first. Four bytes of
    // the digest are kept, the lowest first.
    const engine::Digest digest = engine::HmacSha256(key, ToBytes(bits, kTag));
    return digest[0] | digest[1] << 8 | digest[2] << 16 | std::uint32_t{digest[3]} << 24;
}

// Where each character of a code stands among the symbols.
std::array<int, kSymbols> CreatePermutation(const std::string& key) {
    std::array<std::pair<engine::Digest, int>, kSymbols> places;
    // Sorting the hashes of key and index gives the same order for the same key, when writing and
    // when reading.
    for (int i = 0; i < kSymbols; ++i) {
        places[i] = {engine::Sha256(key + static_cast<char>(i)), i};
    }
    std::ranges::sort(places);
    std::array<int, kSymbols> permutation;
    std::ranges::transform(places, permutation.begin(), [](const auto& place) { return place.second; });
    return permutation;
}

}  // namespace

std::string MigratePrm::CreatePrmText(const TransferKeys& keys) const {
    Bits bits;
    ForEachValue(*this, [&](int value, int at, int width) { Write(bits, at, width, value); });
    bits[kFiller] = true;
    Write(bits, kCheckByte, 8, CheckByte(bits));
    Write(bits, kMarker, 4, kMarkerValue);
    Write(bits, kTag, 32, Tag(bits, keys.authentication));

    std::string text;
    for (const int symbol : CreatePermutation(keys.permutation)) {
        text += kAlphabet[Read(bits, symbol * kSymbolBits, kSymbolBits)];
    }
    return text;
}

std::optional<MigratePrm> MigratePrm::CreateFromPrmText(const std::string& prmText, const TransferKeys& keys) {
    // Bytes will do: a longer character isn't in the alphabet.
    if (prmText.size() != kSymbols) {
        return std::nullopt;
    }
    Bits bits;
    const std::array<int, kSymbols> permutation = CreatePermutation(keys.permutation);
    for (int i = 0; i < kSymbols; ++i) {
        const std::size_t value = kAlphabet.find(prmText[i]);
        if (value == std::string_view::npos) {
            return std::nullopt;
        }
        // Symbol permutation[i] was written as character i, so character i goes back to that
        // place.
        Write(bits, permutation[i] * kSymbolBits, kSymbolBits, static_cast<std::uint32_t>(value));
    }
    if (Read(bits, kCheckByte, 8) != CheckByte(bits) || Read(bits, kMarker, 4) != kMarkerValue ||
        Read(bits, kTag, 32) != Tag(bits, keys.authentication)) {
        return std::nullopt;
    }

    MigratePrm prm;
    ForEachValue(prm, [&](auto& value, int at, int width) { value = Read(bits, at, width); });
    // Four bits can hold up to 15, so a number above STAMP_MAX could still be read here.
    const bool is_possible = std::ranges::max(prm.stampNums) <= Popup::BaitBowlData::STAMP_MAX;
    return is_possible ? std::optional(prm) : std::nullopt;
}

}  // namespace Game::Common::DataMigrate
