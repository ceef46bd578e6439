#pragma once

#include "game/system/input/button_control.h"

namespace WorldMap {

// Where an event is shown. EventView calls it its own.
enum class EventViewType { Window, FullScrn };

// The skip button of the map's events: one object for the window, one for the whole screen.
class EventViewSkipBtnCtrl {
public:
    void SetupAfterResouceLoaded();

    void ReqShow(EventViewType view);
    void ReqHide();

    void GameUpdate() { _btnCtrl.GameUpdate(true); }
    bool IsReqSkip() const { return _btnCtrl._IsRelease; }

private:
    engine::Ref<engine::SceneObject> _objWindow;
    engine::Vector3 _posWindw;
    engine::Ref<engine::SceneObject> _objFullScrn;
    Game::Common::ButtonControl _btnCtrl{Game::Common::InputCheckData::ePRIORITY::MOVIE_SKIP};
};

}  // namespace WorldMap
