#pragma once

#include <string_view>

#include "engine/animation/animation_clip.h"

namespace standin {

// Makes a person or a cat walk, sit, wave, carry or lie down, as the clip's id says, with the events of that move. The
// clip's length is set before.
void AddFigureMoves(engine::AnimationClip& clip, std::string_view id, bool is_cat);

// Eyes blink, smile, or are closed. Faces play beside the moves of the body.
void AddFace(engine::AnimationClip& clip, std::string_view id);

}  // namespace standin
