#pragma once

#include "engine/picture/texture.h"
#include "engine/scene/scene_object.h"

// What a timeline brings along for its lines.

namespace standin {

// A hidden speech bubble below the timeline's object, with the tip of its tail at its place.
engine::SceneObject& AddBubble(engine::SceneObject& timeline, const engine::Sprite& picture);

// The picture, as large as fits where the other one is.
engine::SpritePtr InPlaceOf(const engine::Sprite& other, const engine::Sprite& picture);

// The black image that covers the screen: the scene's own, else a new one. It clears when the scene is hidden.
engine::SceneObject& CurtainOf(engine::SceneObject& root);

// It shows nothing itself: the field's camera takes over its pose.
engine::SceneObject& AddCamera(engine::SceneObject& timeline);

}  // namespace standin
