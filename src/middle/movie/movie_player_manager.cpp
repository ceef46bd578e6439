/*
 * Holds the pool and hands players out by their state: one is free while it is None. Nothing here
 * marks a player as taken, so GetBlackPlayer returns the same one until a request has moved it out
 * of None. The look-ups by clip and by name see only the busy ones, in pool order.
 */
#include "middle/movie/movie_player_manager.h"

namespace kvatMiddle {

void MoviePlayerManager::CreatePlayers(const std::vector<engine::VideoPlayer*>& videoPlayers,
                                       const std::vector<engine::AudioSource*>& audioSrcs) {
    for (const engine::Owned<MoviePlayer>& player : players_) {
        player->Dispose();
    }
    players_.clear();
    for (std::size_t i = 0; i < videoPlayers.size(); ++i) {
        players_.push_back(engine::Make<MoviePlayer>());
        // With three video players and two audio sources the third player gets nullptr; surplus
        // audio sources are ignored.
        players_.back()->Initialize(videoPlayers[i], i < audioSrcs.size() ? audioSrcs[i] : nullptr);
    }
}

MoviePlayer* MoviePlayerManager::GetBlackPlayer() const {
    for (const engine::Owned<MoviePlayer>& player : players_) {
        if (player->NowState() == MoviePlayer::State::None) {
            return player.get();
        }
    }
    return nullptr;
}

MoviePlayer* MoviePlayerManager::GetPlayer(const engine::VideoClipPtr& clip) const {
    for (MoviePlayer* player : BusyPlayers()) {
        // A null clip matches nothing, not even a player whose GetClip is null itself.
        if (clip != nullptr && player->GetClip() == clip) {
            return player;
        }
    }
    return nullptr;
}

engine::VideoClipPtr MoviePlayerManager::FindClip(std::string_view name) const {
    for (const MoviePlayer* player : BusyPlayers()) {
        if (player->GetClip()->name == name) {
            return player->GetClip();
        }
    }
    return nullptr;
}

std::vector<MoviePlayer*> MoviePlayerManager::BusyPlayers() const {
    std::vector<MoviePlayer*> busy;
    for (const engine::Owned<MoviePlayer>& player : players_) {
        if (player->NowState() != MoviePlayer::State::None) {
            busy.push_back(player.get());
        }
    }
    return busy;
}

}  // namespace kvatMiddle
