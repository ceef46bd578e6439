#pragma once

#include "engine/picture/material.h"

namespace SystemRenderFeature::FullScrnRenderFeatureManager {

// The pass that draws a material over the whole picture. There is none here, and the game only ever switches it off.
inline void Initialize() {}
inline void SetMaterial(const engine::MaterialPtr& /*mat*/) {}

}  // namespace SystemRenderFeature::FullScrnRenderFeatureManager
