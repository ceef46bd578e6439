#pragma once

#include "game/works/cats/sonar_area.h"

namespace FldStg::Yng::Egypt {

// The desert. The blue cat finds the sphinx and a stone button; the pyramid's wall raises stairs to a door piece and a
// second button; mirrors lead the sphinx's beam to the pyramid's gate, behind which the stone card lies.
class FldStgFloating_Egypt final : public Common::SonarArea {
public:
    FldStgFloating_Egypt(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Yng::Egypt
