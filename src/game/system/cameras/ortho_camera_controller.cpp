/*
 * Sets a camera up as a flat view along the z axis from z = -10, and leaves the height of its view
 * to FitsScreen. SetUpCamera without an argument takes the main camera, which must have been made
 * by then, and remembers it; with an argument it changes the given camera but not the remembered
 * one. GetScrnCenterInWorld needs the remembered camera, while the draw areas depend on nothing
 * but what is passed in.
 */
#include "game/system/cameras/ortho_camera_controller.h"

#include "engine/base/run_static.h"
#include "engine/picture/picture.h"
#include "game/system/cameras/camera_manager.h"
#include "game/system/cameras/fits_screen.h"

namespace OrthoCamera::OrthoCameraController {

using engine::Rect;
using engine::Vector2;
using engine::Vector3;

namespace {

engine::RunStatic<engine::Ref<engine::Camera>> s_camera;

// Half the height of the view. From a certain shape on the screen is so wide that the height alone counts.
float SizeFor(float height_by_width) {
    constexpr float kWidest = 576.0f / 1028.0f;  // a little beyond the design screen: both rules agree there
    // Both sides give 2.86 at the limit, so the view doesn't jump when a window is resized across
    // it. At 1024 by 768 the result is 0.75 / 0.5603 * 2.88 - 0.02, about 3.84.
    return height_by_width <= kWidest ? 2.86f : height_by_width / kWidest * 2.88f - 0.02f;
}

}  // namespace

engine::Camera* Camera() {
    return s_camera->get();
}

void SetUpCamera() {
    *s_camera = GameCamera::CameraManager::GetMainCamera();
    SetUpCamera(Camera());
}

void SetUpCamera(engine::Camera* cam) {
    engine::Transform& transform = cam->object().transform();
    transform.SetPosition({0.0f, 0.0f, -10.0f});
    transform.SetRotation(engine::Quaternion::kIdentity);
    cam->orthographic = true;
    cam->near_plane = 0.3f;
    cam->far_plane = 1000.0f;
    cam->background = engine::Color::kBlack;
    // An existing FitsScreen is used again, so setting the same camera up twice doesn't leave two
    // of them writing its size.
    cam->object().GetOrAdd<FitsScreen>()->SetRule(&SizeFor);
}

void Release() {
    *s_camera = nullptr;
}

Rect GetGameSpriteDrawArea(const engine::SceneObject* obj) {
    if (const auto* renderer = obj->Get<engine::SpriteRenderer>()) {
        return GetGameSpriteDrawArea(renderer);
    }
    const Vector3 place = obj->transform().Position();
    return {place.x, place.y, 0.0f, 0.0f};
}

Rect GetGameSpriteDrawArea(const engine::SpriteRenderer* sprRender) {
    const Vector2 size = sprRender->WorldBounds().Size().xy();
    const Vector2 off_centre = sprRender->sprite != nullptr ? sprRender->sprite->bounds().centre.xy() : Vector2();
    const Vector2 corner = sprRender->object().transform().Position().xy() - size * 0.5f + off_centre * 0.5f;
    return {corner.x, corner.y, size.x, size.y};
}

Vector3 GetScrnCenterInWorld() {
    // Whole-number division: a width of 1025 gives pixel 512, not 512.5.
    return Camera()->PixelToWorld({static_cast<float>(engine::picture::ScreenWidth() / 2),
                                   static_cast<float>(engine::picture::ScreenHeight() / 2), 0.0f});
}

}  // namespace OrthoCamera::OrthoCameraController
