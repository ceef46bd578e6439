#pragma once

#include "catalogue/timeline_data.h"
#include "engine/scene/scene_object.h"

namespace standin {

// Gives every listed timeline of the area its tracks: the camera and the actors that it poses, and a sound of the
// scene's list.
void AddTimelines(engine::SceneObject& root, kvatRsrc::RsrcScene::eID scene);

// Where camera and actors stand when a timeline begins: beside the thing that it is about.
kvatRsrc::RsrcTimelineData::StartPose StartPoseOf(kvatRsrc::RsrcHieTimeline::eID timeline,
                                                  kvatRsrc::RsrcTimelineData::eTYPE type);

}  // namespace standin
