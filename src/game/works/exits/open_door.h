#pragma once

#include "game/field/fld_stg_ctrl_work.h"

namespace FldStg::Common {

// The way out of a world that has no puzzles: the girl touches the door, and the stage is cleared.
class OpenDoor final : public FldStgCtrlWork {
public:
    OpenDoor(FldStgFloatingControl* area, kvatRsrc::RsrcHieTemplate::eID door) : FldStgCtrlWork(area), _doorID(door) {}

private:
    void InitializeSetting() override { _door = AddActionObject(_doorID); }
    void ControlUpdate() override;

    const kvatRsrc::RsrcHieTemplate::eID _doorID;
    engine::Ref<FldStgActionObject> _door;
};

}  // namespace FldStg::Common
