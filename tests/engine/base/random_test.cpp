#include "engine/base/random.h"

#include <algorithm>
#include <set>

#include "tests/support/run_test.h"

namespace engine {
namespace {

using testing::ElementsAre;

using RandomTest = RunTest;

TEST_F(RandomTest, ChanceRepeatsWithItsSeedAndReachesItsEnds) {
    const auto draw = [] {
        random::Seed(42);
        std::vector<int> numbers;
        std::generate_n(std::back_inserter(numbers), 200, [] {
            random::Identifier();
            return random::Range(-2, 2);
        });
        return numbers;
    };
    const std::vector<int> numbers = draw();
    EXPECT_EQ(numbers, draw());
    EXPECT_THAT(std::set<int>(numbers.begin(), numbers.end()), ElementsAre(-2, -1, 0, 1));

    EXPECT_EQ(random::Range(5, 5), 5);
    for (int i = 0; i < 1000; ++i) {
        const float number = random::Range(0.5f, 1.5f);
        EXPECT_TRUE(number >= 0.5f && number <= 1.5f);
    }
    EXPECT_EQ(random::Identifier().size(), 36u);
    EXPECT_NE(random::Identifier(), random::Identifier());
}

}  // namespace
}  // namespace engine
