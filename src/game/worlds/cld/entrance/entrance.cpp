#include "game/worlds/cld/entrance/entrance.h"

#include "catalogue/rsrc_scene.h"
#include "game/worlds/cld/cld_works.h"

namespace FldStg::Cld::Entrance {

FldStgFloating_Entrance::FldStgFloating_Entrance(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStg::Entrance::FldStgFloating_Entrance(map, row) {
    constexpr ObjectID kStart = scn_03_90_ent_ent_cld_prf_03_90_ApStart_Girl_A;
    m_LoadScnID = scn0390ententcld;
    m_AreaPointParamsList = {{kStart, kStart}};
    m_NextFloatingIDs = {eFloatingID::Photo};
}

void FldStgFloating_Entrance::_LocalSettingBeforeResourceLoad() {
    using namespace FldStg::Entrance;
    AddWork<FSCW_CommonFirstInEvent>(
        {.tlId = scn_03_90_ent_ent_cld_tl_03_90_que_ent_01_01_entrance, .done = Progress()._Entrance.isFirstEvent});
    AddWork<FSCW_GimickStartEventCommonCtrl>({.targetObjectID = scn_03_90_ent_ent_cld_prf_03_90_act_ent_pic_a,
                                              .targetTL = scn_03_90_ent_ent_cld_tl_03_90_que_ent_02_01_cld_start,
                                              .area = eFloatingID::Photo,
                                              .point = eAreaPointID::B});
    AddWork<FSCW_CommonPlayTimeline>(
        {scn_03_90_ent_ent_cld_prf_03_90_act_ent_pic_b, scn_03_90_ent_ent_cld_tl_03_90_que_ent_03_01_yng_lock});
    AddWork<FSCW_CommonPlayTimeline>(
        {scn_03_90_ent_ent_cld_prf_03_90_act_ent_pic_c, scn_03_90_ent_ent_cld_tl_03_90_que_ent_04_01_old_lock});
    AddWork<GimickCommonZoomBlockadeDoor>({.objID = scn_03_90_ent_ent_cld_prf_03_90_act_ent_gate});  // no lamp burns
    AddWork<FSCW_GimickEndEventCommonCtrl>(
        {.targetTL = scn_03_90_ent_ent_cld_tl_03_90_que_ent_02_02_cld_allclear, .when = Progress()._Photo.isEscape});
}

}  // namespace FldStg::Cld::Entrance
