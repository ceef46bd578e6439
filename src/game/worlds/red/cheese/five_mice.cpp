#include "game/worlds/red/cheese/five_mice.h"

#include <algorithm>

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_wav.h"
#include "engine/animation/animator.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/save/stages/red_stage_data.h"
#include "game/worlds/red/red_map_control.h"

namespace FldStg::Red::Cheese {

using namespace kvatRsrc::Names;
using engine::Task;

namespace {

// By eCtrlMOUSEID.
// The answer. Clue: the wishes in cast.svg. Hint: ST1_PIECE_B_2_0_ANSWER.
constexpr struct {
    ObjectID object;
    ObjectID wish;  // the scene's own: it gives way to the mouse's bubble
    eCtrlBLOCKID wants;
} kMice[] = {
    {scn_03_02_red_che_prf_03_02_obj_che_mouA, scn_03_02_red_che_prf_10_00_emo_blnTC_mouA_yelx,
     eCtrlBLOCKID::Blu},  // not yellow
    {scn_03_02_red_che_prf_03_02_obj_che_mouB, scn_03_02_red_che_prf_10_00_emo_blnTC_mouB_num_3,
     eCtrlBLOCKID::Wht},  // three cells
    {scn_03_02_red_che_prf_03_02_obj_che_mouC, scn_03_02_red_che_prf_10_00_emo_blnTC_mouC_gre,
     eCtrlBLOCKID::Gre},  // green
    {scn_03_02_red_che_prf_03_02_obj_che_mouD, scn_03_02_red_che_prf_10_00_emo_blnTC_mouD_4x,
     eCtrlBLOCKID::Red},  // not four cells
    {scn_03_02_red_che_prf_03_02_obj_che_mouE, scn_03_02_red_che_prf_10_00_emo_blnTC_mouE_4,
     eCtrlBLOCKID::Yel},  // four cells
};

// By eCtrlBLOCKID.
constexpr ObjectID kBlocks[] = {scn_03_02_red_che_prf_03_02_act_cube_red, scn_03_02_red_che_prf_03_02_act_cube_blu,
                                scn_03_02_red_che_prf_03_02_act_cube_gre, scn_03_02_red_che_prf_03_02_act_cube_wht,
                                scn_03_02_red_che_prf_03_02_act_cube_yel};

constexpr TimelineID kMiceLineUp = scn_03_02_red_che_tl_03_02_que_che_06_04_seiretu;
constexpr TimelineID kStairsAreBuilt = scn_03_02_red_che_tl_03_02_que_che_06_07_clear;

FldStgProgressCtrl_Cheese& Shop() {
    return Progress()._Cheese;
}

}  // namespace

// It shows its wish while it holds nothing.
class FSCW_GimickMouseFiveCtrl::Mouse final : public Holder {
public:
    Mouse(FldStgCtrlWork* work, engine::SceneObject* object, engine::SceneObject* wish)
        : Holder(work, object), m_Fukidashi(wish) {
        if (const auto* body = object->GetInTree<scr_CharaHumanSettings>()) {
            m_parent = body->m_Atach_loc_c;
        }
        m_ApproachMovePointType = eMovePointTYPE::CameraDirection;
        m_OffsetPostion = {0.0f, 0.6f, -0.2f};
        m_OffsetFotEuler = {0.0f, 180.0f, 0.0f};
    }

    void ResetFace() const {
        for (engine::Animator* figure : m_AtachSceneObject->GetAllInTree<engine::Animator>()) {
            figure->SetInt("face", 0);
        }
    }

    void HideOwnWish() const { m_Fukidashi->SetActive(false); }

    // The first time, when it has nothing.
    void TellWish() {
        if (Held() == nullptr && !std::exchange(m_isFukidashiOn, true)) {
            bubbles().RegisterSpeechBubble(m_AtachSceneObject.get(), *bubbles().GetOwnBubble(m_AtachSceneObject.get()),
                                           {.animObject = m_Fukidashi->IsActiveInScene() ? m_Fukidashi : nullptr});
            bubbles().RegisterSpeechBubbleSound(false);
        }
    }

    void ShowWish(bool is_shown, bool with_sound) const {
        bubbles().DisPlaySpeechBubble(m_AtachSceneObject.get(), is_shown, with_sound);
    }

private:
    scr_SpeechBubbleManager& bubbles() const { return *m_MapControl()->m_SpeechBubbleManager; }

    void OnHandingOver() override { ShowWish(false, true); }
    void OnTakingBack() override { ShowWish(true, true); }

    void Seat(FldStgActionObjectBring& block) override {
        SeatAsHeld(block);
        if (m_parent) {
            block.m_AtachSceneObject->SetParent(m_parent.get(), engine::Keep::Local);
        }
    }

    engine::Ref<engine::SceneObject> m_parent;  // its hand, if it has one
    engine::Ref<engine::SceneObject> m_Fukidashi;
    bool m_isFukidashiOn = false;
};

// --- Coming and going

void FSCW_GimickMouseFiveCtrl::InitializeSetting() {
    for (const auto& row : kMice) {
        m_Mouses.emplace_back(AddActionObject<Mouse>(row.object, &ObjectOf(row.wish)))->Lock();
    }
    for (const ObjectID id : kBlocks) {
        Carried& block = *m_Blocks.emplace_back(AddActionObject<Carried>(id, snd1000seitmmovem));
        block.m_CatchLocationType = eCatchLocationTYPE::ROT;
        block.m_ApproachMovePointType = FldStgActionObject::eMovePointTYPE::CtrlCharaLine;
        block._SetActionIconActive(false, false);
    }
    if (Shop().IsFinishedBlockCarriage()) {
        Restore(kStairsAreBuilt, kMiceLineUp);
    } else if (Shop().IsFinishedBluePrint()) {
        Restore(kMiceLineUp, scn_03_02_red_che_tl_03_02_que_che_06_08_board);
    }
}

void FSCW_GimickMouseFiveCtrl::OnRestored() {
    Shop().IsFinishedBlockCarriage() ? ShowStairsBuilt() : StartReceiving();
}

void FSCW_GimickMouseFiveCtrl::StartReceiving() {
    m_isReceiving = true;
    for (std::size_t i = 0; i < m_Mouses.size(); ++i) {
        m_Mouses[i]->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
        m_Mouses[i]->ResetFace();
        const std::optional<eCtrlBLOCKID> held = Saved()._FldStgRedGimickCheese.GetId(static_cast<eCtrlMOUSEID>(i));
        if (Carried* block = held ? m_Blocks[static_cast<std::size_t>(*held)].get() : nullptr;
            block && block->IsLoose()) {
            m_Mouses[i]->ForcePassedEvent(*block);
            m_Mouses[i]->HideOwnWish();
            block->m_isPickUp1st = true;
        }
    }
    for (const auto& block : m_Blocks) {
        block->_SetActionIconActive(true, false);
    }
}

// A block that she carried out of the area has gone back to its mouse.
void FSCW_GimickMouseFiveCtrl::_LocalStartUpSetting() {
    for (const auto& mouse : m_Mouses) {
        if (mouse->CheckIsPut()) {
            mouse->ShowWish(false, false);
        }
    }
}

void FSCW_GimickMouseFiveCtrl::_ReqActiveRelease() {
    SaveData::FldStgRedGimickCheese& saved = Saved()._FldStgRedGimickCheese;
    for (std::size_t i = 0; i < m_Mouses.size(); ++i) {
        const auto held = std::ranges::find(m_Blocks, m_Mouses[i]->Held(), &engine::Ref<Carried>::get);
        saved.SetId(static_cast<eCtrlMOUSEID>(i), static_cast<eCtrlBLOCKID>(held - m_Blocks.begin()));  // or _nMAX
    }
    for (const auto& block : m_Blocks) {
        if (block->IsLoose()) {
            block->Reset();
        }
    }
}

// --- The puzzle

void FSCW_GimickMouseFiveCtrl::UpdatePuzzle() {
    if (!m_isReceiving) {
        if (Shop().IsFinishedBluePrint() && !Shop().IsFinishedBlockCarriage()) {
            StartReceiving();
        }
        return;
    }
    for (const auto& mouse : m_Mouses) {
        mouse->TellWish();
        if (mouse->CheckIsPut()) {
            PlaySound(snd1000semoucry);
        }
    }
    if (area().ReqCheckCtrlWorkInputStatus(this) == eValidateResult::Success) {
        RunEvent(&FSCW_GimickMouseFiveCtrl::BuildStairs);
    }
}

IFldStgCtrlWorkInput::eValidateResult FSCW_GimickMouseFiveCtrl::Validate() {
    if (std::ranges::any_of(m_Mouses, [](const auto& mouse) { return mouse->Held() == nullptr; })) {
        return eValidateResult::None;
    }
    const auto is_served = [&](const auto& mouse, const auto& row) {
        return mouse->Held() == m_Blocks[static_cast<std::size_t>(row.wants)].get();
    };
    return std::ranges::equal(m_Mouses, kMice, is_served) ? eValidateResult::Success : eValidateResult::Failure;
}

Task<> FSCW_GimickMouseFiveCtrl::BuildStairs() {
    m_isReceiving = false;
    while (_IsControlCharaNowAction() || IsClearMarkShown(area(), this)) {
        co_await NextUpdate();
    }
    for (const auto& mouse : m_Mouses) {
        mouse->Lock();
    }
    co_await Play(kStairsAreBuilt);
    ShowStairsBuilt();
    Shop().m_stateMouse = FldStgProgressCtrl_Cheese::eSTATE_MOUSE::FinishBlockCarriage;
}

void FSCW_GimickMouseFiveCtrl::ShowStairsBuilt() {
    for (const ObjectID block : kBlocks) {
        SetShown(block, false);
    }
    for (const auto& mouse : m_Mouses) {
        mouse->HideOwnWish();
    }
    area()._ColliderMapAdd(&ObjectOf(scn_03_02_red_che_prf_03_02_act_stairs_col));
}

// --- The reset button

bool FSCW_GimickMouseFiveCtrl::IsEnable() {
    return !_IsControlCharaNowAction() &&
           std::ranges::any_of(m_Blocks, [](const auto& block) { return block->m_isPickUp1st; });
}

void FSCW_GimickMouseFiveCtrl::PutBack() {
    for (const auto& block : m_Blocks) {
        block->Reset();
    }
    for (const auto& mouse : m_Mouses) {
        mouse->ShowWish(true, false);
    }
}

}  // namespace FldStg::Red::Cheese
