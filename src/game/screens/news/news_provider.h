#pragma once

#include <algorithm>

#include "game/save/save_data_info.h"
#include "game/save/save_data_manager.h"
#include "game/screens/news/news_catalog.h"
#include "game/unlocks/achievement_provider.h"

namespace News {

// The news, for the unlock registry: new until they are read.
class AchievementProvider_News final : public Achievement::IAchievementProvider {
public:
    const Achievement::AchievementInfo* RequestAchievementOpen(int id) override {
        if (IsListed(id) && !Achievement::IsUnlocked(Saved().at(id))) {
            SetOpenStatus({id}, Achievement::eOpenStatus::NEW);
        }
        return nullptr;
    }

    void SetOpenStatus(const Achievement::Ids& ids, Achievement::eOpenStatus status) override {
        SaveData::NewsAchievement data = SaveData::SaveDataManager::GetNewsAchievement();
        for (const int id : ids) {
            if (IsListed(id)) {
                data.status.at(id).openStatus = status;
            }
        }
        SaveData::SaveDataManager::SetNewsAchievement(data);
        SaveData::SaveDataManager::Save();
    }

    Achievement::Ids GetUnlock() const override { return {}; }
    std::optional<Achievement::Ids> GetNewArrival() const override {
        return Achievement::IdsWhere(Saved(), NewsCatalog::kContentCount, Achievement::IsNew);
    }

private:
    static bool IsListed(int id) {
        return std::ranges::any_of(NewsCatalog::ContentDatabase(),
                                   [id](const NewsContentData& news) { return static_cast<int>(news._ID) == id; });
    }
    static const std::vector<SaveData::AchievementStatus>& Saved() {
        return SaveData::SaveDataManager::Sections()._News.achievementData.status;
    }
};

}  // namespace News
