#include "game/save/save_data_info.h"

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

}  // namespace

void SaveDataInfo::Load() {
    _Version = SaveDataSystem::GetString(kVersionKey, engine::device::Data().application_version);
    ForEachSection([](auto& section) { LoadSection(section); });
}

void SaveDataInfo::Save() {
    SaveDataSystem::SetString(kVersionKey, _Version);
    ForEachSection([]<Section T>(T& section) { SaveDataSystem::SetString(T::kKey, engine::ToJson(section) + "\n"); });
}

}  // namespace SaveData
