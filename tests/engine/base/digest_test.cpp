#include "engine/base/digest.h"

#include <gmock/gmock.h>

#include <vector>

namespace engine {
namespace {

using testing::ElementsAre;

TEST(DigestTest, GivesThePublishedValues) {
    const auto first_bytes = [](const Digest& digest) { return std::vector<int>(digest.begin(), digest.begin() + 4); };
    EXPECT_THAT(first_bytes(Sha256("abc")), ElementsAre(0xba, 0x78, 0x16, 0xbf));
    EXPECT_THAT(first_bytes(HmacSha256("Jefe", "what do ya want for nothing?")), ElementsAre(0x5b, 0xdc, 0xc1, 0x46));
}

}  // namespace
}  // namespace engine
