#pragma once

#include "catalogue/ids.h"
#include "middle/movie/movie_player.h"

// Plays the catalogue's videos, four at a time, into textures that the callers draw:
//
//     MovieManager::ReqPlay(id, Bind(this, &Screen::OnMovie), MoviePlayer::LoopType::None);
//     ...  case MoviePlayer::Event::Prepared:  image->texture = player->GetTexture();
//
// A video must be loaded. Operations on one that no player holds do nothing.

namespace kvatMiddle {

// A video by its id in either catalogue; the second one is empty. None while it isn't loaded, unless a player still
// holds it: what has been given back too early can be stopped.
struct MovieClip {
    MovieClip(kvatRsrc::RsrcWebm::eID id);
    MovieClip(kvatRsrc::RsrcMp4::eID) {}

    engine::VideoClipPtr clip;
};

namespace MovieManager {

using CBEvent = MoviePlayer::CBEvent;
using LoopType = MoviePlayer::LoopType;

void InitializeForEngine();
void CreatePlayers(int num);  // instead of those that are there

// False: there is no free player, or no video. A video that a player holds already stays with it.
bool ReqPrepare(const MovieClip& movie, CBEvent cbEvent);
// The same, and the callback hears of the error. A video that has been prepared goes on with its player.
bool ReqPlay(const MovieClip& movie, CBEvent cbEvent, LoopType loopType);

void ReqStop(const MovieClip& movie);
void ReqPause(const MovieClip& movie);
void ReqResume(const MovieClip& movie);
void ReqSkipToEnd(const MovieClip& movie);
void ReqSetTime(const MovieClip& movie, float time);  // seconds
void ReqAllStop();
void ReqAllPause();
void ReqAllResume();

engine::TexturePtr GetMovieTexture(const MovieClip& movie);
bool IsNowPlaying(const MovieClip& movie);
bool IsNowPausing(const MovieClip& movie);
LoopType GetLoopType(const MovieClip& movie);
inline engine::VideoClipPtr GetVideoClip(const MovieClip& movie) {
    return movie.clip;
}

}  // namespace MovieManager

}  // namespace kvatMiddle
