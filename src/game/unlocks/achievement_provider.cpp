/*
 * Moves things from LOCK to NEW or OPEN and remembers whose notice has been given. Derived classes
 * supply the catalogue through InfoOf and the section through Saved and Save; each change copies
 * the whole list, alters the copy and writes it back. The queries filter the same list by status
 * and leave out ids that InfoOf doesn't know.
 */
#include "game/unlocks/achievement_provider.h"

#include "game/save/save_data_manager.h"

namespace Achievement {

const AchievementInfo* AchievementProviderBase::RequestAchievementOpen(int id) {
    const AchievementInfo* info = InfoOf(id);
    // The null test has to come first, because at() throws for an id outside the saved list.
    if (info == nullptr || IsUnlocked(Saved().at(id))) {
        return nullptr;
    }
    // Without a notice a thing becomes OPEN and counts as notified. With a notice and no page it
    // becomes NEW, notified, and its info is answered. With a page it becomes NEW but not
    // notified, and the answer is null until RequestAchievementNotice.
    const bool is_due = info->useNotice && info->noticePage == Page::PageID::None;
    Statuses statuses = Saved();
    statuses[id].openStatus = info->useNotice ? eOpenStatus::NEW : eOpenStatus::OPEN;
    statuses[id].isNotified = is_due || !info->useNotice;
    Save(statuses);
    SaveData::SaveDataManager::Save();
    return is_due ? info : nullptr;
}

const AchievementInfo* AchievementProviderBase::RequestAchievementNotice(int id, Page::PageID page_id) {
    const AchievementInfo* info = InfoOf(id);
    // isNotified isn't tested here; GetRequiredNotice does that when it picks the ids.
    if (info == nullptr || !info->useNotice || info->noticePage != page_id || !IsNew(Saved().at(id))) {
        return nullptr;
    }
    Statuses statuses = Saved();
    statuses[id].isNotified = true;
    Save(statuses);
    SaveData::SaveDataManager::Save();
    return info;
}

void AchievementProviderBase::SetOpenStatus(const Ids& ids, eOpenStatus status) {
    Statuses statuses = Saved();
    for (const int id : ids) {
        if (InfoOf(id) != nullptr) {
            statuses[id].openStatus = status;
        }
    }
    Save(statuses);
}

Ids AchievementProviderBase::KnownIdsWhere(bool (*condition)(const SaveData::AchievementStatus&)) const {
    Ids ids = IdsWhere(Saved(), static_cast<int>(Saved().size()), condition);
    std::erase_if(ids, [this](int id) { return InfoOf(id) == nullptr; });
    return ids;
}

Ids AchievementProviderBase::GetUnlock() const {
    return KnownIdsWhere(IsUnlocked);
}

std::optional<Ids> AchievementProviderBase::GetNewArrival() const {
    return KnownIdsWhere(IsNew);
}

Ids AchievementProviderBase::GetRequiredNotice() const {
    return KnownIdsWhere([](const auto& status) { return IsNew(status) && !status.isNotified; });
}

std::vector<const AchievementInfo*> AchievementProviderBase::GetRequiredNoticeAchievementInfo() const {
    std::vector<const AchievementInfo*> infos;
    for (const int id : GetRequiredNotice()) {
        if (const AchievementInfo* info = InfoOf(id); info != nullptr && info->useNotice) {
            infos.push_back(info);
        }
    }
    return infos;
}

}  // namespace Achievement
