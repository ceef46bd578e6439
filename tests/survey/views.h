#pragma once

#include <span>
#include <string>

#include "engine/picture/texture.h"
#include "tests/standin_check/loaded_area.h"

// Pictures of what the open scene holds, each as large as the screen.

namespace survey {

engine::Image WholeView(const engine::SceneObject& root);  // from the field camera's side, as near as all fits
engine::Image GameView(const engine::Vector3& girl);       // what the player sees while she stands there
engine::Image FlatView();                                  // a map

// With the plan's numbers. Dots are ground: green where she can walk at the start, orange beyond. Red are the bodies
// of barriers, blue the places that somebody walks to.
engine::Image ViewFromAbove(const standin_check::LoadedArea& area);

void Caption(engine::Image& image, const std::string& text, float size);
engine::Image Sheet(std::span<const engine::Image> images, int columns, int cell_width);

}  // namespace survey
