#pragma once

#include <filesystem>
#include <memory>

#include "engine/assets/asset_source.h"

namespace standin {

// Makes every asset of the catalogue when it is asked for, always the same: by the rule of its kind, by what its name
// says, and by a hand-made layout where the folder has one.
std::shared_ptr<engine::AssetSource> MakeStandinSource(const std::filesystem::path& layouts = "data/standin");

}  // namespace standin
