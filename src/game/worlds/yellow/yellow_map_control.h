#pragma once

#include "game/field/fld_stg_map_control.h"

namespace FldStg::Yellow {

// The world of the yellow cat: a town's square, with the door that leads home.
class FldStgMapControlYellow final : public FldStgMapControl {
public:
    static const WorldProfile kProfile;

    explicit FldStgMapControlYellow(const FldStgMapStartUpPrm& startUpPrm);

private:
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override;
    std::vector<bool> _LocalGetAdsBoxStates() const override { return {}; }  // its one area has none
};

}  // namespace FldStg::Yellow
