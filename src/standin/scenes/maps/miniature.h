#pragma once

#include <optional>
#include <string_view>

#include "catalogue/ids.h"
#include "engine/picture/texture.h"

// The picture of an area on its world's map is the area's scenery, small, as the field's camera sees it.

namespace standin {

// By the end of its name, "cm_1". Those of the world with that number come first.
std::optional<kvatRsrc::RsrcScene::eID> AreaNamed(std::string_view name, int world);

engine::SpritePtr MiniatureOf(kvatRsrc::RsrcScene::eID area, std::string name);
engine::SpritePtr MiniatureNamed(std::string_view sprite);  // "spr_03_02_map_scn_bgr"; none for other sprites

}  // namespace standin
