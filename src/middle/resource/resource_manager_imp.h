#pragma once

#include "engine/scene/scene.h"
#include "middle/resource/collected_resources.h"
#include "middle/resource/loaded_assets.h"
#include "middle/resource/resource_handle.h"

// What the source files of the resource manager share.

namespace kvatMiddle {

struct ResourceManagerImp {
    LoadedAssets loadedAssets;
    CollectRequestList collectRequestList;
    engine::Owned<engine::Scene> emptyScene = engine::Make<engine::Scene>("empty scene");
};

namespace ResourceManager {

ResourceManagerImp& Instance();  // throws before the initialisation and after the release

// Loads and registers one resource. Answers whether it is there, so that one unload is due.
engine::Task<bool> LoadAndRegist(ResourceHandle handle, bool activate_scene = true);

// The same, and finds the objects of a scene that was asked for by its id.
engine::Task<bool> LoadWithObjects(ResourceHandle handle);

}  // namespace ResourceManager

}  // namespace kvatMiddle
