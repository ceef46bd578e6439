/*
 * Plays up to four videos in turn on a panel that fades over the page. PageChangeMoviePrm loads,
 * prepares and starts them, mostly preparing one while its predecessor runs, and MoviePanel owns
 * the picture on which they appear. Player events first update the record of their video and then
 * go on to the panel, which takes the texture and notes loop points. ReqPrepare must come before
 * the first play, since it fills in the ids that Play reads.
 */
#include "game/system/pages/page_change_movie_prm.h"

#include <utility>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_template.h"
#include "engine/ui/graphic.h"
#include "game/system/animation/object_animation_controller.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

namespace Page {

namespace HierarchyObjectManager = HierarchyObject::HierarchyObjectManager;
namespace MovieManager = Movie::MovieManager;
namespace ResourceManager = kvatMiddle::ResourceManager;
using kvatRsrc::RsrcAnim::eID::ani101303stginload;
using kvatRsrc::RsrcTemplate::eID::prf1000complanefullUI;
using kvatRsrc::RsrcTemplate::eID::prf101303stginload;
using Movie::kNoSound;
using Movie::kNoVideo;
using Event = Movie::MoviePlayer::Event;
using LoopType = Movie::MoviePlayer::LoopType;

namespace {

// Videos, sounds and the loading sign share this one tag, so a single unload gives all of them
// back.
enum class RsrcLoadTag { PageChangeMovie };

// A video that can't be prepared counts too: it is left out.
bool IsReady(Movie::VideoID id) {
    // A missing video is ready at once, so waiting for it can't hold up the change.
    return id == kNoVideo || MovieManager::GetPreparedStatus(id) != 0;
}

}  // namespace

engine::Task<> PageChangeMoviePrm::RegistCollectResources() {
    for (const VideoID id : {_MovInID, _MovLoopID, _MovOutID, _MovEndID}) {
        if (id != kNoVideo) {
            ResourceManager::RegistCollectResource(id, RsrcLoadTag::PageChangeMovie);
        }
    }
    for (const SoundID id : {_WavInID, _WavLpID, _WavOutID}) {
        if (id != kNoSound) {
            ResourceManager::RegistCollectResource(id, RsrcLoadTag::PageChangeMovie);
        }
    }
    ResourceManager::RegistCollectResource(prf101303stginload, RsrcLoadTag::PageChangeMovie);
    ResourceManager::RegistCollectResource(ani101303stginload, RsrcLoadTag::PageChangeMovie);
    return ResourceManager::CollectResourceLoadStartAsync(RsrcLoadTag::PageChangeMovie);
}

void PageChangeMoviePrm::ReleaseResources() {
    ResourceManager::CollectResourceUnload(RsrcLoadTag::PageChangeMovie);
}

void PageChangeMoviePrm::ReqPrepare() {
    // A missing video counts as over from the start, so a wait for its end passes at once. The
    // loop is required and therefore begins as not over.
    in_ = {_MovInID, _MovInID == kNoVideo};
    loop_ = {_MovLoopID, false};
    out_ = {_MovOutID, _MovOutID == kNoVideo};
    end_ = {_MovEndID, _MovEndID == kNoVideo};
    if (_MovInID != kNoVideo) {
        MovieManager::ReqPrepare(_MovInID);
    }
    // Only the videos needed first are prepared here. The one that leads out follows when the loop
    // starts, the closing one when that one starts.
    MovieManager::ReqPrepare(_MovLoopID);
}

bool PageChangeMoviePrm::IsPrepared() const {
    return IsReady(_MovInID) && IsReady(_MovLoopID);
}

// The loop video always begins again, whatever follows it: only a loop point after the next page is ready ends it.
void PageChangeMoviePrm::ReqPlayIN(MovieManager::CBEvent cb) {
    // Stored before anything plays, because PlayMovieCallBack passes the events of every video on
    // to it.
    callback_ = std::move(cb);
    if (_MovInID != kNoVideo) {
        Play(&PageChangeMoviePrm::in_, LoopType::EndLoop, _WavInID);
    } else {
        // Without a lead-in the loop starts right here, and ReqPlayLP then leaves it running.
        Play(&PageChangeMoviePrm::loop_, LoopType::Loop, _WavLpID);
    }
}

void PageChangeMoviePrm::ReqPlayLP() {
    if (_MovInID != kNoVideo) {
        Play(&PageChangeMoviePrm::loop_, LoopType::Loop, _WavLpID);
        MovieManager::ReqStop(_MovInID);
    }
    ReqCreateNowLoading();
    if (_MovOutID != kNoVideo) {
        MovieManager::ReqPrepare(_MovOutID);
    }
}

bool PageChangeMoviePrm::IsPreparedOUT() const {
    return IsReady(_MovOutID);
}

bool PageChangeMoviePrm::ReqPlayOut() {
    if (_MovOutID == kNoVideo) {
        // Returns before anything is stopped, so the loop goes on until the caller ends it with
        // ReqStop.
        return false;
    }
    Play(&PageChangeMoviePrm::out_, LoopType::EndLoop, _WavOutID);
    MovieManager::ReqStop(_MovLoopID);
    ReqDestroyNowLoading();
    if (_MovEndID != kNoVideo) {
        MovieManager::ReqPrepare(_MovEndID);
    }
    return true;
}

bool PageChangeMoviePrm::IsPreparedEND() const {
    return IsReady(_MovEndID);
}

bool PageChangeMoviePrm::ReqPlayEND() {
    if (_MovEndID == kNoVideo) {
        return false;
    }
    Play(&PageChangeMoviePrm::end_, LoopType::EndLoop, kNoSound);
    MovieManager::ReqStop(_MovOutID);
    return true;
}

void PageChangeMoviePrm::ReqStop() {
    // Asks for all of them, whichever is playing, so it fits any step of the change.
    for (const VideoID id : {_MovInID, _MovLoopID, _MovOutID, _MovEndID}) {
        MovieManager::ReqStop(id);
    }
    for (const SoundID id : {_WavInID, _WavLpID, _WavOutID}) {
        if (id != kNoSound) {
            SoundManager::Stop(id);
        }
    }
}

void PageChangeMoviePrm::Play(MovWork PageChangeMoviePrm::*movie, LoopType loopType, SoundID sound) {
    // The member pointer is bound into the callback, so a late event of the previous video still
    // lands in that video's own record and not in that of its successor.
    Start(MovieManager::ReqPlay((this->*movie).id, engine::Bind(this, &PageChangeMoviePrm::PlayMovieCallBack, movie),
                                loopType));
    if (sound != kNoSound) {
        SoundManager::PlaySE(sound);
    }
}

void PageChangeMoviePrm::PlayMovieCallBack(MovWork PageChangeMoviePrm::*movie, Movie::MoviePlayer* player, Event ev,
                                           Movie::MoviePlayWork* work) {
    MovWork& played = this->*movie;
    played.is_failed = played.is_failed || ev == Event::ErrorReceived;
    // An error also counts as the end, or a wait for a broken video would never finish. Both flags
    // stay set until ReqPrepare writes the records anew.
    played.is_over = played.is_over || played.is_failed || ev == Event::ReachLoopPoint;
    // Passed on last, so a receiver that asks IsPlayEndIN or its like already gets the new answer.
    callback_(player, ev, work);
}

void PageChangeMoviePrm::ReqCreateNowLoading() {
    // Belongs to no page, so cleaning up the page that is being left doesn't take it away. It
    // hangs below the panel, which SetMovPnl must have set by now.
    now_loading_ = HierarchyObjectManager::CreateSceneObject(prf101303stginload, PageID::None, panel_.get());
    if (now_loading_) {
        ObjectAnimationController::TakeOver(*now_loading_)
            ->_ChangeSetAnimtion(ani101303stginload, nullptr, ObjectAnimationController::eAnimPlayMODE::Loop, false);
    }
}

void PageChangeMoviePrm::ReqDestroyNowLoading() {
    HierarchyObjectManager::DestroySceneObject(now_loading_.get());
}

void MoviePanel::Create(PageChangeMoviePrmPtr movies) {
    movies_ = std::move(movies);
    // Page None here too: the panel has to outlast the page it covers. Without an image in the
    // template the videos still run, but nothing shows them.
    object_ = HierarchyObjectManager::CreateSceneObject(prf1000complanefullUI, PageID::None);
    image_ = object_ ? object_->GetInTree<engine::ui::RawImage>() : nullptr;
    fade_.SetShown(false);
    ShowFade();
    movies_->SetMovPnl(object_.get());
    movies_->ReqPrepare();
}

void MoviePanel::Destroy() {
    HierarchyObjectManager::DestroySceneObject(object_.get());
}

void MoviePanel::PlayIN() {
    movies_->ReqPlayIN(engine::Bind(this, &MoviePanel::PlayMovieCallBack));
}

bool MoviePanel::FadeOut() {
    // The names cross over: the page fades out while the panel fades in, and the other way round
    // in FadeIn.
    const bool is_covered = fade_.FadeIn();
    ShowFade();
    return is_covered;
}

bool MoviePanel::FadeIn() {
    const bool is_gone = fade_.FadeOut();
    ShowFade();
    return is_gone;
}

void MoviePanel::ShowFade() {
    if (image_) {
        image_->color = {1.0f, 1.0f, 1.0f, fade_.Alpha()};
    }
}

bool MoviePanel::TakeLoopPoint() {
    // Reading clears the flag, so one loop point is answered with true once, and several between
    // two calls count as one.
    return std::exchange(has_reached_end_, false);
}

void MoviePanel::PlayMovieCallBack(Movie::MoviePlayer* player, Event ev, Movie::MoviePlayWork* work) {
    if (ev == Event::StartPlay && image_) {
        // Each video that starts brings its own player, so the picture changes over at this event
        // and keeps the earlier texture until then.
        image_->texture = player->GetTexture();
        work->NoticeOtherDrawTarget();
    }
    has_reached_end_ = has_reached_end_ || ev == Event::ReachLoopPoint;
}

}  // namespace Page
