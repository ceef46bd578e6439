#pragma once

#include "engine/base/tracked.h"
#include "game/system/stage_id.h"

// The one door to the saved state. Everybody takes a copy, changes it, sets it back, and calls Save() when the
// change must survive:
//
//     SaveData::ClockData clock = SaveData::SaveDataManager::GetClockData();
//     clock.isAnounced = true;
//     SaveData::SaveDataManager::SetClockData(clock);
//     SaveData::SaveDataManager::Save();
//
// The sections lie in headers of their own: home_sections.h, system_sections.h, unlock_sections.h, stages/.

namespace SaveData {

struct SaveDataInfo;
struct FldStgData;
struct AchievementData;
struct AgreementData;
struct BaitBowlData;
struct ClockData;
struct CostumeAchievement;
struct CostumeControl;
struct DollHouseAchievement;
struct DollHouseControl;
struct EndRollData;
struct FldStgMngData;
struct GachaData;
struct GalleryData;
struct HomeAchievement;
struct MedalData;
struct MovieAchievement;
struct NewsAchievement;
struct OptionData;
struct StampAlbumData;
struct TVData;
struct TitleData;
struct WorldMapAchievement;
struct WorldMapData;

namespace SaveDataManager {

void Initialize();  // empty records, until Load
void Load();
void Save();       // writes everything and flushes; nothing before the first Load
void DeleteAll();  // empties the store; the next Save writes back what is in memory

// For who only looks, every frame perhaps; save_data_info.h tells what is there. Never keep it over a Set.
const SaveDataInfo& Sections();

AgreementData GetAgreementData();
void SetAgreementData(const AgreementData& data);
TitleData GetTitleData();
void SetTitleData(const TitleData& data);
TVData GetTVData();
void SetTVData(const TVData& data);
OptionData GetOptionData();
void SetOptionData(const OptionData& data);
AchievementData GetAchievementData();
void SetAchievementData(const AchievementData& data);
MovieAchievement GetMovieAchievement();
void SetMovieAchievement(const MovieAchievement& data);
NewsAchievement GetNewsAchievement();
void SetNewsAchievement(const NewsAchievement& data);
void SetHomeAchievement(const HomeAchievement& data);
ClockData GetClockData();
void SetClockData(const ClockData& data);
DollHouseControl GetDollHouseControl();
void SetDollHouseControl(const DollHouseControl& data);
void SetDollHouseAchievement(const DollHouseAchievement& data);
CostumeControl GetCostumeControl();
void SetCostumeControl(const CostumeControl& data);
void SetCostumeAchievement(const CostumeAchievement& data);
MedalData GetMedalData();
void SetMedalData(const MedalData& data);
GalleryData GetGalleryData();
void SetGalleryData(const GalleryData& data);
StampAlbumData GetStampAlbumData();
void SetStampAlbumData(const StampAlbumData& data);
BaitBowlData GetBaitBowlData();
void SetBaitBowlData(const BaitBowlData& data);
GachaData GetGachaData();
void SetGachaData(const GachaData& data);
WorldMapData GetWorldMapData();
void SetWorldMapData(const WorldMapData& data);
WorldMapAchievement GetWorldMapAchievement();
void SetWorldMapAchievement(const WorldMapAchievement& data);
EndRollData GetEndRollDataData();
void SetEndRollData(const EndRollData& data);
FldStgMngData GetFldStgMngData();
void SetFldStgMngData(const FldStgMngData& data);

// A copy of the world's own record; none for ids that are no stage.
engine::Owned<FldStgData> GetFldStgData(eStageID stgID);
void SetFldStgData(const FldStgData* fldStgData);  // the record's class tells the stage
void ResetFldStgData(eStageID stgID);              // for a new play; saves

}  // namespace SaveDataManager

}  // namespace SaveData
