#include "game/home/bait_bowl/bait_bowl_controller.h"

#include "catalogue/rsrc_template.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/home/bait_bowl/popup_window_bait_bowl.h"
#include "game/home/home_resources.h"
#include "game/home/visitors/visit_chara_controller.h"
#include "game/home/visitors/visitor_analytics.h"
#include "game/popups/popup_window_manager.h"
#include "game/save/home_sections.h"
#include "game/save/save_data_manager.h"
#include "game/system/analytics/analytics_base.h"

namespace Home::BaitBowl {

using Analytics::AnalyticsBase::AnalyticsEvent;
using Analytics::AnalyticsBase::AnalyticsID;
using Popup::PopupWindowBaitBowl;
using Popup::BaitBowlData::eFISH;
using Popup::BaitBowlData::eRECIPE_STATUS;
using Popup::PopupWindowManager::eKIND;
using Popup::PopupWindowManager::eRESULT;
using SystemFade::eFadeStatus;
using VisitChara::ePOS;
namespace SaveDataManager = SaveData::SaveDataManager;

namespace {

constexpr auto kFood = kvatRsrc::RsrcTemplate::eID::prf0101homfeed;

constexpr float WAIT_TIME = 1.0f;  // seconds for which the food is seen
constexpr float kFadeTime = 0.3f;
constexpr float TOUCH_WAIT_TIME = 0.1f;

void MakeSureOfARedFish() {
    SaveData::BaitBowlData data = SaveDataManager::GetBaitBowlData();
    if (data.GetFishNum(eFISH::RED) < 1) {
        data.SetFishNum(eFISH::RED, 1);
        SaveDataManager::SetBaitBowlData(data);
    }
}

}  // namespace

void BaitBowlController::SetLoadResource() {
    LoadWithHome({kFood});
    PopupWindowBaitBowl::SetLoadResource();
}

bool BaitBowlController::IsExistRecipeNew() {
    return engine::Contains(SaveDataManager::GetBaitBowlData().KnownRecipes(), eRECIPE_STATUS::NEW);
}

BaitBowlController::BaitBowlController(HierarchyObject::HierarchyObjectGroup& group,
                                       VisitChara::VisitCharaController* visitors)
    : m_VisitCharaController(visitors), m_Feed(group.CreateSceneObject(kFood)) {
    m_Feed->SetActive(false);
    m_FadeScreen.SetFadeTime(kFadeTime);
}

void BaitBowlController::Start(bool isTutrial) {
    m_isTutrial = isTutrial;
    if (isTutrial) {
        MakeSureOfARedFish();
    } else {
        AnalyticsEvent(AnalyticsID::open_food);
    }
    Popup::PopupWindowManager::Show(eKIND::BAIT_BOWL, std::make_shared<PopupWindowBaitBowl::SetupData>(isTutrial));
    m_eStep = eSTEP::POPUP;
}

void BaitBowlController::Update() {
    switch (m_eStep) {
        case eSTEP::POPUP:
            return WaitForChoice();
        case eSTEP::SHOW_BAIT:
            return ShowFood();
        case eSTEP::BAIT_WAIT:
            return WaitForDarkness();
        case eSTEP::FADE_WAIT:
            return WaitForLight();
        case eSTEP::STAMP_START:
            return SaveAfterAMoment();
        case eSTEP::END:
        case eSTEP::NONE:
            m_eStep = eSTEP::NONE;
    }
}

void BaitBowlController::WaitForChoice() {
    using Popup::PopupWindowManager::GetResultData;
    const eRESULT result = Popup::PopupWindowManager::GetResult(eKIND::BAIT_BOWL);
    if (result == eRESULT::CANCEL) {
        m_eStep = eSTEP::END;
    } else if (result == eRESULT::OK) {
        m_eVisitChara = GetResultData<PopupWindowBaitBowl::BaitBowlResultData>(eKIND::BAIT_BOWL)->m_eChara;
        m_Feed->SetActive(true);
        m_WaitTime.Start(WAIT_TIME);
        m_eStep = eSTEP::SHOW_BAIT;
        if (!m_isTutrial) {
            AnalyticsEvent(AnalyticsID::execute_food);
        }
    }
}

void BaitBowlController::ShowFood() {
    if (m_WaitTime.RunsOut()) {
        m_FadeScreen.KickFadeOut(SystemFade::FadeScreenClient::eFadeColor::Black);
        m_eStep = eSTEP::BAIT_WAIT;
    }
}

void BaitBowlController::WaitForDarkness() {
    if (m_FadeScreen.GetFadeStatus() != eFadeStatus::FadeOutHOLD) {
        return;
    }
    SpendFish();
    m_VisitCharaController->ResetChara();
    m_VisitCharaController->AddChara(m_eVisitChara, m_isTutrial ? ePOS::RIGHT : ePOS::NONE);
    m_Feed->SetActive(false);
    m_FadeScreen.KickFadeIn();
    m_eStep = eSTEP::FADE_WAIT;
}

void BaitBowlController::SpendFish() const {
    SaveData::BaitBowlData data = SaveDataManager::GetBaitBowlData();
    const bool is_first_visit = data.GetRecipeStatus(m_eVisitChara) == eRECIPE_STATUS::CLOSE;
    data.SetRecipeStatus(m_eVisitChara, is_first_visit ? eRECIPE_STATUS::NEW : eRECIPE_STATUS::OPEN);
    if (is_first_visit) {
        VisitChara::ReportFirstVisit(m_eVisitChara);
    }
    for (const eFISH fish : Popup::BaitBowlData::GetRecipeData(m_eVisitChara)->m_FishList) {
        data.AddFishNum(fish, -1);
    }
    SaveDataManager::SetBaitBowlData(data);
}

void BaitBowlController::WaitForLight() {
    if (m_FadeScreen.GetFadeStatus() == eFadeStatus::FadeInEND) {
        m_WaitTime.Start(TOUCH_WAIT_TIME);
        m_eStep = eSTEP::STAMP_START;
    }
}

void BaitBowlController::SaveAfterAMoment() {
    if (m_WaitTime.RunsOut()) {
        SaveDataManager::Save();
        m_eStep = eSTEP::END;
    }
}

}  // namespace Home::BaitBowl
