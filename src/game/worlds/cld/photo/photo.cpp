#include "game/worlds/cld/photo/photo.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/characters/cast/world_people.h"
#include "game/works/cats/moya.h"
#include "game/works/exits/exit_door.h"
#include "game/worlds/cld/cld_works.h"
#include "game/worlds/cld/photo/boy.h"
#include "game/worlds/cld/photo/photo_set.h"

namespace FldStg::Cld::Photo {

namespace {

constexpr ObjectID kFrame = scn_03_27_cld_pho_prf_03_27_act_pho_frame;
constexpr ObjectID kFeeder = scn_03_27_cld_pho_prf_03_27_act_pho_esa_tor;

// Each of the set's places holds a flower of every colour, of which one is shown at most.
constexpr struct {
    eItemID item;
    ObjectID at_place[std::size(kFlowerPlaces)];
} kFlowers[] = {
    {eItemID::Cld_FLOWER_BLU,
     {scn_03_27_cld_pho_prf_03_27_act_pho_flwr_blu_1, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_blu_2,
      scn_03_27_cld_pho_prf_03_27_act_pho_flwr_blu_3, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_blu_4,
      scn_03_27_cld_pho_prf_03_27_act_pho_flwr_blu_5, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_blu_6}},
    {eItemID::Cld_FLOWER_GRE,
     {scn_03_27_cld_pho_prf_03_27_act_pho_flwr_gre_1, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_gre_2,
      scn_03_27_cld_pho_prf_03_27_act_pho_flwr_gre_3, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_gre_4,
      scn_03_27_cld_pho_prf_03_27_act_pho_flwr_gre_5, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_gre_6}},
    {eItemID::Cld_FLOWER_ORA,
     {scn_03_27_cld_pho_prf_03_27_act_pho_flwr_ora_1, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_ora_2,
      scn_03_27_cld_pho_prf_03_27_act_pho_flwr_ora_3, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_ora_4,
      scn_03_27_cld_pho_prf_03_27_act_pho_flwr_ora_5, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_ora_6}},
    {eItemID::Cld_FLOWER_PUR,
     {scn_03_27_cld_pho_prf_03_27_act_pho_flwr_pur_1, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_pur_2,
      scn_03_27_cld_pho_prf_03_27_act_pho_flwr_pur_3, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_pur_4,
      scn_03_27_cld_pho_prf_03_27_act_pho_flwr_pur_5, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_pur_6}},
    {eItemID::Cld_FLOWER_RED,
     {scn_03_27_cld_pho_prf_03_27_act_pho_flwr_red_1, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_red_2,
      scn_03_27_cld_pho_prf_03_27_act_pho_flwr_red_3, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_red_4,
      scn_03_27_cld_pho_prf_03_27_act_pho_flwr_red_5, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_red_6}},
    {eItemID::Cld_FLOWER_WHI,
     {scn_03_27_cld_pho_prf_03_27_act_pho_flwr_whi_1, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_whi_2,
      scn_03_27_cld_pho_prf_03_27_act_pho_flwr_whi_3, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_whi_4,
      scn_03_27_cld_pho_prf_03_27_act_pho_flwr_whi_5, scn_03_27_cld_pho_prf_03_27_act_pho_flwr_whi_6}},
};

void MirrorPhotoSet() {
    const FldStgProgressCtrl_Photo& photo = Progress()._Photo;
    FldStgCtrlWork::SetShown(scn_03_27_cld_pho_prf_03_27_act_pho_cake, photo.isSetCake);
    FldStgCtrlWork::SetShown(scn_03_27_cld_pho_prf_03_27_act_pho_grmp_B, photo.isSetParts);
    FldStgCtrlWork::SetShown(scn_03_27_cld_pho_prf_03_27_act_pho_rec, photo.isSetRecord);
    FldStgCtrlWork::SetShown(scn_03_27_cld_pho_prf_03_27_act_pho_handle, photo.isSetHandle);
    FldStgCtrlWork::SetShown(scn_03_27_cld_pho_prf_03_27_eff_onpu, photo.takePicState > TakePictureState::Default);
    if (!photo.isPicNoFirstOpen) {
        return;  // the flowers stand as the scene has them
    }
    for (const auto& [item, at_place] : kFlowers) {
        for (std::size_t place = 0; place < std::size(kFlowerPlaces); ++place) {
            FldStgCtrlWork::SetShownIfThere(at_place[place], photo.*kFlowerPlaces[place] == item);
        }
    }
}

// The curtain before the set. Once that is as he wished, the boy smiles.
class FSCW_GimickZoomTakePictureCtrl final : public MirroredZoom {
public:
    explicit FSCW_GimickZoomTakePictureCtrl(FldStgFloatingControl* area)
        : MirroredZoom(area, {scn_03_27_cld_pho_prf_03_27_act_pho_curtain, stCld_4, MirrorPhotoSet}) {}

private:
    void _LocalStartUpSetting() override { LetBoySmile(); }
    void CloseZoomEvent() override {
        MirroredZoom::CloseZoomEvent();
        LetBoySmile();
    }

    void LetBoySmile() const {
        if (Progress()._Photo.takePicState >= TakePictureState::Clear) {
            BoyOf(*this).ReqOrderIdleMotion(scr_CharaHmnCldControl::eAcpHumanCldID::Smile, true);
        }
    }
};

// The feeder, its dish, and the bird that comes over from the garden.
class FSCW_GimickZoomBirdCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickZoomBirdCtrl(FldStgFloatingControl* area) : GimickZoomCommonCtrl(area, {kFeeder, stCld_1}) {}

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource(ani0327actpholidopenidl);
        return {};
    }
    void Initialize() override { _lid.SetObject(ObjectOf(scn_03_27_cld_pho_prf_03_27_act_pho_lid)); }
    void _LocalStartUpSetting() override { ObjectUpdate(); }
    void CloseZoomEvent() override { ObjectUpdate(); }

    void ObjectUpdate() {
        const BirdState state = Progress()._Photo.birdState;
        const bool is_on_dish = state > BirdState::Bikkuri;
        const bool is_solved = state > BirdState::FeedMove;
        const bool has_button = Progress()._Photo.isSetButton;
        ShowPart(kFeeder, "board_with_hole", !has_button);
        ShowPart(kFeeder, "board_whole", has_button && !is_solved);
        ShowPart(kFeeder, "board_solved", is_solved);
        SetShown(scn_03_27_cld_pho_prf_03_27_obj_brd_pho_L, is_on_dish);
        SetShown(scn_03_27_cld_pho_prf_03_27_obj_brd_pho_R, !is_on_dish && Progress()._Flower.isEndEvent3);
        SetShown(scn_03_27_cld_pho_prf_03_27_obj_esa, state > BirdState::BirdMove);
        SetShown(scn_03_27_cld_pho_prf_03_27_act_pho_grmp_A, state != BirdState::Finish);

        const float height = is_solved ? -0.05f : state == BirdState::BirdWait ? 0.25f : 0.5f;
        engine::SceneObject* dish = ObjectOf(scn_03_27_cld_pho_prf_03_27_act_pho_esa).FindBelow("esazara_con");
        dish->transform().SetLocalPosition({0.0f, height, 0.0f});
        if (is_solved) {
            _lid.ShowEnd(ani0327actpholidopenidl);
        }
    }

    AnimClass _lid;
};

}  // namespace

FldStgFloating_Photo::FldStgFloating_Photo(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_SECommonCld(map, row) {
    constexpr ObjectID kStartA = scn_03_27_cld_pho_prf_03_27_ApStart_Girl_A;
    constexpr ObjectID kFromHall = scn_03_27_cld_pho_prf_FieldObjectMapStartPoint;
    m_LoadScnID = scn0327cldpho;
    m_AreaPointParamsList = {
        {kStartA, kStartA, scn_03_27_cld_pho_prf_03_27_ApWarp_pho_A, eFloatingID::Flower, eAreaPointID::A},
        {kFromHall, kFromHall},
    };
    m_NextFloatingIDs = {eFloatingID::Entrance, eFloatingID::Flower};
    m_ZoomNazotokiList = {stCld_1, stCld_3, stCld_4, stCld_Door};
}

void FldStgFloating_Photo::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Photo& photo = Progress()._Photo;
    AddWork<FSCW_CommonFirstInEvent>({.tlId = scn_03_27_cld_pho_tl_03_27_que_pho_01_01_event,
                                      .popup = PopupKind::STAGE7_START,
                                      .done = {photo.stageState, StageState::FirstEventEnd}});
    AddWork<GimickMoyaEatCtrl_2ndCommon>({.targetObjectId = scn_03_27_cld_pho_prf_03_27_obj_moy_pho,
                                          .moyaTl = scn_03_27_cld_pho_tl_03_27_que_pho_04_02_moya,
                                          .done = photo.isMoyaEat});
    AddWork<GimickZoomCommonCtrl>({scn_03_27_cld_pho_prf_03_27_act_pho_crs, stCld_3});
    AddWork<FSCW_GimickZoomTakePictureCtrl>();
    AddWork<FSCW_EventExitPicFrameCommonCtrl>({.prfDoor = kFrame,
                                               .tlExitDoor = scn_03_27_cld_pho_tl_03_27_que_pho_08_02_warp,
                                               .progress = &Progress()._Door,
                                               .done = photo.isEscape});
    AddWork<FSCW_GimickPicFrameCommonCtrl>({.prfDoor = kFrame,
                                            .zoomContentDoor = stCld_Door,
                                            .tlDoorOpen = scn_03_27_cld_pho_tl_03_27_que_pho_08_01_dooropen,
                                            .progress = &Progress()._Door});
    AddWork<ItemChanger>({.objId = scn_03_27_cld_pho_prf_03_27_act_pho_fun,
                          .takes = eItemID::Cld_WCAN,
                          .gives = eItemID::Cld_WCAN_WATER,
                          .sound = snd0327sewcanfillup,
                          .otherwise = ItemChanger::Otherwise::Peeks,
                          .done = photo.isGetWaterCan});
    AddWork<FSCW_GimickCameraCtrl>();
    AddWork<FSCW_GimickChildCtrl>();
    AddWork<FSCW_GimickZoomBirdCtrl>();
}

void FldStgFloating_Photo::_LocalLoadedAfterSetting() {
    _ChrCldCtrl = scr_CharaHmnCldControl::HierTemplateInitSetting(scn_03_27_cld_pho_prf_10_10_chr_gf0);
    RegistHumanControlTemplate(_ChrCldCtrl.get(), true);
}

scr_CharaHmnCldControl& FldStgFloating_Photo::boy() const {
    return *_ChrCldCtrl;
}

}  // namespace FldStg::Cld::Photo
