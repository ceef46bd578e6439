/*
 * Declares the provider through which the unlock code opens stages, asks for their notices and
 * reads their state. It has no fields of its own, so what it answers comes from the save data and
 * the catalog.
 */
#pragma once

#include "game/screens/stage_clear/stage_clear_catalog.h"
#include "game/unlocks/achievement_provider.h"

namespace StageClear {

// The stages, for the unlock registry: unlocked once they have been cleared. The callers save.
class AchievementProvider_StageClear final : public Achievement::IAchievementProvider {
public:
    const Achievement::AchievementInfo* RequestAchievementOpen(int id) override;
    void RequestStageAchievementOpen(eStageID stage) override;
    // Null if there is no notice to show on that page; otherwise marks it notified and saves.
    const Achievement::AchievementInfo* RequestAchievementNotice(int id, Page::PageID page_id) override;
    void SetOpenStatus(const Achievement::Ids& ids, Achievement::eOpenStatus status) override;
    Achievement::Ids GetUnlock() const override;
    std::optional<Achievement::Ids> GetNewArrival() const override;
    Achievement::Ids GetRequiredNotice() const override;
    std::vector<const Achievement::AchievementInfo*> GetRequiredNoticeAchievementInfo() const override;
};

}  // namespace StageClear
