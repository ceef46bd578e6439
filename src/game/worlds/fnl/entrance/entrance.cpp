/*
 * Sets up this world's entrance hall on top of the common one, adding its own scene, its way to
 * the first album room and a gate whose closing event leads there.
 */
#include "game/worlds/fnl/entrance/entrance.h"

#include "catalogue/rsrc_scene.h"
#include "game/worlds/fnl/common/area.h"

namespace FldStg::Fnl::Entrance {

namespace {

class FSCW_GimickZoomBlockadeDoor final : public FldStg::Entrance::GimickCommonZoomBlockadeDoor {
public:
    using GimickCommonZoomBlockadeDoor::GimickCommonZoomBlockadeDoor;

private:
    void FinishEvent() override {
        // The screen is taken to be dark when the gate's event ends, and the change of area is
        // asked for without a banner.
        LeaveFor({.area = Area::AlbumA, .is_without_banner = true, .is_dark_already = true});
    }
};

}  // namespace

FldStgFloating_Entrance::FldStgFloating_Entrance(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStg::Entrance::FldStgFloating_Entrance(map, row) {
    // Assigned after the base constructor has run, so these values replace any it has set.
    m_LoadScnID = scn0390ententfnl;
    m_AreaPointParamsList = {Way(scn_03_90_ent_ent_fnl_prf_03_90_ApStart_Girl_A,
                                 scn_03_90_ent_ent_fnl_prf_03_90_ApWarp_ent_A, Area::AlbumA, Point::A)};
}

void FldStgFloating_Entrance::_LocalSettingBeforeResourceLoad() {
    AddWork<FSCW_GimickZoomBlockadeDoor>({.objID = scn_03_90_ent_ent_fnl_prf_03_90_act_ent_gate,
                                          .tlID = scn_03_90_ent_ent_fnl_tl_03_90_que_ent_05_01_fnl_unlock,
                                          .lamps = {.isClearST7 = true, .isClearST8 = true, .isClearST10 = true}});
}

}  // namespace FldStg::Fnl::Entrance
