/*
 * Shows a warp in its area as open or closed. The constructor collects the icon and its animators,
 * and each start-up of the area then shows either that icon or a substitute for a closed warp. A
 * warp without an icon goes through start-up unchanged.
 */
#include "game/field/area/warp_point.h"

#include "catalogue/rsrc_template.h"
#include "engine/animation/animator.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/system/objects/hierarchy_object_manager.h"

namespace FldStg::Common::Floating {

namespace HierarchyObjectManager = HierarchyObject::HierarchyObjectManager;

FldStgActionObjectAreqPoint::FldStgActionObjectAreqPoint(FldStgCtrlWork* _ParentCtrlWork, engine::SceneObject* object,
                                                         eAreaPointID point)
    : FldStgActionObject(_ParentCtrlWork, object), m_Point(point) {
    if (FieldObjectCollider* touch = Collider(eColliderTYPE::Touch)) {
        touch->m_SensorHitOff = true;  // it is large, to be tapped easily
    }
    if (const auto* icon = object->GetInTree<FieldObjectApWarpIcon>()) {
        m_WarpIconObj = &icon->object();
        // Only animators active at construction are found; one that is switched on later isn't
        // restarted with the rest.
        for (engine::Animator* animator : m_WarpIconObj->GetAllInActiveTree<engine::Animator>()) {
            m_Animators.emplace_back(animator);
        }
    }
}

void FldStgActionObjectAreqPoint::Init() {
    FldStgActionObject::Init();
    _SetActionIconActive(false, false);
}

// Looked up in the area by the point's letter on each call, so no second copy of the row has to be
// kept in step.
const AreqPointPARAMS& FldStgActionObjectAreqPoint::m_ApParams() const {
    return m_ParentCtrlWork->area().AreaPoint(m_Point);
}

void FldStgActionObjectAreqPoint::_ReqStartUpSetting() {
    if (!m_WarpIconObj) {
        return;
    }
    m_WarpIconObj->SetActive(IsOpen());
    if (IsOpen()) {
        // Restarted after the icon has been activated, so that all its parts begin together on
        // each arrival.
        for (const engine::Ref<engine::Animator>& animator : m_Animators) {
            animator->Restart();
        }
        HierarchyObjectManager::DestroySceneObject(m_DisableWarpIconObj.get());
        m_DisableWarpIconObj = nullptr;
    } else if (!m_DisableWarpIconObj) {
        m_DisableWarpIconObj = HierarchyObjectManager::CreateSceneObject(
            kvatRsrc::RsrcTemplate::eID::prf1000objApWarpunm, Page::PageID::Stage);
        m_DisableWarpIconObj->transform().SetPosition(m_WarpIconObj->transform().Position());
        // Placed next to the icon and not under it, as the inactive icon would hide its children.
        m_DisableWarpIconObj->SetParent(m_WarpIconObj->Parent());
    }
}

}  // namespace FldStg::Common::Floating
