#include "game/save/save_data_manager.h"

#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "game/save/save_data_info.h"
#include "game/save/save_data_system.h"

namespace SaveData::SaveDataManager {

namespace {

struct Manager {
    SaveDataInfo info;
    bool is_loaded = false;
};

engine::RunStatic<Manager> s_instance;

SaveDataInfo& Root() {
    return s_instance->info;
}

}  // namespace

void Initialize() {
    *s_instance = Manager();
}

void Load() {
    Root().Load();
    s_instance->is_loaded = true;
}

void Save() {
    if (!s_instance->is_loaded) {
        engine::ReportError("Save before the first load: the stored game is left as it is.");
        return;
    }
    Root().Save();
    SaveDataSystem::Save();
}

void DeleteAll() {
    SaveDataSystem::DeleteAll();
}

const SaveDataInfo& Sections() {
    return Root();
}

AgreementData GetAgreementData() {
    return Sections()._Agreement;
}
void SetAgreementData(const AgreementData& data) {
    Root()._Agreement = data;
}

TitleData GetTitleData() {
    return Sections()._Title;
}
void SetTitleData(const TitleData& data) {
    Root()._Title = data;
}

TVData GetTVData() {
    return Sections()._TV;
}
void SetTVData(const TVData& data) {
    Root()._TV = data;
}

OptionData GetOptionData() {
    return Sections()._Option;
}
void SetOptionData(const OptionData& data) {
    Root()._Option = data;
}

AchievementData GetAchievementData() {
    return Sections()._Achievement;
}
void SetAchievementData(const AchievementData& data) {
    Root()._Achievement = data;
}

MovieAchievement GetMovieAchievement() {
    return Sections()._Movie.achievementData;
}
void SetMovieAchievement(const MovieAchievement& data) {
    Root()._Movie.achievementData = data;
}

NewsAchievement GetNewsAchievement() {
    return Sections()._News.achievementData;
}
void SetNewsAchievement(const NewsAchievement& data) {
    Root()._News.achievementData = data;
}

void SetHomeAchievement(const HomeAchievement& data) {
    Root()._Home.achievementData = data;
}

ClockData GetClockData() {
    return Sections()._Clock;
}
void SetClockData(const ClockData& data) {
    Root()._Clock = data;
}

DollHouseControl GetDollHouseControl() {
    return Sections()._DollHouse.controlData;
}
void SetDollHouseControl(const DollHouseControl& data) {
    Root()._DollHouse.controlData = data;
}

void SetDollHouseAchievement(const DollHouseAchievement& data) {
    Root()._DollHouse.achievementData = data;
}

CostumeControl GetCostumeControl() {
    return Sections()._Costume.controlData;
}
void SetCostumeControl(const CostumeControl& data) {
    Root()._Costume.controlData = data;
}

void SetCostumeAchievement(const CostumeAchievement& data) {
    Root()._Costume.achievementData = data;
}

MedalData GetMedalData() {
    return Sections()._Medal;
}
void SetMedalData(const MedalData& data) {
    Root()._Medal = data;
}

GalleryData GetGalleryData() {
    return Sections()._Gallery;
}
void SetGalleryData(const GalleryData& data) {
    Root()._Gallery = data;
}

StampAlbumData GetStampAlbumData() {
    return Sections()._StampAlbum;
}
void SetStampAlbumData(const StampAlbumData& data) {
    Root()._StampAlbum = data;
}

BaitBowlData GetBaitBowlData() {
    return Sections()._BaitBowl;
}
void SetBaitBowlData(const BaitBowlData& data) {
    Root()._BaitBowl = data;
}

GachaData GetGachaData() {
    return Sections()._Gacha;
}
void SetGachaData(const GachaData& data) {
    Root()._Gacha = data;
}

WorldMapData GetWorldMapData() {
    return Sections()._WorldMap;
}
void SetWorldMapData(const WorldMapData& data) {
    Root()._WorldMap = data;
}

WorldMapAchievement GetWorldMapAchievement() {
    return Sections()._WorldMap.achievementData;
}
void SetWorldMapAchievement(const WorldMapAchievement& data) {
    Root()._WorldMap.achievementData = data;
}

EndRollData GetEndRollDataData() {
    return Sections()._EndRoll;
}
void SetEndRollData(const EndRollData& data) {
    Root()._EndRoll = data;
}

FldStgMngData GetFldStgMngData() {
    return Sections()._FldStgMng;
}
void SetFldStgMngData(const FldStgMngData& data) {
    Root()._FldStgMng = data;
}

engine::Owned<FldStgData> GetFldStgData(eStageID stgID) {
    engine::Owned<FldStgData> copy;
    Root().ForEachStage([&]<class Stage>(eStageID id, const Stage& stage) {
        if (id == stgID) {
            copy = engine::Make<Stage>(stage);
        }
    });
    if (!copy && stgID != eStageID::None && !engine::NameOf(stgID).empty()) {
        throw std::logic_error(engine::EnumKey(stgID).ToString() + " has no record in src/game/save/save_data_info.h");
    }
    return copy;
}

void SetFldStgData(const FldStgData* fldStgData) {
    Root().ForEachStage([&]<class Stage>(eStageID, Stage& stage) {
        if (const auto* same = dynamic_cast<const Stage*>(fldStgData)) {
            stage = *same;
        }
    });
}

// Before the stage is played anew: its record is made afresh, but for what outlives a play.
void ResetFldStgData(eStageID stgID) {
    Root().ForEachStage([&]<class Stage>(eStageID id, Stage& stage) {
        if (id != stgID) {
            return;
        }
        Stage fresh;
        static_cast<FldStgData&>(fresh) = stage;
        fresh.Reset();
        if (fresh.GiftBoxes() != nullptr) {
            *fresh.GiftBoxes() = *stage.GiftBoxes();
        }
        stage = fresh;
    });
    Save();
}

}  // namespace SaveData::SaveDataManager
