/*
 * Binds one plane to a video, to the sound beside it and to the skip button. Requests go down to
 * the player, and its events come back through MoviePlayCallBack, which updates the plane and the
 * flags before it passes the event to the owner. The task of ReqPlay does no work of its own after
 * the request: it waits for what those events set. ReqStop undoes everything and gives the place
 * back.
 */
#include "game/screens/movie/movie_play_work.h"

#include <utility>

#include "engine/picture/mesh_renderer.h"
#include "engine/run/wait.h"
#include "engine/scene/scene_object.h"
#include "game/screens/movie/movie_manager.h"
#include "game/system/sound/sound_manager.h"
#include "middle/movie/movie_manager.h"

namespace Movie {

using engine::Bind;
namespace Players = kvatMiddle::MovieManager;

namespace {

constexpr float kSoundFadeOut = 0.3f;

}  // namespace

MoviePlayWork::MoviePlayWork(engine::SceneObject* plane) : plane_(plane) {
    // Without a renderer material_ stays null, which is why its uses are checked.
    if (auto* renderer = plane->GetInTree<engine::MeshRenderer>()) {
        material_ = renderer->OwnMaterial();
    }
    plane->SetActive(false);
}

void MoviePlayWork::NoticeOtherDrawTarget() {
    plane_->SetActive(false);
}

int MoviePlayWork::PlaneLayer() const {
    return plane_->layer();
}

void MoviePlayWork::ReqKillSkipBtn() {
    if (MovieManager::HasSkipButton(movie_)) {
        MovieManager::RemoveSkipButton();
    }
}

bool MoviePlayWork::IsNowPlaying() const {
    return is_used_ && Players::IsNowPlaying(movie_);
}

// Leaves is_prepared_ alone, so a video prepared earlier still counts as prepared when ReqPlay
// takes the place again.
void MoviePlayWork::Take(VideoID movID, SoundID sndID, CBEvent cbEvent) {
    is_used_ = true;
    movie_ = movID;
    sound_ = sndID;
    is_started_ = false;
    callback_ = std::move(cbEvent);
}

void MoviePlayWork::ReqPrepare(VideoID movID, SoundID sndID, CBEvent cbEvent) {
    Take(movID, sndID, std::move(cbEvent));
    // Cleared before the request, so that a Prepared event arriving during the call isn't wiped
    // out.
    is_prepared_ = false;
    if (!Players::ReqPrepare(movID, Bind(this, &MoviePlayWork::MoviePlayCallBack))) {
        MoviePlayCallBack(nullptr, MoviePlayer::Event::ErrorReceived);  // whoever waits for it must hear of it
    }
    is_started_ = is_started_ || IsNowPlaying();  // what plays already doesn't start again
}

engine::Task<> MoviePlayWork::ReqPlay(VideoID movID, SoundID sndID, CBEvent cbEvent, MoviePlayer::LoopType loopType,
                                      bool needSkipBtn, int layer, float posz) {
    Take(movID, sndID, std::move(cbEvent));
    // Set ahead of the request because OnStartPlay reads it.
    needs_skip_button_ = needSkipBtn;
    Players::ReqPlay(movID, Bind(this, &MoviePlayWork::MoviePlayCallBack), loopType);
    is_started_ = is_started_ || IsNowPlaying();  // what plays already doesn't start again

    plane_->SetLayer(layer);
    const engine::Vector3 place = plane_->transform().LocalPosition();
    plane_->transform().SetPosition({place.x, place.y, posz});

    // ReqStop doesn't touch is_started_ but sets movie_ to kNoVideo, and that ends the wait. So
    // does another video taking the place.
    while (!is_started_ && movie_ == movID) {  // it may be stopped before it starts
        co_await engine::NextFrame();
    }
}

void MoviePlayWork::MoviePlayCallBack(MoviePlayer* player, MoviePlayer::Event ev) {
    // A copy, because the owner may ask for another video from inside the call, and Take would
    // then replace callback_ while it runs.
    const CBEvent owner = callback_;
    switch (ev) {
        case MoviePlayer::Event::Prepared:
            if (material_ != nullptr) {
                material_->main_texture = player->GetTexture();
            }
            is_prepared_ = true;
            break;
        case MoviePlayer::Event::StartPlay:
            OnStartPlay();
            break;
        case MoviePlayer::Event::ResumePlay:
            is_started_ = true;  // it was asked for again while it was paused
            break;
        case MoviePlayer::Event::ReachLoopPoint:
            // With LoopType::Loop the video goes on past this point, so its button stays.
            if (Players::GetLoopType(movie_) != MoviePlayer::LoopType::Loop) {
                ReqKillSkipBtn();
            }
            break;
        case MoviePlayer::Event::ErrorReceived:
            is_prepared_ = true;
            is_started_ = true;
            // Runs before the owner is told, so by then MovID is kNoVideo and the place is free
            // for a new request. The player is null if the error comes from a refused ReqPrepare.
            ReqStop();
            break;
        default:
            break;
    }
    owner(player, ev, this);
}

// Plane, sound and button wait for the player's StartPlay rather than the request. ResumePlay
// doesn't come here, so the sound isn't begun a second time.
void MoviePlayWork::OnStartPlay() {
    plane_->SetActive(true);
    if (sound_ != kNoSound) {
        SoundManager::PlayMovieBGM(sound_);
    }
    if (needs_skip_button_) {
        MovieManager::ReqSkipButton(movie_, SkipBtnType::Full);
    }
    is_started_ = true;
}

void MoviePlayWork::ReqPause() {
    Players::ReqPause(movie_);
    if (sound_ != kNoSound) {
        SoundManager::PauseMovieBGM();
    }
}

void MoviePlayWork::ReqResume() {
    Players::ReqResume(movie_);
    if (sound_ != kNoSound) {
        SoundManager::ResumeMovieBGM();
    }
}

void MoviePlayWork::ReqSkipToEnd() {
    Players::ReqSkipToEnd(movie_);
    if (sound_ != kNoSound) {
        SoundManager::StopMovieBGM();
    }
}

void MoviePlayWork::ReqStop() {
    ReqKillSkipBtn();
    Players::ReqStop(movie_);
    if (sound_ != kNoSound) {
        SoundManager::StopMovieBGM(kSoundFadeOut);
    }
    if (material_ != nullptr) {
        material_->main_texture = nullptr;
    }
    plane_->SetActive(false);
    // Cleared only now, because the calls above still need the video's id and need to know whether
    // it had a sound.
    movie_ = kNoVideo;
    sound_ = kNoSound;
    is_used_ = false;
    is_skip_requested_ = false;
    needs_skip_button_ = false;
}

}  // namespace Movie
