/*
 * Steps the world map screen through its states: Step looks at _step and either polls what is
 * under way (a timer, a moving root, a popup, a fade) or starts the next thing. The path runs from
 * setting the scene, through an optional popup and a zoomed-out view, to Playing, where a tapped
 * bubble moves the player's icon and then starts an event. PlayEventCallBack picks the way on: a
 * required event leads to End(Outcome::NewStage), the others back to the map. _tappedEvent,
 * _fishVisit and the single _workTimer carry what one step leaves for a later one.
 */
#include "game/worldmap/flows/beginning_play.h"

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "game/popups/popup_window_manager.h"
#include "game/save/home_sections.h"
#include "game/save/save_data_manager.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/sound/sound_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "middle/resource/resource_manager.h"

namespace WorldMap {

namespace PopupWindowManager = Popup::PopupWindowManager;
namespace SaveDataManager = SaveData::SaveDataManager;
using kvatMiddle::ResourceManager::RegistCollectResource;
using PopupWindowManager::eKIND;
using PopupWindowManager::eRESULT;
using ReqMoveType = RootObjController::ReqMoveType;
using Sound = kvatRsrc::RsrcWav::eID;

namespace {

// Position and scale of the root while the whole map is in view; ZoomIn leads away from both, back
// to scale 1.
constexpr engine::Vector2 kOverAllPosition{0.0864f, -0.42f};
constexpr float kOverAllScale = 0.6f;

// Seconds.
constexpr float ShowOverAllWaitSec = 0.5f;
constexpr float RootObjShowEndLerpSec = 0.45f;
// Shorter than the zoom, which started one step earlier: the menu and bubbles come back with
// roughly 0.25 of its 0.45 seconds still to run.
constexpr float ShowOverAllEndWaitSec = 0.2f;
constexpr float RootObjShowIconEnableLerpSec = 0.3f;
constexpr float ShowIconWaitSec = 0.1f;
constexpr float BG_NIGHT_HOLD_SEC = 2.0f;

// Drops the unused slots and keeps the order: a pair of one video and kNoVideo gives a list of
// one, a pair of kNoVideo an empty list.
std::vector<Movie::VideoID> VideosOf(const WorldMapEventPrm& event) {
    std::vector<Movie::VideoID> videos(event._MovIDs.begin(), event._MovIDs.end());
    std::erase(videos, Movie::kNoVideo);
    return videos;
}

void RegistResourcesOf(const WorldMapEventPrm& event, engine::EnumKey tag) {
    RegistCollectResource(VideosOf(event), tag);
    if (event._PrefID != kvatRsrc::RsrcTemplate::eID::NONE) {
        RegistCollectResource(event._PrefID, tag);
    }
    if (event._WavID != Movie::kNoSound) {
        RegistCollectResource(event._WavID, tag);
    }
}

void SetPlayFirstTimeAnalytics(const Chapter& chapter) {
    using namespace Analytics::AnalyticsBase;
    AnalyticsEvent(AnalyticsID::stageplay, ParameterID::firstplay_stage, chapter.word);
}

}  // namespace

BeginingPlay::BeginingPlay(MapScene& map) : MapFlow(map), _eventView(engine::Make<EventView>()), _townsfolk(map) {}

void BeginingPlay::RegistLoadResources(engine::EnumKey tag) const {
    // GetEvent gives null for codes that have no event of their own, and the result is used
    // unchecked, so a stage's lists must hold playable codes only.
    for (const RequireEventCode code : _map->state.Events().RequireEventCodeList) {
        RegistResourcesOf(*WorldMapEventData::GetEvent(code), tag);
    }
    for (const OptionalEventCode code : _map->state.Events().OptionalEventCodeList) {
        RegistResourcesOf(*WorldMapEventData::GetEvent(code), tag);
    }
    // Which visit plays is drawn when its bubble is tapped, too late to register its videos here
    // one by one, so FishVisit registers its own.
    FishVisit::RegistLoadResources(tag);
    EventView::RegistLoadResources(tag);
}

void BeginingPlay::Step(Page::PageDefine::Status pageStatus) {
    _eventView->GameUpdate();  // first: the step that an event's end leads to runs in the same frame
    switch (_step) {
        case CtrlParam::Start:
            return SetTheScene();
        case CtrlParam::Arriving:
            if (HasArrived(pageStatus)) {
                ReqStartBeginingPlay();
            }
            return;
        case CtrlParam::EntryPopup:
            return WaitForAlbumPopup();
        case CtrlParam::OverAllShowing:
            if (IsWaitOver()) {
                ZoomIn();
            }
            return;
        case CtrlParam::OverAllShowEnd:
            // Passed through once: staying in this step would set the timer afresh on each call
            // and the wait would never end.
            return Wait(ShowOverAllEndWaitSec, CtrlParam::OverAllShowEndWait);  // the zoom goes on meanwhile
        case CtrlParam::OverAllShowEndWait:
            if (IsWaitOver()) {
                EndOverAll();
            }
            return;

        case CtrlParam::Playing:
            return WaitForTouch();
        case CtrlParam::PlayerIconMove:
            if (!_map->root.IsReqMoving()) {
                StartTappedEvent();
            }
            return;
        case CtrlParam::ShowIconEnable:
            if (!_map->root.IsReqMoving()) {
                Wait(ShowIconWaitSec, CtrlParam::ShowIconEnableWait);
            }
            return;
        case CtrlParam::ShowIconEnableWait:
            if (IsWaitOver()) {
                BackToMap();
            }
            return;
        case CtrlParam::AlbumShow:
            // The way home is still watched while an album is open, but the bubbles are not
            // polled, so no event can start behind it.
            WatchWayHome();
            if (!_map->album.IsShowing()) {
                _step = CtrlParam::Playing;
            }
            return;

        case CtrlParam::RequireEventPlayPopup:
            return WaitForStartPopup();
        case CtrlParam::EventPlaying:
            // Nothing to poll: PlayEventCallBack sets the next step.
            return;
        case CtrlParam::StartPopupGetEsa:
            // AfterFishVisit picks this step only when there is a fish, so here and in BankFish
            // the pointer is not tested.
            PopupWindowManager::Show(_fishVisit.fish->popup);
            _step = CtrlParam::PopupGetEsa;
            return;
        case CtrlParam::PopupGetEsa:
            return BankFish();
        case CtrlParam::StartPopupNotGetEsa:
            PopupWindowManager::Show(eKIND::GET_FOOD_NONE);
            _step = CtrlParam::PopupNotGetEsa;
            return;
        case CtrlParam::PopupNotGetEsa:
            if (PopupWindowManager::GetResult(eKIND::GET_FOOD_NONE) == eRESULT::OK) {
                BackToMap();
            }
            return;

        case CtrlParam::ToNightBGStart:
            return StartNight();
        case CtrlParam::ToNightBGStartFadeIning:
            return FadeToNight();
        case CtrlParam::ToNightBGStartFadeInHold:
            if (IsWaitOver()) {
                End(Outcome::NewStage);
            }
            return;
    }
}

// There is one timer for all waits, so starting a wait replaces the one before it. The countdown
// begins with the next Step.
void BeginingPlay::Wait(float seconds, CtrlParam step) {
    _workTimer = seconds;
    _step = step;
}

// Counts down as it asks, so it must be called once a frame; a second call would shorten the wait.
// At 60 frames a second, 0.1 seconds is over after about six calls.
bool BeginingPlay::IsWaitOver() {
    _workTimer -= engine::clock::FrameTime();
    return _workTimer <= 0.0f;
}

// Arriving.

void BeginingPlay::SetTheScene() {
    _townsfolk.PlaceEverybody();
    _map->ShowDay();
    if (IsNeedShowWorldMap()) {
        _map->root.SetPos(kOverAllPosition);
        _map->root.SetScale(kOverAllScale);
    } else {
        // In the other branch the menu is left for EndOverAll to show, once the map has zoomed in.
        ShowMenu();
        _map->CentrePlayerIcon();
    }
    SoundManager::PlayBGM(_map->state.IsInThePast() ? Sound::snd02bgmfield01 : Sound::snd02bgmfield00);
    SoundManager::PlayENV(Sound::snd1000envbird00);
    _step = CtrlParam::Arriving;
}

// Each album is announced once, in the chapter that brings it.
void BeginingPlay::ReqStartBeginingPlay() {
    const WorldState& state = _map->state;
    if (state.IsIn({EventCode::BefStgWbl}) && !state._isViewedEntryPopup) {
        _beginigPlayEntPopupKind = eKIND::WORLDMAP_ALBUMBUTTON;
    } else if (state.IsIn({EventCode::BefStgCld}) && !state._isViewedAddAlbumPopup) {
        _beginigPlayEntPopupKind = eKIND::WORLDMAP_ADD_ALBUM;
    } else {
        return ShowOverAll();
    }
    PopupWindowManager::Show(_beginigPlayEntPopupKind);
    _step = CtrlParam::EntryPopup;
}

void BeginingPlay::WaitForAlbumPopup() {
    // The kind was kept in a field because it is needed twice: to ask the right popup, and to know
    // which flag to set.
    if (PopupWindowManager::GetResult(_beginigPlayEntPopupKind) != eRESULT::OK) {
        return;
    }
    if (_beginigPlayEntPopupKind == eKIND::WORLDMAP_ADD_ALBUM) {
        _map->state._isViewedAddAlbumPopup = true;
    } else {
        _map->state._isViewedEntryPopup = true;
    }
    ShowOverAll();
}

// Asked twice on one arrival, by SetTheScene and by ShowOverAll, and both must get the same
// answer. If _isViewdOverAll were set in between, ZoomIn and ShowMenu would be skipped and the map
// would stay at scale 0.6 without its menu.
bool BeginingPlay::IsNeedShowWorldMap() const {
    return !_map->state.IsTutorial() && !_map->state._isViewdOverAll;
}

void BeginingPlay::ShowOverAll() {
    if (IsNeedShowWorldMap()) {
        Wait(ShowOverAllWaitSec, CtrlParam::OverAllShowing);
    } else {
        StartPlaying();
    }
}

void BeginingPlay::ZoomIn() {
    _map->root.ReqScaleTo({1.0f, 1.0f, 1.0f}, RootObjShowEndLerpSec);
    // Given the same time as the scaling, so that both end together.
    _map->ScrollToPlayerIcon(RootObjShowEndLerpSec);
    _step = CtrlParam::OverAllShowEnd;
}

void BeginingPlay::EndOverAll() {
    _map->state._isViewdOverAll = true;
    ShowMenu();
    StartPlaying();
}

void BeginingPlay::StartPlaying() {
    _map->ShowBubbles();
    _map->ShowAlbumButtons();
    _step = CtrlParam::Playing;
}

// On the map.

void BeginingPlay::WaitForTouch() {
    // All three groups are updated before one is chosen, so a tap in one doesn't cost the others
    // their update. If several report a tap, required comes before niboshi, and niboshi before
    // optional.
    const EventSpeechBubbleController* required = _map->required_bubbles.GameUpdate();
    const EventSpeechBubbleController* niboshi = _map->niboshi_bubbles.GameUpdate();
    const EventSpeechBubbleController* optional = _map->optional_bubbles.GameUpdate();
    const EventSpeechBubbleController* tapped = required != nullptr  ? required
                                                : niboshi != nullptr ? niboshi
                                                                     : optional;
    _map->root.ReqSwipeMove();
    if (OpenTappedAlbum()) {
        _step = CtrlParam::AlbumShow;
    }
    WatchWayHome();
    // The button is asked first on purpose: with the two tests swapped it would not be polled on
    // frames without a tapped bubble.
    if (WatchGachaButton() || tapped == nullptr) {
        return;
    }
    // Kept for StartTappedEvent, which runs once the root has stopped moving, some frames later.
    _tappedEvent = tapped->EventCode;
    _map->Visit(tapped->TargetIconCode);
    HideMenu();
    _step = CtrlParam::PlayerIconMove;
}

void BeginingPlay::StartTappedEvent() {
    if (_tappedEvent.Is<RequireEventCode>()) {
        _map->HideBubbles();
        PopupWindowManager::Show(_map->state.NowChapter().start_popup);
        _step = CtrlParam::RequireEventPlayPopup;
    } else if (const std::optional<OptionalEventCode> story = _tappedEvent.As<OptionalEventCode>()) {
        PlayEvent(*story, *WorldMapEventData::GetEvent(*story));
        _townsfolk.OnSideStoryStart(*story);
    } else {
        // The tapped code isn't passed on: what the visit brings is decided by FishVisit::Draw.
        PlayFishVisit();
    }
}

void BeginingPlay::WaitForStartPopup() {
    // Until the player answers, neither branch is taken and the same question is asked again on
    // the next frame.
    const eRESULT answer = PopupWindowManager::GetResult(_map->state.NowChapter().start_popup);
    if (answer == eRESULT::CANCEL) {
        BackToMap();
    } else if (answer == eRESULT::OK) {
        PlayEvent(_tappedEvent, *WorldMapEventData::GetEvent(*_tappedEvent.As<RequireEventCode>()));
    }
}

// Of all that can be tapped.
void BeginingPlay::ClearMap() {
    HideMenu();
    _map->HideBubbles();
    _map->album.ReqFadeOutButton();
}

// Undoes ClearMap. It also follows a cancelled start popup, where the menu and bubbles were hidden
// but the album button was never faded out.
void BeginingPlay::BackToMap() {
    _map->ShowBubbles();
    ShowMenu();
    _map->album.ReqFadeInButton();
    _step = CtrlParam::Playing;
}

// Events.

void BeginingPlay::PlayEvent(engine::EnumKey code, const WorldMapEventPrm& event) {
    const EventView::Sound sound{event._WavID, event._IsEnvMask, event._BgmVolVal};
    const EventView::CBEvent on_end = engine::Bind(this, &BeginingPlay::PlayEventCallBack);
    // Anything but a timeline takes the movie path, RsrcType::None included.
    if (event._RsrcType == WorldMapEventPrm::RsrcType::Timeline) {
        _eventView->PlayTimeline(code, event._PrefID, sound, on_end);
    } else {
        _eventView->PlayMovie(code, VideosOf(event), sound, on_end);
    }
    ClearMap();
    // Set after the view has started, so on_end has to come from a later GameUpdate; if it ran
    // inside the play call, its step would be overwritten here and nothing would leave
    // EventPlaying.
    _step = CtrlParam::EventPlaying;
}

void BeginingPlay::PlayFishVisit() {
    // Drawn before the movie because the videos depend on the result, and kept because
    // AfterFishVisit and BankFish need it afterwards.
    _fishVisit = FishVisit::Draw(_map->state);
    _eventView->PlayMovie(_fishVisit.code, _fishVisit.videos, _fishVisit.sound,
                          engine::Bind(this, &BeginingPlay::PlayEventCallBack));
    ClearMap();
    _step = CtrlParam::EventPlaying;
}

// An event whose video has failed doesn't count as seen, but the story goes on.
void BeginingPlay::PlayEventCallBack(engine::EnumKey code, EventView::PlayEvent result) {
    if (result != EventView::PlayEvent::ErrEnd) {
        Achievement::AchievementManager::RequestAchievementOpen(code);
        SaveDataManager::Save();
    }
    if (code.Is<RequireEventCode>()) {
        _step = CtrlParam::ToNightBGStart;
        SetPlayFirstTimeAnalytics(_map->state.NowChapter());
    } else if (const std::optional<OptionalEventCode> story = code.As<OptionalEventCode>()) {
        AfterSideStory(*story);
    } else {
        AfterFishVisit();
    }
}

void BeginingPlay::AfterSideStory(OptionalEventCode story) {
    const EventIconController* newcomer = _map->icons.Find(_townsfolk.OnSideStoryEnd(story));
    if (newcomer == nullptr) {
        return BackToMap();
    }
    // Moves to the newcomer's icon for 0.3 seconds, then ShowIconEnableWait adds 0.1, so the
    // bubbles return about 0.4 seconds after the story ends.
    _map->root.ReqMoveTo(newcomer->Obj()->transform().Position(), ReqMoveType::Lerp, RootObjShowIconEnableLerpSec);
    _step = CtrlParam::ShowIconEnable;
}

void BeginingPlay::AfterFishVisit() {
    // Tested first: an introduction goes straight back to the map, with no popup and no fish
    // counted.
    if (_fishVisit.IsIntroduction()) {
        _map->state._isViewedNiboshiEntMov = true;
        BackToMap();
    } else if (_fishVisit.fish != nullptr) {
        _map->state.CountFish();
        _step = CtrlParam::StartPopupGetEsa;
    } else {
        _step = CtrlParam::StartPopupNotGetEsa;
    }
}

// While its popup is still open: the fish is safe whatever the player does next.
void BeginingPlay::BankFish() {
    // Any answer will do, unlike the popup without a fish, which waits for OK. BackToMap then
    // leaves this step, so the fish is added once.
    if (PopupWindowManager::GetResult(_fishVisit.fish->popup) == eRESULT::NONE) {
        return;
    }
    // A local copy: the added fish counts only after SetBaitBowlData hands it back.
    SaveData::BaitBowlData bowl = SaveDataManager::GetBaitBowlData();
    bowl.AddFishNum(_fishVisit.fish->kind, 1);
    SaveDataManager::SetBaitBowlData(bowl);
    _map->state.Save();
    BackToMap();
}

// Leaving.

void BeginingPlay::StartNight() {
    StopMusicAndSurroundings();
    if (_map->state.IsIn({EventCode::BefTutrial, EventCode::BefStgMgo, EventCode::BefStgAdu})) {
        return End(Outcome::NewStage);  // these begin by day
    }
    // Starts the night fully transparent, so that FadeToNight can darken it without a jump.
    _map->ShowNightOverAll(0.0f);
    _step = CtrlParam::ToNightBGStartFadeIning;
}

void BeginingPlay::FadeToNight() {
    const bool is_night = _nightFade.FadeIn();
    // Applied on the last frame of the fade too, so the final alpha is on screen before the
    // two-second hold begins.
    _map->ShowNightOverAll(_nightFade.Alpha());
    if (is_night) {
        Wait(BG_NIGHT_HOLD_SEC, CtrlParam::ToNightBGStartFadeInHold);
    }
}

}  // namespace WorldMap
