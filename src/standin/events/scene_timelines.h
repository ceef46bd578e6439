#pragma once

#include "catalogue/timeline_data.h"
#include "engine/scene/scene_object.h"

namespace standin {

// Makes every listed timeline of a scene, when all else of it stands. One that the scene's layout has no lines for
// holds those whom it poses for a second, and changes nothing.
void AddTimelines(engine::SceneObject& root, kvatRsrc::RsrcScene::eID scene);

// Where camera and actors are when a timeline begins: where its lines send them, else they stay. Its scene has to have
// been made.
kvatRsrc::RsrcTimelineData::StartPose StartPoseOf(kvatRsrc::RsrcHieTimeline::eID timeline,
                                                  kvatRsrc::RsrcTimelineData::eTYPE type);

}  // namespace standin
