/*
 * Counts references by keeping one load handle for each, under the asset's address. An entry
 * exists only while it has a handle, so front() and back() are valid, and the front one supplies
 * the object or scene for all. Clips and sprites are indexed by name with the first load; the
 * objects of a scene are indexed separately by RegistHierarchyTemplate, which follows the
 * catalogue's paths down from the roots.
 */
#include "middle/resource/loaded_assets.h"

#include <algorithm>

#include "catalogue/dev_hie_template.h"
#include "catalogue/dev_hie_timeline.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "engine/animation/animation_clip.h"
#include "engine/picture/texture.h"

namespace kvatMiddle {

void LoadedAssets::Regist(std::string_view address, engine::assets::LoadHandle load) {
    LoadedAsset& asset = assets_[std::string(address)];
    asset.loads.push_back(std::move(load));
    // A further reference adds only its handle, as the names were indexed with the first.
    if (asset.loads.size() > 1) {
        return;
    }
    if (const auto list = asset.loads.front().Get<engine::AnimationClipList>()) {
        for (const engine::AnimationClipPtr& clip : list->clips) {
            // If two clips share a name, emplace keeps the first; the same goes for sprites below.
            asset.sub_assets.emplace(clip->name, clip);
        }
    }
    if (const auto list = asset.loads.front().Get<engine::SpriteList>()) {
        for (const engine::SpritePtr& sprite : list->sprites) {
            asset.sub_assets.emplace(sprite->name(), sprite);
        }
    }
}

void LoadedAssets::Unload(std::string_view address) {
    const auto found = assets_.find(address);
    if (found == assets_.end()) {
        return;
    }
    // Takes the newest handle, so the front one, which the others read from, goes last.
    engine::assets::LoadHandle load = std::move(found->second.loads.back());
    found->second.loads.pop_back();
    if (found->second.loads.empty()) {
        assets_.erase(found);
    }
    load.Release();  // last: a scene that closes here may unload more
}

LoadedAsset* LoadedAssets::Find(std::string_view address) {
    const auto found = assets_.find(address);
    return found != assets_.end() ? &found->second : nullptr;
}

void RegistHierarchyTemplate(LoadedAsset& loaded, engine::EnumKey scene) {
    // Emptied first, so that a repeated call leaves no objects from an earlier search.
    loaded.objects.clear();
    if (loaded.scene() == nullptr) {
        return;
    }
    const std::vector<engine::SceneObject*>& roots = loaded.scene()->Roots();
    const auto collect = [&](const kvatRsrc::Catalogue& catalogue) {
        for (int id = 0; id < std::ssize(catalogue.scenes); ++id) {
            // The id is the index into both lists: scenes tells which scene it belongs to, paths
            // where it lies there.
            if (catalogue.scenes[id] != scene.value()) {
                continue;
            }
            // An object that the scene doesn't have is left out, so its id has no entry.
            if (engine::SceneObject* object = FindSceneObject(roots, catalogue.paths[id])) {
                loaded.objects.emplace(engine::EnumKey(catalogue.ids, id), object);
            }
        }
    };
    // Numbers of the two scene classes may coincide, so each is compared only with its own
    // catalogues.
    if (scene.Is<kvatRsrc::RsrcScene::eID>()) {
        collect(kvatRsrc::RsrcHieTemplate::kClass);
        collect(kvatRsrc::RsrcHieTimeline::kClass);
    } else {
        collect(kvatRsrc::DevHieTemplate::kClass);
        collect(kvatRsrc::DevHieTimeline::kClass);
    }
}

engine::SceneObject* FindSceneObject(const std::vector<engine::SceneObject*>& roots, std::string_view path) {
    const std::string_view root_name = path.substr(0, path.find('/'));
    // For "Root/Child/Leaf" the root name has 4 characters, the rest begins at 5 and is
    // "Child/Leaf". Repeated slashes are skipped. For "Root" alone nothing is found, and min turns
    // that into the length 4, where substr gives an empty rest instead of throwing.
    const std::size_t rest = std::min(path.find_first_not_of('/', root_name.size()), path.size());
    for (const engine::SceneObject* root : roots) {
        if (root->name() != root_name) {
            continue;
        }
        if (engine::SceneObject* found = root->FindPath(path.substr(rest))) {
            return found;
        }
    }
    return nullptr;
}

}  // namespace kvatMiddle
