#pragma once

#include <string_view>
#include <vector>

#include "game/home/doll_house/place_types.h"
#include "game/save/section.h"
#include "game/system/game_define.h"

// Sections of everything that is unlocked. Their lists follow the catalogues, by id or by place.

namespace SaveData {

// Goals reached, by AchievementID.
struct AchievementData {
    static constexpr std::string_view kKey = "SaveData.AchievementData";

    std::vector<bool> Flags;

    void StartUp();
    void LoadProc();
    void Fields(engine::FieldVisitor& visit) { visit("Flags", Flags); }
};

struct StatusList {
    std::vector<AchievementStatus> status;

    void Fields(engine::FieldVisitor& visit) { visit("status", status); }
};
struct MovieAchievement : StatusList {};      // by MovieID
struct NewsAchievement : StatusList {};       // by NewsCatalog::ContentID
struct HomeAchievement : StatusList {};       // by eHomeContentID
struct DollHouseAchievement : StatusList {};  // by DollID
struct CostumeAchievement : StatusList {};    // by eCostumeID

struct MovieData {
    static constexpr std::string_view kKey = "SaveData.MovieData";

    MovieAchievement achievementData;

    void StartUp();
    void LoadProc();
    void Fields(engine::FieldVisitor& visit) { visit("achievementData", achievementData); }
};

struct NewsData {
    static constexpr std::string_view kKey = "SaveData.NewsData";

    NewsAchievement achievementData;

    void StartUp();
    void LoadProc();
    void Fields(engine::FieldVisitor& visit) { visit("achievementData", achievementData); }
};

struct HomeData {
    static constexpr std::string_view kKey = "SaveData.HomeData";

    HomeAchievement achievementData;

    void StartUp();
    void LoadProc();
    void Fields(engine::FieldVisitor& visit) { visit("achievementData", achievementData); }
};

struct DollData {
    Home::DollHouse::PlaceInfo placeInfo;

    void Fields(engine::FieldVisitor& visit) { visit("placeInfo", placeInfo); }
};

struct DollHouseControl {
    std::vector<DollData> dollData;  // by DollID

    void Fields(engine::FieldVisitor& visit) { visit("dollData", dollData); }
};

struct DollHouseData {
    static constexpr std::string_view kKey = "SaveData.DollHouseData";

    DollHouseControl controlData;
    DollHouseAchievement achievementData;

    void StartUp();
    void LoadProc();
    void Fields(engine::FieldVisitor& visit) {
        visit("controlData", controlData);
        visit("achievementData", achievementData);
    }
};

struct CostumeControl {
    Game::Common::GameDefine::eCostumeID nowCostume{};  // the one that the girl wears

    void Fields(engine::FieldVisitor& visit) { visit("nowCostume", nowCostume); }
};

struct CostumeData {
    static constexpr std::string_view kKey = "SaveData.CostumeData";

    CostumeControl controlData;
    CostumeAchievement achievementData;

    void StartUp();
    void LoadProc();
    void Fields(engine::FieldVisitor& visit) {
        visit("controlData", controlData);
        visit("achievementData", achievementData);
    }
};

// By GalleryItem::ItemCode, with one entry more than there are items.
struct GalleryData {
    static constexpr std::string_view kKey = "SaveData.GalleryData";

    std::vector<bool> IsUnlockFlags;
    std::vector<Achievement::eOpenStatus> AchiveOpenStatus;

    void StartUp();
    void LoadProc();
    void Fields(engine::FieldVisitor& visit) {
        visit("IsUnlockFlags", IsUnlockFlags);
        visit("AchiveOpenStatus", AchiveOpenStatus);
    }
};

struct WorldMapAchievement {
    std::vector<AchievementStatus> eventStatus;  // by place in the catalogue's event list
    std::vector<AchievementStatus> albumStatus;  // by AlbumContentID

    void Fields(engine::FieldVisitor& visit) {
        visit("eventStatus", eventStatus);
        visit("albumStatus", albumStatus);
    }
};

struct WorldMapData {
    static constexpr std::string_view kKey = "SaveData.WorldMapData";

    bool IsViewedOverAll = false;
    bool IsViewedEntryPopupBefStgWbl = false;
    bool IsViewedAddAlbumPopup = false;
    bool IsViewedNoboshiEntMovie = false;
    // Fish received from the map's events, by the state of the map.
    int GetEsaCountRed = 0;
    int GetEsaCountWbl = 0;
    int GetEsaCountYel = 0;
    int GetEsaCountGrn = 0;
    int GetEsaCountMgo = 0;
    int GetEsaCountAftStgClrPart1 = 0;
    int GetEsaCountBlu = 0;
    int GetEsaCountCld = 0;
    int GetEsaCountYng = 0;
    int GetEsaCountAdu = 0;
    int GetEsaCountOld = 0;
    int GetEsaCountFnl = 0;
    int GetEsaCountAftStgClrPart2 = 0;
    WorldMapAchievement achievementData;

    void StartUp();
    void LoadProc();
    void Fields(engine::FieldVisitor& visit);
};

}  // namespace SaveData
