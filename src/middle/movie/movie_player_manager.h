#pragma once

#include <string_view>
#include <vector>

#include "middle/movie/movie_player.h"

namespace kvatMiddle {

// The pool behind MovieManager, addressed by clip: the first player that holds it is meant. Without one nothing
// happens.
class MoviePlayerManager final : public engine::Tracked {
public:
    using VideoClipPtr = engine::VideoClipPtr;
    using CBEvent = MoviePlayer::CBEvent;
    using LoopType = MoviePlayer::LoopType;

    // Each player gets its component; those beyond the last audio source are silent.
    void CreatePlayers(const std::vector<engine::VideoPlayer*>& videoPlayers,
                       const std::vector<engine::AudioSource*>& audioSrcs);

    MoviePlayer* GetBlackPlayer();  // a free one
    MoviePlayer* GetPlayer(const VideoClipPtr& clip);
    VideoClipPtr FindClip(std::string_view name) const;  // among those that the players hold

    bool ReqPrepare(const VideoClipPtr& clip, CBEvent cbEvent);
    bool ReqPlay(const VideoClipPtr& clip, CBEvent cbEvent, LoopType loopType);
    void ReqStop(const VideoClipPtr& clip);
    void ReqPause(const VideoClipPtr& clip);
    void ReqResume(const VideoClipPtr& clip);
    void ReqSkipToEnd(const VideoClipPtr& clip);
    void ReqSetTime(const VideoClipPtr& clip, float time);
    void ReqAllStop();
    void ReqAllPause();
    void ReqAllResume();

    engine::TexturePtr GetTexture(const VideoClipPtr& clip);
    bool IsNowPlaying(const VideoClipPtr& clip);
    bool IsNowPausing(const VideoClipPtr& clip);
    LoopType GetLoopType(const VideoClipPtr& clip);

private:
    std::vector<MoviePlayer*> BusyPlayers() const;

    std::vector<engine::Owned<MoviePlayer>> players_;
};

}  // namespace kvatMiddle
