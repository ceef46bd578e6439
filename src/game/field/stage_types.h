#pragma once

// What the stage framework, the close-ups and the worlds share.

namespace FldStgDefine {

// The door pieces of a world.
enum class eDoorPieceID { A, B, C, D };
inline constexpr int DOOR_PIECE_NUM = 4;

// The gift boxes of a stage.
enum class eAdsBoxID { _1, _2, _3, _4, _5 };
inline constexpr int ADS_BOX_NUM_MAX = 5;

inline constexpr float TRUE_SE_PLAY_SEC = 0.5f;

}  // namespace FldStgDefine
