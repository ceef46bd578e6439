#pragma once

#include <map>
#include <vector>

#include "engine/scene/component.h"
#include "engine/scene/scene_object.h"
#include "game/popups/popup_types.h"
#include "game/popups/popup_window.h"
#include "middle/resource/resource_manager.h"

namespace Popup {

// What runs behind PopupWindowManager: loads a window, runs the one on top and takes its answer. The first child of
// its object is the parent of all windows.
class PopupService final : public engine::Component {
public:
    using eKIND = PopupWindowManager::eKIND;
    using eRESULT = PopupWindowManager::eRESULT;
    using ResultData = PopupWindowManager::ResultData;

    PopupService() = default;
    PopupService(const PopupService& original) : Component(original) {}  // a template has no windows

    static PopupService* Get();  // none before the start and after the end

    PopupWindow* ShowWindow(eKIND kind, const PopupWindowManager::SetupDataPtr& setupData);
    void CloseWindow(eKIND kind);
    const ResultData* GetResultData(eKIND kind) const;
    bool IsExec() const { return m_eStep != eSTEP::NONE; }
    int GetBlackPnlID(eKIND kind) const;
    eKIND NowKind() const { return m_eNowKind; }
    const engine::SceneObject* TopObject() const;  // of the window that runs; none while that is being loaded

    void OnCreated() override;
    void OnFrame() override;

private:
    enum class eSTEP { NONE, LOAD, LOAD_WAIT, CREATE, SHOW, END };

    void LoadWindow(engine::Owned<PopupWindow> window);
    void RequestResources();
    void OnLoadEnd(const kvatMiddle::LoadResponses&);
    void CreateWindow();
    void UpdateWindow();
    void RemoveWindow();
    bool IsWaiting(eKIND kind) const;
    PopupWindow& NowPopupWindow() const { return *m_PopupList.back(); }

    std::vector<engine::Owned<PopupWindow>> m_PopupList;         // loaded or being loaded: only the last one runs
    std::vector<engine::Owned<PopupWindow>> m_NextPopupWindows;  // asked for meanwhile, first come first
    std::map<eKIND, std::shared_ptr<ResultData>> m_ResultDict;   // of the latest window of each kind
    engine::Ref<engine::SceneObject> m_Root;
    engine::Ref<Game::Common::InputCheckData> m_InputCheck;  // nothing can be touched during a load
    eSTEP m_eStep = eSTEP::NONE;
    eKIND m_eNowKind{};  // the latest that was asked for and is still open
    bool m_IsLoadEnd = false;
};

}  // namespace Popup
