#include "game/popups/popup_service.h"

#include <algorithm>
#include <string>

#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "engine/ui/canvas.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/popups/popup_table.h"
#include "game/popups/window_list.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "middle/resource/resource_manager.h"

namespace Popup {

using engine::Bind;
using engine::Owned;
using engine::SceneObject;
using Game::Common::InputCheckData;
namespace GameInputManager = Game::Common::GameInputManager;
namespace HierarchyObjectManager = HierarchyObject::HierarchyObjectManager;
namespace ResourceManager = kvatMiddle::ResourceManager;

namespace {

engine::RunStatic<engine::Ref<PopupService>> s_instance;

// Canvases of windows that lie on each other are this far apart: the dark panel of the upper one goes between.
constexpr int kCanvasOrderStep = 10;

kvatMiddle::ResourceHandles ResourcesOf(const PopupData& data) {
    kvatMiddle::ResourceHandles list;
    list.push_back(data.m_eTemplateID);
    list.insert(list.end(), data.m_AddRsrcList.begin(), data.m_AddRsrcList.end());
    list.insert(list.end(), data.m_AddRsrcPngList.begin(), data.m_AddRsrcPngList.end());
    list.insert(list.end(), data.m_AddRsrcAnimList.begin(), data.m_AddRsrcAnimList.end());
    return list;
}

}  // namespace

PopupService* PopupService::Get() {
    return s_instance->get();
}

void PopupService::OnCreated() {
    *s_instance = this;
    m_Root = object().Child(0);
    m_Root->SetActive(false);
}

PopupWindow* PopupService::ShowWindow(eKIND kind, const PopupWindowManager::SetupDataPtr& setupData) {
    // Between a window's answer and its end the same kind may be asked for again, and gets a window of its own.
    const bool is_closing = m_eStep == eSTEP::END && m_NextPopupWindows.empty();
    if (kind == m_eNowKind && !is_closing) {
        return nullptr;
    }
    const PopupData* data = FindPopupData(kind);
    Owned<PopupWindow> window = data != nullptr ? MakeWindow(data->m_eType, setupData) : nullptr;
    if (!window) {
        engine::ReportError("There is no window for the popup " + std::string(engine::NameOf(kind)));
        m_ResultDict[kind] = std::make_shared<ResultData>(eRESULT::CANCEL);
        return nullptr;
    }
    m_eNowKind = kind;
    window->m_eKind = kind;
    m_ResultDict[kind] = window->GetResultData();
    PopupWindow* shown = window.get();
    if (m_eStep == eSTEP::NONE) {
        LoadWindow(std::move(window));
    } else {
        m_NextPopupWindows.push_back(std::move(window));
    }
    return shown;
}

const engine::SceneObject* PopupService::TopObject() const {
    return m_PopupList.empty() ? nullptr : NowPopupWindow().Object();
}

void PopupService::CloseWindow(eKIND kind) {
    if (!m_PopupList.empty() && m_eStep != eSTEP::END && NowPopupWindow().m_eKind == kind) {
        if (m_eStep == eSTEP::SHOW) {
            NowPopupWindow().Close();
        } else {
            NowPopupWindow().m_IsReqClose = true;
        }
        return;
    }
    for (const Owned<PopupWindow>& window : m_NextPopupWindows) {
        window->m_IsReqClose |= window->m_eKind == kind;
    }
}

const PopupService::ResultData* PopupService::GetResultData(eKIND kind) const {
    const auto found = m_ResultDict.find(kind);
    return found != m_ResultDict.end() ? found->second.get() : nullptr;
}

int PopupService::GetBlackPnlID(eKIND kind) const {
    const auto* found = engine::FindIn(m_PopupList, kind, [](const auto& window) { return window->m_eKind; });
    return found != nullptr ? (*found)->BlackPanelID() : -1;
}

bool PopupService::IsWaiting(eKIND kind) const {
    return std::ranges::any_of(m_NextPopupWindows, [=](const auto& window) { return window->m_eKind == kind; });
}

void PopupService::OnFrame() {
    switch (m_eStep) {
        case eSTEP::NONE:
            break;
        case eSTEP::LOAD:
            RequestResources();
            break;
        case eSTEP::LOAD_WAIT:
            if (m_IsLoadEnd) {
                m_eStep = eSTEP::CREATE;
            }
            break;
        case eSTEP::CREATE:
            CreateWindow();
            break;
        case eSTEP::SHOW:
            UpdateWindow();
            break;
        case eSTEP::END:
            RemoveWindow();
            break;
    }
}

void PopupService::LoadWindow(Owned<PopupWindow> window) {
    m_PopupList.push_back(std::move(window));
    m_InputCheck = GameInputManager::RegistInputData(InputCheckData::ePRIORITY::FRONTMOST);
    m_eStep = eSTEP::LOAD;
}

void PopupService::RequestResources() {
    m_IsLoadEnd = false;
    m_eStep = eSTEP::LOAD_WAIT;
    ResourceManager::ReqLoadResource(ResourcesOf(*FindPopupData(NowPopupWindow().m_eKind)),
                                     Bind(this, &PopupService::OnLoadEnd));
}

void PopupService::OnLoadEnd(const kvatMiddle::LoadResponses&) {
    engine::log::Write("Popup Load End!!!!");
    m_IsLoadEnd = true;
}

void PopupService::CreateWindow() {
    PopupWindow& window = NowPopupWindow();
    const PopupData& data = *FindPopupData(window.m_eKind);
    GameInputManager::RemoveInputData(m_InputCheck.get());
    SceneObject* object =
        HierarchyObjectManager::CreateSceneObject(data.m_eTemplateID, Page::PageID::None, m_Root.get());
    if (object == nullptr) {
        engine::log::Write("HierarchyObjectManager.CreateSceneObject error!!", engine::LogKind::Error);
        window.Answer(eRESULT::CANCEL);
        window.GetResultData();  // takes the answer over for whoever asks in this frame
        m_eStep = eSTEP::END;
        return;
    }
    if (auto* canvas = object->GetInTree<engine::ui::Canvas>()) {
        const int below = static_cast<int>(m_PopupList.size()) - 1;
        canvas->SetSortingOrder(canvas->SortingOrder() + below * kCanvasOrderStep);
    }
    window.Initialize(object, window.m_eKind, data.m_AddRsrcList);
    window.Show();
    m_Root->SetActive(true);
    m_eStep = eSTEP::SHOW;
}

void PopupService::UpdateWindow() {
    if (!m_NextPopupWindows.empty()) {  // the window on top stays as it is until the next has gone
        Owned<PopupWindow> next = std::move(m_NextPopupWindows.front());
        m_NextPopupWindows.erase(m_NextPopupWindows.begin());
        LoadWindow(std::move(next));
        return;
    }
    PopupWindow& window = NowPopupWindow();
    if (std::exchange(window.m_IsReqClose, false)) {
        window.Close();
    }
    window.Update();
    if (window.GetResultData()->m_eResult != eRESULT::EXEC) {
        engine::log::Write(std::to_string(static_cast<int>(window.GetResult())));
        m_eStep = eSTEP::END;
    }
}

void PopupService::RemoveWindow() {
    const Owned<PopupWindow> window = std::move(m_PopupList.back());
    m_PopupList.pop_back();
    if (!IsWaiting(window->m_eKind)) {
        m_ResultDict[window->m_eKind] = window->GetResultData();
    }
    HierarchyObjectManager::DestroySceneObject(window->Object());
    for (const kvatMiddle::ResourceHandle& resource : ResourcesOf(*FindPopupData(window->m_eKind))) {
        ResourceManager::UnloadResource(resource);
    }

    if (!m_NextPopupWindows.empty()) {
        m_eNowKind = m_NextPopupWindows.back()->m_eKind;
    } else if (!m_PopupList.empty()) {
        m_eNowKind = NowPopupWindow().m_eKind;
    } else {
        m_eNowKind = eKIND::NONE;
        m_Root->SetActive(false);
        m_eStep = eSTEP::NONE;
        return;
    }
    m_eStep = eSTEP::SHOW;
}

}  // namespace Popup
