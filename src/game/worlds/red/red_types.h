#pragma once

#include <array>

// Ids of the Red world's gimmicks that its save record keeps.

namespace FldStg::Red {

// The five mice of the cheese area and the blocks that they bring.
enum class eCtrlMOUSEID { A, B, C, D, E, _nMAX };
enum class eCtrlBLOCKID { Red, Blu, Gre, Wht, Yel, _nMAX };

// The colours of the lettuce area's leaves, as they are at first.
enum class ColorCode { Grn, Red, Org };
enum class LeafID { A, B, C, D, E, F, G, H, I, J };
inline constexpr std::array<ColorCode, 10> kLeafColors = {
    ColorCode::Red, ColorCode::Org, ColorCode::Org, ColorCode::Red, ColorCode::Org,
    ColorCode::Grn, ColorCode::Red, ColorCode::Grn, ColorCode::Red, ColorCode::Org,
};
inline constexpr ColorCode kBaseColor = ColorCode::Red;

}  // namespace FldStg::Red
