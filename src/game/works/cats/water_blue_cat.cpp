#include "game/works/cats/water_blue_cat.h"

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/animation/animator.h"
#include "engine/particles/particle_system.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/cast/cats.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/approach/fld_stg_app_finder.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/objects/show_part.h"
#include "game/system/sound/sound_manager.h"

namespace FldStg::Common {

namespace {

using Character::Cat::scr_CharaCatWblControl;
using engine::SceneObject;
using Sound = kvatRsrc::RsrcWav::eID;
using Template = kvatRsrc::RsrcTemplate::eID;

SceneObject* MakeHidden(Template id, SceneObject* parent) {
    SceneObject* made =
        HierarchyObject::HierarchyObjectManager::CreateSceneObject(id, Page::PageDefine::Page::Stage, parent);
    made->SetActive(false);
    return made;
}

}  // namespace

void BubbleEffectControl::_ReqStart(bool b_Imm) {
    auto* animator = object().Get<engine::Animator>();
    animator->ResetTrigger("init");
    animator->ResetTrigger("isOver");
    object().SetActive(false);
    object().SetActive(true);
    if (!b_Imm) {
        animator->SetTrigger("init");
        SoundManager::PlayListedSE(Sound::snd0303sewbluse);
    }
}

void BubbleEffectControl::_ReqEnd() {
    object().Get<engine::Animator>()->SetTrigger("isOver");
    SoundManager::PlayListedSE(Sound::snd0303sewblrelease);
}

void BubbleEffectControl::OnClipEvent(const engine::ClipEvent& event) {
    if (event.text == "end") {
        object().SetActive(false);
    }
}

void FldStgWaterBluCat::_LocalRegistCollectResources() {
    ReqAddItemResources(Item::ItemCatalog::eItemID::Wbl_BELL);
    ReqAddLoadResource({Template::prf0303actbbl, Template::prf0300effcatsmn, Sound::snd0303sewbluse,
                        Sound::snd0303sewblrelease, Sound::snd1000sestereoeffcatsmn});
    scr_CharaCatWblControl::ReqAddResources(this);
}

void FldStgWaterBluCat::_LocalLoadedAfterSetting() {
    scr_CharaCatWblControl* cat = scr_CharaCatWblControl::_Instantiate();
    // It only ever rides: it finds nothing, and isn't tapped.
    if (cat->m_AppFinder) {
        cat->m_AppFinder->object().SetActive(false);
    }
    HierarchyObject::ShowPart(cat->object(), "prf_FieldObjectColliderTouch", false);
    SetUpPartner(cat);
    _ReqSetJoinPartnerCatActive(false);
    cat->object().SetActive(false);

    m_BubbleEffectCtrl = MakeHidden(Template::prf0303actbbl, nullptr)->Add<BubbleEffectControl>();
    m_SummonEffect = MakeHidden(Template::prf0300effcatsmn, &cat->object());
}

void FldStgWaterBluCat::_ReqBubbleEffectON(bool b_Imm) {
    auto* girl = dynamic_cast<scr_CharaHumanControl*>(m_ControlTargetCharaCtrl.get());
    if (girl == nullptr || !m_BubbleEffectCtrl) {
        return;
    }
    SceneObject* bone = girl->m_CharaHumanSettings ? girl->m_CharaHumanSettings->m_Atach_BoneRoot.get() : nullptr;
    SceneObject& bubble = m_BubbleEffectCtrl->object();
    bubble.SetParent(bone != nullptr ? bone : &girl->object());
    bubble.transform().SetLocalPosition({});
    bubble.transform().SetLocalRotation({});
    bubble.transform().SetLocalScale({1.0f, 1.0f, 1.0f});
    m_BubbleEffectCtrl->_ReqStart(b_Imm);
}

void FldStgWaterBluCat::_ReqBubbleEffectOFF(bool b_Imm) {
    if (m_BubbleEffectCtrl) {
        b_Imm ? m_BubbleEffectCtrl->object().SetActive(false) : m_BubbleEffectCtrl->_ReqEnd();
    }
}

void FldStgWaterBluCat::_ReqCatPiggyBack() {
    _ReqBubbleEffectON(true);
    if (m_ControlTargetPartnerCtrl) {
        m_ControlTargetPartnerCtrl->_ActionCtrlReqChange(eCatActionID::PiggyBackUp_Imm);
    }
}

bool FldStgWaterBluCat::IsSummonEffectPlaying() const {
    const auto* puff = m_SummonEffect->GetInTree<engine::ParticleSystem>();
    return puff->Time() < puff->duration;
}

}  // namespace FldStg::Common
