#include "game/works/cats/magic_circle.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/cast/cats.h"

namespace FldStg::Common::MagicCircle {

namespace {

using engine::Task;

constexpr AnimID kDark = AnimID::ani0305actmagoffidl;
constexpr AnimID kLightsUp = AnimID::ani0305actmagon;
constexpr AnimID kShines = AnimID::ani0305actmagonidl;
constexpr SoundID kPowerSound = SoundID::snd0305semagactive;

}  // namespace

Task<> FSCW_CommonMagicCircle2nd::LoadAsync() {
    ReqAddLoadResource({kDark, kLightsUp, kShines, kPowerSound});
    return {};
}

void FSCW_CommonMagicCircle2nd::InitializeSetting() {
    m_circle = AddActionObject(m_setup.objId);
    m_anim.SetObject(*m_circle->m_AtachSceneObject);
    if (m_setup.when.IsReached()) {
        m_active = eACTIVESTATE::ON;
    }
    m_circle->_SetActionIconActive(m_active == eACTIVESTATE::ON, false);
    m_anim.Loop(m_active == eACTIVESTATE::POWEROFF ? kDark : kShines);
}

void FSCW_CommonMagicCircle2nd::ControlUpdate() {
    if (m_active == eACTIVESTATE::ON) {
        ControlUpdate_Active();
    } else if (m_setup.when.IsReached()) {
        m_active == eACTIVESTATE::POWEROFF ? RunEvent(&FSCW_CommonMagicCircle2nd::PowerOn) : BecomeUsable();
    }
}

Task<> FSCW_CommonMagicCircle2nd::PowerOn() {
    if (m_setup.activeTlId != kNoTimeline) {
        m_anim.player().SetEnabled(false);
        co_await Play(m_setup.activeTlId);
        m_anim.player().SetEnabled(true);
    } else {
        PlaySound(kPowerSound);
        co_await Play(&m_anim, kLightsUp);
    }
    m_anim.Loop(kShines);
    BecomeUsable();
}

void FSCW_CommonMagicCircle2nd::BecomeUsable() {
    m_circle->_SetActionIconActive(true, false);
    m_active = eACTIVESTATE::ON;
}

void FSCW_CommonMagicCircle2nd::ControlUpdate_Active() {
    if (!m_circle->_IsActionIconApproachCheck()) {
        return;
    }
    if (m_setup.catBusy.IsReached()) {
        RefuseForBusyCat();
    } else if (UseItem(eItemID::Grn_BELL)) {
        Run(Use());
    }
}

Task<> FSCW_CommonMagicCircle2nd::Use() {
    constexpr auto kBody = FldStgActionObject::eColliderTYPE::Physics;
    _ReqFieldCtrlEventStart();
    m_circle->_SetActionIconActive(false, false);
    m_circle->ReqSetColliderActive(kBody, false);
    if (dynamic_cast<Character::Cat::scr_CharaCatGreControl*>(partner()) != nullptr) {
        LetCatCry();
    }
    co_await Play(m_setup.tlId);
    _ReqFieldCtrlEventFinsh();
    m_circle->_SetActionIconActive(true, false);
    m_circle->ReqSetColliderActive(kBody, true);
    UseFinishEvent();
}

}  // namespace FldStg::Common::MagicCircle
