#include "middle/resource/resource_manager.h"

#include "catalogue/dev_asset.h"
#include "catalogue/dev_hie_template.h"
#include "catalogue/dev_hie_timeline.h"
#include "catalogue/dev_mat.h"
#include "catalogue/dev_scene.h"
#include "catalogue/dev_template.h"
#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_animclip.h"
#include "catalogue/rsrc_asset.h"
#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "engine/animation/animation_clip.h"
#include "engine/audio/sound_clip.h"
#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "engine/picture/material.h"
#include "engine/video/video_clip.h"
#include "middle/resource/asset_access.h"
#include "middle/resource/resource_manager_imp.h"

namespace kvatMiddle::ResourceManager {

namespace {

engine::RunStatic<std::unique_ptr<ResourceManagerImp>> s_instance;

template <class T>
std::shared_ptr<T> LoadedAs(EnumKey id) {
    const LoadedAsset* loaded = Instance().loadedAssets.Find(*ResourceHandle(id).address);
    return loaded != nullptr ? Checked<T>(loaded->object(), id) : nullptr;
}

template <class T>
std::shared_ptr<T> LoadedPartAs(std::string_view file, std::string_view name, EnumKey id) {
    const LoadedAsset* loaded = Instance().loadedAssets.Find(file);
    if (loaded == nullptr) {
        return nullptr;
    }
    const auto found = loaded->sub_assets.find(name);
    return found != loaded->sub_assets.end() ? Checked<T>(found->second, id) : nullptr;
}

engine::Scene* FindScene(std::string_view address) {
    const LoadedAsset* loaded = Instance().loadedAssets.Find(address);
    engine::Scene* scene = loaded != nullptr ? loaded->scene() : nullptr;
    return scene != nullptr ? scene : Instance().emptyScene.get();
}

SceneObject* FindObject(std::string_view scene_address, EnumKey id) {
    const LoadedAsset* loaded = Instance().loadedAssets.Find(scene_address);
    if (loaded == nullptr) {
        return nullptr;
    }
    const auto found = loaded->objects.find(id);
    return found != loaded->objects.end() ? found->second.get() : nullptr;
}

// For an id of a scene catalogue. A LoadRequest's number is none.
void RegistDependencyAsset(const ResourceHandle& handle) {
    if (handle.id.Is<kvatRsrc::RsrcScene::eID>() || handle.id.Is<kvatRsrc::DevScene::eID>()) {
        if (LoadedAsset* loaded = Instance().loadedAssets.Find(*handle.address)) {
            RegistHierarchyTemplate(*loaded, handle.id);
        }
    }
}

Task<> ActivateThenCall(ResourceHandle id, Callback<void()> complete_callback) {
    LoadedAsset* loaded = id.address ? Instance().loadedAssets.Find(*id.address) : nullptr;
    if (loaded == nullptr || loaded->scene() == nullptr) {
        co_return;
    }
    co_await loaded->loads.front().ActivateScene();
    RegistDependencyAsset(id);
    complete_callback();
}

}  // namespace

ResourceManagerImp& Instance() {
    if (*s_instance == nullptr) {
        throw std::logic_error("The resource manager isn't initialised");
    }
    return **s_instance;
}

Task<> InitializeAsync() {
    if (*s_instance == nullptr) {
        *s_instance = std::make_unique<ResourceManagerImp>();
        co_await InitializeCatalogAsync();
    }
}

void Initialize() {
    Start(InitializeAsync());
}

bool IsInitialized() {
    return *s_instance != nullptr;
}

void Release() {
    Instance();
    engine::assets::Dispose();
    s_instance->reset();
}

SceneObject* GetLoadedResource(kvatRsrc::RsrcTemplate::eID id) {
    return LoadedAs<SceneObject>(id).get();
}
SceneObject* GetLoadedResource(kvatRsrc::DevTemplate::eID id) {
    return LoadedAs<SceneObject>(id).get();
}
SceneObject* GetLoadedResource(kvatRsrc::RsrcFbx::eID id) {
    return LoadedAs<SceneObject>(id).get();
}
engine::SpritePtr GetLoadedResource(kvatRsrc::RsrcSprite::eID id) {
    return LoadedPartAs<engine::Sprite>(GetGuid(id), GetSubAssetName(id), id);
}
engine::MaterialPtr GetLoadedResource(kvatRsrc::RsrcMat::eID id) {
    return LoadedAs<engine::Material>(id);
}
engine::MaterialPtr GetLoadedResource(kvatRsrc::DevMat::eID id) {
    return LoadedAs<engine::Material>(id);
}
engine::AnimationClipPtr GetLoadedResource(kvatRsrc::RsrcAnim::eID id) {
    return LoadedAs<engine::AnimationClip>(id);
}
engine::AnimationClipPtr GetLoadedResource(kvatRsrc::RsrcAnimclip::eID id) {
    return LoadedPartAs<engine::AnimationClip>(GetGuid(id), GetSubAssetName(id), id);
}
engine::SoundClipPtr GetLoadedResource(kvatRsrc::RsrcWav::eID id) {
    return LoadedAs<engine::SoundClip>(id);
}
engine::VideoClipPtr GetLoadedResource(kvatRsrc::RsrcWebm::eID id) {
    return LoadedAs<engine::VideoClip>(id);
}
engine::Object GetLoadedResource(kvatRsrc::RsrcAsset::eID id) {
    return LoadedAs<engine::Tracked>(id);
}
engine::Object GetLoadedResource(kvatRsrc::DevAsset::eID id) {
    return LoadedAs<engine::Tracked>(id);
}

engine::Scene* GetLoadedResource(kvatRsrc::RsrcScene::eID id) {
    return FindScene(GetGuid(id));
}
engine::Scene* GetLoadedResource(kvatRsrc::DevScene::eID id) {
    return FindScene(GetGuid(id));
}

SceneObject* GetLoadedResource(kvatRsrc::RsrcHieTemplate::eID id) {
    return FindObject(GetGuid(GetSceneID(id)), id);
}
SceneObject* GetLoadedResource(kvatRsrc::RsrcHieTimeline::eID id) {
    return FindObject(GetGuid(GetSceneID(id)), id);
}
SceneObject* GetLoadedResource(kvatRsrc::DevHieTemplate::eID id) {
    return FindObject(GetGuid(GetSceneID(id)), id);
}
SceneObject* GetLoadedResource(kvatRsrc::DevHieTimeline::eID id) {
    return FindObject(GetGuid(GetSceneID(id)), id);
}

void UnloadResource(const ResourceHandle& id) {
    if (id.address) {
        Instance().loadedAssets.Unload(*id.address);
    }
}

Task<bool> LoadAndRegist(ResourceHandle handle, bool activate_scene) {
    Instance();
    const std::string_view address = handle.address.value_or("");
    const AssetInfoACS info =
        AnalyzeResourceLocation(engine::assets::Locate(address, handle.type_engine), handle.type_engine);
    engine::assets::LoadHandle load = LoadAsset_Start(info, activate_scene);
    if (!load.IsValid()) {
        engine::log::Write("did not found 'Resource Location'");
        engine::log::Write("invalid handler : ");
        if (!address.empty()) {
            engine::ReportError("There is no asset for " + kvatRsrc::FindAsset(address).ToString());
        }
        co_return false;
    }
    co_await load.End();
    if (load.status() != engine::assets::LoadStatus::Succeeded) {
        load.Release();
        co_return false;
    }
    Instance().loadedAssets.Regist(address, std::move(load));
    co_return true;
}

Task<bool> LoadWithObjects(ResourceHandle handle) {
    const bool is_loaded = co_await LoadAndRegist(handle);
    if (is_loaded) {
        RegistDependencyAsset(handle);
    }
    co_return is_loaded;
}

Task<> ReqLoadSceneAsync(ResourceHandle id, bool activate) {
    if (activate) {
        co_await LoadWithObjects(id);
    } else {
        co_await LoadAndRegist(id, false);
    }
}

void ReqSceneActivate(ResourceHandle id, Callback<void()> complete_callback) {
    Start(ActivateThenCall(id, std::move(complete_callback)));
}

}  // namespace kvatMiddle::ResourceManager
