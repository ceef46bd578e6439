/*
 * Sets up a small room with a single exit, a gift box and a bell: the constructor names the scene
 * and the exit to Cook, and the works are added before the resources load.
 */
#include "game/worlds/cld/ad02/ad02.h"

#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/worlds/cld/cld_works.h"

namespace FldStg::Cld::Ad02 {

FldStgFloating_Ad02::FldStgFloating_Ad02(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_SECommonCld(map, row) {
    constexpr ObjectID kStart = scn_03_27_cld_cm2_prf_03_27_ApStart_Girl_A;
    m_LoadScnID = scn0327cldcm2;
    m_AreaPointParamsList = {
        {kStart, kStart, scn_03_27_cld_cm2_prf_03_27_ApWarp_cm2_A, eFloatingID::Cook, eAreaPointID::B},
    };
}

void FldStgFloating_Ad02::_LocalSettingBeforeResourceLoad() {
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_2, scn_03_27_cld_cm2_prf_03_00_act_cm_tbox);
    // Besides the item and the flag that records it, the bell's work is given a popup, CAT_RED.
    AddWork<FSCW_GimickGetBellCommon>({.objId = scn_03_27_cld_cm2_prf_03_27_obj_bell_red,
                                       .itemId = eItemID::Red_BELL,
                                       .popup = PopupKind::CAT_RED,
                                       .done = Progress()._Ad02.isGetRedBell});
}

}  // namespace FldStg::Cld::Ad02
