#include "catalogue/timeline_data.h"

#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/timeline_start_rows.h"
#include "engine/base/run_static.h"

namespace kvatRsrc::RsrcTimelineData {
namespace {

struct State {
    StartPoseRule rule = [](RsrcHieTimeline::eID, eTYPE) { return StartPose{}; };
    std::vector<std::vector<StartData>> lists;  // by timeline, empty until first used
};

engine::RunStatic<State> s_state;

void Build(State& state) {
    state.lists.resize(static_cast<std::size_t>(RsrcHieTimeline::eID::MAX));
    for (const StartRow& row : kStartRows) {
        const StartPose pose =
            row.is_fixed ? StartPose{row.position, row.rotation} : state.rule(row.timeline, row.type);
        state.lists[static_cast<std::size_t>(row.timeline)].push_back({row.type, pose.position, pose.rotation});
    }
}

}  // namespace

const std::vector<StartData>* GetStartData(RsrcHieTimeline::eID eID) {
    if (s_state->lists.empty()) {
        Build(*s_state);
    }
    const auto index = static_cast<std::uint32_t>(eID);
    const auto& lists = s_state->lists;
    return index < lists.size() && !lists[index].empty() ? &lists[index] : nullptr;
}

void SetStartPoseRule(StartPoseRule rule) {
    s_state->rule = rule;
    s_state->lists.clear();
}

}  // namespace kvatRsrc::RsrcTimelineData
