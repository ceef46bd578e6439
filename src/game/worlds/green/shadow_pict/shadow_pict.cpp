#include "game/worlds/green/shadow_pict/shadow_pict.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/world_people.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/layers.h"
#include "game/works/works.h"
#include "game/worlds/green/green_map_control.h"

namespace FldStg::Green::ShadowPict {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using State = FldStgProgressCtrl_ShadowPict::StageState;
using CameraMode = FldStgCameraViewControl::eCamCtrlMODE;

constexpr ObjectID kPawButton = scn_03_05_gre_sde_prf_03_05_obj_pawB;
constexpr TimelineID kShowBegins = scn_03_05_gre_sde_tl_03_05_que_sde_19_01_event;
constexpr TimelineID kPlayerRunsOff = scn_03_05_gre_sde_tl_03_05_que_sde_19_02_event;
constexpr TimelineID kCallForHelp = scn_03_05_gre_sde_tl_03_05_que_sde_19_03_escapestaff;
constexpr TimelineID kSheHelps = scn_03_05_gre_sde_tl_03_05_que_sde_19_04_helper;
constexpr TimelineID kSheGoesOn = scn_03_05_gre_sde_tl_03_05_que_sde_19_05_zoom;
constexpr TimelineID kApplause = scn_03_05_gre_sde_tl_03_05_que_sde_21_01_finish;
constexpr TimelineID kAfterTheShow = scn_03_05_gre_sde_tl_03_05_que_sde_21_01_finish_BI;

FldStgProgressCtrl_ShadowPict& Theatre() {
    return Progress()._ShadowPict;
}

void LookFromTheLastRow(const FldStgMapControl& map) {
    map.m_FldStgCamViewCtrl->SetFldFixedPrm({-49.28f, 3.56f, 30.83f}, engine::Quaternion::Euler(13.654f, 0.0f, 0.0f),
                                            40.0f);
    map.m_FldStgCamViewCtrl->ReqChangeCamCtrlMode(CameraMode::FldFixed);
}

// The show that she walks in on, and how it breaks off.
class FSCW_GimickFirstInEventCtrl final : public FSCW_CommonFirstInEvent {
public:
    explicit FSCW_GimickFirstInEventCtrl(FldStgFloatingControl* area)
        : FSCW_CommonFirstInEvent(area, {.tlId = kPlayerRunsOff, .done = {Theatre().stageState, State::FirstEvent}}) {}

private:
    void _LocalStartUpSetting() override {
        if (CheckClear()) {
            SetShown(scn_03_05_gre_sde_prf_03_05_obj_gisi_A_sde, false);
        }
    }

    Task<> Perform() override {
        const Task<> beginning = Play({.eID = kShowBegins, .eType = eSTART_TYPE::NOT_MOVE, .isEndAdjustCamera = false});
        co_await WaitForEvent();
        co_await beginning;
        area().ReqStartZoomNazotoki(stGrn_19);
        do {
            co_await NextUpdate();
        } while (area().ReqCheckZoomNazotokiStatus() != eZoomNazotokiCheckSTATUS::Success);
        co_await PlayInPlace(kPlayerRunsOff);
    }
};

// The table with the puppets. A timeline leads up to its close-up, and two follow the last figure.
class FSCW_GimickShadowPictureCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickShadowPictureCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_05_gre_sde_prf_03_05_act_sde_obj,
                                      .zoomContentID = stGrn_20,
                                      .clearTL = kApplause,
                                      .skipTL = kSheHelps}) {}

private:
    bool CheckClear() override { return Theatre().GetIsSucShadowPicture(); }

    void Initialize() override {
        if (Theatre().GetIsFirstContactShadowPicture()) {
            Restore(kSheHelps, kPlayerRunsOff);
        }
        if (CheckClear()) {
            Restore(kAfterTheShow, kApplause);
        }
    }

    bool BeforeOpenZoomEvent() override {
        if (std::exchange(m_isAtTheScreen, false)) {
            Theatre().stageState = State::FirstContactShadowPicture;
            return true;
        }
        RunEvent(&FSCW_GimickShadowPictureCtrl::StepUp);
        return false;
    }

    Task<> StepUp() {
        const TimelineID way = Theatre().GetIsFirstContactShadowPicture() ? kSheGoesOn : kSheHelps;
        co_await Play({.eID = way, .isEndAdjustCamera = false});
        m_isAtTheScreen = true;
    }

    void CloseZoomEvent() override { LookFromTheLastRow(map()); }

    void ControlUpdate_Finish() override {
        if (!CheckClear()) {
            RunEvent(&FSCW_GimickShadowPictureCtrl::Reward);
        }
    }

    Task<> Reward() {
        Theatre().isSmile = true;
        co_await PlayInPlace(kAfterTheShow);
        SetShown(kPawButton, !Theatre().isGetPawBtn);
        Theatre().stageState = State::SucShadowPicture;
    }

    bool m_isAtTheScreen = false;
};

class FSCW_GimmickGetPawButton final : public FSCW_CommonGetItem {
public:
    explicit FSCW_GimmickGetPawButton(FldStgFloatingControl* area)
        : FSCW_CommonGetItem(area,
                             {.objId = kPawButton, .itemId = eItemID::Grn_PAWBTN_B, .done = Theatre().isGetPawBtn}) {}

private:
    void _LocalStartUpSetting() override { SetShown(kPawButton, Theatre().GetIsSucShadowPicture() && !CheckClear()); }
};

// The player who has stayed: he asks for help before the show, is busy during it, and thanks her after it.
class FSCW_GimickGisiBCtrl final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource({ani0305objgisiBdef, ani0305objgisiBsmi, ani0305objgisiBthanks, snd0305segisithanks});
        return {};
    }

    void InitializeSetting() override {
        m_player = AddActionObject(scn_03_05_gre_sde_prf_03_05_obj_gisi_B_sde);
        ObjectAnimationController::TakeOver(*m_player->m_AtachSceneObject);  // only his figure moves
        m_anim.SetObject(ObjectOf(scn_03_05_gre_sde_prf_03_05_obj_gisi_B_var));
        Idle();
    }

    void ControlUpdate() override {
        if (m_isSmiling != Theatre().isSmile) {
            Idle();
        }
        m_player->_SetActionIconActive(Theatre().stageState != State::FirstContactShadowPicture, false);
        if (m_player->_IsActionIconApproachCheck()) {
            RunEvent(&FSCW_GimickGisiBCtrl::Talk);
        }
    }

    Task<> Talk() {
        if (Theatre().GetIsSucShadowPicture()) {
            PlaySound(snd0305segisithanks);
            co_await Play(&m_anim, ani0305objgisiBthanks);
        } else {
            co_await Play(kCallForHelp);
        }
        Idle();
    }

    void Idle() {
        m_isSmiling = Theatre().isSmile;
        m_anim.Loop(m_isSmiling ? ani0305objgisiBsmi : ani0305objgisiBdef);
    }

    engine::Ref<FldStgActionObject> m_player;
    AnimClass m_anim;
    bool m_isSmiling = false;
};

}  // namespace

FldStgFloatingCtrl_ShadowPict::FldStgFloatingCtrl_ShadowPict(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    m_LoadScnID = scn0305gresde;
    m_AreaPointParamsList = {
        {scn_03_05_gre_sde_prf_03_05_ApStart_Girl_A, scn_03_05_gre_sde_prf_03_05_ApStart_Cat_A,
         scn_03_05_gre_sde_prf_03_05_ApWarp_sde_A, eFloatingID::Monkey, eAreaPointID::C},
    };
    m_ZoomNazotokiList = {stGrn_19, stGrn_20};
    m_SoundBgmID = snd0305bgm01sshowlp;
    m_ScrnEffPrefID = prf0300bgeffgresdo;
    m_ScrnEffType = Game::Common::ScreenEffectManager::eTYPE::STAGE4_SHADOW;
}

void FldStgFloatingCtrl_ShadowPict::_LocalSettingBeforeResourceLoad() {
    AddWork<FSCW_GimickFirstInEventCtrl>();
    AddWork<FSCW_GimickShadowPictureCtrl>();
    AddWork<FSCW_GimmickGetPawButton>();
    AddWork<FSCW_GimickGisiBCtrl>();
}

void FldStgFloatingCtrl_ShadowPict::_LocalLoadedAfterSetting() {
    if (auto* sister = scr_CharaHmnGrnControl::HierTemplateInitSetting(scn_03_05_gre_sde_prf_10_10_chr_gre_0_sde)) {
        RegistHumanControlTemplate(sister, false);
        sister->object().SetLayer(Layer::kNotHitChara);
    }
}

void FldStgFloatingCtrl_ShadowPict::_LocalBaseStartUpSetting() {
    LookFromTheLastRow(map());
}

void FldStgFloatingCtrl_ShadowPict::_LocalActiveRelease() {
    map().m_FldStgCamViewCtrl->ReqChangeCamCtrlMode(CameraMode::FldStgTargetQV);
}

}  // namespace FldStg::Green::ShadowPict
