#pragma once

#include <filesystem>
#include <memory>

#include "engine/assets/asset_source.h"

namespace standin {

// Makes every asset of the catalogue when it is asked for, always the same: from the layouts and drawings in the
// folder. Figures, their moves and all sounds are made by rule.
std::shared_ptr<engine::AssetSource> MakeStandinSource(const std::filesystem::path& layouts = "data/standin");

}  // namespace standin
