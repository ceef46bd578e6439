#pragma once

#include <cstdint>
#include <optional>
#include <ranges>
#include <string_view>
#include <vector>

#include "engine/assets/asset_kind.h"
#include "engine/base/enum_key.h"

namespace kvatMiddle {

// An id as a bare number, with the catalogue class that it is looked up in. A scene that is loaded this way is not
// searched for its objects.
struct LoadRequest {
    LoadRequest(std::int32_t id_, const engine::EnumType& type_) : id(id_), type(&type_) {}
    template <engine::Enum E>
    explicit LoadRequest(E id_) : LoadRequest(static_cast<std::int32_t>(id_), engine::TypeOf<E>()) {}

    std::int32_t id;
    const engine::EnumType* type;
};

// What every request turns its ids into: an id of any catalogue, or a LoadRequest, and where its asset lies.
struct ResourceHandle {
    ResourceHandle(engine::EnumKey id_);
    ResourceHandle(const LoadRequest& request);
    template <engine::Enum E>
    ResourceHandle(E id_) : ResourceHandle(engine::EnumKey(id_)) {}

    engine::EnumKey id;  // of a LoadRequest: the number alone
    const engine::EnumType* type;
    engine::AssetKind type_engine = engine::AssetKind::None;  // what a model file is loaded as

    // "" for an id that leads nowhere. Sprites and clips have none: they come with their texture or model file.
    std::optional<std::string_view> address;

private:
    void Resolve(std::int32_t number);
};

// Converts from any list of ids or LoadRequests.
class ResourceHandles : public std::vector<ResourceHandle> {
public:
    using vector::vector;
    template <std::ranges::input_range List>
    requires std::convertible_to<std::ranges::range_reference_t<List>, ResourceHandle> ResourceHandles(const List& list)
        : vector(std::ranges::begin(list), std::ranges::end(list)) {}
};

}  // namespace kvatMiddle
