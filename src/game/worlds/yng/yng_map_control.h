#pragma once

#include "game/works/cats/water_blue_cat.h"

namespace FldStg::Yng {

// The grandparents' journey, behind the second picture of the hall. Paris is its crossroads. Three cards open its
// gates, two bells lead under the water and into the sand, and the frame on top of the tower leads home.
class FldStgMapControlYng final : public Common::FldStgWaterBluCat {
public:
    static const WorldProfile kProfile;

    explicit FldStgMapControlYng(const FldStgMapStartUpPrm& startUpPrm);

    void UpdateHintStep() override;  // yng_hint_steps.cpp

private:
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override;
};

}  // namespace FldStg::Yng
