#include "game/field/display/stage_backdrop.h"

#include "engine/picture/camera.h"
#include "game/field/area/area_types.h"
#include "game/system/cameras/full_screen_pass.h"
#include "game/system/objects/hierarchy_object_manager.h"

namespace FldStg::Common {

namespace HierarchyObjectManager = HierarchyObject::HierarchyObjectManager;
namespace ScreenEffectManager = Game::Common::ScreenEffectManager;

namespace {

constexpr float kSpriteWidth = 9.1f;  // of every background, unscaled
constexpr float kBeforeFarPlane = 10.0f;

}  // namespace

void StageBackdrop::Shown::Show(TemplateID id, engine::SceneObject* parent) {
    const TemplateID wanted = IsSomething(id) ? id : usual;
    if (object && wanted == now) {
        return;
    }
    HierarchyObjectManager::DestroySceneObject(object.get());
    now = wanted;
    object = IsSomething(now) ? HierarchyObjectManager::CreateSceneObject(now, Page::PageID::Stage, parent) : nullptr;
}

StageBackdrop::StageBackdrop(engine::Camera* camera, TemplateID background, TemplateID effect, eTYPE grain)
    : camera_(camera), background_{background}, effect_{effect}, usual_grain_(grain) {
    SetBG(background);
    SetEffect(effect);
    ChangeScrnEffect(grain);
}

void StageBackdrop::SetBG(TemplateID bgID) {
    background_.Show(bgID, nullptr);
}

void StageBackdrop::SetEffect(TemplateID effID) {
    effect_.Show(effID, &camera_->object());
}

void StageBackdrop::ChangeScrnEffect(eTYPE type) {
    wanted_grain_ = type != eTYPE::NONE ? type : usual_grain_;
    HandOverGrain();
}

// The manager doesn't listen while it loads one, as it does when the first area has another than its world.
void StageBackdrop::HandOverGrain() {
    if (grain_ != wanted_grain_ && ScreenEffectManager::IsReadyEnd()) {
        grain_ = wanted_grain_;
        ScreenEffectManager::ChangeType(grain_);
    }
}

bool StageBackdrop::IsReady() const {
    return grain_ == wanted_grain_ && ScreenEffectManager::IsReadyEnd();
}

void StageBackdrop::GameUpdate() {
    HandOverGrain();
    if (background_.object) {
        PlaceBackground();
    }
}

// As wide as the view, at its far end.
void StageBackdrop::PlaceBackground() {
    const float distance = camera_->far_plane - kBeforeFarPlane;
    const engine::Vector3 left = camera_->ViewportToWorld({0.0f, 0.5f, distance});
    const engine::Vector3 right = camera_->ViewportToWorld({1.0f, 0.5f, distance});
    const float scale = (right - left).Length() / kSpriteWidth;

    engine::Transform& transform = background_.object->transform();
    transform.SetLocalScale({scale, scale, 1.0f});
    transform.SetPosition((left + right) * 0.5f);
    transform.SetRotation(camera_->object().transform().Rotation());
}

void StageBackdrop::CleanUp() {
    HierarchyObjectManager::DestroySceneObject(background_.object.get());
    SystemRenderFeature::FullScrnRenderFeatureManager::SetMaterial(nullptr);
}

}  // namespace FldStg::Common
