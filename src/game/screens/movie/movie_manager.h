#pragma once

#include "game/screens/movie/movie_play_work.h"
#include "game/screens/movie/movie_skip_controller.h"

// Plays the story's videos over the screen, three at a time, with their sound and a button to skip them:
//
//     co_await MovieManager::ReqPlay(movie, sound, Bind(this, &Page::OnMovie), LoopType::EndLoop, true);
//     ...  if (MovieManager::IsReqSkip(movie)) ...
//     MovieManager::ReqStop(movie);
//
// The video must be loaded. Who starts one stops it: until then its place is taken. Without a free place a request does
// nothing, and so does everything on a video that has none. A video that fails is stopped, and its owner hears of it.

namespace Movie {

struct MovieIDs {
    VideoID _MovID;
    SoundID _WavID = kNoSound;  // none beside it
};

namespace MovieManager {

using CBEvent = MoviePlayWork::CBEvent;
using LoopType = MoviePlayer::LoopType;

void Intialize();
void RegistReqLoadResources();
void GameUpdate();
void CallOnSuspend();
void CallOnResume();

void ReqPrepare(VideoID movID, CBEvent cbEvent = nullptr);
void ReqPrepare(VideoID movID, SoundID sndID, CBEvent cbEvent = nullptr);
int GetPreparedStatus(VideoID id);  // 1 when it is prepared, 0 before; -1 when no place holds it

// End when the video has started, or has failed.
engine::Task<> ReqPlay(MovieIDs ids, CBEvent cbEvent = nullptr, LoopType loopType = LoopType::None,
                       bool needSkipBtn = false, int layer = 0, float posz = 1.0f);
engine::Task<> ReqPlay(VideoID movID, CBEvent cbEvent = nullptr, LoopType loopType = LoopType::None,
                       bool needSkipBtn = false, int layer = 0, float posz = 1.0f);
engine::Task<> ReqPlay(VideoID movID, SoundID sndID, CBEvent cbEvent = nullptr, LoopType loopType = LoopType::None,
                       bool needSkipBtn = false, int layer = 0, float posz = 1.0f);
bool IsPlayStart(VideoID id);

void ReqPause(VideoID id);
void ReqResume(VideoID id);
void ReqSkipToEnd(VideoID id);
void ReqStop(VideoID id);

void ReqSkipButton(VideoID id, SkipBtnType btnType = SkipBtnType::Full);
void RemoveSkipButton();
bool HasSkipButton(VideoID id);
bool IsReqSkip(VideoID id);

}  // namespace MovieManager

}  // namespace Movie
