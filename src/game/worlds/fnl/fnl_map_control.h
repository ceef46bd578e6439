#pragma once

#include "game/works/cats/water_blue_cat.h"

namespace FldStg::Fnl {

enum class eFloatingID { Entrance, AlbumA, AlbumB, AlbumC, AlbumD, RailCar, Home, River, Container, IntoWater, Final };

// The grandfather's memories. Four album rooms lie in a row, each closed by a gate; the keys are won at the rails, in
// the container yard and at his house, with the bells of all five cats. Beyond the last gate he is played himself.
class FldStgMapControlFnl final : public Common::FldStgWaterBluCat {
public:
    static const WorldProfile kProfile;

    explicit FldStgMapControlFnl(const FldStgMapStartUpPrm& startUpPrm);

    void UpdateHintStep() override;

    void ReqChangeControlTargetCharaGf();  // for the rest of the stage; the girl and her cat are gone
    void RequestItemSelector_ReOpen();     // empty
    void AlbumBgmChange();                 // the third room plays the music of the memories from now on

private:
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override;
};

inline FldStgMapControlFnl& AsFnl(FldStgMapControl& map) {
    return dynamic_cast<FldStgMapControlFnl&>(map);
}

}  // namespace FldStg::Fnl
