#pragma once

#include <concepts>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>

#include "engine/assets/asset_kind.h"
#include "engine/base/enum_key.h"

// Every asset, scene, scene object and timeline of the game has an id in a catalogue class. Each class is a
// namespace with its ids and look-ups, in a generated header of its own:
//
//     #include "catalogue/rsrc_wav.h"                             kvatRsrc::RsrcWav::eID::snd0101sehomfox
//     #include "catalogue/rsrc_hie_template/scn_03_02_red_apl.h"  kvatRsrc::RsrcHieTemplate::scn_03_02_red_apl::eID
//     #include "catalogue/ids.h"                                  the types alone, for headers
//     using namespace kvatRsrc::Names;                            snd0101sehomfox: its name tells its kind anyway
//
// An EnumKey holds an id with its class. The look-ups have nothing for NONE, MAX and stray values.

namespace kvatRsrc {

using Address = char[33];  // 32 hexadecimal digits

template <class Row>
constexpr Row RowOr(std::span<const Row> rows, std::int32_t id, std::type_identity_t<Row> otherwise) {
    const auto row = static_cast<std::uint32_t>(id);
    return row < rows.size() ? rows[row] : otherwise;
}

// A catalogue class as a value, for code that meets ids of any class. Its kind decides which tables it has.
struct Catalogue {
    engine::EnumType ids;
    std::span<const Address> addresses = {};
    std::span<const engine::AssetKind> kinds = {};
    std::span<const std::string_view> sub_assets = {};
    std::span<const std::string_view> paths = {};
    std::span<const std::int32_t> scenes = {};

    std::string_view GetGuid(std::int32_t id) const {
        const auto row = static_cast<std::uint32_t>(id);
        return row < addresses.size() ? std::string_view(addresses[row], sizeof(Address) - 1) : std::string_view();
    }
    engine::AssetKind GetType(std::int32_t id) const { return RowOr(kinds, id, engine::AssetKind::None); }
    std::string_view GetSubAssetName(std::int32_t id) const { return RowOr(sub_assets, id, {}); }
    std::string_view GetPath(std::int32_t id) const { return RowOr(paths, id, {}); }
    std::int32_t GetSceneID(std::int32_t id) const { return RowOr(scenes, id, -1); }
};

// The class that declares this enum as its ids; none for every other enum, a scene's local ids included.
const Catalogue* CatalogueOf(const engine::EnumType& type);

// Which asset an address belongs to. A sprite's or clip's address is that of the file that holds it.
engine::EnumKey FindAsset(std::string_view address);

// How an asset's name is spelt as an id: "snd_01_01_se (1)" becomes "snd0101se_1_".
std::string IdNameOf(std::string_view asset_name);

// Where the objects of one scene stand in their catalogue. Each enum of local ids has a RowsOf beside it.
template <class GlobalID, class SceneID>
struct SceneRows {
    using ID = GlobalID;
    std::int32_t base;
    SceneID scene;
};

template <class T, class Rows>
concept LocalTo = requires(T id) {
    { RowsOf(id) } -> std::same_as<Rows>;
};

// The catalogue's own id of a local one, NONE for a value of any other type. The value isn't checked.
template <class Rows, class T>
constexpr typename Rows::ID GlobalID(T id) {
    if constexpr (LocalTo<T, Rows>) {
        return static_cast<typename Rows::ID>(RowsOf(id).base + static_cast<std::int32_t>(id));
    } else {
        return typename Rows::ID{-1};
    }
}

}  // namespace kvatRsrc
