#include "game/field/approach/fld_stg_approach_target_eff_control.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_template.h"
#include "game/field/fld_stg_map_control.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/objects/hierarchy_object_manager.h"

using engine::SceneObject;
using engine::Vector3;

namespace {

constexpr auto kMarker = kvatRsrc::RsrcTemplate::eID::prf0300efftap;
constexpr auto kAnimation = kvatRsrc::RsrcAnim::eID::ani0300efftap;

}  // namespace

void FldStgApproachTargetEffControl::ReqAddResources(FldStgMapControl* _MapControl) {
    _MapControl->ReqAddLoadResource(kMarker);
    _MapControl->ReqAddLoadResource(kAnimation);
}

void FldStgApproachTargetEffControl::LoadedAfterSetting() {
    for (engine::Ref<SceneObject>& marker : m_Markers) {
        marker = HierarchyObject::HierarchyObjectManager::CreateSceneObject(kMarker, Page::PageID::Stage);
        if (marker) {
            marker->SetLayerInTree(m_MapControl->m_FldStgCamViewCtrl->layer2D);
            ObjectAnimationController::TakeOver(*marker);
            marker->SetActive(false);
        }
    }
}

void FldStgApproachTargetEffControl::ReqShow(const Vector3& pos) {
    const auto free =
        std::ranges::find_if(m_Markers, [](const auto& marker) { return marker && !marker->IsActiveSelf(); });
    const FldStgCameraViewControl* view = m_MapControl->m_FldStgCamViewCtrl.get();
    if (free == m_Markers.end() || view == nullptr || !view->m_AtachCamera || !view->cam2D) {
        return;
    }
    SceneObject& marker = **free;
    const engine::Vector2 place = view->On2DLayer(pos);
    marker.transform().SetPosition({place.x, place.y, marker.transform().Position().z});
    marker.SetActive(true);
    marker.Get<ObjectAnimationController>()->_ChangeSetAnimtion(
        kAnimation, Bind(this, &FldStgApproachTargetEffControl::OnAnimation), ClipPackPlayer::eAnimPlayMODE::TermEnd,
        false);
}

void FldStgApproachTargetEffControl::OnAnimation(SceneObject* marker, ObjectAnimationController::eLayerLIST,
                                                 ClipPackPlayer::eUpdateRES result, ClipPackPlayer::eTermINFO) {
    if (result == ClipPackPlayer::eUpdateRES::EXEC_END) {
        marker->SetActive(false);
    }
}
