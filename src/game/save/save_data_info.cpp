#include "game/save/save_data_info.h"

#include <set>
#include <stdexcept>

#include "engine/device/device.h"
#include "engine/storage/json.h"
#include "engine/storage/store.h"
#include "game/save/save_data_system.h"

namespace SaveData {

namespace {

constexpr std::string_view kVersionKey = "Version";

template <Section T>
void LoadSection(T& section) {
    section = T();
    const std::string text = SaveDataSystem::GetString(T::kKey);
    const engine::JsonResult result = engine::FromJson(text, section);
    if (result == engine::JsonResult::Invalid) {
        engine::storage::KeepDamaged(T::kKey, text);
    }
    if (result != engine::JsonResult::Read) {
        section.StartUp();
    }
    if constexpr (requires { section.LoadProc(); }) {
        section.LoadProc();
    }
}

// Two records under one key would overwrite each other.
void CheckKeys(SaveDataInfo& info) {
    std::set<std::string_view> keys;
    info.ForEachSection([&]<Section T>(const T&) {
        if (!keys.insert(T::kKey).second) {
            throw std::logic_error("Two records are stored as " + std::string(T::kKey));
        }
    });
}

}  // namespace

void SaveDataInfo::Load() {
    CheckKeys(*this);
    _Version = SaveDataSystem::GetString(kVersionKey, engine::device::Data().application_version);
    ForEachSection([](auto& section) { LoadSection(section); });
}

void SaveDataInfo::Save() {
    SaveDataSystem::SetString(kVersionKey, _Version);
    ForEachSection([]<Section T>(T& section) { SaveDataSystem::SetString(T::kKey, engine::ToJson(section) + "\n"); });
}

}  // namespace SaveData
