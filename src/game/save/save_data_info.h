#pragma once

#include <string>

#include "game/save/home_sections.h"
#include "game/save/stages/adu_stage_data.h"
#include "game/save/stages/blue_stage_data.h"
#include "game/save/stages/cld_stage_data.h"
#include "game/save/stages/fnl_stage_data.h"
#include "game/save/stages/green_stage_data.h"
#include "game/save/stages/mago_stage_data.h"
#include "game/save/stages/old_stage_data.h"
#include "game/save/stages/red_stage_data.h"
#include "game/save/stages/tutorial_stage_data.h"
#include "game/save/stages/water_blue_stage_data.h"
#include "game/save/stages/yellow_stage_data.h"
#include "game/save/stages/yng_stage_data.h"
#include "game/save/system_sections.h"
#include "game/save/unlock_sections.h"
#include "game/system/stage_id.h"

namespace SaveData {

// The whole saved state in memory: one record of every section. Each is stored under a key of its own, as one
// line of JSON.
struct SaveDataInfo {
    std::string _Version;  // of the application that made the save
    AgreementData _Agreement;
    TitleData _Title;
    TVData _TV;
    OptionData _Option;
    AchievementData _Achievement;
    MovieData _Movie;
    NewsData _News;
    HomeData _Home;
    DollHouseData _DollHouse;
    ClockData _Clock;
    CostumeData _Costume;
    MedalData _Medal;
    GalleryData _Gallery;
    StampAlbumData _StampAlbum;
    BaitBowlData _BaitBowl;
    GachaData _Gacha;
    TutrialData _Tutrial;
    WorldMapData _WorldMap;
    EndRollData _EndRoll;
    FldStgMngData _FldStgMng;
    FldStgDataTutrial _FldStgTut;
    FldStgDataRed _FldStgRed;
    FldStgDataWaterBlue _FldStgWbl;
    FldStgDataYellow _FldStgYel;
    FldStgDataGreen _FldStgGrn;
    FldStgDataMago _FldStgMgo;
    FldStgDataBlu _FldStgBlu;
    FldStgDataCld _FldStgCld;
    FldStgDataYng _FldStgYng;
    FldStgDataAdu _FldStgAdu;
    FldStgDataOld _FldStgOld;
    FldStgDataFnl _FldStgFnl;

    void Load();  // a section that is missing or damaged starts afresh
    void Save();  // into the store; the caller flushes

    // Calls `visit` with every section, in the order in which they are stored.
    template <class Visit>
    void ForEachSection(Visit visit) {
        visit(_Agreement);
        visit(_Title);
        visit(_TV);
        visit(_Option);
        visit(_Achievement);
        visit(_Movie);
        visit(_News);
        visit(_Home);
        visit(_Clock);
        visit(_DollHouse);
        visit(_Costume);
        visit(_Gallery);
        visit(_StampAlbum);
        visit(_BaitBowl);
        visit(_Medal);
        visit(_Gacha);
        visit(_Tutrial);
        visit(_WorldMap);
        visit(_EndRoll);
        visit(_FldStgMng);
        ForEachStage([&](eStageID, auto& stage) { visit(stage); });
    }

    // Calls `visit` with every stage's id and record.
    template <class Visit>
    void ForEachStage(Visit visit) {
        visit(eStageID::Tutrial, _FldStgTut);
        visit(eStageID::Red, _FldStgRed);
        visit(eStageID::WaterBlue, _FldStgWbl);
        visit(eStageID::Yellow, _FldStgYel);
        visit(eStageID::Green, _FldStgGrn);
        visit(eStageID::Mago, _FldStgMgo);
        visit(eStageID::Blue, _FldStgBlu);
        visit(eStageID::Cld, _FldStgCld);
        visit(eStageID::Yng, _FldStgYng);
        visit(eStageID::Adu, _FldStgAdu);
        visit(eStageID::Old, _FldStgOld);
        visit(eStageID::Fnl, _FldStgFnl);
    }
};

}  // namespace SaveData
