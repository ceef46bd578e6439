#pragma once

#include <cstdint>
#include <vector>

#include "catalogue/ids.h"
#include "engine/base/maths.h"

// Where the camera and the actors stand when a field stage's timeline begins.

namespace kvatRsrc::RsrcTimelineData {

enum class eTYPE : std::int32_t {
    CAMERA,
    GIRL,
    MAGO,
    BABYCAR,
    CAT_RED,
    CAT_WATERBLUE,
    CAT_GREEN,
    CAT_BLUE,
    CAT_YELLOW,
    CAT_PURPLE,
    CAT_BLACK,
};

struct StartData {
    eTYPE m_eType;
    engine::Vector3 m_Position;
    engine::Quaternion m_Rotation;
    bool m_Stays;  // wherever it is when the timeline begins, instead of that pose
};

// In the order in which they apply; none for a timeline that poses nobody. The list stays for the whole run.
const std::vector<StartData>* GetStartData(RsrcHieTimeline::eID eID);

// Most poses depend on where the scene's things stand, so whoever makes the scenes gives them: the rule is asked
// once for each pose that the table leaves open. Set it when the run begins.
struct StartPose {
    engine::Vector3 position;
    engine::Quaternion rotation;
    bool stays = false;
};
using StartPoseRule = StartPose (*)(RsrcHieTimeline::eID timeline, eTYPE type);
void SetStartPoseRule(StartPoseRule rule);

}  // namespace kvatRsrc::RsrcTimelineData
