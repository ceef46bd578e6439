#include "game/worldmap/flows/entry_movie_play.h"

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "game/unlocks/achievement_manager.h"
#include "middle/resource/resource_manager.h"

namespace WorldMap {

using Sound = Movie::SoundID;
using Template = kvatRsrc::RsrcTemplate::eID;
using Video = Movie::VideoID;
namespace MovieManager = Movie::MovieManager;

namespace {

constexpr EntMovPrm EntryMovContentList[] = {
    {EventCode::BefStgWbl, MovType::TimeLine, Video::vid101302wldwAalbum, Template::prf101302wldwAalbum,
     Sound::snd1013bgm02wldwAalbum},
    {EventCode::BefStgGrn, MovType::TimeLine, Video::vid101302wldgAcamera, Template::prf101302wldgAcamera,
     Sound::snd1013bgm02wldgAcamera},
    {EventCode::BefStgMgo, MovType::TimeLine, Video::vid101302wldmAphone, Template::prf101302wldmAphone,
     Sound::snd1013bgm02wldmAphone},
};

constexpr float kMusicFadeSeconds = 0.3f;

}  // namespace

const EntMovPrm* EntryMoviePlay::FindUnseen(EventCode state) {
    const EntMovPrm* movie = engine::FindIn(EntryMovContentList, state, &EntMovPrm::_State);
    return movie != nullptr && !Achievement::AchievementManager::IsUnlocked(movie->_MovID) ? movie : nullptr;
}

void EntryMoviePlay::RegistLoadResources(engine::EnumKey tag) const {
    kvatMiddle::ResourceManager::RegistCollectResource(
        IsVideo() ? engine::EnumKey(_entMovPrm._MovID) : engine::EnumKey(_entMovPrm._MovTemplateID), tag);
    kvatMiddle::ResourceManager::RegistCollectResource(_entMovPrm._WavID, tag);
}

engine::Task<> EntryMoviePlay::SetupAsync() {
    if (IsVideo()) {
        co_await MovieManager::ReqPlay(_entMovPrm._MovID, _entMovPrm._WavID,
                                       engine::Bind(this, &EntryMoviePlay::PlayEntryMovieCallBack),
                                       MovieManager::LoopType::EndLoop, true);
    }
}

void EntryMoviePlay::PlayEntryMovieCallBack(Movie::MoviePlayer*, Movie::MoviePlayer::Event ev, Movie::MoviePlayWork*) {
    _isVideoOver |= ev == Movie::MoviePlayer::Event::ReachLoopPoint || ev == Movie::MoviePlayer::Event::ErrorReceived;
}

bool EntryMoviePlay::IsOver() const {
    return IsVideo() ? _isVideoOver || MovieManager::IsReqSkip(_entMovPrm._MovID) : _timeline.IsOver();
}

void EntryMoviePlay::Step(Page::PageDefine::Status /*pageStatus*/) {
    switch (_step) {
        case CtrlParam::Start:
            _map->icons.SetActive(false);
            if (!IsVideo()) {
                _timeline.Play(*_hierGrp, _entMovPrm._MovTemplateID, {_entMovPrm._MovID, _entMovPrm._WavID}, true);
            }
            _step = CtrlParam::Playing;
            return;
        case CtrlParam::Playing:
            _timeline.GameUpdate();
            if (IsOver()) {
                Achievement::AchievementManager::RequestAchievementOpen(_entMovPrm._MovID);
                _fadeScrnClient.KickFadeOut(SystemFade::FadeScreenClient::eFadeColor::White);
                _step = CtrlParam::FadeOuting;
            }
            return;
        case CtrlParam::FadeOuting:
            if (_fadeScrnClient.GetFadeStatus() == SystemFade::eFadeStatus::FadeOutHOLD) {
                IsVideo() ? MovieManager::ReqStop(_entMovPrm._MovID) : _timeline.Stop(kMusicFadeSeconds);
                _fadeScrnClient.KickFadeIn();
                End(Outcome::Finished);
            }
            return;
    }
}

}  // namespace WorldMap
