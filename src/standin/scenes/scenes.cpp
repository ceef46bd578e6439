#include "standin/scenes/scenes.h"

#include "catalogue/rsrc_scene.h"

namespace standin {

engine::AssetSource::SceneContent MakeListedScene(kvatRsrc::RsrcScene::eID scene) {
    return {std::string(engine::NameOf(scene)), {}};
}

}  // namespace standin
