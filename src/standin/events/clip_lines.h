#pragma once

#include <memory>
#include <string_view>

#include "engine/animation/animation_clip.h"
#include "standin/layout/layout.h"

namespace standin {

// The clip that a layout describes. Mistakes are reported with file and line.
//
//     ani0305actcomdooropen
//         turn leaf     to = 100
//         send opened
std::shared_ptr<engine::AnimationClip> ReadClip(std::string_view name, const Layout& layout);

}  // namespace standin
