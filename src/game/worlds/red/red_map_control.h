#pragma once

#include "game/field/fld_stg_map_control.h"
#include "game/worlds/red/red_progress.h"

namespace SaveData {
struct FldStgDataRed;
}

namespace FldStg::Red {

// A burger contest. The aunt in red has lost her ingredients: the girl fetches a tomato, cheese, lettuce and a bun from
// the areas round the bread shop, and at last an apple. Four food boxes hold the pieces of the door.
class FldStgMapControlRed final : public FldStgMapControl {
public:
    static const WorldProfile kProfile;

    explicit FldStgMapControlRed(const FldStgMapStartUpPrm& startUpPrm);

    void UpdateHintStep() override;

private:
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override;
};

enum class eFloatingID { Door, Burger, Tomato, Cheese, Bread, Lettuce, Apple, Ad01, Ad02 };

inline FldStgMapProgressControlRed& Progress() {
    return ProgressOf<FldStgMapProgressControlRed>();
}

// What lies where, and what has been handed over.
SaveData::FldStgDataRed& Saved();

}  // namespace FldStg::Red
