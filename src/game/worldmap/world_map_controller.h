#pragma once

namespace WorldMap {

class WorldMapController {
public:
    // For the home: side stories that can no longer be met on the map count as seen, so that the gallery has them.
    // The caller saves.
    static void ForceAchiveOptEvent();
};

}  // namespace WorldMap
