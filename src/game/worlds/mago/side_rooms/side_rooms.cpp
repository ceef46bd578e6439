#include "game/worlds/mago/side_rooms/side_rooms.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "game/works/works.h"
#include "game/worlds/mago/mago_map_control.h"

namespace FldStg::Mago {

namespace {

using namespace kvatRsrc::Names;

// He is here once the bees have driven him out of the living room, and answers a touch with a heart.
class FSCW_GimmickBear final : public TouchGimmick {
public:
    explicit FSCW_GimmickBear(FldStgFloatingControl* area)
        : TouchGimmick(area, {.objId = scn_03_06_mgo_cm2_prf_03_06_obj_bea, .isReUse = true}) {}

private:
    static constexpr ObjectID kHeart = scn_03_06_mgo_cm2_prf_10_00_emo_m_heart_bea;

    Task<> LoadAsync() override {
        ReqAddLoadResource({ani1000emomheart, snd1000seemoheart});
        return {};
    }
    void InitializeSetting() override {
        TouchGimmick::InitializeSetting();
        m_animEmo.SetObject(*ObjectOf(kHeart).FindBelow("spr_10_00_emo_m_heart"));
    }
    void _LocalStartUpSetting() override { object().SetActive(LivingRecord().IsBearExit()); }

    Task<> Perform() override {
        SetShown(kHeart, true);
        PlaySound(snd1000seemoheart);
        co_await Play(&m_animEmo, ani1000emomheart);
        SetShown(kHeart, false);
    }

    AnimClass m_animEmo;
};

}  // namespace

FldStgFloatingCtrl_Ad01::FldStgFloatingCtrl_Ad01(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonMgo(map, row) {
    m_LoadScnID = scn0306mgocm1;
    m_AreaPointParamsList = {
        {scn_03_06_mgo_cm1_prf_03_06_ApStart_Girl_A, scn_03_06_mgo_cm1_prf_03_06_ApStart_Baby_A,
         scn_03_06_mgo_cm1_prf_03_06_ApWarp_cm1_A, eFloatingID::Father, eAreaPointID::C},
    };
}

void FldStgFloatingCtrl_Ad01::_LocalSettingBeforeResourceLoad() {
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_1, scn_03_06_mgo_cm1_prf_03_00_act_cm_tbox);
}

FldStgFloatingCtrl_Ad02::FldStgFloatingCtrl_Ad02(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonMgo(map, row) {
    m_LoadScnID = scn0306mgocm2;
    m_AreaPointParamsList = {
        {scn_03_06_mgo_cm2_prf_03_06_ApStart_Girl_A, scn_03_06_mgo_cm2_prf_03_06_ApStart_Baby_A,
         scn_03_06_mgo_cm2_prf_03_06_ApWarp_cm2_A, eFloatingID::Living, eAreaPointID::A},
    };
}

void FldStgFloatingCtrl_Ad02::_LocalSettingBeforeResourceLoad() {
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_3, scn_03_06_mgo_cm2_prf_03_00_act_cm_tbox);
    AddWork<FSCW_GimmickBear>();
}

}  // namespace FldStg::Mago
