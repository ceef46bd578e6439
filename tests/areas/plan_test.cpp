#include <fstream>
#include <sstream>

#include "catalogue/catalogue.h"
#include "catalogue/rsrc_scene.h"
#include "engine/base/log.h"
#include "engine/physics3d/character_body.h"
#include "engine/physics3d/trigger_volume.h"
#include "tests/areas/area_test.h"
#include "tests/standin_check/ground_checks.h"
#include "tests/support/temporary_folder.h"

namespace {

using testing::Contains;
using testing::HasSubstr;
using testing::IsEmpty;

// harbour.layout, perhaps with one change.
class PlanTest : public AreaTest {
protected:
    void LoadHarbour(std::string_view piece = "", std::string_view instead = "") {
        std::string text = (std::ostringstream() << std::ifstream("tests/areas/harbour.layout").rdbuf()).str();
        std::ofstream(folder_ / "harbour.layout") << text.replace(text.find(piece), piece.size(), instead);
        std::filesystem::copy("data/standin/kit", folder_ / "kit");
        std::filesystem::copy("data/standin/drawings", folder_ / "drawings");
        Load(kvatRsrc::RsrcScene::eID::scn0328yngven, folder_.path());
    }

    SceneObject& Object(std::string_view name) { return loaded->object(loaded->plan().Find(name)); }
    Vector3 At(float right, float away) { return loaded->plan().InWorld({{right, away}, 2}); }
    std::string PlaceOf(std::string_view name) { return loaded->Written(Object(name).transform().Position()); }

    std::vector<std::string> TouchedByHer() {
        std::vector<std::string> names;
        for (const auto& collider : girl->object().GetInTree<engine::TriggerVolume>()->Inside()) {
            names.push_back(collider->ObjectName());
        }
        return names;
    }

private:
    TemporaryFolder folder_;
};

TEST(SceneRowsTest, WhatAnAreaGotLaterIsFoundToo) {
    constexpr std::int32_t kScenes[] = {0, 1, 1, 2, 1};
    const kvatRsrc::Catalogue catalogue{.ids = {}, .scenes = kScenes};
    EXPECT_THAT(standin::RowsOf(catalogue, kvatRsrc::RsrcScene::eID{1}), testing::ElementsAre(1, 2, 4));
}

TEST_F(PlanTest, LinesPutListedObjectsAnywhereAndTheRestFollows) {
    LoadHarbour();
    EXPECT_EQ(loaded->root().transform().Position(), Vector3(10, 2, -20));
    EXPECT_EQ(PlaceOf("ven_lever"), "-5.5 3.5 1.2");
    EXPECT_EQ(PlaceOf("ven_lever/FiledObjectApproachPoint"), "-5.5 2.8 1.2");
    EXPECT_EQ(PlaceOf("obj_pce_A"), "-5.5 0.3 0.8");
    EXPECT_EQ(Object("obj_pce_A").Parent()->name(), "obj");
    EXPECT_EQ(PlaceOf("ApStart_Girl_A"), "-6.8 -3.0 0.0");
    EXPECT_THAT(Object("act_ven_gndl").GetAllInTree<engine::Collider>(), IsEmpty());
    EXPECT_THAT(standin_check::CheckGround(*loaded), IsEmpty());
}

TEST_F(PlanTest, SheWalksUpStairsAndDownRampsAndHearsWhatSheWalksOn) {
    LoadHarbour("look = rug", "look = rug, kind = rug");
    Arrive(At(-8.0f, -1.5f));
    WalkTo(Object("ven_lever/FiledObjectApproachPoint").transform().Position());
    EXPECT_NEAR(loaded->InPlan(girl->GetPosition()).y, 1.2f, 0.1f);
    EXPECT_THAT(TouchedByHer(), Contains("prf_FieldObjectColliderSensor"));

    WalkTo(At(-0.6f, 3.5f));
    EXPECT_THAT(TouchedByHer(), Contains("prf_FieldObjectColliderMapFloor_def"));
    WalkTo(At(-4.5f, -3.0f));
    EXPECT_THAT(TouchedByHer(), Contains("prf_FieldObjectColliderMapFloor_rug"));
    EXPECT_THAT(TouchedByHer(), testing::Not(Contains("prf_FieldObjectColliderMapFloor_def")));
}

// Steering moves her body without asking for a way.
TEST_F(PlanTest, EdgesAndBarriersHoldHerBody) {
    LoadHarbour();
    Arrive(At(0.0f, 0.0f));
    auto* body = girl->object().Get<engine::CharacterBody>();
    for (const Vector3& start : {At(-3.0f, 0.0f), At(-6.5f, 3.0f), At(-8.0f, 0.5f), At(5.5f, 0.0f), At(6.0f, -4.4f)}) {
        for (float turn = 0.0f; turn < 360.0f; turn += 22.5f) {
            girl->SetPostion(start, false, true);
            for (int step = 0; step < 60; ++step) {
                body->MoveAtSpeed(engine::Quaternion::Euler(0.0f, turn, 0.0f) * Vector3::kForward * 6.0f);
            }
            const Vector3 end = girl->object().transform().Position();
            EXPECT_TRUE(loaded->WayLength(start, engine::navigation::NearestGround(end, 0.4f).value_or(end)))
                << "from " << loaded->Written(start) << " to " << loaded->Written(end);
        }
    }
}

TEST_F(PlanTest, AWayOpensWithItsBridgeAndWithAGatesLeaves) {
    LoadHarbour();
    Object("ven_brg_D_1").SetActive(true);
    EXPECT_FALSE(loaded->CanBeReached(At(5.5f, 0.0f)));
    Object("col_ven_brg_D").SetActive(false);
    EXPECT_TRUE(loaded->CanBeReached(At(5.5f, 0.0f)));
    EXPECT_FALSE(loaded->CanBeReached(At(5.5f, 2.3f)));

    Object("ven_gate/wing").transform().SetLocalEulerAngles({0.0f, -90.0f, 0.0f});
    Object("ven_gate/leaf_r").transform().SetLocalEulerAngles({0.0f, 270.0f, 0.0f});
    Arrive(At(-3.0f, 0.0f));
    WalkTo(At(5.5f, 2.3f));
}

struct Mistake {
    const char* name;
    const char* piece;
    const char* instead;
    const char* told;
};

class PlanMistakeTest : public PlanTest, public testing::WithParamInterface<Mistake> {};

TEST_P(PlanMistakeTest, IsTold) {
    LoadHarbour(GetParam().piece, GetParam().instead);
    std::vector<std::string> told = engine::TakeReportedErrors();
    std::ranges::copy(standin_check::CheckGround(*loaded), std::back_inserter(told));
    EXPECT_THAT(told, Contains(HasSubstr(GetParam().told)));
}

const Mistake kMistakes[] = {
    {"GapBesideAGate", "to = 4.4 1.5", "to = 3.3 1.5", "she can walk round prf_03_28_act_ven_gate"},
    {"MissingBridgeBarredAtOneEnd", "at = 1.5 0, size = 3.2 2", "at = -0.2 -1, to = -0.2 1", "she can fall off at 3.0"},
    {"BarrierThatCutsNothingOff", "bars = yes", "bars = ven_telescope, scale = 0.2", "can be reached past"},
    {"IslandWithoutLanding", "landing             at = 5.5 -4.4", "", "obj_dol_ven can't be reached"},
    {"StandInTheWater", "at = 5.6 -3.6", "at = 5.6 -4.9", "obj_dol_ven is off the ground"},
    {"ThingBehindAWall", "    boat ", "    wall at = -2 -0.8\n    boat ", "hides prf_03_28_act_ven_swh_D_1"},
    {"StartOnAWarp", "    boat ", "    ApStart_Girl_A at = -7.6 -3\n    boat ", "touches prf_03_28_ApWarp_ven_A"},
    {"SteepStairs", "at = -8 -0.5", "at = -8 1", "harbour.layout:8: nobody can walk up"},
    {"UnknownName", "ven_lever ", "ven_levre ", "is called 'ven_levre'"},
    {"NameOfTwo", "ven_swh_D_1 ", "D_1 ", "'D_1' may be"},
    {"UnknownSetting", "turn = 30", "trun = 30", "'boat' has no 'trun'"},
};
INSTANTIATE_TEST_SUITE_P(All, PlanMistakeTest, testing::ValuesIn(kMistakes),
                         [](const auto& info) { return info.param.name; });

}  // namespace
