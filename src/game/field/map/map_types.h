#pragma once

#include "game/field/area/area_types.h"

namespace FldStg {
struct WorldProfile;
}

namespace FldStg::Map {

// Where and how a stage starts.
struct FldStgMapStartUpPrm {
    FloatingID _StartOrderFloatingID = 0;
    eAreaPointID _StartInApPointId = eAreaPointID::A;  // of a resumed play; NONE for the area's own start
    bool _IsResumePlay = false;
    bool _IsPartnerJoin = false;
};

// FldStgMapControl calls these its own.
enum class eEndFldStgCode { Clear, Retire };
enum class MapViewEvent { OnEndToViewFadeOut, OnEndToViewFadeIn, OnEndFromViewFadeOut, OnEndFromViewFadeIn };

// Where a gimmick sends the girl, and how.
struct FloatingChange {
    FloatingID area;
    eAreaPointID point = eAreaPointID::A;
    bool is_without_banner = false;
    bool is_dark_already = false;  // a timeline has covered the screen: no fade-out
};

// What a gimmick can lock, as bits.
inline constexpr int kMainMenuMenu = 2;
inline constexpr int kMainMenuHint = 8;
inline constexpr int kStageMenuMap = 1;  // and the lessons' Skip
inline constexpr int kStageMenuMemo = 2;
inline constexpr int kStageMenuReset = 4;
inline constexpr int kWholeMenu = 255;

}  // namespace FldStg::Map
