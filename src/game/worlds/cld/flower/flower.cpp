#include "game/worlds/cld/flower/flower.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/works/cats/electric_panel.h"
#include "game/works/cats/magic_circle.h"
#include "game/works/machines/floor_button.h"
#include "game/works/requests/request.h"
#include "game/worlds/cld/cld_works.h"
#include "game/worlds/cld/flower/flower_bed.h"

namespace FldStg::Cld::Flower {

namespace {

constexpr ObjectID kBed = scn_03_27_cld_flo_prf_03_27_act_flo_kdnwht;
constexpr ObjectID kBirdsButton = scn_03_27_cld_flo_prf_03_27_obj_btn_ftr;

class FSCW_GimickElectricCtrl final : public FSCW_GimickElectricCommonCtrl {
public:
    explicit FSCW_GimickElectricCtrl(FldStgFloatingControl* area)
        : FSCW_GimickElectricCommonCtrl(area, {.panelID = scn_03_27_cld_flo_prf_03_27_act_flo_ebox,
                                               .effID = scn_03_27_cld_flo_prf_03_04_eff_panel_kami,
                                               .tlStartPanel = scn_03_27_cld_flo_tl_03_05_que_flo_00_00_ebx_on,
                                               .tlEndPanel = scn_03_27_cld_flo_tl_03_05_que_flo_00_00_ebx_off}) {}

private:
    // The bed keeps the power, also when she doesn't look at it now.
    void ActionUsePanel() override {
        FldStgProgressCtrl_Flower& flower = Progress()._Flower;
        flower.isUsePnael = flower.isUsePnael || flower.flowerState == FlowerState::Off;
    }
};

void MirrorBed() {
    const FlowerState state = Progress()._Flower.flowerState;
    const bool has_grown = state >= FlowerState::GetItem;
    ShowPart(kBed, "light", state >= FlowerState::WaitCan);
    ShowPart(kBed, "sprout", !has_grown);
    ShowPart(kBed, "plant", has_grown);
}

class FSCW_GimickZoomFlowerCtrl final : public MirroredZoom {
public:
    explicit FSCW_GimickZoomFlowerCtrl(FldStgFloatingControl* area) : MirroredZoom(area, {kBed, stCld_6, MirrorBed}) {}

private:
    void ActionTouchPoint() override {
        const bool has_power = dynamic_cast<FldStgFloating_Flower&>(area()).GetIsElectric();
        area().ReqSetParamZoomNazotoki(std::make_shared<ZoomContentFlower::ElectricParam>(has_power));
    }
};

// For a grape it drops its button, and flies off to the feeder in the studio.
class FSCW_GimickBirdCtrl final : public GimickRequest {
public:
    explicit FSCW_GimickBirdCtrl(FldStgFloatingControl* area)
        : GimickRequest(area, {.targetObjectID = scn_03_27_cld_flo_prf_03_27_obj_brd_flo,
                               .eItemIDs = {eItemID::Cld_GRAPE},
                               .clearTlID = scn_03_27_cld_flo_tl_03_27_que_flo_03_02_eat,
                               .done = Progress()._Flower.isEndEvent3}) {}

private:
    void OnRestored() override { SetShown(kBirdsButton, !Progress()._Flower.isGetButton); }
};

}  // namespace

FldStgFloating_Flower::FldStgFloating_Flower(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_SECommonCld(map, row) {
    constexpr ObjectID kStartA = scn_03_27_cld_flo_prf_03_27_ApStart_Girl_A;
    constexpr ObjectID kStartB = scn_03_27_cld_flo_prf_03_27_ApStart_Girl_B;
    constexpr ObjectID kStartC = scn_03_27_cld_flo_prf_03_27_ApStart_Girl_C;
    m_LoadScnID = scn0327cldflo;
    m_AreaPointParamsList = {
        {kStartA, kStartA, scn_03_27_cld_flo_prf_03_27_ApWarp_flo_A, eFloatingID::Photo, eAreaPointID::A},
        {kStartB, kStartB, scn_03_27_cld_flo_prf_03_27_ApWarp_flo_B, eFloatingID::Cook, eAreaPointID::A},
        {kStartC, kStartC, scn_03_27_cld_flo_prf_03_27_ApWarp_flo_C, eFloatingID::Ad1, eAreaPointID::A},
    };
    m_ZoomNazotokiList = {stCld_6};
}

void FldStgFloating_Flower::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Flower& flower = Progress()._Flower;
    _GimickElectricCtrl = AddWork<FSCW_GimickElectricCtrl>();
    AddWork<FSCW_GimickZoomFlowerCtrl>();

    const auto add_pick_up = [&](ObjectID object, eItemID item, bool& is_taken) {
        AddWork<FSCW_CommonGetItem>({.objId = object, .itemId = item, .done = is_taken});
    };
    add_pick_up(scn_03_27_cld_flo_prf_03_27_obj_wcan, eItemID::Cld_WCAN, flower.isGetWcan);
    add_pick_up(scn_03_27_cld_flo_prf_03_27_obj_btf_blu, eItemID::Cld_FLOWER_BLU, flower.isGetFlowerBlu);
    add_pick_up(scn_03_27_cld_flo_prf_03_27_obj_btf_ora, eItemID::Cld_FLOWER_ORA, flower.isGetFlowerOra);
    add_pick_up(scn_03_27_cld_flo_prf_03_27_obj_bee, eItemID::Cld_FLOWER_RED, flower.isGetFlowerRed);

    AddWork<FSCW_GimickBirdCtrl>();
    AddWork<FSCW_CommonGetItem>({.objId = kBirdsButton,
                                 .itemId = eItemID::Cld_BIRD_BTN,
                                 .when = flower.isEndEvent3,
                                 .done = flower.isGetButton});

    const Milestone cat_is_on_box = [box = _GimickElectricCtrl] { return box->GetisElectric(); };
    AddWork<FSCW_CommonMagicCircle2nd>({.objId = scn_03_27_cld_flo_prf_03_27_act_flo_mag_A,
                                        .tlId = scn_03_27_cld_flo_tl_03_05_que_flo_00_00_mag_R,
                                        .catBusy = cat_is_on_box});
    AddWork<FSCW_CommonMagicCircle2nd>({.objId = scn_03_27_cld_flo_prf_03_27_act_flo_mag_B,
                                        .tlId = scn_03_27_cld_flo_tl_03_05_que_flo_00_00_mag_L,
                                        .catBusy = cat_is_on_box});
    AddWork<FSCW_GimickButtonAnimCommonCtrl>({.targetBtnObjID = scn_03_27_cld_flo_prf_03_27_act_flo_swh,
                                              .parentName = "swh_core",
                                              .targetBtnColObjID = scn_03_27_cld_flo_prf_03_27_col_flo_swh,
                                              .targetBtnFloorColObjID = scn_03_27_cld_flo_prf_03_27_col_flo_swh_off,
                                              .targetBtnOnColObjID = scn_03_27_cld_flo_prf_03_27_col_flo_swh_on,
                                              .onAnimID = ani0327actfloswhdown,
                                              .finishTlID = scn_03_27_cld_flo_tl_03_27_que_flo_05_01_switch,
                                              .sound = snd0303seireshlswitch,
                                              .done = flower.isEndEvent5});
}

bool FldStgFloating_Flower::GetIsElectric() const {
    return _GimickElectricCtrl->GetisElectric();
}

}  // namespace FldStg::Cld::Flower
