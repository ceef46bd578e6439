#pragma once

#include <vector>

#include "engine/base/tracked.h"
#include "enums/Analytics.AnalyticsBase.ParameterWordID.h"
#include "game/system/stage_id.h"

namespace FldStg::Common {

// Reports each step that the player reaches in a stage, once, until the stage has been cleared.
class ProgressAnalytics final : public engine::Tracked {
public:
    void SetAnalyticsList();  // what is reached now is no news
    void SetAnalyticsData(eStageID stage);

private:
    std::vector<Analytics::AnalyticsBase::ParameterWordID> m_analyticsParamWordList;
};

}  // namespace FldStg::Common
