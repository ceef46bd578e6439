#include "game/home/transfer/data_migrate_manager.h"

#include <algorithm>

#include "engine/base/run_static.h"
#include "game/home/gallery/gallery_item.h"
#include "game/save/home_sections.h"
#include "game/save/save_data_manager.h"
#include "game/unlocks/achievement_manager.h"

namespace Game::Common::DataMigrate::DataMigrateManager {

using Achievement::AchievementManager::GetUnlock;
using Achievement::AchievementManager::RequestAchievementOpen;
using Gacha::GiftDefine::GiftCode;
using GameDefine::DollID;
using GameDefine::eCostumeID;
using Home::StampAlbum::StampData;
using Popup::BaitBowlData::eCHARA;
using Popup::BaitBowlData::eRECIPE_STATUS;
namespace SaveDataManager = SaveData::SaveDataManager;

namespace {

struct State {
    TransferKeys keys;
};
engine::RunStatic<State> s_state;

constexpr int kFirstCostume = static_cast<int>(eCostumeID::_03_Cal);
constexpr std::array kDolls = {DollID::BlkCat, DollID::RedCat, DollID::WblCat, DollID::YelCat, DollID::GrnCat};

bool HasKeys() {
    return !s_state->keys.permutation.empty() && !s_state->keys.authentication.empty();
}

// Calls action(id) for every flag that is set.
template <class ID, class Flags, class Action>
void ForEachSet(const Flags& flags, Action action) {
    for (std::size_t i = 0; i < flags.size(); ++i) {
        if (flags[i]) {
            action(static_cast<ID>(i));
        }
    }
}

void AddToSaveData(const MigratePrm& prm) {
    SaveData::StampAlbumData album = SaveDataManager::GetStampAlbumData();
    ForEachSet<StampData::eID>(prm.isGetStampFlags, [&](auto id) { album.SetStatus(id, StampData::eSTATE::OPEN); });
    SaveDataManager::SetStampAlbumData(album);

    SaveData::GachaData gacha = SaveDataManager::GetGachaData();
    ForEachSet<GiftCode>(prm.isGetGachaFlags, [&](auto code) { gacha.SetGiftGetted(code); });
    SaveDataManager::SetGachaData(gacha);

    ForEachSet<int>(prm.isGetCustumeFlags,
                    [](int i) { RequestAchievementOpen(static_cast<eCostumeID>(kFirstCostume + i)); });

    SaveData::BaitBowlData bowl = SaveDataManager::GetBaitBowlData();
    ForEachSet<eCHARA>(prm.isRecipeOpend, [&](auto chara) { bowl.SetRecipeStatus(chara, eRECIPE_STATUS::OPEN); });
    for (std::size_t i = 0; i < prm.stampNums.size(); ++i) {
        const auto chara = static_cast<eCHARA>(i);
        bowl.SetStampNum(chara, std::max(bowl.GetStampNum(chara), prm.stampNums[i]));
    }
    SaveDataManager::SetBaitBowlData(bowl);

    ForEachSet<int>(prm.isGetDollFlags, [](int i) { RequestAchievementOpen(kDolls[i]); });
    Home::Gallery::GalleryItem::UpdateItemAchivement();
    SaveDataManager::Save();
}

MigratePrm GatherFromSaveData() {
    MigratePrm prm;
    const SaveData::StampAlbumData album = SaveDataManager::GetStampAlbumData();
    for (std::size_t i = 0; i < prm.isGetStampFlags.size(); ++i) {
        prm.isGetStampFlags[i] = album.GetStatus(static_cast<StampData::eID>(i)) >= StampData::eSTATE::OPEN;
    }
    const SaveData::GachaData gacha = SaveDataManager::GetGachaData();
    for (std::size_t i = 0; i < prm.isGetGachaFlags.size(); ++i) {
        prm.isGetGachaFlags[i] = gacha.IsGiftGetted(static_cast<GiftCode>(i));
    }
    for (const eCostumeID costume : GetUnlock<eCostumeID>()) {
        const int i = static_cast<int>(costume) - kFirstCostume;
        if (i >= 0 && i < std::ssize(prm.isGetCustumeFlags)) {
            prm.isGetCustumeFlags[i] = true;
        }
    }
    const SaveData::BaitBowlData bowl = SaveDataManager::GetBaitBowlData();
    for (std::size_t i = 0; i < prm.isRecipeOpend.size(); ++i) {
        const auto chara = static_cast<eCHARA>(i);
        prm.isRecipeOpend[i] = bowl.GetRecipeStatus(chara) >= eRECIPE_STATUS::OPEN;
        prm.stampNums[i] = bowl.GetStampNum(chara);
    }
    for (const DollID doll : GetUnlock<DollID>()) {
        const auto found = std::ranges::find(kDolls, doll);
        if (found != kDolls.end()) {
            prm.isGetDollFlags[found - kDolls.begin()] = true;
        }
    }
    return prm;
}

}  // namespace

void SetKeys(const TransferKeys& keys) {
    s_state->keys = keys;
}

bool ExecDataMigrate(const std::string& dataMigrateText) {
    const std::optional<MigratePrm> prm =
        HasKeys() ? MigratePrm::CreateFromPrmText(dataMigrateText, s_state->keys) : std::nullopt;
    if (prm) {
        AddToSaveData(*prm);
    }
    return prm.has_value();
}

std::string CreateDataMigrateText() {
    return HasKeys() ? GatherFromSaveData().CreatePrmText(s_state->keys) : "";
}

}  // namespace Game::Common::DataMigrate::DataMigrateManager
