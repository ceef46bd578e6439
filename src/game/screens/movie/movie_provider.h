/*
 * Keeps the marks of watched videos in the saved game for the unlock registry. Outside, a video
 * goes by its resource id; in the save it is a position given by MovieID, so both methods
 * translate between the two.
 */
#pragma once

#include "game/save/save_data_info.h"
#include "game/save/save_data_manager.h"
#include "game/screens/movie/movie_achivement_catalog.h"
#include "game/unlocks/achievement_provider.h"

namespace Movie {

// The story's videos, for the unlock registry: open once they have been watched.
class AchievementProvider_Movie final : public Achievement::IAchievementProvider {
public:
    // Writes only when a mark changes from locked to open. A repeated request, or a video outside
    // the catalogue, causes no save, and the result is null either way.
    const Achievement::AchievementInfo* RequestAchievementOpen(int id) override {
        const auto movie = MovieAchivementCatalog::Find(static_cast<kvatRsrc::RsrcWebm::eID>(id));
        if (movie && !Achievement::IsUnlocked(Saved().at(static_cast<std::size_t>(*movie)))) {
            SaveData::MovieAchievement data = SaveData::SaveDataManager::GetMovieAchievement();
            data.status[static_cast<std::size_t>(*movie)] = {Achievement::eOpenStatus::OPEN, true};
            SaveData::SaveDataManager::SetMovieAchievement(data);
            SaveData::SaveDataManager::Save();
        }
        return nullptr;
    }

    Achievement::Ids GetUnlock() const override {
        Achievement::Ids ids =
            Achievement::IdsWhere(Saved(), MovieAchivementCatalog::kMovieCount, Achievement::IsUnlocked);
        // The ids start as positions in the save and are replaced in place: 1 becomes the id of
        // vid101303tut02.
        for (int& id : ids) {
            const auto movie = static_cast<MovieAchivementCatalog::MovieID>(id);
            id = static_cast<int>(MovieAchivementCatalog::GetMovie(movie));
        }
        return ids;
    }

private:
    static const std::vector<SaveData::AchievementStatus>& Saved() {
        return SaveData::SaveDataManager::Sections()._Movie.achievementData.status;
    }
};

}  // namespace Movie
