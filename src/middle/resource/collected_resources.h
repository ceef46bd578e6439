#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "engine/base/enum_key.h"
#include "engine/base/task.h"
#include "middle/resource/resource_manager.h"

namespace kvatMiddle {

// What was registered under a tag between two starts of its load.
struct ResourcePackageEnum {
    struct Entry {
        engine::EnumKey id;
        std::optional<CollectLoadSceneParameter> param;
        bool is_loaded = false;  // one unload is due
    };

    std::vector<Entry> requestList;
    bool is_started = false;
    bool is_unloaded = false;  // what still arrives is given back at once
    engine::Task<> load;
};

struct TagControl {
    engine::EnumKey tag;
    std::vector<std::shared_ptr<ResourcePackageEnum>> resourceBlock;  // only the last may be open for more
};

using CollectRequestList = std::vector<TagControl>;  // in the order of their first registration

}  // namespace kvatMiddle
