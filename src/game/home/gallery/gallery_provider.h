#pragma once

#include "game/home/gallery/gallery_item_types.h"
#include "game/save/save_data_info.h"
#include "game/save/save_data_manager.h"
#include "game/unlocks/achievement_provider.h"

namespace Home::Gallery {

// What the gallery shows, for the unlock registry. The callers save.
class AchievementProvider_GalleryItem final : public Achievement::IAchievementProvider {
public:
    const Achievement::AchievementInfo* RequestAchievementOpen(int id) override {
        if (Saved().at(id) == Achievement::eOpenStatus::LOCK) {
            SetOpenStatus({id}, Achievement::eOpenStatus::NEW);
        }
        return nullptr;
    }

    void SetOpenStatus(const Achievement::Ids& ids, Achievement::eOpenStatus status) override {
        SaveData::GalleryData data = SaveData::SaveDataManager::GetGalleryData();
        for (const int id : ids) {
            data.AchiveOpenStatus.at(id) = status;
        }
        SaveData::SaveDataManager::SetGalleryData(data);
    }

    Achievement::Ids GetUnlock() const override {
        return Achievement::IdsWhere(Saved(), GalleryItem::kItemCount,
                                     [](auto status) { return status != Achievement::eOpenStatus::LOCK; });
    }
    std::optional<Achievement::Ids> GetNewArrival() const override {
        return Achievement::IdsWhere(Saved(), GalleryItem::kItemCount,
                                     [](auto status) { return status == Achievement::eOpenStatus::NEW; });
    }

private:
    static const std::vector<Achievement::eOpenStatus>& Saved() {
        return SaveData::SaveDataManager::Sections()._Gallery.AchiveOpenStatus;
    }
};

}  // namespace Home::Gallery
