#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Cld::Child {

// The children's room: the toy box, the bear with the pencils, the monkeys' tower, and a stick behind a mist.
class FldStgFloating_Child final : public FldStgFloatingControl {
public:
    FldStgFloating_Child(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Cld::Child
