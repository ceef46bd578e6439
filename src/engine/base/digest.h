#pragma once

#include <array>
#include <cstdint>
#include <string_view>

namespace engine {

using Digest = std::array<std::uint8_t, 32>;

Digest Sha256(std::string_view bytes);
Digest HmacSha256(std::string_view key, std::string_view bytes);

}  // namespace engine
