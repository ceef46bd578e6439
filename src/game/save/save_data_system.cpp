#include "game/save/save_data_system.h"

#include "engine/storage/store.h"

namespace SaveDataSystem {

void SetString(std::string_view key, std::string_view value) {
    engine::storage::Set(key, value);
}

std::string GetString(std::string_view key, std::string_view default_value) {
    return engine::storage::Get(key).value_or(std::string(default_value));
}

void DeleteAll() {
    engine::storage::Clear();
}

void Save() {
    engine::storage::Flush();  // SaveNotice tells the player when it fails
}

}  // namespace SaveDataSystem
