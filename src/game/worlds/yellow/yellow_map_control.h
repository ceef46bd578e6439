#pragma once

#include "game/field/fld_stg_map_control.h"

namespace FldStg::Yellow {

// The world of the yellow cat: a town's square, with a door that stands open.
class FldStgMapControlYellow final : public FldStgMapControl {
public:
    explicit FldStgMapControlYellow(const FldStgMapStartUpPrm& startUpPrm);

private:
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override;
};

}  // namespace FldStg::Yellow
