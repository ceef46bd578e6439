#include "game/worlds/old/evening/evening.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/world_people.h"
#include "game/system/sound/sound_manager.h"
#include "game/works/cats/electric_panel.h"
#include "game/works/requests/request.h"
#include "game/worlds/old/common/journey_works.h"

namespace FldStg::Old::Evening {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;

FldStgProgressCtrl_Evening& Town() {
    return Progress()._Evening;
}

bool HasClockKey() {
    return Town().wallClockStatus >= WallClockStatus::KeyGetted;
}

// Nothing needs power once the clock has given its key.
class FSCW_GimickElectricCtrl final : public FSCW_GimickElectricCommonCtrl {
public:
    explicit FSCW_GimickElectricCtrl(FldStgFloatingControl* area)
        : FSCW_GimickElectricCommonCtrl(area, {.panelID = scn_03_30_old_dsk_prf_03_30_act_dsk_ebox,
                                               .effID = scn_03_30_old_dsk_prf_03_30_eff_panel_kami,
                                               .tlStartPanel = scn_03_30_old_dsk_tl_03_30_que_dsk_00_00_ebx_on,
                                               .tlEndPanel = scn_03_30_old_dsk_tl_03_30_que_dsk_00_00_ebx_off}) {}

    void CancelPanel() {
        VisibleActionIcon(false);
        ImmCancelPanel();
    }

private:
    void InitializeSetting() override {
        FSCW_GimickElectricCommonCtrl::InitializeSetting();
        VisibleActionIcon(!HasClockKey());
    }
};

class FSCW_GimickWallClockCtrl final : public PoweredThing {
public:
    FSCW_GimickWallClockCtrl(FldStgFloatingControl* area, FSCW_GimickElectricCtrl* panel)
        : PoweredThing(area, {scn_03_30_old_dsk_prf_03_30_act_dsk_clockpost, stOld_6},
                       engine::Bind(panel, &FSCW_GimickElectricCtrl::GetisElectric)),
          m_panel(panel) {}

private:
    void CloseZoomEvent() override {
        if (HasClockKey()) {
            m_panel->CancelPanel();
        }
    }

    engine::Ref<FSCW_GimickElectricCtrl> m_panel;
};

// The signal shows the signs of the wooden box, as often as she likes.
class FSCW_GimickLight final : public FSCW_CommonPlayAnimation {
public:
    explicit FSCW_GimickLight(FldStgFloatingControl* area)
        : FSCW_CommonPlayAnimation(area, {.objId = scn_03_30_old_dsk_prf_03_30_act_dsk_light,
                                          .animId = ani0330actdsklight,
                                          .sound = snd0330selighttrain,
                                          .isReUse = true}) {}

private:
    void PlayTiming() override { Town().isWatchLight = true; }
};

// The mother has lost her bag, and frets aloud while her bubble is open.
class FSCW_GimickPenguinCtrl final : public GimickRequest {
public:
    explicit FSCW_GimickPenguinCtrl(FldStgFloatingControl* area)
        : GimickRequest(area, {.targetObjectID = scn_03_30_old_dsk_prf_03_30_obj_pen_mom,
                               .eItemIDs = {eItemID::Old_Bag},
                               .clearTlID = scn_03_30_old_dsk_tl_03_30_que_dsk_03_01_bag_give,
                               .isRestored = false}) {}

private:
    bool CheckClear() override { return Town().isGetPieceA; }

    Task<> LoadAsync() override {
        ReqAddLoadResource(
            {ani0330objpenmomstaidl, ani0330objpenmomstaact, ani0330objpenkidstaidl, snd0330sepenmomact});
        return {};
    }

    void InitializeSetting() override {
        GimickRequest::InitializeSetting();
        m_parentPen.SetObject(ObjectOf(scn_03_30_old_dsk_prf_03_30_obj_pen_mom_ani));
        m_childPen.SetObject(ObjectOf(scn_03_30_old_dsk_prf_03_30_obj_pen_kid_ani));
        m_steps.m_openEvent = engine::Bind(this, &FSCW_GimickPenguinCtrl::Fret);
        m_steps.m_closeTlEvent = m_steps.m_clearBeforeTlEvent = engine::Bind(this, &FSCW_GimickPenguinCtrl::CalmDown);
    }

    void _LocalStartUpSetting() override {
        m_parentPen.Loop(ani0330objpenmomstaidl);
        m_childPen.Loop(ani0330objpenkidstaidl);
    }

    void Fret() {
        m_parentPen.Loop(ani0330objpenmomstaact);
        SoundManager::PlayListedSE(snd0330sepenmomact, true);
    }

    void CalmDown() {
        m_parentPen.Loop(ani0330objpenmomstaidl);
        SoundManager::StopSE(snd0330sepenmomact);
    }

    Task<> Thank() override {
        co_await TakePiece(eItemID::Old_PIECE_A, &ObjectOf(scn_03_30_old_dsk_prf_03_30_obj_pce_A));
        Town().isGetPieceA = true;
        co_await PlayInPlace(scn_03_30_old_dsk_tl_03_30_que_dsk_03_02_gotrain);
        LeaveFor(InTheDarkTo(eFloatingID::Train));
        _ReqControlCharaAction(eHumanActionID::Free);
    }

    AnimClass m_parentPen;
    AnimClass m_childPen;
};

}  // namespace

FldStgFloating_Evening::FldStgFloating_Evening(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    m_LoadScnID = scn0330olddsk;
    m_AreaPointParamsList = {
        Way(scn_03_30_old_dsk_prf_03_30_ApStart_Girl_A, kNoObject, eFloatingID::Train, eAreaPointID::A)};
    m_ZoomNazotokiList = {stOld_1, stOld_3, stOld_4, stOld_5, stOld_6};
    m_bgPrefID = prf0330bgfield01;
    m_ScrnEffPrefID = prf0300bgeffyel;
    m_ScrnEffType = Game::Common::ScreenEffectManager::eTYPE::STAGE3;
    AddAmbience(snd0330envdsk00);
}

void FldStgFloating_Evening::_LocalSettingBeforeResourceLoad() {
    auto* panel = AddWork<FSCW_GimickElectricCtrl>();
    AddWork<FSCW_CommonFirstInEvent>({.tlId = scn_03_30_old_dsk_tl_03_30_que_dsk_01_01_event,
                                      .popup = PopupKind::STAGE10_START,
                                      .done = Town().isFirstEvent});
    AddWork<PuzzleDoor>({.object = scn_03_30_old_dsk_prf_03_30_act_dsk_car,
                         .closeUp = stOld_4,
                         .openClip = ani0330actdskcaropenidl,
                         .sound = snd0330secartrunkopn,
                         .isRePlay = true,
                         .done = Town().isClearTrunk});
    AddWork<GimickZoomCommonCtrl>({scn_03_30_old_dsk_prf_03_30_act_dsk_sign, stOld_3});
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_30_old_dsk_prf_03_30_act_dsk_logcrt,
                                   .zoomContentID = stOld_5,
                                   .solved = {Town().treeBoxStatus, TreeBoxStatus::Opened}});
    AddWork<FSCW_GimickLight>();
    AddWork<FSCW_GimickPenguinCtrl>();
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_30_old_dsk_prf_03_30_act_dsk_telebox,
                                   .zoomContentID = stOld_1,
                                   .solved = {Town().phoneBoxStatus, PhoneBoxStatus::KeySetted}});
    AddWork<FSCW_GimickWallClockCtrl>(panel);
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_1, scn_03_30_old_dsk_prf_03_00_act_cm_tbox);
}

void FldStgFloating_Evening::_LocalLoadedAfterSetting() {
    _ChrGfCtrl = scr_CharaHmnOldGfControl::HierTemplateInitSetting(scn_03_30_old_dsk_prf_10_10_chr_gf3);
    _ChrGmCtrl = scr_CharaHmnOldGmControl::HierTemplateInitSetting(scn_03_30_old_dsk_prf_10_10_chr_gm3);
    RegistHumanControlTemplate(_ChrGfCtrl.get(), false);
    RegistHumanControlTemplate(_ChrGmCtrl.get(), false);
}

void FldStgFloating_Evening::_LocalStartUpSetting() {
    UpdateMap(map(), MapPattern::A);
    _ChrGfCtrl->ReqOrderIdleMotion(scr_CharaHmnOldGfControl::eAcpHumanOldGfID::Sit, false);
    _ChrGmCtrl->ReqOrderIdleMotion(scr_CharaHmnOldGmControl::eAcpHumanOldGmID::Sit, false);
}

}  // namespace FldStg::Old::Evening
