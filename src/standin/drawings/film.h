#pragma once

#include <string_view>

#include "engine/base/maths.h"
#include "engine/video/video_clip.h"
#include "standin/drawings/drawing.h"

// A short film as a drawing: its elements come, go and move like paper figures. It serves as a video, or as a template
// with a timeline. data/standin/README.md tells how one is written.

namespace engine {
class SceneObject;
}

namespace standin {

inline constexpr engine::Vector2 kFilmStage = {640.0f, 360.0f};

inline bool IsFilm(const Element& element) {
    return element.Has("seconds");
}

Drawing StillOfFilm(const Element& film, float time);
engine::VideoClipPtr VideoOfFilm(const Element& film, std::string_view name);
void BuildFilm(engine::SceneObject& object, const Element& film);

}  // namespace standin
