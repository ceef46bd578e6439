// How an area is loaded and set up: once in a stage.

#include <algorithm>

#include "catalogue/rsrc_scene.h"
#include "catalogue/timeline_sounds.h"
#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/scene/scene.h"
#include "game/field/area/area_scenery.h"
#include "game/field/area/warp_point.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/map/stage_zoom.h"
#include "game/system/pages/page_define.h"
#include "middle/resource/resource_manager.h"

using engine::Task;
namespace ResourceManager = kvatMiddle::ResourceManager;

namespace {

// Another area's load may have taken the registrations along: then that one is the one to wait for.
Task<> LoadRegistered() {
    co_await ResourceManager::CollectResourceLoadStartAsync(Page::PageID::Stage);
    co_await ResourceManager::CollectResourceLoadWaitComplete(Page::PageID::Stage);
}

template <class Kind>
void FindInAllScenes(std::vector<engine::Ref<FieldObjectCollider>>& list) {
    list.clear();
    for (Kind* collider : engine::world::FindAll<Kind>()) {
        collider->_InitializeSetUp();
        list.emplace_back(collider);
    }
}

}  // namespace

void FldStgFloatingControl::ReqAddLoadResource(engine::EnumKey id) {
    if (const auto scene = id.As<kvatRsrc::RsrcScene::eID>()) {
        m_LoadScnID = *scene;
    } else {
        map().ReqAddLoadResource(id);
    }
}

void FldStgFloatingControl::ReqAddLoadResource(std::initializer_list<engine::EnumKey> ids) {
    ReqAddLoadResource(std::span(ids));
}

std::vector<FloatingID> FldStgFloatingControl::Neighbours() const {
    if (!m_NextFloatingIDs.empty()) {
        return m_NextFloatingIDs;
    }
    std::vector<FloatingID> areas;
    std::ranges::transform(m_AreaPointParamsList, std::back_inserter(areas), &AreqPointPARAMS::m_WarpFloatingId);
    std::erase(areas, FloatingID());
    return areas;
}

// After a failure it can be tried again.
Task<> FldStgFloatingControl::_ReqResourceLoad() {
    m_LoadStatus = LoadStatus::RsrcLoading;
    try {
        co_await CollectResources();
        co_await LoadRegistered();
    } catch (...) {
        m_LoadStatus = LoadStatus::None;
        throw;
    }
    m_LoadStatus = LoadStatus::RsrcLoaded;
}

Task<> FldStgFloatingControl::CollectResources() {
    ReqAddLoadResource(map().zoom().SetupContentResource(m_ZoomNazotokiList));
    _LocalRegistCollectResources();
    for (std::size_t i = 0; i < m_FldStgCtrlWorkList.size(); ++i) {
        co_await m_FldStgCtrlWorkList[i]->LoadAsync();
        if (!m_ParentMapCtrl) {
            co_return;  // the stage has ended meanwhile
        }
    }
    if (const auto* timeline_sounds = kvatRsrc::RsrcHieTimelineSE::GetSEList(m_LoadScnID)) {
        ReqAddLoadResource(*timeline_sounds);
    }
    ReqAddLoadResource({m_SoundBgmID, m_bgPrefID, m_ScrnEffPrefID});
    m_Scenery->ReqAddLoadResource(*this, m_EffectPrms);
}

Task<> FldStgFloatingControl::_ReqSceneLoad() {
    m_LoadStatus = LoadStatus::ScnLoading;
    map().ReqAddLoadResource(m_LoadScnID);
    co_await LoadRegistered();
    m_LoadStatus = LoadStatus::ScnLoaded;
}

bool FldStgFloatingControl::PrepareStep() {
    switch (m_LoadStatus) {
        case LoadStatus::None:  // its turn hasn't come yet, or its load has failed
            Start(_ReqResourceLoad());
            return false;
        case LoadStatus::RsrcLoaded:
            Start(_ReqSceneLoad());
            return false;
        case LoadStatus::ScnLoaded:
            _LoadedAfterSetting();
            return false;
        default:
            return IsSetUped();
    }
}

bool FldStgFloatingControl::IsSetUped() const {
    return m_LoadStatus == LoadStatus::SetUped &&
           std::ranges::none_of(m_FldStgCtrlWorkList, &FldStgCtrlWork::m_IsLocalSetuping);
}

void FldStgFloatingControl::_LoadedAfterSetting() {
    m_LoadStatus = LoadStatus::SetUping;
    CollectMapColliders();
    FindRoot();
    _LocalLoadedAfterSetting();
    ForEachWork(&FldStgCtrlWork::InitializeSetting);
    map().zoom().InitContent(m_ZoomNazotokiList);
    MakeWarps();
    m_LoadStatus = LoadStatus::SetUped;
}

void FldStgFloatingControl::CollectMapColliders() {
    FindInAllScenes<FieldObjectColliderMapFloor>(m_ColliderMapFloors);
    FindInAllScenes<FieldObjectColliderMapWall>(m_ColliderMapWalls);
    FindInAllScenes<FieldObjectColliderMapWallOut>(m_ColliderMapWallOuts);
    FindInAllScenes<FieldObjectColliderMapShielding>(m_ColliderMapShieldings);
}

void FldStgFloatingControl::_ColliderMapAdd(const engine::SceneObject* object) {
    if (object == nullptr) {
        return;
    }
    for (FieldObjectCollider* collider : object->GetAllInActiveTree<FieldObjectCollider>()) {
        if (dynamic_cast<FieldObjectColliderMapFloor*>(collider) != nullptr) {
            m_ColliderMapFloors.emplace_back(collider);
        } else if (dynamic_cast<FieldObjectColliderMapWall*>(collider) != nullptr) {
            m_ColliderMapWalls.emplace_back(collider);
        } else if (dynamic_cast<FieldObjectColliderMapWallOut*>(collider) != nullptr) {
            m_ColliderMapWallOuts.emplace_back(collider);
        } else if (dynamic_cast<FieldObjectColliderMapShielding*>(collider) != nullptr) {
            m_ColliderMapShieldings.emplace_back(collider);
        }
    }
}

void FldStgFloatingControl::FindRoot() {
    m_Root = engine::world::FindActiveObject(m_FloatingListI.m_strRootObject);
    if (!m_Root) {
        engine::ReportError("The root of an area is in no scene: " + std::string(m_FloatingListI.m_strRootObject));
        return;
    }
    for (engine::Animator* animator : m_Root->GetAllInTree<engine::Animator>()) {
        animator->keeps_state_while_hidden = true;
    }
}

void FldStgFloatingControl::MakeWarps() {
    for (std::size_t i = 0; i < m_AreaPointParamsList.size(); ++i) {
        const kvatRsrc::RsrcHieTemplate::eID warp = m_AreaPointParamsList[i].m_ApWarp;
        if (IsSomething(warp)) {
            m_ApWarpObjects.emplace_back(
                m_RootCtrlWork->AddActionObject<FldStgActionObjectAreqPoint>(warp, static_cast<eAreaPointID>(i)));
        }
    }
}
