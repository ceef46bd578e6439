#include "game/worlds/red/lettuce/lettuce.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/system/sound/sound_manager.h"
#include "game/worlds/red/common/red_works.h"
#include "game/worlds/red/lettuce/colour_field.h"
#include "game/worlds/red/red_map_control.h"

namespace FldStg::Red::Lettuce {

namespace {

using namespace kvatRsrc::Names;
using Status = FldStgProgressCtrl_Lettuce::LettuceStatus;

constexpr FldStgActionObject::SetOPTION kAboveItsBox{{}, FldStgActionObject::eAIconColBoxSetPosMODE::Top, {}};

// He has run off to the hot bath once the bridge is down.
class SleepingPotato final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    static constexpr ObjectID kSnore = scn_03_02_red_ltu_prf_03_02_se_zzz_ptt;

    void _LocalStartUpSetting() override {
        if (Progress()._Bread.IsAcrossBrige()) {
            SetShown(scn_03_02_red_ltu_prf_03_02_obj_brd_ptt, false);
        } else {
            SoundManager::PlaySE(&ObjectOf(kSnore));
        }
    }
    void _ReqActiveRelease() override { SoundManager::StopSE(&ObjectOf(kSnore)); }
};

}  // namespace

FldStgFloatingCtrl_Lettuce::FldStgFloatingCtrl_Lettuce(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonRed(map, row) {
    m_LoadScnID = scn0302redltu;
    m_AreaPointParamsList = {
        {scn_03_02_red_ltu_prf_03_02_ltu_ApStart_Girl_A, scn_03_02_red_ltu_prf_03_02_ltu_ApStart_Cat_A,
         scn_03_02_red_ltu_prf_03_02_ltu_ApWarp_A, eFloatingID::Bread, eAreaPointID::D},
        {scn_03_02_red_ltu_prf_03_02_ltu_ApStart_Girl_B, scn_03_02_red_ltu_prf_03_02_ltu_ApStart_Cat_B,
         scn_03_02_red_ltu_prf_03_02_ltu_ApWarp_B, eFloatingID::Ad01, eAreaPointID::A},
    };
    m_ZoomNazotokiList = {eZoomContentID::stRed_13};
}

void FldStgFloatingCtrl_Lettuce::_LocalRegistCollectResources() {
    ReqAddLoadResource(snd0302seltublkset);
}

void FldStgFloatingCtrl_Lettuce::_LocalLoadedAfterSetting() {
    // With its scene: none of these has anything to load, and LoadAsync isn't called any more.
    AddWork<FSCW_GimickColorChangeCtrl>();
    AddWork<SleepingPotato>();
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_02_red_ltu_prf_03_02_obj_lettuce,
                                 .itemId = eItemID::Red_LETTUCE,
                                 .movePoint = eMovePointTYPE::CameraDirection,
                                 .when = {Progress()._Lettuce._LettuceStatus, Status::Ready},
                                 .done = {Progress()._Lettuce._LettuceStatus, Status::Getted}});
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_02_red_ltu_prf_03_02_act_ltu_board,
                                   .zoomContentID = eZoomContentID::stRed_13,
                                   .icon = kAboveItsBox});
    AddWork<GimickMoyaEatCtrl_SlackingOff>({.clerk = scn_03_02_red_ltu_prf_03_02_obj_brd_stf_A,
                                            .snore = scn_03_02_red_ltu_prf_03_02_se_zzz_stfA,
                                            .haze = scn_03_02_red_ltu_prf_03_02_obj_brd_moy,
                                            .moyaTl = scn_03_02_red_ltu_tl_03_02_que_ltu_14_01_moya_stfA,
                                            .done = Progress()._Bread.IsWakeUpStaffA});
}

}  // namespace FldStg::Red::Lettuce
