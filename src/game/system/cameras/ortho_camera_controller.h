#pragma once

#include "engine/base/maths.h"
#include "engine/picture/camera.h"
#include "engine/picture/sprite_renderer.h"

// Turns the main camera into the flat one of the 2D screens, as high as it takes to fit the design screen in.

namespace OrthoCamera::OrthoCameraController {

engine::Camera* Camera();  // the one that is set up; none after Release
void SetUpCamera();
void SetUpCamera(engine::Camera* cam);
void Release();

// Where a sprite is drawn, in the world. An object without one takes no room.
engine::Rect GetGameSpriteDrawArea(const engine::SceneObject* obj);
engine::Rect GetGameSpriteDrawArea(const engine::SpriteRenderer* sprRender);
engine::Vector3 GetScrnCenterInWorld();

}  // namespace OrthoCamera::OrthoCameraController
