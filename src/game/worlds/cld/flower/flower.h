#pragma once

#include "game/field/area/common_second.h"
#include "game/worlds/cld/outdoors.h"

namespace FldStg::Common::Electric {
class FSCW_GimickElectricCommonCtrl;
}

namespace FldStg::Cld::Flower {

// The garden: the flower bed with its electric box, a hungry bird, and beyond the brook two more flowers. While the
// yellow cat sits on the box, the girl neither leaves nor calls the green one.
class FldStgFloating_Flower final
    : public FldStgFloatingCtrl_SECommonCld<Common::Floating::FldStgFloatingCtrl_CommonSecond> {
public:
    FldStgFloating_Flower(FldStgMapControl* map, const FloatingLIST_I& row);

    bool GetIsElectric() const;
    bool GetIsUseCat() override { return GetIsElectric(); }

private:
    void _LocalSettingBeforeResourceLoad() override;

    engine::Ref<Common::Electric::FSCW_GimickElectricCommonCtrl> _GimickElectricCtrl;
};

}  // namespace FldStg::Cld::Flower
