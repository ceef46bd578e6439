#include "middle/movie/movie_player_manager.h"

#include <utility>

namespace kvatMiddle {

void MoviePlayerManager::CreatePlayers(const std::vector<engine::VideoPlayer*>& videoPlayers,
                                       const std::vector<engine::AudioSource*>& audioSrcs) {
    for (const engine::Owned<MoviePlayer>& player : players_) {
        player->Dispose();
    }
    players_.clear();
    for (std::size_t i = 0; i < videoPlayers.size(); ++i) {
        players_.push_back(engine::Make<MoviePlayer>());
        players_.back()->Initialize(videoPlayers[i], i < audioSrcs.size() ? audioSrcs[i] : nullptr);
    }
}

MoviePlayer* MoviePlayerManager::GetBlackPlayer() {
    for (const engine::Owned<MoviePlayer>& player : players_) {
        if (player->NowState() == MoviePlayer::State::None) {
            return player.get();
        }
    }
    return nullptr;
}

MoviePlayer* MoviePlayerManager::GetPlayer(const VideoClipPtr& clip) {
    for (MoviePlayer* player : BusyPlayers()) {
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

bool MoviePlayerManager::ReqPrepare(const VideoClipPtr& clip, CBEvent cbEvent) {
    MoviePlayer* player = GetBlackPlayer();
    if (player != nullptr && clip != nullptr) {
        player->ReqPrepare(clip, std::move(cbEvent));
        return true;
    }
    return false;
}

bool MoviePlayerManager::ReqPlay(const VideoClipPtr& clip, CBEvent cbEvent, LoopType loopType) {
    MoviePlayer* player = GetPlayer(clip);
    if (player == nullptr) {
        player = GetBlackPlayer();
    }
    if (player == nullptr || clip == nullptr) {
        cbEvent(nullptr, MoviePlayer::Event::ErrorReceived);
        return false;
    }
    return player->ReqPlay(clip, std::move(cbEvent), loopType);
}

void MoviePlayerManager::ReqStop(const VideoClipPtr& clip) {
    if (MoviePlayer* player = GetPlayer(clip)) {
        player->ReqStop(true);
    }
}

void MoviePlayerManager::ReqPause(const VideoClipPtr& clip) {
    if (MoviePlayer* player = GetPlayer(clip)) {
        player->ReqPause();
    }
}

void MoviePlayerManager::ReqResume(const VideoClipPtr& clip) {
    if (MoviePlayer* player = GetPlayer(clip)) {
        player->ReqResume();
    }
}

void MoviePlayerManager::ReqSkipToEnd(const VideoClipPtr& clip) {
    if (MoviePlayer* player = GetPlayer(clip)) {
        player->ReqSkipToEnd();
    }
}

void MoviePlayerManager::ReqSetTime(const VideoClipPtr& clip, float time) {
    if (MoviePlayer* player = GetPlayer(clip)) {
        player->ReqSetTime(time);
    }
}

void MoviePlayerManager::ReqAllStop() {
    for (MoviePlayer* player : BusyPlayers()) {
        player->ReqStop(true);
    }
}

void MoviePlayerManager::ReqAllPause() {
    for (MoviePlayer* player : BusyPlayers()) {
        player->ReqPause();
    }
}

void MoviePlayerManager::ReqAllResume() {
    for (MoviePlayer* player : BusyPlayers()) {
        player->ReqResume();
    }
}

engine::TexturePtr MoviePlayerManager::GetTexture(const VideoClipPtr& clip) {
    const MoviePlayer* player = GetPlayer(clip);
    return player != nullptr ? player->GetTexture() : nullptr;
}

bool MoviePlayerManager::IsNowPlaying(const VideoClipPtr& clip) {
    const MoviePlayer* player = GetPlayer(clip);
    return player != nullptr && player->NowState() == MoviePlayer::State::Playing;
}

bool MoviePlayerManager::IsNowPausing(const VideoClipPtr& clip) {
    const MoviePlayer* player = GetPlayer(clip);
    return player != nullptr && player->NowState() == MoviePlayer::State::Pausing;
}

MoviePlayer::LoopType MoviePlayerManager::GetLoopType(const VideoClipPtr& clip) {
    const MoviePlayer* player = GetPlayer(clip);
    return player != nullptr ? player->GetLoopType() : LoopType::None;
}

}  // namespace kvatMiddle
