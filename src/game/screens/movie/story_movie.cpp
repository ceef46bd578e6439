#include "game/screens/movie/story_movie.h"

#include "game/system/objects/hierarchy_object_group.h"

namespace Movie {

using engine::Bind;
using VideoEvent = MoviePlayer::Event;

namespace {

constexpr float kMusicFadeTime = 0.3f;

}  // namespace

std::vector<engine::EnumKey> StoryMovie::Resources() const {
    return {IsVideo() ? engine::EnumKey(prm_._MovID) : engine::EnumKey(prm_._MovPrefID), prm_._WavID};
}

void StoryMovie::Prepare() {
    if (IsVideo()) {
        MovieManager::ReqPrepare(id(), Bind(this, &StoryMovie::OnVideo));
    }
}

bool StoryMovie::IsPrepared() const {
    return !IsVideo() || MovieManager::GetPreparedStatus(id()) != 0;
}

engine::Task<> StoryMovie::Play(engine::Ref<HierarchyObject::HierarchyObjectGroup> group, bool isNeedSkipBtn) {
    const MovieIDs ids = {prm_._MovID, prm_._WavID};
    if (!IsVideo()) {
        timeline_.Play(*group, prm_._MovPrefID, ids, isNeedSkipBtn);
    } else if (!has_video_ended_) {
        return MovieManager::ReqPlay(ids, Bind(this, &StoryMovie::OnVideo), MovieManager::LoopType::EndLoop,
                                     isNeedSkipBtn);
    }
    return {};
}

void StoryMovie::OnVideo(MoviePlayer* /*player*/, VideoEvent ev, MoviePlayWork* /*work*/) {
    has_video_ended_ = has_video_ended_ || ev == VideoEvent::ReachLoopPoint || ev == VideoEvent::ErrorReceived;
}

bool StoryMovie::IsOver() const {
    if (!IsVideo()) {
        return timeline_.IsOver();
    }
    const bool has_no_place = MovieManager::GetPreparedStatus(id()) == -1;
    return has_video_ended_ || has_no_place || MovieManager::IsReqSkip(id());
}

void StoryMovie::Stop() {
    IsVideo() ? MovieManager::ReqStop(id()) : timeline_.Stop(kMusicFadeTime);
}

}  // namespace Movie
