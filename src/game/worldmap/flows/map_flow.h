#pragma once

#include "game/system/pages/page_define.h"
#include "game/worldmap/map_scene.h"

namespace WorldMap {

// What the page's flows share. Each is a state machine over the map, stepped by the page until it has an outcome.
class MapFlow : public engine::Tracked {
public:
    enum class Outcome {
        None,
        Finished,  // of a movie
        Home,
        Gacha,
        NewStage,
        ResumedStage,
    };

    explicit MapFlow(MapScene& map) : _map(&map) {}

    Outcome GameUpdate(Page::PageDefine::Status pageStatus);

    static void StopMusicAndSurroundings();

protected:
    virtual void Step(Page::PageDefine::Status pageStatus) = 0;
    void End(Outcome outcome) { _outcome = outcome; }  // the last of a step counts

    // In each step until it is true: the screen is uncovered, and the connection has been checked. Without one the flow
    // ends, for home.
    bool HasArrived(Page::PageDefine::Status pageStatus);

    // While the player is free on the map.
    bool OpenTappedAlbum();
    void WatchWayHome();
    bool WatchGachaButton();  // true when the flow has ended by it

    static void ShowMenu();
    static void HideMenu();

    engine::Ref<MapScene> _map;

private:
    enum class Arrival { PlayWaiting, CheckConnect, CheckingConnect };

    bool IsConnected();

    Arrival _arrival = Arrival::PlayWaiting;
    Outcome _outcome = Outcome::None;
};

}  // namespace WorldMap
