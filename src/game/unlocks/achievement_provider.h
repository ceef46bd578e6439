#pragma once

#include <algorithm>
#include <optional>
#include <vector>

#include "game/save/section.h"
#include "game/system/stage_id.h"
#include "game/unlocks/achievement_info.h"

namespace Achievement {

// Values of the enum whose things a provider keeps.
using Ids = std::vector<int>;

// Keeps what is locked, new and open of one kind of things, in a save section of its own. Only the registry calls it.
// What a kind doesn't know stays as it is here: nothing happens, nothing is listed.
class IAchievementProvider {
public:
    virtual ~IAchievementProvider() = default;

    // Answers the notice that is due now.
    virtual const AchievementInfo* RequestAchievementOpen(int id) = 0;
    // Unlocks what comes with a cleared stage.
    virtual void RequestStageAchievementOpen(eStageID /*stage*/) {}
    // A page has started: answers the notice if it was waiting for it.
    virtual const AchievementInfo* RequestAchievementNotice(int /*id*/, Page::PageID /*page_id*/) { return nullptr; }
    virtual void SetOpenStatus(const Ids& /*ids*/, eOpenStatus /*status*/) {}

    virtual Ids GetUnlock() const = 0;                               // new or open
    virtual std::optional<Ids> GetNewArrival() const { return {}; }  // none where nothing is ever new
    virtual Ids GetRequiredNotice() const { return {}; }             // whose notice hasn't been given
    virtual std::vector<const AchievementInfo*> GetRequiredNoticeAchievementInfo() const { return {}; }
};

// The rules of home, costumes and dolls, whose statuses are saved by id:
//  - Unlocked, a thing becomes new when it has a notice, else it is open at once.
//  - Its notice is given once, now or when its page starts.
//  - The pages set what the player has seen to open.
// Unlocking and giving notices save the game; setting a status is left to the caller's next save.
class AchievementProviderBase : public IAchievementProvider {
public:
    const AchievementInfo* RequestAchievementOpen(int id) override;
    const AchievementInfo* RequestAchievementNotice(int id, Page::PageID page_id) override;
    void SetOpenStatus(const Ids& ids, eOpenStatus status) override;
    Ids GetUnlock() const override;
    std::optional<Ids> GetNewArrival() const override;
    Ids GetRequiredNotice() const override;
    std::vector<const AchievementInfo*> GetRequiredNoticeAchievementInfo() const override;

protected:
    using Statuses = std::vector<SaveData::AchievementStatus>;

    virtual const AchievementInfo* InfoOf(int id) const = 0;  // none for an unknown id
    virtual const Statuses& Saved() const = 0;
    virtual void Save(const Statuses& statuses) = 0;  // into the section

private:
    Ids KnownIdsWhere(bool (*condition)(const SaveData::AchievementStatus&)) const;
};

// The ids, that is the places, of the statuses that are so. The saved list may go on behind the catalogue's end.
template <class Statuses, class Condition>
Ids IdsWhere(const Statuses& statuses, int catalogue_size, Condition condition) {
    Ids ids;
    for (int id = 0; id < std::min(catalogue_size, static_cast<int>(std::ssize(statuses))); ++id) {
        if (condition(statuses[id])) {
            ids.push_back(id);
        }
    }
    return ids;
}
inline bool IsUnlocked(const SaveData::AchievementStatus& status) {
    return status.openStatus != eOpenStatus::LOCK;
}
inline bool IsNew(const SaveData::AchievementStatus& status) {
    return status.openStatus == eOpenStatus::NEW;
}

}  // namespace Achievement
