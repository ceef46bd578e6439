#include "standin/events/scene_timelines.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>
#include <stdexcept>

#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/timeline_sounds.h"
#include "engine/base/run_static.h"
#include "standin/events/event_line.h"
#include "standin/events/timeline_lines.h"
#include "standin/scenes/area_plan.h"

namespace standin {

using engine::SceneObject;
using kvatRsrc::RsrcTimelineData::eTYPE;
using kvatRsrc::RsrcTimelineData::StartPose;
using kvatRsrc::RsrcTimelineData::StartRow;
using Scene = kvatRsrc::RsrcScene::eID;
using Timeline = kvatRsrc::RsrcHieTimeline::eID;

namespace {

engine::RunStatic<std::map<Timeline, StartPoses>> s_poses;

struct Listed {
    Timeline id;
    SceneObject* object;
    const LayoutNode* lines = nullptr;
};

std::vector<Listed> TimelinesOf(SceneObject& root, Scene scene) {
    const kvatRsrc::Catalogue& all = kvatRsrc::RsrcHieTimeline::kClass;
    std::vector<Listed> timelines;
    for (const std::int32_t row : RowsOf(all, scene)) {
        const std::string_view path = all.GetPath(row);
        timelines.push_back({static_cast<Timeline>(row), root.FindPath(path.substr(path.find('/') + 1))});
    }
    return timelines;
}

// Whole words count first: "ika_div" isn't "..._kika_div".
Listed& Called(std::vector<Listed>& timelines, std::string_view name) {
    for (const std::string& end : {fmt::format("_{}", name), std::string(name)}) {
        const auto ends_so = [&end](const Listed& timeline) { return timeline.object->name().ends_with(end); };
        const auto count = std::ranges::count_if(timelines, ends_so);
        if (count > 1) {
            throw std::runtime_error(fmt::format("the names of {} timelines end with '{}'", count, name));
        }
        if (count == 1) {
            return *std::ranges::find_if(timelines, ends_so);
        }
    }
    throw std::runtime_error(fmt::format("the scene has no timeline '{}'", name));
}

void GiveLines(std::vector<Listed>& timelines, const LayoutNode& lines) {
    const std::vector<std::string_view> names = SplitAt(PlanLine(lines).Text(kBareWords), ' ');
    if (names.empty()) {
        throw std::runtime_error("which timeline?");
    }
    for (const std::string_view name : names) {
        if (const LayoutNode* before = std::exchange(Called(timelines, name).lines, &lines)) {
            throw std::runtime_error(fmt::format("'{}' is written in line {} already", name, before->line));
        }
    }
}

// Who ends over the void falls for ever.
engine::Vector3 InWorld(const AreaPlan& plan, const Numbers& place) {
    const engine::Vector3 found = plan.InWorld(place);
    if (!place.HasHeight() && FloorAt(plan.floors, found - plan.objects.front().position) == nullptr) {
        throw std::runtime_error(
            fmt::format("there is no floor at {} {}: give a height", place.values[0], place.values[1]));
    }
    return found;
}

TimelineGround GroundOf(Timeline timeline, Scene scene) {
    const auto rows =
        std::ranges::equal_range(kvatRsrc::RsrcTimelineData::kStartRows, timeline, {}, &StartRow::timeline);
    const auto* sounds = kvatRsrc::RsrcHieTimelineSE::GetSEList(scene);
    const auto in_world = [scene](const Numbers& place) { return InWorld(PlanOf(scene), place); };
    return {.in_world = in_world,
            .rows = {rows.begin(), rows.end()},
            .sounds = sounds != nullptr ? *sounds : kvatRsrc::RsrcHieTimelineSE::SEList(),
            .view_angle = PlanOf(scene).view_angle};
}

}  // namespace

void AddTimelines(SceneObject& root, Scene scene) {
    static const Layout kNothingWritten{.file = "The area has no layout", .root = {}};
    const Layout* found = FindLayout(engine::NameOf(scene));
    const Layout& layout = found != nullptr ? *found : kNothingWritten;
    std::vector<Listed> timelines = TimelinesOf(root, scene);
    for (const LayoutNode& node : layout.root.parts) {
        if (IsTimeline(node)) {
            ReportingAt(layout.file, node, [&] { GiveLines(timelines, node); });
        }
    }
    for (const Listed& timeline : timelines) {
        const LayoutNode& lines = timeline.lines != nullptr ? *timeline.lines : kNothingWritten.root;
        (*s_poses)[timeline.id] =
            WriteTimeline(root, *timeline.object, GroundOf(timeline.id, scene), layout.file, lines);
    }
}

StartPose StartPoseOf(Timeline timeline, eTYPE type) {
    const StartPoses& poses = (*s_poses)[timeline];
    if (type == eTYPE::CAMERA) {
        return poses.camera;
    }
    return type == eTYPE::GIRL || type == eTYPE::MAGO ? poses.girl : poses.partner;
}

}  // namespace standin
