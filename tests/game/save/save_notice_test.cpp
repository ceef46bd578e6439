#include "game/save/save_notice.h"

#include <fstream>

#include "engine/scene/scene.h"
#include "engine/storage/store.h"
#include "engine/ui/text.h"
#include "tests/support/run_test.h"
#include "tests/support/temporary_folder.h"

namespace {

using engine::TakeReportedErrors;
using testing::AllOf;
using testing::HasSubstr;
using testing::SizeIs;

constexpr int kMinute = 61 * 30;  // and a little

class SaveNoticeTest : public engine::RunTest {
protected:
    SaveNoticeTest() {
        engine::storage::SetFolder(folder_.path());
        SaveNotice::Create();
    }

    static std::string Shown() {
        const engine::SceneObject* strip = engine::world::FindActiveObject("strip");
        return strip != nullptr ? strip->GetBelow<engine::ui::Text>("text")->text : "";
    }

    TemporaryFolder folder_;
};

TEST_F(SaveNoticeTest, StandsAsLongAsNothingCanBeStoredAndComesAgain) {
    const std::filesystem::path obstacle = folder_ / "save.json.new";
    for (const char* time : {"first", "second"}) {
        SCOPED_TRACE(time);
        std::filesystem::create_directory(obstacle);
        engine::storage::Set("a", time);
        EXPECT_FALSE(engine::storage::Flush());
        Step(kMinute);
        EXPECT_THAT(Shown(), HasSubstr("SaveFailed"));
        EXPECT_THAT(TakeReportedErrors(), SizeIs(1));
        std::filesystem::remove(obstacle);
        Step(200);
        EXPECT_EQ(Shown(), "");
    }
}

TEST_F(SaveNoticeTest, ASaveThatCannotBeReadIsToldForTheWholeRun) {
    std::filesystem::create_directory(folder_ / "save.json");
    engine::storage::Get("a");
    Step(kMinute);
    EXPECT_THAT(Shown(), HasSubstr("SaveUnreadable"));
    EXPECT_THAT(TakeReportedErrors(), SizeIs(1));
}

TEST_F(SaveNoticeTest, ASaveThatHasMadeWayIsToldForTheWholeRun) {
    engine::storage::Get("a");
    std::ofstream(folder_ / "save.json") << "{";
    EXPECT_TRUE(engine::storage::Flush());
    Step(kMinute);
    EXPECT_THAT(Shown(), AllOf(HasSubstr("SaveSecond"), HasSubstr("save.json.second")));
    EXPECT_THAT(TakeReportedErrors(), SizeIs(1));
}

TEST_F(SaveNoticeTest, ADamagedSaveIsToldWithTheNameOfTheKeptFile) {
    std::ofstream(folder_ / "save.json") << "{";
    engine::storage::Get("a");
    engine::storage::KeepDamaged("Medals", "{");
    Step(1);
    EXPECT_THAT(Shown(), AllOf(HasSubstr("SaveDamaged"), HasSubstr("save.json.damaged")));
    Step(kMinute);
    EXPECT_THAT(Shown(), HasSubstr("Medals.damaged"));
    Step(kMinute);
    EXPECT_EQ(Shown(), "");
    EXPECT_THAT(TakeReportedErrors(), SizeIs(2));
}

}  // namespace
