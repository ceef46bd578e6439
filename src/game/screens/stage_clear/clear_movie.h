#pragma once

#include <vector>

#include "game/screens/movie/timeline_movie.h"
#include "game/screens/stage_clear/stage_clear_catalog.h"

namespace StageClear {

// The movie before or after the clear picture, be it a video or a timeline. One that fails is over.
class ClearMovie final : public engine::Tracked {
public:
    explicit ClearMovie(const MovPrm& prm) : prm_(prm) {}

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
    void OnVideo(Movie::MoviePlayer* player, Movie::MoviePlayer::Event ev, Movie::MoviePlayWork* work);

    MovPrm prm_;
    Movie::TimelineMovie timeline_;
    bool has_video_ended_ = false;
};

}  // namespace StageClear
