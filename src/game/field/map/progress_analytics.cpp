/*
 * Compares the steps reached so far with those already noted and sends an event for each new one.
 * SetAnalyticsList has to run first, at the stage's start, so that progress from an earlier play
 * isn't reported again; SetAnalyticsData then adds to the same list.
 */
#include "game/field/map/progress_analytics.h"

#include <fmt/format.h>

#include "engine/base/lists.h"
#include "game/field/map/tutorial_steps.h"
#include "game/hints/hint_data.h"
#include "game/hints/hint_manager.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/system/analytics/analytics_base.h"

namespace FldStg::Common {

using namespace Analytics::AnalyticsBase;

namespace {

// The lessons have no hints: there the pieces count.
std::vector<ParameterWordID> ReachedWords() {
    using enum FldStgDefine::eDoorPieceID;
    constexpr std::pair<FldStgDefine::eDoorPieceID, ParameterWordID> kPieces[] = {
        {A, ParameterWordID::A}, {B, ParameterWordID::B}, {C, ParameterWordID::C}, {D, ParameterWordID::D}};

    std::vector<ParameterWordID> words;
    // The type of the progress object decides: lessons return here and never look at hints.
    if (const auto* lessons = dynamic_cast<const ILessonProgress*>(&StageProgress())) {
        for (const auto& [piece, word] : kPieces) {
            if (lessons->HasPiece(piece)) {
                words.push_back(word);
            }
        }
        return words;
    }
    for (const Hint::HintData* step : Hint::HintManager::GetStepList()) {
        // A hint without a word in the analytics list is passed over.
        if (const auto word = AnalyticsHintData(step->m_eHintID)) {
            words.push_back(*word);
        }
    }
    return words;
}

}  // namespace

void ProgressAnalytics::SetAnalyticsList() {
    m_analyticsParamWordList = ReachedWords();
}

void ProgressAnalytics::SetAnalyticsData(eStageID stage) {
    const auto parameter = engine::ValueOf<ParameterID>(fmt::format("stageprog_st_{}", StageNumber(stage)));
    // If StageNumber gives 3, the name is "stageprog_st_3"; a stage whose name isn't in the list
    // reports nothing, nor does one cleared before.
    if (!parameter || StageRecord()._ClearCnt > 0) {  // the names are a fixed list
        return;
    }
    for (const ParameterWordID word : ReachedWords()) {
        if (!engine::Contains(m_analyticsParamWordList, word)) {
            // Noted together with the event, so the next call skips it.
            m_analyticsParamWordList.push_back(word);
            AnalyticsEvent(AnalyticsID::stageprog, *parameter, word);
        }
    }
}

}  // namespace FldStg::Common
