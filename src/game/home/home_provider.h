#pragma once

#include "game/home/home_content_catalog.h"
#include "game/save/save_data_info.h"
#include "game/save/save_data_manager.h"
#include "game/unlocks/achievement_provider.h"

namespace Home {

// The contents of the home room, for the unlock registry.
class AchievementProvider_Home final : public Achievement::AchievementProviderBase {
public:
    // What is new from the start waits for its tutorial, not for a notice.
    Achievement::Ids GetRequiredNotice() const override {
        Achievement::Ids ids = AchievementProviderBase::GetRequiredNotice();
        std::erase_if(ids, [this](int id) { return !InfoOf(id)->useNotice; });
        return ids;
    }

protected:
    const Achievement::AchievementInfo* InfoOf(int id) const override {
        return HomeContentCatalog::GetHomeAchievementInfo(static_cast<HomeContentCatalog::eHomeContentID>(id));
    }
    const Statuses& Saved() const override {
        return SaveData::SaveDataManager::Sections()._Home.achievementData.status;
    }
    void Save(const Statuses& statuses) override { SaveData::SaveDataManager::SetHomeAchievement({statuses}); }
};

}  // namespace Home
