#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Green::Fortune {

// The sisters' room, where they tell fortunes and sulk. The sphere and the turntable hold the four corners of a
// picture's frame; with the picture mended they make up, and the world's door appears in its place.
class FldStgFloatingCtrl_Fortune final : public FldStgFloatingControl {
public:
    FldStgFloatingCtrl_Fortune(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalLoadedAfterSetting() override;
};

}  // namespace FldStg::Green::Fortune
