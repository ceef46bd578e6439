#pragma once

#include <vector>

#include "game/field/world_profile.h"
#include "game/screens/movie/timeline_movie.h"

namespace Movie {

// A movie that a page shows by itself, be it a video or a timeline: where a chapter opens, and before and after a clear
// picture. One that fails is over.
class StoryMovie final : public engine::Tracked {
public:
    using MovPrm = StageClear::MovPrm;

    explicit StoryMovie(const MovPrm& prm) : prm_(prm) {}

    kvatRsrc::RsrcWebm::eID id() const { return prm_._MovID; }
    bool IsVideo() const { return prm_._MovType == MovPrm::MovType::Movie; }
    std::vector<engine::EnumKey> Resources() const;

    void Prepare();
    bool IsPrepared() const;
    // Ends when it has started.
    engine::Task<> Play(engine::Ref<HierarchyObject::HierarchyObjectGroup> group, bool isNeedSkipBtn);
    void GameUpdate() { timeline_.GameUpdate(); }
    bool IsOver() const;  // or to be skipped
    void Stop();

private:
    void OnVideo(MoviePlayer* player, MoviePlayer::Event ev, MoviePlayWork* work);

    MovPrm prm_;
    TimelineMovie timeline_;
    bool has_video_ended_ = false;
};

}  // namespace Movie
