#pragma once

#include "game/worlds/cld/outdoors.h"

class scr_CharaHmnCldControl;

namespace FldStg::Cld::Photo {

// The photo studio, where she arrives and leaves: the boy, the camera, the set behind the curtain, the leaflet, the
// tap, the bird feeder behind a mist, and the picture frame.
class FldStgFloating_Photo final : public FldStgFloatingCtrl_SECommonCld<> {
public:
    FldStgFloating_Photo(FldStgMapControl* map, const FloatingLIST_I& row);

    scr_CharaHmnCldControl& boy() const;  // once the scene is there

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalLoadedAfterSetting() override;

    engine::Ref<scr_CharaHmnCldControl> _ChrCldCtrl;
};

}  // namespace FldStg::Cld::Photo
