#include "game/works/cats/sonar_area.h"

#include <algorithm>

namespace FldStg::Common {

SonarArea::SonarArea(FldStgMapControl* map, const FloatingLIST_I& row) : FldStgFloatingCtrl_CommonSecond(map, row) {
    ChangeSpdIndex(Missed::BlueCat);
}

bool SonarArea::GetIsUseCat() {
    return std::ranges::any_of(m_sonars, [](const auto& sonar) { return sonar->isOn(); });
}

}  // namespace FldStg::Common
