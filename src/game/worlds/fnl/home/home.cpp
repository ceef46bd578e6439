#include "game/worlds/fnl/home/home.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "engine/ui/graphic.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/cast/world_people.h"
#include "game/works/base/gimmick.h"
#include "game/works/everyday/idlers.h"
#include "game/worlds/fnl/common/area.h"
#include "game/worlds/fnl/home/album_events.h"
#include "game/worlds/fnl/home/paper_heap.h"

namespace FldStg::Fnl::Home {

namespace {

constexpr ObjectID kAliensWall = scn_03_31_fnl_hom_prf_03_31_col_hom_I_wallOut;
constexpr ObjectID kRaftsWall = scn_03_31_fnl_hom_prf_03_31_col_hom_ikada_wallOut;
constexpr TimelineID kRaftIsBuilt = scn_03_31_fnl_hom_tl_03_31_que_hom_11_01_wbl_ikd;

FldStgProgressCtrl_Home& Record() {
    return Progress()._Home;
}

// The alien has landed in the way to the rails. Taking the bell that it leaves clears the way, and so does the next
// set-up of the area.
class FSCW_GimickGetYelBellCtrl final : public FSCW_CommonGetItem {
public:
    explicit FSCW_GimickGetYelBellCtrl(FldStgFloatingControl* area)
        : FSCW_CommonGetItem(area, {.objId = scn_03_31_fnl_hom_prf_03_31_obj_bell_yel,
                                    .itemId = eItemID::Yel_BELL,
                                    .done = Record().isGetYelBell}) {}

private:
    void InitializeSetting() override {
        FSCW_CommonGetItem::InitializeSetting();
        if (Record().isEvent10) {
            SetShown(kAliensWall, false);
        }
    }

    void SetClear() override {
        FSCW_CommonGetItem::SetClear();
        SetShown(kAliensWall, false);
    }
};

// She takes the light blue bell from the raft, and it drifts off with her.
class FSCW_GimickEvent12Ctrl final : public TouchGimmick {
public:
    explicit FSCW_GimickEvent12Ctrl(FldStgFloatingControl* area)
        : TouchGimmick(area, {.objId = scn_03_31_fnl_hom_prf_03_31_obj_bell_wbl, .done = Record().isEvent12}) {}

private:
    static constexpr TimelineID kRaftLeaves = scn_03_31_fnl_hom_tl_03_31_que_hom_12_01_raft_0;

    void ShowAsDone() override {
        object().SetActive(false);
        Restore(kRaftLeaves, kRaftIsBuilt);
    }

    void _LocalStartUpSetting() override {
        ObjectOf(scn_03_31_fnl_hom_prf_10_00_com_pnl_fade).Get<engine::ui::Image>()->color.a = 0.0f;
    }

    Task<> Perform() override {
        co_await TakeItem(eItemID::Wbl_BELL, &object());
        co_await PlayInPlace(kRaftLeaves);
        LeaveFor({.area = Area::River, .is_without_banner = true, .is_dark_already = true});
    }
};

// The plank for the short way to the river.
class FSCW_GimickBridgeCtrl final : public TouchGimmick {
public:
    explicit FSCW_GimickBridgeCtrl(FldStgFloatingControl* area)
        : TouchGimmick(area, {.objId = scn_03_31_fnl_hom_prf_03_31_act_hom_hasi_off, .done = Record().isBuildBridge}) {}

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource(snd0304sebokopen);
        return {};
    }

    void ShowAsDone() override {
        SetShown(scn_03_31_fnl_hom_prf_03_31_act_hom_hasi_on, true);
        SetShown(scn_03_31_fnl_hom_prf_03_31_col_hom_hasi_floor, true);
        SetShown(scn_03_31_fnl_hom_prf_03_31_col_hom_hasi_wallOut, false);
        object().SetActive(false);
    }

    Task<> Perform() override {
        PlaySound(snd0304sebokopen);
        ShowAsDone();
        return {};
    }
};

// With the key a gate appears, through which she goes to its lock.
class FSCW_GetKeyCCtrl final : public TouchGimmick {
public:
    explicit FSCW_GetKeyCCtrl(FldStgFloatingControl* area)
        : TouchGimmick(area, {.objId = scn_03_31_fnl_hom_prf_03_31_obj_key_C,
                              .when = Record().isEvent15A,
                              .done = Record().isEvent15B}) {}

private:
    static constexpr TimelineID kGateAppears = scn_03_31_fnl_hom_tl_03_31_que_hom_15_02_catgate_app;

    void ShowAsDone() override { Restore(kGateAppears); }

    // The full album's timeline, restored, brings it out again.
    void _LocalStartUpSetting() override {
        if (m_isFinish()) {
            object().SetActive(false);
        }
    }

    Task<> Perform() override {
        co_await TakeItem(eItemID::Fnl_KeyC, &object());
        co_await PlayInPlace(kGateAppears);
        AsFnl(map()).AlbumBgmChange();
        LeaveFor({.area = Area::AlbumC, .is_dark_already = true});
    }
};

// That gate, on later visits.
class FSCW_GimickGateCtrl final : public TouchGimmick {
public:
    explicit FSCW_GimickGateCtrl(FldStgFloatingControl* area)
        : TouchGimmick(
              area,
              {.objId = scn_03_31_fnl_hom_prf_03_31_act_hom_catgate, .isReUse = true, .when = Record().isEvent15B}) {}

private:
    void _LocalStartUpSetting() override {
        if (Record().isEvent15B) {
            object().SetActive(true);
        }
    }

    Task<> Perform() override {
        co_await FadeOut();
        co_await Wait(1.0f);
        AsFnl(map()).AlbumBgmChange();
        LeaveFor({.area = Area::AlbumC, .is_dark_already = true});
    }
};

}  // namespace

FldStgFloating_Home::FldStgFloating_Home(FldStgMapControl* map, const FloatingLIST_I& row)
    : CatArea(map, row, Missed::BlueCat) {
    m_LoadScnID = scn0331fnlhom;
    m_AreaPointParamsList = {
        Way(scn_03_31_fnl_hom_prf_03_31_ApStart_Girl_A, scn_03_31_fnl_hom_prf_03_31_ApWarp_hom_A, Area::AlbumB,
            Point::A),
        Way(scn_03_31_fnl_hom_prf_03_31_ApStart_Girl_B, scn_03_31_fnl_hom_prf_03_31_ApWarp_hom_B, Area::River,
            Point::C),
        Way(scn_03_31_fnl_hom_prf_03_31_ApStart_Girl_C, scn_03_31_fnl_hom_prf_03_31_ApWarp_hom_C, Area::RailCar,
            Point::D),
        Way(scn_03_31_fnl_hom_prf_03_31_ApStart_Girl_D, scn_03_31_fnl_hom_prf_03_31_ApWarp_hom_D, Area::RailCar,
            Point::B),
    };
    m_ZoomNazotokiList = {stFnl_6, stFnl_7, stFnl_8, stFnl_9};
    AddAmbience(snd0303envire00);
}

bool FldStgFloating_Home::GetIsUseCat() {
    return m_sonar->isOn();
}

void FldStgFloating_Home::_LocalSettingBeforeResourceLoad() {
    m_sonar = AddWork<FSCW_GimickSonar>();
    AddWork<FSCW_GimickAlbum>(m_grandfather);
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_31_fnl_hom_prf_03_31_act_hom_panel,
                                   .zoomContentID = stFnl_7,
                                   .solved = Record().isClearCatBell});
    AddWork<Opening<FSCW_CommonPlayTimeline, kRaftsWall>>(
        {.objId = scn_03_31_fnl_hom_prf_03_31_act_hom_ikada, .tlId = kRaftIsBuilt, .done = Record().isEvent11});
    AddWork<FSCW_GimickEvent12Ctrl>();
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_31_fnl_hom_prf_03_31_act_hom_gate,
                                   .zoomContentID = stFnl_6,
                                   .clearTL = scn_03_31_fnl_hom_tl_03_31_que_hom_18_04_gate_opn,
                                   .done = Record().isClearFence});
    AddWork<GimickZoomCommonCtrl>({scn_03_31_fnl_hom_prf_03_31_act_hom_house, stFnl_8});
    AddWork<FSCW_GimickRopeCtrl>(m_sonar.get());
    AddWork<FSCW_GimickUseRopeCtrl>(m_sonar.get());
    AddMagicCircle(scn_03_31_fnl_hom_prf_03_05_act_mag_B_0, scn_03_31_fnl_hom_tl_03_31_que_hom_00_00_mag_B_R);
    AddMagicCircle(scn_03_31_fnl_hom_prf_03_05_act_mag_B_1, scn_03_31_fnl_hom_tl_03_31_que_hom_00_00_mag_B_L);
    AddMagicCircle(scn_03_31_fnl_hom_prf_03_05_act_mag_C_0, scn_03_31_fnl_hom_tl_03_31_que_hom_00_00_mag_C_L);
    AddMagicCircle(scn_03_31_fnl_hom_prf_03_05_act_mag_C_1, scn_03_31_fnl_hom_tl_03_31_que_hom_00_00_mag_C_R);

    AddWork<FSCW_CommonPlayTimeline>({.objId = scn_03_31_fnl_hom_prf_03_31_obj_ali_hom,
                                      .tlId = scn_03_31_fnl_hom_tl_03_31_que_hom_10_01_yel_ali,
                                      .done = Record().isEvent10});
    AddWork<FSCW_GimickGetYelBellCtrl>();
    AddWork<FSCW_GimickBridgeCtrl>();
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_31_fnl_hom_prf_03_31_obj_emb_A,
                                 .itemId = eItemID::Fnl_EmblemA,
                                 .done = Record().isGetEmblemA});
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_31_fnl_hom_prf_03_31_obj_emb_B,
                                 .itemId = eItemID::Fnl_EmblemB,
                                 .done = Record().isGetEmblemB});
    AddWork<FSCW_GetKeyCCtrl>();
    AddWork<FSCW_GimickGateCtrl>();
    AddWork<Idlers>({{scn_03_31_fnl_hom_prf_03_31_obj_dol_yel_ani, ani0331objdolyelaniidl},
                     {scn_03_31_fnl_hom_prf_03_31_obj_dol_wbl_ani, ani0331objdolwblaniidl},
                     {scn_03_31_fnl_hom_prf_03_31_obj_dol_mgo_ani, ani0331objdolmgoaniidl}});
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_2, scn_03_31_fnl_hom_prf_03_00_act_cm_tbox_0);
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_3, scn_03_31_fnl_hom_prf_03_00_act_cm_tbox_1);
}

void FldStgFloating_Home::_LocalLoadedAfterSetting() {
    _ChrAliCtrl = scr_CharaAlianControl::HierTemplateInitSetting(scn_03_31_fnl_hom_prf_10_10_chr_ali);
    RegistHumanControlTemplate(_ChrAliCtrl.get(), false);
    m_grandfather.SetUp(*this, scn_03_31_fnl_hom_prf_10_10_chr_gf3, Grandfather::Icon::No);
}

void FldStgFloating_Home::_LocalStartUpSetting() {
    const FldStgProgressCtrl_Home& home = Record();
    _ChrAliCtrl->ReqOrderIdleMotion(scr_CharaAlianControl::eAcpAlianID::IdleFnl, true);
    m_grandfather.Show(home.isEvent13 && !home.isEvent15B);

    // The raft is there only between its building and its ride.
    FldStgCtrlWork::SetShown(kRaftsWall, !home.isEvent11 || home.isEvent12);
}

}  // namespace FldStg::Fnl::Home
