/*
 * Makes a camera for one listed layer and hangs it on a base camera as an overlay. Both public
 * functions look the layer up in the same table, so the number from GetTargetLayer is the layer
 * that the overlay draws.
 */
#include "game/system/cameras/overlay_camera_builder.h"

#include "engine/ui/pointer.h"
#include "game/system/cameras/fits_screen.h"
#include "game/system/design_screen.h"
#include "game/system/layers.h"

namespace OverlayCameraBuilder {

using engine::Camera;

namespace {

struct TargetLayer {
    const char* name;
    int layer;
};
constexpr TargetLayer kTargetLayers[] = {{"UI", Layer::kUI}, {"2D", Layer::k2D}};

const TargetLayer* Find(eTargetLayer target_layer) {
    // The enum's value is the row's index, so the rows must stay in the order of eTargetLayer. Any
    // value past the end gives null.
    const auto index = static_cast<std::size_t>(target_layer);
    return index < std::size(kTargetLayers) ? &kTargetLayers[index] : nullptr;
}

float SizeFor(float height_by_width) {
    constexpr float kDesign = DesignScreen::kSize.y / DesignScreen::kSize.x;
    // On higher screens the height grows so that the width stays whole. At 1024 by 768 half the
    // height is 3.84 and half the width 3.84 / 0.75 = 5.12, the same as 2.88 / 0.5625 on the
    // design screen.
    return height_by_width < kDesign ? 2.88f : height_by_width / kDesign * 2.88f;
}

}  // namespace

Camera* CreateOverlayCamera(eTargetLayer target_layer, Camera* base_camera) {
    const TargetLayer* target = Find(target_layer);
    if (target == nullptr) {
        return nullptr;
    }
    engine::SceneObject* object = engine::SceneObject::Create(std::string("OverlayCamera_") + target->name);
    auto* camera = object->Add<Camera>();
    camera->is_overlay = true;
    camera->layers = engine::LayerBit(target->layer);
    if (target_layer == eTargetLayer::cam2D) {
        camera->orthographic = true;
        object->Add<FitsScreen>()->SetRule(&SizeFor);
        object->Add<engine::ui::PointerCaster>();
        object->transform().SetPosition({0.0f, 0.0f, -10.0f});
    }
    if (base_camera != nullptr) {
        // The layer moves from the base camera to the overlay; if it stayed in both masks, it
        // would be drawn twice.
        base_camera->layers &= ~camera->layers;
        base_camera->overlays.emplace_back(camera);
    }
    return camera;
}

int GetTargetLayer(eTargetLayer target_layer) {
    const TargetLayer* target = Find(target_layer);
    return target != nullptr ? target->layer : 0;
}

}  // namespace OverlayCameraBuilder
