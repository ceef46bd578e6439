#pragma once

#include <optional>
#include <utility>
#include <vector>

#include "engine/base/task.h"
#include "enums/Analytics.AnalyticsBase.AnalyticsID.h"
#include "enums/Analytics.AnalyticsBase.ParameterID.h"
#include "enums/Analytics.AnalyticsBase.ParameterWordID.h"
#include "enums/FldStg.Hint.HintDataTbl.eHINT.h"

// Tells the analytics service what is played, once the player has agreed. Everything goes by the names of three
// enums, and an event whose parameters don't belong to it is not sent:
//
//     AnalyticsEvent(AnalyticsID::stageclear, ParameterID::firstclear_time, ParameterWordID::ST3_40_50);
namespace Analytics::AnalyticsBase {

using Parameters = std::vector<std::pair<ParameterID, ParameterWordID>>;

engine::Task<> Initialize();  // nothing is collected from then on, until SetEnable

// `agrees_to_ads` tells about the data that ads use; none leaves that to the service that has asked the player.
void SetEnable(bool enable, std::optional<bool> agrees_to_ads = std::nullopt);

void AnalyticsEvent(AnalyticsID id);
void AnalyticsEvent(AnalyticsID id, ParameterID paramId, ParameterWordID wordId);
void AnalyticsEvent(AnalyticsID id, const Parameters& paramIdSet);

bool CheckEvent(AnalyticsID eventId, ParameterID paramId, ParameterWordID wordId);

// The word for a step of the hints; none for the start of a piece.
std::optional<ParameterWordID> AnalyticsHintData(FldStg::Hint::HintDataTbl::eHINT hint);

}  // namespace Analytics::AnalyticsBase
