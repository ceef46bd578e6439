#include "game/works/exits/open_door.h"

#include "game/field/fld_stg_map_control.h"

namespace FldStg::Common {

void OpenDoor::ControlUpdate() {
    if (_door->_IsActionIconApproachCheck() && _ReqFieldCtrlEventStart()) {
        map()._SetMapClear();
    }
}

}  // namespace FldStg::Common
