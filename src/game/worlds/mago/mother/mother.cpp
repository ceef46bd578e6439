#include "game/worlds/mago/mother/mother.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/works/works.h"
#include "game/worlds/mago/common/connecting.h"
#include "game/worlds/mago/common/lock.h"
#include "game/worlds/mago/mago_map_control.h"

namespace FldStg::Mago::Mother {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using State = FldStgProgressCtrl_Mother::StageState;
using eMoveCtrlMode = scr_CharaBaseControl::eMoveCtrlMode;

// The girl finds the baby, whose car follows her from then on.
class GimickFirstInEventCtrl final : public Gimmick, public FldStgFloatingControl::IFldStgCtrlWorkJoinBuddy {
public:
    using Gimmick::Gimmick;

private:
    void _LocalStartUpSetting() override {
        if (partner() == nullptr) {
            return;
        }
        if (MotherRecord().IsInit()) {
            TakePlaces();
        } else {
            LetBabyJoin();
        }
    }

    void ControlUpdate() override {
        if (MotherRecord().IsInit() && MagoRecord().IsFinishFirstEvent()) {
            Run(MeetBaby());
        }
    }

    void TakePlaces() {
        girl().SetLocalPostion({-0.1f, 0.0f, 2.81f}, false);
        girl().SetRotattion(engine::Vector3{0.0f, 180.0f, 0.0f});
        map()._ReqSetJoinPartnerCatActive(false);
        partner()->object().SetActive(true);
        partner()->SetLocalPostion({-0.1f, 0.0f, -0.5f}, false);
        partner()->SetRotattion(engine::Vector3{0.0f, -45.0f, 0.0f});
        partner()->SetMoveCtrlMode(eMoveCtrlMode::Unknow);
    }

    Task<> MeetBaby() {
        constexpr TimelineID kMeeting = scn_03_06_mgo_mom_tl_03_06_que_mom_01_01_event_2;
        FldStgPlayableDirector::Create(
            {.eID = kMeeting, .eType = eSTART_TYPE::NOT_MOVE, ._MoveAppMoceChr = eControlTargetMoveAppMODE::ToEnd});
        co_await WaitForEvent();
        co_await WaitFor(kMeeting);
        co_await Announce(Common::JoinBuddy::JoinBuddyType::MagoBaby);
        _ReqFieldCtrlEventFinsh();
        _ReqControlCharaAction(eHumanActionID::Free);
        LetBabyJoin();
        MotherRecord().stageState = State::FisnishFirstEvent;
    }

    // Shown: the meeting may have ended without it.
    void LetBabyJoin() {
        partner()->object().SetActive(true);
        partner()->SetMoveCtrlMode(eMoveCtrlMode::ControlCharaFollow);
        map()._ReqSetJoinPartnerCatActive(true);
    }
};

// Its close-up is opened twice: to cut the string, and, when the doors have swung open, for the mirror's flash.
class GimickDresserCtrl final : public ConnectingGimmick {
public:
    using ConnectingGimmick::ConnectingGimmick;

private:
    static constexpr ObjectID kClosed = scn_03_06_mgo_mom_prf_03_06_act_mom_mir_close;
    static constexpr ObjectID kOpen = scn_03_06_mgo_mom_prf_03_06_act_mom_mir_open;
    static constexpr TimelineID kOpening = scn_03_06_mgo_mom_tl_03_06_que_mom_03_01_dcA_0;

    void InitializeSetting() override {
        m_targetObj = AddActionObject(kClosed);
        if (MotherRecord().IsFinishDC()) {
            Restore(kOpening);
        }
    }

    void _LocalStartUpSetting() override {
        SetShown(kOpen, MotherRecord().IsFinishDC());
        SetShown(kClosed, !MotherRecord().IsFinishDC());
    }

    void ControlUpdate() override {
        if (m_targetObj->_IsActionIconApproachCheck()) {
            Run(Visit());
        }
    }

    Task<> Visit() {
        if (!co_await LookAt(stMgo_3)) {
            co_return;
        }
        area().ReqEndZoomNazotoki();
        _ReqFieldCtrlEventStart();
        co_await Play(InARow(kOpening));
        co_await LookAt(stMgo_3);
        co_await Play(InARow(scn_03_06_mgo_mom_tl_03_06_que_mom_03_01_dcA_1));
        area().ReqEndZoomNazotoki();
        co_await VisitMagoRoom(FldStgProgressCtrl_Mago::StageState::Mother);
        co_await PlayInPlace(scn_03_06_mgo_mom_tl_03_06_que_mom_03_01_dcA_7);
        _ReqFieldCtrlEventFinsh();
        MotherRecord().stageState = State::FinishDC;
    }

    engine::Ref<FldStgActionObject> m_targetObj;
};

}  // namespace

FldStgFloatingCtrl_Mother::FldStgFloatingCtrl_Mother(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonMgo(map, row) {
    m_LoadScnID = scn0306mgomom;
    m_MapStartPointObjID = scn_03_06_mgo_mom_prf_FieldObjectMapStartPoint;
    m_AreaPointParamsList = {
        {scn_03_06_mgo_mom_prf_03_06_ApStart_Girl_A, scn_03_06_mgo_mom_prf_03_06_ApStart_Baby_A,
         scn_03_06_mgo_mom_prf_03_06_ApWarp_mom_A, eFloatingID::Father, eAreaPointID::A},
    };
    m_ZoomNazotokiList = {stMgo_2, stMgo_3, stMgo_5, stMgo_7, stMgo_8};
}

void FldStgFloatingCtrl_Mother::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Mother& mother = MotherRecord();
    AddWork<GimickFirstInEventCtrl>();
    AddWork<GimickZoomCommonCtrl>({scn_03_06_mgo_mom_prf_03_06_act_mom_case, stMgo_2});
    AddWork<GimickDresserCtrl>();
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_06_mgo_mom_prf_03_06_obj_key_swg,
                                 .itemId = eItemID::Mgo_SWGKEY,
                                 .when = {mother.stageState, State::FinishDC},
                                 .done = mother.isGetSwgKey});
    AddWork<GimickZoomCommonCtrl>({scn_03_06_mgo_mom_prf_03_06_act_mom_sew, stMgo_5});
    AddWork<GimickZoomCommonCtrl>({scn_03_06_mgo_mom_prf_03_06_act_mom_paper, stMgo_7});
    AddWork<GimickLockCtrl>({.targetObjID = scn_03_06_mgo_mom_prf_03_06_act_mom_door,
                             .zoomContentID = stMgo_8,
                             .clearTL = scn_03_06_mgo_mom_tl_03_06_que_mom_08_01_getpiece_A,
                             .done = {mother.stageState, State::UsedWallKey}});
    AddWork<FSCW_CommonGetPiece>({.objId = scn_03_06_mgo_mom_prf_03_06_obj_pce_A,
                                  .itemId = eItemID::Mgo_PIECE_A,
                                  .colliderId = scn_03_06_mgo_mom_prf_03_06_col_mom_door,
                                  .when = {mother.stageState, State::UsedWallKey},
                                  .done = {mother.stageState, State::GetPiece}});
}

}  // namespace FldStg::Mago::Mother
