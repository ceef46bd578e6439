#include "game/gacha/gacha_machine.h"

#include <algorithm>

#include "engine/base/random.h"
#include "game/items/medal_manager.h"
#include "game/save/home_sections.h"
#include "game/save/save_data_manager.h"
#include "game/unlocks/achievement_manager.h"

namespace Gacha::GachaMachine {

using GiftDefine::Fish;
using GiftDefine::Gift;
using GiftDefine::StampID;
using Home::StampAlbum::StampData;
namespace MedalManager = Game::Common::Medal::MedalManager;
namespace SaveDataManager = SaveData::SaveDataManager;

namespace {

constexpr int kFreePlaysADay = 9;
constexpr int kFirstHourOfTheDay = 4;

std::int64_t DayOf(const engine::clock::DateTime& time) {
    constexpr std::int64_t kTicksAnHour = 36'000'000'000;
    return (engine::clock::ToTicks(time) / kTicksAnHour + 24 - kFirstHourOfTheDay) / 24;
}

int FreePlaysLeft() {
    const SaveData::GachaData saved = SaveDataManager::GetGachaData();
    const bool has_played_today = DayOf(saved.GetLastPlayCMDateTime()) == DayOf(engine::clock::LocalNow());
    return has_played_today ? std::clamp(saved.PlayCMCnt, 0, kFreePlaysADay) : kFreePlaysADay;
}

// The collections know what is owned: a transferred game may have numbered its gifts otherwise.
struct IsOwned {
    bool operator()(const Fish&) const { return false; }
    bool operator()(StampID stamp) const {
        return StampData::IsCollected(SaveDataManager::GetStampAlbumData().GetStatus(stamp));
    }
    bool operator()(engine::Enum auto costume_or_doll) const {
        return Achievement::AchievementManager::IsUnlocked(costume_or_doll);
    }
};

struct AchivementGift {
    void operator()(const Fish& fish) const {
        SaveData::BaitBowlData bowl = SaveDataManager::GetBaitBowlData();
        for (const auto color : fish.colors) {
            bowl.AddFishNum(color, fish.count);
        }
        SaveDataManager::SetBaitBowlData(bowl);
    }
    void operator()(StampID stamp) const {
        SaveData::StampAlbumData album = SaveDataManager::GetStampAlbumData();
        album.SetStatus(stamp, StampData::eSTATE::NEW);
        SaveDataManager::SetStampAlbumData(album);
    }
    void operator()(engine::Enum auto costume_or_doll) const {
        Achievement::AchievementManager::RequestAchievementOpen(costume_or_doll);
    }
};

std::vector<const Gift*> GiftsLeftIn(HousingType series) {
    std::vector<const Gift*> gifts;
    for (const Gift& gift : GiftDefine::Gifts()) {
        if (gift.series == series && !std::visit(IsOwned(), gift.prize)) {
            gifts.push_back(&gift);
        }
    }
    return gifts;
}

}  // namespace

int Funds(Payment payment) {
    return payment == Payment::Medal ? MedalManager::GetMedalCnt() : FreePlaysLeft();
}

bool IsSoldOut(HousingType series) {
    return GiftsLeftIn(series).empty();
}

// Handing over a costume or a doll saves at once, so the payment comes first.
const Gift& Play(HousingType series, Payment payment) {
    const std::vector<const Gift*> gifts = GiftsLeftIn(series);
    const Gift& gift = *gifts.at(engine::random::Range(0, static_cast<int>(gifts.size())));

    SaveData::GachaData saved = SaveDataManager::GetGachaData();
    if (payment == Payment::Medal) {
        MedalManager::SubMedalCnt(1, false);
    } else {
        saved.PlayCMCnt = FreePlaysLeft() - 1;
        saved.SetLastPlayCMDateTime(engine::clock::LocalNow());
    }
    saved.SetGiftGetted(gift.code);
    saved.LastHousingType = series;
    ++saved.PlayCnt;
    SaveDataManager::SetGachaData(saved);

    std::visit(AchivementGift(), gift.prize);
    SaveDataManager::Save();
    return gift;
}

}  // namespace Gacha::GachaMachine
