#pragma once

#include "game/worldmap/map_scene.h"

namespace WorldMap {

// Who stands where before a stage, and how side stories change that: the blue man wanders, the green sisters look for
// him, and the bus, Mago and the way into the house appear once enough has been seen.
class Townsfolk {
public:
    explicit Townsfolk(MapScene& map) : _map(&map) {}

    void PlaceEverybody();

    void OnSideStoryStart(OptionalEventCode story);
    // The icon that has come on the map by it; None when there is none.
    EventIconCode OnSideStoryEnd(OptionalEventCode story);

private:
    using Place = EventIconManager::BlueManPosition;

    void SelectBlueManIconPosition();
    void SelectBluemanIcon(bool isAftPlayOptEvHomeBefBlu);
    void SelectGrnSistersBefStgClrOptEvent();

    engine::Ref<MapScene> _map;
    Place _befBlueManType = Place::None;  // his last place, or the one that the sisters point to
};

}  // namespace WorldMap
