#include "game/worlds/red/burger/aunt.h"

#include <algorithm>

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/characters/cast/world_people.h"
#include "game/items/item_inventory_manager.h"
#include "game/save/stages/red_stage_data.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/worlds/red/red_map_control.h"

namespace FldStg::Red::Burger {

using namespace kvatRsrc::Names;
using engine::Task;
using State = FldStgProgressCtrl_Burger::StageState;

namespace {

constexpr eItemID kIngredients[] = {eItemID::Red_BUN, eItemID::Red_CHEESE, eItemID::Red_LETTUCE, eItemID::Red_TOMATO};

constexpr struct {
    eItemID item;
    float height;
} kLowTicks[] = {{eItemID::Red_TOMATO, -0.036f}, {eItemID::Red_CHEESE, -0.045f}};

constexpr TimelineID kOrder = scn_03_02_red_bgr_tl_03_02_que_bgr_01_01_order;
constexpr TimelineID kFirstJudging = scn_03_02_red_bgr_tl_03_02_que_bgr_16_01_clear_req;
constexpr TimelineID kLastJudging = scn_03_02_red_bgr_tl_03_02_que_bgr_18_01_clear;

constexpr engine::Vector3 kAside{0.657f, 0.0f, -2.0f};  // where she stands as the winner
constexpr engine::Vector3 kAsideFacing{0.0f, -130.0f, 0.0f};

FldStgProgressCtrl_Burger& Contest() {
    return Progress()._Burger;
}

}  // namespace

FldStgActionObject& FSCW_GimickRedAuntCtrl::aunt() const {
    return *m_RedObaCtrl->m_FldStgActObject;
}

void FSCW_GimickRedAuntCtrl::InitializeSetting() {
    m_RedObaCtrl = scr_CharaHmnRedControl::HierTemplateInitSetting(scn_03_02_red_bgr_prf_10_10_chr_red);
    area().RegistHumanControlTemplate(m_RedObaCtrl.get(), true);
    aunt()._SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    if (Contest().IsIngredientsFinish()) {
        Restore(kFirstJudging, scn_03_02_red_bgr_tl_03_02_que_bgr_01_05_veg_lost);
    }
    if (Contest().IsLastJudgeFinishd()) {
        Restore(kLastJudging, kFirstJudging);
    }
}

void FSCW_GimickRedAuntCtrl::_LocalStartUpSetting() {
    if (Progress()._CharaPlace.GetCharaPlace() == FldStgProgressCtrl_CharaPlace::ePlace::Door) {
        m_RedObaCtrl->object().SetActive(false);
    } else if (Contest().IsLastJudgeFinishd()) {
        m_RedObaCtrl->SetLocalPostion(kAside, false);
        m_RedObaCtrl->SetRotattion(kAsideFacing);
    }
}

void FSCW_GimickRedAuntCtrl::ControlUpdate() {
    if (!Contest().IsFirstJudgeFinishd() || Contest().IsLastJudgeFinishd()) {
        return;
    }
    if (Contest().IsAppleWait()) {
        m_order == Order::Apple ? TakeApple() : OrderApple();
    } else {
        m_order == Order::Ingredients ? TakeIngredients() : OrderIngredients();
    }
}

void FSCW_GimickRedAuntCtrl::OrderIngredients() {
    m_order = Order::Ingredients;
    aunt()._SetApproachCtrlMode(eApproachCtrlMODE::Active);
    aunt()._SetActionIconActive(true, true);
    m_steps.InitializeSetting({&aunt(), {std::begin(kIngredients), std::end(kIngredients)}, kOrder, kFirstJudging});
    for (const auto& [item, height] : kLowTicks) {
        engine::Transform& tick = m_steps.Find(item)->checkObject->transform();
        tick.SetLocalPosition({tick.LocalPosition().x, height, tick.LocalPosition().z});
    }
    for (const eItemID given : Saved()._FldStgRedGimickBurger.giveItemIDs) {
        m_steps.ExeCheck(given);
    }
}

void FSCW_GimickRedAuntCtrl::TakeIngredients() {
    m_steps.BigSpeechBubbleUpdate();
    for (const eItemID item : kIngredients) {
        if (m_steps.IsTicked(item)) {
            Saved()._FldStgRedGimickBurger.SetId(item);
        }
    }
    if (m_steps.IsEnd()) {
        Contest().stageState = State::IngredientsFinish;
    } else if (IsExplanationDue()) {
        Run(ExplainBubble());
    }
}

// The first time that she has something to give.
bool FSCW_GimickRedAuntCtrl::IsExplanationDue() const {
    const auto is_held = [](eItemID item) { return Item::ItemInventoryManager::GetItemData(item).item_id == item; };
    return m_steps.IsOpen() && !Contest().IsAnounceBigBbl() && std::ranges::any_of(kIngredients, is_held);
}

Task<> FSCW_GimickRedAuntCtrl::ExplainBubble() {
    while (map().m_FldStgCamViewCtrl->IsNowLerpMoving()) {
        co_await NextUpdate();
    }
    Contest().isAnounceBigBbl = true;
    co_await ShowPopup(PopupKind::STAGE_TUTE_BIGBUBBLE);
}

void FSCW_GimickRedAuntCtrl::OrderApple() {
    m_order = Order::Apple;
    aunt()._SetApproachCtrlMode(eApproachCtrlMODE::Active);
    aunt()._SetActionIconActive(true, true);
    m_steps.InitializeSetting({&aunt(), {eItemID::Red_APPLE}, kOrder, kLastJudging, 1});
}

void FSCW_GimickRedAuntCtrl::TakeApple() {
    m_steps.BigSpeechBubbleUpdate();
    if (m_steps.IsEnd()) {
        Contest().stageState = State::AppleFinish;
    }
}

}  // namespace FldStg::Red::Burger
