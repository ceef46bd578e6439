#pragma once

#include "game/worlds/blue/ship/ship_area.h"

namespace FldStg::Blue::Central {

// The ship's hall, from which all its other rooms are reached. Two devices free two aliens, who give card keys for
// energy balls; four keys in the console open the way up to the core.
class FldStgFloating_Central final : public FldStgFloatingCtrl_UFO {
public:
    FldStgFloating_Central(FldStgMapControl* map, const FloatingLIST_I& row);

    scr_CharaAlianControl& centerAlien() const;

private:
    void AddWorks() override;
    void _LocalLoadedAfterSetting() override;

    void AddEntrance();
    void AddDevices();
    void AddAliens();

    engine::Ref<scr_CharaAlianControl> _ChrAliCCtrl;
};

}  // namespace FldStg::Blue::Central
