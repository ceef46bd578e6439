/*
 * Collects ids under a tag and loads or unloads them together. Registrations go into the tag's
 * open block; a start closes that block and loads it group by group, and the next registration
 * opens a new one. Blocks are shared, so a running load keeps its block after the tag has been
 * removed. The flag is_unloaded then tells that load to begin nothing more and to give back what
 * still arrives.
 */
#include "middle/resource/collected_resources.h"

#include "catalogue/dev_mat.h"
#include "catalogue/dev_scene.h"
#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "engine/base/lists.h"
#include "middle/resource/resource_manager_imp.h"

namespace kvatMiddle::ResourceManager {

namespace {

using Block = std::shared_ptr<ResourcePackageEnum>;

// The groups of a block are loaded one after the other, each as a whole.
enum Group { Templates, Textures, Sounds, Models, Animations, Materials, Videos, Others, Scenes, kGroupCount };

// Compares the address of the id's type with that of each catalogue, so the order of this table
// doesn't matter. The order of loading is that of the enum; classes not listed go to Others, just
// before Scenes.
Group GroupOf(EnumKey id) {
    static constexpr std::pair<const kvatRsrc::Catalogue*, Group> kGroups[] = {
        {&kvatRsrc::RsrcTemplate::kClass, Templates}, {&kvatRsrc::RsrcPng::kClass, Textures},
        {&kvatRsrc::RsrcWav::kClass, Sounds},         {&kvatRsrc::RsrcFbx::kClass, Models},
        {&kvatRsrc::RsrcAnim::kClass, Animations},    {&kvatRsrc::RsrcMat::kClass, Materials},
        {&kvatRsrc::DevMat::kClass, Materials},       {&kvatRsrc::RsrcWebm::kClass, Videos},
        {&kvatRsrc::RsrcScene::kClass, Scenes},
    };
    for (const auto& [catalogue, group] : kGroups) {
        if (id.type() == &catalogue->ids) {
            return group;
        }
    }
    return Others;
}

// The result points into the list and is valid only until a tag is added or removed.
TagControl* FindTag(EnumKey tag) {
    CollectRequestList& tags = Instance().collectRequestList;
    return engine::FindIn(tags, tag, &TagControl::tag);
}

void Regist(EnumKey id, std::optional<CollectLoadSceneParameter> param, EnumKey tag) {
    TagControl* control = FindTag(tag);
    if (control == nullptr) {
        control = &Instance().collectRequestList.emplace_back(TagControl{tag, {}});
    }
    std::vector<Block>& blocks = control->resourceBlock;
    // If A and B are registered, the load starts and C follows, then A and B share a started block
    // and C gets one of its own. A started block must not grow, as its load is going through it.
    if (blocks.empty() || blocks.back()->is_started) {
        blocks.push_back(std::make_shared<ResourcePackageEnum>());
    }
    std::vector<ResourcePackageEnum::Entry>& entries = blocks.back()->requestList;
    // Within a block the first registration of an id wins, and its parameter stays. In a later
    // block the same id is a new entry, with its own load and unload.
    if (!engine::Contains(entries, id, &ResourcePackageEnum::Entry::id)) {
        entries.push_back({id, param});
    }
}

void UnloadEntry(ResourcePackageEnum::Entry& entry) {
    // Clears the flag while testing it, so a second call can't give back a reference that this
    // entry no longer has.
    if (std::exchange(entry.is_loaded, false)) {
        UnloadResource(entry.id);
    }
}

Task<> LoadEntry(Block block, std::size_t index) {
    const EnumKey id = block->requestList[index].id;
    const std::optional<CollectLoadSceneParameter> param = block->requestList[index].param;
    const bool is_scene = id.Is<kvatRsrc::RsrcScene::eID>() || id.Is<kvatRsrc::DevScene::eID>();
    // Only a scene registered with activate off is loaded with false; without a parameter it is
    // treated like any other id.
    const bool is_loaded =
        co_await (is_scene && param && !param->activate ? LoadAndRegist(id, false) : LoadWithObjects(id));
    ResourcePackageEnum::Entry& entry = block->requestList[index];
    entry.is_loaded = is_loaded;
    // Unload may have come by while this load was under way. It skipped the entry, whose is_loaded
    // was still false, so the reference is given back here. After a failed load there is nothing
    // to give back.
    if (block->is_unloaded) {
        UnloadEntry(entry);
    }
}

Task<> LoadBlock(Block block) {
    for (int group = 0; group < kGroupCount; ++group) {
        std::vector<Task<>> loads;
        // Once the block is unloaded no further entry begins, but the loads collected so far are
        // still awaited below.
        for (std::size_t i = 0; i < block->requestList.size() && !block->is_unloaded; ++i) {
            if (GroupOf(block->requestList[i].id) == group) {
                loads.push_back(LoadEntry(block, i));
            }
        }
        for (const Task<>& load : loads) {
            co_await load;
        }
    }
}

void Unload(const TagControl& control) {
    for (const Block& block : control.resourceBlock) {
        // Set before the entries are gone through, for the loads that are still under way.
        block->is_unloaded = true;
        for (ResourcePackageEnum::Entry& entry : block->requestList) {
            UnloadEntry(entry);
        }
    }
}

Task<> LoadThenCall(EnumKey tag, EnumKey start_id, Callback<void(EnumKey, EnumKey)> complete_callback) {
    co_await CollectResourceLoadStartAsync(tag);
    complete_callback(tag, start_id);
}

Task<> LoadAllThenCall(Callback<void()> complete_callback) {
    co_await CollectResourceLoadStartAsync();
    complete_callback();
}

}  // namespace

void RegistCollectResource(EnumKey id, EnumKey tag) {
    Regist(id, std::nullopt, tag);
}

void RegistCollectResource(EnumKey id, CollectLoadSceneParameter param, EnumKey tag) {
    Regist(id, param, tag);
}

Task<> CollectResourceLoadStartAsync(EnumKey tag) {
    const TagControl* control = FindTag(tag);
    // A tag is never without a block, since Regist adds one along with it, so back() is valid. If
    // nothing was registered since the last start, the result is an empty task, even while an
    // earlier block still loads; CollectResourceLoadWaitComplete covers that one.
    if (control == nullptr || control->resourceBlock.back()->is_started) {
        return {};
    }
    const Block block = control->resourceBlock.back();
    // Comes before LoadBlock, so that a registration made during the load opens a new block.
    block->is_started = true;
    block->load = LoadBlock(block);
    return block->load;
}

Task<> CollectResourceLoadStartAsync() {
    // The tags are copied because the list may change during an await. One removed meanwhile is no
    // longer found and is passed over.
    std::vector<EnumKey> tags;
    for (const TagControl& control : Instance().collectRequestList) {
        tags.push_back(control.tag);
    }
    for (const EnumKey tag : tags) {
        co_await CollectResourceLoadStartAsync(tag);
    }
}

void CollectResourceLoadStart(EnumKey tag, Callback<void(EnumKey)> complete_callback) {
    CollectResourceLoadStart(tag, {}, [complete_callback](EnumKey loaded, EnumKey) { complete_callback(loaded); });
}

void CollectResourceLoadStart(EnumKey tag, EnumKey start_id, Callback<void(EnumKey, EnumKey)> complete_callback) {
    Start(LoadThenCall(tag, start_id, std::move(complete_callback)));
}

void CollectResourceLoadStart(Callback<void()> complete_callback) {
    Start(LoadAllThenCall(std::move(complete_callback)));
}

Task<> CollectResourceLoadWaitComplete(EnumKey tag) {
    // The tasks are copied out first, as the tag and its blocks may be gone before the last one
    // ends. Nothing is started here.
    std::vector<Task<>> loads;
    if (const TagControl* control = FindTag(tag)) {
        for (const Block& block : control->resourceBlock) {
            if (!block->load.IsDone()) {
                loads.push_back(block->load);
            }
        }
    }
    for (const Task<>& load : loads) {
        co_await load;
    }
}

void CollectResourceUnload(EnumKey tag) {
    if (const TagControl* control = FindTag(tag)) {
        // Copied and taken off the list before anything is unloaded: the erase invalidates the
        // pointer, and an unload that leads back here no longer finds the tag.
        const TagControl unloaded = *control;
        std::erase_if(Instance().collectRequestList, [tag](const TagControl& other) { return other.tag == tag; });
        Unload(unloaded);
    }
}

void CollectResourceUnload() {
    std::vector<EnumKey> tags;
    for (const TagControl& control : Instance().collectRequestList) {
        // The System tag stays loaded until it is unloaded by name.
        if (control.tag != eCollectTag::System) {
            tags.push_back(control.tag);
        }
    }
    for (const EnumKey tag : tags) {
        CollectResourceUnload(tag);
    }
}

}  // namespace kvatMiddle::ResourceManager
