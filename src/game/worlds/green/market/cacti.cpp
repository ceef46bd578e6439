#include "game/worlds/green/market/cacti.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_wav.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/save/stages/green_stage_data.h"
#include "game/worlds/green/green_map_control.h"
#include "game/worlds/green/market/markets.h"

namespace FldStg::Green::Market {

namespace {

using namespace kvatRsrc::Names;
using engine::Task;
using State = FldStgProgressCtrl_MarketR::StageState;
using ePLANT = SaveData::FldStgGrnGimickMarketR::ePLANT;

// The answer. Clue: the panels in markets.layout. Hint: spr0305hntimgCans12, ST4_PIECE_C_9_0_ANSWER.
constexpr struct {
    ObjectID plant, panel, collider;
    AnimID on, off;
    ePLANT saved;
} kPairs[] = {
    {scn_03_05_gre_mar_r_prf_03_05_act_mar_r_cactus_1, scn_03_05_gre_mar_r_prf_03_05_act_mar_r_btn_1,
     scn_03_05_gre_mar_r_prf_03_05_col_mar_r_swh_btn_1, ani0305actbtn1on, ani0305actbtn1offidl, ePLANT::PLANT0},
    {scn_03_05_gre_mar_r_prf_03_05_act_mar_r_cactus_2, scn_03_05_gre_mar_r_prf_03_05_act_mar_r_btn_2,
     scn_03_05_gre_mar_r_prf_03_05_col_mar_r_swh_btn_2, ani0305actbtn2on, ani0305actbtn2offidl, ePLANT::PLANT1},
    {scn_03_05_gre_mar_r_prf_03_05_act_mar_r_cactus_3, scn_03_05_gre_mar_r_prf_03_05_act_mar_r_btn_3,
     scn_03_05_gre_mar_r_prf_03_05_col_mar_r_swh_btn_3, ani0305actbtn3on, ani0305actbtn3offidl, ePLANT::PLANT2},
};
constexpr std::size_t kCount = std::size(kPairs);

std::array<ePLANT, kCount>& SavedPanels() {
    return RecordOf<SaveData::FldStgDataGreen>()._FldStgGrnGimickMarketR.m_setPanel;
}

bool IsOnlySaving(const FldStgFloatingControl& market) {
    return dynamic_cast<const FldStgFloatingCtrl_Market&>(market).IsAdsBoxPlaying();
}

}  // namespace

// --- On the left

Task<> CactusOnTheCircle::LoadAsync() {
    ReqAddLoadResource(snd1000seitmmovem);
    return {};
}

void CactusOnTheCircle::InitializeSetting() {
    m_plant = AddActionObject<Cactus>(scn_03_05_gre_mar_l_prf_03_05_act_mar_l_cactus_0);
    m_plant->LetItRustle();
    m_plant->m_putAction = [] { Progress()._MarketL.isUseMagicCircle = true; };
    Progress()._MarketL.isUseMagicCircle = false;  // it is back on the circle
}

void CactusOnTheCircle::_ReqActiveRelease() {
    if (!IsOnlySaving(area()) && Progress()._MarketL.isUseMagicCircle) {
        m_plant->_Reset();
        m_plant->m_AtachSceneObject->transform().SetLocalPosition({1.65f, 0.1667477f, 2.494f});
    }
}

// --- On the right

Task<> FSCW_GimmickPlantCarriage::LoadAsync() {
    for (const auto& pair : kPairs) {
        ReqAddLoadResource({pair.on, pair.off});
    }
    ReqAddLoadResource({snd1000seitmmovem, snd0305seeffmag1, snd0305seeffmag2});
    return {};
}

void FSCW_GimmickPlantCarriage::InitializeSetting() {
    for (std::size_t i = 0; i < kCount; ++i) {
        m_pairs[i].plant = AddActionObject<Cactus>(kPairs[i].plant);
    }
    for (std::size_t i = 0; i < kCount; ++i) {
        Pair& pair = m_pairs[i];
        pair.panel = AddActionObject<PanelPlaceObject>(kPairs[i].panel);
        pair.light.SetObject(ObjectOf(kPairs[i].panel));
        pair.light.ShowEnd(kPairs[i].off);
        for (std::size_t k = 0; k < kCount; ++k) {
            if (SavedPanels()[i] == kPairs[k].saved) {
                pair.panel->ForcePassedEvent(*m_pairs[k].plant);
                m_pairs[k].plant->m_isPickUp1st = true;
            }
        }
        pair.isClearPut = pair.IsTogether();
    }
    for (Pair& pair : m_pairs) {
        pair.plant->LetItRustle();
    }
    if (Progress()._MarketR.IsSetPlant()) {
        Lock();
    }
}

void FSCW_GimmickPlantCarriage::ControlUpdate() {
    if (Progress()._MarketR.IsSetPlant()) {
        return;
    }
    if (Validate() == eValidateResult::Success) {
        RunEvent(&FSCW_GimmickPlantCarriage::Clear);
        return;
    }
    for (std::size_t i = 0; i < kCount; ++i) {
        WatchPanel(i);
    }
}

// It flashes once when it gets its own cactus. Any other just stands there.
void FSCW_GimmickPlantCarriage::WatchPanel(std::size_t index) {
    Pair& pair = m_pairs[index];
    const bool was_right = std::exchange(pair.isClearPut, pair.IsTogether());
    if (pair.isClearPut && !was_right) {
        pair.light.Play(kPairs[index].on);
        pair.isFlashing = true;
        PlaySound(Validate() == eValidateResult::Success ? snd0305seeffmag2 : snd0305seeffmag1);
    } else if (pair.isFlashing && pair.light.HasEnded()) {
        pair.light.ShowEnd(kPairs[index].off);
        pair.isFlashing = false;
    }
    SetShown(kPairs[index].collider, static_cast<bool>(pair.panel->m_PassedActionObject));
}

IFldStgCtrlWorkInput::eValidateResult FSCW_GimmickPlantCarriage::Validate() {
    return std::ranges::all_of(m_pairs, &Pair::isClearPut) ? eValidateResult::Success : eValidateResult::None;
}

Task<> FSCW_GimmickPlantCarriage::Clear() {
    Lock();
    for (std::size_t i = 0; i < kCount; ++i) {
        while (!m_pairs[i].light.HasEnded()) {
            co_await NextUpdate();
        }
        m_pairs[i].light.ShowEnd(kPairs[i].off);
    }
    area().ReqCheckCtrlWorkInputStatus(this);
    while (area().ReqCheckCtrlWorkInputWorkStatus(this) == WorkStatus::Directing) {
        co_await NextUpdate();
    }
    Progress()._MarketR.stageState = State::SetPlant;
}

void FSCW_GimmickPlantCarriage::Lock() {
    ShowPlantIcons(false);
    for (std::size_t i = 0; i < kCount; ++i) {
        m_pairs[i].panel->_SetActionIconActive(false, false);
        SetShown(kPairs[i].collider, true);
    }
}

void FSCW_GimmickPlantCarriage::ShowPlantIcons(bool shown) {
    for (Pair& pair : m_pairs) {
        pair.plant->_SetActionIconActive(shown, false);
    }
}

bool FSCW_GimmickPlantCarriage::IsActive() {
    return Progress()._MarketR.stageState == State::FinishFirstEvent;
}

bool FSCW_GimmickPlantCarriage::IsEnable() {
    const auto was_moved = [](const Pair& pair) { return pair.plant->m_isPickUp1st; };
    return !IsInScript() && !_IsControlCharaNowAction() && std::ranges::any_of(m_pairs, was_moved);
}

Task<> FSCW_GimmickPlantCarriage::Reset() {
    ShowPlantIcons(false);
    co_await FadeOut();
    for (std::size_t i = 0; i < kCount; ++i) {
        m_pairs[i].panel->_Reset();
        m_pairs[i].plant->_Reset();
        m_pairs[i].isClearPut = false;
        SetShown(kPairs[i].collider, false);
    }
    area().ResetCharPosToStartPos();
    co_await FadeIn();
    ShowPlantIcons(true);
}

// Those on panels are saved. Those on the ground or in her hands go home.
void FSCW_GimmickPlantCarriage::_ReqActiveRelease() {
    SavedPanels().fill(ePLANT::NONE);
    for (std::size_t k = 0; k < kCount; ++k) {
        Cactus* plant = m_pairs[k].plant.get();
        const auto holds_it = [plant](const Pair& pair) { return pair.panel->m_PassedActionObject.get() == plant; };
        if (const auto holder = std::ranges::find_if(m_pairs, holds_it); holder != m_pairs.end()) {
            SavedPanels()[static_cast<std::size_t>(holder - m_pairs.begin())] = kPairs[k].saved;
        } else if (!IsOnlySaving(area())) {
            plant->_Reset();
        }
    }
}

}  // namespace FldStg::Green::Market
