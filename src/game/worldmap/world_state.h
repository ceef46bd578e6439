#pragma once

#include <initializer_list>

#include "enums/Analytics.AnalyticsBase.ParameterWordID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/save/unlock_sections.h"
#include "game/system/stage_id.h"
#include "game/worldmap/events/world_map_event_data.h"

namespace WorldMap {

// A stretch of the story: from the map before a stage to the end of that stage.
struct Chapter {
    EventCode before;
    EventCode resumed;  // while its stage is in progress
    eStageID stage;
    Popup::PopupWindowManager::eKIND start_popup;
    Popup::PopupWindowManager::eKIND resume_popup;
    Analytics::AnalyticsBase::ParameterWordID word;
    int albums;     // that the player has: none, Mago's, or both
    int most_fish;  // that its visits give
    int SaveData::WorldMapData::*fish_count;
};

// How far the story has come, and what the map remembers of it. Changes are kept by Save.
class WorldState {
public:
    WorldState();  // as the saved game says: the first stage that isn't cleared tells the chapter

    EventCode Code() const { return _isInProgress ? _chapter->resumed : _chapter->before; }
    const Chapter& NowChapter() const { return *_chapter; }
    const WorldMapStageEventPrm& Events() const { return WorldMapEventData::GetStageEvent(Code()); }
    bool IsStageInProgress() const { return _isInProgress; }

    // Chapters go by their state before the stage, whether or not it is in progress.
    bool IsIn(std::initializer_list<EventCode> chapters) const;
    bool IsTutorial() const { return IsIn({EventCode::BefTutrial}); }
    bool IsInThePast() const { return IsIn({EventCode::BefStgYng, EventCode::BefStgAdu}); }
    bool HasReached(EventCode chapter) const;

    bool IsFishLeft() const { return _getEsaCount < _chapter->most_fish; }
    void CountFish() { ++_getEsaCount; }

    void Save() const;

    // What is shown once in a game.
    bool _isViewdOverAll = false;
    bool _isViewedEntryPopup = false;
    bool _isViewedAddAlbumPopup = false;
    bool _isViewedNiboshiEntMov = false;

private:
    const Chapter* _chapter;
    bool _isInProgress;
    int _getEsaCount = 0;
};

}  // namespace WorldMap
