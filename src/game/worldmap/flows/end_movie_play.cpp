#include "game/worldmap/flows/end_movie_play.h"

#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "game/unlocks/achievement_manager.h"
#include "middle/resource/resource_manager.h"

namespace WorldMap {

using Movie::MoviePlayer;
using Sound = Movie::SoundID;
using Video = Movie::VideoID;
namespace MovieManager = Movie::MovieManager;

namespace {

constexpr EndMovPrm EndMovContentPrmList[] = {
    // state, video and sound, can be skipped
    {EventCode::BefStgRed, {Video::vid101303stginred, Sound::snd1013sestereo03stgin}, false},
    {EventCode::BefStgWbl, {Video::vid101303stginwbl, Sound::snd1013sestereo03stgin}, false},
    {EventCode::BefStgYel, {Video::vid101303stginyel, Sound::snd1013sestereo03stgin}, false},
    {EventCode::BefStgGrn, {Video::vid101303stgingre, Sound::snd1013sestereo03stgin}, false},
    {EventCode::BefStgMgo, {Video::vid101303stginmgo, Sound::snd1013bgm03stginmgo}, true},
    {EventCode::BefStgBlu, {Video::vid101303stginblu, Sound::snd1013sestereo03stgin}, false},
    {EventCode::BefStgCld, {Video::vid101303stginoutcld, Sound::snd1013bgm03stgincld}, true},
    {EventCode::BefStgOld, {Video::vid101303stginoutold, Sound::snd1013bgm03stginold}, true},
    {EventCode::BefStgFnl, {Video::vid101303stginoutfnl, Sound::snd1013bgm03stginfnl}, true},
};

}  // namespace

const EndMovPrm* EndMoviePlay::Find(EventCode state) {
    return engine::FindIn(EndMovContentPrmList, state, &EndMovPrm::_State);
}

void EndMoviePlay::RegistLoadResources(engine::EnumKey tag) const {
    kvatMiddle::ResourceManager::RegistCollectResource(_endMovPrm._MovIDs._MovID, tag);
    kvatMiddle::ResourceManager::RegistCollectResource(_endMovPrm._MovIDs._WavID, tag);
}

void EndMoviePlay::Step(Page::PageDefine::Status /*pageStatus*/) {
    const Video video = _endMovPrm._MovIDs._MovID;
    switch (_step) {
        case CtrlParam::Start:
            MovieManager::ReqPrepare(video);
            _fadeScrnClient.KickFadeOut(SystemFade::FadeScreenClient::eFadeColor::Black);
            _step = CtrlParam::Preparing;
            return;
        case CtrlParam::Preparing:
            if (_fadeScrnClient.GetFadeStatus() == SystemFade::eFadeStatus::FadeOutHOLD &&
                MovieManager::GetPreparedStatus(video) != 0) {
                PlayInPlaceOfMap();
            }
            return;
        case CtrlParam::PlayWait:
            if (MovieManager::IsPlayStart(video)) {
                _fadeScrnClient.KickFadeIn();
                _step = CtrlParam::Playing;
            }
            return;
        case CtrlParam::Playing:
            if (MovieManager::IsReqSkip(video)) {
                _step = CtrlParam::Stop;
            }
            return;
        case CtrlParam::Stop:
            Achievement::AchievementManager::RequestAchievementOpen(video);
            return End(Outcome::Finished);
    }
}

void EndMoviePlay::PlayInPlaceOfMap() {
    _map->HideBackgrounds();
    _map->icons.SetActive(false);
    HideMenu();
    _step = CtrlParam::PlayWait;  // first: a video that can't be played says so within the request
    engine::Start(MovieManager::ReqPlay(_endMovPrm._MovIDs, engine::Bind(this, &EndMoviePlay::PlayEndMovieCallBack),
                                        MovieManager::LoopType::EndLoop, _endMovPrm._NeedSkip));
}

void EndMoviePlay::PlayEndMovieCallBack(MoviePlayer*, MoviePlayer::Event ev, Movie::MoviePlayWork*) {
    if (ev == MoviePlayer::Event::ReachLoopPoint || ev == MoviePlayer::Event::ErrorReceived) {
        _step = CtrlParam::Stop;
    }
}

}  // namespace WorldMap
