#pragma once

// Ids of the Blue world's gimmicks that its save record keeps.

namespace FldStg::Blue {

enum class ePlaceKind { Up, Down };  // of an elevator
enum class LeverColor { None = -1, A_Pink, B_Orange, C_Green };

}  // namespace FldStg::Blue
