/*
 * Holds the status of a stage and all that its changes need: the pending area change, the fade and
 * the two views. The owner calls Update repeatedly; requests from outside set a status or a flag
 * that a later Update works off.
 */
#pragma once

#include "game/field/display/stage_views.h"
#include "game/popups/popup_types.h"

namespace FldStg::Common {

// What a stage is doing: starting, being played, showing the map or the memo, asking a question, changing area.
class MapStates final : public engine::Tracked {
public:
    enum class eCtrlSTATUS {
        Setuping,
        Start,
        FieldOrder_StartFadeWaitSetCamLimit,
        FieldOrder_StartFadeWait,
        FieldOrder_ChageFadeWait,
        FieldPlaying,
        ConfirmFieldGimickReset,
        MapView,
        MemoView,
        ChangeFloating,
        TutrialSkipPopup,
        TutrialAftSelSkipPopup,
    };

    MapStates(FldStgMapControl* map, Memo::FldStgMemoControl* memo);

    eCtrlSTATUS status() const { return m_Status; }
    // True in free play and in the two fade waits before it, but not while a view, a question or
    // an area change is up.
    bool HasMenu() const;
    void Update();
    void CleanUp() { m_MemoView.Unmask(); }

    void SkipSetuping() { m_Status = eCtrlSTATUS::Start; }  // the first area had nothing to restore
    // Nothing sets this back, so it may come before the status that waits for it.
    void EndStartFade() { m_IsEndStartFade = true; }

    void ReqChangeFloating(const Map::FloatingChange& change);
    void ReqAdsOnChangeFloating() { m_IsReqAdsOnChangeFloating = true; }
    // The area is empty when no change is pending.
    const Map::FloatingChange& Change() const { return m_Change; }

    void ReqOpenFieldMap(Common::MapView::Listener onMapViewEvent, bool enableMenu);
    void ReqCloseFieldMap() { m_MapView.ReqClose(); }
    void ReqSetOnMapViewEvent(Common::MapView::Listener callback) { m_ReqOnMapViewEvent = std::move(callback); }

private:
    // The steps within ChangeFloating, one per update at most.
    enum class eChangeFloatingCtrlPrm { StartFadeout, FadeOuting, StartFadeIn };

    void WaitForFirstArea();
    void StartPlay();
    void BeginFreeRun(bool is_uncovered);
    void Play();
    void Show(StageView& view);
    void Ask(Popup::PopupWindowManager::eKIND popup, eCtrlSTATUS waiting);
    void PlayOn();
    void WaitForResetAnswer();
    void WaitForSkipAnswer();
    void WaitForSkipNotice();
    void ChangeArea();
    void CoverArea();
    void LeaveAreaWhenNextIsReady();
    void EnterArea();
    void ForgetChange();

    FldStgMapControl& map() const { return *m_Map; }

    const engine::Ref<FldStgMapControl> m_Map;
    eCtrlSTATUS m_Status = eCtrlSTATUS::Setuping;
    bool m_IsEndStartFade = false;

    // The area is cleared after the change; the other values stay until the next request
    // overwrites them.
    Map::FloatingChange m_Change{{}, eAreaPointID::NONE};
    eChangeFloatingCtrlPrm m_ChangeStep = eChangeFloatingCtrlPrm::StartFadeout;
    bool m_IsReqAdsOnChangeFloating = false;
    // Covers the screen for area changes; the opening fade isn't its own.
    SystemFade::FadeScreenClient m_FadeCtrl;

    Common::MapView m_MapView;
    // Waits for the Map button and is emptied by the next opening.
    Common::MapView::Listener m_ReqOnMapViewEvent;
    Common::MemoView m_MemoView;
};

}  // namespace FldStg::Common
