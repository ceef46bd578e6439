#pragma once

#include "game/screens/movie/movie_play_work.h"
#include "game/system/input/button_control.h"

namespace HierarchyObject {
class HierarchyObjectGroup;
}

namespace Movie {

enum class SkipBtnType {
    Full,   // in the corner of the screen
    Popup,  // inside the framed window of the world map's events
};

// The button that leaves a video, or the introduction's timeline. A part of the story that hasn't been watched yet is
// left only after a question; whoever plays it lets it stand still meanwhile.
class MovieSkipContoroller final : public engine::Tracked {
public:
    enum class SkipEvent { PopupDraw, PopupExec, PopupCancel };

    void ReqDraw(HierarchyObject::HierarchyObjectGroup& group, VideoID target, SkipBtnType btnType,
                 bool needConfirmPopup);
    void Remove();
    void GameUpdate();
    void SetLayer(int layer);

    VideoID Target() const { return target_; }  // kNoVideo without a button

    engine::Callback<void(SkipEvent ev)> _onEventCallBack;

private:
    enum class CtrlStatus { None, IconDraw, PopupDraw };

    void WatchButton();
    void WatchPopup();
    void KeepHeight();

    CtrlStatus status_ = CtrlStatus::None;
    VideoID target_ = kNoVideo;
    SkipBtnType type_ = SkipBtnType::Full;
    bool needs_confirmation_ = false;
    engine::Ref<HierarchyObject::HierarchyObjectGroup> group_;
    Game::Common::ButtonControl button_{Game::Common::InputCheckData::ePRIORITY::MOVIE_SKIP};
};

}  // namespace Movie
