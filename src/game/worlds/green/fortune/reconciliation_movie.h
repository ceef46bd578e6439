#pragma once

#include "catalogue/rsrc_webm.h"
#include "game/screens/movie/movie_play_work.h"
#include "game/system/fades/fade_screen_client.h"
#include "game/worlds/green/green_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Green::Fortune {

inline constexpr Movie::VideoID kInMovie = Movie::VideoID::vid0305evenakanaori1;
inline constexpr Movie::VideoID kLoopMovie = Movie::VideoID::vid0305evenakanaori2;

// What the sisters remember, as a film in the window. It takes no input, and closes by itself behind a white fade.
class ZoomNakanaoriMovieCtrl final : public Zoom::AreaCloseUp<&FldStgMapProgressControlGreen::_Fortune> {
public:
    ZoomNakanaoriMovieCtrl();

private:
    void ContentLocalStart() override { Play(ShowMovie()); }

    engine::Task<> ShowMovie();
    engine::Task<> FadeToWhite();
    void StartVideo(Movie::VideoID video, Movie::MoviePlayer::LoopType loop);
    void MoviePlayCallBack(Movie::MoviePlayer* player, Movie::MoviePlayer::Event event, Movie::MoviePlayWork* work);

    SystemFade::FadeScreenClient m_FadeCtrl;
    bool m_isMovieEnd = false;
};

}  // namespace FldStg::Green::Fortune
