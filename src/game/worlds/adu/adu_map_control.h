#pragma once

#include "game/field/fld_stg_map_control.h"
#include "game/worlds/adu/adu_progress.h"

namespace FldStg::Adu {

// A baby cries in a house with a garden. The letter box holds a marble, the crow leaves the toy box for it, and the
// rattle in that box comforts the baby. There is one area, and no door.
class FldStgMapControlAdu final : public FldStgMapControl {
public:
    static const WorldProfile kProfile;

    explicit FldStgMapControlAdu(const FldStgMapStartUpPrm& startUpPrm);

    void UpdateHintStep() override;

private:
    void _LocalLoadedAfterSetting() override { CreateGirl(); }
};

enum class eFloatingID { House };

inline FldStgProgressCtrl_House& HouseRecord() {
    return ProgressOf<FldStgMapProgressControlAdu>()._House;
}

}  // namespace FldStg::Adu
