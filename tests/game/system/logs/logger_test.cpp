/*
 * Drives a logger and its ring buffer to their limits: lines written before attaching or after
 * detaching are not kept, and a full buffer drops its oldest item. The clock is set by hand, so
 * the time in the expected lines is known.
 */
#include "game/system/logs/kvat_util_logger.h"

#include <fstream>

#include "engine/run/clock.h"
#include "tests/support/run_test.h"
#include "tests/support/temporary_folder.h"

using testing::ElementsAre;
using testing::EndsWith;

namespace {

class LoggerTest : public engine::RunTest {};

}  // namespace

TEST_F(LoggerTest, TheLastLinesAreKeptAndWritten) {
    // The 60 is an offset in minutes: 06:08:09 is written as 07:08:09.
    engine::clock::SetCalendar(engine::clock::ToTicks({2024, 3, 5, 6, 8, 9}), 60);
    kvatUtilLogger logger(2);
    engine::log::Write("nobody listens");
    logger.AttachLogger();
    for (const char* text : {"a", "b"}) {
        engine::log::Write(text);
    }
    engine::log::Write("x", engine::LogKind::Warning);
    logger.DetachLogger();
    engine::log::Write("nobody listens");

    EXPECT_EQ(logger.GetLastLog(), "2024/03/05 07:08:09 | [Warning] x");
    // With room for two, "a" has been pushed out and "b" is number 0. The list and the file carry
    // that number, GetLastLog does not.
    const std::string first = "   0 | 2024/03/05 07:08:09 | [Log] b";
    EXPECT_THAT(logger.GetLogList(), ElementsAre(first, EndsWith("[Warning] x")));

    const TemporaryFolder folder;
    const std::string path = folder / "log";
    logger.WriteFile(path);
    std::string line;
    std::getline(std::ifstream(path), line);
    EXPECT_EQ(line, first);
    EXPECT_THROW(logger.WriteFile(folder / "no folder/log"), std::ios_base::failure);
}

TEST_F(LoggerTest, ARingTellsWhenItWasWrittenWhileRead) {
    kvatUtilRingBuffer<int> ring(0);  // keeps one all the same
    ring.Enqueue(1);
    ring.Enqueue(2);
    // The loop must not go on to the 3 that is added while it runs. The flag then stays up until a
    // loop ends undisturbed.
    ring.ForEach([&](int item) {
        EXPECT_EQ(item, 2);
        ring.Enqueue(3);
    });
    EXPECT_TRUE(ring.CheckWarnEnumerator());
    ring.ForEach([](int item) { EXPECT_EQ(item, 3); });
    EXPECT_FALSE(ring.CheckWarnEnumerator());
}
