#pragma once

#include "game/field/fld_stg_map_control.h"

namespace FldStg::WaterBlue {

// The world of the water-blue cat: a raft on the sea, with the door that leads home.
class FldStgMapControlWaterBlue final : public FldStgMapControl {
public:
    static const WorldProfile kProfile;

    explicit FldStgMapControlWaterBlue(const FldStgMapStartUpPrm& startUpPrm);

private:
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override;
    std::vector<bool> _LocalGetAdsBoxStates() const override { return {}; }  // its one area has none
};

}  // namespace FldStg::WaterBlue
