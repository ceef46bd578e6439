#pragma once

#include <algorithm>

#include "game/save/save_data_info.h"
#include "game/save/save_data_manager.h"
#include "game/unlocks/achievement_provider.h"
#include "game/worldmap/world_map_catalog.h"

// For the unlock registry. The callers save.

namespace WorldMap {

// An event is open once it has been seen. Each kind of event has a provider; their states lie in one list.
template <engine::Enum Code>
class AchievementProvider_WorldMapEvent final : public Achievement::IAchievementProvider {
public:
    const Achievement::AchievementInfo* RequestAchievementOpen(int id) override {
        const auto events = WorldMapCatalog::Events();
        const auto event = std::ranges::find(events, engine::EnumKey(static_cast<Code>(id)));
        const auto place = static_cast<std::size_t>(event - events.begin());
        if (event != events.end() && !Achievement::IsUnlocked(Saved().at(place))) {
            SaveData::WorldMapAchievement data = SaveData::SaveDataManager::GetWorldMapAchievement();
            data.eventStatus[place] = {Achievement::eOpenStatus::OPEN, true};
            SaveData::SaveDataManager::SetWorldMapAchievement(data);
        }
        return nullptr;
    }

    Achievement::Ids GetUnlock() const override {
        Achievement::Ids ids;
        for (const int place : Achievement::IdsWhere(Saved(), WorldMapCatalog::kEventCount, Achievement::IsUnlocked)) {
            if (const engine::EnumKey code = WorldMapCatalog::Events()[place]; code.Is<Code>()) {
                ids.push_back(code.value());
            }
        }
        return ids;
    }

private:
    static const std::vector<SaveData::AchievementStatus>& Saved() {
        return SaveData::SaveDataManager::Sections()._WorldMap.achievementData.eventStatus;
    }
};

// The albums' pictures come with the stages. The viewer sets those that were looked at to open.
class AchievementProvider_WorldMapAlbum final : public Achievement::IAchievementProvider {
public:
    const Achievement::AchievementInfo* RequestAchievementOpen(int /*id*/) override { return nullptr; }

    void RequestStageAchievementOpen(eStageID stage) override {
        SaveData::WorldMapAchievement data = SaveData::SaveDataManager::GetWorldMapAchievement();
        for (int id = 0; id < WorldMapCatalog::kAlbumContentCount; ++id) {
            const auto picture = static_cast<WorldMapCatalog::AlbumContentID>(id);
            SaveData::AchievementStatus& status = data.albumStatus.at(id);
            if (WorldMapCatalog::GetAlbumContent(picture)._StageID <= stage && !Achievement::IsUnlocked(status)) {
                status = {Achievement::eOpenStatus::NEW, true};
            }
        }
        SaveData::SaveDataManager::SetWorldMapAchievement(data);
    }

    void SetOpenStatus(const Achievement::Ids& ids, Achievement::eOpenStatus status) override {
        SaveData::WorldMapAchievement data = SaveData::SaveDataManager::GetWorldMapAchievement();
        for (const int id : ids) {
            data.albumStatus.at(id).openStatus = status;
        }
        SaveData::SaveDataManager::SetWorldMapAchievement(data);
    }

    Achievement::Ids GetUnlock() const override {
        return Achievement::IdsWhere(Saved(), WorldMapCatalog::kAlbumContentCount, Achievement::IsUnlocked);
    }
    std::optional<Achievement::Ids> GetNewArrival() const override {
        return Achievement::IdsWhere(Saved(), WorldMapCatalog::kAlbumContentCount, Achievement::IsNew);
    }

private:
    static const std::vector<SaveData::AchievementStatus>& Saved() {
        return SaveData::SaveDataManager::Sections()._WorldMap.achievementData.albumStatus;
    }
};

}  // namespace WorldMap
