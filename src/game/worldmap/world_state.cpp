#include "game/worldmap/world_state.h"

#include <iterator>

#include "engine/base/lists.h"
#include "game/save/save_data_manager.h"
#include "game/save/system_sections.h"
#include "game/unlocks/achievement_manager.h"

namespace WorldMap {

using SaveData::WorldMapData;
namespace SaveDataManager = SaveData::SaveDataManager;

namespace {

using enum EventCode;
using enum Analytics::AnalyticsBase::ParameterWordID;
using enum Popup::PopupWindowManager::eKIND;

// In the order of the story. The second line of each: albums, fish, and where those are counted.
// clang-format off
constexpr Chapter kChapters[] = {
    {BefTutrial, ResumeTutrial, eStageID::Tutrial,   WORLDMAP_START_STAGE0,  WORLDMAP_LOAD_STAGE0,  ST0, 
     0, 0, nullptr},
    {BefStgRed,  ResumeStgRed,  eStageID::Red,       WORLDMAP_START_STAGE1,  WORLDMAP_LOAD_STAGE1,  ST1, 
     0, 2, &WorldMapData::GetEsaCountRed},
    {BefStgWbl,  ResumeStgWbl,  eStageID::WaterBlue, WORLDMAP_START_STAGE2,  WORLDMAP_LOAD_STAGE2,  ST2, 
     1, 2, &WorldMapData::GetEsaCountWbl},
    {BefStgYel,  ResumeStgYel,  eStageID::Yellow,    WORLDMAP_START_STAGE3,  WORLDMAP_LOAD_STAGE3,  ST3, 
     1, 2, &WorldMapData::GetEsaCountYel},
    {BefStgGrn,  ResumeStgGrn,  eStageID::Green,     WORLDMAP_START_STAGE4,  WORLDMAP_LOAD_STAGE4,  ST4, 
     1, 2, &WorldMapData::GetEsaCountGrn},
    {BefStgMgo,  ResumeStgMgo,  eStageID::Mago,      WORLDMAP_START_STAGE5,  WORLDMAP_LOAD_STAGE5,  ST5, 
     1, 0, &WorldMapData::GetEsaCountMgo},
    // Never chosen: whoever comes this far has cleared its stage.
    {AllStgClrPart1, AllStgClrPart1, eStageID::Red,   WORLDMAP_START_STAGE1,  WORLDMAP_LOAD_STAGE0,  ST1,
     0, 2, &WorldMapData::GetEsaCountAftStgClrPart1},
    {BefStgBlu,  ResumeStgBlu,  eStageID::Blue,      WORLDMAP_START_STAGE6,  WORLDMAP_LOAD_STAGE6,  ST6, 
     0, 2, &WorldMapData::GetEsaCountBlu},
    {BefStgCld,  ResumeStgCld,  eStageID::Cld,       WORLDMAP_START_STAGE7,  WORLDMAP_LOAD_STAGE7,  ST7, 
     2, 0, &WorldMapData::GetEsaCountCld},
    {BefStgYng,  ResumeStgYng,  eStageID::Yng,       WORLDMAP_START_STAGE8,  WORLDMAP_LOAD_STAGE8,  ST8, 
     2, 2, &WorldMapData::GetEsaCountYng},
    {BefStgAdu,  ResumeStgAdu,  eStageID::Adu,       WORLDMAP_START_STAGE9,  WORLDMAP_LOAD_STAGE9,  ST9, 
     2, 2, &WorldMapData::GetEsaCountAdu},
    {BefStgOld,  ResumeStgOld,  eStageID::Old,       WORLDMAP_START_STAGE10, WORLDMAP_LOAD_STAGE10, ST10,
     2, 2, &WorldMapData::GetEsaCountOld},
    {BefStgFnl,  ResumeStgFnl,  eStageID::Fnl,       WORLDMAP_START_STAGE11, WORLDMAP_LOAD_STAGE11, ST11,
     2, 2, &WorldMapData::GetEsaCountFnl},
    // After the end no bubble leads into a stage.
    {AllStgClrPart2, AllStgClrPart2, eStageID::Red,   WORLDMAP_START_STAGE1,  WORLDMAP_LOAD_STAGE0,  ST1,
     2, 3, &WorldMapData::GetEsaCountAftStgClrPart2},
};
// clang-format on

// Whoever has cleared the last stage is at the end, whatever else is open.
const Chapter* ChapterOfSavedGame() {
    const auto cleared = Achievement::AchievementManager::GetUnlock<eStageID>();
    const Chapter* end = std::prev(std::end(kChapters));
    if (engine::Contains(cleared, std::prev(end)->stage)) {
        return end;
    }
    return std::ranges::find_if(kChapters,
                                [&](const Chapter& chapter) { return !engine::Contains(cleared, chapter.stage); });
}

}  // namespace

WorldState::WorldState()
    : _chapter(ChapterOfSavedGame()), _isInProgress(SaveDataManager::GetFldStgMngData()._ScnPlayStgID != -1) {
    const WorldMapData saved = SaveDataManager::GetWorldMapData();
    _isViewdOverAll = saved.IsViewedOverAll;
    _isViewedEntryPopup = saved.IsViewedEntryPopupBefStgWbl;
    _isViewedAddAlbumPopup = saved.IsViewedAddAlbumPopup;
    _isViewedNiboshiEntMov = saved.IsViewedNoboshiEntMovie;
    if (_chapter->fish_count != nullptr) {
        _getEsaCount = saved.*_chapter->fish_count;
    }
}

void WorldState::Save() const {
    WorldMapData saved = SaveDataManager::GetWorldMapData();
    saved.IsViewedOverAll = _isViewdOverAll;
    saved.IsViewedEntryPopupBefStgWbl = _isViewedEntryPopup;
    saved.IsViewedAddAlbumPopup = _isViewedAddAlbumPopup;
    saved.IsViewedNoboshiEntMovie = _isViewedNiboshiEntMov;
    if (_chapter->fish_count != nullptr) {
        saved.*_chapter->fish_count = _getEsaCount;
    }
    SaveDataManager::SetWorldMapData(saved);
    SaveDataManager::Save();
}

bool WorldState::IsIn(std::initializer_list<EventCode> chapters) const {
    return engine::Contains(chapters, _chapter->before);
}

bool WorldState::HasReached(EventCode chapter) const {
    return _chapter >= engine::FindIn(kChapters, chapter, &Chapter::before);
}

}  // namespace WorldMap
