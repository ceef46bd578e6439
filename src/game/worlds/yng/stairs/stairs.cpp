#include "game/worlds/yng/stairs/stairs.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "game/works/everyday/idlers.h"
#include "game/worlds/yng/stairs/mouse_riddle.h"
#include "game/worlds/yng/yng_area.h"

namespace FldStg::Yng::Stairs {

namespace {

constexpr Idlers::Idler kMice[] = {
    {scn_03_28_yng_stp_prf_03_28_obj_mou_pap_ani_1f, ani0328objmoupapaniidl},
    {scn_03_28_yng_stp_prf_03_28_obj_mou_mom_ani_1f, ani0328objmoumomaniidl},
    {scn_03_28_yng_stp_prf_03_28_obj_mou_kid_ani_1f, ani0328objmoukidaniidl},
    {scn_03_28_yng_stp_prf_03_28_obj_mou_pap_ani_2f, ani0328objmoupapaniidl},
    {scn_03_28_yng_stp_prf_03_28_obj_mou_mom_ani_2f, ani0328objmoumomaniidl},
    {scn_03_28_yng_stp_prf_03_28_obj_mou_kid_ani_2f, ani0328objmoukidaniidl},
    {scn_03_28_yng_stp_prf_03_28_obj_mou_pap_ani_3f, ani0328objmoupapaniidl},
    {scn_03_28_yng_stp_prf_03_28_obj_mou_mom_ani_3f, ani0328objmoumomaniidl},
    {scn_03_28_yng_stp_prf_03_28_obj_mou_kid_ani_3f, ani0328objmoukidaniidl},
};

// The close-up gives her the camera.
class FSCW_GimickCameraCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickCameraCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_28_yng_stp_prf_03_28_act_stp_cam,
                                      .zoomContentID = stYng_17,
                                      .done = Progress()._Stairs.isGetCamera}) {}

private:
    void SetClearObject() override { SetShown(m_zoomClass.targetObjID, false); }
    void ClearZoomEvent() override {
        m_zoomClass.done.Reach();
        SetClearObject();
    }
};

}  // namespace

FldStgFloating_Stairs::FldStgFloating_Stairs(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    m_LoadScnID = scn0328yngstp;
    m_AreaPointParamsList = {
        // The ground floor.
        Way(scn_03_28_yng_stp_prf_03_28_ApStart_Girl_A, scn_03_28_yng_stp_prf_03_28_ApWarp_stp_A, eFloatingID::Paris,
            Point::E),
        Way(scn_03_28_yng_stp_prf_03_28_ApStart_Girl_B, scn_03_28_yng_stp_prf_03_28_ApWarp_stp_B, eFloatingID::Stairs,
            Point::C),
        // Every floor between, down and up: the riddle says where these lead.
        Way(scn_03_28_yng_stp_prf_03_28_ApStart_Girl_B, scn_03_28_yng_stp_prf_03_28_ApWarp_stp_C, eFloatingID::Stairs,
            Point::C),
        Way(scn_03_28_yng_stp_prf_03_28_ApStart_Girl_B, scn_03_28_yng_stp_prf_03_28_ApWarp_stp_D, eFloatingID::Stairs,
            Point::D),
        // The top.
        Way(scn_03_28_yng_stp_prf_03_28_ApStart_Girl_C, scn_03_28_yng_stp_prf_03_28_ApWarp_stp_E, eFloatingID::Paris,
            Point::E),
        Way(scn_03_28_yng_stp_prf_03_28_ApStart_Girl_D, scn_03_28_yng_stp_prf_03_28_ApWarp_stp_F, eFloatingID::Outlook,
            Point::A),
    };
    m_NextFloatingIDs = {eFloatingID::Paris, eFloatingID::Outlook};
    m_ZoomNazotokiList = {stYng_17};
    m_bgPrefID = prf0328bgfield02;
    AddAmbience(snd0328envitk00);
}

void FldStgFloating_Stairs::_LocalSettingBeforeResourceLoad() {
    AddWork<FSCW_GimickCameraCtrl>();
    AddWork<FSCW_GimickStairs>();
    AddWork<Idlers>(Idlers::Setup(std::begin(kMice), std::end(kMice)));
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_4, scn_03_28_yng_stp_prf_03_00_act_cm_tbox);
}

}  // namespace FldStg::Yng::Stairs
