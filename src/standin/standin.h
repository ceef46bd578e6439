#pragma once

#include <filesystem>
#include <memory>

#include "engine/assets/asset_source.h"
#include "engine/picture/texture.h"

namespace standin {

// Makes every asset of the catalogue when it is asked for, always the same: from the layouts and drawings in the
// folder. Figures, their moves and all sounds are made by rule.
std::shared_ptr<engine::AssetSource> MakeStandinSource(const std::filesystem::path& layouts = "data/standin");

// For the window and the list of programs; there is one once a source was made.
engine::Image ProgramIcon();

}  // namespace standin
