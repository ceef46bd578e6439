#pragma once

#include <string>
#include <vector>

#include "engine/picture/material.h"

namespace engine::picture {

// A material that is drawn over a camera's whole picture, unless one of that camera's overlays is on.
struct RenderFeature {
    std::string name;
    MaterialPtr material;
    bool is_on = false;
};

std::vector<RenderFeature>& RenderFeatures();  // of this run, in the order of drawing

}  // namespace engine::picture
