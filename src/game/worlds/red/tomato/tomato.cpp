#include "game/worlds/red/tomato/tomato.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/save/stages/red_stage_data.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/worlds/red/common/red_works.h"
#include "game/worlds/red/red_map_control.h"
#include "game/worlds/red/tomato/carriage.h"
#include "game/worlds/red/tomato/weighing_scale.h"

namespace FldStg::Red::Tomato {

namespace {

using namespace kvatRsrc::Names;
using Record = FldStgProgressCtrl_Tomato;

// The outer gate: the loose red tomato belongs on the stand where the apple is.
class FSCW_GimickEntranceCtrl final : public CarriageWork {
public:
    using CarriageWork::CarriageWork;

private:
    static constexpr TimelineID kGateOpens = scn_03_02_red_tmt_tl_03_02_que_tmt_02_08_gate_open;
    static constexpr ObjectID kWall = scn_03_02_red_tmt_prf_03_02_col_tmt_post_1;

    Stand& stand() const { return carriage().At(Place::Entrance); }
    Carried& tomato() const { return carriage().The(Fruit::LooseRed); }

    void InitializeSetting() override {
        if (!Garden().IsGate1stOpen()) {
            return ResetObject();
        }
        if (!Garden().IsSetApple()) {
            carriage().Drop(Fruit::Apple, Place::Entrance);
        }
        carriage().Force(Fruit::LooseRed, Place::Entrance);
        stand().Lock();
        Restore(kGateOpens);
        SetShown(kWall, false);
    }

    void _LocalStartUpSetting() override { stand().CheckIsPut(); }

    void _ReqActiveRelease() override {
        carriage().Store(Place::Entrance);
        if (!Garden().IsGate1stOpen()) {
            ResetObject();
        }
    }

    void ResetObject() const {
        const bool has_tomato = carriage().StoredAt(Place::Entrance) == Fruit::LooseRed;
        if (!Garden().IsSetApple()) {
            has_tomato ? carriage().Drop(Fruit::Apple, Place::Entrance)
                       : carriage().Force(Fruit::Apple, Place::Entrance);
            carriage().The(Fruit::Apple).m_isPickUp1st = false;
        }
        has_tomato ? carriage().Force(Fruit::LooseRed, Place::Entrance) : tomato().Reset();
    }

    void ControlUpdate() override {
        if (Garden().IsGate1stOpen()) {
            return;
        }
        stand().ClickWhenUsed();
        if (stand().Held() == &tomato()) {
            RunEvent(&FSCW_GimickEntranceCtrl::OpenGate);
        }
    }

    Task<> OpenGate() {
        stand().Lock();
        co_await Play(kGateOpens);
        SetShown(kWall, false);
        Garden().m_stateGate = Record::eSTATE_GATE::Gate1stOpen;
    }
};

// The apple rides down the slide, and the view follows it into the Apple area, which hands it back.
class FSCW_GimickCanCtrl final : public CarriageWork {
public:
    using CarriageWork::CarriageWork;

private:
    static constexpr TimelineID kAppleLeaves = scn_03_02_red_tmt_tl_03_02_que_tmt_05_01_moveapple;
    static constexpr TimelineID kAfterwards = scn_03_02_red_tmt_tl_03_02_que_tmt_05_02_moveapple_aft;

    void InitializeSetting() override {
        if (Garden().IsMoveApple()) {
            Restore(kAppleLeaves);
            Restore(kAfterwards, kAppleLeaves);
            carriage().At(Place::Can).Lock();
        }
    }

    void ControlUpdate() override {
        if (carriage().At(Place::Can).CheckIsPut()) {
            RunEvent(&FSCW_GimickCanCtrl::SendApple);
        }
    }

    Task<> SendApple() {
        carriage().At(Place::Can).Lock();
        co_await Play(kAppleLeaves);
        co_await LookAtAppleArea();
        Garden().m_stateApple = Record::eSTATE_APPLE::SetApple;
        while (!Progress()._Apple.IsSetApple()) {
            co_await NextUpdate();
        }
        co_await Play(kAfterwards);
        Garden().m_stateApple = Record::eSTATE_APPLE::Solved;
    }

    // Its scene may have to be loaded first.
    Task<> LookAtAppleArea() {
        map().ReqSubFloating(eFloatingID::Apple);
        const FldStgFloatingControl& other = map().GetFldStgFloatingControl(eFloatingID::Apple);
        while (map().ShownArea() != &other) {
            co_await NextUpdate();
        }
        map().m_FldStgCamViewCtrl->_SetFldStgExtTargetObject(other.m_MapRootObject());
        map().m_FldStgCamViewCtrl->ReqChangeCamCtrlMode(FldStgCameraViewControl::eCamCtrlMODE::FldStgTargetQV_ex);
    }
};

}  // namespace

FldStgFloatingCtrl_Tomato::FldStgFloatingCtrl_Tomato(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonRed(map, row) {
    m_LoadScnID = scn0302redtmt;
    m_AreaPointParamsList = {
        {scn_03_02_red_tmt_prf_03_02_tmt_ApStart_Girl_A, scn_03_02_red_tmt_prf_03_02_tmt_ApStart_Cat_A,
         scn_03_02_red_tmt_prf_03_02_tmt_ApWarp_A, eFloatingID::Bread, eAreaPointID::B},
        {scn_03_02_red_tmt_prf_03_02_tmt_ApStart_Girl_B, scn_03_02_red_tmt_prf_03_02_tmt_ApStart_Cat_B,
         scn_03_02_red_tmt_prf_03_02_tmt_ApWarp_B, eFloatingID::Apple, eAreaPointID::A},
    };
}

void FldStgFloatingCtrl_Tomato::_LocalSettingBeforeResourceLoad() {
    ReqAddLoadResource({snd0302setmthkrswitch, snd0302setmthkrset});
    auto* carriage = AddWork<FSCW_TomatoCarrigeObjCtrl>();
    AddWork<FSCW_GimickEntranceCtrl>(carriage);
    AddWork<FSCW_GimickCanCtrl>(carriage);
    AddWork<FSCW_GimickWeighingCtrl>(carriage);

    const Milestone is_sorted{Garden().m_stateGate, Record::eSTATE_GATE::Solved};
    const Milestone has_piece{Garden().m_stateBox, Record::eSTATE_BOX::Solved};
    AddWork<FSCW_GimickFoodBoxCommonCtrl>({.boxObjID = scn_03_02_red_tmt_prf_03_02_que_sbox,
                                           .itemObjID = scn_03_02_red_tmt_prf_03_02_que_sbox_item,
                                           .tlID = scn_03_02_red_tmt_tl_03_02_que_tmt_02_07_box_open,
                                           .itemID = eItemID::Red_PIECE_A,
                                           .when = is_sorted,
                                           .opened = {Garden().m_stateBox, Record::eSTATE_BOX::BoxOpen},
                                           .taken = has_piece});
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_02_red_tmt_prf_03_02_obj_tmt_pot,
                                 .itemId = eItemID::Red_TOMATO,
                                 .isGetDelete = false,
                                 .when = is_sorted,
                                 .done = Garden().m_isGetTomato});
    AddWork<GimickMoyaEatCtrl_Common>({.targetObjectId = scn_03_02_red_tmt_prf_03_02_obj_moy_tmt,
                                       .moyaTl = scn_03_02_red_tmt_tl_03_02_que_tmt_04_01_moya,
                                       .done = Garden().m_isEatMoya});
    AddWork<FSCW_GimmickGuide>({.guide = scn_03_02_red_tmt_prf_03_02_obj_com_mouG_tmt, .from = has_piece, .until = [] {
                                    return Progress()._Cheese.IsMoveBoard();
                                }});
}

}  // namespace FldStg::Red::Tomato
