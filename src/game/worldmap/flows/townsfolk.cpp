#include "game/worldmap/flows/townsfolk.h"

#include <algorithm>
#include <array>

#include "engine/base/random.h"
#include "game/unlocks/achievement_manager.h"

namespace WorldMap {

namespace {

using enum OptionalEventCode;

constexpr int kPlaces = 3;

// By the blue man's place.
constexpr std::array<OptionalEventCode, kPlaces> kSistersPointTo = {
    GreenSister_BefStgClr_Rock, GreenSister_BefStgClr_Forest, GreenSister_BefStgClr_River};
constexpr std::array<OptionalEventCode, kPlaces> kLastMeetingAt = {BlueMan_AftStgClr_Rock, BlueMan_AftStgClr_Forest,
                                                                   BlueMan_AftStgClr_River};

// An icon that is there once so many of a row of side stories have been seen.
struct EarnedIcon {
    EventIconCode icon;
    OptionalEventCode first;
    OptionalEventCode last;
    int needed;
};
constexpr EarnedIcon kEarnedIcons[] = {
    {EventIconCode::DummyBus, BefStgMgo_DummyPurple, BefStgMgo_DummyBlue, 3},
    {EventIconCode::Mago, PurpleLady_BefCldStg, BlueMan_BefCldStg_Forest, 3},
    {EventIconCode::DummyBefCldHome, Mago_BefCldStg, Mago_BefCldStg, 1},
};

bool IsSeen(OptionalEventCode story) {
    return Achievement::AchievementManager::IsUnlocked(story);
}

bool IsEarned(const EarnedIcon& row) {
    const auto is_in_row = [&](OptionalEventCode story) { return story >= row.first && story <= row.last; };
    return std::ranges::count_if(Achievement::AchievementManager::GetUnlock<OptionalEventCode>(), is_in_row) >=
           row.needed;
}

// By chance, but where he hasn't been met yet.
int PlaceForLastMeeting() {
    if (std::ranges::all_of(kLastMeetingAt, IsSeen)) {
        return 0;
    }
    int place = engine::random::Range(0, kPlaces);
    while (IsSeen(kLastMeetingAt[place])) {
        place = (place + 1) % kPlaces;
    }
    return place;
}

}  // namespace

void Townsfolk::PlaceEverybody() {
    EventIconManager& icons = _map->icons;
    icons.SetActive(true);
    SelectBlueManIconPosition();
    SelectBluemanIcon(IsSeen(Home_BefBluStgClr));
    if (_map->state.IsIn({EventCode::BefStgYel})) {
        SelectGrnSistersBefStgClrOptEvent();
    }
    for (const EarnedIcon& row : kEarnedIcons) {
        icons.SetEnable(row.icon, IsEarned(row));
    }
    if (icons.IsShown(EventIconCode::DummyBefCldHome)) {  // Mago has left, and the town has gone quiet
        icons.SetActive(false);
        icons.SetEnable(EventIconCode::DummyBefCldHome, true);
    }
}

void Townsfolk::OnSideStoryStart(OptionalEventCode story) {
    if (story == Mago_BefCldStg) {
        _map->icons.SetActive(false);
    }
}

EventIconCode Townsfolk::OnSideStoryEnd(OptionalEventCode story) {
    if (const OptionalEventCode* pointing = engine::FindIn(kSistersPointTo, story)) {
        _map->icons.ReqBlueManIconPosition(static_cast<Place>(pointing - kSistersPointTo.data()));
        SelectGrnSistersBefStgClrOptEvent();
    } else if (story == Home_BefBluStgClr) {
        SelectBluemanIcon(true);
    } else if (story == Mago_BefCldStg && !IsSeen(story)) {
        PlaceEverybody();  // its video has failed: nobody has left
    }
    for (const EarnedIcon& row : kEarnedIcons) {
        if (story >= row.first && story <= row.last && !_map->icons.IsShown(row.icon) && IsEarned(row)) {
            _map->icons.SetEnable(row.icon, true);
            return row.icon;
        }
    }
    return EventIconCode::None;
}

void Townsfolk::SelectBlueManIconPosition() {
    _befBlueManType = Place::None;
    if (_map->state.IsIn({EventCode::BefStgYel, EventCode::BefStgGrn, EventCode::BefStgMgo})) {
        _befBlueManType = static_cast<Place>(engine::random::Range(0, kPlaces));
    } else if (_map->state.IsIn({EventCode::BefStgBlu})) {
        _befBlueManType = static_cast<Place>(PlaceForLastMeeting());
    }
    _map->icons.ReqBlueManIconPosition(_befBlueManType);
}

// After the talk at home he waits on the hill.
void Townsfolk::SelectBluemanIcon(bool isAftPlayOptEvHomeBefBlu) {
    _map->icons.ReqEnableBlueManHill(isAftPlayOptEvHomeBefBlu);
}

// They point to where he is not, and he goes there once they have.
void Townsfolk::SelectGrnSistersBefStgClrOptEvent() {
    const int pointed = (static_cast<int>(_befBlueManType) + engine::random::Range(1, kPlaces)) % kPlaces;
    for (int place = 0; place < kPlaces; ++place) {
        _map->optional_bubbles.SetEnable(kSistersPointTo[place], place == pointed);
    }
    _befBlueManType = static_cast<Place>(pointed);
}

}  // namespace WorldMap
