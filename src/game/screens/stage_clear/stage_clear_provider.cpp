/*
 * Keeps each stage's unlock state in the save data. A clear changes the stage's record and sets
 * its bit in _ClearedStgFlag; GetUnlock reads the bits, while new arrivals and notices are read
 * from the records. Ids here are eStageID values cast to int, and the infos returned are pointers
 * into the catalog's list.
 */
#include "game/screens/stage_clear/stage_clear_provider.h"

#include <algorithm>

#include "game/field/world_list.h"
#include "game/save/save_data_manager.h"
#include "game/save/saved_flags.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/save/system_sections.h"

namespace StageClear {

using Achievement::AchievementInfo;
using Achievement::eOpenStatus;
using Achievement::Ids;
using SaveData::FldStgData;
namespace SaveDataManager = SaveData::SaveDataManager;

namespace {

// The stages whose record is so.
template <class Condition>
Ids StagesWhere(Condition condition) {
    Ids ids;
    for (const FldStg::WorldClass& world : FldStg::Worlds()) {
        const engine::Owned<FldStgData> record = SaveDataManager::GetFldStgData(world.stage);
        // A stage without a record is left out, whatever the condition.
        if (record && condition(*record)) {
            ids.push_back(static_cast<int>(world.stage));
        }
    }
    return ids;
}

const AchievementInfo* InfoOf(int id) {
    return StageClearCatalog::GetAchievementInfo(static_cast<eStageID>(id));
}

}  // namespace

const AchievementInfo* AchievementProvider_StageClear::RequestAchievementOpen(int id) {
    RequestStageAchievementOpen(static_cast<eStageID>(id));
    return InfoOf(id);
}

void AchievementProvider_StageClear::RequestStageAchievementOpen(eStageID stage) {
    const engine::Owned<FldStgData> record = SaveDataManager::GetFldStgData(stage);
    // Without a record nothing is counted and the cleared bit stays as it was, though
    // RequestAchievementOpen still returns the info.
    if (!record) {
        return;
    }
    record->_IsPlaying = false;
    record->_ClearCnt = std::min(record->_ClearCnt + 1, FldStgData::CLEAR_CNT_MAX);
    // Only a locked stage becomes new. A first clear takes the count from 0 to 1 and LOCK to NEW;
    // a later one raises the count as far as CLEAR_CNT_MAX and leaves the status alone.
    if (record->_achieveOenStatus == eOpenStatus::LOCK) {
        record->_achieveOenStatus = eOpenStatus::NEW;
    }
    SaveDataManager::SetFldStgData(record.get());

    SaveData::FldStgMngData stages = SaveDataManager::GetFldStgMngData();
    stages._ClearedStgFlag |= SaveData::Bit(stage);
    SaveDataManager::SetFldStgMngData(stages);
}

const AchievementInfo* AchievementProvider_StageClear::RequestAchievementNotice(int id, Page::PageID page_id) {
    const AchievementInfo* info = InfoOf(id);
    const engine::Owned<FldStgData> record = SaveDataManager::GetFldStgData(static_cast<eStageID>(id));
    if (info == nullptr || !record || !info->useNotice || info->noticePage != page_id) {
        return nullptr;
    }
    // From now on GetRequiredNotice passes the stage over, though while its status is NEW
    // GetNewArrival still lists it.
    record->_isNotified = true;
    SaveDataManager::SetFldStgData(record.get());
    SaveDataManager::Save();
    return info;
}

void AchievementProvider_StageClear::SetOpenStatus(const Ids& ids, eOpenStatus status) {
    for (const int id : ids) {
        if (const engine::Owned<FldStgData> record = SaveDataManager::GetFldStgData(static_cast<eStageID>(id))) {
            record->_achieveOenStatus = status;
            SaveDataManager::SetFldStgData(record.get());
        }
    }
}

Ids AchievementProvider_StageClear::GetUnlock() const {
    // Reads the flags rather than _achieveOenStatus, so SetOpenStatus has no effect on what counts
    // as unlocked.
    const int cleared = SaveDataManager::GetFldStgMngData()._ClearedStgFlag;
    Ids ids;
    for (const FldStg::WorldClass& world : FldStg::Worlds()) {
        if ((cleared & SaveData::Bit(world.stage)) != 0) {
            ids.push_back(static_cast<int>(world.stage));
        }
    }
    return ids;
}

std::optional<Ids> AchievementProvider_StageClear::GetNewArrival() const {
    return StagesWhere([](const FldStgData& record) { return record._achieveOenStatus == eOpenStatus::NEW; });
}

Ids AchievementProvider_StageClear::GetRequiredNotice() const {
    Ids ids = StagesWhere(
        [](const FldStgData& record) { return record._achieveOenStatus == eOpenStatus::NEW && !record._isNotified; });
    // InfoOf can be dereferenced here: the ids come from FldStg::Worlds(), and the catalog makes
    // an entry for each of those worlds.
    std::erase_if(ids, [](int id) { return !InfoOf(id)->useNotice; });
    return ids;
}

std::vector<const AchievementInfo*> AchievementProvider_StageClear::GetRequiredNoticeAchievementInfo() const {
    std::vector<const AchievementInfo*> infos;
    std::ranges::transform(GetRequiredNotice(), std::back_inserter(infos), &InfoOf);
    return infos;
}

}  // namespace StageClear
