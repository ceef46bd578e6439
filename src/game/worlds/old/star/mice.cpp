#include "game/worlds/old/star/mice.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/system/sound/sound_manager.h"
#include "game/worlds/old/common/journey_works.h"

namespace FldStg::Old::Star {

namespace {

using namespace kvatRsrc::Names;
using engine::Task;

constexpr struct Mouse {
    ObjectID object;
    ObjectID body;
    AnimID idle;
} kMice[] = {
    {scn_03_30_old_sds_prf_03_30_obj_mou_pap_sds, scn_03_30_old_sds_prf_03_28_obj_mou_pap_ani, ani0330objmoupapsadidl},
    {scn_03_30_old_sds_prf_03_30_obj_mou_mom_sds, scn_03_30_old_sds_prf_03_28_obj_mou_mom_ani, ani0330objmoumomsadidl},
    {scn_03_30_old_sds_prf_03_30_obj_mou_gmo_sds, scn_03_30_old_sds_prf_03_30_obj_mou_gmo_ani, ani0330objmougmodefidl},
    {scn_03_30_old_sds_prf_03_30_obj_mou_kid_sds, scn_03_30_old_sds_prf_03_28_obj_mou_kid_ani, ani0330objmoukiddefidl},
};

}  // namespace

FSCW_GimickMouseCtrl::FSCW_GimickMouseCtrl(FldStgFloatingControl* area)
    : GimickRequest(area, {.targetObjectID = scn_03_30_old_sds_prf_03_30_obj_mou_pap_sds,
                           .eItemIDs = {eItemID::Old_SilverCoin},
                           .clearTlID = scn_03_30_old_sds_tl_03_30_que_sds_06_01_bye_mou_1,
                           .isRestored = false}) {}

bool FSCW_GimickMouseCtrl::CheckClear() {
    return Progress()._Star.isGetPieceB;
}

Task<> FSCW_GimickMouseCtrl::LoadAsync() {
    ReqAddLoadResource(snd0330bgm02bye);
    for (const Mouse& mouse : kMice) {
        ReqAddLoadResource(mouse.idle);
    }
    return {};
}

void FSCW_GimickMouseCtrl::InitializeSetting() {
    GimickRequest::InitializeSetting();
    for (std::size_t i = 0; i < m_bodies.size(); ++i) {
        m_bodies[i].SetObject(ObjectOf(kMice[i].body));
    }
}

void FSCW_GimickMouseCtrl::_LocalStartUpSetting() {
    for (std::size_t i = 0; i < m_bodies.size(); ++i) {
        SetShown(kMice[i].object, true);
        m_bodies[i].Loop(kMice[i].idle);
    }
}

Task<> FSCW_GimickMouseCtrl::Thank() {
    co_await TakePiece(eItemID::Old_PIECE_B, &ObjectOf(scn_03_30_old_sds_prf_03_30_obj_pce_B));
    Progress()._Star.isGetPieceB = true;
    co_await Play({.eID = scn_03_30_old_sds_tl_03_30_que_sds_06_02_bye_mou_2,
                   .eType = eSTART_TYPE::NOT_MOVE,
                   .onEvent = engine::Bind(this, &FSCW_GimickMouseCtrl::OnEventCallBack)});
    LeaveFor(InTheDarkTo(eFloatingID::Train));
    _ReqControlCharaAction(eHumanActionID::Free);
}

void FSCW_GimickMouseCtrl::OnEventCallBack(const std::string& text) {
    if (text == "bgm_ctr_fo") {
        SoundManager::StopBGM(1.0f);
    } else if (text == "bgm_ctr_start") {
        SoundManager::PlayBGM(snd0330bgm02bye);
    } else if (text == "bgm_ctr_switch") {
        SoundManager::StopBGM();
        SoundManager::PlayBGM(snd0330bgm00starrail);
    }
}

}  // namespace FldStg::Old::Star
