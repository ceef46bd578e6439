#pragma once

#include <string_view>

#include "game/hints/hint_data.h"

namespace engine {
class SceneObject;
}

// What the hint book and its large view have in common: one picture of a list, two arrows and a page counter.
namespace Popup::HintPictures {

using List = FldStg::Hint::HintData::Pictures;

inline constexpr std::string_view kLeftArrow = "prf_10_00_com_btn_arr_UI_L";
inline constexpr std::string_view kRightArrow = "prf_10_00_com_btn_arr_UI_R";

void SetPicture(const engine::SceneObject& panel, kvatRsrc::RsrcSprite::eID picture);
void Show(const engine::SceneObject& panel, List pictures, int index);
int TurnPage(List pictures, int index, int step);  // with its sound; after the last comes the first

}  // namespace Popup::HintPictures
