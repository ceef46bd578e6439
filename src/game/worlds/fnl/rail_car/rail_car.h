#pragma once

#include "game/worlds/fnl/common/cat_area.h"
#include "game/worlds/fnl/common/grandfather.h"

namespace FldStg::Common::Implement {
class FldStgSonarPoint2ndCommon;
}

namespace FldStg::Fnl::RailCar {

// The toy railway. The red bell lies beyond the drawbridge; the car's run (track.h) lets down the rope to the diorama
// and opens the way to the yard and the house. Tall grass hides another way, until the blue cat finds it.
class FldStgFloating_RailCar final : public CatArea {
public:
    FldStgFloating_RailCar(FldStgMapControl* map, const FloatingLIST_I& row);

    bool GetIsUseCat() override;

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalLoadedAfterSetting() override;
    void _LocalStartUpSetting() override;
    void _LocalActiveRelease() override { m_grandfather.Release(); }

    Grandfather m_grandfather;
    engine::Ref<Common::Implement::FldStgSonarPoint2ndCommon> m_sonar;
};

}  // namespace FldStg::Fnl::RailCar
