/*
 * Routes each request for a video to the MoviePlayer that holds its clip. One MovieManageInstance
 * in the scene owns the video components and the MoviePlayerManager, and s_instance refers to it.
 * InitializeForEngine() has to come first, then CreatePlayers() with the wanted number, since the
 * setup asks for zero players. Prepare and play requests may take a free player; the other calls
 * for one video do nothing, or return an empty answer, when no player holds it.
 */
#include "middle/movie/movie_manager.h"

#include <utility>

#include "engine/base/run_static.h"
#include "engine/scene/scene.h"
#include "middle/movie/movie_draw_util.h"
#include "middle/movie/movie_player_manager.h"
#include "middle/resource/resource_manager.h"
#include "middle/sound/sound_manager_base.h"

namespace kvatMiddle {

namespace MovieManager {

namespace {

// The players, and the components that they drive.
class MovieManageInstance final : public engine::Component {
public:
    MovieManageInstance() = default;
    MovieManageInstance(const MovieManageInstance&) = delete;

    // playerCnt must not be negative, as it becomes a size_t. Components are reused: going from
    // three to one keeps the first and makes two surplus, going from one to three adds two.
    void CreatePlayers(int playerCnt) {
        const auto count = static_cast<std::size_t>(playerCnt);
        while (video_players_.size() < count) {
            video_players_.push_back(object().Add<engine::VideoPlayer>());
        }
        // The list has at least playerCnt entries after the loop above, so this range is valid
        // even when nothing is surplus.
        std::vector<engine::VideoPlayer*> surplus(video_players_.begin() + playerCnt, video_players_.end());
        video_players_.resize(count);
        std::vector<engine::AudioSource*> sounds;
        for (int i = 0; i < playerCnt; ++i) {
            sounds.push_back(SoundManagerBase::GetMovieAudioSource(i));
        }
        // Video component i is paired with sound source i. The surplus is destroyed after this
        // call, so those components still exist while the players are exchanged.
        players.CreatePlayers(video_players_, sounds);
        for (engine::VideoPlayer* player : surplus) {
            engine::DestroyNow(player);
        }
    }

    MoviePlayerManager players;

private:
    std::vector<engine::VideoPlayer*> video_players_;  // on this object
};

engine::RunStatic<engine::Ref<MovieManageInstance>> s_instance;

MoviePlayerManager& Players() {
    return (*s_instance)->players;
}

MoviePlayer* PlayerOf(const MovieClip& movie) {
    return Players().GetPlayer(movie.clip);
}

// Looking for the holder first keeps a video on the player that has it, so a repeated request
// takes no second one.
MoviePlayer* PlayerOrFreeOne(const MovieClip& movie) {
    MoviePlayer* player = PlayerOf(movie);
    return player != nullptr ? player : Players().GetBlackPlayer();
}

bool IsInState(const MovieClip& movie, MoviePlayer::State state) {
    const MoviePlayer* player = PlayerOf(movie);
    return player != nullptr && player->NowState() == state;
}

}  // namespace

void InitializeForEngine() {
    // An instance already in the scene is taken over, so another call doesn't create a second one.
    auto* instance = engine::world::FindFirst<MovieManageInstance>();
    if (instance == nullptr) {
        instance = engine::SceneObject::Create("MovieManageInstance")->Add<MovieManageInstance>();
    }
    *s_instance = instance;
    instance->CreatePlayers(0);
    MovieDrawUtil::Initialize(&instance->object());
}

void CreatePlayers(int num) {
    (*s_instance)->CreatePlayers(num);
}

bool ReqPrepare(const MovieClip& movie, CBEvent cbEvent) {
    MoviePlayer* player = PlayerOrFreeOne(movie);
    if (player == nullptr || movie.clip == nullptr) {
        return false;
    }
    player->ReqPrepare(movie.clip, std::move(cbEvent));
    return true;
}

bool ReqPlay(const MovieClip& movie, CBEvent cbEvent, LoopType loopType) {
    MoviePlayer* player = PlayerOrFreeOne(movie);
    if (player == nullptr || movie.clip == nullptr) {
        // There may be no player to pass, so the callback must cope with nullptr here.
        // ReqPrepare() reports the same case by its result alone.
        cbEvent(nullptr, MoviePlayer::Event::ErrorReceived);
        return false;
    }
    return player->ReqPlay(movie.clip, std::move(cbEvent), loopType);
}

void ReqStop(const MovieClip& movie) {
    if (MoviePlayer* player = PlayerOf(movie)) {
        // Forced, so that a video that is still preparing stops too.
        player->ReqStop(true);
    }
}

void ReqPause(const MovieClip& movie) {
    if (MoviePlayer* player = PlayerOf(movie)) {
        player->ReqPause();
    }
}

void ReqResume(const MovieClip& movie) {
    if (MoviePlayer* player = PlayerOf(movie)) {
        player->ReqResume();
    }
}

void ReqSkipToEnd(const MovieClip& movie) {
    if (MoviePlayer* player = PlayerOf(movie)) {
        player->ReqSkipToEnd();
    }
}

void ReqSetTime(const MovieClip& movie, float time) {
    if (MoviePlayer* player = PlayerOf(movie)) {
        player->ReqSetTime(time);
    }
}

void ReqAllStop() {
    for (MoviePlayer* player : Players().BusyPlayers()) {
        player->ReqStop(true);
    }
}

void ReqAllPause() {
    for (MoviePlayer* player : Players().BusyPlayers()) {
        player->ReqPause();
    }
}

void ReqAllResume() {
    for (MoviePlayer* player : Players().BusyPlayers()) {
        player->ReqResume();
    }
}

// Null without a holder, and also while the holder has no picture.
engine::TexturePtr GetMovieTexture(const MovieClip& movie) {
    const MoviePlayer* player = PlayerOf(movie);
    return player != nullptr ? player->GetTexture() : nullptr;
}

bool IsNowPlaying(const MovieClip& movie) {
    return IsInState(movie, MoviePlayer::State::Playing);
}

bool IsNowPausing(const MovieClip& movie) {
    return IsInState(movie, MoviePlayer::State::Pausing);
}

LoopType GetLoopType(const MovieClip& movie) {
    const MoviePlayer* player = PlayerOf(movie);
    return player != nullptr ? player->GetLoopType() : LoopType::None;
}

}  // namespace MovieManager

MovieClip::MovieClip(kvatRsrc::RsrcWebm::eID id) : clip(ResourceManager::GetLoadedResource(id)) {
    // The test of s_instance lets a MovieClip be made before InitializeForEngine(), when there are
    // no players to search by name.
    if (clip == nullptr && *MovieManager::s_instance) {
        clip = MovieManager::Players().FindClip(engine::NameOf(id));
    }
}

}  // namespace kvatMiddle
