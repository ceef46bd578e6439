#include "game/worlds/tutorial/attic/attic.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/menu/panels/stage_panels.h"
#include "game/worlds/tutorial/attic/broom_lesson.h"

namespace FldStg::Tutrial::_04 {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using BroomState = FldStgProgressCtrl_04::eBRMSTATE;
using DrawerState = FldStgProgressCtrl_04::eDWRSTATE;

// Has the map opened and closed again.
class FSCW_GimmickMap final : public Lesson {
public:
    explicit FSCW_GimmickMap(FldStgFloatingControl* area) : Lesson(area, {kButton}) {}

private:
    using View = Map::MapViewEvent;

    static constexpr Guide kButton{prf0310coltut11map, spr0310msk11map, prf0310tut11map};
    static constexpr int kMenuAndHint = Map::kMainMenuMenu | Map::kMainMenuHint;

    bool IsLearnt() const override { return Progress()._04.IsFinishMapTutrial(); }

    Task<> Teach() override {
        co_await WaitForEvent();
        co_await ShowPopup(PopupKind::STAGE_TUTO13);
        Reach(Step::_11_FieldMap);
        map().ReqSetOnMapViewEvent(engine::Bind(this, &FSCW_GimmickMap::OnMapView));
        co_await PointAtButton();
        HoldGirl(true);

        co_await WaitForView(View::OnEndToViewFadeOut);
        EndGuide();
        map().SetStageMenuFunctionMask(Map::kWholeMenu);
        co_await WaitForView(View::OnEndToViewFadeIn);
        map().SetMainMenuFunctionMask(kMenuAndHint);
        co_await ShowPopup(PopupKind::STAGE_TUTO14);
        co_await PointAtButton();

        co_await WaitForView(View::OnEndFromViewFadeOut);
        EndGuide();
        Progress()._04.m_isFinishMapTutrial = true;
    }

    Task<> PointAtButton() {
        co_await PointAt(kButton, nullptr);
        map().SetMainMenuFunctionMask(kMenuAndHint);
        map().SetStageMenuFunctionMask(Map::kStageMenuMemo);
        // Under a mask the panel keeps each button as it was last, which may have been locked.
        PanelUI::PanelControl2D_Stage::GetInstance().ReSetEnableMask(PanelUI::PanelControl2D_Stage::Map);
    }

    void OnMapView(View event) { m_view = event; }

    Task<> WaitForView(View event) {
        while (m_view < event) {
            co_await NextUpdate();
        }
    }

    std::optional<View> m_view;  // how far the map view has come
};

// Its lid slides open with the cover in the close-up.
class FSCW_GimmickDrawer final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimmickDrawer(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_10_tut_tu4_prf_03_10_act_tu4_dwr,
                                      .zoomContentID = stTut_13,
                                      .clearTL = scn_03_10_tut_tu4_tl_03_10_que_ura_13_01_drw_opn,
                                      .done = {Progress()._04.m_dwrState, DrawerState::OPEN}}) {}

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource(ani0310acttu4lidopen);
        return {};
    }

    void Initialize() override {
        m_lid.SetObject(ObjectOf(scn_03_10_tut_tu4_prf_03_10_act_tu4_lid));
        m_isSlide = Progress()._04.IsSlideDrawer();
        if (m_isSlide) {
            m_lid.ShowEnd(ani0310acttu4lidopen);
        }
    }

    void Update() override {
        if (Progress()._04.IsSlideDrawer() && !std::exchange(m_isSlide, true)) {
            m_lid.Play(ani0310acttu4lidopen);
        }
    }

    AnimClass m_lid;
    bool m_isSlide = false;
};

}  // namespace

FldStgFloatingCtrl_04::FldStgFloatingCtrl_04(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonTut(map, row) {
    m_LoadScnID = scn0310tuttu4;
    m_AreaPointParamsList = {
        {scn_03_10_tut_tu4_prf_03_10_ApStart_Girl_A, scn_03_10_tut_tu4_prf_03_10_ApStart_Girl_A,
         scn_03_10_tut_tu4_prf_03_10_ApWarp_tu4_A, eFloatingID::_03, eAreaPointID::B},
    };
    m_ZoomNazotokiList = {stTut_12, stTut_13};
}

void FldStgFloatingCtrl_04::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_04& attic = Progress()._04;
    AddWork<FSCW_GimmickMap>();
    auto* broom = AddWork<FSCW_CommonGetItem>({.objId = scn_03_10_tut_tu4_prf_03_10_act_tu4_brm,
                                               .itemId = eItemID::Tut_BROOM,
                                               .done = [] { return Progress()._04.IsGetBroom(); }});
    AddWork<FSCW_GimmickBroom>(broom, AddWork<FSCW_GimmickLight>());
    AddWork<FSCW_CommonGetPiece>({.objId = scn_03_10_tut_tu4_prf_03_10_obj_pce_B,
                                  .itemId = eItemID::Tut_PIECE_B,
                                  .when = {attic.m_brmState, BroomState::USEBRM},
                                  .done = {attic.m_brmState, BroomState::GETPCE}});
    AddWork<FSCW_GimmickDrawer>();
    AddWork<FSCW_CommonGetPiece>({.objId = scn_03_10_tut_tu4_prf_03_10_obj_pce_D,
                                  .itemId = eItemID::Tut_PIECE_D,
                                  .when = {attic.m_dwrState, DrawerState::OPEN},
                                  .done = {attic.m_dwrState, DrawerState::GETPCE}});
}

}  // namespace FldStg::Tutrial::_04
