#pragma once

namespace SaveData {

// The bit of an enum value in an int that stores a set of them. Every value has one: -1 (NONE) has the last.
template <typename Enum>
constexpr int Bit(Enum kind) {
    return static_cast<int>(1u << (static_cast<unsigned>(kind) % 32));
}

}  // namespace SaveData
