#pragma once

#include <string_view>

#include "engine/scene/scene_object.h"

// People and cats of simple shapes. All people have the same children, and all cats, so that one set of clips moves
// them; the origin is between the feet, and they look along the forward axis.

namespace standin {

void ShowPerson(engine::SceneObject& root, std::string_view name);
void ShowCat(engine::SceneObject& root, std::string_view name);

// Below the root of every figure.
inline constexpr const char* kBones = "bone";  // everything that moves
inline constexpr const char* kShadow = "shadow";

}  // namespace standin
