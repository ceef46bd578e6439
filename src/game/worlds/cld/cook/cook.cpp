#include "game/worlds/cld/cook/cook.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/works/cats/moya.h"
#include "game/worlds/cld/cld_works.h"

namespace FldStg::Cld::Cook {

namespace {

constexpr ObjectID kSliderBox = scn_03_27_cld_cok_prf_03_27_que_sbox;
constexpr ObjectID kCandleStand = scn_03_27_cld_cok_prf_03_27_act_cok_candl_A;

// The lid goes up when the close-up is solved.
class FSCW_GimickZoomBoxCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickZoomBoxCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = kSliderBox,
                                      .zoomContentID = stCld_7,
                                      .done = {Progress()._Cook.m_boxState, BoxState::Finish}}) {}

    bool IsOpen() { return CheckClear() && m_CtrlStatus() != eCtrlSTATUS::Zoom && m_boxAnim.HasEnded(); }

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource({ani0302quesboxactopen, ani0302quesboxactopenidl, snd0306seswgopen});
        return {};
    }
    void Initialize() override {
        m_boxAnim.SetObject(ObjectOf(kSliderBox));
        if (CheckClear()) {
            m_boxAnim.ShowEnd(ani0302quesboxactopenidl);
        }
        ShowFront();
    }
    void CloseZoomEvent() override { ShowFront(); }
    void ClearZoomEvent() override {
        ShowFront();
        PlaySound(snd0306seswgopen);
        m_boxAnim.Play(ani0302quesboxactopen);
    }

    static void ShowFront() {
        const BoxState state = Progress()._Cook.m_boxState;
        ShowPart(kSliderBox, "front", state == BoxState::NoSetButton);
        ShowPart(kSliderBox, "front_whole", state == BoxState::SetButton);
        ShowPart(kSliderBox, "front_solved", state == BoxState::Finish);
    }

    AnimClass m_boxAnim;
};

void MirrorCandleStand() {
    constexpr struct {
        std::string_view look;
        CandleState from, to;
    } kLooks[] = {
        {"cok_candle_1", CandleState::GetStick, CandleState::GetStick},
        {"cok_candle_3", CandleState::PutParts, CandleState::CandleSet},
        {"cok_candle_4", CandleState::AllCandleSet, CandleState::AllIgnition},
        {"cok_candle_2", CandleState::Finish, CandleState::Finish},
    };
    const FldStgProgressCtrl_Cook& cook = Progress()._Cook;
    const CandleState state = cook.m_candleState;
    for (const auto& [look, from, to] : kLooks) {
        engine::SceneObject* part = FldStgCtrlWork::ObjectOf(kCandleStand).FindBelow(look);
        if (part == nullptr) {
            throw std::logic_error("The candle stand lacks " + std::string(look));
        }
        part->SetActive(state >= from && state <= to);
    }
    const bool has_burnt_down = state == CandleState::Finish;  // that look has its own flames
    ShowPart(kCandleStand, "cup", state == CandleState::CandleSet);
    ShowPart(kCandleStand, "bell", state >= CandleState::AllCandleSet && !cook.isGetYelBell);
    ShowPart(kCandleStand, "flame_L", cook.isSetFire_L && !has_burnt_down);
    ShowPart(kCandleStand, "flame_C", cook.isSetFire_C && !has_burnt_down);
    ShowPart(kCandleStand, "flame_R", cook.isSetFire_R && !has_burnt_down);
}

void MirrorCake() {
    const TableAState state = Progress()._Cook.m_tableAstate;
    FldStgCtrlWork::SetShown(scn_03_27_cld_cok_prf_03_27_act_cok_lid, state < TableAState::UseDriver);
    FldStgCtrlWork::SetShown(scn_03_27_cld_cok_prf_03_27_act_cok_cake, state < TableAState::GetCake);
    ShowPart(scn_03_27_cld_cok_prf_03_27_act_cok_table_A, "piece", state == TableAState::GetCake);
}

void MirrorBottle() {
    const TableBState state = Progress()._Cook.m_tableBstate;
    if (state == TableBState::Finish) {  // until it is poured it is left as the scene has it
        FldStgCtrlWork::SetShown(scn_03_27_cld_cok_prf_03_27_act_cok_juice, true);
    }
    ShowPart(scn_03_27_cld_cok_prf_03_27_act_cok_juice_btl, "cap", state < TableBState::OpenBottle);
}

}  // namespace

FldStgFloating_Cook::FldStgFloating_Cook(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_SECommonCld(map, row) {
    constexpr ObjectID kStartA = scn_03_27_cld_cok_prf_03_27_ApStart_Girl_A;
    constexpr ObjectID kStartB = scn_03_27_cld_cok_prf_03_27_ApStart_Girl_B;
    m_LoadScnID = scn0327cldcok;
    m_AreaPointParamsList = {
        {kStartA, kStartA, scn_03_27_cld_cok_prf_03_27_ApWarp_cok_A, eFloatingID::Flower, eAreaPointID::B},
        {kStartB, kStartB, scn_03_27_cld_cok_prf_03_27_ApWarp_cok_B, eFloatingID::Ad2, eAreaPointID::A},
    };
    m_ZoomNazotokiList = {stCld_7, stCld_8, stCld_9, stCld_10};
}

void FldStgFloating_Cook::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Cook& cook = Progress()._Cook;
    const engine::Ref<FSCW_GimickZoomBoxCtrl> box = AddWork<FSCW_GimickZoomBoxCtrl>();
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_27_cld_cok_prf_03_27_que_sbox_item,
                                 .itemId = eItemID::Cld_DRIVER,
                                 .when = [box] { return box->IsOpen(); },
                                 .done = cook.isGetDriver});
    AddWork<MirroredZoom>({kCandleStand, stCld_8, MirrorCandleStand});
    AddWork<CatAnnouncement>({.popup = PopupKind::CAT_YERROW, .when = cook.isGetYelBell});
    AddWork<MirroredZoom>({scn_03_27_cld_cok_prf_03_27_act_cok_table_A, stCld_9, MirrorCake});
    AddWork<MirroredZoom>({scn_03_27_cld_cok_prf_03_27_act_cok_juice_btl, stCld_10, MirrorBottle});
    AddWork<GimickMoyaEatCtrl_2ndCommon>({.targetObjectId = scn_03_27_cld_cok_prf_03_27_obj_moy_cok,
                                          .moyaTl = scn_03_27_cld_cok_tl_03_27_que_cok_04_03_moya,
                                          .done = cook.isMoyaEat});
    AddWork<FSCW_CommonGetItem>(
        {.objId = scn_03_27_cld_cok_prf_03_27_act_cok_grape, .itemId = eItemID::Cld_GRAPE, .done = cook.isGetGrape});
    AddWork<ItemChanger>({.objId = scn_03_27_cld_cok_prf_03_27_act_cok_bbq,
                          .takes = eItemID::Cld_CDL_OFF,
                          .gives = eItemID::Cld_CDL_FIR,
                          .sound = snd0327secdllighting,
                          .otherwise = ItemChanger::Otherwise::ShakesHead,
                          .done = cook.isGetFire});
    AddWork<FSCW_CommonPlayTimeline>({.objId = scn_03_27_cld_cok_prf_03_27_obj_mou_m,
                                      .tlId = scn_03_27_cld_cok_tl_03_27_que_cok_00_00_mou,
                                      .done = cook.isTouchMouse});
}

}  // namespace FldStg::Cld::Cook
