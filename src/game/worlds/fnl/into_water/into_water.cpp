#include "game/worlds/fnl/into_water/into_water.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/run/clock.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/works/cats/ropes.h"
#include "game/works/machines/doorway.h"
#include "game/works/machines/lever.h"
#include "game/worlds/fnl/common/area.h"
#include "game/worlds/fnl/into_water/water_flow.h"

namespace FldStg::Fnl::IntoWater {

namespace {

// She arrives at a rope's foot, in the order of the area's points.
struct Rope {
    ObjectID object;
    TimelineID rising;
    Area above;
    Point point;
};
constexpr Rope kRopes[] = {
    {scn_03_31_fnl_uwt_prf_03_31_act_uwt_rope_c, scn_03_31_fnl_uwt_tl_03_31_que_uwt_00_00_ika_C_rise, Area::River,
     Point::D},
    {scn_03_31_fnl_uwt_prf_03_31_act_uwt_rope_d, scn_03_31_fnl_uwt_tl_03_31_que_uwt_00_00_ika_D_rise, Area::River,
     Point::E},
    {scn_03_31_fnl_uwt_prf_03_31_act_uwt_rope_e, scn_03_31_fnl_uwt_tl_03_31_que_uwt_00_00_ika_E_rise, Area::Container,
     Point::C},
    {scn_03_31_fnl_uwt_prf_03_31_act_uwt_rope_f, scn_03_31_fnl_uwt_tl_03_31_que_uwt_00_00_ika_F_rise, Area::River,
     Point::F},
    {scn_03_31_fnl_uwt_prf_03_31_act_uwt_rope_g, scn_03_31_fnl_uwt_tl_03_31_que_uwt_00_00_ika_G_rise, Area::River,
     Point::G},
};

constexpr DoorWayPrm DoorWayPrmList[] = {
    {scn_03_31_fnl_uwt_prf_03_31_MoveSet_uwt_A, scn_03_31_fnl_uwt_prf_03_31_MoveSet_uwt_C},
    {scn_03_31_fnl_uwt_prf_03_31_MoveSet_uwt_B, scn_03_31_fnl_uwt_prf_03_31_MoveSet_uwt_D},
    {scn_03_31_fnl_uwt_prf_03_31_MoveSet_uwt_C, scn_03_31_fnl_uwt_prf_03_31_MoveSet_uwt_A},
    {scn_03_31_fnl_uwt_prf_03_31_MoveSet_uwt_D, scn_03_31_fnl_uwt_prf_03_31_MoveSet_uwt_B},
};

constexpr SoundID EnvWavIDList[] = {snd0303envudw001, snd0303envudw002, snd0303envudw003, snd0303envudw004,
                                    snd0303envudw005};

constexpr ObjectID kButton = scn_03_31_fnl_uwt_prf_03_31_obj_btn_uwt;

FldStgProgressCtrl_IntoWater& Record() {
    return Progress()._IntoWater;
}

class FSCW_GimickLeverCtrl final : public FSCW_GimickLeverCommonCtrl {
public:
    using FSCW_GimickLeverCommonCtrl::FSCW_GimickLeverCommonCtrl;

private:
    void LeverStart() override { Record().isFirstLever = true; }
};

// Stands or lies as the river's panel B has left it. Its first sinking is shown, and then the view goes back up.
class FSCW_GimickWall final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    static constexpr TimelineID kSinking = scn_03_31_fnl_uwt_tl_03_31_que_uwt_16_02_saku_dwn_1;
    static constexpr float kSecondsToFill = 1.5f;

    Task<> LoadAsync() override {
        ReqAddLoadResource({ani0331actuwtkabeupidl, ani0331actuwtkabedownidl});
        return {};
    }

    void InitializeSetting() override {
        m_wall.SetObject(ObjectOf(scn_03_31_fnl_uwt_prf_03_31_act_uwt_kabe));
        m_cable = ObjectOf(scn_03_31_fnl_uwt_prf_03_31_bg_uwt).FindBelow("uwt_cable_0")->Get<engine::MeshRenderer>();
        FillCable(0.0f);
    }

    void _LocalStartUpSetting() override {
        if (Record().isEvent16) {
            const bool is_down = Progress()._River.isWallMove;
            m_wall.Loop(is_down ? ani0331actuwtkabedownidl : ani0331actuwtkabeupidl);
            SetShown(scn_03_31_fnl_uwt_prf_03_31_col_uwt_kabe_wallOut, !is_down);
            FillCable(is_down ? 1.0f : 0.0f);
        }
    }

    void ControlUpdate() override {
        if (!Record().isEvent16 && Progress()._River.isWallMove) {
            Run(ShowSinking());
        }
    }

    Task<> ShowSinking() {
        FldStgPlayableDirector::Create({.eID = kSinking,
                                        .eType = eSTART_TYPE::NOT_MOVE,
                                        ._MoveAppMoceChr = eControlTargetMoveAppMODE::Cancel,
                                        ._MoveAppMoceCat = eControlTargetMoveAppMODE::Cancel});
        co_await WaitForEvent();
        for (float gone = 0.0f; !FldStgPlayableDirector::IsPlayEnd(kSinking); gone += engine::clock::FrameTime()) {
            FillCable(std::min(gone / kSecondsToFill, 1.0f));
            co_await NextUpdate();
        }
        Record().isEvent16 = true;
        LeaveFor({Area::River, Record().befAreaPointID, /*is_without_banner=*/true, /*is_dark_already=*/true});
        _ReqFieldCtrlEventFinsh();
    }

    void FillCable(float share) const { m_cable->OwnMaterial()->floats["_Progress"] = 1.0f - share; }

    AnimClass m_wall;
    engine::Ref<engine::MeshRenderer> m_cable;
};

class FSCW_GimickNetCtrl final : public GimickZoomCommonCtrl {
public:
    using GimickZoomCommonCtrl::GimickZoomCommonCtrl;

private:
    void SetClearObject() override { SetShown(scn_03_31_fnl_uwt_prf_03_31_col_uwt_ami_wallOut, false); }
    void FinishEvent() override { SetClearObject(); }
};

}  // namespace

FldStgFloating_IntoWater::FldStgFloating_IntoWater(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    m_LoadScnID = scn0331fnluwt;
    for (const Rope& rope : kRopes) {
        m_AreaPointParamsList.push_back(Way(rope.object, kNoObject, rope.above, rope.point));
    }
    m_ZoomNazotokiList = {stFnl_15};
    m_bgPrefID = prf0331bgfield02;
    m_SoundBgmID = snd0331bgm01photolayer;
    AddAmbience(EnvWavIDList, 0.5f, 1.0f);
}

void FldStgFloating_IntoWater::_LocalSettingBeforeResourceLoad() {
    for (const auto& [object, rising, above, point] : kRopes) {
        AddWork<GimickRopeInUpCommonCtrl>({object, rising, above, point, scn_03_31_fnl_uwt_prf_10_00_com_pnl_fade});
    }
    AddWork<FSCW_DoorWay>({.doorways = DoorWayPrmList, .isCatMove = false});
    AddLever(scn_03_31_fnl_uwt_prf_03_31_act_uwt_lever_a, scn_03_31_fnl_uwt_prf_03_31_act_uwt_saku_a,
             scn_03_31_fnl_uwt_prf_03_31_col_uwt_saku_a_wallOut, Saved()._IntoWater._IsOnLeverA);
    AddLever(scn_03_31_fnl_uwt_prf_03_31_act_uwt_lever_b, scn_03_31_fnl_uwt_prf_03_31_act_uwt_saku_b,
             scn_03_31_fnl_uwt_prf_03_31_col_uwt_saku_b_wallOut, Saved()._IntoWater._IsOnLeverB);
    AddWork<FSCW_GimickWall>();
    AddWork<FSCW_GimickNetCtrl>({.targetObjID = scn_03_31_fnl_uwt_prf_03_31_act_uwt_ami,
                                 .zoomContentID = stFnl_15,
                                 .clearTL = scn_03_31_fnl_uwt_tl_03_31_que_uwt_21_01_ita_float,
                                 .done = Record().isEvent21});
    AddWork<FSCW_CommonGetItem>({.objId = kEraser, .itemId = eItemID::Fnl_Eraser, .done = Record().isGetEraser});
    AddWork<FSCW_GimickEraserCtrl>();
    AddWork<FSCW_GimickWaterFlowCtrl>();
    AddWork<FSCW_CommonGetItem>({.objId = kButton, .itemId = eItemID::Fnl_Button, .done = Record().isGetButton});
}

void FldStgFloating_IntoWater::AddLever(ObjectID lever, ObjectID fence, ObjectID wall, bool& is_pulled) {
    AddWork<FSCW_GimickLeverCtrl>({.leverObjID = lever,
                                   .doorObjID = fence,
                                   .leverAnim = ani0331actuwtleveron,
                                   .doorAnim = ani0331actuwtsakuopen,
                                   .leverSound = snd0331selevsaku,
                                   .colliderId = wall,
                                   .done = is_pulled});
}

void FldStgFloating_IntoWater::_LocalStartUpSetting() {
    AsFnl(map())._ReqCatPiggyBack();
    Record().isFirstVisit = true;
    // The button has dropped out of the river's moya.
    FldStgCtrlWork::SetShown(kButton, Progress()._River.isMoyaEat && !Record().isGetButton);
}

}  // namespace FldStg::Fnl::IntoWater
