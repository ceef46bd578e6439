/*
 * Walks through one area per test: loads it, opens its barriers, arrives at its first source and
 * goes on from goal to goal without loading again in between.
 */
#include "tests/areas/area_test.h"

namespace {

namespace RsrcScene = kvatRsrc::RsrcScene;

class AreaWalkTest : public AreaTest, public testing::WithParamInterface<RsrcScene::eID> {};

TEST_P(AreaWalkTest, SheComesFromThingToThingAndTheCatComesAlong) {
    Load(GetParam());
    if (loaded->Sources().empty()) {
        GTEST_SKIP() << "a room that is entered in its own way, or never";
    }
    loaded->OpenBarriers();
    const Vector3 start = loaded->Sources().front();
    auto goals = loaded->Goals();
    std::erase_if(goals, [&](const auto& goal) {
        return !goal.name.starts_with("where she") || !loaded->WayLength(start, goal.place);
    });

    Arrive(start);
    // The step is a sixth of the number of goals, but at least 1 so that the loop moves on: 5
    // goals are all visited, 20 go by threes and make 7 stops.
    for (std::size_t i = 0; i < goals.size(); i += std::max<std::size_t>(goals.size() / 6, 1)) {
        SCOPED_TRACE(goals[i].name);
        WalkTo(goals[i].place);
    }
}

std::vector<RsrcScene::eID> Areas() {
    std::vector<RsrcScene::eID> areas;
    for (const engine::EnumName& scene : engine::TypeOf<RsrcScene::eID>().names) {
        if (scene.name.starts_with("scn03") && !scene.name.ends_with("map")) {
            areas.push_back(static_cast<RsrcScene::eID>(scene.value));
        }
    }
    return areas;
}

INSTANTIATE_TEST_SUITE_P(All, AreaWalkTest, testing::ValuesIn(Areas()),
                         [](const auto& info) { return std::string(engine::NameOf(info.param)); });

}  // namespace
