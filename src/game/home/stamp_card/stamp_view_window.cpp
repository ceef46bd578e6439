#include "game/home/stamp_card/stamp_view_window.h"

#include <algorithm>

#include "catalogue/rsrc_wav.h"
#include "game/home/bait_bowl/bait_bowl_data.h"
#include "game/save/home_sections.h"
#include "game/save/save_data_manager.h"
#include "game/system/number_font.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

namespace Popup {

using BaitBowlData::eCHARA;
using BaitBowlData::eRECIPE_STATUS;
using Wav = kvatRsrc::RsrcWav::eID;

namespace {

constexpr std::string_view s_WndNameTbl[] = {
    "prf_01_01_stp_sel_box_TL", "prf_01_01_stp_sel_box_TC", "prf_01_01_stp_sel_box_TR",
    "prf_01_01_stp_sel_box_CL", "prf_01_01_stp_sel_box_CC", "prf_01_01_stp_sel_box_CR",
    "prf_01_01_stp_sel_box_BL", "prf_01_01_stp_sel_box_BC", "prf_01_01_stp_sel_box_BR",
};

using enum eCHARA;
// clang-format off
constexpr eCHARA s_OrderTbl[][std::size(s_WndNameTbl)] = {
    {CAT_RED,   CAT_BLUE,   CAT_YERROW,
     CAT_GREEN, CAT_PURPLE, CAT_WATERBLUE,
     CAT_WHITE, DOG,        RAT},

    {BEAR,      FOX,        SQUIRREL,
     OWL,       FROG,       ALIAN,
     NONE,      NONE,       NONE},
};
// clang-format on
constexpr int kLastPage = std::ssize(s_OrderTbl) - 1;

}  // namespace

void StampCharaWindow::SetChara(eCHARA eChara) {
    const SaveData::BaitBowlData data = SaveData::SaveDataManager::GetBaitBowlData();
    const eRECIPE_STATUS status = data.GetRecipeStatus(eChara);
    m_eChara = eChara;
    m_StampNum = data.GetStampNum(eChara);
    is_open_ = status == eRECIPE_STATUS::OPEN || status == eRECIPE_STATUS::NEW;

    m_SceneObject->SetActive(is_open_ || status == eRECIPE_STATUS::CLOSE);
    m_SceneObject->FindBelow("close")->SetActive(!is_open_);
    SetSelect(false);
    auto* icon = m_SceneObject->GetBelow<engine::ui::Image>("icn");
    icon->object().SetActive(is_open_);
    if (is_open_) {
        icon->sprite =
            kvatMiddle::ResourceManager::GetLoadedResource(BaitBowlData::GetRecipeData(eChara)->m_eStampIconSprite);
    }
    NumberFont::LergeNumberObject digits(false);
    digits.FindRenderers(*m_SceneObject, {"01_L", "10_L"});
    digits.SetNumber(m_StampNum);
    digits.FindRenderers(*m_SceneObject, {"01_R", "10_R"});
    digits.SetNumber(BaitBowlData::STAMP_MAX);
}

void StampCharaWindow::SetSelect(bool is_selected) const {
    m_SceneObject->FindBelow("select")->SetActive(is_selected);
}

void StampCharaWindow::RegistInput() {
    m_InputCheck.Regist(*m_SceneObject->FindBelow("icn"));
}

StampViewWindow::StampViewWindow(const engine::SceneObject& baseObj)
    : card_(baseObj.FindBelow("prf_01_01_stp_base")),
      m_ArrowLObj(baseObj.FindBelow("prf_01_01_stp_btn_arr_L")),
      m_ArrowRObj(baseObj.FindBelow("prf_01_01_stp_btn_arr_R")) {
    for (const std::string_view name : s_WndNameTbl) {
        m_WindowList.emplace_back(baseObj.FindBelow(name));
    }
    card_.SetStamp(0);
    card_.SetTrophy(0);
    card_.SetIcon(eCHARA::NONE);
    ReqOpenPage(0);
}

void StampViewWindow::Update() {
    if (!m_InputCheckArrowL.IsRegistered()) {
        RegistInput();
    }
    if (m_NowPage > 0 && m_InputCheckArrowL.IsRelease()) {
        TurnPage(-1);
    } else if (m_NowPage < kLastPage && m_InputCheckArrowR.IsRelease()) {
        TurnPage(+1);
    }
    if (const StampCharaWindow* tapped = engine::FindIn(m_WindowList, true, &StampCharaWindow::IsTapped)) {
        SelectEvent(*tapped);
    }
}

void StampViewWindow::RegistInput() {
    m_InputCheckArrowL.Regist(*m_ArrowLObj);
    m_InputCheckArrowR.Regist(*m_ArrowRObj);
    std::ranges::for_each(m_WindowList, &StampCharaWindow::RegistInput);
}

void StampViewWindow::Release() {
    m_InputCheckArrowL.Remove();
    m_InputCheckArrowR.Remove();
    std::ranges::for_each(m_WindowList, &StampCharaWindow::Release);
}

void StampViewWindow::TurnPage(int step) {
    ReqOpenPage(m_NowPage + step);
    SoundManager::PlaySE(Wav::snd1000secomsendpage);
}

// The card stays as it is.
void StampViewWindow::ReqOpenPage(int page) {
    m_NowPage = page;
    m_ArrowLObj->SetActive(page > 0);
    m_ArrowRObj->SetActive(page < kLastPage);
    for (std::size_t box = 0; box < m_WindowList.size(); ++box) {
        m_WindowList[box].SetChara(s_OrderTbl[page][box]);
    }
}

void StampViewWindow::SelectEvent(const StampCharaWindow& selected) {
    for (const StampCharaWindow& box : m_WindowList) {
        box.SetSelect(&box == &selected);
    }
    card_.SetStamp(selected.StampNum());
    card_.SetTrophy(selected.StampNum());
    card_.SetIcon(selected.Chara());
    SoundManager::PlaySE(Wav::snd1000secomselclo);
}

}  // namespace Popup
