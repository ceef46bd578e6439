#pragma once

#include <memory>
#include <stdexcept>
#include <vector>

#include "catalogue/ids.h"
#include "engine/assets/asset_source.h"
#include "engine/base/callback.h"
#include "engine/base/task.h"
#include "middle/resource/resource_handle.h"

// The way to every asset, scene and object of the game, by catalogue id:
//
//     co_await ResourceManager::ReqLoadResourceAsync(RsrcTemplate::eID::prf0101fedcvs);
//     SceneObject* canvas = Instantiate(ResourceManager::GetLoadedResource(RsrcTemplate::eID::prf0101fedcvs));
//     ResourceManager::UnloadResource(RsrcTemplate::eID::prf0101fedcvs);
//
// Loads are counted: each wants one unload. A sprite comes with its texture, a clip with its model file, an object or
// timeline with its scene: load and unload those. What belongs to a page or an area is registered under a tag, then
// loaded and unloaded as a whole.
//
// The end of a load doesn't mean success. Whether the asset is there, GetLoadedResource tells.

namespace engine {
class AnimationClip;
class Material;
class Scene;
class SoundClip;
class Sprite;
class VideoClip;
}  // namespace engine

namespace kvatMiddle {

struct LoadResponseParam {
    engine::EnumKey id;  // of a LoadRequest: the number alone
    const engine::EnumType* type;
    std::optional<std::string_view> address;
};
using LoadResponses = std::vector<LoadResponseParam>;

// Lists of requests, loaded as one.
struct PackLoadRequest {
    void AddRequestList(std::vector<LoadRequest> list) { allRequest.push_back(std::move(list)); }

    bool isCompleted = false;  // set by a load that reports its progress
    std::vector<std::vector<LoadRequest>> allRequest;
};

struct PackLoadResponseParam {
    enum class eStatus { None, Running, Completed, Canceled };

    eStatus status = eStatus::None;
    float progress = 0.0f;  // lists that have been loaded, as a part of all
};

enum class eCollectTag {
    Unknown,  // for what is registered without a tag
    System,   // stays when all tags are unloaded
};

struct CollectLoadSceneParameter {
    bool activate = false;
};

namespace ResourceManager {

using engine::Callback;
using engine::EnumKey;
using engine::SceneObject;
using engine::Task;

Task<> InitializeAsync();
void Initialize();  // doesn't wait; requests may follow at once
bool IsInitialized();
void Release();  // with everything that is loaded

// What is loaded: none when it isn't. Templates and models are instantiated by the caller.
SceneObject* GetLoadedResource(kvatRsrc::RsrcTemplate::eID id);
SceneObject* GetLoadedResource(kvatRsrc::DevTemplate::eID id);
SceneObject* GetLoadedResource(kvatRsrc::RsrcFbx::eID id);
std::shared_ptr<engine::Sprite> GetLoadedResource(kvatRsrc::RsrcSprite::eID id);
std::shared_ptr<engine::Material> GetLoadedResource(kvatRsrc::RsrcMat::eID id);
std::shared_ptr<engine::Material> GetLoadedResource(kvatRsrc::DevMat::eID id);
std::shared_ptr<engine::AnimationClip> GetLoadedResource(kvatRsrc::RsrcAnim::eID id);
std::shared_ptr<engine::AnimationClip> GetLoadedResource(kvatRsrc::RsrcAnimclip::eID id);
std::shared_ptr<engine::SoundClip> GetLoadedResource(kvatRsrc::RsrcWav::eID id);
std::shared_ptr<engine::VideoClip> GetLoadedResource(kvatRsrc::RsrcWebm::eID id);
engine::Object GetLoadedResource(kvatRsrc::RsrcAsset::eID id);
engine::Object GetLoadedResource(kvatRsrc::DevAsset::eID id);

// What is loaded under the id as its own class; throws when it is of another.
template <class T>
std::shared_ptr<T> Checked(const engine::Object& object, EnumKey id) {
    auto asset = std::dynamic_pointer_cast<T>(object);
    if (object != nullptr && asset == nullptr) {
        throw std::logic_error(id.ToString() + " is no " + engine::ReadableTypeName(typeid(T)));
    }
    return asset;
}
template <class T, class ID>
std::shared_ptr<T> GetLoadedResource(ID id) {
    return Checked<T>(GetLoadedResource(id), id);
}

// Never none: the scene of an id that isn't loaded is called "empty scene" and has no objects.
engine::Scene* GetLoadedResource(kvatRsrc::RsrcScene::eID id);
engine::Scene* GetLoadedResource(kvatRsrc::DevScene::eID id);

// Objects and timelines inside loaded scenes, as they were found when their scene was loaded.
SceneObject* GetLoadedResource(kvatRsrc::RsrcHieTemplate::eID id);
SceneObject* GetLoadedResource(kvatRsrc::RsrcHieTimeline::eID id);
SceneObject* GetLoadedResource(kvatRsrc::DevHieTemplate::eID id);
SceneObject* GetLoadedResource(kvatRsrc::DevHieTimeline::eID id);
template <class LocalID>
requires requires(LocalID id) {
    RowsOf(id);
}
SceneObject* GetLoadedResource(LocalID id) {
    const auto rows = RowsOf(id);
    return GetLoadedResource(static_cast<typename decltype(rows)::ID>(rows.base + static_cast<std::int32_t>(id)));
}

// Gives back one load.
void UnloadResource(const ResourceHandle& id);

// Loads one resource.
struct CompFlag : engine::Tracked {
    bool flag = false;
};
Task<LoadResponseParam> ReqLoadResourceAsync(ResourceHandle id);
void ReqLoadResource(ResourceHandle id, Callback<void(const LoadResponseParam&)> complete_callback);
// These don't make the objects of a scene known.
Task<> ReqLoadResource(ResourceHandle id);
void ReqLoadResource(ResourceHandle id, Callback<void()> complete_callback);
void ReqLoadResource(ResourceHandle id, CompFlag* is_completed);

// Loads a list, all at the same time. The responses are those of the resources that are there, in order.
void ReqLoadResource(ResourceHandles ids, Callback<void(const LoadResponses&)> complete_callback);
void ReqLoadResource(const PackLoadRequest& pack, Callback<void(const LoadResponses&)> complete_callback);
void ReqLoadResourceMultiThread(const PackLoadRequest& pack, Callback<void(const LoadResponses&)> complete_callback);
// The same, with a call for each as it ends.
void ReqLoadResource(const ResourceHandles& ids, Callback<void(const LoadResponseParam&)> complete_callback);

// Loads a list one by one, or a pack list by list. `proccess_callback` hears of each and answers true to leave out
// the rest. The responses are those of everything that was tried.
void ReqLoadResource(ResourceHandles ids, Callback<bool(const LoadResponseParam&)> proccess_callback,
                     Callback<void(const LoadResponses&)> complete_callback);
void ReqLoadResource(std::shared_ptr<PackLoadRequest> pack,
                     Callback<bool(const LoadResponses&, const PackLoadResponseParam&)> proccess_callback,
                     Callback<void(const PackLoadResponseParam&)> complete_callback);

// Loads a scene whose objects join the world later, with ReqSceneActivate; only then they can be looked up.
Task<> ReqLoadSceneAsync(ResourceHandle id, bool activate);
void ReqSceneActivate(ResourceHandle id, Callback<void()> complete_callback);

// Loading by tag. A tag is any enum value. Registering twice counts once until the tag's load has been started; what
// is registered after that waits for the next start.
void RegistCollectResource(EnumKey id, EnumKey tag = eCollectTag::Unknown);
void RegistCollectResource(EnumKey id, CollectLoadSceneParameter param, EnumKey tag = eCollectTag::Unknown);
template <std::ranges::input_range List>
void RegistCollectResource(const List& id_list, EnumKey tag = eCollectTag::Unknown) {
    for (const EnumKey id : id_list) {
        RegistCollectResource(id, tag);
    }
}
Task<> CollectResourceLoadStartAsync(EnumKey tag);
Task<> CollectResourceLoadStartAsync();  // all tags, one after the other
void CollectResourceLoadStart(EnumKey tag, Callback<void(EnumKey tag)> complete_callback);
void CollectResourceLoadStart(EnumKey tag, EnumKey start_id,
                              Callback<void(EnumKey tag, EnumKey start_id)> complete_callback);
void CollectResourceLoadStart(Callback<void()> complete_callback);
Task<> CollectResourceLoadWaitComplete(EnumKey tag);  // until nothing is loading under the tag
void CollectResourceUnload(EnumKey tag);
void CollectResourceUnload();  // all tags but eCollectTag::System

}  // namespace ResourceManager

}  // namespace kvatMiddle
