#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Yng::Outlook {

// The top of the tower. Popcorn lures the penguins from an umbrella, which fetches the camera that the grandfather
// wants for the last door piece. The picture frame here is the way out.
class FldStgFloating_Outlook final : public FldStgFloatingControl {
public:
    FldStgFloating_Outlook(FldStgMapControl* map, const FloatingLIST_I& row);

    scr_CharaHumanControl& _ChrGfCtrl() const { return *m_grandfather; }

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalLoadedAfterSetting() override;

    engine::Ref<scr_CharaHumanControl> m_grandfather;
};

}  // namespace FldStg::Yng::Outlook
