#include "game/worldmap/flows/entry_movie_play.h"

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "game/unlocks/achievement_manager.h"
#include "middle/resource/resource_manager.h"

namespace WorldMap {

using MovType = Movie::StoryMovie::MovPrm::MovType;
using Sound = Movie::SoundID;
using Template = kvatRsrc::RsrcTemplate::eID;
using Video = Movie::VideoID;

namespace {

constexpr EntMovPrm EntryMovContentList[] = {
    {EventCode::BefStgWbl,
     {MovType::TimeLine, Video::vid101302wldwAalbum, Template::prf101302wldwAalbum, Sound::snd1013bgm02wldwAalbum}},
    {EventCode::BefStgGrn,
     {MovType::TimeLine, Video::vid101302wldgAcamera, Template::prf101302wldgAcamera, Sound::snd1013bgm02wldgAcamera}},
    {EventCode::BefStgMgo,
     {MovType::TimeLine, Video::vid101302wldmAphone, Template::prf101302wldmAphone, Sound::snd1013bgm02wldmAphone}},
};

}  // namespace

const EntMovPrm* EntryMoviePlay::FindUnseen(EventCode state) {
    const EntMovPrm* movie = engine::FindIn(EntryMovContentList, state, &EntMovPrm::_State);
    return movie != nullptr && !Achievement::AchievementManager::IsUnlocked(movie->_Movie._MovID) ? movie : nullptr;
}

void EntryMoviePlay::RegistLoadResources(engine::EnumKey tag) const {
    for (const engine::EnumKey id : _movie.Resources()) {
        kvatMiddle::ResourceManager::RegistCollectResource(id, tag);
    }
}

engine::Task<> EntryMoviePlay::SetupAsync() {
    return _movie.IsVideo() ? _movie.Play(_hierGrp, true) : engine::Task<>();
}

void EntryMoviePlay::Step(Page::PageDefine::Status /*pageStatus*/) {
    switch (_step) {
        case CtrlParam::Start:
            _map->icons.SetActive(false);
            if (!_movie.IsVideo()) {
                engine::Start(_movie.Play(_hierGrp, true));
            }
            _step = CtrlParam::Playing;
            return;
        case CtrlParam::Playing:
            _movie.GameUpdate();
            if (_movie.IsOver()) {
                Achievement::AchievementManager::RequestAchievementOpen(_movie.id());
                _fadeScrnClient.KickFadeOut(SystemFade::FadeScreenClient::eFadeColor::White);
                _step = CtrlParam::FadeOuting;
            }
            return;
        case CtrlParam::FadeOuting:
            if (_fadeScrnClient.GetFadeStatus() == SystemFade::eFadeStatus::FadeOutHOLD) {
                _movie.Stop();
                _fadeScrnClient.KickFadeIn();
                End(Outcome::Finished);
            }
            return;
    }
}

}  // namespace WorldMap
