#pragma once

#include "engine/base/task.h"

// Tells the analytics service what is played, once the player has agreed.
namespace Analytics::AnalyticsBase {

enum class AnalyticsID { None, go_background };

inline engine::Task<> Initialize() {
    return {};
}
inline void AnalyticsEvent(AnalyticsID /*id*/) {}

}  // namespace Analytics::AnalyticsBase
