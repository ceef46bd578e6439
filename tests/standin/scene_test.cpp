#include <fstream>

#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/timeline_data.h"
#include "engine/scene/scene.h"
#include "engine/timeline/timeline_player.h"
#include "game/system/timeline/timeline_markers.h"
#include "standin/standin.h"
#include "tests/support/run_test.h"
#include "tests/support/temporary_folder.h"

namespace standin {
namespace {

using engine::SceneObject;
using engine::Vector3;

constexpr auto kScene = kvatRsrc::RsrcScene::eID::scn0302redbgr;
constexpr auto kTimeline = kvatRsrc::RsrcHieTimeline::eID::scn_03_02_red_bgr_tl_03_02_que_bgr_01_06_moya_tut;

struct Listener : engine::Component {
    std::vector<std::string> heard;

    void OnTimelineMarker(engine::TimelinePlayer&, const engine::TimelineMarker& marker) override {
        if (const auto* event = dynamic_cast<const CallBackEventControl::CallBackEventMarker*>(&marker)) {
            heard.push_back(event->stringPrm);
        }
    }
};

class SceneTest : public engine::RunTest {
protected:
    SceneObject& Make(const char* layout) {
        std::ofstream(folder_ / "area.layout") << layout;
        const auto source = MakeStandinSource(folder_.path());
        auto content = source->MakeScene(source->Locate(GetGuid(kScene)).front());
        engine::Scene* scene = engine::world::OpenScene("area");
        scene->Adopt(std::move(content.roots));
        return *scene->Roots().front();
    }

    TemporaryFolder folder_;
};

TEST_F(SceneTest, ALayoutMovesThingsWithTheirActorsAndTellsWhatTimelinesDo) {
    SceneObject& root = Make(R"(
opens               length = 0.5
    + Curve         path = "", property = PositionY, keys = [0 0, 0.5 3]
scn_03_02_red_bgr
    obj_moy_bgr         local = 4 0 1
    tl_03_02_que_bgr_01_06_moya_tut
        + Timeline                      length = 1.5
        + Clip                          on = prf_03_02_obj_moy_bgr, clip = opens, start = 0.5
        + Event                         time = 1.2, text = "open"
)");
    const SceneObject* cloud = root.FindBelow("prf_03_02_obj_moy_bgr");
    const Vector3 place = cloud->transform().Position();
    EXPECT_EQ(cloud->transform().LocalPosition(), Vector3(4, 0, 1));
    for (const auto& pose : *kvatRsrc::RsrcTimelineData::GetStartData(kTimeline)) {
        if (pose.m_eType == kvatRsrc::RsrcTimelineData::eTYPE::GIRL) {
            EXPECT_LT(engine::Distance(pose.m_Position, place), 1.0f);
        }
    }

    SceneObject* timeline = root.FindBelow("tl_03_02_que_bgr_01_06_moya_tut");
    auto* listener = timeline->Add<Listener>();
    timeline->Get<engine::TimelinePlayer>()->Play();
    Step(30);
    EXPECT_THAT(listener->heard, testing::IsEmpty());
    Step(20);
    EXPECT_THAT(listener->heard, testing::ElementsAre("open"));
    EXPECT_FLOAT_EQ(cloud->transform().LocalPosition().y, 3.0f);
}

}  // namespace
}  // namespace standin
