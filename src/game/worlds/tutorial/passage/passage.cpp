#include "game/worlds/tutorial/passage/passage.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "game/save/stages/ads_box_save_data.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/worlds/tutorial/lessons/lesson.h"

namespace FldStg::Tutrial::_03 {

namespace {

using namespace kvatRsrc::Names;

class FSCW_GimmickAdsBoxTutrial final : public Lesson {
public:
    FSCW_GimmickAdsBoxTutrial(FldStgFloatingControl* area, AdsBoxFldStgCtrlWork* box)
        : Lesson(area, {kIcon}), m_box(box) {}

private:
    static constexpr Guide kIcon{prf0310coltut10cmbox, spr0310msk10cmbox, prf0310tut10cmbox};

    // The box stays open when the world is played anew.
    bool IsLearnt() const override { return Progress()._03.IsAdsBoxOpen() || StageRecord().GiftBoxes()->GetIsOpen(0); }

    Task<> Teach() override {
        co_await WaitForEvent();
        co_await HaveIconTapped(kIcon, m_box->m_adsBox());
        Reach(Step::_10_AdsBox);
        Progress()._03.m_isAdsBoxOpen = true;
    }

    engine::Ref<AdsBoxFldStgCtrlWork> m_box;
};

}  // namespace

FldStgFloatingCtrl_03::FldStgFloatingCtrl_03(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonTut(map, row) {
    m_LoadScnID = scn0310tuttu3;
    m_AreaPointParamsList = {
        {scn_03_10_tut_tu3_prf_03_10_ApStart_Girl_A, scn_03_10_tut_tu3_prf_03_10_ApStart_Girl_A,
         scn_03_10_tut_tu3_prf_03_10_ApWarp_tu3_A, eFloatingID::_02, eAreaPointID::B},
        {scn_03_10_tut_tu3_prf_03_10_ApStart_Girl_B, scn_03_10_tut_tu3_prf_03_10_ApStart_Girl_B,
         scn_03_10_tut_tu3_prf_03_10_ApWarp_tu3_B, eFloatingID::_04, eAreaPointID::A},
    };
}

void FldStgFloatingCtrl_03::_LocalSettingBeforeResourceLoad() {
    AddWork<FSCW_GimmickAdsBoxTutrial>(
        AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_1, scn_03_10_tut_tu3_prf_03_00_act_cm_tbox));
}

}  // namespace FldStg::Tutrial::_03
