/*
 * Sets up a small room with two exits, a gift box and an item to pick up: the constructor names
 * the scene and the exits, and the works are added before the resources load.
 */
#include "game/worlds/cld/ad01/ad01.h"

#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/worlds/cld/cld_works.h"

namespace FldStg::Cld::Ad01 {

FldStgFloating_Ad01::FldStgFloating_Ad01(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    // One start for each neighbour: A goes with the exit to Flower, B with the one to Child.
    constexpr ObjectID kStartA = scn_03_27_cld_cm1_prf_03_27_ApStart_Girl_A;
    constexpr ObjectID kStartB = scn_03_27_cld_cm1_prf_03_27_ApStart_Girl_B;
    m_LoadScnID = scn0327cldcm1;
    m_AreaPointParamsList = {
        {kStartA, kStartA, scn_03_27_cld_cm1_prf_03_27_ApWarp_cm1_A, eFloatingID::Flower, eAreaPointID::C},
        {kStartB, kStartB, scn_03_27_cld_cm1_prf_03_27_ApWarp_cm1_B, eFloatingID::Child, eAreaPointID::A},
    };
}

void FldStgFloating_Ad01::_LocalSettingBeforeResourceLoad() {
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_1, scn_03_27_cld_cm1_prf_03_00_act_cm_tbox);
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_27_cld_cm1_prf_03_27_act_cm1_candl,
                                 .itemId = eItemID::Cld_CDL_PRT,
                                 .done = Progress()._Ad01.isGetPrt});
}

}  // namespace FldStg::Cld::Ad01
