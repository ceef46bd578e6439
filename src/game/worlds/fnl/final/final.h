#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace Character::Cat {
class scr_CharaCatBlkControl;
}

namespace FldStg::Fnl::Final {

// The last room, from which there is no way back. The grandfather remembers his life, the black cat gives him the four
// pieces, and he opens the door that ends the story.
class FldStgFloating_Final final : public FldStgFloatingControl {
public:
    FldStgFloating_Final(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override;
    void _LocalStartUpSettingTop() override;
    void _LocalStartUpSetting() override;

    engine::Ref<Character::Cat::scr_CharaCatBlkControl> _ChrCatBlkCtrl;
};

}  // namespace FldStg::Fnl::Final
