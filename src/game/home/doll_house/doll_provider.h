#pragma once

#include "game/home/doll_house/doll_catalog.h"
#include "game/home/home_content_catalog_types.h"
#include "game/save/save_data_info.h"
#include "game/save/save_data_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "game/unlocks/achievement_provider.h"

namespace Home::DollHouse {

// The dolls, for the unlock registry. The first one brings the doll house.
class AchievementProvider_DollHouse final : public Achievement::AchievementProviderBase {
public:
    const Achievement::AchievementInfo* RequestAchievementOpen(int id) override {
        if (InfoOf(id) != nullptr) {
            OpenDollHouse();
        }
        return AchievementProviderBase::RequestAchievementOpen(id);
    }

    // The caller saves.
    void RequestStageAchievementOpen(eStageID stage) override {
        Statuses statuses = Saved();
        bool is_opened = false;
        for (const DollData& doll : DollCatalog::Dolls()) {
            const AchievementInfo_DollHouse& info = doll.achievementInfo;
            SaveData::AchievementStatus& status = statuses.at(static_cast<std::size_t>(doll.id));
            if (info.unlockPage == Page::PageID::StageClear && info.unlockStage == stage &&
                info.unlockCategory != Achievement::eUnlockCategory::NotRelease && !Achievement::IsUnlocked(status)) {
                status.openStatus = Achievement::eOpenStatus::NEW;
                is_opened = true;
            }
        }
        Save(statuses);
        if (is_opened) {
            OpenDollHouse();
        }
    }

protected:
    const Achievement::AchievementInfo* InfoOf(int id) const override {
        return DollCatalog::GetDollHouseAchievementInfo(static_cast<Game::Common::GameDefine::DollID>(id));
    }
    const Statuses& Saved() const override {
        return SaveData::SaveDataManager::Sections()._DollHouse.achievementData.status;
    }
    void Save(const Statuses& statuses) override { SaveData::SaveDataManager::SetDollHouseAchievement({statuses}); }

private:
    static void OpenDollHouse() {
        Achievement::AchievementManager::RequestAchievementOpen(HomeContentCatalog::eHomeContentID::DollHouse);
    }
};

}  // namespace Home::DollHouse
