#include "game/worlds/red/gifts/gifts.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/works/works.h"
#include "game/worlds/red/red_map_control.h"

namespace FldStg::Red {

using namespace kvatRsrc::Names;

FldStgFloatingCtrl_Ad01Red::FldStgFloatingCtrl_Ad01Red(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonRed(map, row) {
    m_LoadScnID = scn0302redcm0;
    m_AreaPointParamsList = {
        {scn_03_02_red_cm_0_prf_03_02_cm0_ApStart_Girl_A, scn_03_02_red_cm_0_prf_03_02_cm0_ApStart_Cat_A,
         scn_03_02_red_cm_0_prf_03_02_cm0_ApWarp_A, eFloatingID::Lettuce, eAreaPointID::B},
        {scn_03_02_red_cm_0_prf_03_02_cm0_ApStart_Girl_B, scn_03_02_red_cm_0_prf_03_02_cm0_ApStart_Cat_B,
         scn_03_02_red_cm_0_prf_03_02_cm0_ApWarp_B, eFloatingID::Cheese, eAreaPointID::B},
    };
}

void FldStgFloatingCtrl_Ad01Red::_LocalSettingBeforeResourceLoad() {
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_1, scn_03_02_red_cm_0_prf_03_02_act_cm_tbox);
}

FldStgFloatingCtrl_Ad02Red::FldStgFloatingCtrl_Ad02Red(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonRed(map, row) {
    m_LoadScnID = scn0302redcm1;
    m_AreaPointParamsList = {
        {scn_03_02_red_cm_1_prf_03_02_cm1_ApStart_Girl_A, scn_03_02_red_cm_1_prf_03_02_cm1_ApStart_Cat_A,
         scn_03_02_red_cm_1_prf_03_02_cm1_ApWarp_A, eFloatingID::Apple, eAreaPointID::B},
    };
}

void FldStgFloatingCtrl_Ad02Red::_LocalSettingBeforeResourceLoad() {
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_2, scn_03_02_red_cm_1_prf_03_02_act_cm_tbox);
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_02_red_cm_1_prf_03_02_bg_cm_ringo,
                                 .itemId = eItemID::Red_APPLE,
                                 .isGetDelete = false,
                                 .done = Progress()._Ads02.m_isGetApple});
}

}  // namespace FldStg::Red
