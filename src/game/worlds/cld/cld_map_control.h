#pragma once

#include "game/field/fld_stg_map_control.h"
#include "game/worlds/cld/cld_progress.h"

namespace FldStg::Cld {

// A garden party inside the first picture of the entrance hall. A boy wants a photo with a cake, music and six flowers;
// what that takes lies in the garden, the kitchen and the children's room. Four pieces open the picture frame that
// leads back to the hall.
class FldStgMapControlCld final : public FldStgMapControl {
public:
    static const WorldProfile kProfile;

    explicit FldStgMapControlCld(const FldStgMapStartUpPrm& startUpPrm);

    void UpdateHintStep() override;  // cld_hint_steps.cpp

private:
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override { CreateGirl(); }
};

enum class eFloatingID { Entrance, Photo, Flower, Cook, Child, Ad1, Ad2 };

inline FldStgMapProgressControlCld& Progress() {
    return ProgressOf<FldStgMapProgressControlCld>();
}

}  // namespace FldStg::Cld
