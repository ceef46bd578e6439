#pragma once

#include <vector>

#include "game/field/area/common_second.h"

namespace FldStg::Common::Implement {
class FldStgSonarPoint2ndCommon;
}

namespace FldStg::Yng {

// An area that she won't leave while the blue cat sits on one of its panels.
class SonarArea : public Common::Floating::FldStgFloatingCtrl_CommonSecond {
public:
    using FldStgFloatingCtrl_CommonSecond::FldStgFloatingCtrl_CommonSecond;

    bool GetIsUseCat() override;

protected:
    void StayFor(Common::Implement::FldStgSonarPoint2ndCommon* sonar);

private:
    void SetData() override;

    std::vector<engine::Ref<Common::Implement::FldStgSonarPoint2ndCommon>> m_sonars;
};

}  // namespace FldStg::Yng
