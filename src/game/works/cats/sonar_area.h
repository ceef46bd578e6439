#pragma once

#include <vector>

#include "game/field/area/common_second.h"
#include "game/works/cats/sonar_point.h"

namespace FldStg::Common {

// An area that she won't leave while the blue cat sits on one of its panels.
class SonarArea : public Floating::FldStgFloatingCtrl_CommonSecond {
public:
    SonarArea(FldStgMapControl* map, const FloatingLIST_I& row);

    bool GetIsUseCat() override;

protected:
    void StayFor(Implement::FldStgSonarPoint2ndCommon* sonar) { m_sonars.emplace_back(sonar); }

private:
    std::vector<engine::Ref<Implement::FldStgSonarPoint2ndCommon>> m_sonars;
};

}  // namespace FldStg::Common
