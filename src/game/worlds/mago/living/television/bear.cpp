#include "game/worlds/mago/living/television/bear.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_wav.h"
#include "game/worlds/mago/living/television/tv_show.h"
#include "game/worlds/mago/mago_map_control.h"

namespace FldStg::Mago::Living {

namespace {

using namespace kvatRsrc::Names;
using eCHANNEL = FSCW_GimmickTvShow::eCHANNEL;

constexpr Common::TimelineID m_tl = scn_03_06_mgo_lvn_tl_03_06_que_lvn_21_01_bea_tv_bee;
constexpr Common::ObjectID kHeart = scn_03_06_mgo_lvn_prf_10_00_emo_m_heart_bea;

}  // namespace

FSCW_GimmickBear::FSCW_GimmickBear(FldStgFloatingControl* area, const FSCW_GimmickTvShow* television)
    : Gimmick(area), m_television(television) {}

engine::Task<> FSCW_GimmickBear::LoadAsync() {
    ReqAddLoadResource({ani0306objbeasiteat, ani0306objbeasittv, ani0306objbeasitapl, snd1000secommotjump,
                        snd1000seemoheart, ani1000emomheart});
    return {};
}

void FSCW_GimmickBear::InitializeSetting() {
    m_obj = AddActionObject(scn_03_06_mgo_lvn_prf_03_06_obj_bea);
    m_animCtrl.SetObject(ObjectOf(scn_03_06_mgo_lvn_prf_03_06_obj_bea_ani));
    m_animCtrl.player().SetOnAnimEvent(engine::Bind(this, &FSCW_GimmickBear::OnClipEvent));
    m_animCtrl_emo.SetObject(*ObjectOf(kHeart).FindBelow("spr_10_00_emo_m_heart"));
    if (LivingRecord().IsBearExit()) {
        Restore(m_tl);
    }
}

void FSCW_GimmickBear::ControlUpdate() {
    if (LivingRecord().IsBearExit()) {
        return;
    }
    const eCHANNEL channel = m_television->NowChannel();
    if (channel == eCHANNEL::BEE) {
        RunEvent(&FSCW_GimmickBear::Flee);
    } else if (m_obj->_IsActionIconApproachCheck()) {
        Begin(eANIM::HIDE);
    } else if (m_nowPlay != eANIM::HIDE || m_animCtrl.HasEnded()) {
        Begin(channel == eCHANNEL::BEAR ? eANIM::VIEW : eANIM::EAT);
    }
}

void FSCW_GimmickBear::Begin(eANIM doing) {
    if (std::exchange(m_nowPlay, doing) == doing) {
        return;
    }
    m_obj->_SetActionIconActive(doing == eANIM::EAT, false);
    ShowHeart(doing == eANIM::VIEW);
    if (doing == eANIM::HIDE) {
        m_animCtrl.Play(ani0306objbeasitapl);
    } else {
        m_animCtrl.Loop(doing == eANIM::VIEW ? ani0306objbeasittv : ani0306objbeasiteat);
    }
}

void FSCW_GimmickBear::ShowHeart(bool is_shown) {
    SetShown(kHeart, is_shown);
    if (is_shown) {
        m_animCtrl_emo.Loop(ani1000emomheart);
        PlaySound(snd1000seemoheart);
    }
}

engine::Task<> FSCW_GimmickBear::Flee() {
    ShowHeart(false);
    co_await Play(m_tl);
    LivingRecord().bearMouseState = FldStgProgressCtrl_Living::BearMouseState::BearExit;
}

void FSCW_GimmickBear::OnClipEvent(const engine::ClipEvent&, const std::string& text) {
    if (m_nowPlay == eANIM::HIDE && text == "move") {
        PlaySound(snd1000secommotjump);
    }
}

}  // namespace FldStg::Mago::Living
