#include "game/worlds/green/fortune/fortune.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/world_people.h"
#include "game/screens/movie/movie_manager.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/sound/sound_manager.h"
#include "game/works/exits/exit_door.h"
#include "game/works/works.h"
#include "game/worlds/green/fortune/reconciliation_movie.h"
#include "game/worlds/green/green_map_control.h"

namespace FldStg::Green::Fortune {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using State = FldStgProgressCtrl_Fortune::StageState;

constexpr ObjectID kOlderSister = scn_03_05_gre_ura_prf_10_10_chr_gre_0;
constexpr ObjectID kYoungerSister = scn_03_05_gre_ura_prf_10_10_chr_gre_1;

// A sister points to her own puzzle, and once that is solved to the picture.
class FSCW_GimickSistersCtrl final : public Gimmick {
public:
    struct Setup {
        ObjectID sister;
        TimelineID befTlID, aftTlID;
        Milestone solved;
    };

    FSCW_GimickSistersCtrl(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup) {}

private:
    void InitializeSetting() override {
        m_targetObj = ObjectOf(m_setup.sister).Get<scr_CharaHmnGrnControl>()->m_FldStgActObject.get();
        _ReqActionObjectAdd(m_targetObj.get());
    }

    void ControlUpdate() override {
        if (Progress()._Fortune.IsFinishSucZoomFrame()) {
            m_targetObj->_SetActionIconActive(false, false);
        } else if (m_targetObj->_IsActionIconApproachCheck()) {
            RunEvent(&FSCW_GimickSistersCtrl::Talk);
        }
    }

    Task<> Talk() { return Play(m_setup.solved.IsReached() ? m_setup.aftTlID : m_setup.befTlID); }

    Setup m_setup;
    engine::Ref<FldStgActionObject> m_targetObj;
};

// The picture on the wall. When it is mended the sisters remember, and then the door is where it hung.
class FSCW_GimickFrameCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickFrameCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = kTornPicture,
                                      .zoomContentID = stGrn_31,
                                      .clearTL = kPictureShines,
                                      .done = {Progress()._Fortune.stageState, State::SucZoomFrame}}) {}

private:
    static constexpr ObjectID kTornPicture = scn_03_05_gre_ura_prf_03_05_act_ura_pic_base;
    static constexpr ObjectID kMendedPicture = scn_03_05_gre_ura_prf_03_05_act_ura_pic_aft;
    static constexpr TimelineID kPictureShines = scn_03_05_gre_ura_tl_03_05_que_ura_32_01_clear_frm;
    static constexpr TimelineID kTheyMakeUp = scn_03_05_gre_ura_tl_03_05_que_ura_32_02_nakanaori;

    static bool IsWatched() { return Progress()._Fortune.IsWatchedMovie(); }

    static void SwapPictures() {
        SetShown(kTornPicture, false);
        SetShown(kMendedPicture, true);
    }

    static void ShowDoor() {
        SetShown(kMendedPicture, false);
        SetShown(scn_03_05_gre_ura_prf_03_05_act_dor_wall, true);
    }

    static void HushTheMusic(const std::string& text) {
        if (text == "bgm_ctr_change") {
            SoundManager::SetVolumeBGMs(0.2f * SoundManager::GetDefBgmVol(), 1.0f);
        } else if (text == "bgm_ctr_return") {
            SoundManager::SetDefVolumeBGMs(1.0f);
        }
    }

    void Initialize() override {
        m_setupData.onEvent = HushTheMusic;
        if (CheckClear()) {
            SwapPictures();
        }
        if (IsWatched()) {
            Restore(kTheyMakeUp, kPictureShines);
            ShowDoor();
        }
    }

    void _LocalStartUpSetting() override {
        if (IsWatched()) {
            SetShown(scn_03_05_gre_ura_prf_03_05_eff_door, false);
        } else {
            Movie::MovieManager::ReqPrepare(kInMovie);
            Movie::MovieManager::ReqPrepare(kLoopMovie);
        }
    }

    void _ReqActiveRelease() override {
        if (!IsWatched()) {
            Movie::MovieManager::ReqStop(kInMovie);
            Movie::MovieManager::ReqStop(kLoopMovie);
        }
    }

    void KeepZoomEvent() override {
        SwapPictures();
        area().ReqEndZoomNazotoki();
        PlayTimeLine();
    }

    void ControlUpdate_Finish() override {
        if (!IsWatched()) {
            Run(Remember());
        }
    }

    Task<> Remember() {
        co_await WaitForEvent();
        area().ReqStartZoomNazotoki(stGrn_32);
        do {
            co_await NextUpdate();
        } while (area().ReqCheckZoomNazotokiStatus() != eZoomNazotokiCheckSTATUS::Cancel);
        ShowDoor();
        co_await Play({.eID = kTheyMakeUp, .eType = eSTART_TYPE::NOT_MOVE, .isEndAdjustCamera = false});
        map().m_FldStgCamViewCtrl->ReqChangeCamCtrlMode(FldStgCameraViewControl::eCamCtrlMODE::FldStgTargetQV, 0.3f);
        _ReqFieldCtrlEventFinsh();
    }
};

}  // namespace

FldStgFloatingCtrl_Fortune::FldStgFloatingCtrl_Fortune(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    m_LoadScnID = scn0305greura;
    m_AreaPointParamsList = {
        {scn_03_05_gre_ura_prf_03_05_ApStart_Girl_A, scn_03_05_gre_ura_prf_03_05_ApStart_Cat_A,
         scn_03_05_gre_ura_prf_03_05_ApWarp_ura_A, eFloatingID::Gate, eAreaPointID::B},
    };
    m_ZoomNazotokiList = {stGrn_29, stGrn_30, stGrn_31, stGrn_32, stGrn_Door};
}

void FldStgFloatingCtrl_Fortune::_LocalSettingBeforeResourceLoad() {
    constexpr ObjectID kDoor = scn_03_05_gre_ura_prf_03_05_act_dor_door;
    AddWork<FSCW_CommonFirstInEvent>({.tlId = scn_03_05_gre_ura_tl_03_05_que_ura_28_01_event,
                                      .done = {Progress()._Fortune.stageState, State::FirstEvent}});
    AddWork<FSCW_GimickSistersCtrl>({.sister = kOlderSister,
                                     .befTlID = scn_03_05_gre_ura_tl_03_05_que_ura_28_02_tlk_ane_trn,
                                     .aftTlID = scn_03_05_gre_ura_tl_03_05_que_ura_28_03_tlk_ane_frm,
                                     .solved = Progress()._Fortune.isSucTurntable});
    AddWork<FSCW_GimickSistersCtrl>({.sister = kYoungerSister,
                                     .befTlID = scn_03_05_gre_ura_tl_03_05_que_ura_28_04_tlk_imo_hor,
                                     .aftTlID = scn_03_05_gre_ura_tl_03_05_que_ura_28_05_tlk_imo_frm,
                                     .solved = [] { return Progress()._Fortune.IsSucSphere(); }});
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_05_gre_ura_prf_03_05_act_hor,
                                   .zoomContentID = stGrn_29,
                                   .solved = [] { return Progress()._Fortune.IsSucSphere(); }});
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_05_gre_ura_prf_03_05_act_trn,
                                   .zoomContentID = stGrn_30,
                                   .solved = Progress()._Fortune.isSucTurntable});
    AddWork<FSCW_GimickFrameCtrl>();
    AddWork<FSCW_EventExitDoorCommonCtrl>({.prfDoor = kDoor,
                                           .tlExitDoor = scn_03_05_gre_ura_tl_03_05_que_ura_33_02_allclear,
                                           .progress = &Progress()._Door});
    AddWork<FSCW_GimickDoorCommonCtrl>({.prfDoor = kDoor,
                                        .zoomContentDoor = stGrn_Door,
                                        .tlDoorOpen = scn_03_05_gre_ura_tl_03_05_que_ura_33_01_dooropen,
                                        .progress = &Progress()._Door});
}

void FldStgFloatingCtrl_Fortune::_LocalLoadedAfterSetting() {
    for (const ObjectID sister : {kOlderSister, kYoungerSister}) {
        RegistHumanControlTemplate(scr_CharaHmnGrnControl::HierTemplateInitSetting(sister), true);
    }
}

}  // namespace FldStg::Green::Fortune
