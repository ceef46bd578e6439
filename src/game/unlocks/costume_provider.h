/*
 * Connects costumes with the unlock system: ids are looked up in the costume catalogue, statuses
 * are read from and written to the costume section of the save data, and the opening itself is
 * left to the base class.
 */
#pragma once

#include "game/home/home_content_catalog_types.h"
#include "game/save/save_data_info.h"
#include "game/save/save_data_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "game/unlocks/achievement_provider.h"
#include "game/unlocks/costume_catalog.h"

namespace Costume {

// The girl's costumes, for the unlock registry. The first one brings the travel bag.
class AchievementProvider_Costume final : public Achievement::AchievementProviderBase {
public:
    const Achievement::AchievementInfo* RequestAchievementOpen(int id) override {
        // An id without a catalogue entry brings no bag, but the base class is still asked and
        // gives the result.
        if (InfoOf(id) != nullptr) {
            // Asked for with each known costume, not just the first, since nothing here checks
            // what is already open.
            Achievement::AchievementManager::RequestAchievementOpen(
                Home::HomeContentCatalog::eHomeContentID::TravelBag);
        }
        return AchievementProviderBase::RequestAchievementOpen(id);
    }

protected:
    const Achievement::AchievementInfo* InfoOf(int id) const override {
        return CostumeCatalog::GetCostumeAchievementInfo(static_cast<CostumeCatalog::eCostumeID>(id));
    }
    const Statuses& Saved() const override {
        return SaveData::SaveDataManager::Sections()._Costume.achievementData.status;
    }
    void Save(const Statuses& statuses) override { SaveData::SaveDataManager::SetCostumeAchievement({statuses}); }
};

}  // namespace Costume
