#include "game/worlds/green/fortune/reconciliation_movie.h"

#include "engine/picture/mesh_renderer.h"
#include "game/screens/movie/movie_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Green::Fortune {

namespace {

namespace Movies = Movie::MovieManager;
using Movie::MoviePlayer;

enum class Part { Plane };
constexpr Slot kParts[] = {Slot(Part::Plane, prf1000complaneque)};

constexpr float BgmFadeSec = 0.5f;
constexpr float kFadeSeconds = 1.0f;
constexpr float kWhiteSeconds = 0.5f;

}  // namespace

ZoomNakanaoriMovieCtrl::ZoomNakanaoriMovieCtrl()
    : AreaCloseUp(kParts, {kInMovie, kLoopMovie, snd0305sestereoevenakanaori}) {}

// The second video is seen only under the fade.
Task<> ZoomNakanaoriMovieCtrl::ShowMovie() {
    do {
        co_await engine::NextFrame();
    } while (Movies::GetPreparedStatus(kInMovie) == 0 && Movies::GetPreparedStatus(kLoopMovie) == 0);
    StartVideo(kInMovie, MoviePlayer::LoopType::None);
    SoundManager::SetVolumeBGMs(0.5f * SoundManager::GetDefBgmVol(), BgmFadeSec);
    Sound(snd0305sestereoevenakanaori);
    while (!m_isMovieEnd) {
        co_await engine::NextFrame();
    }
    Movies::ReqStop(kInMovie);
    StartVideo(kLoopMovie, MoviePlayer::LoopType::Loop);
    SoundManager::SetDefVolumeBGMs(2.0f * BgmFadeSec);
    co_await FadeToWhite();

    m_FadeCtrl.KickFadeIn();
    Movies::ReqStop(kLoopMovie);
    Record().stageState = FldStgProgressCtrl_Fortune::StageState::WatchedMovie;
    ContentFinish(eZoomContentResult::Cancel);
}

Task<> ZoomNakanaoriMovieCtrl::FadeToWhite() {
    m_FadeCtrl.SetFadeTime(kFadeSeconds);
    m_FadeCtrl.KickFadeOut(SystemFade::FadeScreenClient::eFadeColor::White);
    while (m_FadeCtrl.GetFadeStatus() != SystemFade::eFadeStatus::FadeOutHOLD) {
        co_await engine::NextFrame();
    }
    co_await Seconds(kWhiteSeconds);
}

void ZoomNakanaoriMovieCtrl::StartVideo(Movie::VideoID video, MoviePlayer::LoopType loop) {
    engine::Start(Movies::ReqPlay(video, engine::Bind(this, &ZoomNakanaoriMovieCtrl::MoviePlayCallBack), loop));
}

void ZoomNakanaoriMovieCtrl::MoviePlayCallBack(MoviePlayer* player, MoviePlayer::Event event,
                                               Movie::MoviePlayWork* work) {
    if (event == MoviePlayer::Event::StartPlay) {
        The(Part::Plane).object().GetAllInTree<engine::MeshRenderer>().at(0)->OwnMaterial()->main_texture =
            player->GetTexture();
        work->NoticeOtherDrawTarget();
    } else if (event == MoviePlayer::Event::ReachLoopPoint || event == MoviePlayer::Event::ErrorReceived) {
        m_isMovieEnd = true;
    }
}

}  // namespace FldStg::Green::Fortune
