#include "game/worlds/yng/entrance/entrance.h"

#include "catalogue/rsrc_scene.h"
#include "game/worlds/yng/yng_area.h"

namespace FldStg::Yng::Entrance {

using namespace FldStg::Entrance;

FldStgFloating_Entrance::FldStgFloating_Entrance(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStg::Entrance::FldStgFloating_Entrance(map, row) {
    m_LoadScnID = scn0390ententyng;
    m_AreaPointParamsList = {
        Way(scn_03_90_ent_ent_yng_prf_03_90_ApStart_Girl_A, kNoObject, eFloatingID::Paris, Point::A)};
}

void FldStgFloating_Entrance::_LocalSettingBeforeResourceLoad() {
    AddWork<FSCW_GimickStartEventCommonCtrl>({.targetObjectID = scn_03_90_ent_ent_yng_prf_03_90_act_ent_pic_b,
                                              .targetTL = scn_03_90_ent_ent_yng_tl_03_90_que_ent_03_02_yng_start,
                                              .area = eFloatingID::Paris,
                                              .point = Point::F});
    AddWork<FSCW_CommonPlayTimeline>({.objId = scn_03_90_ent_ent_yng_prf_03_90_act_ent_pic_c,
                                      .tlId = scn_03_90_ent_ent_yng_tl_03_90_que_ent_04_01_old_lock});
    AddWork<FSCW_GimickEndEventCommonCtrl>(
        {.targetTL = scn_03_90_ent_ent_yng_tl_03_90_que_ent_03_03_yng_allclear, .when = Progress()._Outlook.isEscape});
    AddWork<GimickCommonZoomBlockadeDoor>(
        {.objID = scn_03_90_ent_ent_yng_prf_03_90_act_ent_gate, .lamps = {.isClearST7 = true}});
}

}  // namespace FldStg::Yng::Entrance
