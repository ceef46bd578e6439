#pragma once

#include <memory>
#include <string_view>

#include "catalogue/ids.h"
#include "engine/animation/animator_controller.h"

namespace standin {

// A clip that does what its name says, with its events: people and cats walk, pick up and sit, lamps light up. It moves
// only what is there, so that any clip can play on any object.
engine::AnimationClipPtr ClipNamed(std::string_view name);

std::shared_ptr<engine::AnimationClipList> ClipsOf(kvatRsrc::RsrcFbx::eID file);

// One state that loops and moves nothing.
engine::AnimatorControllerPtr RestingController();

}  // namespace standin
