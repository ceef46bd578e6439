#include "game/worlds/yng/under_water/under_water.h"

#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/works/cats/ropes.h"
#include "game/works/cats/water_blue_cat.h"
#include "game/worlds/yng/under_water/blocks.h"
#include "game/worlds/yng/yng_area.h"

namespace FldStg::Yng::UnderWater {

namespace {

constexpr SoundID EnvWavIDList[] = {snd0303envudw001, snd0303envudw002, snd0303envudw003, snd0303envudw004,
                                    snd0303envudw005};

}  // namespace

FldStgFloating_UnderWater::FldStgFloating_UnderWater(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    m_LoadScnID = scn0328yngudw;
    m_AreaPointParamsList = {
        Way(scn_03_28_yng_udw_prf_03_28_ApStart_Girl_A, kNoObject, eFloatingID::Itsuku, Point::D),
        Way(scn_03_28_yng_udw_prf_03_28_ApStart_Girl_B, kNoObject, eFloatingID::Venice, Point::D),
    };
    m_ZoomNazotokiList = {stYng_8};
    AddAmbience(EnvWavIDList, 0.5f, 1.0f);
}

void FldStgFloating_UnderWater::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_UnderWater& water = Progress()._UnderWater;
    const auto add_rope = [this](ObjectID rock, TimelineID rise, eFloatingID above) {
        AddWork<GimickRopeInUpCommonCtrl>({rock, rise, above, Point::D, scn_03_28_yng_udw_prf_10_00_com_pnl_fade});
    };
    add_rope(scn_03_28_yng_udw_prf_03_28_act_udw_iwa_A, scn_03_28_yng_udw_tl_03_28_que_udw_00_00_ika_A_rise,
             eFloatingID::Itsuku);
    add_rope(scn_03_28_yng_udw_prf_03_28_act_udw_iwa_B, scn_03_28_yng_udw_tl_03_28_que_udw_00_00_ika_B_rise,
             eFloatingID::Venice);
    AddWork<GimickZoomCommonCtrl>({scn_03_28_yng_udw_prf_03_28_act_udw_lantern, stYng_8});
    AddWork<FSCW_GimickBlockCtrl>();
    AddWork<FSCW_CommonGetItem>(
        {.objId = scn_03_28_yng_udw_prf_03_28_obj_gem, .itemId = eItemID::Yng_Jewelry, .done = water.isJewelry});
    AddWork<FSCW_GimickGetBellCommon>({.objId = scn_03_28_yng_udw_prf_03_28_obj_bell_blu,
                                       .itemId = eItemID::Blu_BELL,
                                       .popup = PopupKind::CAT_BLUE,
                                       .done = water.isBlueBell});
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_3, scn_03_28_yng_udw_prf_03_00_act_cm_tbox);
}

void FldStgFloating_UnderWater::_LocalStartUpSetting() {
    dynamic_cast<FldStgWaterBluCat&>(map())._ReqCatPiggyBack();
    Progress()._UnderWater.isItukuVisit |= IsArrivingAt(eFloatingID::UnderWater, Point::A);
    Progress()._UnderWater.isVeniceVisit |= IsArrivingAt(eFloatingID::UnderWater, Point::B);
}

}  // namespace FldStg::Yng::UnderWater
