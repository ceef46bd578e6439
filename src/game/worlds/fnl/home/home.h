#pragma once

#include "game/worlds/fnl/common/cat_area.h"
#include "game/worlds/fnl/common/grandfather.h"

class scr_CharaAlianControl;

namespace FldStg::Fnl::Home {

class FSCW_GimickSonar;

// The grandfather's house by the lake. The alien gives the yellow bell, and the raft leads to the light blue one and on
// to the river. Later two emblems and all five bells open the panel with the photos that his album lacks.
class FldStgFloating_Home final : public CatArea {
public:
    FldStgFloating_Home(FldStgMapControl* map, const FloatingLIST_I& row);

    bool GetIsUseCat() override;

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalLoadedAfterSetting() override;
    void _LocalStartUpSetting() override;
    void _LocalActiveRelease() override { m_grandfather.Release(); }

    Grandfather m_grandfather;
    engine::Ref<scr_CharaAlianControl> _ChrAliCtrl;
    engine::Ref<FSCW_GimickSonar> m_sonar;
};

}  // namespace FldStg::Fnl::Home
