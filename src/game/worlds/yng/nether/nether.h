#pragma once

#include "game/works/cats/sonar_area.h"

namespace FldStg::Yng::Nether {

// Tulip fields with red and blue fences. A lost rabbit earns a door piece, a lever opens the way to Egypt, and the
// gear that the blue cat finds mends the windmill, which gives the iron card.
class FldStgFloating_Nether final : public Common::SonarArea {
public:
    FldStgFloating_Nether(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Yng::Nether
