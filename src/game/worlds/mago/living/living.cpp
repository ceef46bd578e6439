#include "game/worlds/mago/living/living.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/works/requests/request.h"
#include "game/works/works.h"
#include "game/worlds/mago/common/lock.h"
#include "game/worlds/mago/living/photos/wall_picture.h"
#include "game/worlds/mago/living/television/bear.h"
#include "game/worlds/mago/living/television/tv_show.h"
#include "game/worlds/mago/living/television/tv_stand.h"
#include "game/worlds/mago/mago_map_control.h"

namespace FldStg::Mago::Living {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using State = FldStgProgressCtrl_Living::StageState;
using Mice = FldStgProgressCtrl_Living::BearMouseState;
using Puzzle = FldStgProgressCtrl_Living::GimmickState;

constexpr TimelineID kGiveApple = scn_03_06_mgo_lvn_tl_03_06_que_lvn_23_01_give_apple;

// The bear leaves it behind.
class FSCW_GimmickApple final : public FSCW_CommonGetItem {
public:
    explicit FSCW_GimmickApple(FldStgFloatingControl* area)
        : FSCW_CommonGetItem(area, {.objId = scn_03_06_mgo_lvn_prf_03_06_obj_apple,
                                    .itemId = eItemID::Mgo_APPLE,
                                    .done = {LivingRecord().bearMouseState, Mice::GetApple}}) {}

private:
    static bool IsLeft() { return LivingRecord().bearMouseState == Mice::BearExit; }

    void _LocalStartUpSetting() override { object().SetActive(IsLeft()); }
    void ControlUpdate() override {
        if (IsLeft()) {  // before that it is the film's, in which the bear drops it
            object().SetActive(true);
        }
        FSCW_CommonGetItem::ControlUpdate();
    }
};

// He wants the apple.
class FSCW_GimmickMouseFather final : public GimickRequest {
public:
    explicit FSCW_GimmickMouseFather(FldStgFloatingControl* area)
        : GimickRequest(area, {.targetObjectID = scn_03_06_mgo_lvn_prf_03_06_obj_mou_pap,
                               .eItemIDs = {eItemID::Mgo_APPLE},
                               .clearTlID = kGiveApple,
                               .done = {LivingRecord().bearMouseState, Mice::GiveApple}}) {}

private:
    static constexpr AnimID DEF = ani0306objmoupapidl;
    static constexpr AnimID TLK = ani0306objmoupaptlk;
    static constexpr AnimID BAN = ani0306objmoupapidlban;

    Task<> LoadAsync() override {
        ReqAddLoadResource({DEF, TLK, BAN});
        return {};
    }

    void InitializeSetting() override {
        GimickRequest::InitializeSetting();
        m_ani.SetObject(ObjectOf(scn_03_06_mgo_lvn_prf_10_00_obj_mou_pap_ani));
        m_steps.m_openEvent = engine::Bind(this, &FSCW_GimmickMouseFather::Loop, TLK);
        m_steps.m_closeTlEvent = engine::Bind(this, &FSCW_GimmickMouseFather::Loop, DEF);
        Loop(CheckClear() ? BAN : DEF);
    }

    void SetClear() override {
        GimickRequest::SetClear();
        Loop(BAN);
    }

    void Loop(AnimID clip) { m_ani.Loop(clip); }

    AnimClass m_ani;
};

// When the family has its apple, child and mother cheer, and the child gives its photo.
class FSCW_GimmickMouseChild final : public TouchGimmick {
public:
    explicit FSCW_GimmickMouseChild(FldStgFloatingControl* area)
        : TouchGimmick(area, {.objId = scn_03_06_mgo_lvn_prf_03_06_obj_mou_kid,
                              .when = {LivingRecord().bearMouseState, Mice::GiveApple},
                              .done = {LivingRecord().bearMouseState, Mice::GetPhoto}}) {}

private:
    static constexpr TimelineID m_tl = scn_03_06_mgo_lvn_tl_03_06_que_lvn_23_02_get_photo;

    Task<> LoadAsync() override {
        ReqAddLoadResource({ani0306objmoukididlban, ani0306objmoumomidlban});
        return {};
    }

    void ShowAsDone() override { Restore(m_tl, kGiveApple); }

    void ControlUpdate() override {
        if (LivingRecord().IsGiveApple() && !std::exchange(m_isCheering, true)) {
            // Until now they have moved by themselves.
            m_ani.SetObject(*object().FindBelow("spr_10_00_obj_mou_kid"));
            m_aniMom.SetObject(*ObjectOf(scn_03_06_mgo_lvn_prf_03_06_obj_mou_mom).FindBelow("spr_10_00_obj_mou_mom"));
            m_ani.Loop(ani0306objmoukididlban);
            m_aniMom.Loop(ani0306objmoumomidlban);
        }
        TouchGimmick::ControlUpdate();
    }

    Task<> Perform() override {
        co_await Play(m_tl);
        co_await TakeItem(eItemID::Mgo_PHOTO_B);
    }

    AnimClass m_ani;
    AnimClass m_aniMom;
    bool m_isCheering = false;
};

// Here the way is free as soon as the wall has opened, with or without the piece.
class GimickWallHoleLivingCtrl final : public GimickLockCtrl {
public:
    explicit GimickWallHoleLivingCtrl(FldStgFloatingControl* area)
        : GimickLockCtrl(area, {.targetObjID = scn_03_06_mgo_lvn_prf_03_06_act_lvn_door,
                                .zoomContentID = stMgo_29,
                                .clearTL = scn_03_06_mgo_lvn_tl_03_06_que_lvn_29_01_getpiece_C,
                                .done = {LivingRecord().stageState, State::WallDelete}}) {}

private:
    void SetClearObject() override { SetShown(scn_03_06_mgo_lvn_prf_03_06_col_lvn_door, false); }
    void ClearZoomEvent() override {
        GimickLockCtrl::ClearZoomEvent();
        SetClearObject();
    }
};

}  // namespace

FldStgFloatingCtrl_Living::FldStgFloatingCtrl_Living(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonMgo(map, row) {
    m_LoadScnID = scn0306mgolvn;
    m_AreaPointParamsList = {
        {scn_03_06_mgo_lvn_prf_03_06_ApStart_Girl_A, scn_03_06_mgo_lvn_prf_03_06_ApStart_Cat_A,
         scn_03_06_mgo_lvn_prf_03_06_ApWarp_lvn_A, eFloatingID::Ad02, eAreaPointID::A},
        {scn_03_06_mgo_lvn_prf_03_06_ApStart_Girl_B, scn_03_06_mgo_lvn_prf_03_06_ApStart_Cat_B,
         scn_03_06_mgo_lvn_prf_03_06_ApWarp_lvn_B, eFloatingID::Rouka01, eAreaPointID::B},
        {scn_03_06_mgo_lvn_prf_03_06_ApStart_Girl_C, scn_03_06_mgo_lvn_prf_03_06_ApStart_Cat_C,
         scn_03_06_mgo_lvn_prf_03_06_ApWarp_lvn_C, eFloatingID::Rouka02, eAreaPointID::A},
    };
    m_ZoomNazotokiList = {stMgo_18, stMgo_20, stMgo_24, stMgo_25, stMgo_26, stMgo_29};
}

void FldStgFloatingCtrl_Living::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Living& living = LivingRecord();
    AddWork<FSCW_GimmickTvStand>();
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_06_mgo_lvn_prf_03_06_act_lvn_frmpic_tv,
                                 .itemId = eItemID::Mgo_PHOTO_A,
                                 .when = {living.tvStandState, Puzzle::Clear},
                                 .done = {living.tvStandState, Puzzle::GetPhoto}});
    const FSCW_GimmickTvShow* television = AddWork<FSCW_GimmickTvShow>();
    AddWork<FSCW_GimmickBear>(television);
    AddWork<FSCW_GimmickApple>();
    AddWork<FSCW_GimmickMouseFather>();
    AddWork<FSCW_GimmickMouseChild>();
    AddWork<GimickZoomCommonCtrl>({scn_03_06_mgo_lvn_prf_03_06_act_lvn_toy, stMgo_24});
    AddWork<GimickZoomCommonCtrl>({scn_03_06_mgo_lvn_prf_03_06_act_lvn_clk, stMgo_25});
    AddWork<GimickZoomCommonCtrl>({scn_03_06_mgo_lvn_prf_03_06_act_lvn_org, stMgo_26});
    AddWork<GimickWallHoleLivingCtrl>();
    AddWork<FSCW_GimmickWallPicture>();
    AddWork<FSCW_CommonGetPiece>({.objId = scn_03_06_mgo_lvn_prf_03_06_obj_pce_C,
                                  .itemId = eItemID::Mgo_PIECE_C,
                                  .when = {living.stageState, State::WallDelete},
                                  .done = {living.stageState, State::GetPiece}});
}

}  // namespace FldStg::Mago::Living
