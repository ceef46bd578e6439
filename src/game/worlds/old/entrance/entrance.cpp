#include "game/worlds/old/entrance/entrance.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "game/worlds/old/old_map_control.h"

namespace FldStg::Old::Entrance {

using namespace kvatRsrc::Names;
namespace Hall = FldStg::Entrance;

FldStgFloating_Entrance::FldStgFloating_Entrance(FldStgMapControl* map, const FloatingLIST_I& row)
    : Hall::FldStgFloating_Entrance(map, row) {
    constexpr Common::ObjectID kStart = scn_03_90_ent_ent_old_prf_03_90_ApStart_Girl_A;
    m_LoadScnID = scn0390ententold;
    m_AreaPointParamsList = {{kStart, kStart, Common::kNoObject, eFloatingID::Evening, eAreaPointID::A}};
}

void FldStgFloating_Entrance::_LocalSettingBeforeResourceLoad() {
    AddWork<Hall::FSCW_GimickStartEventCommonCtrl>({.targetObjectID = scn_03_90_ent_ent_old_prf_03_90_act_ent_pic_c,
                                                    .targetTL = scn_03_90_ent_ent_old_tl_03_90_que_ent_04_02_old_start,
                                                    .area = eFloatingID::Evening,
                                                    .point = eAreaPointID::A});
    AddWork<Hall::FSCW_GimickEndEventCommonCtrl>(
        {.targetTL = scn_03_90_ent_ent_old_tl_03_90_que_ent_04_03_old_allclear, .when = Progress()._Train.isEscape});
    AddWork<Hall::GimickCommonZoomBlockadeDoor>(
        {.objID = scn_03_90_ent_ent_old_prf_03_90_act_ent_gate, .lamps = {.isClearST7 = true, .isClearST8 = true}});
}

}  // namespace FldStg::Old::Entrance
