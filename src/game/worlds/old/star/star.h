#pragma once

#include "game/field/area/common_second.h"

namespace FldStg::Common::Electric {
class FSCW_GimickElectricCommonCtrl;
}
namespace FldStg::Common::Implement {
class FldStgSonarPoint2ndCommon;
}

namespace FldStg::Old::Star {

// The park under the stars. A lever makes its panels serve the yellow cat or the blue one. With power the lamps show
// how the bench opens, which holds the blue bell; the blue cat finds four plates for the door in the train; the stick
// from there reaches a coin, and the father of the mice gives the second piece for it.
class FldStgFloating_Star final : public Common::Floating::FldStgFloatingCtrl_CommonSecond {
public:
    FldStgFloating_Star(FldStgMapControl* map, const FloatingLIST_I& row);

    bool GetIsUseCat() override;
    bool GetIsElectric() const;
    void PanelChange(bool is_electric);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalStartUpSetting() override;

    std::vector<engine::Ref<Common::Implement::FldStgSonarPoint2ndCommon>> m_sonars;
    engine::Ref<Common::Electric::FSCW_GimickElectricCommonCtrl> m_fSCW_GimickElectricCtrl;
};

}  // namespace FldStg::Old::Star
