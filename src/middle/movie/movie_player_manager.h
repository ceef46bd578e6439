#pragma once

#include <string_view>
#include <vector>

#include "middle/movie/movie_player.h"

namespace kvatMiddle {

// The pool behind MovieManager.
class MoviePlayerManager final : public engine::Tracked {
public:
    // Each player gets its component; those beyond the last audio source are silent.
    void CreatePlayers(const std::vector<engine::VideoPlayer*>& videoPlayers,
                       const std::vector<engine::AudioSource*>& audioSrcs);

    MoviePlayer* GetBlackPlayer() const;                             // a free one
    MoviePlayer* GetPlayer(const engine::VideoClipPtr& clip) const;  // the first that holds it
    std::vector<MoviePlayer*> BusyPlayers() const;
    engine::VideoClipPtr FindClip(std::string_view name) const;  // among those that the players hold

private:
    std::vector<engine::Owned<MoviePlayer>> players_;
};

}  // namespace kvatMiddle
