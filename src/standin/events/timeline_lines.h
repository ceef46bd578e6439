#pragma once

#include <functional>
#include <span>
#include <string>

#include "catalogue/timeline_start_rows.h"
#include "engine/scene/scene_object.h"
#include "standin/layout/layout.h"

// Makes a timeline of its lines in a layout. Mistakes are reported with file and line.
//
//     timeline gate_open
//         turn gate/leaf      to = 90
//         and say girl ❗
//         hide col_gate

namespace standin {

struct Numbers;

bool IsTimeline(const LayoutNode& node);

// What an area has for one of its timelines.
struct TimelineGround {
    std::function<engine::Vector3(const Numbers& place)> in_world = nullptr;  // of its floor plan
    std::span<const kvatRsrc::RsrcTimelineData::StartRow> rows = {};
    std::span<const kvatRsrc::RsrcWav::eID> sounds = {};  // are loaded with it
    float view_angle = 0.0f;                              // of a camera that stands still
};

struct StartPoses {
    using StartPose = kvatRsrc::RsrcTimelineData::StartPose;
    static constexpr StartPose kStays = {{}, {}, true};

    StartPose camera = kStays;
    StartPose girl = kStays;
    StartPose partner = kStays;
};

// Gives `object` its player. The lines name what lies anywhere below `root`, which has to be whole.
StartPoses WriteTimeline(engine::SceneObject& root, engine::SceneObject& object, const TimelineGround& ground,
                         const std::string& file, const LayoutNode& lines);

// "timeline tl_demo" below `parent` in a template's layout: on that child, or without a name on `parent` itself.
void AddTemplateTimeline(engine::SceneObject& root, engine::SceneObject& parent, const std::string& file,
                         const LayoutNode& lines);

}  // namespace standin
