#pragma once

#include "engine/base/maths.h"
#include "middle/movie/movie_manager.h"

// Shows a video by itself, on a canvas over the screen.
namespace kvatMiddle::MovieDrawUtil {

void Initialize(engine::SceneObject* parentObj);

// `pos` counts pixels of the canvas right and down from its upper left corner.
void ReqPlay(const MovieClip& movie, engine::Vector2 pos, MovieManager::CBEvent cbEvent,
             MovieManager::LoopType loopType);

}  // namespace kvatMiddle::MovieDrawUtil
