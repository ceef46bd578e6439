#pragma once

#include "engine/scene/scene_object.h"
#include "standin/layout/layout.h"

namespace standin {

// What a scene's layout says about timelines, in lines beside each one's object. Takes these lines out of the layout:
// the rest is for BuildLayout.
//
//     tl_03_02_que_bgr_01_03_bell
//         + Timeline   length = 1.5
//         + Clip       on = prf_03_02_act_bgr_bell, clip = bell_rings, start = 0.2
//         + Event      time = 1, text = "bell"
//         + Sound      time = 0.2, name = snd0302sebgrbell
void TakeTimelineLines(engine::SceneObject& root, engine::SceneObject& object, const std::string& file,
                       LayoutNode& node);

}  // namespace standin
