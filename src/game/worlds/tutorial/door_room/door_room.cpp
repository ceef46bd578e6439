#include "game/worlds/tutorial/door_room/door_room.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/works/exits/exit_door.h"
#include "game/worlds/tutorial/lessons/lesson.h"

namespace FldStg::Tutrial::_02 {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using BoxState = FldStgProgressCtrl_02::eBOXSTATE;
using DoorState = FldStgProgressCtrl_02::eDOORTUTSTATE;

constexpr ObjectID kDoor = scn_03_10_tut_tu2_prf_03_10_act_dor_door;

class PieceLesson final : public Lesson {
public:
    PieceLesson(FldStgFloatingControl* area, TouchGimmick* piece) : Lesson(area, {kIcon}), m_piece(piece) {}

private:
    static constexpr Guide kIcon{prf0310coltut050item, spr0310msk050item, prf0310tut050item};

    bool IsLearnt() const override { return Progress()._02.IsGetPieceA(); }

    Task<> Teach() override {
        co_await WaitForEvent();
        co_await HaveIconTapped(kIcon, m_piece->m_obj());
        const InputMask menus(kMenuBand);
        co_await Until(Progress()._02.m_isGetPieceA);
        Reach(Step::_05_AIconGetItem);
    }

    engine::Ref<TouchGimmick> m_piece;
};

// It takes no pieces before its lesson has led her there.
class FSCW_GimmickDoorTutCtrl final : public FSCW_GimickDoorCommonCtrl {
public:
    explicit FSCW_GimmickDoorTutCtrl(FldStgFloatingControl* area)
        : FSCW_GimickDoorCommonCtrl(area, {.prfDoor = kDoor,
                                           .zoomContentDoor = stTut_Door,
                                           .tlDoorOpen = scn_03_10_tut_tu2_tl_03_10_que_ura_14_00_dooropen,
                                           .progress = &Progress()._Door}) {}

    void Unlock() { m_isUnlocked = true; }

private:
    void ControlUpdate() override {
        if (m_isUnlocked || Progress()._02.IsDoorTutFinish()) {
            FSCW_GimickDoorCommonCtrl::ControlUpdate();
        }
        SetShown(scn_03_10_tut_tu2_prf_03_10_col_dor, m_CtrlStatus() == eCtrlSTATUS::Solved);
    }

    bool m_isUnlocked = false;
};

// Leads her to the door with the first piece. The close-up goes on from there.
class DoorLesson final : public Lesson {
public:
    DoorLesson(FldStgFloatingControl* area, FSCW_GimmickDoorTutCtrl* door)
        : Lesson(area, {kWay, kIcon}), m_door(door) {}

private:
    static constexpr Guide kWay{prf0310coltut051door, spr0310msk051door, prf0310tut051door};
    static constexpr Guide kIcon{prf0310coltut052icon, spr0310msk052icon, prf0310tut052icon};
    static constexpr ObjectID kBeforeTheDoor = scn_03_10_tut_tu2_prf_03_10_ApEvent_05_2_trs;

    bool IsLearnt() const override { return Progress()._02.IsDoorTutFinish(); }

    Task<> Teach() override {
        FldStgProgressCtrl_02& room = Progress()._02;
        co_await Until(room.m_isGetPieceA);
        co_await WaitForEvent();
        co_await HaveFloorTapped(kWay, kBeforeTheDoor);
        {
            const InputMask on_her_way;
            _ReqFieldCtrlEventStart();
            co_await LeadTo(kBeforeTheDoor);
        }
        m_door->Unlock();
        co_await PointAtIcon(kIcon, m_door->m_actObjDoor());
        while (!IsInCloseUp()) {
            co_await NextUpdate();
        }
        m_curtain.reset();
        HoldGirl(false);

        while (IsInCloseUp() || !room.IsDoorTutFinishOK()) {
            co_await NextUpdate();
        }
        co_await ShowPopup(PopupKind::STAGE_TUTO12);
        FreeMenus();
        room.m_doorState = DoorState::FINISH;
        Reach(Step::_09_ZoomContentGetItem);
    }

    bool IsInCloseUp() const {
        return area().m_FieldCtrlMode() == FldStgFloatingControl::eFieldCtrlMODE::ExecZoomContent;
    }

    engine::Ref<FSCW_GimmickDoorTutCtrl> m_door;
};

// Sparkles while the piece is inside.
class FSCW_GimmickBox final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimmickBox(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_10_tut_tu2_prf_03_10_act_tu2_box,
                                      .zoomContentID = stTut_09,
                                      .done = {Progress()._02.m_BoxState, BoxState::FINISH}}) {}

private:
    void Initialize() override { ShowSparkle(); }
    void CloseZoomEvent() override { ShowSparkle(); }

    void ShowSparkle() { SetShown(scn_03_10_tut_tu2_prf_03_00_eff_sr_que_pce_tu2_box, !CheckClear()); }
};

}  // namespace

FldStgFloatingCtrl_02::FldStgFloatingCtrl_02(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonTut(map, row) {
    m_LoadScnID = scn0310tuttu2;
    m_AreaPointParamsList = {
        {scn_03_10_tut_tu2_prf_03_10_ApStart_Girl_A, scn_03_10_tut_tu2_prf_03_10_ApStart_Girl_A,
         scn_03_10_tut_tu2_prf_03_10_ApWarp_tu2_A, eFloatingID::_01, eAreaPointID::A},
        {scn_03_10_tut_tu2_prf_03_10_ApStart_Girl_B, scn_03_10_tut_tu2_prf_03_10_ApStart_Girl_B,
         scn_03_10_tut_tu2_prf_03_10_ApWarp_tu2_B, eFloatingID::_03, eAreaPointID::A},
    };
    m_ZoomNazotokiList = {stTut_09, stTut_Door};
}

void FldStgFloatingCtrl_02::_LocalSettingBeforeResourceLoad() {
    AddWork<PieceLesson>(AddWork<FSCW_CommonGetPiece>({.objId = scn_03_10_tut_tu2_prf_03_10_obj_pce_A,
                                                       .itemId = eItemID::Tut_PIECE_A,
                                                       .done = Progress()._02.m_isGetPieceA}));
    AddWork<DoorLesson>(AddWork<FSCW_GimmickDoorTutCtrl>());
    AddWork<FSCW_EventExitDoorCommonCtrl>({.prfDoor = kDoor,
                                           .tlExitDoor = scn_03_10_tut_tu2_tl_03_10_que_ura_14_01_allclear,
                                           .progress = &Progress()._Door});
    AddWork<FSCW_GimmickBox>();
}

}  // namespace FldStg::Tutrial::_02
