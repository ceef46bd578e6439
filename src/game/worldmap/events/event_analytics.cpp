#include "game/worldmap/events/event_analytics.h"

#include <optional>

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_webm.h"
#include "engine/base/lists.h"
#include "game/system/analytics/analytics_base.h"

namespace WorldMap {

namespace {

using ID = Analytics::AnalyticsBase::AnalyticsID;
using Template = kvatRsrc::RsrcTemplate::eID;
using Video = kvatRsrc::RsrcWebm::eID;

struct CountedEvent {
    engine::EnumKey shown;
    ID skipped;
    std::optional<ID> viewed;
};

const CountedEvent kCountedEvents[] = {
    // Side stories.
    {Template::prf101302freblugArock, ID::skipevent_blu_rock, ID::viewevent_blu_rock},
    {Template::prf101302freblugAforest, ID::skipevent_blu_forest, ID::viewevent_blu_forest},
    {Template::prf101302freblugAriver, ID::skipevent_blu_river, ID::viewevent_blu_river},
    {Template::prf101302freblugBrock, ID::skipevent_aft_st5_blu_rock, ID::viewevent_aft_st5_blu_rock},
    {Template::prf101302freblugBforest, ID::skipevent_aft_st5_blu_forest, ID::viewevent_aft_st5_blu_forest},
    {Template::prf101302freblugBriver, ID::skipevent_aft_st5_blu_river, ID::viewevent_aft_st5_blu_river},
    {Template::prf101302freblkmAred, ID::skipevent_bef_st5_shop, ID::viewevent_bef_st5_shop},
    {Template::prf101302freblkmAwbl, ID::skipevent_bef_st5_park, ID::viewevent_bef_st5_park},
    {Template::prf101302freblkmAyel, ID::skipevent_bef_st5_hosp, ID::viewevent_bef_st5_hosp},
    {Template::prf101302freblkmAgre, ID::skipevent_bef_st5_fortune, ID::viewevent_bef_st5_fortune},
    {Template::prf101302freblkmApur, ID::skipevent_bef_st5_grass, ID::viewevent_bef_st5_grass},
    {Template::prf101302freblkmAblu, ID::skipevent_bef_st5_river, ID::viewevent_bef_st5_river},
    {Video::vid101302fregregA0in, ID::skipevent_befopen_st4, ID::viewevent_befopen_st4},
    {Video::vid101302fregregA1forest, ID::skipevent_befopen_st4, ID::viewevent_befopen_st4},
    {Video::vid101302fregregA1river, ID::skipevent_befopen_st4, ID::viewevent_befopen_st4},
    {Video::vid101302fregregA1rock, ID::skipevent_befopen_st4, ID::viewevent_befopen_st4},
    {Video::vid101302fregregBfortune, ID::skipevent_aft_st4, ID::viewevent_aft_st4},
    {Video::vid101302freredrBbgr, ID::skipevent_aft_st1, ID::viewevent_aft_st1},
    {Video::vid101302frewblwBpark, ID::skipevent_aft_st2, ID::viewevent_aft_st2},
    {Video::vid101302freyelyAlost, ID::skipevent_befopen_st3, ID::viewevent_befopen_st3},
    {Video::vid101302freyelyBbird, ID::skipevent_aft_st3, ID::viewevent_aft_st3},
    // Those that lead into a stage count only when they are skipped.
    {Video::vid101302eveblktA, ID::skipevent_bef_st0, std::nullopt},
    {Video::vid101302everedrA, ID::skipevent_bef_st1, std::nullopt},
    {Video::vid101302evewblwA, ID::skipevent_bef_st2, std::nullopt},
    {Video::vid101302eveyelyA, ID::skipevent_bef_st3, std::nullopt},
    {Video::vid101302evegregA, ID::skipevent_bef_st4, std::nullopt},
    {Video::vid101302eveblkmA, ID::skipevent_bef_st5_busstop, std::nullopt},
};

}  // namespace

void SetWatchAnalytics(engine::EnumKey shown, bool is_skipped) {
    const CountedEvent* event = engine::FindIn(kCountedEvents, shown, &CountedEvent::shown);
    if (event == nullptr) {
        return;
    }
    if (is_skipped) {
        Analytics::AnalyticsBase::AnalyticsEvent(event->skipped);
    }
    if (event->viewed) {
        Analytics::AnalyticsBase::AnalyticsEvent(*event->viewed);
    }
}

}  // namespace WorldMap
