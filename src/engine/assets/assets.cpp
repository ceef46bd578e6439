#include "engine/assets/assets.h"

#include <map>
#include <string>
#include <tuple>
#include <utility>

#include "engine/animation/animation_clip.h"
#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "engine/picture/texture.h"

namespace engine::assets {

// What all loads of one location share.
struct Operation {
    AssetLocation location;
    Take take = Take::First;
    int count = 0;  // loads minus releases
    LoadStatus status = LoadStatus::None;
    Object object;
    Ref<Scene> scene;
    std::vector<Owned<SceneObject>> inactive_roots;  // of a scene that hasn't been activated
};

namespace {

using OperationKey = std::tuple<std::string, AssetKind, Take>;

struct Request {
    std::shared_ptr<Operation> operation;  // none: there is only an end to report
    bool activate = false;
    TaskSource<> end;
};

struct Loader {
    std::shared_ptr<AssetSource> source;
    std::map<OperationKey, std::shared_ptr<Operation>> operations;
    std::vector<Request> requests;  // since the last frame, in order
};

RunStatic<Loader> s_loader;

OperationKey KeyOf(const Operation& operation) {
    return {operation.location.key, operation.location.kind, operation.take};
}

Task<> Queue(std::shared_ptr<Operation> operation, bool activate) {
    s_loader->requests.push_back({std::move(operation), activate, {}});
    return s_loader->requests.back().end.task();
}

LoadHandle Join(const AssetLocation& location, Take take, bool activate) {
    std::shared_ptr<Operation>& operation = s_loader->operations[{location.key, location.kind, take}];
    if (operation == nullptr) {
        operation = std::make_shared<Operation>();
        operation->location = location;
        operation->take = take;
    }
    ++operation->count;
    return {operation, Queue(operation, activate)};
}

Object FirstOf(Object object) {
    if (const auto clips = std::dynamic_pointer_cast<AnimationClipList>(object)) {
        return clips->clips.empty() ? nullptr : clips->clips.front();
    }
    if (const auto sprites = std::dynamic_pointer_cast<SpriteList>(object)) {
        return sprites->sprites.empty() ? nullptr : sprites->sprites.front();
    }
    return object;
}

void Make(Operation& operation) {
    AssetSource& source = *s_loader->source;
    if (operation.location.kind == AssetKind::Scene) {
        AssetSource::SceneContent content = source.MakeScene(operation.location);
        operation.scene = world::OpenScene(std::move(content.name));
        operation.inactive_roots = std::move(content.roots);
        operation.status = LoadStatus::Succeeded;
        return;
    }
    operation.object = source.Make(operation.location);
    if (operation.take == Take::First) {
        operation.object = FirstOf(std::move(operation.object));
    }
    operation.status = operation.object != nullptr ? LoadStatus::Succeeded : LoadStatus::Failed;
}

void MakeOrFail(Operation& operation) {
    std::string reason = "the source has none";
    try {
        Make(operation);
    } catch (const std::exception& error) {
        operation.status = LoadStatus::Failed;
        reason = error.what();
    }
    if (operation.status == LoadStatus::Failed) {
        ReportError("The asset " + operation.location.key + " can't be made: " + reason);
    }
}

void Activate(Operation& operation) {
    if (operation.scene) {
        operation.scene->Adopt(std::exchange(operation.inactive_roots, {}));
    }
}

void Unload(Operation& operation) {
    operation.count = 0;
    operation.inactive_roots.clear();
    if (Scene* scene = operation.scene.get()) {
        world::CloseScene(scene);
    }
    operation.object = nullptr;
}

}  // namespace

void SetSource(std::shared_ptr<AssetSource> source) {
    s_loader->source = std::move(source);
}

Task<> Initialise() {
    return Queue(nullptr, false);
}

void Dispose() {
    for (const auto& [key, operation] : std::exchange(s_loader->operations, {})) {
        Unload(*operation);
    }
}

std::vector<AssetLocation> Locate(std::string_view address, AssetKind kind) {
    if (address.empty() || s_loader->source == nullptr) {
        return {};
    }
    std::vector<AssetLocation> locations = s_loader->source->Locate(address);
    if (kind != AssetKind::None) {
        std::erase_if(locations, [kind](const AssetLocation& location) { return location.kind != kind; });
    }
    return locations;
}

LoadHandle Load(const AssetLocation& location, Take take) {
    return Join(location, take, false);
}

LoadHandle LoadScene(const AssetLocation& location, bool activate) {
    return Join(location, Take::First, activate);
}

std::size_t LoadedCount() {
    std::size_t count = 0;
    for (const auto& [key, operation] : s_loader->operations) {
        count += static_cast<std::size_t>(operation->count);
    }
    return count;
}

void FinishLoads() {
    for (Request& request : std::exchange(s_loader->requests, {})) {
        if (Operation* operation = request.operation.get(); operation != nullptr && operation->count > 0) {
            if (operation->status == LoadStatus::None) {
                MakeOrFail(*operation);
            }
            if (request.activate) {
                Activate(*operation);
            }
        }
        request.end.End();
    }
}

LoadHandle::LoadHandle(std::shared_ptr<Operation> operation, Task<> end)
    : operation_(std::move(operation)), end_(std::move(end)) {}

bool LoadHandle::IsValid() const {
    return operation_ != nullptr && operation_->count > 0;
}

LoadStatus LoadHandle::status() const {
    return IsValid() && IsDone() ? operation_->status : LoadStatus::None;
}

const Object& LoadHandle::result() const {
    static const Object none;
    return IsValid() && IsDone() ? operation_->object : none;
}

Scene* LoadHandle::scene() const {
    return IsValid() && IsDone() ? operation_->scene.get() : nullptr;
}

Task<> LoadHandle::ActivateScene() {
    return Queue(operation_, true);
}

void LoadHandle::Release() {
    if (!IsValid()) {
        return;
    }
    if (--operation_->count == 0) {
        const std::shared_ptr<Operation> last = operation_;
        s_loader->operations.erase(KeyOf(*last));
        Unload(*last);
    }
}

}  // namespace engine::assets
