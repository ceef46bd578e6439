/*
 * Takes one gallery item through preparing, playing and stopping, with _ctrlStatus as the state
 * that the requests, the movie callback and the timeline callback share. The item's type decides
 * which helper does the work: a plain template, a chain of video clips, a comic viewer or a
 * timeline director. The objects made for an item hang below _objEvent, so destroying that one
 * object clears the scene for the next item. The callbacks just record what happened, and
 * GameUpdate turns it into the end flag that the owner polls.
 */
#include "game/home/gallery/event_viewer.h"

#include <utility>

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "engine/picture/mesh_renderer.h"
#include "game/home/gallery/episode_comic_viewer.h"
#include "game/screens/movie/movie_manager.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/timeline/playable_director.h"
#include "middle/resource/resource_manager.h"

namespace Home::Gallery {

using engine::Bind;
using engine::SceneObject;
using GalleryItem::EpisodeComicCode;
using GalleryItem::GalleryItemPrm;
using GalleryItem::ItemCode;
using kvatMiddle::ResourceManager::RegistCollectResource;
using Movie::MoviePlayer;
using Template = kvatRsrc::RsrcTemplate::eID;
using Type = GalleryItem::GalleryItemType;
namespace GameInputManager = Game::Common::GameInputManager;
namespace MovieManager = Movie::MovieManager;

namespace {

constexpr engine::Vector3 _movTLPos{0.0f, 0.0f, -1.0f};  // of a timeline in the frame
constexpr float kMusicFadeTime = 0.3f;

// Events of the world map play in its frame, and leave the music alone.
bool IsFramed(const GalleryItemPrm& item) {
    return item._ItemType == Type::MovieWMEvent || item._ItemType == Type::MovieTLWMEvent;
}

// The item's type has to be checked before this is called, since it decides which kind of ID the
// first entry holds.
template <class ID>
ID FirstOf(const GalleryItemPrm& item) {
    return item._RsrcIDs[0].As<ID>().value();
}

void RegistItem(const GalleryItemPrm& item, engine::EnumKey tag) {
    // The entry of a comic is a comic code and not a resource, so the comic viewer has to
    // translate it into what must be loaded.
    if (item._ItemType == Type::EpsodeComic) {
        return EpisodeComicViewer::RegistLoadResources(FirstOf<EpisodeComicCode>(item), tag);
    }
    for (const engine::EnumKey id : item._RsrcIDs) {
        // The list may have empty slots, which name nothing to load.
        if (!id.IsNone()) {
            RegistCollectResource(id, tag);
        }
    }
    if (item._wavID != Movie::kNoSound) {
        RegistCollectResource(item._wavID, tag);
    }
    if (IsFramed(item)) {
        RegistCollectResource(std::array{Template::prf0102galbg2, Template::prf02vidplane, Template::prf02vidbase},
                              tag);
    }
}

}  // namespace

void EventViewer::RegistLoadResources(std::span<const ItemCode> items, engine::EnumKey tag) {
    for (const ItemCode item : items) {
        RegistItem(*GalleryItem::GetItem(item), tag);
    }
}

EventViewer::EventViewer(HierarchyObject::HierarchyObjectGroup& hierGrp)
    : group_(&hierGrp), _objRoot(hierGrp.CreateSceneObject("EvenViewer")) {
    // Hidden from the start, so that what ReqPrepare builds below it stays unseen until ReqPlay.
    _objRoot->SetActive(false);
}

// Defined here because the header only declares EpisodeComicViewer, and destroying the owned
// viewer needs the full type.
EventViewer::~EventViewer() = default;

// --- Preparing ------------------------------------------------------------------------------------------------------

void EventViewer::ReqPrepare(ItemCode itemCode) {
    _PlayItemCode = itemCode;
    _playItemPrm = GalleryItem::GetItem(itemCode);
    _objEvent = group_->CreateSceneObject("Item", _objRoot.get());
    // This must come before the switch: PrepareClips sets the status back to Preparing, and
    // setting Prepared afterwards would hide that the videos aren't ready. The other types are
    // ready as soon as their objects exist.
    _ctrlStatus = CtrlStatus::Prepared;
    switch (_playItemPrm->_ItemType) {
        case Type::Picture:
            group_->CreateSceneObject(FirstOf<Template>(*_playItemPrm), _objEvent.get());
            break;
        case Type::Movie:
        case Type::MovieWMEvent:
            PrepareClips();
            break;
        case Type::EpsodeComic:
            _epComicViewer =
                engine::Make<EpisodeComicViewer>(*group_, _objEvent.get(), FirstOf<EpisodeComicCode>(*_playItemPrm));
            break;
        case Type::MovieTL:
        case Type::MovieTLWMEvent:
            _tlPrefObj = group_->CreateSceneObject(FirstOf<Template>(*_playItemPrm), _objEvent.get());
            break;
    }
    // The frame comes after the switch because its set-up looks at _tlPrefObj to tell a timeline
    // from a video.
    if (IsFramed(*_playItemPrm)) {
        ReqPrepareForWMEvent();
    }
}

void EventViewer::PrepareClips() {
    _ctrlStatus = CtrlStatus::Preparing;
    _movPreparedCnt = 0;
    // The list is completed before the first request goes out. The callback compares its count
    // with clips_.size(), so a clip reported ready while the list was still growing could pass for
    // the last one.
    for (const engine::EnumKey id : _playItemPrm->_RsrcIDs) {
        if (const auto clip = id.As<Movie::VideoID>()) {
            clips_.push_back(*clip);
        }
    }
    for (const Movie::VideoID clip : clips_) {
        MovieManager::ReqPrepare(clip, Bind(this, &EventViewer::MoviePlayCallBack));
    }
}

void EventViewer::ReqPrepareForWMEvent() {
    group_->CreateSceneObject(Template::prf0102galbg2, _objEvent.get());
    group_->CreateSceneObject(Template::prf02vidbase, _objEvent.get());
    SceneObject* plane = group_->CreateSceneObject(Template::prf02vidplane, _objEvent.get());
    // StartPlay hands the video's texture to this material. While the pointer is null, as for
    // items without a frame, the callback leaves the texture alone.
    _matWMEvPlane = plane->GetInTree<engine::MeshRenderer>()->OwnMaterial();
    // A timeline is placed in the frame itself, so the plane meant for video is hidden.
    if (_tlPrefObj) {
        _tlPrefObj->transform().SetLocalPosition(_movTLPos);
        plane->SetActive(false);
    }
}

// --- Playing --------------------------------------------------------------------------------------------------------

void EventViewer::ReqPlay() {
    _inputCheckScrn = GameInputManager::RegistInputData(GameInputManager::ePRIORITY::GALLERY);
    _objRoot->SetActive(true);
    _ctrlStatus = CtrlStatus::Playing;
    // Pictures and comics match neither branch: a picture just has to be shown, and GameUpdate
    // drives a comic.
    if (!clips_.empty()) {
        PlayClip(0);
    } else if (_tlPrefObj) {
        PlayTimeline();
    }
    StartSound();
}

void EventViewer::GameEarlyUpdate() {
    if (_ctrlStatus == CtrlStatus::Playing && _epComicViewer) {
        _epComicViewer->EarlyProcEpisodeComic();
    }
}

void EventViewer::GameUpdate() {
    // The status is read once, before the comic runs, and that same value decides how the end is
    // judged below.
    const bool is_playing = _ctrlStatus == CtrlStatus::Playing;
    if (is_playing && _epComicViewer) {
        _epComicViewer->ProcEpisodeComic();
    }
    // While playing, a released tap ends the item. Otherwise PlayComplete does, which also covers
    // a video error during preparation, when nothing has been played. The flag is worked out anew
    // in each update, so it clears in the first one after ReqStop.
    _isEnd = is_playing ? GameInputManager::IsRelease(_inputCheckScrn.get()) : _ctrlStatus == CtrlStatus::PlayComplete;
}

void EventViewer::PlayClip(std::size_t index) {
    _playMovIdx = index;
    engine::Start(MovieManager::ReqPlay(clips_[index], Bind(this, &EventViewer::MoviePlayCallBack),
                                        MovieManager::LoopType::EndLoop));
}

// Serves both the prepare and the play requests. With two clips, the second Prepared brings the
// count to 2 and the item is ready. When clip 0 reaches its end, 0 + 1 < 2 starts clip 1; when
// clip 1 does, 1 + 1 < 2 fails and the item is complete. An error completes the item at once,
// whichever clip it came from.
void EventViewer::MoviePlayCallBack(MoviePlayer* player, MoviePlayer::Event ev, Movie::MoviePlayWork* work) {
    const bool is_at_its_end = ev == MoviePlayer::Event::ReachLoopPoint;
    // The count goes up only for Prepared events, because && skips its right side for the others.
    if (ev == MoviePlayer::Event::Prepared && ++_movPreparedCnt == clips_.size()) {
        _ctrlStatus = CtrlStatus::Prepared;
    } else if (ev == MoviePlayer::Event::StartPlay && _matWMEvPlane != nullptr) {
        // Done at each start, so that the plane in the frame shows the clip now playing and not
        // the one before.
        _matWMEvPlane->main_texture = player->GetTexture();
        work->NoticeOtherDrawTarget();
    } else if (is_at_its_end && _playMovIdx + 1 < clips_.size()) {
        MovieManager::ReqStop(clips_[_playMovIdx]);
        PlayClip(_playMovIdx + 1);
    } else if (is_at_its_end || ev == MoviePlayer::Event::ErrorReceived) {
        _ctrlStatus = CtrlStatus::PlayComplete;
    }
}

// Without a free director there is nothing to see, and the item is over.
void EventViewer::PlayTimeline() {
    // The director is made for the timeline player found in the item's own template, which
    // ReqPrepare has already created.
    _kvatPD =
        kvatPlayableDirectorManager::Create(_tlPrefObj->GetInTree<engine::TimelinePlayer>(), true, false, nullptr);
    if (_kvatPD) {
        _kvatPD->m_PlayEndEventHandler = Bind(this, &EventViewer::PlayDrctPDEndCallback);
    } else {
        _ctrlStatus = CtrlStatus::PlayComplete;
    }
}

void EventViewer::PlayDrctPDEndCallback(kvatPlayableDirector* /*director*/) {
    _ctrlStatus = CtrlStatus::PlayComplete;
}

// StopSound has to mirror the choices made here. A framed item plays its sound as an effect over
// the music; for other items the normal music is faded to silence while the movie track plays.
void EventViewer::StartSound() const {
    if (_playItemPrm->_wavID == Movie::kNoSound) {
        return;
    }
    if (IsFramed(*_playItemPrm)) {
        return SoundManager::PlaySE(_playItemPrm->_wavID);
    }
    SoundManager::PlayMovieBGM(_playItemPrm->_wavID);
    SoundManager::SetVolumeBGM(0.0f, kMusicFadeTime);
}

// --- Stopping -------------------------------------------------------------------------------------------------------

void EventViewer::ReqStop() {
    // Emptying the member matters for the next item, since PrepareClips appends to it. The loop
    // runs over the list that was taken out.
    for (const Movie::VideoID clip : std::exchange(clips_, {})) {
        MovieManager::ReqStop(clip);
    }
    // The member is cleared before Stop, and the local reference is what the call goes through.
    if (const engine::Ref<kvatPlayableDirector> director = std::exchange(_kvatPD, nullptr)) {
        director->Stop();
    }
    // The comic has to give up its button input before the objects of those buttons are destroyed
    // below.
    if (_epComicViewer) {
        _epComicViewer->ReqStopEpisodeComic();
    }
    StopSound();
    GameInputManager::RemoveInputData(_inputCheckScrn.get());
    // This takes the timeline, the frame and the comic's objects with it, so the pointers to them
    // are cleared next.
    group_->DestroySceneObject(_objEvent.get());
    _objRoot->SetActive(false);

    _epComicViewer = nullptr;
    _tlPrefObj = nullptr;
    _matWMEvPlane = nullptr;
    _PlayItemCode = ItemCode::None;
    // Set last, so that a status left by a callback during the steps above doesn't outlive the
    // item.
    _ctrlStatus = CtrlStatus::Wait;
}

// Reads _playItemPrm, so ReqStop needs an earlier ReqPrepare. It also runs for an item that failed
// before playing and so never started its sound.
void EventViewer::StopSound() const {
    if (_playItemPrm->_wavID == Movie::kNoSound) {
        return;
    }
    if (IsFramed(*_playItemPrm)) {
        return SoundManager::StopSE();
    }
    SoundManager::StopMovieBGM(kMusicFadeTime);
    SoundManager::SetVolumeBGM(SoundManager::GetDefBgmVol(), kMusicFadeTime);
}

}  // namespace Home::Gallery
