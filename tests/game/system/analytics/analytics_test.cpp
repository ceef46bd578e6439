/*
 * Checks which combinations of event, parameter and word the analytics layer lets through. Events
 * go in through AnalyticsEvent and come out as names in the recorded service, where Take collects
 * them. CountWords asks CheckEvent directly instead, trying the whole word enum against one
 * parameter, so a table of totals can pin down the rules without listing the words.
 */
#include "game/system/analytics/analytics_base.h"

#include <fmt/format.h>

#include "engine/device/recorded_services.h"
#include "tests/support/run_test.h"

using Analytics::AnalyticsBase::AnalyticsEvent;
using Analytics::AnalyticsBase::AnalyticsID;
using FldStg::Hint::HintDataTbl::eHINT;
using Id = Analytics::AnalyticsBase::ParameterID;
using Word = Analytics::AnalyticsBase::ParameterWordID;
using testing::ElementsAre;

namespace {

class AnalyticsTest : public engine::RunTest {
protected:
    using Logged = engine::RecordedAnalytics::LoggedEvent;

    // Empties the record as it reads it, so a second call sees just what was logged since the
    // first.
    std::vector<Logged> Take() { return std::exchange(engine::recorded_services::Analytics().events, {}); }
    // How many words the parameter takes with its event, without those of steps that a world's hints got later.
    static int CountWords(AnalyticsID event, Id parameter) {
        // The world is the text after the last underscore: viewhint_st_9 gives "9", and with the
        // word A_5_0 the hint looked up is ST9_PIECE_A_5_0. A name without an underscore, such as
        // box, is kept whole because npos + 1 is 0; no hint is then found and the word is counted
        // by CheckEvent alone.
        const std::string_view name = engine::NameOf(parameter);
        const std::string_view world = name.substr(name.rfind('_') + 1);
        int count = 0;
        for (const engine::EnumName& word : engine::TypeOf<Word>().names) {
            const auto step = engine::ValueOf<eHINT>(fmt::format("ST{}_PIECE_{}", world, word.name));
            // Relies on the order of the hint enum: whatever stands after ST11_PIECE_D_1_0 is left
            // out of the totals.
            const bool came_later = step && *step > eHINT::ST11_PIECE_D_1_0;
            count +=
                !came_later && Analytics::AnalyticsBase::CheckEvent(event, parameter, static_cast<Word>(word.value));
        }
        return count;
    }
};

}  // namespace

TEST_F(AnalyticsTest, OnlyWhatBelongsTogetherIsSent) {
    AnalyticsEvent(AnalyticsID::go_background);
    AnalyticsEvent(AnalyticsID::stageclear, Id::firstclear_time, Word::ST3_40_50);
    AnalyticsEvent(AnalyticsID::view_hint, Id::viewhint_st_9, Word::A_5_0);
    AnalyticsEvent(AnalyticsID::friendship, {{Id::chara1, Word::Red_3}, {Id::chara2, Word::Dog_1}});
    EXPECT_THAT(Take(),
                ElementsAre(Logged{"go_background", {}}, Logged{"stageclear", {{"firstclear_time", "ST3_40_50"}}},
                            Logged{"view_hint", {{"viewhint_st_9", "A_5_0"}}},
                            Logged{"friendship", {{"chara1", "Red_3"}, {"chara2", "Dog_1"}}}));

    // Near misses of the calls above: no event, a word that is not a clear time, a hint step that
    // world 9 lacks, an answer parameter with the hint event, and a second character that chara2
    // does not accept. In the last, chara1 is valid by itself, so one bad pair drops the whole
    // event.
    AnalyticsEvent(AnalyticsID::None);
    AnalyticsEvent(AnalyticsID::stageclear, Id::firstclear_time, Word::ST3);
    AnalyticsEvent(AnalyticsID::view_hint, Id::viewhint_st_9, Word::B_1_0);
    AnalyticsEvent(AnalyticsID::view_hint, Id::viewanswer_st_9, Word::A_5_0);
    AnalyticsEvent(AnalyticsID::friendship, {{Id::chara1, Word::Red_3}, {Id::chara2, Word::Red_3}});
    EXPECT_THAT(Take(), testing::IsEmpty());
}

TEST_F(AnalyticsTest, EachParameterHasItsWords) {
    using enum AnalyticsID;
    // A word that is added to or taken from a parameter changes its total here. Id::hint stands
    // twice, with 22 words and with 0, because the event decides as well as the parameter.
    const struct {
        AnalyticsID event;
        Id parameter;
        int words;
    } kTable[] = {
        {stageplay, Id::totalplay_stage, 12},
        {stageclear, Id::firstclear_time, 72},
        {stageprog, Id::stageprog_st_0, 4},
        {stageprog, Id::stageprog_st_1, 31},
        {view_hint, Id::viewhint_st_7, 56},
        {view_answer, Id::viewanswer_st_9, 5},
        {view_hint, Id::viewhint_st_11, 51},
        {open_box, Id::box, 38},
        {friendship, Id::chara1, 50},
        {friendship, Id::chara2, 20},
        {hit_item, Id::costume, 20},
        {hit_item, Id::stamp, 46},
        {view_hint_answer_total, Id::hint, 22},
        {go_background, Id::hint, 0},
    };
    for (const auto& row : kTable) {
        EXPECT_EQ(CountWords(row.event, row.parameter), row.words) << engine::NameOf(row.parameter);
    }
}

TEST_F(AnalyticsTest, HintsHaveWordsButNotTheirStarts) {
    using Analytics::AnalyticsBase::AnalyticsHintData;
    // The world is dropped from the word: ST3_PIECE_A_3_7 becomes A_3_7. A step ending in 0_0 is a
    // start and has no word.
    EXPECT_EQ(AnalyticsHintData(eHINT::ST3_PIECE_A_3_7), Word::A_3_7);
    EXPECT_EQ(AnalyticsHintData(eHINT::ST1_PIECE_A_0_0), std::nullopt);
    EXPECT_EQ(AnalyticsHintData(eHINT::NONE), std::nullopt);
}
