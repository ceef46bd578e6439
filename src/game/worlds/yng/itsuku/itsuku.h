#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Yng::Itsuku {

// The shrine in the sea, on islands with three bridges. The lever from Venice opens the way to a key, the key the way
// to the paper lanterns, and these give the wooden card. A rope leads down from the raft.
class FldStgFloating_Itsuku final : public FldStgFloatingControl {
public:
    FldStgFloating_Itsuku(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Yng::Itsuku
