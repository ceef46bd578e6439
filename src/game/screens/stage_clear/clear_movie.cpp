/*
 * Plays one movie along either of two routes, the movie manager for a video or timeline_ for the
 * rest, and IsVideo() picks the route. The manager reports a video's end through OnVideo, which
 * raises has_video_ended_, and IsOver combines that flag with the manager's own status.
 */
#include "game/screens/stage_clear/clear_movie.h"

#include "game/system/objects/hierarchy_object_group.h"

namespace StageClear {

using engine::Bind;
using VideoEvent = Movie::MoviePlayer::Event;
namespace MovieManager = Movie::MovieManager;

namespace {

constexpr float kMusicFadeTime = 0.3f;

}  // namespace

std::vector<engine::EnumKey> ClearMovie::Resources() const {
    return {IsVideo() ? engine::EnumKey(prm_._MovID) : engine::EnumKey(prm_._MovPrefID), prm_._WavID};
}

void ClearMovie::Prepare() {
    if (IsVideo()) {
        MovieManager::ReqPrepare(id(), Bind(this, &ClearMovie::OnVideo));
    }
}

bool ClearMovie::IsPrepared() const {
    return !IsVideo() || MovieManager::GetPreparedStatus(id()) != 0;
}

engine::Task<> ClearMovie::Play(engine::Ref<HierarchyObject::HierarchyObjectGroup> group, bool isNeedSkipBtn) {
    const Movie::MovieIDs ids = {prm_._MovID, prm_._WavID};
    if (!IsVideo()) {
        timeline_.Play(*group, prm_._MovPrefID, ids, isNeedSkipBtn);
    } else if (!has_video_ended_) {
        // A video that has already reported its end, say an error while preparing, isn't started.
        return MovieManager::ReqPlay(ids, Bind(this, &ClearMovie::OnVideo), MovieManager::LoopType::EndLoop,
                                     isNeedSkipBtn);
    }
    return {};
}

void ClearMovie::OnVideo(Movie::MoviePlayer* /*player*/, VideoEvent ev, Movie::MoviePlayWork* /*work*/) {
    has_video_ended_ = has_video_ended_ || ev == VideoEvent::ReachLoopPoint || ev == VideoEvent::ErrorReceived;
}

bool ClearMovie::IsOver() const {
    if (!IsVideo()) {
        return timeline_.IsOver();
    }
    // IsPrepared lets -1 through as well, being non-zero, so a caller waiting on it goes on and
    // finds the movie over here.
    const bool has_no_place = MovieManager::GetPreparedStatus(id()) == -1;
    return has_video_ended_ || has_no_place || MovieManager::IsReqSkip(id());
}

void ClearMovie::Stop() {
    IsVideo() ? MovieManager::ReqStop(id()) : timeline_.Stop(kMusicFadeTime);
}

}  // namespace StageClear
