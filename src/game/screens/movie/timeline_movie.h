#pragma once

#include "game/screens/movie/movie_manager.h"
#include "game/system/timeline/playable_director.h"

namespace Movie {

// A part of the story that is a template with a timeline instead of a video: with its music, and a button that skips it
// after a question. Template and music must be loaded. Who plays it updates it, and stops it when it is over.
class TimelineMovie final : public engine::Tracked {
public:
    // `ids` names the video that it stands for.
    void Play(HierarchyObject::HierarchyObjectGroup& group, kvatRsrc::RsrcTemplate::eID movie, const MovieIDs& ids,
              bool isNeedSkipBtn);
    void GameUpdate();
    void Stop(float music_fade_time);

    // It has ended, is to be skipped, or has no timeline that could ever end.
    bool IsOver() const { return is_over_; }

private:
    void OnSkipButton(MovieSkipContoroller::SkipEvent ev);
    void OnEnd(kvatPlayableDirector* /*director*/) { is_over_ = true; }

    engine::Ref<HierarchyObject::HierarchyObjectGroup> group_;
    engine::Ref<engine::SceneObject> object_;
    engine::Ref<kvatPlayableDirector> director_;
    MovieSkipContoroller skip_button_;
    bool is_over_ = false;
};

}  // namespace Movie
