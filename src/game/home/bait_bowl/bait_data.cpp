#include "game/home/bait_bowl/bait_data.h"

#include <algorithm>

#include "catalogue/rsrc_wav.h"
#include "game/system/number_font.h"
#include "game/system/sound/sound_manager.h"

namespace Popup {

using Wav = kvatRsrc::RsrcWav::eID;

BaitData::BaitData(engine::SceneObject& button, engine::SceneObject& fish_in_bowl, int num)
    : m_ImageOn(button.FindBelow("prf_01_01_fed_sel_btn_on")),
      m_ImageOff(button.FindBelow("prf_01_01_fed_sel_btn_off")),
      m_CountObj(button.FindBelow("prf_01_01_fed_sel_btn_count")),
      m_BtnNumPosObj(button.FindBelow("prf_01_01_fed_sel_btn_count_num")),
      m_BawlImage(&fish_in_bowl),
      m_Num(std::max(num, 0)) {
    SetSelect(false);
}

void BaitData::Update() {
    if (!m_InputCheckOn.IsRegistered()) {
        m_InputCheckOn.Regist(*m_ImageOn);
        m_InputCheckOff.Regist(*m_ImageOff);
    } else if (m_IsInputCheck && (m_InputCheckOn.IsRelease() || m_InputCheckOff.IsRelease())) {
        Toggle();
    }
}

void BaitData::Release() {
    m_InputCheckOn.Remove();
    m_InputCheckOff.Remove();
}

void BaitData::Toggle() {
    if (!HasFish()) {
        return SoundManager::PlaySE(Wav::snd1000secomcancel);
    }
    SetSelect(!m_IsSelect);
    SoundManager::PlaySE(m_IsSelect ? Wav::snd0101sefedrspitemsel : Wav::snd0101sefedrspitemunselect);
}

void BaitData::SetSelect(bool isSelect) {
    m_IsSelect = isSelect && HasFish();
    m_ImageOn->SetActive(m_IsSelect);
    m_ImageOff->SetActive(!m_IsSelect);
    m_BawlImage->SetActive(m_IsSelect);
    SetDrawNum(m_IsSelect ? m_Num - 1 : m_Num);
}

void BaitData::SetDrawNum(int num) const {
    NumberFont::LergeNumberObject digits(false);
    digits.FindRenderers(*m_CountObj, {"001", "010", "100"});
    digits.SetNumber(num);
    const float to_the_middle = num < 10 ? -12.0f : num < 100 ? -6.0f : 0.0f;
    m_BtnNumPosObj->transform().SetLocalPosition({to_the_middle, 0.0f, 0.0f});
}

}  // namespace Popup
