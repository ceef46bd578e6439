#pragma once

#include "catalogue/ids.h"
#include "engine/scene/scene_object.h"

namespace standin {

// The overview of a world, in the 2D view: its areas in small, each with a place for the player's icon and its sign,
// and dotted ways between them. They lie in rows, unless a layout says where.
engine::Owned<engine::SceneObject> MakeMap(kvatRsrc::RsrcScene::eID scene);

}  // namespace standin
