#pragma once

#include <optional>

#include "game/field/fld_stg_map_control.h"
#include "game/worlds/blue/blue_records.h"

namespace FldStg::Blue {

// A spaceship lies buried in a forest at night. The blue cat hears what is hidden; four card keys wake the ship's
// teleporters floor by floor, until its core can be mended. The door is in the forest.
class FldStgMapControlBlue final : public FldStgMapControl {
public:
    static const WorldProfile kProfile;

    explicit FldStgMapControlBlue(const FldStgMapStartUpPrm& startUpPrm);

    // That area of the ship shows this effect of its scene when it starts next. Replaces an earlier request.
    void ReqBootTransferEffect(eFloatingID floatingID, kvatRsrc::RsrcHieTemplate::eID effPrefID);

    void UpdateHintStep() override;

private:
    struct ReqBootTransferEffPrm {
        eFloatingID _FloatingID;
        kvatRsrc::RsrcHieTemplate::eID _EffPrefID;
    };

    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override;
    void _FloatingStartUpSettingPreCall() override;

    std::optional<ReqBootTransferEffPrm> _reqBootTransEffPrm;
};

}  // namespace FldStg::Blue
