#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <limits>
#include <thread>

#include "engine/storage/json.h"
#include "engine/storage/store.h"
#include "tests/support/run_test.h"
#include "tests/support/temporary_folder.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::SizeIs;

class StoreTest : public RunTest {
protected:
    StoreTest() { storage::SetFolder(folder.path()); }

    void WriteFile(const std::string& name, const std::string& text) { std::ofstream(folder / name) << text; }
    std::string ReadFile(const std::string& name) {
        std::ifstream file(folder / name);
        return {std::istreambuf_iterator<char>(file), {}};
    }

    TemporaryFolder folder;
};

TEST_F(StoreTest, KeepsWhatWasFlushed) {
    storage::Set("a", "{\"x\":1}\n");
    storage::Set("b", "ねこ \"\\");
    EXPECT_TRUE(storage::Flush());
    storage::Set("a", "never flushed");

    storage::SetFolder(folder.path());
    EXPECT_EQ(storage::Get("a"), "{\"x\":1}\n");
    EXPECT_EQ(storage::Get("b"), "ねこ \"\\");
    EXPECT_EQ(storage::Get("c"), std::nullopt);
}

TEST_F(StoreTest, ADamagedStoreIsReportedAndKeptBeside) {
    const std::string damaged[] = {
        "{\"format\":1,\"entries\":[{\"key\":\"a\"",
        "",
        "[]",
        "{}",
        R"({"format":1,"entrees":[]})",
        R"({"format":1,"entries":[{"key":"a","valve":"1"}]})",
        R"({"format":1,"entries":[{"key":"a","value":"1"},7]})",
        R"({"format":1,"deep":)" + std::string(100000, '[') + std::string(100000, ']') + R"(,"entries":[]})"};
    for (const std::string& text : damaged) {
        WriteFile("save.json", text);
        storage::SetFolder(folder.path());
        EXPECT_EQ(storage::Get("a"), std::nullopt);
        EXPECT_THAT(TakeReportedErrors(), ElementsAre(HasSubstr("save.json is damaged")));
        storage::Set("a", "new");
        EXPECT_TRUE(storage::Flush());
    }
    EXPECT_EQ(ReadFile("save.json.damaged"), damaged[0]);
    EXPECT_EQ(ReadFile("save.json.damaged-4"), damaged[3]);
}

TEST_F(StoreTest, ADamagedTextIsKeptOnce) {
    for (const char* text : {"{one", "{one", "{two", "{one"}) {
        storage::KeepDamaged("Medals", text);
    }
    EXPECT_THAT(TakeReportedErrors(), SizeIs(4));
    EXPECT_EQ(ReadFile("Medals.damaged-2"), "{two");
    EXPECT_FALSE(std::filesystem::exists(folder / "Medals.damaged-3"));
}

TEST_F(StoreTest, AFolderServesOneGameAtATime) {
    const auto second_game_gets_in = [this] {
        const pid_t second = ::fork();
        if (second == 0) {
            storage::SetFolder(folder.path());
            ::_exit(storage::LockFolder() ? 0 : 1);
        }
        int status = -1;
        ::waitpid(second, &status, 0);
        return status == 0;
    };
    ASSERT_TRUE(storage::LockFolder());
    EXPECT_FALSE(second_game_gets_in());
    storage::SetFolder({});
    EXPECT_TRUE(second_game_gets_in());
}

TEST_F(StoreTest, AStoreThatCannotBeReadIsNeverReplaced) {
    std::filesystem::create_directory(folder / "save.json");  // opens, but doesn't read
    storage::SetFolder(folder.path());
    storage::Set("a", "new");
    EXPECT_FALSE(storage::Flush());
    EXPECT_TRUE(std::filesystem::is_directory(folder / "save.json"));
    EXPECT_THAT(TakeReportedErrors(), ElementsAre(HasSubstr("Nothing will be saved")));
}

TEST_F(StoreTest, ADiskThatWasGoneForAWhileIsWrittenAgain) {
    const std::filesystem::path disk = folder / "disk";
    storage::SetFolder(disk);
    storage::Set("a", "before");
    EXPECT_TRUE(storage::Flush());

    std::filesystem::rename(disk, folder / "pulled out");
    WriteFile("disk", "");  // nothing can be opened below
    storage::Set("a", "after");
    EXPECT_FALSE(storage::Flush());
    std::filesystem::remove(disk);
    std::filesystem::rename(folder / "pulled out", disk);

    EXPECT_TRUE(storage::Flush());
    EXPECT_THAT(ReadFile("disk/save.json"), HasSubstr("after"));
    EXPECT_EQ(storage::SecondFile(), "");
    EXPECT_THAT(TakeReportedErrors(), SizeIs(1));
}

// The link's disk comes late, and has a store of its own.
TEST_F(StoreTest, MakesWayForAStoreThatComesIntoItsPlace) {
    std::filesystem::create_symlink("link.json", folder / "save.json");
    std::filesystem::create_symlink("disk/save.json", folder / "link.json");
    const auto flush = [this](const char* value) {
        storage::Set("a", value);
        EXPECT_TRUE(storage::Flush());
        const std::filesystem::path second = storage::SecondFile();
        return second.empty() ? "none" : second.lexically_relative(folder.path()).string();
    };
    storage::SetFolder(folder.path());
    for (const char* value : {"first", "own text replaced"}) {
        EXPECT_EQ(flush(value), "none");
        EXPECT_THAT(ReadFile("disk/save.json"), HasSubstr(value));
    }

    WriteFile("save.json", "another");
    WriteFile("disk/save.json.second", "of an earlier run");
    for (const char* value : {"played on", "and on"}) {
        EXPECT_EQ(flush(value), "disk/save.json.second-2");
        EXPECT_THAT(ReadFile("disk/save.json.second-2"), HasSubstr(value));
    }
    EXPECT_EQ(ReadFile("disk/save.json"), "another");
    EXPECT_EQ(ReadFile("disk/save.json.second"), "of an earlier run");
    EXPECT_THAT(TakeReportedErrors(), ElementsAre(HasSubstr("save.json.second-2")));
}

TEST_F(StoreTest, WhatTheDiskRefusesIsTriedAgain) {
    const std::filesystem::path obstacle = folder / "save.json.new";
    for (const char* value : {"while it runs", "at its end"}) {
        std::filesystem::create_directory(obstacle);
        storage::Set("a", value);
        EXPECT_FALSE(storage::Flush());
        Step(150);
        EXPECT_THAT(TakeReportedErrors(), SizeIs(1));
        std::filesystem::remove(obstacle);
        value == std::string("at its end") ? run_.reset() : Step(150);
        EXPECT_THAT(ReadFile("save.json"), HasSubstr(value));
    }
}

// Every value of one flush is the same, so a mixture of two flushes would show.
TEST_F(StoreTest, SurvivesBeingKilledInTheMiddleOfAThousandFlushes) {
    constexpr int kEntries = 33;
    int last_seen = 0;
    for (int round = 0; round < 12; ++round) {
        int progress[2];  // a byte for every flush
        ASSERT_EQ(::pipe(progress), 0);
        const pid_t writer = ::fork();
        ASSERT_GE(writer, 0);
        if (writer == 0) {
            for (int flush = last_seen + 1; flush <= last_seen + 1000; ++flush) {
                for (int i = 0; i < kEntries; ++i) {
                    storage::Set("key" + std::to_string(i), std::to_string(flush) + std::string(2000, '.'));
                }
                if (!storage::Flush() || ::write(progress[1], "", 1) != 1) {
                    ::_exit(1);
                }
            }
            ::_exit(0);
        }
        char byte = 0;
        for (int flush = 0; flush <= round; ++flush) {
            ASSERT_EQ(::read(progress[0], &byte, 1), 1);
        }
        std::this_thread::sleep_for(std::chrono::microseconds(110 * round));
        ::kill(writer, SIGKILL);
        ::waitpid(writer, nullptr, 0);
        ::close(progress[0]);
        ::close(progress[1]);

        storage::SetFolder(folder.path());
        const std::string first = storage::Get("key0").value_or("0");
        for (int i = 1; i < kEntries; ++i) {
            ASSERT_EQ(storage::Get("key" + std::to_string(i)).value_or("0"), first);
        }
        EXPECT_GT(std::stoi(first), last_seen);
        last_seen = std::stoi(first);
    }
}

enum class eKind { None = -1, First, Second };

struct Base {
    int _Number = 7;
    void Fields(FieldVisitor& visit) { visit("_Number", _Number); }
};

struct Inner {
    bool Flag = false;
    std::vector<eKind> Kinds;
    void Fields(FieldVisitor& visit) {
        visit("Flag", Flag);
        visit("Kinds", Kinds);
    }
};

struct Sample : Base {
    std::int64_t m_Time = 0;
    float m_Volume = 0.8f;
    std::string m_Text;
    Vector3 m_Position;
    Quaternion m_Rotation{0, 0, 0, 0};
    std::array<bool, 3> m_Flags{true, true, true};
    std::vector<Inner> m_List;
    void Fields(FieldVisitor& visit) {
        Base::Fields(visit);
        visit("m_Time", m_Time);
        visit("m_Volume", m_Volume);
        visit("m_Text", m_Text);
        visit("m_Position", m_Position);
        visit("m_Rotation", m_Rotation);
        visit("m_Flags", m_Flags);
        visit("m_List", m_List);
    }
};

TEST(JsonTest, WritesRecordsInOneLineInTheOrderOfTheirMembers) {
    Sample sample;
    sample.m_Time = std::numeric_limits<std::int64_t>::max();
    sample.m_Text = "a\"b\n";
    sample.m_Position = {0.1f, -2.0f, 1e-7f};
    sample.m_List = {{true, {eKind::None, eKind::Second}}, {}};
    const std::string text = ToJson(sample);
    EXPECT_EQ(text, R"({"_Number":7,"m_Time":9223372036854775807,"m_Volume":0.8,"m_Text":"a\"b\n",)"
                    R"("m_Position":{"x":0.1,"y":-2.0,"z":1e-07},"m_Rotation":{"x":0.0,"y":0.0,"z":0.0,"w":0.0},)"
                    R"("m_Flags":[true,true,true],"m_List":[{"Flag":true,"Kinds":[-1,1]},{"Flag":false,"Kinds":[]}]})");

    Sample read;
    EXPECT_EQ(FromJson(text + "\n", read), JsonResult::Read);
    EXPECT_EQ(ToJson(read), text);
    EXPECT_EQ(read.m_Position.z, 1e-7f);
}

TEST(JsonTest, ReadingKeepsWhatTheTextLacksOrGarbles) {
    Sample sample;
    sample.m_Text = "kept";
    sample.m_List.resize(2);
    EXPECT_EQ(FromJson(R"({"unknown":{"x":[1]},"_Number":99999999999,"m_Text":5,"m_Time":18446744073709551615,)"
                       R"("m_Volume":1,"m_Position":[1],"m_Flags":[false,"x",false,false,false]})",
                       sample),
              JsonResult::Read);
    EXPECT_EQ(sample._Number, 7);
    EXPECT_EQ(sample.m_Text, "kept");
    EXPECT_EQ(sample.m_Time, 0);
    EXPECT_EQ(sample.m_Volume, 1.0f);
    EXPECT_THAT(sample.m_Flags, ElementsAre(false, true, false));
    EXPECT_THAT(sample.m_List, SizeIs(2));

    EXPECT_EQ(FromJson("\n", sample), JsonResult::Empty);
    EXPECT_EQ(FromJson("{\"m_Text\":\"cut", sample), JsonResult::Invalid);
    EXPECT_EQ(FromJson("7", sample), JsonResult::Invalid);
    EXPECT_EQ(sample.m_Text, "kept");
}

}  // namespace
}  // namespace engine
