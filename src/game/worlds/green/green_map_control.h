#pragma once

#include "game/field/fld_stg_map_control.h"
#include "game/worlds/green/green_progress.h"

namespace FldStg::Green {

// A market town in the desert, and two sisters who have quarrelled. The green cat's bell works the magic circles, paw
// buttons open the ways to the two markets, and five ornaments open the elephant gate, behind which the sisters live.
class FldStgMapControlGreen final : public FldStgMapControl {
public:
    static const WorldProfile kProfile;

    explicit FldStgMapControlGreen(const FldStgMapStartUpPrm& startUpPrm);

    void UpdateHintStep() override;

private:
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override;
};

enum class eFloatingID { Alter, WallPaint, Monkey, ShadowPict, MarketL, MarketR, Gate, Fortune };

inline FldStgMapProgressControlGreen& Progress() {
    return ProgressOf<FldStgMapProgressControlGreen>();
}

}  // namespace FldStg::Green
