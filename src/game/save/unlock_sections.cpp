#include "game/save/unlock_sections.h"

#include "game/home/doll_house/doll_catalog.h"
#include "game/home/gallery/gallery_item_types.h"
#include "game/home/home_content_catalog.h"
#include "game/screens/movie/movie_achivement_catalog_types.h"
#include "game/screens/news/news_catalog_types.h"
#include "game/unlocks/costume_catalog.h"
#include "game/worldmap/world_map_catalog_types.h"

namespace SaveData {

namespace {

using Achievement::eOpenStatus;
using Game::Common::GameDefine::AchievementID;
using Game::Common::GameDefine::CostumeMax;
using Game::Common::GameDefine::DollMax;
using Game::Common::GameDefine::eCostumeID;

AchievementStatus FreshHomeStatus(int content) {
    const Home::AchievementInfo_Home& info = Home::HomeContentCatalog::Contents()[content].achievementInfo;
    const bool has_tutorial = info.noticeType == Achievement::AchievementCatalog::eNoticeType::Tutorial;
    AchievementStatus status = StatusOfCategory(info.unlockCategory);
    if (status.openStatus == eOpenStatus::OPEN && (info.useNotice || has_tutorial)) {
        status.openStatus = eOpenStatus::NEW;
    }
    return status;
}

DollData FreshDoll(int doll) {
    return {Home::DollHouse::DollCatalog::Dolls()[doll].place};
}

AchievementStatus FreshDollStatus(int doll) {
    return StatusOfCategory(Home::DollHouse::DollCatalog::Dolls()[doll].achievementInfo.unlockCategory);
}

AchievementStatus FreshCostumeStatus(int costume) {
    const auto id = static_cast<eCostumeID>(costume);
    return StatusOfCategory(Costume::CostumeCatalog::GetCostumeAchievementInfo(id)->unlockCategory);
}

}  // namespace

void AchievementData::StartUp() {
    *this = {};
    LoadProc();
}

void AchievementData::LoadProc() {
    FillUpTo(Flags, static_cast<std::size_t>(AchievementID::Max), [](int) { return false; });
}

void MovieData::StartUp() {
    *this = {};
    LoadProc();
}

void MovieData::LoadProc() {
    FillUpTo(achievementData.status, Movie::MovieAchivementCatalog::kMovieCount, LockedStatus);
}

void NewsData::StartUp() {
    *this = {};
    LoadProc();
}

void NewsData::LoadProc() {
    FillUpTo(achievementData.status, News::NewsCatalog::kContentCount, LockedStatus);
}

void HomeData::StartUp() {
    *this = {};
    LoadProc();
}

void HomeData::LoadProc() {
    FillUpTo(achievementData.status, Home::HomeContentCatalog::ContentMax, FreshHomeStatus);
}

void DollHouseData::StartUp() {
    *this = {};
    LoadProc();
}

void DollHouseData::LoadProc() {
    using namespace Home::DollHouse::HouseCatalog;
    FillUpTo(controlData.dollData, DollMax, FreshDoll);
    for (int doll = 0; doll < DollMax; ++doll) {
        const Home::DollHouse::PlaceInfo& place = controlData.dollData[doll].placeInfo;
        if (place.houseNo < 0 || place.houseNo >= HouseMax || place.posIdx < 0 || place.posIdx >= PlaceMax) {
            controlData.dollData[doll] = FreshDoll(doll);
        }
    }
    FillUpTo(achievementData.status, DollMax, FreshDollStatus);
}

void CostumeData::StartUp() {
    *this = {};
    controlData.nowCostume = eCostumeID::_23_Sai;
    LoadProc();
}

void CostumeData::LoadProc() {
    const int costume = static_cast<int>(controlData.nowCostume);
    if (costume < 0 || costume >= CostumeMax) {
        controlData.nowCostume = eCostumeID::_23_Sai;
    }
    FillUpTo(achievementData.status, CostumeMax, FreshCostumeStatus);
}

void GalleryData::StartUp() {
    *this = {};
    LoadProc();
}

void GalleryData::LoadProc() {
    FillUpTo(IsUnlockFlags, Home::Gallery::GalleryItem::kSavedItemCount, [](int) { return false; });
    FillUpTo(AchiveOpenStatus, Home::Gallery::GalleryItem::kSavedItemCount, [](int) { return eOpenStatus::LOCK; });
}

void WorldMapData::StartUp() {
    *this = {};
    LoadProc();
}

void WorldMapData::LoadProc() {
    FillUpTo(achievementData.eventStatus, WorldMap::WorldMapCatalog::kEventCount, LockedStatus);
    FillUpTo(achievementData.albumStatus, WorldMap::WorldMapCatalog::kAlbumContentCount, LockedStatus);
}

void WorldMapData::Fields(engine::FieldVisitor& visit) {
    visit("IsViewedOverAll", IsViewedOverAll);
    visit("IsViewedEntryPopupBefStgWbl", IsViewedEntryPopupBefStgWbl);
    visit("IsViewedAddAlbumPopup", IsViewedAddAlbumPopup);
    visit("IsViewedNoboshiEntMovie", IsViewedNoboshiEntMovie);
    visit("GetEsaCountRed", GetEsaCountRed);
    visit("GetEsaCountWbl", GetEsaCountWbl);
    visit("GetEsaCountYel", GetEsaCountYel);
    visit("GetEsaCountGrn", GetEsaCountGrn);
    visit("GetEsaCountMgo", GetEsaCountMgo);
    visit("GetEsaCountAftStgClrPart1", GetEsaCountAftStgClrPart1);
    visit("GetEsaCountBlu", GetEsaCountBlu);
    visit("GetEsaCountCld", GetEsaCountCld);
    visit("GetEsaCountYng", GetEsaCountYng);
    visit("GetEsaCountAdu", GetEsaCountAdu);
    visit("GetEsaCountOld", GetEsaCountOld);
    visit("GetEsaCountFnl", GetEsaCountFnl);
    visit("GetEsaCountAftStgClrPart2", GetEsaCountAftStgClrPart2);
    visit("achievementData", achievementData);
}

}  // namespace SaveData
