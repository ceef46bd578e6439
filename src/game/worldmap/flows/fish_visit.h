#pragma once

#include <vector>

#include "game/home/bait_bowl/bait_bowl_data_types.h"
#include "game/worldmap/events/event_view.h"
#include "game/worldmap/world_state.h"

namespace WorldMap {

// A call on whoever gives away dried fish. The first only introduces the purple lady; after that there is a fish of
// some colour for as long as the chapter has any.
struct FishVisit {
    struct Fish {
        Popup::BaitBowlData::eFISH kind;
        Popup::PopupWindowManager::eKIND popup;
        Movie::VideoID video;        // of the lady handing it over
        Movie::VideoID later_video;  // the same, years later
    };

    static void RegistLoadResources(engine::EnumKey tag);
    static FishVisit Draw(const WorldState& state);

    bool IsIntroduction() const { return code == NiboshiEventCode::PurpleLady_BefViewEntMov; }

    NiboshiEventCode code = NiboshiEventCode::None;
    std::vector<Movie::VideoID> videos{};
    EventView::Sound sound{};
    const Fish* fish = nullptr;  // none: the visit is in vain
};

}  // namespace WorldMap
