#pragma once

#include "catalogue/ids.h"
#include "engine/scene/scene_object.h"

namespace standin {

// The overview of a world in the 2D view: a picture for each area, with the place of the player's icon and a name.
engine::Owned<engine::SceneObject> MakeMap(kvatRsrc::RsrcScene::eID scene);

}  // namespace standin
