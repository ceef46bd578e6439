#include "game/worlds/adu/house/house.h"

#include <utility>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/system/objects/show_part.h"
#include "game/works/requests/request.h"
#include "game/works/works.h"
#include "game/worlds/adu/adu_map_control.h"

namespace FldStg::Adu::House {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using State = FldStgProgressCtrl_House::StageState;
using Fence = FldStgProgressCtrl_House::eKind;

// The stage is cleared when the baby behind it has been comforted: also when it was so before, because the game was
// left on the clear page.
class FSCW_GimickWindow final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickWindow(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {scn_03_29_adu_hou_prf_03_29_act_hou_ent, stAdu_1}) {}

private:
    static bool IsBabyComforted() { return HouseRecord().m_state >= State::UsedBabyRattle; }

    void Initialize() override { m_wasCleared = IsBabyComforted(); }

    void Update() override {
        const engine::SceneObject& window = ObjectOf(scn_03_29_adu_hou_prf_03_29_act_hou_ent);
        HierarchyObject::ShowPart(window, "baby_crying", !IsBabyComforted());
        HierarchyObject::ShowPart(window, "baby_glad", IsBabyComforted());
        const bool has_started = area().m_FieldCtrlMode() != FldStgFloatingControl::eFieldCtrlMODE::StartUp;
        if (has_started && std::exchange(m_wasCleared, false)) {
            map()._SetMapClear();
        }
    }

    void ClearZoomEvent() override { map()._SetMapClear(); }

    bool m_wasCleared = false;
};

// A box that stays open once its puzzle is solved.
class Box final : public GimickZoomCommonCtrl {
public:
    Box(FldStgFloatingControl* area, const Setup& setup, float openLid)
        : GimickZoomCommonCtrl(area, setup), m_openLid(openLid) {}

private:
    void Update() override {
        engine::SceneObject* lid = ObjectOf(m_zoomClass.targetObjID).FindBelow("lid");
        if (lid != nullptr && m_zoomClass.solved.IsReached()) {
            lid->transform().SetLocalEulerAngles({m_openLid, 0.0f, 0.0f});
        }
    }

    float m_openLid;  // degrees
};

}  // namespace

FldStgFloating_House::FldStgFloating_House(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    m_LoadScnID = scn0329aduhou;
    m_ZoomNazotokiList = {stAdu_1, stAdu_2, stAdu_3, stAdu_4_A, stAdu_4_B, stAdu_4_C, stAdu_4_D};
}

void FldStgFloating_House::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_House& house = HouseRecord();
    AddWork<FSCW_CommonFirstInEvent>({.tlId = scn_03_29_adu_hou_tl_03_29_que_hou_01_01_event,
                                      .popup = PopupKind::STAGE9_START,
                                      .done = {house.m_state, State::FirstEvent}});
    AddWork<Box>(Box::Setup{.targetObjID = scn_03_29_adu_hou_prf_03_29_act_hou_box,
                            .zoomContentID = stAdu_2,
                            .when = {house.m_state, State::CrowMoved},
                            .solved = {house._BoxStatus, BoxStatus::Opened}},
                 -75.0f);
    AddWork<GimickRequest>({.targetObjectID = scn_03_29_adu_hou_prf_03_29_obj_crw,  // sits on the box
                            .eItemIDs = {eItemID::Adu_Marble},
                            .clearTlID = scn_03_29_adu_hou_tl_03_29_que_hou_02_02_give_marble,
                            .body = scn_03_29_adu_hou_prf_03_29_obj_crw_ani,
                            .idleClip = ani0329objcrwaniidl,
                            .leaves = true,
                            .isRestored = false,
                            .done = {house.m_state, State::CrowMoved}});
    AddWork<FSCW_GimickWindow>();
    AddWork<Box>(Box::Setup{.targetObjID = scn_03_29_adu_hou_prf_03_29_act_hou_post,
                            .zoomContentID = stAdu_3,
                            .solved = {house._PostStatus, PostStatus::Solved}},
                 75.0f);

    const auto add_fence = [&](Fence fence, ObjectID object, eZoomContentID close_up) {
        AddWork<GimickZoomCommonCtrl>(
            {.targetObjID = object, .zoomContentID = close_up, .seen = {house.fenceFlags, fence}});
    };
    add_fence(Fence::A, scn_03_29_adu_hou_prf_03_29_act_hou_saku_A, stAdu_4_A);
    add_fence(Fence::B, scn_03_29_adu_hou_prf_03_29_act_hou_saku_B, stAdu_4_B);
    add_fence(Fence::C, scn_03_29_adu_hou_prf_03_29_act_hou_saku_C, stAdu_4_C);
    add_fence(Fence::D, scn_03_29_adu_hou_prf_03_29_act_hou_saku_D, stAdu_4_D);
}

}  // namespace FldStg::Adu::House
