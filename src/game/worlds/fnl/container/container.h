#pragma once

#include "game/worlds/fnl/common/cat_area.h"
#include "game/worlds/fnl/common/grandfather.h"

namespace FldStg::Common::Implement {
class FldStgSonarPoint2ndCommon;
}

namespace FldStg::Fnl::Container {

class FSCW_GimickContainerCtrl;

// The container yard. Magnets move the containers (magnets.h) until one stands below the second key; an angler trades
// scissors for a lure; and the blue bell is buried in a corner that is reached only from under water.
class FldStgFloating_Container final : public CatArea {
public:
    FldStgFloating_Container(FldStgMapControl* map, const FloatingLIST_I& row);

    bool GetIsUseCat() override;

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalLoadedAfterSetting() override;
    void _LocalStartUpSetting() override;

    void AddMachine();

    Grandfather m_grandfather;
    engine::Ref<FSCW_GimickContainerCtrl> m_machine;
    engine::Ref<Common::Implement::FldStgSonarPoint2ndCommon> m_sonar;
};

}  // namespace FldStg::Fnl::Container
