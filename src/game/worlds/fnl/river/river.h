#pragma once

#include "game/worlds/fnl/common/cat_area.h"

namespace FldStg::Common::Electric {
class FSCW_GimickElectricCommonCtrl;
}
namespace FldStg::Common::Implement {
class FldStgSonarPoint2ndCommon;
}

namespace FldStg::Fnl::River {

// Islands in the river, which are joined one by one: by the raft, by a board from under water, past a moya and a fence,
// and by the green dolls' bridge. Four ropes lead down. Panel A powers the post box, panel B the wall under water.
class FldStgFloating_River final : public CatArea {
public:
    using Panel = Common::Electric::FSCW_GimickElectricCommonCtrl;

    FldStgFloating_River(FldStgMapControl* map, const FloatingLIST_I& row);

    bool GetIsUseCat() override;
    Panel& PanelA() const;
    Panel& PanelB() const;
    // For a work's _ReqActiveRelease, which also comes when a gift box saves the game in the middle of play.
    bool IsLeft() const { return m_isLeft; }

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalStartUpSetting() override;
    void _LocalActiveRelease() override { m_isLeft = true; }

    void AddRopes();
    void AddPanels();

    engine::Ref<Common::Implement::FldStgSonarPoint2ndCommon> m_sonar;
    engine::Ref<Panel> m_panelA;
    engine::Ref<Panel> m_panelB;
    bool m_isLeft = false;
};

}  // namespace FldStg::Fnl::River
