#pragma once

#include "engine/picture/camera.h"

// Cameras that draw a layer of their own over another camera's picture.

namespace OverlayCameraBuilder {

enum class eTargetLayer { camUI, cam2D };

// The base camera no longer draws the layer itself. None for a layer that isn't listed.
engine::Camera* CreateOverlayCamera(eTargetLayer target_layer, engine::Camera* base_camera);
int GetTargetLayer(eTargetLayer target_layer);

}  // namespace OverlayCameraBuilder
