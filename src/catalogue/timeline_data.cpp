/*
 * Builds a timeline's start poses when they are first asked for and keeps them for the run. Fixed
 * poses come from the table, the others from the current rule.
 */
#include "catalogue/timeline_data.h"

#include <algorithm>
#include <map>

#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/timeline_start_rows.h"
#include "engine/base/run_static.h"

namespace kvatRsrc::RsrcTimelineData {
namespace {

struct State {
    StartPoseRule rule = [](RsrcHieTimeline::eID, eTYPE) { return StartPose{}; };
    std::map<RsrcHieTimeline::eID, std::vector<StartData>> lists;  // of those that somebody has asked for
};

engine::RunStatic<State> s_state;

}  // namespace

const std::vector<StartData>* GetStartData(RsrcHieTimeline::eID eID) {
    // An empty list is stored too, so a timeline without rows is searched for only once.
    const auto [list, is_new] = s_state->lists.try_emplace(eID);
    if (is_new) {
        for (const StartRow& row : std::ranges::equal_range(kStartRows, eID, {}, &StartRow::timeline)) {
            const StartPose pose =
                row.is_fixed ? StartPose{row.position, row.rotation} : s_state->rule(row.timeline, row.type);
            list->second.push_back({row.type, pose.position, pose.rotation, pose.stays});
        }
    }
    return list->second.empty() ? nullptr : &list->second;
}

void SetStartPoseRule(StartPoseRule rule) {
    s_state->rule = rule;
    // Lists made by the old rule would be out of date. Pointers that GetStartData gave out before
    // end here.
    s_state->lists.clear();
}

}  // namespace kvatRsrc::RsrcTimelineData
