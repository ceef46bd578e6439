/*
 * Sets up two corridors of the house. Their constructors name the scene and its doorways, and the
 * works that can be touched are added in _LocalSettingBeforeResourceLoad. The door at the end of
 * the second is a work instead of a doorway: it plays a timeline, asks to leave for Mago's room
 * and moves her story on.
 */
#include "game/worlds/mago/corridors/corridors.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "game/works/works.h"
#include "game/worlds/mago/mago_map_control.h"

namespace FldStg::Mago {

namespace {

using namespace kvatRsrc::Names;

// The girl can't open it. The story goes on behind it, with Mago.
class FSCW_GimmickMagoDoor final : public TouchGimmick {
public:
    explicit FSCW_GimmickMagoDoor(FldStgFloatingControl* area)
        : TouchGimmick(area, {.objId = scn_03_06_mgo_rou_2_prf_03_06_act_mgo_door}) {}

private:
    Task<> Perform() override {
        co_await Play(scn_03_06_mgo_rou_2_tl_03_06_que_rou_B_31_01_notopen);
        LeaveFor({.area = eFloatingID::Mago, .is_without_banner = true});
        // Set only after the timeline has ended, so whatever watches the stage doesn't see
        // MagoStart while the door is still being tried.
        MagoRecord().stageState = FldStgProgressCtrl_Mago::StageState::MagoStart;
    }
};

}  // namespace

FldStgFloatingCtrl_Roka01::FldStgFloatingCtrl_Roka01(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonMgo(map, row) {
    m_LoadScnID = scn0306mgorou1;
    // Both ends of a link are written down. Row A leads to the father's point B, and his row B
    // leads back to point A here, so a change at one end needs the same at the other.
    m_AreaPointParamsList = {
        {scn_03_06_mgo_rou_1_prf_FieldObjectColliderApStart_Girl_A,
         scn_03_06_mgo_rou_1_prf_FieldObjectColliderApStart_Baby_A, scn_03_06_mgo_rou_1_prf_03_06_ApWarp_fat_rou_1_A,
         eFloatingID::Father, eAreaPointID::B},
        {scn_03_06_mgo_rou_1_prf_FieldObjectColliderApStart_Girl_B,
         scn_03_06_mgo_rou_1_prf_FieldObjectColliderApStart_Baby_B, scn_03_06_mgo_rou_1_prf_03_06_ApWarp_fat_rou_1_B,
         eFloatingID::Living, eAreaPointID::B},
    };
}

void FldStgFloatingCtrl_Roka01::_LocalSettingBeforeResourceLoad() {
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_2, scn_03_06_mgo_rou_1_prf_03_00_act_cm_tbox);
}

FldStgFloatingCtrl_Roka02::FldStgFloatingCtrl_Roka02(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonMgo(map, row) {
    m_LoadScnID = scn0306mgorou2;
    m_AreaPointParamsList = {
        {scn_03_06_mgo_rou_2_prf_FieldObjectColliderApStart_Girl_A,
         scn_03_06_mgo_rou_2_prf_FieldObjectColliderApStart_Baby_A, scn_03_06_mgo_rou_2_prf_03_06_ApWarp_fat_rou_2_A,
         eFloatingID::Living, eAreaPointID::C},
    };
    // Mago is listed though no row above leads to her, because the door's work goes there through
    // LeaveFor.
    m_NextFloatingIDs = {eFloatingID::Living, eFloatingID::Mago};
}

void FldStgFloatingCtrl_Roka02::_LocalSettingBeforeResourceLoad() {
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_4, scn_03_06_mgo_rou_2_prf_03_00_act_cm_tbox);
    AddWork<FSCW_GimmickMagoDoor>();
}

}  // namespace FldStg::Mago
