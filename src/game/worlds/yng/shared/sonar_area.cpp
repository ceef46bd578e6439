#include "game/worlds/yng/shared/sonar_area.h"

#include <algorithm>

#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/works/cats/sonar_point.h"

namespace FldStg::Yng {

void SonarArea::StayFor(Common::Implement::FldStgSonarPoint2ndCommon* sonar) {
    m_sonars.emplace_back(sonar);
}

bool SonarArea::GetIsUseCat() {
    return std::ranges::any_of(m_sonars, [](const auto& sonar) { return sonar->isOn(); });
}

void SonarArea::SetData() {
    constexpr int kThoughtOfTheCat = 1;
    m_spdData = map().m_SpeechBubbleManager->GetSpeechBubbleData(&map().m_ControlTargetCharaCtrl->object());
    m_useSpdIndex = kThoughtOfTheCat;
}

}  // namespace FldStg::Yng
