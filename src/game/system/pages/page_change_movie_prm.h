#pragma once

#include <memory>

#include "game/screens/movie/movie_manager.h"
#include "game/system/fades/fade_timer.h"

namespace engine::ui {
class RawImage;
}

namespace Page {

// Videos that cover a change of the page: one leads in, one runs in a loop while the next page is set up, one leads
// out, one closes. Only the loop is required. The page that asks for the change loads them first:
//
//     auto movies = std::make_shared<PageChangeMoviePrm>();
//     movies->_MovLoopID = VideoID::vid101303stginred;
//     co_await movies->RegistCollectResources();
//     ReqNextPage(PageID::Stage, prm, movies);
class PageChangeMoviePrm final : public engine::Tracked {
public:
    using VideoID = Movie::VideoID;
    using SoundID = Movie::SoundID;

    VideoID _MovInID = Movie::kNoVideo;
    VideoID _MovLoopID = Movie::kNoVideo;
    VideoID _MovOutID = Movie::kNoVideo;
    VideoID _MovEndID = Movie::kNoVideo;
    SoundID _WavInID = Movie::kNoSound;
    SoundID _WavLpID = Movie::kNoSound;
    SoundID _WavOutID = Movie::kNoSound;

    engine::Task<> RegistCollectResources();
    void ReleaseResources();

    // The rest is for the page manager, in this order.
    void SetMovPnl(engine::SceneObject* parent) { panel_ = parent; }
    void ReqPrepare();
    bool IsPrepared() const;
    void ReqPlayIN(Movie::MovieManager::CBEvent cb);  // it hears of every video
    bool IsPlayEndIN() const { return in_.is_over; }
    void ReqPlayLP();
    bool IsPreparedOUT() const;
    bool IsFailedLP() const { return loop_.is_failed; }
    bool ReqPlayOut();  // false: there is none
    bool IsPlayEndOUT() const { return out_.is_over; }
    bool IsPreparedEND() const;
    bool ReqPlayEND();  // false: there is none
    bool IsPlayEndEND() const { return end_.is_over; }
    void ReqStop();

private:
    struct MovWork {
        VideoID id = Movie::kNoVideo;
        bool is_over = true;  // it has reached its end, has failed, or there is none
        bool is_failed = false;
    };

    void Play(MovWork PageChangeMoviePrm::*movie, Movie::MoviePlayer::LoopType loopType, SoundID sound);
    void PlayMovieCallBack(MovWork PageChangeMoviePrm::*movie, Movie::MoviePlayer* player, Movie::MoviePlayer::Event ev,
                           Movie::MoviePlayWork* work);
    void ReqCreateNowLoading();
    void ReqDestroyNowLoading();

    MovWork in_, loop_, out_, end_;
    Movie::MovieManager::CBEvent callback_;
    engine::Ref<engine::SceneObject> panel_;
    engine::Ref<engine::SceneObject> now_loading_;
};

using PageChangeMoviePrmPtr = std::shared_ptr<PageChangeMoviePrm>;

// The panel on which those videos are shown, over the whole screen.
class MoviePanel final : public engine::Tracked {
public:
    void Create(PageChangeMoviePrmPtr movies);
    void Destroy();

    PageChangeMoviePrm& Movies() const { return *movies_; }
    void PlayIN();
    bool FadeOut();  // a frame of it; true when the panel covers the page
    bool FadeIn();   // true when it is gone
    // Whether the video in the loop has come to its end since it was last asked.
    bool TakeLoopPoint();

private:
    void ShowFade();
    void PlayMovieCallBack(Movie::MoviePlayer* player, Movie::MoviePlayer::Event ev, Movie::MoviePlayWork* work);

    PageChangeMoviePrmPtr movies_;
    engine::Ref<engine::SceneObject> object_;
    engine::Ref<engine::ui::RawImage> image_;
    SystemFade::FadeTimer fade_{0.3f, false};
    bool has_reached_end_ = false;
};

}  // namespace Page
