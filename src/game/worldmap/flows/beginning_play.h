#pragma once

#include "game/system/fades/fade_timer.h"
#include "game/worldmap/flows/fish_visit.h"
#include "game/worldmap/flows/map_flow.h"
#include "game/worldmap/flows/townsfolk.h"

namespace WorldMap {

// The map before a stage. The player walks the town, hears side stories and fetches fish; the one bubble with an
// exclamation mark leads through its event and the night into the stage.
class BeginingPlay final : public MapFlow {
public:
    explicit BeginingPlay(MapScene& map);

    void RegistLoadResources(engine::EnumKey tag) const;
    void CreateObjects() { _eventView->SetupAfterResouceLoaded(); }

private:
    enum class CtrlParam {
        // Arriving.
        Start,
        Arriving,
        EntryPopup,
        OverAllShowing,
        OverAllShowEnd,
        OverAllShowEndWait,
        // On the map.
        Playing,
        PlayerIconMove,
        ShowIconEnable,
        ShowIconEnableWait,
        AlbumShow,
        // Events.
        RequireEventPlayPopup,
        EventPlaying,
        StartPopupGetEsa,
        PopupGetEsa,
        StartPopupNotGetEsa,
        PopupNotGetEsa,
        // Leaving.
        ToNightBGStart,
        ToNightBGStartFadeIning,
        ToNightBGStartFadeInHold,
    };

    static constexpr float BG_NIGHT_FADE_SEC = 0.5f;

    void Step(Page::PageDefine::Status pageStatus) override;
    void Wait(float seconds, CtrlParam step);
    bool IsWaitOver();

    void SetTheScene();
    void ReqStartBeginingPlay();
    void WaitForAlbumPopup();
    bool IsNeedShowWorldMap() const;
    void ShowOverAll();
    void ZoomIn();
    void EndOverAll();
    void StartPlaying();

    void WaitForTouch();
    void StartTappedEvent();
    void WaitForStartPopup();
    void ClearMap();
    void BackToMap();

    void PlayEvent(engine::EnumKey code, const WorldMapEventPrm& event);
    void PlayFishVisit();
    void PlayEventCallBack(engine::EnumKey code, EventView::PlayEvent result);
    void AfterSideStory(OptionalEventCode story);
    void AfterFishVisit();
    void BankFish();

    void StartNight();
    void FadeToNight();

    CtrlParam _step = CtrlParam::Start;
    float _workTimer = 0.0f;
    engine::Owned<EventView> _eventView;
    Townsfolk _townsfolk;
    engine::EnumKey _tappedEvent;
    FishVisit _fishVisit;
    Popup::PopupWindowManager::eKIND _beginigPlayEntPopupKind{};
    SystemFade::FadeTimer _nightFade{BG_NIGHT_FADE_SEC, false};
};

}  // namespace WorldMap
