#pragma once

#include <span>

#include "catalogue/timeline_data.h"

// What the generated tables hand to timeline_data.cpp.

namespace kvatRsrc::RsrcTimelineData {

struct StartRow {
    RsrcHieTimeline::eID timeline;
    eTYPE type;
    engine::Vector3 position;
    engine::Quaternion rotation;
    bool is_fixed;  // else the rule chooses the pose
};

extern const std::span<const StartRow> kStartRows;  // in order of their timelines

}  // namespace kvatRsrc::RsrcTimelineData
