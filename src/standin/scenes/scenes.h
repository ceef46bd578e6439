#pragma once

#include "catalogue/ids.h"
#include "engine/assets/asset_source.h"

namespace standin {

// The field and map scenes: every listed object and timeline at its path, on ground where the girl can walk.
engine::AssetSource::SceneContent MakeListedScene(kvatRsrc::RsrcScene::eID scene);
engine::Owned<engine::SceneObject> MakeArea(kvatRsrc::RsrcScene::eID scene);  // without its timelines

}  // namespace standin
